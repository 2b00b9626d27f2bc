import { tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { RespHunterOpenCard } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { HuntingPanel } from './HuntingPanel';

/** Seconds from one card to the next. */
const PACE = 0.09;

/** The cards that the player has just turned over, one after the other. */
export class UIHuntingOpenCard extends HuntingPanel.with({ UIItemsEx }) {
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, { cards }: RespHunterOpenCard) {
    const rows = [...cards].sort(([a], [b]) => a - b).map(([, id]) => game.staticConfig.getHuntCardConfigById(id));
    this.UIItemsEx.setData(
      game,
      rows.filter((row) => row),
    );
    for (const [index, node] of this.UIItemsEx.items.entries()) {
      node.setScale(0, 1);
      tween(node)
        .delay(PACE * (index + 1))
        .call(() => game.soundManager.palySound('hunting_card'))
        .to(0.18, { scaleX: 1 }, 'backOut')
        .start();
    }
  }
}
