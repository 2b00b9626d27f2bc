import { MathUtil } from '../../app/MathUtil';
import { Skeleton, tween } from '../../engine';
import { send } from '../../ui/helpers/send';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

export enum BatMove {
  left = 1,
  right = 2,
  up = 3,
  down = 4,
}

/** Least and most units of a hop along its way; across it, up to the least of them. */
const HOP = [200, 250] as const;
/** So near to a border it turns back. */
const NEAR = 80;
/** Units between the upper border and the area's edge. */
const HEADROOM = 70;
/** Seconds of a hop, and of the rest after it. */
const FLIGHT = 2.5;
const REST = 10;

const toss = () => MathUtil.getRandom(1, 100) >= 50;
const within = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** The drone that brings a present: while it is out it flies here and there in the area of this view. */
export class UIActivityHolloween extends UIItemTemplate.with({ se_holloween_bat: Skeleton }) {
  // Where its middle may be, from the middle of the area's upper edge.
  borderUp = 0;
  borderDown = 0;
  borderLift = 0;
  borderRight = 0;
  /** Where the hop leads. */
  nextMovePos = { x: 0, y: 0 };
  private hasStarted = false;

  override dataChanged() {
    const { game, scope } = this;
    const { activityHolloweenManager: manager, rootModel } = game;
    scope.follow(
      () => this.isResetDue(),
      () => this.onUpdateTimes(),
    );
    // What failed with the connection is asked for again.
    scope.listen(rootModel, 'reconnect', this.onUpdateTimes);
    scope.follow(
      () => manager.showIcon() && manager.showSp(),
      (isOut) => this.show(isOut),
    );
  }

  // ---- Presents of another day

  private isResetDue() {
    const { activityHolloweenManager: manager, staticConfig, timerManager } = this.game;
    const { droneLimitRefreshTime } = staticConfig.SettingConfig;
    return (
      manager.getGDDroneInfo() !== null &&
      !timerManager.isToday(manager.getDailyRemainTimeResetAt(), droneLimitRefreshTime)
    );
  }

  onUpdateTimes() {
    if (!this.isResetDue()) return;
    send(() => this.game.activityHolloweenManager.getGDDroneInfo()!.requestResetDailyRemainTimes());
  }

  // ---- Coming and going

  private show(isOut: boolean) {
    const { node } = this.se_holloween_bat;
    node.active = isOut;
    this.unschedule(this.leave);
    if (!isOut) return;
    this.scheduleOnce(this.leave, this.game.staticConfig.SettingConfig.droneStandByTime);
    node.opacity = 0;
    tween(node).to(0.5, { opacity: 255 }).start();
    this.game.soundManager.palySound('drone_come');
    this.initHolloween();
  }

  private readonly leave = () => this.game.activityHolloweenManager.changeLastHideUAVTime();

  // ---- The flight: it rests while the drone is hidden, and goes on from there

  private initHolloween() {
    const { node } = this.se_holloween_bat;
    const { width, height } = this.node;
    this.borderUp = -node.height / 2 - HEADROOM;
    this.borderDown = -height + node.height / 2;
    this.borderRight = width / 2 - node.width / 2;
    this.borderLift = -this.borderRight;
    if (this.hasStarted) return;
    this.hasStarted = true;
    this.fly();
  }

  private async fly() {
    // A hop can end in the very frame in which the screen goes.
    while (this.isValid && (await this.moveBat()));
  }

  /** One hop, and the rest after it. False when the drone went for good. */
  private moveBat() {
    const { se_holloween_bat: drone } = this;
    const { node } = drone;
    drone.play('move', true);
    this.nextMovePos = this.getBatMovePos();
    node.setScale(this.nextMovePos.x > node.x ? -1 : 1, 1);
    return tween(node)
      .to(FLIGHT, this.nextMovePos, 'sineInOut')
      .call(() => drone.play('stand', true))
      .delay(REST)
      .start();
  }

  getBatMovePos() {
    const { x, y } = this.se_holloween_bat.node;
    const { borderDown, borderLift, borderRight, borderUp } = this;
    let sideways = toss() ? BatMove.right : BatMove.left;
    if (x <= borderLift + NEAR) sideways = BatMove.right;
    else if (x >= borderRight - NEAR) sideways = BatMove.left;
    let upwards = toss() ? BatMove.down : BatMove.up;
    if (y >= borderUp - NEAR) upwards = BatMove.down;
    else if (y <= borderDown + NEAR) upwards = BatMove.up;

    const along = MathUtil.getRandom(...HOP);
    const across = MathUtil.getRandom(-HOP[0], HOP[0]);
    const [dx, dy] = toss()
      ? [sideways === BatMove.right ? along : -along, across]
      : [across, upwards === BatMove.up ? along : -along];
    return { x: within(x + dx, borderLift, borderRight), y: within(y + dy, borderDown, borderUp) };
  }

  onBtnClick() {
    const { activityHolloweenManager, guiManager } = this.game;
    if (activityHolloweenManager.getRewardList().length > 0) guiManager.pushPanel('UIActivityHolloweenGetReward');
  }
}
