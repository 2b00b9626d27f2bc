import { AttributeItemData } from '../../app/AttributeItemData';
import { EMFunctionType } from '../../app/EMFunctionType';
import { MathUtil } from '../../app/MathUtil';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { type EMEquipSlot, type GDBattleTarget, type GDBattleTargetEquip, GDItem } from '../../generated/records';
import { UIAttributeItem } from '../../items/attributes/UIAttributeItem';
import { getItemRow } from '../../items/itemRows';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { VISIBLE_SLOTS } from './gear';
import { newAppearancesOf } from './newAppearancesOf';
import { UIEquipAppearance } from './UIEquipAppearance';
import { UIShowEquipItem } from './UIShowEquipItem';

/** An own piece, or another player's with that player. */
export interface EquipTipsData {
  target: GDItem | GDBattleTargetEquip;
  gdBattleTarget: GDBattleTarget | null;
}

/** Describes a worn piece and the enchantment of its slot. With an own one the player can go on to improve it. */
export class UIEquipTips extends Panel.with({
  piece: UIShowEquipItem,
  /** The enchantment: its level, what it does, and how long it is active. */
  objFuMoProItemParent: Node,
  objFuMoLevelParent: Node,
  labFuMoLevel: Label,
  fumoUIAttributeItem: UIAttributeItem,
  labFumoCdParent: Node,
  labFumoCd_Hour0: Label,
  labFumoCd_Hour1: Label,
  labFumoCd_Hour2: Label,
  labFumoCd_Fen1: Label,
  labFumoCd_Fen2: Label,
  labFumoCd_Miao1: Label,
  labFumoCd_Miao2: Label,
  objNoFumPoCd: Node,
  /** What the player can do with an own piece. */
  btns: Node,
  btnFuMo: Button,
  btnFuMoGray: Button,
  btnAppearance: Button,
  objItemAppearancePanelRed: Node,
  /** Whether another look than the piece's own is chosen. */
  objAppearancePanel: Node,
  objAppearanceYes: Node,
  objAppearanceNo: Node,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;
  private data!: EquipTipsData;

  override onShow(game: GameApplication, data: EquipTipsData) {
    this.data = data;
    const { functionManager, playerManager } = game;
    const { slot, scope } = this;
    const isOwn = data.target instanceof GDItem;
    this.piece.setData(game, data.target);

    this.objFuMoProItemParent.active = playerManager.canFuMo(slot);
    scope.follow(
      () => this.enchantment.level,
      (level) => this.setFuMoLevel(level),
    );
    scope.follow(
      () => game.rootModel.getCD(this.enchantment.endAt).cdTime,
      (cdTime) => this.showFuMoCd(cdTime),
    );

    this.btns.active = isOwn;
    const canEnchant = functionManager.IsOpen(EMFunctionType.Enchants);
    this.btnFuMo.node.active = canEnchant;
    this.btnFuMoGray.node.active = !canEnchant;
    const hasLook = VISIBLE_SLOTS.includes(slot);
    this.btnAppearance.node.active = isOwn && hasLook;
    const { appearances } = data.gdBattleTarget ?? playerManager;
    const isChanged = () => !!game.staticConfig.getItemConfigById(appearances.get(slot) ?? 0);
    this.objAppearancePanel.active = hasLook;
    scope.bind(this.objAppearanceYes, 'active', isChanged);
    scope.bind(this.objAppearanceNo, 'active', () => !isChanged());
    scope.bind(this.objItemAppearancePanelRed, 'active', () => (newAppearancesOf(game, slot)?.size ?? 0) > 0);
  }

  private get slot(): EMEquipSlot {
    return getItemRow(this.game, this.data.target.templateId).subtype;
  }

  private get enchantment() {
    const { target } = this.data;
    if (!(target instanceof GDItem)) return { level: target.enchantsLevel, endAt: target.enchantsEndAt };
    return this.game.playerManager.enchants.get(this.slot) ?? { level: 0, endAt: 0 };
  }

  private setFuMoLevel(level: number) {
    this.objFuMoLevelParent.active = level > 0;
    this.labFuMoLevel.string = String(level);
    const rows = this.game.staticConfig.EnchantsConfigList;
    const row = rows.find(({ subType, level: at }) => subType === this.slot && at === level);
    this.fumoUIAttributeItem.node.active = !!row;
    if (row) this.fumoUIAttributeItem.updateItem(this.game, new AttributeItemData(row.attribute, row.value));
  }

  /** Takes the seconds for which the enchantment is still active. */
  private showFuMoCd(cdTime: number) {
    this.labFumoCdParent.active = cdTime > 0;
    this.objNoFumPoCd.active = cdTime === 0;
    const { h0, h1, h2, fen1, fen2, miao1, miao2 } = MathUtil.timerToNumberArray(cdTime);
    this.labFumoCd_Hour0.node.active = h0 > 0;
    this.labFumoCd_Hour0.string = String(h0);
    this.labFumoCd_Hour1.string = String(h1);
    this.labFumoCd_Hour2.string = String(h2);
    this.labFumoCd_Fen1.string = String(fen1);
    this.labFumoCd_Fen2.string = String(fen2);
    this.labFumoCd_Miao1.string = String(miao1);
    this.labFumoCd_Miao2.string = String(miao2);
  }

  onBtnFuMoClick() {
    this.game.functionManager.enter(EMFunctionType.Enchants, { equipTypeId: this.slot });
    this.onBtnClosedClick();
  }

  /** Tells how to unlock enchanting. */
  onBtnFuMoGrayClick() {
    this.game.functionManager.tellsWhyNot(EMFunctionType.Enchants);
  }

  onBtnAppearanceClick() {
    this.game.guiManager.pushPanel(UIEquipAppearance, this.slot);
  }
}
