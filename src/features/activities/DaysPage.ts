import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { claim } from '../../items/rewards/claim';
import { Panel } from '../../ui/Panel';
import { showTimeLeft, type TimeForm } from './showTimeLeft';
import { UIActivitySignItem } from './UIActivitySignItem';

/** What a page of days asks of the manager of its activity. */
export interface DaysSource {
  getActiveEndAt(): number;
  getSignInInfo(): { requestSignIn(): Promise<{ awards: ReadonlyMap<number, GDAward> }> } | null;
}

/** One reward a day, whatever days are to the activity: most are `SignInPage`s. */
export abstract class DaysPage extends Panel.with({
  labTime: Label,
  /** The days. Those that the activity doesn't have are hidden. */
  UIItemsEx: [UIActivitySignItem],
  // One of these stands below them.
  btnGetReward: Button,
  btnGetRewardGray: Button,
  objGetAllRewardSucc: Node,
}) {
  override showMask = false;

  protected abstract readonly source: DaysSource;
  protected readonly timeForm: TimeForm = 'prefix';
  /** What the rows show, in their order. */
  protected abstract getDays(): readonly unknown[];
  /** Whether there is nothing more to come, and the days whose rewards can be had now. */
  protected abstract getState(): { getAllSucc: boolean; canGetList: readonly unknown[] };

  override onShow(game: GameApplication) {
    const { btnGetReward, btnGetRewardGray, objGetAllRewardSucc, scope } = this;
    showTimeLeft(this, this.labTime, () => this.source.getActiveEndAt(), { form: this.timeForm });
    scope.follow(
      () => this.getDays(),
      (days) => {
        for (const [index, row] of this.UIItemsEx.entries()) {
          row.node.active = index < days.length;
          if (row.node.active) row.updateItem(game, days[index] as never);
        }
      },
    );
    scope.bind(objGetAllRewardSucc, 'active', () => this.getState().getAllSucc);
    scope.bind(btnGetReward.node, 'active', () => !this.getState().getAllSucc && this.canClaim());
    scope.bind(btnGetRewardGray.node, 'active', () => !this.getState().getAllSucc && !this.canClaim());
  }

  private canClaim() {
    return this.getState().canGetList.length > 0;
  }

  onBtnGetRewardClick() {
    return claim(this.game, () => this.source.getSignInInfo()!.requestSignIn());
  }

  onBtnGetRewardGrayClick() {
    this.game.guiTipsManager.showTips('tomorrowComeGetReward');
  }
}
