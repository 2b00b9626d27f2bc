import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { HuntingPanel } from './HuntingPanel';
import { UIHuntingLog } from './UIHuntingLog';

/** Those who hunt together, the best first. */
export class UIHuntingTeamInfo extends HuntingPanel.with({ UIItemsEx, btnLog: Node }) {
  /** `bool`: it was opened from the hunt, which has a log. */
  override onShow(game: GameApplication, { bool }: { bool: boolean }) {
    const { huntingManager } = game;
    this.btnLog.active = bool;
    // Scores change every second, places hardly ever.
    this.scope.follow(
      () => huntingManager.getHuntMembers().map(({ id }) => id),
      () => this.showMembers(),
    );
  }

  private showMembers() {
    const { game } = this;
    const members = game.huntingManager.getHuntMembers();
    this.UIItemsEx.setDataNoDestoryItems(
      game,
      members.map((data, place) => ({ index: place + 1, data })),
    );
  }

  onBtnLogClick() {
    this.game.guiManager.pushPanelFrom(this, UIHuntingLog);
  }
}
