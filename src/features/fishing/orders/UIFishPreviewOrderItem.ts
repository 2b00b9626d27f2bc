import { lengthText } from '../../../app/amounts';
import { Label, Node, Sprite, stopTweens, tween } from '../../../engine';
import { EMTaskType, type GDFishTask } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { ContentSwitch } from '../../../ui/widgets/ContentSwitch';

/** Seconds from one hop of a finished order to the next. */
const PAUSE = 1.6;

/** An order on the board beside the water: what it asks for, and how far it is. */
export class UIFishPreviewOrderItem extends UIItemTemplate.with({
  /** "icon" for one kind of fish, "quality" for all that are as good, "text" for all others. */
  nameContent: ContentSwitch,
  img: Sprite,
  /** The frame of the least quality. */
  imgLeast: Sprite,
  labFishType: Label,
  labProgress: Label,
  finishNode: Node,
}) {
  /** Its index among the orders. */
  declare data: number;

  private get order(): GDFishTask | null {
    return this.game.fishManager.getOrder(this.data);
  }

  override dataChanged() {
    const { game, scope } = this;
    scope.follow(
      () => [this.order?.taskType, this.order?.needValue],
      () => this.showGoal(),
    );
    const isFinished = () => !!this.order && this.order.curCount >= this.order.needCount;
    scope.bind(this.labProgress, 'string', () => `${this.order?.curCount ?? 0}/${this.order?.needCount ?? 0}`);
    scope.bind(this.labProgress.node, 'active', () => !isFinished());
    scope.bind(this.finishNode, 'active', isFinished);
    scope.follow(
      () => game.fishManager.orderTaskRed(this.data),
      (isWaiting) => this.hop(isWaiting),
    );
  }

  private showGoal() {
    const { fishManager, staticConfig } = this.game;
    const { taskType, needValue = 0 } = this.order ?? {};
    const icon = staticConfig.getItemConfigById(needValue)?.icon ?? '';
    const texts: Partial<Record<EMTaskType, string>> = {
      [EMTaskType.FishingType]: fishManager.getFishTypeName(needValue),
      [EMTaskType.FishingLength]: `${lengthText(needValue)}+`,
    };
    const text = taskType === undefined ? undefined : texts[taskType];
    const isQuality = taskType === EMTaskType.FishingQuality;
    this.nameContent.setName(isQuality ? 'quality' : text ? 'text' : icon ? 'icon' : '');
    this.imgLeast.image = isQuality ? `icon_quality_0${needValue}` : '';
    this.labFishType.string = text ?? '';
    this.img.image = icon;
  }

  /** Calls for the player while its reward waits. */
  private hop(isWaiting: boolean) {
    const mark = this.finishNode;
    stopTweens(mark);
    mark.setScale(1);
    if (isWaiting)
      tween(mark).delay(PAUSE).to(0.15, { scale: 1.35 }).to(0.25, { scale: 1 }, 'backOut').repeat().start();
  }
}
