import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { showLevelPacks } from '../../activities/showLevelPacks';
import { showTimeLeft } from '../../activities/showTimeLeft';
import { showBanquetLevel } from './showBanquetLevel';

/** The banquet's packs: what everybody can have, and what opens with the level. */
export class UIActivityFishShop extends Panel.with({
  labLv: Label,
  labTime: Label,
  upItems: UIItemsEx,
  downItems: UIItemsEx,
}) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const { activityFishManager: manager } = game;
    showBanquetLevel(this);
    const onEnd = () => this.onBtnClosedClick();
    showTimeLeft(this, this.labTime, () => manager.getActiveClsoedAt(), { form: 'suffix', onEnd });
    if (!this.isValid) return;
    const { up, down } = manager.getShopCheckList();
    this.upItems.setData(game, up);
    showLevelPacks(game, this.downItems, down);
  }
}
