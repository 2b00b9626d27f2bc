import { Component, Label } from '../../engine';

/** Seconds from step to step, and how many there are at most. */
const STEP_TIME = 0.02;
const MOST_STEPS = 10;

/** Rolls the number on the label beside it up to a new value. */
export class UIAnimLab extends Component {
  /** The number that is shown. */
  oldNum = 0;
  /** Where it goes. */
  newdNum = 0;
  private steps: number[] = [];
  private isSet = false;

  override onLoad() {
    if (!this.isSet) this.getComponent(Label)!.string = '';
  }

  setData(num: number, animate = true) {
    this.isSet = true;
    this.newdNum = num;
    this.steps = animate ? stepsBetween(this.oldNum, num) : [num];
    this.next();
    if (this.steps.length > 0) this.schedule(this.next, STEP_TIME);
  }

  private readonly next = () => {
    this.oldNum = this.steps.shift()!;
    this.getComponent(Label)!.string = String(this.oldNum);
    if (this.steps.length === 0) this.unschedule(this.next);
  };
}

/** Small steps first, the new number last. */
export function stepsBetween(from: number, to: number) {
  const way = to - from;
  if (way <= 0) return [to];
  if (way <= MOST_STEPS) return Array.from({ length: way }, (_, index) => from + index + 1);
  return Array.from({ length: MOST_STEPS }, (_, index) => from + Math.floor(way / (MOST_STEPS - index)));
}
