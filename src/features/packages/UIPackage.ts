import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { EMShopType } from '../shops/EMShopType';
import { EMPackageFundType } from './EMPackageFundType';

/** The way to all gift packages. */
export class UIPackage extends Panel.with({
  btnDay: Node,
  objPackageDailyRed: Node,
  btnJiJin_ZhengChang: Node,
  objJiJinChengZhangRed: Node,
  btnJiJin_PlayerLevel: Node,
  objJiJinPlayerRed: Node,
  btnJiJin_BoxLevel: Node,
  objJiJinBoxLevelRed: Node,
  btnCardMonthRed: Node,
  btnCardLifeRed: Node,
  btnCardFish: Node,
  btnCardFishRed: Node,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelOne;

  override onShow({ packageManager }: GameApplication) {
    const { Old, PlayerLevel, BoxLevel } = EMPackageFundType;
    const shown: [Node, () => boolean][] = [
      [this.btnDay, () => packageManager.showBtnMeiRi()],
      [this.objPackageDailyRed, () => packageManager.showPackageDailyRed()],

      [this.btnJiJin_ZhengChang, () => packageManager.isFundShown(Old)],
      [this.btnJiJin_PlayerLevel, () => packageManager.isFundShown(PlayerLevel)],
      [this.btnJiJin_BoxLevel, () => packageManager.isFundShown(BoxLevel)],
      [this.objJiJinChengZhangRed, () => packageManager.showPackageFundRed(Old)],
      [this.objJiJinPlayerRed, () => packageManager.showPackageFundRed(PlayerLevel)],
      [this.objJiJinBoxLevelRed, () => packageManager.showPackageFundRed(BoxLevel)],

      [this.btnCardMonthRed, () => packageManager.showCardMouthRed()],
      [this.btnCardLifeRed, () => packageManager.showCardLifeRed()],
      [this.btnCardFish, () => packageManager.fishCardInUIMainPackage && packageManager.showBtnFishCard()],
      [this.btnCardFishRed, () => packageManager.fishCardInUIMainPackage && packageManager.showFishCardRed()],
    ];
    for (const [node, isShown] of shown) this.scope.bind(node, 'active', isShown);
  }

  onBtnDayClick() {
    this.game.guiManager.pushPanel('UIPackageDaily', EMShopType.PackageDaily);
  }

  onBtnFundOldClick() {
    this.openFund(EMPackageFundType.Old);
  }

  onBtnFundPlayerLevelClick() {
    this.openFund(EMPackageFundType.PlayerLevel);
  }

  onBtnFundBoxLevelClick() {
    this.openFund(EMPackageFundType.BoxLevel);
  }

  private openFund(type: EMPackageFundType) {
    const { guiManager, packageManager } = this.game;
    packageManager.curPackageFundType.value = type;
    guiManager.pushPanel('UIPackageFund');
  }

  onBtnCardMonthClick() {
    this.game.guiManager.pushPanel('UIPackageCardMounth');
  }

  onBtnCardLifeClick() {
    this.game.guiManager.pushPanel('UIPackageCardLife');
  }

  onBtnCardFishClick() {
    this.game.guiManager.pushPanel('UIPackageFishCard');
  }
}
