import { Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDAideGift } from '../../../generated/records';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';

/** Keepsakes that friends have sent each other, the newest first. */
export abstract class KeepsakeLog extends Panel.with({ UIListView, objHaveItems: Node, objNullPanel: Node }) {
  override closesOutside = true;

  protected abstract gifts(game: GameApplication): GDAideGift[];

  override onShow(game: GameApplication) {
    this.scope.follow(
      () => this.gifts(game),
      (gifts) => {
        this.objHaveItems.active = gifts.length > 0;
        this.objNullPanel.active = gifts.length === 0;
        this.UIListView.setData(game, gifts);
      },
    );
  }
}
