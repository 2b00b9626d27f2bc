import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { showLevelPacks } from '../../activities/showLevelPacks';
import { showTimeLeft } from '../../activities/showTimeLeft';
import { showBanquetLevel } from './showBanquetLevel';

/** A reward for each step of the banquet's level. */
export class UIActivityFishFund extends Panel.with({ labLv: Label, labTime: Label, UIItemsEx }) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const { activityFishManager: manager } = game;
    showBanquetLevel(this);
    const onEnd = () => this.onBtnClosedClick();
    showTimeLeft(this, this.labTime, () => manager.getActiveClsoedAt(), { form: 'suffix', onEnd });
    if (!this.isValid) return;
    this.scope.follow(
      () => manager.getFundList(),
      (list) => showLevelPacks(game, this.UIItemsEx, list),
    );
  }
}
