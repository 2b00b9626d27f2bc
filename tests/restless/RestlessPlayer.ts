import { vi } from 'vitest';
import { loadGameData } from '../../server/gameData';
import type { Habits } from '../../server/habits';
import { Random } from '../../server/Random';
import type { Trouble } from '../../server/Server';
import { EMFunctionType } from '../../src/app/EMFunctionType';
import { LanguageType } from '../../src/app/LanguageType';
import {
  Button,
  bundles,
  type Component,
  DESIGN,
  EditBox,
  Label,
  type Node,
  RequestFailure,
  RichText,
  ScrollView,
  stage,
} from '../../src/engine';
import { nodeHost } from '../../src/engine/nodeHost';
import { listens } from '../../src/engine/Touches';
import { GEAR_SLOTS } from '../../src/features/equipment/gear';
import { UILogin } from '../../src/features/login/UILogin';
import { PetId } from '../../src/features/pets/PetId';
import { GameServers } from '../../src/features/servers/servers.server';
import entries from '../../src/generated/entries';
import { GDPlayerBaseInfo } from '../../src/generated/records';
import type { MainTaskKind } from '../../src/mainscreen/tasks/mainTask.data';
import { NETWORK_ERROR, Transport } from '../../src/net/Transport';
import { fakeHost } from '../../src/platform/fakes';
import { PlatformType } from '../../src/platform/IPlatform';
import type { GUIManager } from '../../src/ui/GUIManager';
import { lastPress } from '../../src/ui/helpers/presses';
import { IPanelDepth } from '../../src/ui/IPanelDepth';
import { Panel, type PanelClass } from '../../src/ui/Panel';
import { View } from '../../src/ui/View';
import { className } from '../className';
import { isVisible, pathOf, reach, textOf } from '../eyes';
import { type Game, launch } from '../play';
import * as player from '../player';
import { differences } from './differences';
import { whatItShows } from './whatItShows';

const HOUR = 3_600_000;
/** Of all game servers the one that is under maintenance from the start. */
const CLOSED_SERVER = 2;
/** Milliseconds after which the client has given up on every request, and is back or asks. */
const LONG_ENOUGH = 40_000;
/** Milliseconds after a login by which the slowest server has told what a player has. */
const LATEST = 5000;
/** What nobody should write. */
const NONSENSE = ['', '0', '7', '99999999999', '-1', '1.5', '小麦', 'a'.repeat(60), '<b>x</b>', '👩‍👩‍👧'];
/**
 * What others have told him: gift codes that lead to offers and refunds, a child's card, numbers of parties and teams,
 * and that of a friend.
 */
const HINTS = ['OFFER', 'REFUND', '110101201501010011', '1001', '1004', '100002'];
/** Where he plays; most of the time in a browser. */
const HOSTS = [null, null, null, PlatformType.WECHAT, PlatformType.BYTE, PlatformType.QQ, PlatformType.IOS] as const;
/** His screen: the design's own, a tablet, a long phone, a laptop's window. */
const SCREENS = [DESIGN, { width: 975, height: 1300 }, { width: 750, height: 1750 }, { width: 1280, height: 720 }];
/** What the game speaks on his device. */
const LANGUAGES = ['zh-CN', 'en-US'] as const;
/** Letters and signs that only Chinese texts have. */
const CHINESE = /[\u3000-\u303f\u4e00-\u9fff\uff00-\uffef]/;
/** Written by players, or offered to those who read it. */
const OWN_CHINESE = /小麦|跳跳鱼|繁體中文|中文/g;
/** Seconds of the fireworks festival, and of its end. */
const FIREWORKS: [number, number] = [3600, 1800];
/** What he does before he logs in. */
const STEPS_AT_LOGIN = 6;
/**
 * What a veteran begins with, and the feature that he follows first. The words lead to what won't wait for him: they
 * name buttons, whatever his language, or the server hears them.
 */
type Situation = [feature: EMFunctionType | null, start: PlayerStart, ...words: string[]];

const TO_BATTLE = ['btnBattle', 'btnFight'];
const INTO_BATTLE = [...TO_BATTLE, 'btnEnter', 'btnSure'];
const TO_RACE = ['btnRace', 'btnFight'];
/** Two that can be combined, with their levels. */
const MOUNTS = [21_700_051, 21_700_052].map((id): [number, number] => [id, 10]);
/** A board full of pets, of which each second one can become any other. */
const PETS = Object.fromEntries(
  Array.from({ length: 16 }, (_, place) => [place + 1, [PetId.Mystery, PetId.Chick][place % 2]]),
);
/** Worse than whatever he finds. */
const RAGS = Object.fromEntries(GEAR_SLOTS.map((slot) => [slot, 1]));
/** Cards in all slots of the tower, with their levels. */
const FULL_TOWER: [number, number][] = [1, 2, 3, 4].map((id) => [id, 2]);
/** What brings rare panels within his reach: a guild that he leads, or something that is about to happen. */
const SITUATIONS: Situation[] = [
  [EMFunctionType.FireWorks, {}],
  [EMFunctionType.Guild, { guildBattle: 'signUp' }, ...TO_BATTLE],
  [EMFunctionType.Guild, { guildBattle: 'matched' }, ...INTO_BATTLE],
  [EMFunctionType.Guild, { guildBattle: 'battle' }, ...INTO_BATTLE],
  [null, { guildBattle: 'holding' }, 'btnBack'],
  [EMFunctionType.Guild, { guildBattle: 'ended' }, ...TO_BATTLE],
  [EMFunctionType.Guild, { guildBattle: 'seasonEnd' }, ...TO_BATTLE],
  [EMFunctionType.Guild, { guildRace: 'signUp' }, ...TO_RACE],
  [EMFunctionType.Guild, { guildRace: 'running' }, ...TO_RACE],
  [EMFunctionType.Guild, { guildRace: 'settling' }, ...TO_RACE],
  [EMFunctionType.Turntable, { treasureHunt: 'member' }],
  [EMFunctionType.Turntable, { treasureHunt: undefined }, 'btn_team'],
  [EMFunctionType.Turntable, { treasureHunt: 'run' }, 'btn_enterGame', 'btn_battle', 'btn_win'],
  [EMFunctionType.Turntable, { treasureHunt: 'coolDown' }, 'btnConfirm', 'btn_enterGame'],
  [EMFunctionType.Wing, { counters: { wingStageLevel: 9, wingExp: 9, boxUpgradeOrder: 8 } }],
  [EMFunctionType.Fish, { fishing: { baits: 20, grounds: 4, kept: [80300003, 80300005, 80200001] } }],
  [EMFunctionType.Mount, { mounts: { owned: MOUNTS } }],
  [EMFunctionType.Wet, { pets: PETS }, 'btnEnter'],
  [EMFunctionType.Helper, {}, 'explore', 'btn_investigate'],
  [EMFunctionType.Helper, {}, 'btn_trade'],
  [EMFunctionType.Helper, { helpers: { isEmployed: true } }],
  [EMFunctionType.Tower, {}],
  [EMFunctionType.Tower, { tower: { floor: 6, cards: FULL_TOWER, offer: [9, 10] } }, 'btnEnter', 'btnSelectGoods'],
  [EMFunctionType.Trade, { tradeFriends: 8 }],
  [EMFunctionType.Home, { home: { fields: [105] } }, 'raid', 'btnItem'],
  [EMFunctionType.HolidayIsland, {}],
  [EMFunctionType.ActivityHoliday51, {}],
  [EMFunctionType.PeakArenaBtn, {}],
  [EMFunctionType.PeakArenaBtn, { peakArena: 'over' }],
  [null, { host: true }, 'btnMenu', 'btn_Ancher'],
  [null, {}, 'btnMenu', 'btn_Ancher'],
  [null, {}, 'btnMenu', 'btn_convertibility'],
  [null, { wears: RAGS, counters: { boxLevel: 5 } }, 'btnOpenBox'],
];
/** Ways to touch a button. */
const TOUCHES = ['tap', 'tap', 'tap', 'tap', 'tap', 'twice', 'leave'] as const;
/** Steps without anything new after which he turns to something else. */
const PATIENCE = 40;
/** As many more he gives the feature that he begins with. */
const STAY = 200;
/** How often he presses at once, and twice, what has just appeared. */
const HASTE = 0.3;

/**
 * Plays without a plan: opens every way in that there is, taps, drags and types whatever he sees, above all what he
 * hasn't touched yet, while downloads, requests and answers are slow, damaged, refused or lost, connections break and
 * days pass. The same seed plays the same game.
 */
export class RestlessPlayer {
  private readonly random: Random;
  /** What he has done, for whoever has to find out why it went wrong. */
  readonly log: string[] = [];
  /** The names of all panels that he has had before him. */
  readonly seen = new Set<string>();
  /** How often he has touched something, or gone a way in. */
  private readonly visits = new Map<string, number>();
  /** What has led him to where he is: the last thing that he touched on each of the open panels. */
  private readonly way: string[] = [];
  /** Where he goes from the main screen, until he is bored. */
  private favourite = '';
  /** Steps since he has last seen something new; below 0 he stays anyway. */
  private boredom = 0;
  /** Names of requests that have cost something. */
  private readonly paid = new Set<string>();
  /** Names of requests that have last been sent without a touch, as one of a run. */
  private readonly running = new Set<string>();
  /** Requests that were paid for though no answer came, with the touches until then. */
  private readonly unanswered = new Map<string, number>();
  private touches = 0;
  /** His finger comes down a second time where the first time has closed what was there. */
  isStray = false;
  private readonly faults: string[] = [];
  /** Since before he met anybody: names stay as they are. */
  private isEnglish = false;
  private readonly openings = new WeakMap<Panel, Parameters<GUIManager['open']>>();
  private game!: Game;

  /** Half of all seeds take turns at these; the other players are newcomers. */
  private readonly situation: Situation | null;

  constructor(private readonly seed: number) {
    this.random = new Random(seed);
    this.situation = seed % 2 ? null : SITUATIONS[(seed / 2) % SITUATIONS.length];
    if (!this.situation) return;
    const [feature] = this.situation;
    this.favourite = feature ? entering(feature) : '';
    this.boredom = -STAY;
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
        if (step % 100 === 0 || step === steps) await this.comeToRest();
      }
    } catch (error) {
      throw new Error(`Seed ${this.seed}, after:\n${this.log.slice(-60).join('\n')}\n\n${(error as Error).stack}`);
    } finally {
      Math.random = luck;
      Transport.prototype.request = request;
      stage.resize(DESIGN.width, DESIGN.height);
    }
  }

  private note(deed: string) {
    const [, last, times = 1] = /^(.*?)(?: \((\d+) times\))?$/.exec(this.log.at(-1) ?? '')!;
    if (deed === last) this.log[this.log.length - 1] = `${deed} (${Number(times) + 1} times)`;
    else this.log.push(deed);
  }

  /** To the login panel, on a device of his choice, and by way of what there is to see there into the game. */
  private async begin() {
    const { random } = this;
    vi.restoreAllMocks();
    const [type, screen] = [random.pick(HOSTS), random.pick(SCREENS)];
    const start: PlayerStart = this.situation ? { isVeteran: true, ...this.situation[1] } : await this.growUp();
    const festivals = random.chance(0.8) ? { activities: 'all' as const, fireworks: FIREWORKS } : {};
    const language = random.pick(LANGUAGES);
    this.isEnglish = language === 'en-US';
    this.note(
      `plays on ${type ?? 'the web'}, ${screen.width} x ${screen.height}, ${language}: ${JSON.stringify(start)}`,
    );
    stage.resize(screen.width, screen.height);
    bundles.clear();
    const { seed } = this;
    this.game = await launch({ ...start, ...festivals, language, seed, ...(type && { platform: fakeHost(type) }) });
    this.game.server.habits = this.pickHabits();
    this.watchPayments();
    this.watchOpenings();
    const isInHurry = this.situation?.[2] !== undefined;
    for (let step = 0; step < (isInHurry ? 0 : STEPS_AT_LOGIN); step++) {
      await this.doSomething();
      this.check();
    }
    await this.comeToRest();
    await this.hurry();
  }

  /** Servers differ. */
  private pickHabits(): Habits {
    const { random } = this;
    const habits = {
      ...(random.chance(0.3) && { late: random.int(200, LATEST) }),
      ...(random.chance(0.3) && { disorder: new Random(this.seed) }),
      ...(random.chance(0.3) && { eventsFirst: true }),
    };
    this.note(`his server: ${Object.keys(habits).join(', ') || 'kind'}`);
    return habits;
  }

  /** Straight to what would be over before he finds it. */
  private async hurry() {
    const [feature, , ...words] = this.situation ?? [];
    if (feature && words.length > 0) this.game.app.functionManager.enter(feature);
    for (const word of words) {
      await this.game.pass(1000, 50);
      if (this.hear(word)) continue;
      const find = () => reachable(Button).find(({ node }) => node.name.startsWith(word));
      for (let waited = 0; !find() && waited < 2 * LONG_ENOUGH; waited += 500) await this.game.pass(500, 50);
      this.note(`${find() ? 'hurries to' : "doesn't find"} ${word}`);
      const button = find();
      if (!button) continue;
      this.favourite ||= nameOnPanel(button.node);
      await player.tap(button.node);
    }
    this.way.splice(0, Infinity, this.favourite);
  }

  /** Somebody who has just completed one of the main tasks, with little more than that takes. */
  private async growUp(): Promise<PlayerStart> {
    const { MainTaskConfigList } = (await loadGameData()).staticConfig;
    const mainTasks = this.random.int(0, MainTaskConfigList.length);
    const done = MainTaskConfigList.slice(0, mainTasks);
    const reached = (wanted: MainTaskKind) =>
      Math.max(0, ...done.filter(({ kind }) => kind === wanted).map(({ targetValue1 }) => targetValue1));
    return {
      mainTasks,
      level: Math.max(1, reached('level')),
      chapters: reached('chapter'),
      counters: { boxLevel: Math.max(1, reached('boxLevel')) },
      ...(this.random.chance(0.5) && { items: { gold: 1_000_000, diamond: 10_000 } }),
    };
  }

  /**
   * Hears of every request that costs something nobody meant to pay: one that is sent once more by itself after its
   * answer was lost, or by a finger that came down too late for what it was to touch.
   */
  private listenTo(request: Transport['request']): Transport['request'] {
    const player = this;
    const { unanswered, faults, paid, running } = this;
    return async function (this: Transport, route, data) {
      const key = `${route} ${Buffer.from(data).toString('hex')}`;
      const name = route.replace(/^(\w+)#.*\./, '$1.');
      if (unanswered.get(key) === player.touches) faults.push(`${name} was paid, and sent again by itself`);
      player.note(`  asks ${name}`);
      // Much goes on by itself meanwhile, and chests as fast as fingers.
      const isByItself = name === 'GDPlayer.OpenBox' && player.game.app.entrustManager.entrustIng.value;
      const isStray = player.isStray && lastPress() !== null && !isByItself && !running.has(name);
      if (lastPress()) running.delete(name);
      else running.add(name);
      paid.delete(name);
      const answer = await request.call(this, route, data);
      if (!paid.has(name)) return answer;
      if (isStray) faults.push(`${name} was paid by the second touch of two that meant something else`);
      if (answer.text === NETWORK_ERROR) unanswered.set(key, player.touches);
      return answer;
    };
  }

  /** Notes which requests the server takes something for. */
  private watchPayments() {
    const { rules } = this.game.server;
    const find = rules.find.bind(rules);
    rules.find = (type, method) => {
      const rule = find(type, method);
      const run: typeof rule.run = (...request) => {
        const before = this.wealth();
        const response = rule.run(...request);
        const after = this.wealth();
        if (before.some((amount, index) => after[index] < amount)) this.paid.add(`${type}.${method}`);
        return response;
      };
      return { ...rule, run };
    };
  }

  /** What the server counts of his. */
  private wealth() {
    const [me] = this.game.server.players;
    return me ? Object.values(me.get(GDPlayerBaseInfo)).filter((value) => typeof value === 'number') : [];
  }

  // ---- What he does

  private async doSomething() {
    const { random } = this;
    const { guiManager } = this.game.app;
    const isIdle = guiManager.onlyShowUIMain();
    const goal = isIdle ? this.favourite : '';
    const wantsFeature = goal.startsWith(ENTERS);
    const wantsButton = goal !== '' && !wantsFeature;
    const deeds: [weight: number, deed: () => unknown][] = [
      [wantsButton ? 400 : 60, () => this.touchSomething()],
      [8, () => this.dragSomething()],
      [12, () => this.carrySomething()],
      [reachable(EditBox).length ? 30 : 0, () => this.writeSomething()],
      [isIdle ? (wantsFeature ? 400 : 60) : 0, () => this.enterSomething()],
      [12, () => this.wait(random.int(50, 3000))],
      [1, () => this.wait(25_000)], // until a fight is over
      [6, () => this.disturb()],
      [this.boredom > PATIENCE / 2 ? 3 : 0, () => this.sleep()],
      [3, () => this.meetSomething()],
    ];
    const [, deed] = random.weighted(deeds, ([weight]) => weight);
    await deed();
    await this.game.pass(random.pick([0, 20, 100, 400]));
    if (this.boredom++ > PATIENCE) [this.boredom, this.favourite] = [0, ''];
  }

  private async touchSomething() {
    const before = this.top;
    await this.touchAnyOf(reachable(Button), this.random.pick(TOUCHES));
    if (this.top === before || !this.random.chance(HASTE)) return;
    this.note('at once:');
    await this.touchAnyOf(this.top ? reachable(Button, this.top.node) : [], 'twice');
  }

  private async touchAnyOf(buttons: Button[], how: (typeof TOUCHES)[number]) {
    const choices = buttons.filter(({ interactable }) => interactable).map(({ node }) => node);
    if (!choices.length) return;
    const wayOut = this.isAstray() ? 4 : 0.3;
    const node = this.prefer(choices, nameOnPanel, (one, visits) =>
      CLOSES.test(one.name) ? wayOut : novelty(one, visits),
    );
    this.note(`${how} ${nameOf(node)}`);
    const { x, y } = reach(node);
    const { top } = this;
    for (let tap = how === 'twice' ? 2 : 1; tap > 0; tap--) {
      this.touches++;
      this.isStray = !!top && !top.isValid;
      stage.touches.start(1, x, y);
      await this.game.pass(30);
      if (how === 'leave') stage.touches.move(1, x + 300, y + 300);
      stage.touches.end(1, x, y);
      // What this touch has meant is on its way before the next one.
      await nodeHost.settle();
    }
    this.isStray = false;
  }

  /** One of these, most likely his favourite, or what he hasn't chosen before. Many alike count as one. */
  private prefer<T>(
    choices: readonly T[],
    nameOf: (choice: T) => string,
    appeal: (choice: T, visits: number) => number = novelty,
  ): T {
    const depth = this.game.panels.length - 1;
    const names = choices.map(nameOf);
    const name = this.random.weighted([...new Set(names)], (one) => {
      if (one === this.favourite) return 10 * choices.length;
      return appeal(choices[names.indexOf(one)], this.visits.get(one) ?? 0);
    });
    this.visits.set(name, (this.visits.get(name) ?? 0) + 1);
    this.way.splice(depth, Infinity, name);
    return this.random.pick(choices.filter((_, index) => names[index] === name));
  }

  /** One thing has led to another, and he isn't any more where he wanted to go. */
  private isAstray() {
    if (this.favourite && this.way[0] !== this.favourite) return true;
    const [, first, ...others] = this.game.app.guiManager.getPanels().map(featureOf);
    const last = others.at(-1);
    return last !== undefined && last !== first && !last.startsWith('resources');
  }

  private get top() {
    return this.game.app.guiManager.getPanels().at(-1);
  }

  private async dragSomething() {
    const lists = reachable(ScrollView);
    if (!lists.length) return;
    const { node } = this.random.pick(lists);
    const [dx, dy] = [this.random.int(-300, 300), this.random.int(-600, 600)];
    // Now and then to the end of the list.
    const times = this.random.pick([1, 1, 8]);
    this.note(`drags ${nameOf(node)} by ${dx}, ${dy}, ${times} times`);
    for (let time = 0; time < times && isReachable(node); time++) await player.fling(node, dx, dy);
  }

  /** What is no button may be tapped too, or carried to something else. */
  private async carrySomething() {
    const things = touchable(stage.root).filter(isReachable);
    if (!things.length) return;
    const thing = this.prefer(things, (one) => `carry ${nameOf(one)}`);
    const [from, name] = [reach(thing), nameOf(thing)];
    this.touches++;
    if (this.random.chance(0.5)) {
      this.note(`touches ${name}`);
      stage.touches.start(1, from.x, from.y);
      await this.game.pass(50);
      stage.touches.end(1, from.x, from.y);
    } else {
      // Things of one kind may belong together.
      const target = this.random.pick(this.random.chance(0.5) ? things : things.filter((one) => nameOf(one) === name));
      const to = reach(target);
      this.note(`carries ${name} to ${nameOf(target)}`);
      stage.touches.start(1, from.x, from.y);
      for (let part = 0; part <= 1; part += 0.25) {
        await this.game.pass(50);
        stage.touches.move(1, from.x + part * (to.x - from.x), from.y + part * (to.y - from.y));
      }
      stage.touches.end(1, to.x, to.y);
    }
    await nodeHost.settle();
  }

  private async writeSomething() {
    const boxes = reachable(EditBox);
    const { node } = this.random.pick(boxes);
    const text = this.prefer(this.random.pick([NONSENSE, HINTS]), (one) => `writes ${one}`);
    this.note(`writes "${text}" into ${nameOf(node)}`);
    await player.tap(node);
    nodeHost.editing?.onInput(text);
    nodeHost.editing?.onEnd();
    await nodeHost.settle();
    if (this.random.chance(0.5)) await this.touchSomething();
  }

  /** Through its gates, as its button would. What is no function is opened by buttons alone, which he finds. */
  private async enterSomething() {
    const functions = entries.flatMap(({ key }) => (typeof key === 'number' ? [key] : []));
    const type = this.prefer(functions, entering);
    this.note(`enters ${EMFunctionType[type]}`);
    this.game.app.functionManager.enter(type);
    await nodeHost.settle();
  }

  private async wait(ms: number) {
    this.note(`waits ${ms} ms`);
    await this.game.pass(ms, 50);
  }

  private disturb() {
    const { server } = this.game;
    const troubles: Trouble[] = [
      ...['lost' as const, 'damaged' as const, { refused: 'SERVER_ERROR' }],
      ...[{ late: 3000 }, { late: 15_000 }, { slow: 800 }, { slow: 4000 }, { slow: 15_000 }],
    ];
    if (this.random.chance(0.3)) {
      nodeHost.downloadTime = this.random.pick([0, 300, 2000]);
      this.note(`downloads take ${nodeHost.downloadTime} ms`);
      return;
    }
    if (this.random.chance(0.2)) {
      this.note('the connection breaks');
      server.disconnect();
      return;
    }
    if (this.random.chance(0.05)) {
      this.note('his server closes for maintenance');
      this.maintain(true);
      server.disconnect();
      return;
    }
    const trouble = this.random.pick(troubles);
    this.note(`the next request: ${JSON.stringify(trouble)}`);
    server.trouble('*', trouble);
  }

  /** Every server but the one that is closed anyway. */
  private maintain(maintaining: boolean) {
    const { server } = this.game;
    server.change(() => {
      for (const { serverId, serverGroup } of server.get(GameServers).list) {
        if (serverId !== CLOSED_SERVER) server.world.at(serverGroup)!.maintaining = maintaining;
      }
    });
  }

  private async sleep() {
    const hours = this.random.pick([1, 5, 24]);
    this.note(`${hours} hours pass`);
    this.game.server.change(() => this.game.server.clock.advance(hours * HOUR));
    await this.game.pass(1000, 50);
  }

  /** One of the things that whoever plays alone can ask of the server: a robber comes, a letter, a rare fish. */
  private meetSomething() {
    this.hear(this.prefer([...this.game.server.rules.words.keys()], (word) => `hears ${word}`));
  }

  /** False: the server knows no such word. */
  private hear(word: string) {
    const { server } = this.game;
    if (!server.rules.words.has(word)) return false;
    this.note(`the server hears "${word}"`);
    server.hear(word);
    return true;
  }

  // ---- What must hold

  private check() {
    const { staticConfig } = this.game.app;
    const isFault = (complaint: unknown) => !(complaint instanceof RequestFailure) && !isExpected(`${complaint}`);
    const isExpected = (line: string) => {
      const [, refusal] = /^错误码_(\w+)$/.exec(line) ?? [];
      // The player has read why, unless the answer was damaged: then half of its text has come.
      const isKnown = refusal && staticConfig.ErrorCodeStringConfigList.some(({ id }) => id.startsWith(refusal));
      return isKnown || EXPECTED.test(line);
    };
    this.lookAround();
    if (this.isEnglish) this.readAll();
    this.faults.push(...this.game.takeComplaints().filter(isFault).map(describe));
    if (this.faults.length) throw new Error(this.faults.join('\n'));
  }

  /** He reads no Chinese, until he has chosen it. */
  private readAll() {
    const language = this.game.app?.languageManager.language || LanguageType.english;
    if (language !== LanguageType.english) this.isEnglish = false;
    if (!this.isEnglish) return;
    const { root } = stage;
    const labels = [...root.getComponentsInChildren(Label), ...root.getComponentsInChildren(RichText)];
    for (const label of labels) {
      const text = label instanceof Label ? label.string : label.text;
      if (!CHINESE.test(text.replace(OWN_CHINESE, '')) || !isVisible(label.node)) continue;
      this.faults.push(`${nameOf(label.node)} reads "${text}"`);
    }
  }

  /** The way to something new is worth going again. */
  private lookAround() {
    const before = this.seen.size;
    for (const view of stage.root.getComponentsInChildren(View)) this.seen.add(className(view.constructor)!);
    if (this.seen.size === before) return;
    if (this.boredom >= 0) [this.boredom, this.favourite] = [0, this.way[0] ?? ''];
    for (const name of this.way) this.visits.delete(name);
  }

  /** Nothing goes wrong any more: the player gets to where he can go on, and his client knows what the server knows. */
  private async comeToRest() {
    const { game } = this;
    this.note('all is quiet');
    game.server.calm();
    nodeHost.downloadTime = 0;
    this.maintain(false);
    await game.pass(LONG_ENOUGH, 100);
    this.lookAround();
    await this.lookAgain();
    for (let tries = 0; !this.isAtRest() && tries < 120; tries++) {
      await this.leave(tries);
      await game.pass(3000, 50);
      this.check();
    }
    if (!this.isAtRest()) throw new Error(`There is no way out of ${game.panels.join(', ')}`);
    if (game.isOpen(UILogin)) await game.login();
    // A late server has told him everything by then.
    await game.pass(LATEST + 1000, 50);
    this.check();
    const others = differences(game);
    if (others.length) throw new Error(`Client and server differ:\n${others.join('\n')}`);
  }

  /** Opens a panel anew that has been open for a while. If it shows something else by then, it had missed something. */
  private async lookAgain() {
    const { entrustManager, guiManager } = this.game.app;
    const old = guiManager.getPanels().findLast((panel) => this.openings.has(panel));
    if (!old || !SETTLED.has(className(old.constructor))) return;
    // Each chest counts for something.
    if (entrustManager.entrustIng.value) return;
    const [from, wanted, data, bundle] = this.openings.get(old)!;
    for (let top = guiManager.getPanels().at(-1)!; top !== old; top = guiManager.getPanels().at(-1)!) {
      // As he would: some still have something to do when they go.
      top.onBtnClosedClick();
      if (top.isValid) guiManager.closePanel(top);
    }
    // If he has only just come back, a late server is still telling him what he has.
    await this.game.pass(LATEST + 1000, 50);
    // Something may follow that he has to see first.
    if (guiManager.getPanels().at(-1) !== old) return;
    const before = whatItShows(old.node);
    this.note(`opens ${className(old.constructor)} anew`);
    guiManager.closePanel(old);
    const fresh = await guiManager.open(from, wanted, data, bundle);
    await this.game.pass(3000, 50);
    if (!fresh?.isValid) return;
    const after = whatItShows(fresh.node);
    const missed = [
      ...before.filter((line) => !after.includes(line)).map((line) => `- ${line}`),
      ...after.filter((line) => !before.includes(line)).map((line) => `+ ${line}`),
    ];
    if (missed.length) throw new Error(`${className(old.constructor)} had missed something:\n${missed.join('\n')}`);
  }

  /** Notes how panels were opened that need nothing for it. */
  private watchOpenings() {
    const { guiManager } = this.game.app;
    const open = guiManager.open.bind(guiManager);
    guiManager.open = async (...opening) => {
      const panel = await open(...opening);
      const [from, , data] = opening;
      if (panel && !from && data === undefined && panel.depth !== IPanelDepth.PanelMain)
        this.openings.set(panel, opening);
      return panel;
    };
  }

  /**
   * By the top-most button that closes something, or else looks like a way out (a list may have more rewards to claim
   * than he has tries), by any such one, beside what is open, or, when that has had its time to load, by any at all.
   */
  private async leave(tries: number) {
    this.touches++;
    const { random } = this;
    const buttons = reachable(Button).flatMap(({ interactable, node }) => (interactable ? [node] : []));
    const ways = buttons.filter(({ name }) => LEADS_OUT.test(name));
    const closing = ways.filter(({ name }) => CLOSES.test(name));
    const choices = [(closing.length ? closing : ways).slice(-1), ways, [], buttons][tries % 4];
    if (choices.length) {
      const node = random.pick(choices);
      this.note(`leaves by ${nameOf(node)}`);
      await player.tap(node);
      return;
    }
    this.note('leaves by tapping beside it');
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

/** What he hasn't chosen yet appeals most. */
const novelty = (_choice: unknown, visits: number) => 1 / (1 + visits);

/** The bundle in which a panel lies; those that all features use lie in the resources. */
const featureOf = (panel: Panel) => bundles.homeOf('prefab', (panel.constructor as PanelClass).prefabUrl) ?? '';

const ENTERS = 'enters ';
const entering = (feature: EMFunctionType) => ENTERS + EMFunctionType[feature];

/** Panels that show the same whoever opens them anew: nothing on them moves, is chosen, scrolls far or is claimed then. */
const SETTLED = new Set<string | undefined>([
  ...['UIMountShop', 'UIActivityHarvestNewHome', 'UIActivityHarvestNewSignIn', 'UIActivityHarvestNewShop'],
  ...['UIActivityHarvestNewGiftBag', 'UIActivityHolidaySpringLevelUp', 'UIActivityHolidaySpringTask'],
  ...['UIActivityHolidaySpringPackage', 'UIActivityHoliday51', 'UIActivityHoliday51Shop', 'UIActivityWeeklyNew'],
  ...['UIActivityWeeklyNewShop', 'UIActivityWeeklyNewShopLevelUp', 'UIActivityInviteFriends', 'UIActivityShop'],
  ...['UIActivityCombineServerTask', 'UIActivityCombineServerBlackMall', 'UIActivityCombineServerSignIn'],
  ...['UIActivityOpenBox', 'UIActivityLanding', 'UIPackageCardMounth', 'UIPackageCardLife', 'UIFishAquariumGreade'],
  ...['UIBoxLevelUp', 'UIHomeTrain', 'UIGolry', 'UITower', 'UIGuildRace'],
]);

/** Buttons that close what is open, or answer a question. None that plays a fight back. */
const LEADS_OUT = /close|clsoe|confirm|confrim|cancel|(?<!play)back|btn_no|btnOk|btnSure|btnGet/i;

const CLOSES = /close|clsoe|(?<!play)back/i;

/** Everything of a kind that a finger gets at, in layout order. */
function reachable<C extends Component>(type: abstract new () => C, place = stage.root): C[] {
  const all: C[] = place.getComponentsInChildren(type as never);
  return all.filter((one) => one.enabled && isReachable(one.node));
}

/** All that hears of fingers. */
function touchable(node: Node): Node[] {
  if (!node.active) return [];
  return [...(listens(node) ? [node] : []), ...node.children.flatMap(touchable)];
}

function isReachable(node: Node) {
  try {
    return Boolean(reach(node));
  } catch {
    return false;
  }
}

/** Lines that the client writes when answers are lost or damaged. */
const EXPECTED =
  /NETWORK_ERROR|SERVER_ERROR|The login with the token failed|past the end of its record|outside the bounds of the DataView|The package ends|Invalid typed array length/;

const describe = (complaint: unknown) => (complaint instanceof Error ? complaint.stack! : String(complaint));

function nameOf(node: Node) {
  return pathOf(node).split('/').slice(-4).join('/');
}

/** Tells apart what is named alike on different panels. */
const nameOnPanel = (node: Node) =>
  `${className(node.getComponentInParents(Panel)?.constructor)} ${nameOf(node)} ${wordsOn(node)}`;

/** Tells the rows of a list from one another, and tabs; numbers change too often for that. */
function wordsOn(node: Node) {
  try {
    return textOf(node).replace(/\d+/g, '');
  } catch {
    return '';
  }
}
