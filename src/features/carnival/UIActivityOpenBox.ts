import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { showTimeLeft } from '../activities/showTimeLeft';

/** Rewards for opening treasure boxes. */
export class UIActivityOpenBox extends Panel.with({ labTime: Label, UIItemsEx }) {
  override showMask = false;

  override onShow(game: GameApplication) {
    const { activityManager } = game;
    showTimeLeft(this, this.labTime, () => activityManager.getActiveEndAt());
    this.scope.follow(
      () => activityManager.getTaskList(),
      (tasks) => this.UIItemsEx.setDataNoDestoryItems(game, tasks),
    );
  }
}
