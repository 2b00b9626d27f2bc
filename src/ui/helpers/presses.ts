import { Alignment, Button, Component, host, Node, Sprite } from '../../engine';
import { RowView } from '../lists/RowView';
import { Panel } from '../Panel';
import { TweenRotate } from '../widgets/TweenRotate';

/** Seconds after which a button shows that it is still at work: what comes sooner needs no sign. */
const PATIENCE = 0.25;
/** What follows an answer to a question follows within so many ms. */
const SOON = 20;

/** The press that goes on, since the player has said yes to its question. */
let asked: { button: Button | null; at: number } | null = null;

/** The button whose press is being answered by the code that runs now; null when something has begun by itself. */
export function pressedButton(): Button | null {
  if (asked && Math.abs(host.now() - asked.at) > SOON) asked = null;
  const button = asked?.button ?? Button.clicked;
  // It may have closed its panel.
  return button?.isValid ? button : null;
}

/** The player has answered the question that this press had led to. */
export function goOn(button: Button | null) {
  asked = { button, at: host.now() };
}

/**
 * Lets the button rest until what its press has asked for is there, which it shows after a moment, and with it all that
 * decides about the same: the other buttons of its row, or of a panel that is about one thing. Gives the function that
 * ends it. A row that shows something else meanwhile doesn't wait.
 */
export function rest(button: Button | null): () => void {
  if (!button || button.resting) return () => {};
  const wait = button.node.addChild(new Node('waiting')).addComponent(Waiting);
  wait.begin(button);
  return () => wait.finish();
}

/** A turning sign on a button that rests. */
export class Waiting extends Component {
  private button!: Button;
  private held: Button[] = [];
  private row: RowView | null = null;
  private entry: unknown;
  private sign: Node | null = null;

  begin(button: Button) {
    this.button = button;
    this.row = above(button.node, (node) => node.getComponent(RowView));
    this.entry = this.row?.data;
    const panel = above(button.node, (node) => node.getComponent(Panel));
    const about = panel?.isAboutOne ? panel : this.row;
    this.held = about?.node.getComponentsInChildren(Button) ?? [button];
    for (const one of this.held) one.resting ??= this;
    const place = this.node.addComponent(Alignment);
    place.horizontalCenter = 0;
    place.verticalCenter = 0;
    this.scheduleOnce(() => this.show(), PATIENCE);
  }

  override update() {
    if (this.row && this.row.data !== this.entry) this.finish();
  }

  /** Who presses again sees at once why nothing happens. */
  onPress() {
    this.show();
  }

  private show() {
    if (this.sign || !this.button.isValid) return;
    this.sign = this.node.addChild(new Node('sign'));
    this.sign.addComponent(Sprite).image = 'ui_waiting';
    this.sign.addComponent(TweenRotate).seconds = 1;
  }

  finish() {
    for (const one of this.held) if (one.resting === this) one.resting = null;
    if (this.node.isValid) this.node.destroy();
  }
}

/** What the node lies in. */
function above<T>(node: Node, find: (node: Node) => T | null): T | null {
  for (let one: Node | null = node; one; one = one.parent) {
    const found = find(one);
    if (found) return found;
  }
  return null;
}
