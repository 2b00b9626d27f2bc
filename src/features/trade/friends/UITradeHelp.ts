import { StringUtil } from '../../../app/StringUtil';
import { Button, Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { PlatformType, SharePoint } from '../../../platform/IPlatform';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** The friends who have come to the quay. Two of them help in a round. */
export class UITradeHelp extends Panel.with({
  /** What those bring who help. */
  proUIItemsEx: UIItemsEx,
  /** All places for friends. */
  helpsUIItemsEx: UIItemsEx,
  btnYaoQing: Button,
  /** Stands in for it when all places are taken. */
  btnYaoQingGray: Button,
  labYaoQingDesc: Label,
}) {
  override onShow(game: GameApplication) {
    const { scope } = this;
    const { tradeManager: trade } = game;
    trade.toTradeHelp = () => this.onBtnYaoQingClick();
    scope.follow(
      () => trade.getHelpsProList(),
      (brought) => this.proUIItemsEx.setDataNoDestoryItems(game, brought),
    );
    scope.follow(
      () => trade.getShowInviteList().map((helper) => helper?.data),
      () => this.helpsUIItemsEx.setDataNoDestoryItems(game, trade.getShowInviteList()),
    );
    const isFull = () => trade.getInviteList().length >= trade.getHelpsMaxCount();
    scope.bind(this.btnYaoQing.node, 'active', () => !isFull());
    scope.bind(this.btnYaoQingGray.node, 'active', isFull);
    scope.bind(this.labYaoQingDesc, 'string', () =>
      StringUtil.stringFormat('({0}/{1})', trade.getInviteList().length, trade.getHelpsMaxCount()),
    );
  }

  override onHide() {
    this.game.tradeManager.toTradeHelp = null;
  }

  /** Cards of most hosts name who has sent them; ByteDance's invites to a trade only when it is told whose. */
  onBtnYaoQingClick() {
    const { guiTipsManager, platform, rootModel } = this.game;
    const inviter = platform.type === PlatformType.BYTE ? rootModel.player!.id : '';
    if (platform.getShareQuery(SharePoint.Trade, inviter) === undefined) {
      guiTipsManager.showTips('noCards');
      return;
    }
    platform.share(SharePoint.Trade, inviter);
  }

  onBtnYaoQingGrayClick() {
    this.game.guiTipsManager.showTips('tips_UITradeHelp_isFull');
  }
}
