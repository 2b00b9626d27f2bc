import { TimeUtil } from '../../../app/TimeUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { countdown } from '../../../ui/helpers/countdown';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { UIPeakArenaFightTime } from './UIPeakArenaFightTime';

/** Opponents of other servers. */
export class UIPeakArenaFightList extends Panel.with({
  UIPeakArenaFightTime,
  UIItemsEx,
  /** Other opponents; grey until they can be had again. */
  btnUpdate: Button,
  btnUpdateGray: Button,
  labCD: Label,
}) {
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const { peakArenaManager, timerManager } = game;
    this.UIPeakArenaFightTime.updateItem(game, null);
    this.scope.follow(
      () => peakArenaManager.getFightList().map(({ id }) => id),
      () => this.updateData(),
    );
    const refreshAt = () => peakArenaManager.getNextCanRefreshBattleTargetAt();
    // When none is left others can be had at once.
    const waits = () => peakArenaManager.getInfo()?.targets.size !== 0 && !timerManager.hasCome(refreshAt());
    this.scope.bind(this.btnUpdate.node, 'active', () => !waits());
    this.scope.bind(this.btnUpdateGray.node, 'active', waits);
    this.scope.bind(this.labCD.node, 'active', waits);
    countdown(game, this.scope, this.labCD, refreshAt, {
      format: (seconds) => `${TimeUtil.formatTime(seconds)} ${UIText.houKeUpdate}`,
    });
  }

  override onHide() {
    this.game.peakArenaManager.updateRankFunc?.();
  }

  /** Asks for new opponents when none is left. */
  private updateData() {
    const { peakArenaManager } = this.game;
    if (peakArenaManager.getInfo()!.targets.size === 0) send(() => this.onBtnChagngedClick());
    this.UIItemsEx.setDataNoDestoryItems(
      this.game,
      peakArenaManager.getFightList().map((target) => ({ target })),
    );
  }

  onBtnChagngedClick() {
    return this.game.peakArenaManager.getInfo()!.requestRefreshTargets();
  }
}
