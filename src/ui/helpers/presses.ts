import { Alignment, Button, Component, Node, Sprite, stage } from '../../engine';
import { EventCalls } from '../kit/EventCalls';
import { RowView } from '../lists/RowView';
import { Panel } from '../Panel';
import { isSameEntry } from '../Sight';
import { TweenRotate } from '../widgets/TweenRotate';

/** Seconds after which a button shows that it is still at work: what comes sooner needs no sign. */
const PATIENCE = 0.25;
/** Seconds after which a panel that decides about one thing can be left: what it brings still reaches the player. */
const WAY_OUT = 2;

/** Presses that wait for the server. Those of a player who has left may do so for ever. */
const asking = new Set<Hold>();

/** The player waits for what he has pressed, and looks at it. */
export const isAsking = () => [...asking].some((hold) => hold.isValid);

/** The press that goes on, since the player has closed what it had opened. */
let asked: { button: Button | null; during: Button | null } | null = null;

/** The button whose press is being answered by the code that runs now; null when something has begun by itself. */
export function pressedButton(): Button | null {
  // A new press has nothing to do with it.
  if (Button.clicked && asked?.during !== Button.clicked) asked = null;
  const button = asked?.button ?? Button.clicked;
  // It may have closed its panel.
  return button?.isValid ? button : null;
}

/** The player has closed, or answered, what this press had opened: what follows at once belongs to it. */
export function goOn(button: Button | null) {
  const going = { button, during: Button.clicked };
  asked = going;
  // After all that has waited for it, however long that takes.
  stage.whenThrough(() => {
    if (asked === going) asked = null;
  });
}

/**
 * A panel opens. What that asks, at once or a moment later, belongs to no press: it stays when the menu goes that has led
 * to the panel.
 */
export function endPress() {
  Button.clicked = asked = null;
}

/**
 * Does something that takes more than a request: until it is done the pressed button rests, and with it all that decides
 * about the same (the other buttons of its row, of a panel that `isAboutOne`, or those at and below `groups`):
 *
 *     onBtnUseClick() {
 *       return holdButton(async () => {
 *         if (await this.isSure()) await send(() => fish.requestUse(this.ground));
 *       });
 *     }
 *
 * Who presses again sees that it is at work; from a request he sees it by himself.
 */
export async function holdButton<T>(work: () => Promise<T>, ...groups: Node[]): Promise<T> {
  const button = pressedButton();
  if (!button || button.resting) return work();
  const hold = Hold.begin(button, groups);
  try {
    return await work();
  } finally {
    hold.finish();
  }
}

/** The same for the request itself. A row that shows something else meanwhile doesn't wait. */
export async function showWait(work: () => Promise<void>): Promise<void> {
  const button = pressedButton();
  // It may be a part of something longer.
  const isPart = button?.resting instanceof Hold;
  const hold = !button ? null : isPart ? (button.resting as Hold) : Hold.begin(button);
  hold?.expectAnswer();
  try {
    await work();
  } finally {
    if (hold) asking.delete(hold);
    if (isPart) hold!.hideSign();
    else hold?.finish();
  }
}

/** False while the panel's way out rests; who tries it sees that something is at work. */
export function mayLeave({ node }: Panel) {
  const way = node.getComponentsInChildren(Button).find((button) => button.resting && closes(button));
  way?.resting?.onPress(way);
  return !way;
}

/** Lies on a button that rests, and has a turning sign when that takes longer. */
class Hold extends Component {
  private button!: Button;
  private held: Button[] = [];
  private row: RowView | null = null;
  private entry: unknown;
  private sign: Node | null = null;

  static begin(button: Button, groups: Node[] = []) {
    const hold = button.node.addChild(new Node('hold')).addComponent(Hold);
    hold.begin(button, groups);
    return hold;
  }

  private begin(button: Button, groups: Node[]) {
    this.button = button;
    this.row = button.node.getComponentInParents(RowView);
    this.entry = this.row?.data;
    const panel = button.node.getComponentInParents(Panel);
    const own = (panel?.isAboutOne ? panel : this.row)?.node;
    const about = groups.length || !own ? groups : [own];
    this.held = [...new Set([button, ...about.flatMap((node) => node.getComponentsInChildren(Button))])];
    for (const one of this.held) one.resting ??= this;
    const place = this.node.addComponent(Alignment);
    place.horizontalCenter = 0;
    place.verticalCenter = 0;
  }

  override update() {
    if (!isSameEntry(this.row?.data, this.entry)) this.finish();
  }

  expectAnswer() {
    asking.add(this);
    this.scheduleOnce(this.showSign, PATIENCE);
    this.scheduleOnce(this.openWayOut, WAY_OUT);
  }

  private readonly openWayOut = () => {
    for (const one of this.held) if (one !== this.button && one.resting === this && closes(one)) one.resting = null;
  };

  /** Who presses again sees at once why nothing happens. He means more of the same, but nothing else by it. */
  onPress(button: Button) {
    this.showSign();
    return button === this.button;
  }

  private readonly showSign = () => {
    if (this.sign || !this.button.isValid) return;
    this.sign = this.node.addChild(new Node('waiting'));
    this.sign.addComponent(Sprite).image = 'ui_waiting';
    this.sign.addComponent(TweenRotate).seconds = 1;
  };

  hideSign() {
    this.unschedule(this.showSign);
    if (this.sign?.isValid) this.sign.destroy();
    this.sign = null;
  }

  finish() {
    for (const one of this.held) if (one.resting === this) one.resting = null;
    if (this.node.isValid) this.node.destroy();
  }
}

/** Whether the layout has it close its panel. */
const closes = ({ node }: Button) =>
  node.getComponents(EventCalls).some(({ calls }) => calls.some(({ method }) => method === 'onBtnClosedClick'));
