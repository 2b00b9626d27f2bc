import { ClientUtil } from '../../app/ClientUtil';
import { delay } from '../../app/time';
import { Alignment, Button, Component, host, Node, Sprite } from '../../engine';
import { EventCalls } from '../kit/EventCalls';
import { RowView } from '../lists/RowView';
import { Panel } from '../Panel';
import { isSameEntry } from '../Sight';
import { TweenRotate } from '../widgets/TweenRotate';

/** Milliseconds in which what opens is the answer to a press; see `lastPress`. */
const MOMENT = 100;
/** Seconds after which a button shows that the server keeps it waiting: what comes sooner needs no sign. */
const PATIENCE = 0.25;
/** Seconds after which a panel that decides about one thing can be left: what it brings still reaches the player. */
const WAY_OUT = 2;

/** A button that the player has pressed. */
export interface Press {
  button: Button;
  panel: Panel | null;
  player: object | null;
}

let last: (Press & { at: number }) | null = null;

/** Those whose handlers aren't done yet. What a player has begun who has left may never end. */
const pending = new Set<Press>();

const isPending = ({ player }: Press) => player === whoPlays();
const whoPlays = () => ClientUtil.game?.rootModel?.player ?? null;

/** A finger has lifted on it. */
export function beginPress(button: Button): Press {
  last = { button, panel: panelOf(button), player: whoPlays(), at: host.uptime() };
  return last;
}

/**
 * The button rests until all that has come of its press is done, and with it all that decides about the same: the other
 * buttons of its row, or of a panel that `isAboutOne`. A button that has closed its panel leaves that to the one that had
 * opened it.
 */
export async function rest(pressed: Press, work: Promise<unknown>) {
  pending.add(pressed);
  const hold = Hold.begin(standing(pressed)?.button);
  await work;
  hold?.finish();
  pending.delete(pressed);
}

/** What the player has pressed in this moment: what opens now is the answer. Null when something happens by itself. */
export const lastPress = () => (last && host.uptime() - last.at < MOMENT ? standing(last) : null);

/** It has been answered: what comes next comes by itself. */
export function endPress() {
  last = null;
}

/** A button may close its panel: then the one that had opened that stands for it. */
function standing(pressed: Press | null | undefined): Press | null {
  return !pressed || pressed.button.isValid ? (pressed ?? null) : standing(pressed.panel?.openedBy);
}

/** The player waits for what he has pressed, and the server is silent. */
export const isAsking = () => isServerSilent() && [...pending].some(isPending);

function isServerSilent() {
  const { rootModel, tesselManager } = ClientUtil.game;
  return tesselManager.isAsked || !!rootModel?.reconnecting;
}

/**
 * An answer was lost. Whoever had pressed a button for it, and was about to pay, looks first whether that was done. His press
 * is over now; who still waits, for another answer or because he is being asked something, hears nothing of this one.
 */
export async function tellLoss() {
  const { guiManager, guiTipsManager } = ClientUtil.game;
  const waiting = [...pending].filter(isPending).map((pressed) => ({ pressed, dialog: paymentOf(pressed) }));
  await delay(0);
  const lost = waiting.filter(({ pressed }) => isPending(pressed) && !pending.has(pressed));
  for (const { dialog } of lost) if (dialog?.isValid) guiManager.closePanel(dialog);
  if (lost.length > 0) guiTipsManager.showTips('lostAnswer');
}

/** The dialog in which he pays by this press. None for a row, which shows what has come of it. */
function paymentOf(pressed: Press) {
  const { button, panel } = standing(pressed) ?? {};
  return !button?.node.getComponentInParents(RowView) && panel?.isPaidIn() ? panel : null;
}

/**
 * Lets more rest than the pressed button until something is done, without a sign: all buttons at and below these nodes. A
 * way out among them rests only for a moment.
 *
 *     onBtnUseClick() {
 *       return restWith([this.btnAll.node, this.btnSell.node], () => this.use());
 *     }
 */
export async function restWith<T>(nodes: readonly Node[], work: () => Promise<T>): Promise<T> {
  const rest = { onPress: () => false };
  const buttons = nodes.flatMap((node) => node.getComponentsInChildren(Button)).filter((button) => !button.resting);
  const wake = (some: Button[]) => {
    for (const button of some) if (button.resting === rest) button.resting = null;
  };
  for (const button of buttons) button.resting = rest;
  const ways = buttons.filter(closes);
  delay(1000 * WAY_OUT).then(() => wake(ways));
  try {
    return await work();
  } finally {
    wake(buttons);
  }
}

/** False while the panel's way out rests; who tries it sees that something is at work. */
export function mayLeave({ node }: Panel) {
  const way = node.getComponentsInChildren(Button).find((button) => button.resting && closes(button));
  way?.resting?.onPress(way);
  return !way;
}

/** Lies on a button that rests, and has a turning sign when the server takes long. */
class Hold extends Component {
  private button!: Button;
  private held: Button[] = [];
  private row: RowView | null = null;
  private entry: unknown;
  private sign: Node | null = null;
  private waited = 0;
  private isPressedAgain = false;

  /** None when it rests already: its press is part of something longer. */
  static begin(button: Button | undefined) {
    if (!button || button.resting) return null;
    const hold = button.node.addChild(new Node('hold')).addComponent(Hold);
    hold.begin(button);
    return hold;
  }

  private begin(button: Button) {
    this.button = button;
    this.row = button.node.getComponentInParents(RowView);
    this.entry = this.row?.data;
    const panel = panelOf(button);
    const own = panel?.isAboutOne ? panel : this.row;
    this.held = [...new Set([button, ...(own?.node.getComponentsInChildren(Button) ?? [])])];
    for (const one of this.held) one.resting ??= this;
    const place = this.node.addComponent(Alignment);
    place.horizontalCenter = 0;
    place.verticalCenter = 0;
  }

  override update(seconds: number) {
    // A row that shows something else meanwhile doesn't wait.
    if (!isSameEntry(this.row?.data, this.entry)) return this.finish();
    this.waited = isServerSilent() ? this.waited + seconds : 0;
    if (this.waited > (this.isPressedAgain ? 0 : PATIENCE)) this.showSign();
    else this.hideSign();
    if (this.waited > WAY_OUT) this.openWayOut();
  }

  private openWayOut() {
    for (const one of this.held) if (one !== this.button && one.resting === this && closes(one)) one.resting = null;
  }

  /** Who presses again sees at once why nothing happens. He means more of the same, but nothing else by it. */
  onPress(button: Button) {
    this.isPressedAgain = true;
    return button === this.button;
  }

  private showSign() {
    if (this.sign || !this.button.isValid) return;
    this.sign = this.node.addChild(new Node('waiting'));
    this.sign.addComponent(Sprite).image = 'ui_waiting';
    this.sign.addComponent(TweenRotate).seconds = 1;
  }

  private hideSign() {
    this.sign?.destroy();
    this.sign = null;
  }

  finish() {
    for (const one of this.held) if (one.resting === this) one.resting = null;
    if (this.node.isValid) this.node.destroy();
  }
}

const panelOf = (part: Component) => part.node.getComponentInParents(Panel) ?? null;

/** Whether the layout has it close its panel. */
const closes = ({ node }: Button) =>
  node.getComponents(EventCalls).some(({ calls }) => calls.some(({ method }) => method === 'onBtnClosedClick'));
