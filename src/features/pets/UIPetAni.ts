import { Debuger } from '../../app/Debuger';
import { Defer, Node, Skeleton } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UITools } from '../../ui/UITools';
import { optional, View } from '../../ui/View';
import type { MakePetFigure, PetFigure } from '../battles/figures/PetFigure';

/** Motions of every pet. */
export enum PetAniActionType {
  stand = 'idle',
  attack = 'attack',
}

export interface PetAniData {
  game: GameApplication;
  /** Row of Pet. */
  idx: number;
  /** With the light of its quality. */
  showQuality?: boolean;
  /** Also loads what it shoots. */
  loadBulletEffect?: boolean;
  /** Stands on the figure's origin; else it is centred there. */
  isBottomAlign?: boolean;
  effectLoadComplete?: (isLoaded: boolean) => void;
}

/** A pet on its shadow, wherever one is shown in full. */
export class UIPetAni
  extends View.with({ effect: Skeleton, dbQuality: optional(Skeleton), shadow: Node })
  implements PetFigure
{
  private _data: PetAniData | undefined;
  private _actionType = PetAniActionType.stand;
  private readonly loadDefer = new Defer();

  /** The figure of a fighter; settles when it can be seen. */
  static readonly make: MakePetFigure = async (game, parent, { id }) => {
    const figure = await game.itemIconTemplateManager.addView(UIPetAni, 'prefabs/item/UIPetAni', parent);
    await figure.show({ game, idx: id, isBottomAlign: true });
    return figure;
  };

  override onLoad() {
    this.loadDefer.resolve();
  }

  /** Settles when the figure is there, though its pet may still be on the way. */
  onLoadComplete(): Promise<void> {
    return this.loadDefer.promise;
  }

  get data(): PetAniData | undefined {
    return this._data;
  }

  set data(data: PetAniData | undefined) {
    this.show(data);
  }

  get actionType(): PetAniActionType {
    return this._actionType;
  }

  /** What it does all the time. */
  set actionType(type: PetAniActionType) {
    if (type === this._actionType) return;
    this._actionType = type;
    this.updatePetEffect();
  }

  getSkeleton(): Skeleton {
    return this.effect;
  }

  /** Settles when a motion that doesn't loop is over. */
  async playAnimation(type: PetAniActionType, isLoop: boolean): Promise<true> {
    await UITools.playSpineAnimation(this.effect, type, isLoop);
    return true;
  }

  /** Shows what it can do, then rests again. */
  async showOff() {
    await this.playAnimation(PetAniActionType.attack, false);
    if (this.isValid) this.playAnimation(PetAniActionType.stand, true);
  }

  private show(data: PetAniData | undefined): Promise<void> {
    this._data = data;
    return this.updatePetEffect();
  }

  private get row() {
    return this._data?.game.staticConfig.getPetConfigById(this._data.idx);
  }

  async updatePetEffect() {
    const { _data: data, row, dbQuality, effect } = this;
    if (!data) return;
    const hasLight = !!data.showQuality && !!dbQuality && !!row;
    if (dbQuality) dbQuality.node.active = hasLight;
    if (hasLight) dbQuality.play(`stand${row.quality}`, true);

    const height = row ? row.posY / 2 : 0;
    effect.node.height = height;
    const y = data.isBottomAlign ? 0 : -height / 2;
    for (const node of [effect.node, dbQuality?.node, this.shadow]) node?.setPosition(0, y);

    if (!row?.db) return;
    const isLoaded = await this.loadPetEffect(!!data.loadBulletEffect);
    if (data === this._data && isLoaded && this.isValid) this.playAnimation(this.actionType, true);
    data.effectLoadComplete?.(isLoaded);
  }

  /** False when something of it can't be had. */
  async loadPetEffect(loadBullet: boolean): Promise<boolean> {
    const { _data: data, row } = this;
    if (!data || !row) return false;
    const { effectManager } = data.game;
    const loaded = { pet: false, bullet: !loadBullet || !row.battleName };
    const pet = effectManager.getEffect(row.db, (skin) => {
      loaded.pet = skin !== null;
      // Another pet may have taken its place while it loaded.
      if (skin && data === this._data && this.isValid) this.effect.setData(skin);
    });
    const bullet =
      loaded.bullet ||
      effectManager.getEffect(row.battleName, (skin) => {
        loaded.bullet = skin !== null;
        Debuger.LogContent('load bullet result:', loaded.bullet);
      });
    await Promise.all([pet, bullet]);
    return loaded.pet && loaded.bullet;
  }
}
