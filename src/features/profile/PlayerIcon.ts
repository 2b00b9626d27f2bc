import type { Row } from '../../app/data';
import { type Node, Sprite, tween } from '../../engine';
import { EMEquipSlot, type GDBattleTarget } from '../../generated/records';
import { EffectItem } from '../../ui/effects/EffectItem';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { plainPictures } from './plainPictures';

type Item = Row<'Item'> | null;

/** What the figure shows of each slot: an item, or none. */
export interface Clothes {
  wingConf: Item;
  weaponConf: Item;
  armorConf: Item;
  shieldConf: Item;
  headConf: Item;
}

/** Sprites that show a part of what is worn. */
type Worn = keyof typeof plainPictures;

/** A player as a small figure that wears what he wears: the given one, or without data the own one. */
export class PlayerIcon extends UIItemTemplate.with({
  weapon: Sprite,
  shield: Sprite,
  head: Sprite,
  leg2: Sprite,
  leg3: Sprite,
  armr: Sprite,
  arml: Sprite,
  body: Sprite,
  wing: Sprite,
  sp_wing: EffectItem,
}) {
  declare data: GDBattleTarget | null;
  /** The wing item that it shows. */
  changeWingid: number | null = null;

  override dataChanged() {
    const shown = (slot: EMEquipSlot) => this.shownItem(slot);
    const dress = () =>
      this.setPlayer({
        wingConf: shown(EMEquipSlot.Wing),
        weaponConf: shown(EMEquipSlot.Weapon),
        armorConf: shown(EMEquipSlot.Armor),
        shieldConf: shown(EMEquipSlot.Shield),
        headConf: shown(EMEquipSlot.Helmet),
      });
    const slots = [EMEquipSlot.Wing, EMEquipSlot.Weapon, EMEquipSlot.Armor, EMEquipSlot.Shield, EMEquipSlot.Helmet];
    this.scope.watch(() => slots.map((slot) => shown(slot)?.id), dress);
    this.appear(dress());
  }

  /** The look chosen for the slot, or what is worn there. */
  private shownItem(slot: EMEquipSlot): Item {
    const { game, data } = this;
    if (!data) return game.playerManager.getEquipHuanHuaItemConf(slot);
    const appearance = game.staticConfig.getItemConfigById(data.appearances.get(slot) ?? 0);
    return appearance ?? game.playerManager.getEquipByBattleDataCharacterEMEquipSlot(slot, data);
  }

  /** Nobody sees the figure change its clothes at first, nor parts of it without the others. */
  protected async appear(dressed: unknown) {
    this.node.opacity = 0;
    await dressed;
    if (this.isValid) tween(this.node).to(0.15, { opacity: 255 }).start();
  }

  /** A slot without an item shows its plain picture. Awaited, the pictures are there. */
  setPlayer({ wingConf, weaponConf, armorConf, shieldConf, headConf }: Clothes): unknown {
    this.setWing(wingConf);
    return Promise.all([
      this.wear(weaponConf, 'weapon', 'weapon'),
      this.wear(shieldConf, 'shield', 'shield'),
      this.wear(headConf, 'head', 'head'),
      this.wear(headConf, 'leg', 'leg2', 'leg3'),
      this.wear(headConf, 'arm', 'armr', 'arml'),
      this.wear(armorConf, 'body', 'body'),
    ]);
  }

  /** Resolves when the pictures are there, or known to be missing. */
  private async wear(item: Item, part: string, ...sprites: Worn[]) {
    const picture = (name: Worn) => (item ? `${item.icon}_${part}` : plainPictures[name]);
    await Promise.all(sprites.map((name) => this.attach(name, picture(name), item?.resBundle)));
  }

  /** Resolves when the picture is there, or known to be missing. */
  protected attach(name: Worn, picture: string, bundle?: string) {
    return new Promise((resolve) => {
      this.game.atlasManager.AttachImage(this[name], picture, bundle, null, (frame) => resolve(frame?.load()));
    });
  }

  protected setWing(item: Item) {
    if (item && item.id === this.changeWingid) return;
    this.changeWingid = item?.id ?? null;
    if (!item) {
      this.showWing(null);
      return;
    }
    const animation = this.game.staticConfig.getWingsConfigById(item.id)?.animation;
    this.showWing(animation ? this.sp_wing.node : this.wing.node);
    if (animation) this.sp_wing.setDataByEffectName(this.game, `wing/${animation}`, 'stand', true, true);
    else this.game.atlasManager.AttachImage(this.wing, item.icon, item.resBundle);
  }

  private showWing(shown: Node | null) {
    this.wing.node.active = this.wing.node === shown;
    this.sp_wing.node.active = this.sp_wing.node === shown;
  }

  /** Puts the plain pictures back. */
  clearRole() {
    for (const [part, picture] of Object.entries(plainPictures)) {
      this.game.atlasManager.AttachImage(this[part as Worn], picture);
    }
  }
}
