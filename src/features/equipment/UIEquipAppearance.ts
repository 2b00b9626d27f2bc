import type { Row } from '../../app/data';
import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMEquipSlot } from '../../generated/records';
import { EMItemType } from '../../items/enums';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import type { Clothes } from '../profile/PlayerIcon';
import type { AppearanceRow } from './UIEquipAppearanceItem';
import { UIEquipAppearancePlayerIcon } from './UIEquipAppearancePlayerIcon';

/** How the chosen appearance stands. */
enum EMUIEquipAppearanceType {
  /** In use. */
  YiHuanHua = 1,
  /** Can be used. */
  CanHuanHua = 2,
  /** None is chosen, and none in use. */
  NoCanHuanHua_noUsedHuanHua = 3,
  /** Locked. */
  NoCanHuanHua_getEquipHouUnlock = 4,
}

/** The part of the figure that shows a slot. */
const PARTS: Partial<Record<EMEquipSlot, keyof Clothes>> = {
  [EMEquipSlot.Shield]: 'shieldConf',
  [EMEquipSlot.Weapon]: 'weaponConf',
  [EMEquipSlot.Helmet]: 'headConf',
  [EMEquipSlot.Armor]: 'armorConf',
};

/** Lets the player choose how the piece in a slot looks. */
export class UIEquipAppearance extends Panel.with({
  playerIcon: UIEquipAppearancePlayerIcon,
  UIItemsEx,
  btnAppearance: Button,
  /** In place of the button: it is in use already. */
  btnAppearanceSucc: Node,
  labTips: Label,
}) {
  private slot!: EMEquipSlot;

  override onShow(game: GameApplication, slot: EMEquipSlot) {
    this.slot = slot;
    const { appearances } = game.playerManager;
    this.selection.value = appearances.get(slot) ?? game.equipManager.selectNullIndex_UIEquipAppearanceItem;
    this.playerIcon.updateItem(game, null);
    this.scope.follow(
      () => this.state,
      (state) => this.showState(state),
    );
    const callback = (data: Row<'Item'> | null) => this.clickItem(data);
    this.UIItemsEx.setData(
      game,
      [null, ...this.getList()].map((data): AppearanceRow => ({ data, callback })),
    );
  }

  private get selection() {
    return this.game.equipManager.selectIndex_UIEquipAppearanceItem;
  }

  /** The slot's appearances, the plainest first. Locked ones can be looked at, too. */
  getList(): Row<'Item'>[] {
    const { staticConfig } = this.game;
    return staticConfig.ItemConfigList.filter(
      ({ id, type, subtype }) =>
        type === EMItemType.Appearances && subtype === this.slot && staticConfig.getEquipAppearanceConfigById(id)?.show,
    ).sort((a, b) => a.quality - b.quality || a.id - b.id);
  }

  private get state(): EMUIEquipAppearanceType {
    const { equipManager, staticConfig } = this.game;
    const selected = this.selection.value;
    const used = staticConfig.getItemConfigById(equipManager.getEquipAppearanceItemIdByEMEquipSlot(this.slot));
    if (selected === equipManager.selectNullIndex_UIEquipAppearanceItem) {
      return used ? EMUIEquipAppearanceType.CanHuanHua : EMUIEquipAppearanceType.NoCanHuanHua_noUsedHuanHua;
    }
    if (!equipManager.isHaveEquip(selected)) return EMUIEquipAppearanceType.NoCanHuanHua_getEquipHouUnlock;
    return used?.id === selected ? EMUIEquipAppearanceType.YiHuanHua : EMUIEquipAppearanceType.CanHuanHua;
  }

  private showState(state: EMUIEquipAppearanceType) {
    this.btnAppearanceSucc.active = state === EMUIEquipAppearanceType.YiHuanHua;
    this.btnAppearance.node.active = state === EMUIEquipAppearanceType.CanHuanHua;
    const tips = {
      [EMUIEquipAppearanceType.YiHuanHua]: '',
      [EMUIEquipAppearanceType.CanHuanHua]: '',
      [EMUIEquipAppearanceType.NoCanHuanHua_noUsedHuanHua]: UIText.noUsedHuanHua,
      [EMUIEquipAppearanceType.NoCanHuanHua_getEquipHouUnlock]: UIText.getEquipHouUnlock,
    };
    this.labTips.string = tips[state];
    this.labTips.node.active = tips[state] !== '';
  }

  clickItem(data: Row<'Item'> | null) {
    this.selection.value = data?.id ?? this.game.equipManager.selectNullIndex_UIEquipAppearanceItem;
    this.changedPlayer(data);
  }

  /** Tries the appearance on; without one the worn piece shows itself. */
  private changedPlayer(data: Row<'Item'> | null) {
    const part = PARTS[this.slot];
    if (!part) return;
    const { wingConf, weaponConf, armorConf, shieldConf, headConf } = this.playerIcon;
    const shown = data ?? this.game.playerManager.getEquipHuanHuaItemConf(this.slot, false);
    this.playerIcon.setPlayer({ wingConf, weaponConf, armorConf, shieldConf, headConf, [part]: shown });
  }

  async onBtnAppearanceClick() {
    const { guiTipsManager, rootModel } = this.game;
    const { slot, selection } = this;
    await rootModel.player!.requestSwitchAppearance(slot, selection.value);
    guiTipsManager.showTips('huanHuaSucc');
  }
}
