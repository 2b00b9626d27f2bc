import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIListView } from '../../ui/lists/UIListView';
import { Panel } from '../../ui/Panel';

/** What has happened to the player's loads, the last thing first. */
export class UIHomeLog extends Panel.with({ logs: UIListView, objEmpty: Node }) {
  override closesOutside = true;

  override onShow({ homeManager }: GameApplication) {
    this.scope.follow(
      () => homeManager.getLogs(),
      (logs) => {
        this.logs.setDataInPlace(this.game, logs);
        this.objEmpty.active = logs.length === 0;
      },
    );
    // Whatever is written while he looks is no news either.
    this.scope.follow(
      () => homeManager.lastHomeLogCreatedAt,
      (newest) => {
        if (homeManager.hasNewLog()) homeManager.seenLogAt.value = newest;
      },
    );
  }
}
