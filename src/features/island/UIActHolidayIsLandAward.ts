import { Skeleton } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { RespActFishGroupEndRewards } from '../../generated/records';
import { placeParts, showPlace } from '../../ui/helpers/showPlace';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';

/** How a match has ended: the player's place, and what it brings. */
export class UIActHolidayIsLandAward extends Panel.with({ ...placeParts, effect: Skeleton, UIItemsEx }) {
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication, { s2c }: { s2c: RespActFishGroupEndRewards }) {
    showPlace(this, s2c.selfRank);
    this.UIItemsEx.setData(game, [...s2c.awards.values()]);
    this.UIItemsEx.node.active = s2c.awards.size > 0;
    game.soundManager.palySound(s2c.selfRank <= 3 ? 'island_won' : 'island_done');
    this.celebrate();
  }

  private async celebrate() {
    await this.effect.play('come');
    if (this.isValid) this.effect.play('stand', true);
  }

  async onBtnRank() {
    const { guiManager, guiTipsManager, holidayIslandManager } = this.game;
    const list = await holidayIslandManager.getGroupTeamRank();
    if (list) guiManager.pushPanelFrom(this, 'UIActHolidayIsLandRank', { list });
    else guiTipsManager.showTips('ActHolidayIsLandRank_no_rank');
  }
}
