import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIHelpSpecial } from '../../../ui/dialogs/UIHelpSpecial';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { EMUIHelperItemListType } from '../roster/EMUIHelperItemListType';
import { UICloneHelperItem } from './UICloneHelperItem';

/** The yard where the player's helpers wait for him, and from which he goes to all that they can do. */
export class UIHelper extends Panel.with({
  /** Places of the first helpers. */
  UIHelperPos: [UICloneHelperItem],
  lab_helperNum: Label,
  /** The number by which others take him as employer. */
  lab_UID: Label,

  btn_investigateRed: Node,
  btn_deployRed: Node,
  btn_tradeRed: Node,
  btn_manageRed: Node,
}) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const { helperManager, rootModel, staticConfig } = game;
    const { scope } = this;
    this.lab_UID.string = String(rootModel.player!.uid);
    scope.follow(
      () => helperManager.getHelperAllList(),
      (helpers) => {
        for (const [index, place] of this.UIHelperPos.entries()) {
          if (helpers[index]) place.setData(game, helpers[index]);
          else place.hideItem();
        }
        const count = `${helpers.length}/${staticConfig.AideBaseConfig.aideOwnedMax}`;
        this.lab_helperNum.string = UIText.Helper_tiele + UIText.colon + count;
      },
    );
    scope.bind(this.btn_investigateRed, 'active', () => helperManager.showInvestigateRed());
    scope.bind(this.btn_deployRed, 'active', () => helperManager.showDeployRed());
    scope.bind(this.btn_tradeRed, 'active', () => helperManager.showTradeRed());
    scope.bind(this.btn_manageRed, 'active', () => helperManager.showManageRed());
  }

  onBtnInvestigateClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIInvestigate');
  }

  onBtnDeployClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelperDeploy');
  }

  onBtnTradeClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelperTrade');
  }

  onBtnManageClick() {
    const type = EMUIHelperItemListType.ToOpenUIManageHelper;
    this.game.guiManager.pushPanelFrom(this, 'UIHelperManage', { type, closedFunc: null });
  }

  onBtnShareClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelperInvite');
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanelFrom(this, UIHelpSpecial, '助手');
  }

  onBtnCopy() {
    this.game.platform.copyString(this.lab_UID.string);
    this.game.guiTipsManager.showTips('UIHelper_copied');
  }
}
