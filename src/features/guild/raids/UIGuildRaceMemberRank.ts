import { Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';

/** How much each member has done, in the order of this moment. */
export class UIGuildRaceMemberRank extends Panel.with({ UIListView, objNullPanel: Node }) {
  override showMask = true;
  override closesOutside = true;
  override depth = IPanelDepth.PanelTwo;

  override onShow(game: GameApplication) {
    const members = game.guildRaidManager.getGuildMemberRankList();
    this.objNullPanel.active = members.length === 0;
    this.UIListView.setData(game, members);
  }
}
