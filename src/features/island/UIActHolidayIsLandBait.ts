import type { GameApplication } from '../../game/GameApplication';
import { UIFishBaseType } from '../../generated/records';
import { BaitPanel } from '../fishing/BaitPanel';
import { HolidayIslandManagerEvents } from './HolidayIslandManager';

/** The bait box on the island. It closes when a bait is chosen. */
export class UIActHolidayIsLandBait extends BaitPanel {
  override onShow(game: GameApplication, data = { fishType: UIFishBaseType.holidayIsLand }) {
    this.scope.listen(game.holidayIslandManager, HolidayIslandManagerEvents.closeBaitPanel, () =>
      this.onBtnClosedClick(),
    );
    super.onShow(game, data);
  }

  onBtnShopClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIFishShopNew', { fishType: UIFishBaseType.holidayIsLand });
  }
}
