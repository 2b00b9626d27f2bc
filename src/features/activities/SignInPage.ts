import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDActivitySignIn, GDActivitySignInDayConfig, GDAward } from '../../generated/records';
import { send } from '../../ui/helpers/send';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { showTimeLeft } from './showTimeLeft';
import { UIActivitySignItem } from './UIActivitySignItem';

/** What a sign-in page asks of the manager of its activity. */
export interface SignInSource {
  getActiveEndAt(): number;
  getSignInInfo(): GDActivitySignIn | null;
  getSignInList(): readonly GDActivitySignInDayConfig[];
  /** The time at which days change, as a cron text. */
  getSignDaySetKey(): string;
}

/** One reward a day. An activity's own page says whose days it shows; its layout is `SignIn` of activityPages.tsx. */
export abstract class SignInPage extends Panel.with({
  labTime: Label,
  /** The days. Those that the activity doesn't have are hidden. */
  UIItemsEx: [UIActivitySignItem],
  // One of these stands below them.
  btnGetReward: Button,
  btnGetRewardGray: Button,
  objGetAllRewardSucc: Node,
}) {
  override depth = IPanelDepth.PanelTwo;

  protected abstract readonly source: SignInSource;

  override onShow(game: GameApplication) {
    const { btnGetReward, btnGetRewardGray, objGetAllRewardSucc, scope } = this;
    showTimeLeft(this, this.labTime, () => this.source.getActiveEndAt());
    scope.watch(
      () => this.getDays(),
      (days) => {
        for (const [index, row] of this.UIItemsEx.entries()) {
          row.node.active = index < days.length;
          if (row.node.active) row.updateItem(game, days[index] as never);
        }
      },
      { immediate: true },
    );
    scope.bind(objGetAllRewardSucc, 'active', () => this.getState().getAllSucc);
    scope.bind(btnGetReward.node, 'active', () => !this.getState().getAllSucc && this.canClaim());
    scope.bind(btnGetRewardGray.node, 'active', () => !this.getState().getAllSucc && !this.canClaim());
  }

  private canClaim() {
    return this.getState().canGetList.length > 0;
  }

  // For activities whose days are of another kind.

  protected getDays(): readonly unknown[] {
    const { game, source } = this;
    const { playerActivityManager } = game;
    return playerActivityManager.summarySignInList(
      source.getSignInList(),
      source.getSignInInfo(),
      source.getSignDaySetKey(),
    );
  }

  protected getState(): { getAllSucc: boolean; canGetList: readonly unknown[] } {
    const { game, source } = this;
    const { playerActivityManager } = game;
    return playerActivityManager.getSignInState(
      source.getSignInInfo(),
      source.getSignInList(),
      source.getSignDaySetKey(),
    );
  }

  protected claim(): Promise<{ awards: ReadonlyMap<number, GDAward> }> {
    return this.source.getSignInInfo()!.requestSignIn();
  }

  async onBtnGetRewardClick() {
    const response = await send(this.btnGetReward, () => this.claim());
    if (response) this.game.showRewardManager.showUIShowGetItems(response.awards, true);
  }

  onBtnGetRewardGrayClick() {
    this.game.guiTipsManager.showTips(UIText.tomorrowComeGetReward, false);
  }
}
