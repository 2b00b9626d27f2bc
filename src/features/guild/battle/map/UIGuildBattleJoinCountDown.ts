import { unitsStandApart } from '../../../../app/amounts';
import { TimeUtil } from '../../../../app/TimeUtil';
import { Label, PageView } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { IPanelDepth } from '../../../../ui/IPanelDepth';
import { Panel } from '../../../../ui/Panel';
import { UIGuildBattleJoinCountDownOneItem } from './UIGuildBattleJoinCountDownOneItem';
import { UIGuildBattleJoinCountDownThreeItem } from './UIGuildBattleJoinCountDownThreeItem';
import { UIGuildBattleJoinCountDownTwoItem } from './UIGuildBattleJoinCountDownTwoItem';

/** Explains the battle until it begins. Its pages turn by themselves. */
export class UIGuildBattleJoinCountDown extends Panel.with({
  countDownTime: Label,
  pageView: PageView,
  preOne: UIGuildBattleJoinCountDownOneItem,
  preTwo: UIGuildBattleJoinCountDownTwoItem,
  preThree: UIGuildBattleJoinCountDownThreeItem,
}) {
  override depth = IPanelDepth.PanelFour;
  /** Seconds since a page has turned by itself, and between two such turns. */
  private turningTime = 0;
  private turnTotalTime = 0;

  override onShow(game: GameApplication) {
    this.turnTotalTime = game.staticConfig.GuildBattleBaseConfig.guildBattleHelpTurningTime;
    for (const page of [this.preOne, this.preTwo, this.preThree]) page.setData(game);
    this.scope.follow(
      () => game.gbManager.getCountDownTime(),
      (seconds) => {
        // Agreed with the operator: bare seconds in Chinese.
        this.countDownTime.string = unitsStandApart() ? TimeUtil.formatTime(seconds) : String(seconds);
        if (seconds <= 0) this.onBtnClosedClick();
      },
    );
  }

  override update(seconds: number) {
    if (this.turningTime > this.turnTotalTime) {
      this.turningTime = 0;
      this.updatePages();
    }
    this.turningTime += seconds;
  }

  updatePages() {
    const { currentPage, pages } = this.pageView;
    this.pageView.scrollToPage((currentPage + 1) % pages.length);
  }
}
