import { getGDMainTaskInfoDesc } from '../../app/configTexts';
import { StringUtil } from '../../app/StringUtil';
import { Button, Label, Node, textWidth, tween } from '../../engine';
import { UIItemTipsTemplate } from '../../items/icons/UIItemTipsTemplate';
import { claim } from '../../items/rewards/claim';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** Where the bar waits before it slides in. */
const OUTSIDE = -700;
/** Seconds. */
const SLIDE_PAUSE = 0.3;
const SLIDE_TIME = 0.5;

/** The main task: what to do, how far it is, and what it brings. */
export class UITask extends UIItemTemplate.with({
  /** Slides in and out. */
  obj_animNode: Node,
  /** The task, and what stands there when none is left. */
  obj_taskbg: Node,
  obj_activity: Node,
  /** Shown when the task is complete. */
  obj_light: Node,
  btn: Button,
  btnGuide: Button,
  lab_taskname: Label,
  /** Under the name of a task that the tutorial can show. */
  obj_line: Node,
  lab_taskprogress: Label,
  item: UIItemTipsTemplate,
  lab_itemCount: Label,
}) {
  /** Of the progress: complete, and not yet. */
  color_common = '';
  color_red = '';
  /** The tutorial's first step for the task; 0: none. */
  guideIndex = 0;
  /** Until the bar has slid out with the claimed task, which stays on it so long. */
  private isClaiming = false;

  override dataChanged() {
    this.obj_animNode.x = OUTSIDE;
    this.slideIn();
    this.scope.follow(
      () => this.read(),
      () => this.isClaiming || this.show(),
    );
  }

  private get task() {
    return this.game.functionManager.mainTask;
  }

  /** Changes with whatever the bar shows. */
  private read() {
    const { task } = this;
    if (!task) return [];
    const { mainTaskId, progress, request, guideIndex, reward } = task;
    return [mainTaskId, getGDMainTaskInfoDesc(this.game, task), progress, request, guideIndex, ...reward];
  }

  private show() {
    const { task } = this;
    const isLeft = Boolean(task?.mainTaskId);
    this.obj_taskbg.active = isLeft;
    this.obj_activity.active = !isLeft;
    if (!task || !isLeft) return;
    const { isComplete } = this;
    // The hand has led to it: there is nothing more to show.
    if (isComplete && !this.obj_light.active) this.game.guideManager.hideHand();
    const [reward] = task.reward;
    this.item.node.active = Boolean(reward);
    if (reward) this.item.setData(this.game, reward[0]);
    this.lab_itemCount.string = reward ? String(reward[1]) : '';
    const { lab_taskname, obj_line } = this;
    lab_taskname.string = getGDMainTaskInfoDesc(this.game, task);
    obj_line.width = Math.min(textWidth(lab_taskname.string, lab_taskname), lab_taskname.node.width);
    obj_line.active = task.guideIndex > 0;
    this.lab_taskprogress.string = StringUtil.stringFormat('({0}/{1})', task.progress, task.request);
    this.lab_taskprogress.color = isComplete ? this.color_common : this.color_red;
    this.obj_light.active = isComplete;
    this.btn.node.active = isComplete;
    this.guideIndex = task.guideIndex;
  }

  private get isComplete() {
    return this.task?.progress === this.task?.request;
  }

  private slideIn() {
    return tween(this.obj_animNode).delay(SLIDE_PAUSE).to(SLIDE_TIME, { x: 0 }, 'cubicOut').start();
  }

  /** Claims the reward; the next task slides in. */
  async onBtnClick() {
    const { task, game } = this;
    if (!task || !this.isComplete) return;
    this.isClaiming = true;
    const isClaimed = await claim(game, () => task.requestGetAward());
    if (!this.isValid) return;
    if (isClaimed) {
      this.btn.node.active = false;
      await tween(this.obj_animNode).delay(SLIDE_PAUSE).to(SLIDE_TIME, { x: OUTSIDE }, 'cubicIn').start();
      if (!this.isValid) return;
      this.slideIn();
    }
    this.isClaiming = false;
    this.show();
  }

  /** The tutorial shows how to do it. */
  onBtnGuideClick() {
    if (this.guideIndex > 0) this.game.guideManager.startGuide(this.guideIndex);
  }
}
