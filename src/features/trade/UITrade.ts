import { StringUtil } from '../../app/StringUtil';
import { SwitchKeys } from '../../app/SwitchKeys';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIHelpSpecial } from '../../ui/dialogs/UIHelpSpecial';
import { countdown } from '../../ui/helpers/countdown';
import { Panel } from '../../ui/Panel';
import { UITradeGame } from './board/UITradeGame';
import { UITradeGameResult } from './board/UITradeGameResult';
import { claimAward } from './claimAward';
import { UITradeHelpPlayerItems } from './friends/UITradeHelpPlayerItems';
import { TradeBaseType } from './TradeBaseType';
import { UITradeReadyWindow } from './UITradeReadyWindow';

const type = TradeBaseType.trade;

/** The harbour office: from here traders join a round and go to it, and here they get what it has brought. */
export class UITrade extends Panel.with({
  labOpenTimeDesc: Label,
  /** Until boats trade, and while they do. */
  objActiveNoOpen: Node,
  labCD: Label,
  objActiveOpen: Node,
  /** The player is in no round; the grey button stands for no entries left. */
  objBtnJoin: Node,
  btnActiveJoin: Button,
  btnActiveJoinGray: Button,
  labPlayTime: Label,
  /** He is in one, or its award waits. */
  btnActiveEnter: Button,
  labActiveEnter: Label,
  btnActiveEnterRed: Node,
  objRoundEndAtCD: Node,
  labRoundEndAtCD: Label,
  obj_Jiesuanzhong: Node,
  btnTradeHistoryRed: Node,
  UITradeHelpPlayerItems,
}) {
  override onShow(game: GameApplication) {
    const { rootModel, switchManager, tradeManager: trade } = game;
    const { scope } = this;
    countdown(game, scope, this.labCD, () => trade.getActiveStartAt(), { format: TimeUtil.formatTime });
    scope.bind(this.objActiveNoOpen, 'active', () => this.isPlanned);
    scope.bind(this.objActiveOpen, 'active', () => trade.activeIng());
    scope.bind(this.labOpenTimeDesc, 'string', () => this.describeTimes());

    const isBusy = () => trade.isJoin() || trade.showUIResult();
    scope.bind(this.objBtnJoin, 'active', () => !isBusy());
    scope.bind(this.btnActiveJoin.node, 'active', () => this.getRefusal() === '');
    scope.bind(this.btnActiveJoinGray.node, 'active', () => this.getRefusal() !== '');
    scope.bind(this.labPlayTime.node, 'active', () => !isBusy());
    scope.bind(this.labPlayTime, 'string', () => `${UIText.leftAdmissionTimes} ${Math.max(0, this.joinsLeft)}`);
    scope.bind(this.btnActiveEnter.node, 'active', isBusy);
    scope.bind(this.labActiveEnter, 'string', () =>
      trade.showUIResult() ? UIText.UITrade_result : UIText.UITrade_enter,
    );
    scope.bind(this.btnActiveEnterRed, 'active', () => trade.showUIResult());
    scope.bind(this.objRoundEndAtCD, 'active', () => trade.isJoin());
    countdown(game, scope, this.labRoundEndAtCD, () => trade.getRoundEndAt());
    scope.bind(this.obj_Jiesuanzhong, 'active', () => trade.showUIResult());
    scope.bind(this.btnTradeHistoryRed, 'active', () => trade.showTaskRed());
    this.UITradeHelpPlayerItems.updateItem(game, null);
    scope.bind(this.UITradeHelpPlayerItems.node, 'active', () => switchManager.get(SwitchKeys.TradeInvite));

    const claim = () => {
      if (trade.showUIResult()) this.toOpenUIResult();
    };
    scope.follow(() => trade.showUIResult(), claim);
    scope.listen(rootModel, 'reconnect', claim);
  }

  /** Boats will trade again. */
  private get isPlanned() {
    const { timerManager, tradeManager } = this.game;
    return !timerManager.hasCome(tradeManager.getActiveStartAt());
  }

  private describeTimes() {
    const { rootModel, tradeManager } = this.game;
    if (!tradeManager.activeIng()) return this.isPlanned ? '' : UIText.UITrade_notPlanned;
    return TimeUtil.formatTimeChinese(rootModel.getCDLeftTime(tradeManager.getActiveEndAt())) + UIText.houEnd;
  }

  private get joinsLeft() {
    return this.game.staticConfig.SettingConfig.rumorFrequency - this.game.tradeManager.getPlayTime();
  }

  /** Why he can't join a round now; empty: he can. */
  private getRefusal() {
    const { timerManager, tradeManager } = this.game;
    const { limitAt = 0 } = tradeManager.getActivity() ?? {};
    if (this.joinsLeft <= 0) return UIText.noJoinTimes;
    return limitAt > 0 && timerManager.hasCome(limitAt + 1) ? UIText.enterTimeHasExpired : '';
  }

  // ---- A round

  async onBtnActiveJoinClick() {
    const { guiManager, guiTipsManager, switchManager, tradeManager } = this.game;
    const refusal = this.getRefusal();
    if (refusal) {
      guiTipsManager.showTips(refusal, false);
      return;
    }
    const isOneMissing = tradeManager.getUsedInviteList().length < tradeManager.getHelpsMinCount();
    if (!switchManager.get(SwitchKeys.TradeInvite) || !isOneMissing) {
      this.openUITradeReadyWindow();
      return;
    }
    const { UITrade_chooseHelpers, UITrade_joinAnyway, UITrade_noHelpers } = UIText;
    guiManager.pushPanelFrom(this, 'UIConfirm', {
      strContent: StringUtil.stringFormat(UITrade_noHelpers, '\n'),
      strBtnComfirml: UITrade_chooseHelpers,
      strBtnCancel: UITrade_joinAnyway,
      showTwoBtns: true,
      confirmCallback: () => this.UITradeHelpPlayerItems.onBtnClick(),
      cancelCallback: () => this.openUITradeReadyWindow(),
    });
  }

  private openUITradeReadyWindow() {
    const { guiManager } = this.game;
    const func = () => guiManager.pushPanel(UITradeGame, { isPlayEffect: true, type });
    guiManager.pushPanelFrom(this, UITradeReadyWindow, { func, type });
  }

  onBtnActiveEnterClick() {
    const { guiManager, tradeManager } = this.game;
    if (tradeManager.showUIResult()) return this.toOpenUIResult();
    return guiManager.pushPanel(UITradeGame, { isPlayEffect: false, type });
  }

  /** Once at a time. */
  private toOpenUIResult() {
    const { claiming } = this.game.tradeManager;
    claiming.value ??= this.showResult().finally(() => {
      claiming.value = null;
    });
    return claiming.value;
  }

  /** When the award can't be had yet, he sees his place and what it brings all the same; the result claims it again. */
  private async showResult() {
    const { guiManager, showRewardManager, tradeManager } = this.game;
    const award = await claimAward(this.game);
    const rank = tradeManager.getBestRank();
    const result = award ?? { rank, list: tradeManager.getRankRewardByRanIndex(rank) };
    await showRewardManager.show(() => {
      return guiManager.pushPanel(UITradeGameResult, { ...result, needSend: award === null, type });
    });
  }

  // ---- Around the rounds

  onBtnTradeShopClick() {
    return this.game.guiManager.pushPanelFrom(this, 'UITradeShop');
  }

  onBtnTradeHistoryClick() {
    return this.game.guiManager.pushPanelFrom(this, 'UITradeTask');
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelpSpecial, '航海贸易');
  }
}
