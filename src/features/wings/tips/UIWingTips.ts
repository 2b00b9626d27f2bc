import { levelText } from '../../../app/amounts';
import { EMFunctionType } from '../../../app/EMFunctionType';
import { Button, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { type GDBattleTarget, type GDBattleTargetEquip, GDItem, type GDWingCrystal } from '../../../generated/records';
import { summaryEquipPropertiesList } from '../../../items/attributes/attributeSummaries';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { headerParts, showWingHeader } from '../showWing';
import { WingFigure } from '../WingFigure';

/** The wing in a slot among somebody's equipment. The own one leads to all that can be done with wings. */
export class UIWingTips extends Panel.with({
  figure: WingFigure,
  ...headerParts,
  labLevel: Label,
  proUIItemsEx: UIItemsEx,

  // The own one
  obj_me: Node,
  btnLevelUpRed: Node,
  btnInlay: Button,
  btnInlayRed: Node,
  btnInlayGray: Button,

  // Another player's
  box_lookOther: Node,
  obj_havecCrystal: Node,
  boxLookOther: UIItemsEx,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;
  private gdBattleTarget?: GDBattleTarget;

  override onShow(
    game: GameApplication,
    { target, gdBattleTarget }: { target: GDItem | GDBattleTargetEquip; gdBattleTarget?: GDBattleTarget },
  ) {
    const isOwn = target instanceof GDItem;
    const properties = isOwn ? (target.equipInfo?.properties ?? new Map()) : target.properties;
    this.gdBattleTarget = gdBattleTarget;
    this.obj_me.active = isOwn;
    this.box_lookOther.active = !isOwn;
    showWingHeader(game, this, target.templateId);
    this.figure.setData(game, target.templateId);
    this.labLevel.string = levelText(isOwn ? game.playerManager.wingLevel : target.level);
    this.proUIItemsEx.setData(game, summaryEquipPropertiesList(game, properties));
    if (isOwn) this.watchWays();
    else this.showCrystals();
  }

  private watchWays() {
    const { functionManager, redPointManager, wingCrystalManager } = this.game;
    const hasCrystals = () => functionManager.IsOpen(EMFunctionType.WingCrystal);
    this.scope.bind(this.btnLevelUpRed, 'active', () => redPointManager.wingRedPoint);
    this.scope.bind(this.btnInlay.node, 'active', hasCrystals);
    this.scope.bind(this.btnInlayGray.node, 'active', () => !hasCrystals());
    this.scope.bind(this.btnInlayRed, 'active', () => wingCrystalManager.showRedInUIMain());
  }

  /** Those with a skill. */
  private showCrystals() {
    const { tesselManager, wingCrystalManager } = this.game;
    const addresses = [...(this.gdBattleTarget?.wingCrystalInfo.values() ?? [])];
    this.obj_havecCrystal.active = addresses.length > 0;
    const crystals = tesselManager.getEntities<GDWingCrystal>(addresses);
    this.boxLookOther.setData(
      this.game,
      crystals.filter(({ templateId }) => wingCrystalManager.isBigCrystal(templateId)),
    );
  }

  /** The tutorial's hand goes on there. */
  onBtnLevelUpClick() {
    const { guiManager } = this.game;
    guiManager.pushPanel('UIWingLevelUp');
    guiManager.closePanel(this, false);
  }

  onBtnChangedClick() {
    this.game.guiManager.pushPanel('UIWingChanged');
    this.onBtnClosedClick();
  }

  onBtnEnergizeClick() {
    this.game.guiManager.pushPanel('UIWingEnergize');
    this.onBtnClosedClick();
  }

  onBtnInlayClick() {
    this.game.guiManager.pushPanel('UIWingInlayCrystal');
    this.onBtnClosedClick();
  }

  onBtnInlayGrayClick() {
    this.game.guiTipsManager.showTips('toOpenWingCrystal');
  }

  onBtnDetailsClick() {
    this.game.guiManager.pushPanel('UIWingInlayCrystal', this.gdBattleTarget);
    this.onBtnClosedClick();
  }
}
