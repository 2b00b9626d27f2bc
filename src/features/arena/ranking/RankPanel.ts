import { Node } from '../../../engine';
import { EMRankType, type RespGetRank } from '../../../generated/records';
import { read } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';

/** A ranking: its first places, then all that it shows, and the own row below them. Each ranking's panel derives from it. */
export class RankPanel extends Panel.with({ UIListView, objNullPanel: Node, MyItem: UIListItem }) {
  override depth = IPanelDepth.PanelOne;
  override showMask = false;
  protected rankType: EMRankType = EMRankType.Score;
  /** How the server marks a player without a place. */
  protected noPlace = -1;
  /** The entries also hear among how many percent the player is. */
  protected showsPercent = false;
  /** The player has asked for more than the first places. */
  private showsAll = false;

  /** `frist`: only the first places, so that there may be more. Gives the own place, from 1; -1 without one. */
  setRank(resp: RespGetRank, frist = false): number {
    const { game } = this;
    const { peakArenaManager, staticConfig } = game;
    const { selfData, list } = peakArenaManager.getRankList(resp, this.showsPercent, this.noPlace);
    const hasMore = frist && list.length === staticConfig.SettingConfig.rankListFirstRequestShow;
    this.UIListView.setData(game, hasMore ? [...list, null] : list);
    this.objNullPanel.active = list.length === 0;
    this.MyItem.updateItem(game, 0, selfData);
    return selfData.rankIndex;
  }

  onBtnAllRankListClick() {
    this.showsAll = true;
    return this.updateRank();
  }

  /** Asks for as many places as are shown now. */
  async updateRank() {
    const { rootModel, staticConfig } = this.game;
    const { rankListFirstRequestShow, rankListSecondRequestShow } = staticConfig.SettingConfig;
    const isFirst = !this.showsAll;
    const count = isFirst ? rankListFirstRequestShow : rankListSecondRequestShow;
    const response = await read(() => rootModel.player!.requestGetRank(this.rankType, count, 0));
    if (!response || !this.isValid) return;
    this.setRank(response, isFirst);
    // He has asked for more while the first places were on their way.
    if (isFirst && this.showsAll) await this.updateRank();
  }
}
