import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { showFestivalTime } from '../showFestivalTime';

/** The festival's tasks: fuses that burn down to their rewards. */
export class UIActFireworksTask extends Panel.with({ time: Label, list: UIItemsEx }) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    showFestivalTime(this, this.time);
    if (this.isValid) this.list.setData(game, game.staticConfig.FireworksTaskConfigList);
  }
}
