import { shallowRef } from '@vue/reactivity';
import type { Row } from '../../app/data';
import { EMBundleName } from '../../app/EMBundleName';
import { componentName, type Node, type Point, Skeleton, stopTweens, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { followGuide } from '../../ui/entries/followGuide';
import { Panel } from '../../ui/Panel';

/** Seconds in which the hand drags something to its place. */
const DRAG_TIME = 0.9;

/**
 * The tutorial's hand. It points at the button that the player should press next: each panel watches `guideData` and,
 * when the step names it, places the hand on its own button (`followGuide`).
 */
export class GuideManager {
  /** The step that the player is at; null while no guide runs. */
  readonly guideData = shallowRef<Row<'Guide'> | null>(null);
  /** Whether panels may show the hand. */
  isShowHand = false;

  constructor(
    private readonly game: GameApplication,
    /** The hand. */
    private readonly guideLayer: Node,
    /** The hand moves in this node's space. */
    private readonly guideParent: Node,
  ) {
    game.guiManager.on('hideHand', this.hideHand, this);
    game.guiManager.on('shown', followGuide);
  }

  /** The hand shows again when the step's panel has placed it. */
  startGuide(id: number) {
    this.handActiveFalse(false);
    const step = this.game.staticConfig.getGuideConfigById(id);
    // A new one each time, so that panels place the hand also when it comes back to where it was.
    this.guideData.value = step ? { ...step } : null;
    this.isShowHand = true;
  }

  /** What the player does after this step, in its order. */
  stepsAfter(step: Row<'Guide'>): Row<'Guide'>[] {
    const next = this.game.staticConfig.getGuideConfigById(step.nextId);
    return next ? [next, ...this.stepsAfter(next)] : [];
  }

  /** Every button of a panel reports its presses. The step may name the button or the view that it lies in. */
  onPress(button: Node) {
    const step = this.guideData.value;
    if (!step) return;
    let name = button.name;
    let node: Node | null = button;
    for (; node && !node.getComponent(Panel); node = node.parent) if (node.name === step.uiBtn) name = node.name;
    const panel = node?.getComponent(Panel);
    this.next(panel ? componentName(panel.constructor as typeof Panel) : '', name);
  }

  /** A button was pressed. The right one leads on, any other ends the guide. */
  next(uiPanelName: string, uiBtnName: string) {
    const step = this.guideData.value;
    if (!step || step.uiPanel !== uiPanelName || step.uiBtn !== uiBtnName || step.nextId === -1) this.hideHand();
    else this.startGuide(step.nextId);
  }

  /** Puts the hand to a place in the world, if it may be shown, or lets it drag something there. */
  showGuideHand({ x, y }: Point, from: Point | null = null) {
    const place = this.guideParent.toLocal(x, y);
    stopTweens(this.guideLayer);
    this.guideLayer.setPosition(place.x, place.y);
    this.guideLayer.active = this.isShowHand;
    if (!this.isShowHand) return;
    this.drawHand();
    if (from) this.drag(this.guideParent.toLocal(from.x, from.y), place);
  }

  /** Again and again, until the hand is put elsewhere. */
  private async drag(from: Point, { x, y }: Point) {
    const { guideLayer } = this;
    for (let goesOn = true; goesOn; ) {
      guideLayer.setPosition(from.x, from.y);
      goesOn = await tween(guideLayer).delay(0.3).to(DRAG_TIME, { x, y }, 'sineInOut').delay(0.5).start();
    }
  }

  /** The layer was there before any picture. */
  private drawHand() {
    if (this.guideLayer.getComponent(Skeleton)) return;
    const skeleton = this.guideLayer.addComponent(Skeleton);
    Object.assign(skeleton, { bundle: EMBundleName.Atlas, skeleton: 'spine/guide_hand', animation: 'tap' });
  }

  /** Ends the guide. */
  hideHand() {
    this.isShowHand = false;
    this.guideData.value = null;
    this.handActiveFalse(false);
  }

  /** Shows or hides only the hand; the guide stays where it is. */
  handActiveFalse(isshow: boolean) {
    this.guideLayer.active = isshow;
  }
}
