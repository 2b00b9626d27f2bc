import { UIText } from '../../app/UIText';
import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMRankType, type RespGetRank } from '../../generated/records';
import { UIHelp } from '../../ui/dialogs/UIHelp';
import { followGuide } from '../../ui/entries/followGuide';
import { send } from '../../ui/helpers/send';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIListView } from '../../ui/lists/UIListView';
import { Panel } from '../../ui/Panel';
import { UIPvpRankItem } from './UIPvpRankItem';
import { UIRankRewardDay } from './UIRankRewardDay';
import { UIRankRewardWeek } from './UIRankRewardWeek';

/** Seconds after which the tutorial's hand points at a button. */
const GUIDE_DELAY = 0.05;

/** The arena's home: its ranking, what the own place brings, and the way to the fights. */
export class UIRank extends Panel.with({
  UIListView,
  objNullPanel: Node,
  /** The own row, below the list. */
  MyItem: UIPvpRankItem,
  UIRankRewardDay,
  UIRankRewardWeek,
  btnFightRed: Node,
}) {
  override showMask = true;
  override depth = IPanelDepth.PanelOne;
  /** He has asked for more than the first places. */
  private showsAll = false;

  override onShow(game: GameApplication, showData: RespGetRank) {
    const { pvpManager } = game;
    this.setRank(showData, true);
    this.scope.bind(this.btnFightRed, 'active', () => pvpManager.robbedLogRedPoint);
    pvpManager.updateRankFunc = () => this.askAgain();
    followGuide(this, GUIDE_DELAY);
  }

  override onHide() {
    this.game.pvpManager.updateRankFunc = null;
  }

  /** `frist`: only the first places, so that there may be more. */
  setRank(resp: RespGetRank, frist = false) {
    const { game } = this;
    const { peakArenaManager, staticConfig } = game;
    const { selfData, list } = peakArenaManager.getRankList(resp, false, 0);
    const hasMore = frist && list.length === staticConfig.SettingConfig.rankListFirstRequestShow;
    this.UIListView.setData(game, hasMore ? [...list, null] : list);
    this.objNullPanel.active = list.length === 0;
    this.MyItem.updateItem(game, 0, selfData);
    for (const reward of [this.UIRankRewardDay, this.UIRankRewardWeek]) reward.updateItem(game, selfData.rankIndex);
  }

  /** All places that the ranking shows. */
  updateRank() {
    this.showsAll = true;
    return this.askAgain();
  }

  onBtnAllRankListClick() {
    this.updateRank();
  }

  private async askAgain() {
    const { rootModel, staticConfig } = this.game;
    const { rankListFirstRequestShow, rankListSecondRequestShow } = staticConfig.SettingConfig;
    const isFirst = !this.showsAll;
    const count = isFirst ? rankListFirstRequestShow : rankListSecondRequestShow;
    const response = await send(this, () => rootModel.player!.requestGetRank(EMRankType.Score, count, 0));
    if (response && this.isValid) this.setRank(response, isFirst);
  }

  onBtnFightClick() {
    const { guiManager, guiTipsManager, rootModel } = this.game;
    if (rootModel.isCanPvp()) guiTipsManager.showTips(UIText.isSettling, false);
    else guiManager.pushPanel('UIFightList');
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelp, this.game.helpManager.getHelpConf('竞技'));
  }
}
