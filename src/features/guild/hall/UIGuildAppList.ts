import { Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';

/** Who wants to join, for the leader to decide. */
export class UIGuildAppList extends Panel.with({ applications: UIListView, objEmpty: Node }) {
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { guildManager } = game;
    guildManager.noteApplicationsSeen();
    this.scope.follow(
      () => guildManager.getJoinRequests(),
      (requests) => {
        this.applications.setData(game, requests);
        this.objEmpty.active = requests.length === 0;
      },
    );
  }

  override onHide() {
    this.game.guildManager.noteApplicationsSeen();
  }
}
