import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIListView } from '../../ui/lists/UIListView';
import { HuntingPanel } from './HuntingPanel';

/** Who has come to which stage, the latest first. */
export class UIHuntingLog extends HuntingPanel.with({ entries: UIListView, objEmpty: Node }) {
  override onShow(game: GameApplication) {
    const { huntingManager, tesselManager } = game;
    this.scope.follow(
      () => tesselManager.getEntities(huntingManager.getGroupInfo()?.logs.values()),
      (logs) => {
        this.entries.setDataInPlace(
          game,
          [...logs].sort((a, b) => b.createdAt - a.createdAt),
        );
        this.objEmpty.active = logs.length === 0;
      },
    );
  }
}
