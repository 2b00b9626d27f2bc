import { Random } from '../../server/Random';
import type { Trouble } from '../../server/Server';
import { Button, type Component, EditBox, type Node, RequestFailure, ScrollView, stage } from '../../src/engine';
import { nodeHost } from '../../src/engine/nodeHost';
import { UILogin } from '../../src/features/login/UILogin';
import entries from '../../src/generated/entries';
import { Transport } from '../../src/net/Transport';
import { pathOf, reach } from '../eyes';
import { type Game, play } from '../play';
import * as player from '../player';
import { differences } from './differences';

const DAY = 86_400_000;
/** Milliseconds after which the client has given up on every request, and is back or asks. */
const LONG_ENOUGH = 40_000;
/** What a player writes where he can write. */
const TEXTS = ['', '0', '7', '99999999999', '-1', '1.5', '小麦', 'a'.repeat(60), '<b>x</b>', '👩‍👩‍👧'];
/** Ways to touch a button. */
const TOUCHES = ['tap', 'tap', 'tap', 'tap', 'tap', 'twice', 'leave'] as const;

/**
 * Plays without a plan: opens every way in that there is, taps, drags and types whatever he sees, while answers come
 * late, damaged, refused or not at all, connections break and days pass. The same seed plays the same game.
 */
export class RestlessPlayer {
  private readonly random: Random;
  /** What he has done, for whoever has to find out why it went wrong. */
  readonly log: string[] = [];
  private readonly waiting = new Set<string>();
  private readonly faults: string[] = [];
  private game!: Game;

  constructor(private readonly seed: number) {
    this.random = new Random(seed);
  }

  async play(steps: number) {
    const { random: luck, request } = { random: Math.random, request: Transport.prototype.request };
    Math.random = () => this.random.next();
    Transport.prototype.request = this.listenTo(request);
    try {
      this.game = await play({ isVeteran: true, activities: 'all', seed: this.seed });
      for (let step = 1; step <= steps; step++) {
        await this.doSomething();
        this.check();
        if (step % 50 === 0 || step === steps) await this.comeToRest();
      }
    } catch (error) {
      throw new Error(`Seed ${this.seed}, after:\n${this.log.slice(-25).join('\n')}\n\n${(error as Error).stack}`);
    } finally {
      Math.random = luck;
      Transport.prototype.request = request;
    }
  }

  /** Hears of every request that is sent while the same one is still unanswered: that pays twice. */
  private listenTo(request: Transport['request']): Transport['request'] {
    const { waiting, faults, log } = this;
    return function (this: Transport, route, data) {
      const key = `${route} ${Buffer.from(data).toString('hex')}`;
      if (waiting.has(key) && !HARMLESS.test(route)) faults.push(`${route} was sent again before its answer`);
      waiting.add(key);
      log.push(`  asks ${route.replace(/^(\w+)#.*\./, '$1.')}`);
      return request.call(this, route, data).finally(() => waiting.delete(key));
    };
  }

  // ---- What he does

  private async doSomething() {
    const { random } = this;
    const deeds: [weight: number, deed: () => unknown][] = [
      [60, () => this.touchSomething()],
      [8, () => this.dragSomething()],
      [4, () => this.writeSomething()],
      [8, () => this.enterSomething()],
      [12, () => this.wait(random.int(50, 3000))],
      [6, () => this.disturb()],
      [1, () => this.sleep()],
    ];
    const [, deed] = random.weighted(deeds, ([weight]) => weight);
    await deed();
    await this.game.pass(random.pick([0, 20, 100, 400]));
  }

  private async touchSomething() {
    const buttons = reachable(Button).filter(({ interactable }) => interactable);
    if (!buttons.length) return;
    const { node } = this.random.pick(buttons);
    const how = this.random.pick(TOUCHES);
    this.log.push(`${how} ${nameOf(node)}`);
    const { x, y } = reach(node);
    for (let tap = how === 'twice' ? 2 : 1; tap > 0; tap--) {
      stage.touches.start(1, x, y);
      await this.game.pass(30);
      if (how === 'leave') stage.touches.move(1, x + 300, y + 300);
      stage.touches.end(1, x, y);
    }
    await nodeHost.settle();
  }

  private async dragSomething() {
    const lists = reachable(ScrollView);
    if (!lists.length) return;
    const { node } = this.random.pick(lists);
    const [dx, dy] = [this.random.int(-300, 300), this.random.int(-600, 600)];
    this.log.push(`drags ${nameOf(node)} by ${dx}, ${dy}`);
    await player.fling(node, dx, dy);
  }

  private async writeSomething() {
    const boxes = reachable(EditBox);
    if (!boxes.length) return;
    const { node } = this.random.pick(boxes);
    const text = this.random.pick(TEXTS);
    this.log.push(`writes "${text}" into ${nameOf(node)}`);
    await player.tap(node);
    nodeHost.editing?.onInput(text);
    nodeHost.editing?.onEnd();
    await nodeHost.settle();
  }

  /** Through its gates, as its button would. */
  private async enterSomething() {
    const { key } = this.random.pick(entries);
    if (!this.game.app.guiManager.onlyShowUIMain() || typeof key === 'string') return;
    this.log.push(`enters function ${key}`);
    this.game.app.functionManager.enter(key);
    await nodeHost.settle();
  }

  private async wait(ms: number) {
    this.log.push(`waits ${ms} ms`);
    await this.game.pass(ms, 50);
  }

  private disturb() {
    const { server } = this.game;
    const troubles: Trouble[] = ['lost', 'damaged', { late: 3000 }, { late: 15_000 }, { refused: 'SERVER_ERROR' }];
    if (this.random.chance(0.2)) {
      this.log.push('the connection breaks');
      server.disconnect();
      return;
    }
    const trouble = this.random.pick(troubles);
    this.log.push(`the next answer: ${JSON.stringify(trouble)}`);
    server.trouble('*', trouble);
  }

  private async sleep() {
    this.log.push('a day passes');
    this.game.server.change(() => this.game.server.clock.advance(DAY));
    await this.game.pass(1000, 50);
  }

  // ---- What must hold

  private check() {
    this.faults.push(...this.game.takeComplaints().filter(isFault).map(describe));
    if (this.faults.length) throw new Error(this.faults.join('\n'));
  }

  /** Nothing goes wrong any more: the player gets to where he can go on, and his client knows what the server knows. */
  private async comeToRest() {
    const { game } = this;
    this.log.push('all is quiet');
    game.server.calm();
    await game.pass(LONG_ENOUGH, 100);
    for (let tries = 0; !this.isAtRest() && tries < 40; tries++) {
      await this.leave(tries);
      await game.pass(3000, 50);
      this.check();
    }
    if (!this.isAtRest()) throw new Error(`There is no way out of ${game.panels.join(', ')}`);
    if (game.isOpen(UILogin)) await game.login();
    await game.pass(3000, 50);
    this.check();
    const others = differences(game);
    if (others.length) throw new Error(`Client and server differ:\n${others.join('\n')}`);
  }

  /** By a button that looks like a way out, else beside what is open, else by any button. */
  private async leave(tries: number) {
    const buttons = reachable(Button).map(({ node }) => node);
    const way = buttons.findLast(({ name }) => LEADS_OUT.test(name));
    const { width, height } = stage.visibleSize;
    if (way || tries % 4 === 3) {
      const node = way ?? this.random.pick(buttons);
      this.log.push(`leaves by ${nameOf(node)}`);
      await player.tap(node);
      return;
    }
    this.log.push('leaves by tapping beside it');
    const [x, y] = [(width * (tries % 3)) / 2 || 2, height - 3];
    stage.touches.start(1, x, y);
    stage.touches.end(1, x, y);
    await nodeHost.settle();
  }

  private isAtRest() {
    const { guiManager, rootModel } = this.game.app;
    return this.game.isOpen(UILogin) || (guiManager.onlyShowUIMain() && rootModel.isInGame);
  }
}

/** Buttons that close what is open, or answer a question. */
const LEADS_OUT = /close|clsoe|confirm|confrim|cancel|back|btn_no|btnOk|btnSure|btnGet/i;

/** Everything of a kind that a finger gets at, in layout order. */
function reachable<C extends Component>(type: abstract new () => C): C[] {
  return (stage.root.getComponentsInChildren(type as never) as C[]).filter((one) => {
    try {
      return one.enabled && reach(one.node);
    } catch {
      return false;
    }
  });
}

/** Settings may well change there and back again. */
const HARMLESS = /\.UpdateClientSave$/;

/** Lines that the client writes when it is refused something or the connection is lost. */
const EXPECTED =
  /NETWORK_ERROR|SERVER_ERROR|The login with the token failed|past the end of its record|outside the bounds of the DataView|The package ends/;

/** What comes of refusals and lost connections is no fault. */
function isFault(complaint: unknown) {
  return !(complaint instanceof RequestFailure) && !EXPECTED.test(String(complaint));
}

const describe = (complaint: unknown) => (complaint instanceof Error ? complaint.stack! : String(complaint));

function nameOf(node: Node) {
  return pathOf(node).split('/').slice(-4).join('/');
}
