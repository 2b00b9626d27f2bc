import { Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';

/** How much each member has done, in the order of this moment. */
export class UIGuildRaceMemberRank extends Panel.with({ UIListView, objNullPanel: Node }) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const members = game.guildRaidManager.getGuildMemberRankList();
    this.objNullPanel.active = members.length === 0;
    this.UIListView.setData(game, members);
  }
}
