import { Button, Label, Node, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { type GDBattleTargetEquip, GDItem } from '../../generated/records';
import { summaryEquipProperties } from '../../items/attributes/attributeSummaries';
import { UIEqulipAttributeItemList } from '../../items/description/UIEqulipAttributeItemList';
import { showPicture } from '../../items/icons/showPicture';
import { getItemQualityTextAndColor, getQuality1TextAndColor } from '../../items/itemQuality';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

export interface GemTipsData {
  /** What the slot holds: the player's own blueprint, or what he sees of another player's. */
  target: GDItem | GDBattleTargetEquip | null;
  /** The blueprint in it. */
  tuzhi?: { templateId: number } | null;
}

/** What a blueprint with its gems gives. The own one leads to the workshop. */
export class UIGemTips extends Panel.with({
  quality: Sprite,
  labName: Label,
  btnEnter: Button,
  btn_otherplayer: Node,
  objHave: Node,
  objNoHave: Node,
  UIEqulipAttributeItemList,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication, { target, tuzhi }: GemTipsData) {
    const isOwn = target instanceof GDItem;
    const look = tuzhi ? getItemQualityTextAndColor(game, tuzhi.templateId) : getQuality1TextAndColor();
    showPicture(game, this.quality, look.qualityFrame);
    this.labName.color = look.qualityColor;
    this.labName.outlineColor = look.qualityOutLineColor;
    this.btnEnter.node.active = isOwn;
    this.btn_otherplayer.active = !isOwn;
    const properties = (isOwn ? target.equipInfo?.properties : target?.properties) ?? new Map();
    const { base, special } = summaryEquipProperties(game, properties);
    this.UIEqulipAttributeItemList.updateItem(game, { baseList: base, specialList: special });
    this.objHave.active = properties.size > 0;
    this.objNoHave.active = properties.size === 0;
  }

  /** The tutorial's hand goes on pointing in the workshop. */
  onBtnClick() {
    const { guiManager } = this.game;
    guiManager.pushPanel('UIGemPanel');
    guiManager.closePanel(this, false);
  }
}
