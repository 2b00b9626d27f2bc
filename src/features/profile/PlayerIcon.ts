import type { Row } from '../../app/data';
import { type Node, Sprite, tween } from '../../engine';
import { EMEquipSlot } from '../../generated/records';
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

/** The player as a small figure that wears what he wears. */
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
  /** The wing item that it shows. */
  changeWingid: number | null = null;

  override dataChanged() {
    const { playerManager } = this.game;
    const shown = (slot: EMEquipSlot) => playerManager.getEquipHuanHuaItemConf(slot);
    const dress = () =>
      this.setPlayer({
        wingConf: shown(EMEquipSlot.Wing),
        weaponConf: shown(EMEquipSlot.Weapon),
        armorConf: shown(EMEquipSlot.Armor),
        shieldConf: shown(EMEquipSlot.Shield),
        headConf: shown(EMEquipSlot.Helmet),
      });
    const slots = [EMEquipSlot.Wing, EMEquipSlot.Weapon, EMEquipSlot.Armor, EMEquipSlot.Shield, EMEquipSlot.Helmet];
    this.scope.watch(() => slots.map((slot) => shown(slot)?.id).join(), dress);
    this.appear(dress());
  }

  /** Nobody sees the figure change its clothes at first. */
  private async appear(dressed: unknown) {
    this.node.opacity = 0;
    await dressed;
    if (this.isValid) tween(this.node).to(0.15, { opacity: 255 }).start();
  }

  /** A slot without an item keeps its picture. Awaited, the pictures are there. */
  setPlayer({ wingConf, weaponConf, armorConf, shieldConf, headConf }: Clothes): unknown {
    this.setWing(wingConf);
    return Promise.all([
      this.wear(weaponConf, 'weapon', this.weapon),
      this.wear(shieldConf, 'shield', this.shield),
      this.wear(headConf, 'head', this.head),
      this.wear(headConf, 'leg', this.leg2, this.leg3),
      this.wear(headConf, 'arm', this.armr, this.arml),
      this.wear(armorConf, 'body', this.body),
    ]);
  }

  /** Resolves when the pictures are there, or known to be missing. */
  private async wear(item: Item, part: string, ...sprites: Sprite[]) {
    if (!item) return;
    const { atlasManager } = this.game;
    const attach = (sprite: Sprite) =>
      new Promise((resolve) => {
        atlasManager.AttachImage(sprite, `${item.icon}_${part}`, item.resBundle, null, resolve);
      });
    await Promise.all(sprites.map(attach));
  }

  private setWing(item: Item) {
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
      this.game.atlasManager.AttachImage(this[part as keyof typeof plainPictures], picture);
    }
  }
}
