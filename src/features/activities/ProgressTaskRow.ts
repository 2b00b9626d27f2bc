import { Label, ProgressBar } from '../../engine';
import type { GDAward } from '../../generated/records';
import type { EMRewardState } from '../../items/enums';
import { claimParts, showClaim } from '../../items/rewards/showClaim';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** Read anew whenever it changes. */
interface ShownTask {
  title(): string;
  rewards(): ReadonlyMap<number, GDAward>;
  progress(): { done: number; request: number };
  state(): EMRewardState;
}

/** A task in a `TaskRow` of the kit: how far it is, and its reward. Each kind says what it shows, and what a tap does. */
export class ProgressTaskRow extends UIItemTemplate.with({
  labTitle: Label,
  slider: ProgressBar,
  labSlider: Label,
  UIItemsEx,
  ...claimParts,
}) {
  protected showTask({ title, rewards, progress, state }: ShownTask) {
    const { game, scope } = this;
    scope.bind(this.labTitle, 'string', title);
    scope.follow(
      () => [...rewards().values()].sort((a, b) => a.templateId - b.templateId),
      (list) => this.UIItemsEx.setData(game, list),
    );
    scope.bind(this.labSlider, 'string', () => `${progress().done}/${progress().request}`);
    scope.bind(this.slider, 'progress', () => {
      const { done, request } = progress();
      return request > 0 ? Math.min(1, done / request) : 1;
    });
    scope.follow(state, (now) => showClaim(this, now));
  }
}
