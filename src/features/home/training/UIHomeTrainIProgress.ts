import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import { playOnce } from '../../../ui/helpers/playOnce';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { EMHomeTrainBtnState } from '../EMHomeTrainBtnState';
import { UIHomeTrainIProgressStateItem } from './UIHomeTrainIProgressStateItem';

/** The stage of the training, and which buildings are done in it: one step for each. */
export class UIHomeTrainIProgress extends UIItemTemplate.with({
  labStage: Label,
  objSteps: Node,
  steps: [UIHomeTrainIProgressStateItem],
}) {
  override dataChanged() {
    const { game, scope } = this;
    const { homeManager } = game;
    const types = homeManager.getTransItemList();
    for (const [index, step] of this.steps.entries()) {
      scope.follow(
        () => homeManager.getTransLevelState(types[index]) !== EMHomeTrainBtnState.CanLevel,
        (isDone) => step.updateItem(game, isDone),
      );
    }
    scope.follow(
      () => homeManager.getHomeTrainLevel(),
      (stage, before) => {
        const last = homeManager.getHomeTrainMaxLevel();
        this.objSteps.active = stage < last;
        this.labStage.string =
          stage < last
            ? StringUtil.stringFormat(UIText.UIHomeTrain_stage, stage + 1, last)
            : UIText.UIHomeTrain_text_allSucc;
        if (before !== undefined && stage > before) this.celebrate();
      },
    );
  }

  /** All four are done: the next stage begins. */
  private celebrate() {
    this.game.soundManager.palySound('home_stage');
    playOnce(this.node, 'effect/home_glitter', { scale: 1.5 });
  }
}
