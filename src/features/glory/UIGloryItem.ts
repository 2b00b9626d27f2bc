import { getGDGloryTaskDesc } from '../../app/configTexts';
import { Label, ProgressBar } from '../../engine';
import type { GDGloryTask } from '../../generated/records';
import { claimParts, showClaim } from '../../items/rewards/showClaim';
import { playOnce } from '../../ui/helpers/playOnce';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** A task of the handbook. */
export class UIGloryItem extends UIItemTemplate.with({
  labName: Label,
  slider: ProgressBar,
  labSlider: Label,
  /** What it adds. */
  UIItemsEx,
  ...claimParts,
}) {
  declare data: GDGloryTask;

  override dataChanged() {
    const { data, game, scope } = this;
    const { gloryManager } = game;
    scope.bind(this.labName, 'string', () => getGDGloryTaskDesc(game, data));
    scope.bind(this.labSlider, 'string', () => `${data.currentProgress}/${data.requestProgress}`);
    scope.bind(this.slider, 'progress', () => Math.min(1, data.currentProgress / data.requestProgress));
    scope.follow(
      () => gloryManager.getState(data),
      (state) => showClaim(this, state),
    );
    scope.follow(
      () => gloryManager.getAttributesByGDGloryTask(data),
      (attributes) => this.UIItemsEx.setData(game, attributes),
    );
  }

  async onBtnGetRewardClick() {
    const { game, data } = this;
    await game.gloryManager.info!.requestGetTaskAward(data.taskId);
    game.guiTipsManager.showTips('getComplete');
    game.soundManager.palySound('glory_claim');
    if (this.isValid) playOnce(this.objGetRewardSucc, 'effect/glory_spark');
  }
}
