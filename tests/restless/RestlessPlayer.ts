import { vi } from 'vitest';
import { Random } from '../../server/Random';
import type { Trouble } from '../../server/Server';
import {
  Button,
  type Component,
  DESIGN,
  EditBox,
  type Node,
  RequestFailure,
  ScrollView,
  stage,
} from '../../src/engine';
import { nodeHost } from '../../src/engine/nodeHost';
import { UILogin } from '../../src/features/login/UILogin';
import { GameServers } from '../../src/features/servers/servers.server';
import entries from '../../src/generated/entries';
import { GDPlayerBaseInfo, GDServerGroupInfo } from '../../src/generated/records';
import { Transport } from '../../src/net/Transport';
import { fakeHost } from '../../src/platform/fakes';
import { PlatformType } from '../../src/platform/IPlatform';
import { pathOf, reach } from '../eyes';
import { type Game, launch } from '../play';
import * as player from '../player';
import { differences } from './differences';

const DAY = 86_400_000;
/** Of all game servers the one that is under maintenance from the start. */
const CLOSED_SERVER = 2;
/** Milliseconds after which the client has given up on every request, and is back or asks. */
const LONG_ENOUGH = 40_000;
/** What a player writes where he can write. */
const TEXTS = ['', '0', '7', '99999999999', '-1', '1.5', '小麦', 'a'.repeat(60), '<b>x</b>', '👩‍👩‍👧'];
/** Where he plays; most of the time in a browser. */
const HOSTS = [null, null, null, PlatformType.WECHAT, PlatformType.BYTE, PlatformType.QQ, PlatformType.IOS] as const;
/** His screen: the design's own, a tablet, a long phone, a laptop's window. */
const SCREENS = [DESIGN, { width: 975, height: 1300 }, { width: 750, height: 1750 }, { width: 1280, height: 720 }];
/** What he does before he logs in. */
const STEPS_AT_LOGIN = 6;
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
  /** Requests that were paid for though no answer came, with the touches until then. */
  private readonly unanswered = new Map<string, number>();
  private touches = 0;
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
      await this.begin();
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
      stage.resize(DESIGN.width, DESIGN.height);
    }
  }

  /** To the login panel, on a device of his choice, and by way of what there is to see there into the game. */
  private async begin() {
    const { random } = this;
    vi.restoreAllMocks();
    const [type, screen] = [random.pick(HOSTS), random.pick(SCREENS)];
    this.log.push(`plays on ${type ?? 'the web'}, ${screen.width} x ${screen.height}`);
    stage.resize(screen.width, screen.height);
    this.game = await launch({
      isVeteran: true,
      activities: 'all',
      seed: this.seed,
      ...(type && { platform: fakeHost(type) }),
    });
    for (let step = 0; step < STEPS_AT_LOGIN; step++) {
      await this.doSomething();
      this.check();
    }
    await this.comeToRest();
  }

  /**
   * Hears of every request that pays twice: one that is sent while the same one is still unanswered, or once more by
   * itself after its answer was lost.
   */
  private listenTo(request: Transport['request']): Transport['request'] {
    const player = this;
    const { waiting, unanswered, faults, log } = this;
    return async function (this: Transport, route, data) {
      const key = `${route} ${Buffer.from(data).toString('hex')}`;
      if (waiting.has(key) && !HARMLESS.test(route)) faults.push(`${route} was sent again before its answer`);
      if (unanswered.get(key) === player.touches) faults.push(`${route} was paid, and sent again by itself`);
      waiting.add(key);
      log.push(`  asks ${route.replace(/^(\w+)#.*\./, '$1.')}`);
      const before = player.wealth();
      try {
        return await request.call(this, route, data);
      } catch (error) {
        const after = player.wealth();
        if (before.some((amount, index) => after[index] < amount)) unanswered.set(key, player.touches);
        throw error;
      } finally {
        waiting.delete(key);
      }
    };
  }

  /** What the server counts of his. */
  private wealth() {
    const [me] = this.game?.server.players ?? [];
    return me ? Object.values(me.get(GDPlayerBaseInfo)).filter((value) => typeof value === 'number') : [];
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
      [1, () => this.wait(25_000)], // until a fight is over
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
    this.touches++;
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
    // Now and then to the end of the list.
    const times = this.random.pick([1, 1, 8]);
    this.log.push(`drags ${nameOf(node)} by ${dx}, ${dy}, ${times} times`);
    for (let time = 0; time < times && isReachable(node); time++) await player.fling(node, dx, dy);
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
    if (this.random.chance(0.05)) {
      this.log.push('his server closes for maintenance');
      this.maintain(true);
      server.disconnect();
      return;
    }
    const trouble = this.random.pick(troubles);
    this.log.push(`the next answer: ${JSON.stringify(trouble)}`);
    server.trouble('*', trouble);
  }

  /** Every server but the one that is closed anyway. */
  private maintain(maintaining: boolean) {
    const { server } = this.game;
    server.change(() => {
      for (const { serverId, serverGroup } of server.get(GameServers).list) {
        if (serverId !== CLOSED_SERVER) server.world.find(GDServerGroupInfo, serverGroup)!.maintaining = maintaining;
      }
    });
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
    this.maintain(false);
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

  /** By the top-most button that looks like a way out, by any such one, by any at all, or beside what is open. */
  private async leave(tries: number) {
    const { random } = this;
    const buttons = reachable(Button).map(({ node }) => node);
    const ways = buttons.filter(({ name }) => LEADS_OUT.test(name));
    const choices = [ways.slice(-1), ways, buttons, []][tries % 4];
    if (choices.length) {
      const node = random.pick(choices);
      this.log.push(`leaves by ${nameOf(node)}`);
      await player.tap(node);
      return;
    }
    this.log.push('leaves by tapping beside it');
    const { width, height } = stage.visibleSize;
    const [x, y] = [random.pick([2, width / 2, width - 2]), height - 3];
    stage.touches.start(1, x, y);
    stage.touches.end(1, x, y);
    await nodeHost.settle();
  }

  private isAtRest() {
    const { guiManager, rootModel } = this.game.app;
    const top = guiManager.getPanels().at(-1);
    const isThere = top instanceof UILogin || (guiManager.onlyShowUIMain() && rootModel.isInGame);
    // Nothing lies over it any more.
    return isThere && reachable(Button, top!.node).length > 0;
  }
}

/** Buttons that close what is open, or answer a question. */
const LEADS_OUT = /close|clsoe|confirm|confrim|cancel|back|btn_no|btnOk|btnSure|btnGet/i;

/** Everything of a kind that a finger gets at, in layout order. */
function reachable<C extends Component>(type: abstract new () => C, place = stage.root): C[] {
  const all: C[] = place.getComponentsInChildren(type as never);
  return all.filter((one) => one.enabled && isReachable(one.node));
}

function isReachable(node: Node) {
  try {
    return Boolean(reach(node));
  } catch {
    return false;
  }
}

/**
 * Settings may well change there and back again; several rows can show the same player; a hunter attacks anew when the
 * player comes back to the woods; a gallery that is opened again asks for the same picture.
 */
const HARMLESS = /\.(UpdateClientSave|FishBaitChoose|GetPlayerDetails|GalleryImageInfo)$|^GDHunter#.*\.Attack$/;

/**
 * Lines that the client writes when it is refused something or the connection is lost. It can't know how many boxes a
 * hunter has left; and when a day passes for the server alone, it hears of that a little later.
 */
const EXPECTED =
  /NETWORK_ERROR|SERVER_ERROR|The login with the token failed|past the end of its record|outside the bounds of the DataView|The package ends|Invalid typed array length|GIFT_CODE|HUNT_NO_BOX|HUNT_OVER|PEAK_SEASON_OVER/;

/** What comes of refusals and lost connections is no fault. */
function isFault(complaint: unknown) {
  return !(complaint instanceof RequestFailure) && !EXPECTED.test(String(complaint));
}

const describe = (complaint: unknown) => (complaint instanceof Error ? complaint.stack! : String(complaint));

function nameOf(node: Node) {
  return pathOf(node).split('/').slice(-4).join('/');
}
