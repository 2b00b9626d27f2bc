import { onTestFinished, vi } from 'vitest';
import type { Server } from '../server';
import { startServer } from '../server/start';
import { AssetsManager } from '../src/app/AssetsManager';
import { ClientUtil } from '../src/app/ClientUtil';
import { Debuger } from '../src/app/Debuger';
import { LanguageManager } from '../src/app/LanguageManager';
import { bundles, Label, type Node, stage } from '../src/engine';
import { nodeHost } from '../src/engine/nodeHost';
import { serverList } from '../src/features/login/getServerInfo';
import { ServerIds } from '../src/features/login/ServerIds';
import { UILogin } from '../src/features/login/UILogin';
import { GameApplication } from '../src/game/GameApplication';
import { openFirstScene } from '../src/game/LaunchFirst';
import { UIMain } from '../src/mainscreen/UIMain';
import type { FakeHost } from '../src/platform/fakes';
import type { Opening, Panel, PanelClass } from '../src/ui/Panel';
import { TipsItem } from '../src/ui/tips/TipsItem';
import { className } from './className';
import { endClient } from './client';
import { takeErrors } from './errors';
import { Part } from './Part';
import { pass } from './player';
import { layersOf } from './Sight';

/** More than any step of the start needs, in ms. */
const PATIENCE = 5000;

/** What the player begins with, and where he plays: in a browser unless a host is given. */
interface PlayStart extends PlayerStart {
  platform?: FakeHost;
  /** Of the server's luck. */
  seed?: number;
  /** What the device speaks, where the game does so too; else everything is Chinese. */
  language?: string;
}

/**
 * A new player in the game, the main screen open: local server, real start, real login.
 * The game ends by itself with the test.
 */
export async function play(start: PlayStart = {}): Promise<Game> {
  const game = await launch(start);
  await game.login();
  return game;
}

/** The game as far as the login panel. `query` is that of the page's address, such as "?user=me". */
export async function launch(start: PlayStart = {}, query = ''): Promise<Game> {
  const game = await openPage(start, query);
  await game.until(() => game.isOpen(UILogin));
  return game;
}

/** The first scene, from which the game goes on by itself. */
export async function openPage({ platform, seed, language, ...start }: PlayStart = {}, query = ''): Promise<Game> {
  nodeHost.restart();
  if (language) speak(language);
  // What a test before has left of its own.
  ClientUtil.game = undefined as never;
  platform?.install();
  const game = new Game(await startServer({ start, ...(seed !== undefined && { seed }) }));
  if (language) game.server.language = language;
  onTestFinished(() => game.end());
  await game.start(query);
  return game;
}

function speak(language: string) {
  const device = nodeHost.language;
  nodeHost.language = language;
  const { loadData } = LanguageManager.prototype;
  const spy = vi.spyOn(LanguageManager.prototype, 'loadData').mockImplementation(function (this: LanguageManager) {
    this.isUsed = true;
    return loadData.call(this);
  });
  onTestFinished(() => {
    nodeHost.language = device;
    spy.mockRestore();
    // The tables that were loaded read in this language for good.
    bundles.clear();
  });
}

/** The running game, as a player has it before him. */
export class Game extends Part {
  private readonly scene: Node[] = [];
  /** Errors, and lines on the console. */
  private complaints: unknown[] = [];
  private readonly spies = [
    vi.spyOn(console, 'error').mockImplementation((...parts) => void this.complaints.push(parts.map(String).join(' '))),
    vi.spyOn(Debuger, 'LogContent').mockImplementation(() => {}),
    // Here nothing takes long to load.
    vi.spyOn(AssetsManager.prototype, 'startPreloadBundle').mockImplementation(() => {}),
  ];

  constructor(readonly server: Server) {
    super(stage.root);
    nodeHost.gameServer = server.httpUrl;
  }

  /** The application object. */
  get app(): GameApplication {
    return GameApplication.instance;
  }

  protected override layers() {
    return layersOf(this.node);
  }

  async start(query = '') {
    vi.stubGlobal('location', { search: query });
    // The second one stands in for the servers of all hosts.
    for (const id of [ServerIds.TEST, ServerIds.DEV]) serverList.set(id, { wsUrl: this.server.url, cdnUrl: '' });
    this.scene.push(await openFirstScene());
  }

  /** From the login panel to the main screen. */
  async login() {
    if (!this.isVisible('obj_duihao')) await this.tap('duihaoButton');
    await this.tap('btnLogin');
    await this.until(() => this.isOpen(UIMain));
  }

  /** Lets the time go on for both sides. Long waits may take coarser frames. */
  async pass(ms: number, frame?: number) {
    await pass(ms, frame);
  }

  /** Lets the time go on until something has come about. */
  async until(isSo: () => boolean) {
    for (let waited = 0; !isSo(); waited += 50) {
      if (waited > PATIENCE) throw new Error(`Still not so: ${isSo}\n${this.describeState()}`);
      await pass(50);
    }
  }

  /** For whoever has to find out why a test goes wrong. */
  describeState() {
    const panels = this.app?.guiManager.getPanels() ?? [];
    const texts = panels
      .at(-1)
      ?.node.getComponentsInChildren(Label)
      .filter(({ node }) => node.activeInHierarchy);
    return [
      `Open: ${panels.map((panel) => className(panel.constructor)).join(', ')}`,
      `The top-most reads: ${texts?.map(({ string }) => string).join(' | ')}`,
      ...this.gatherComplaints(),
    ].join('\n');
  }

  // ---- Panels

  /** Opens a panel as the client's own code would: by its name, unless its layout has another one. */
  async open<P extends Panel>(type: PanelClass<P>, ...opening: Opening<P>): Promise<P> {
    const wanted = Object.hasOwn(type, 'prefabUrl') ? type : (className(type) as never);
    let isDone = false;
    const opened = this.app.guiManager.open(null, wanted, ...(opening as [unknown])).finally(() => {
      isDone = true;
    });
    await nodeHost.settle();
    // On a slow line it takes time, and only the test lets that pass.
    if (!isDone) await this.until(() => isDone);
    const panel = (await opened) as P | null;
    if (!panel) throw new Error(`${className(type)} did not open`);
    return panel;
  }

  /** The open panel of this class. */
  panel<P extends Panel>(type: PanelClass<P>): P {
    const panel = this.app.guiManager.getPanels().findLast((panel) => panel instanceof type);
    if (!panel) throw new Error(`${className(type)} is not open, but ${this.panels.join(', ') || 'nothing'}`);
    return panel as P;
  }

  isOpen(type: PanelClass) {
    return !!this.app?.guiManager.getPanels().some((panel) => panel instanceof type);
  }

  /** The names of all open panels, the top-most last. */
  get panels() {
    return this.app.guiManager.getPanels().map((panel) => className(panel.constructor));
  }

  /** What the floating tips say that are up now, the latest last. */
  get tips() {
    return stage.root.getComponentsInChildren(TipsItem).map((tip) => tip.title);
  }

  // ---- The end

  private gatherComplaints() {
    this.complaints.push(...takeErrors());
    return this.complaints;
  }

  /** The test has caused such errors or lines on the console; any others make it fail. */
  expectError(text: string | RegExp) {
    const complaints = this.gatherComplaints();
    const others = complaints.filter((complaint) => !String(complaint).match(text));
    if (others.length === complaints.length) throw new Error(`No complaint matches ${text}:\n${others.join('\n')}`);
    this.complaints = others;
  }

  /** All complaints since the last call. */
  takeComplaints() {
    return this.gatherComplaints().splice(0);
  }

  async end() {
    endClient(this.scene);
    stage.touches.cancelAll();
    await this.server.close();
    vi.unstubAllGlobals();
    for (const spy of this.spies) spy.mockRestore();
    const complaints = this.gatherComplaints();
    const error = complaints.find((complaint) => complaint instanceof Error);
    if (error) throw error;
    if (complaints.length) throw new Error(`The console complains:\n${complaints.join('\n')}`);
  }
}
