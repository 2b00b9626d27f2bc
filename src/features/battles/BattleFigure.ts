import type { Row } from '../../app/data';
import { EMBundleName } from '../../app/EMBundleName';
import type { GameApplication } from '../../app/GameApplication';
import { MathUtil } from '../../app/MathUtil';
import {
  Button,
  instantiate,
  Label,
  Node,
  type Point,
  type PrefabNode,
  Skeleton,
  Sprite,
  stopTweens,
  tween,
} from '../../engine';
import {
  EMBattleTeamSide,
  EMEquipSlot,
  type GDBattleAction,
  type GDBattleCharacter,
  type GDUserInfo,
} from '../../generated/records';
import { EffectItem } from '../../ui/effects/EffectItem';
import { UITools } from '../../ui/UITools';
import { View } from '../../ui/View';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';
import { EMBattleType } from './EMBattleType';
import type { PetFigure } from './figures/BattlePet';
import { RoleIcon } from './figures/RoleIcon';
import { RoleMountIcon } from './figures/RoleMountIcon';
import { type BulletLook, UIBattleBulletItem } from './UIBattleBulletItem';

/** Pictures with words that float above fighters; other languages have their own. */
export const BATTLE_WORDS = ['se_txt_combo', 'se_txt_critical', 'se_txt_criticalmark', 'se_txt_dodge'];

/** What every figure can do. */
export enum Enum_PlayerSpType {
  stand = 'stand',
  run = 'run',
  attack = 'attack',
  critical = 'critical',
  hurt = 'hurt',
  die = 'die',
}
/** What pets call their standing loop. */
const PET_STAND = 'idle';

/** A fighter who is only shown, in a line-up. */
export interface BattleDataCharacter
  extends Pick<GDBattleCharacter, 'id' | 'isMonster' | 'monsterTemplateId' | 'isPet' | 'petTemplateId'> {
  playerUserInfo: string;
  /** Addresses of the pieces worn, by slot. */
  equips: ReadonlyMap<number, string>;
}

/** In battles figures are larger than in line-ups, as far as the rows leave room. */
const BATTLE_SCALE = 1.35;
const OTHER_SCALES: Partial<Record<EMBattleType, number>> = {
  [EMBattleType.Tower]: 1.05,
  [EMBattleType.GuildBoos]: 1.05,
  [EMBattleType.Hunting]: 1,
};
const RIDER_SCALE = 0.86;
/** Heights of the hit-point bar in a line-up. */
const BAR = { onFoot: 120, mounted: 150 };
/** The bar's height above the head. */
const OVER_HEAD = 14;
/** Where an attacker stands before this figure. */
const REACH = 120;
/** Half the field's width: from there fighters run in. */
const OUTSIDE = 500;

/** Places of the floating text, and the seconds in which it rises and then rests. */
const TEXT = { low: 50, high: 110, rise: 0.4, rest: 0.2, faded: 150, scale: 0.5 };
/** Seconds in which what was lost of the hit points drains away behind the bar. */
const DRAIN = 0.35;

export function wordEnding({ languageManager }: GameApplication) {
  return languageManager.isOrigin ? '' : `_${languageManager.language}`;
}

/** One fighter on the field: how it looks, where it stands, what floats above it and what it shoots. */
export class BattleFigure extends View.with({
  se_battleAll: Skeleton,
  se_levelUp: Skeleton,
  se_buff: EffectItem,
  se_effect: EffectItem,
  /** Marks the player's own fighter. */
  playerIcon: Node,
  img_des: Sprite,
  box_hp: Node,
  hpGreen: Node,
  hpLost: Node,
  box_player: Node,
  lab_critical: Label,
  lab_violence: Label,
  lab_bloodreturn: Label,
  lab_loseblood: Label,
  box_buff: Node,
  box_buffIcon: Node,
  box_data: Node,
  btn_data: Button,
  box_data_player: Node,
  img_data_playerIcon: UIPlayerIcon,
  lab_data_player: Label,
  box_data_monster: Node,
  lab_data_monster: Label,
}) {
  // Set by the layout.
  bulltePrefab!: PrefabNode;
  monster01!: PrefabNode;
  monster02!: PrefabNode;
  /** Flight of a bullet, in ms. */
  bulletTime = 0;

  game!: GameApplication;
  type = EMBattleType.Boos;
  gDBattleCharacter!: GDBattleCharacter;
  /** In a line-up: who is shown, and who stands beside him. */
  battleDataCharacter: BattleDataCharacter | null = null;
  patDataCharacter: BattleDataCharacter | null = null;

  // The figure proper; made once, dressed again for others.
  RoleIcon: RoleIcon | null = null;
  RoleMountIcon: RoleMountIcon | null = null;
  petNode: PetFigure | null = null;
  monster01Obj: Node | null = null;
  monster02Obj: Node | null = null;
  sp_player: Skeleton | null = null;

  starHp = 0;
  starHpWidth = 0;
  private _hp = 0;
  /** Its own place on the field. */
  starPos: Point = { x: 0, y: 0 };
  /** From where others strike it. */
  battlePos: Point = { x: 0, y: 0 };
  /** Where bullets hit it, and where its own begin. */
  shootHitPos: Point = { x: 0, y: 0 };
  isLeft = EMBattleTeamSide.Left;
  /** The playback is over: nothing that is still to come may act any more. */
  isPKOver = false;
  isCanClick = true;
  /** Counts what it was told to do: only the latest goes on when it has ended. */
  private acts = 0;

  override onLayout() {
    super.onLayout();
    this.starHpWidth = this.hpGreen.width;
    this.img_des.sizeMode = 'raw';
  }

  /** Ends the names of pictures with words in the player's language. */
  get languageStr() {
    return wordEnding(this.game);
  }

  /** Settles after that time, and never once the playback is over. */
  protected wait(ms: number): Promise<void> {
    return new Promise((resolve) => {
      this.scheduleOnce(() => {
        if (!this.isPKOver) resolve();
      }, ms / 1000);
    });
  }

  // ---- Who it is

  async setData(game: GameApplication, type: EMBattleType, character: GDBattleCharacter) {
    this.game = game;
    this.type = type;
    this.gDBattleCharacter = character;
    this.isPKOver = false;
    this.box_data.active = false;
    this.box_player.setScale(OTHER_SCALES[type] ?? BATTLE_SCALE);
    const pet = this.isPet() ? this.getPetConf() : null;
    if (pet) await this.showPet(pet);
    else if (character.isMonster && type === EMBattleType.Hunting) await this.showHuntingMonsters();
    else if (character.isMonster) (await this.showRider()).setMonsterData(game, character);
    else if (game.playerManager.getEquipByBattlePlayerEMEquipSlot(EMEquipSlot.Mounts, character)) {
      (await this.showRider()).setData(game, character);
    } else (await this.showPerson()).setData(game, character);
    if (character.isMonster && type === EMBattleType.Hunting) this.monsterInitData(character);
    else this.initData(character);
    if (pet) this.onPetNodeSizeChange(pet);
    this.stand();
  }

  /** Unhurt, with a full bar. */
  initData({ hpMax }: GDBattleCharacter) {
    this.hpGreen.width = this.hpLost.width = this.starHpWidth;
    this.starHp = hpMax;
    this.hp = hpMax;
    this.img_des.node.opacity = 0;
    this.se_effect.node.active = true;
    this.box_hp.active = true;
  }

  /** Dresses a monster of the hunting game again. */
  monsterInitData(character: GDBattleCharacter) {
    this.node.active = true;
    this.gDBattleCharacter = character;
    this.initData(character);
    const { monster01Obj, monster02Obj } = this;
    const row = this.game.staticConfig.getMonsterConfigById(character.monsterTemplateId);
    const isFirst = (row?.model || 'monster01') === 'monster01';
    monster01Obj!.active = isFirst;
    monster02Obj!.active = !isFirst;
    this.box_hp.y = isFirst ? 100 : 190;
    this.sp_player = (isFirst ? monster01Obj : monster02Obj)!.getComponentInChildren(Skeleton);
    this.stand();
  }

  /** Shows somebody of a line-up, with his name. */
  async setMultiplayerData(
    game: GameApplication,
    character: BattleDataCharacter,
    partner: BattleDataCharacter | null = null,
  ) {
    this.game = game;
    UITools.AddButtonEvent(this.btn_data, this.onBtnDataClick, this, true, game);
    this.battleDataCharacter = character;
    this.patDataCharacter = partner;
    this.box_data.active = true;
    this.box_data_player.active = this.box_data_monster.active = false;
    this.box_hp.active = false;
    this.img_des.node.opacity = 0;
    const row = character.isMonster ? game.staticConfig.getMonsterConfigById(character.monsterTemplateId) : undefined;
    const pet = game.staticConfig.getPetConfigById(row?.petId || character.petTemplateId);
    if (row) this.riseTo(BAR.mounted);
    if (row && !pet) {
      this.box_data.setPosition(33, 160);
      this.box_data_monster.active = true;
      this.lab_data_monster.string = row.name;
      (await this.showRider()).setDialMonsterData(game, row);
    } else if (pet) {
      this.btn_data.node.active = !row;
      await this.showPet(pet);
      this.onPetNodeSizeChange(pet);
    } else await this.showPlayer(character);
    this.stand();
  }

  private async showPlayer(character: BattleDataCharacter) {
    const { game } = this;
    const info = game.tesselManager.getEntity<GDUserInfo>(character.playerUserInfo);
    this.box_data_player.active = true;
    this.img_data_playerIcon.setIcon(game, info?.avatar ?? '');
    this.lab_data_player.string = info?.name ?? '';
    if (game.playerManager.getEquipsEquipSlot(EMEquipSlot.Mounts, character.equips)) {
      this.box_data.setPosition(20, 140);
      this.riseTo(BAR.mounted);
      (await this.showRider()).setBattleData(game, character);
    } else {
      this.box_data.setPosition(33, 110);
      this.box_hp.y = BAR.onFoot;
      (await this.showPerson()).setBattleData(game, character);
    }
  }

  // ---- The figure proper

  private async showRider() {
    this.RoleMountIcon ??= await this.game.itemIconTemplateManager.addView(
      RoleMountIcon,
      'prefabs/item/chr_ride',
      this.box_player,
      RIDER_SCALE,
    );
    this.useFigure(this.RoleMountIcon.node.getComponentInChildren(Skeleton), BAR.mounted);
    return this.RoleMountIcon;
  }

  private async showPerson() {
    this.RoleIcon ??= await this.game.itemIconTemplateManager.addView(
      RoleIcon,
      'prefabs/item/chr_fighter',
      this.box_player,
    );
    this.useFigure(this.RoleIcon.getComponent(Skeleton), BAR.onFoot);
    return this.RoleIcon;
  }

  private async showPet(pet: Row<'Pet'>) {
    this.petNode ??= await this.game.battleManager.makePetFigure(this.game, this.box_player, pet);
    this.useFigure(this.petNode.getSkeleton(), BAR.onFoot);
  }

  private async showHuntingMonsters() {
    this.monster01Obj ??= this.box_player.addChild(instantiate(this.monster01));
    this.monster02Obj ??= this.box_player.addChild(instantiate(this.monster02));
  }

  private useFigure(skeleton: Skeleton | null, bar: number) {
    this.sp_player = skeleton;
    this.box_hp.y = bar * this.box_player.scaleY;
  }

  /** Room for somebody on a mount. */
  private riseTo(bar: number) {
    this.box_hp.y = bar;
    this.se_buff.node.setPosition(0, 40);
    this.se_effect.node.setPosition(0, 40);
  }

  /** Bar and effects go with the pet's height. */
  onPetNodeSizeChange({ posY }: Row<'Pet'>) {
    const lower = this.box_hp.y - (posY / 2 + 20);
    this.box_hp.y = posY / 2 + 10;
    this.se_buff.node.setPosition(0, 40 - lower);
    this.se_battleAll.node.setPosition(0, -lower);
    this.se_effect.node.setPosition(0, 40 - lower);
    this.shootHitPos = { x: this.starPos.x, y: this.starPos.y + this.se_effect.node.y };
  }

  /** In the treasure hunt some monsters fight as pets. */
  private get monsterPetId() {
    const { isMonster, monsterTemplateId } = this.gDBattleCharacter;
    if (this.type !== EMBattleType.Turntable || !isMonster) return 0;
    return this.game.staticConfig.getMonsterConfigById(monsterTemplateId)?.petId ?? 0;
  }

  isPet(): number | boolean {
    return this.monsterPetId || this.gDBattleCharacter.isPet;
  }

  getPetConf(): Row<'Pet'> | null {
    const id = this.monsterPetId || this.gDBattleCharacter.petTemplateId;
    return this.game.staticConfig.getPetConfigById(id) ?? null;
  }

  // ---- Where it stands

  setNodePosition(pos: Point, side: EMBattleTeamSide) {
    const { node, img_des } = this;
    this.isLeft = side;
    node.setPosition(pos.x, pos.y);
    const isLeft = side === EMBattleTeamSide.Left;
    node.setScale(isLeft ? -1 : 1, 1);
    if (isLeft) {
      this.playerIcon.setScale(1);
      img_des.node.setScale(-TEXT.scale, TEXT.scale);
    }
    this.battlePos = { x: pos.x + (isLeft ? REACH : -REACH), y: pos.y };
    this.shootHitPos = { x: pos.x, y: pos.y + img_des.node.y };
    this.starPos = { x: pos.x, y: pos.y };
  }

  /** Runs in from outside the field. */
  async starRunEntrance(delay = 0) {
    this.box_hp.active = true;
    this.run();
    this.node.x = this.isLeft === EMBattleTeamSide.Left ? -OUTSIDE : OUTSIDE;
    const seconds = MathUtil.getRandom(50, 100) / 100;
    if (await tween(this.node).delay(delay).to(seconds, this.starPos, 'sineOut').start()) this.stand();
  }

  // ---- What it does

  stand() {
    this.loop(Enum_PlayerSpType.stand);
  }

  run() {
    this.loop(Enum_PlayerSpType.run);
  }

  protected loop(name: string) {
    this.acts += 1;
    const { sp_player, petNode } = this;
    if (!sp_player) return;
    sp_player.onEvent = null;
    sp_player.play(petNode && name === Enum_PlayerSpType.stand ? PET_STAND : name, true);
  }

  /**
   * Plays a motion once and then does what follows, unless it was told something else meanwhile.
   * Settles when the motion is over, for whatever reason, also when there is none; but never when the figure has gone.
   */
  protected async act(name: string, follow: () => void, onEvent: ((name: string) => void) | null = null) {
    const act = ++this.acts;
    const { sp_player } = this;
    if (sp_player) {
      const played = sp_player.play(name);
      sp_player.onEvent = onEvent;
      await played;
    }
    if (!this.isValid) await new Promise(() => {});
    if (act !== this.acts) return;
    if (sp_player) sp_player.onEvent = null;
    follow();
  }

  /** Shines, and then calls back. */
  async upgrade(callback: () => void) {
    this.se_levelUp.node.active = true;
    await this.se_levelUp.play('come');
    if (!this.isValid) return;
    this.se_levelUp.node.active = false;
    callback();
  }

  // ---- Hit points

  get hp() {
    return this._hp;
  }

  set hp(value: number) {
    this._hp = Math.max(0, Math.min(value, this.starHp));
    this.hpGreen.width = this.starHp > 0 ? (this._hp / this.starHp) * this.starHpWidth : 0;
    stopTweens(this.hpLost);
    if (this.hpLost.width <= this.hpGreen.width) this.hpLost.width = this.hpGreen.width;
    else tween(this.hpLost).delay(0.15).to(DRAIN, { width: this.hpGreen.width }, 'quadIn').start();
  }

  // ---- Floating text

  /** Floats a picture with words, or a number of the action. */
  playDesEffect(name: string, action: GDBattleAction | null) {
    if (name === 'se_txt_criticalmark')
      this.float(name + this.languageStr, this.lab_critical, `${action?.damage ?? ''}`);
    else if (name === 'bloodreturn') this.float('', this.lab_bloodreturn, `+${action?.suck}`);
    else if (name === 'effectHp') this.float('', this.lab_bloodreturn, `+${action?.effectHp}`);
    else if (name === 'loseblood') this.float('', this.lab_loseblood, `-${action?.damage}`);
    else this.float(name);
  }

  /** Takes the place of what floated there before. */
  protected float(picture: string, label?: Label, text = '') {
    const { img_des } = this;
    const { node } = img_des;
    for (const one of [this.lab_critical, this.lab_violence, this.lab_bloodreturn, this.lab_loseblood]) one.string = '';
    img_des.frame = null;
    if (picture) this.game.atlasManager.AttachImage(img_des, picture);
    if (label) label.string = text;

    stopTweens(node);
    node.y = TEXT.low;
    node.opacity = 255;
    const mirror = Math.sign(node.scaleX);
    const size = label === this.lab_critical || label === this.lab_violence ? 1.7 : 1.35;
    node.setScale(mirror * TEXT.scale * size, TEXT.scale * size);
    tween(node)
      .to(0.16, { scaleX: mirror * TEXT.scale, scaleY: TEXT.scale }, 'backOut')
      .start();
    tween(node)
      .to(TEXT.rise, { y: TEXT.high }, 'quartOut')
      .delay(TEXT.rest)
      .call(() => {
        node.y = TEXT.low;
      })
      .start();
    tween(node)
      .to(TEXT.rise, { opacity: TEXT.faded }, 'quartIn')
      .delay(TEXT.rest)
      .call(() => {
        node.opacity = 0;
      })
      .start();
  }

  // ---- Effects

  /** An effect over the whole fighter, once. */
  async playBattleAllType(name: string, callback: (() => void) | null = null) {
    const { se_battleAll } = this;
    se_battleAll.node.active = true;
    const played = se_battleAll.play(name);
    const act = ++this.effects;
    await played;
    if (!this.isValid) return;
    callback?.();
    if (act === this.effects) se_battleAll.node.active = false;
  }

  private effects = 0;

  /** Stars over the head; the effect's place may be anywhere on the figure. */
  protected showStars(place: EffectItem, animation: 'stand' | 'gone', completeCallback?: () => void) {
    const head = this.node.toWorld(0, this.box_hp.y - OVER_HEAD);
    place.spine!.node.y = place.node.toLocal(head.x, head.y).y;
    place.node.active = true;
    const loop = animation === 'stand';
    place.setDataByEffectName(this.game, 'se_stun', animation, loop, true, { completeCallback });
  }

  /** What is left of the fallen rises from the ground. */
  protected showGhost(place: EffectItem) {
    place.spine!.node.y = 0;
    place.node.active = true;
    place.setDataByEffectName(this.game, 'se_ghost', 'come1', false, true);
  }

  protected playSound(name: string) {
    this.game.soundManager.palySound(name);
  }

  // ---- Bullets

  /** Whether it fights from where it stands. */
  isShootAttack() {
    return Boolean(this.isPet() && this.getPetConf()?.battleName);
  }

  getBullteConf(_action?: GDBattleAction): BulletLook | null {
    const effect = this.isShootAttack() ? this.getPetConf()!.battleName : '';
    return effect ? { effect, bundle: EMBundleName.Pet } : null;
  }

  /** One bullet; settles when it has landed. */
  shootBullet(pos: Point, action: GDBattleAction) {
    return this.shoot(pos, this.getBullteConf(action));
  }

  protected shoot(pos: Point, showInfo: BulletLook | null): Promise<true> {
    // Into the field, which isn't mirrored.
    const field = this.node.parent!;
    const node = field.addChild(instantiate(this.bulltePrefab));
    const muzzle = field.toWorld(this.shootHitPos.x, this.shootHitPos.y);
    const forward = (this.isLeft === EMBattleTeamSide.Left ? 1 : -1) * (node.width / 2);
    this.playSound('battle_shoot');
    return new Promise((resolve) => {
      node.getComponent(UIBattleBulletItem)!.data = {
        game: this.game,
        from: { x: muzzle.x + forward, y: muzzle.y },
        to: field.toWorld(pos.x, pos.y),
        time: this.bulletTime,
        autoMove: true,
        autoDestroy: true,
        showInfo,
        finishCallBack: () => resolve(true),
      };
    });
  }

  // ---- The button of a line-up

  onBtnDataClick() {
    const { battleDataCharacter: shown, patDataCharacter: partner, game } = this;
    if (!shown || shown.isPet) return;
    if (!shown.isMonster) {
      this.onBtnLookPlayerClick();
      return;
    }
    const { staticConfig } = game;
    const petMonsterConfig = staticConfig.getMonsterConfigById(partner?.monsterTemplateId ?? 0);
    game.functionManager.openEntry('UITurntableGameLevelTips', {
      monsterConfig: staticConfig.getMonsterConfigById(shown.monsterTemplateId),
      petMonsterConfig,
      petConfig: staticConfig.getPetConfigById(petMonsterConfig?.petId ?? 0),
      petLevel: 0,
    });
  }

  async onBtnLookPlayerClick() {
    if (!this.isCanClick || !this.battleDataCharacter) return;
    this.isCanClick = false;
    try {
      await this.game.functionManager.openEntry('UIPlayerInfo', { playerId: this.battleDataCharacter.id });
    } finally {
      this.isCanClick = true;
    }
  }
}
