import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { WebSocketServer } from 'ws';
import type { StaticConfig } from '../src/net/StaticConfig';
import type { NotifiesOf, TesselEntity } from '../src/net/tesselCodecUtils';
import { type Account, Accounts } from './Accounts';
import { Clock, type Time } from './Clock';
import type { Habits } from './habits';
import { Owner } from './Owner';
import { Player } from './Player';
import { Random } from './Random';
import { type PayloadOf, type Rule, RuleBook } from './rules';
import { Session } from './Session';
import { addressOf, World } from './World';

export interface ServerOptions {
  rules: readonly Rule[];
  /** The game's tables, the same as the client's. */
  config: StaticConfig;
  /** Version of the dynamic configuration that clients shall load. */
  dynamicVersion: string;
  time: Time;
  /** The same seed gives the same luck. */
  seed: number;
  /** What players begin with who log in for the first time. */
  start: PlayerStart;
}

/** What can befall the next request of a method. */
export type Trouble =
  /** It is done, but the connection breaks before the answer. */
  | 'lost'
  /** It is done, but only half of the answer arrives. */
  | 'damaged'
  /** It is done, but answered after so many ms. */
  | { late: number }
  /** It takes so many ms to the server, and all that follows waits behind it. */
  | { slow: number }
  /** It is refused with this error code. */
  | { refused: string };

/** The local game server: everything in memory, the real protocol over a real socket. */
export class Server extends Owner {
  readonly config: StaticConfig;
  readonly dynamicVersion: string;
  readonly start: PlayerStart;
  readonly rules: RuleBook;
  readonly random: Random;
  readonly clock: Clock;
  readonly accounts = new Accounts();
  readonly players: Player[] = [];
  /** What can be downloaded from `httpUrl`, by path. */
  readonly files = new Map<string, Uint8Array>();
  /** Nobody gets in while it's true. */
  maintenance = false;
  /** None of them is this server's own. */
  habits: Habits = {};
  /** What the last one who came in reads, as his browser tells it. People whom he meets have names that he can read. */
  language = 'zh';

  /** Changes that are under way, one within the other. */
  private changes = 0;
  private readonly sessions = new Set<Session>();
  private readonly troubles = new Map<string, Trouble>();
  private readonly http = createServer(async (request, response) => {
    const path = decodeURI(request.url!.slice(1));
    const post = request.method === 'POST' && this.rules.posts.get(path);
    if (post) {
      const answer = post(await text(request));
      if (answer) response.end(JSON.stringify(answer));
      return;
    }
    const file = this.files.get(path);
    response.writeHead(file ? 200 : 404, { 'access-control-allow-origin': '*' }).end(file);
  });

  constructor({ rules, config, dynamicVersion, time, seed, start }: ServerOptions) {
    super('server', new World());
    this.config = config;
    this.dynamicVersion = dynamicVersion;
    this.start = start;
    this.rules = new RuleBook(rules);
    this.random = new Random(seed);
    this.clock = new Clock(time, (run) => this.change(run));
    this.clock.at(this.clock.nextDay(), () => this.beginDay());
    new WebSocketServer({ server: this.http }).on('connection', (socket, { headers }) => {
      this.language = headers['accept-language'] ?? this.language;
      const session = new Session(this, socket);
      this.sessions.add(session);
      socket.on('close', () => this.sessions.delete(session));
    });
  }

  /** Port 0 takes any free one. */
  async listen(port: number) {
    await new Promise<void>((resolve, reject) => {
      this.http.once('error', reject).listen(port, '127.0.0.1', resolve);
    });
  }

  /** What clients connect to. */
  get url() {
    return `ws://127.0.0.1:${this.port}/ws`;
  }

  get httpUrl() {
    return `http://127.0.0.1:${this.port}/`;
  }

  private get port() {
    return (this.http.address() as AddressInfo).port;
  }

  async close() {
    this.clock.stop();
    this.disconnect();
    const closed = new Promise((resolve) => this.http.close(resolve));
    this.http.closeAllConnections();
    await closed;
  }

  /** A new player with all that the rules give him: of an account, or one of the others whom nobody plays. */
  addPlayer(wanted: PlayerStart = {}, serverId = 1, account?: Account): Player {
    const start = this.rules.complete(wanted);
    const player = new Player(this, 100_001 + this.players.length, serverId, account);
    this.players.push(player);
    account?.players.set(serverId, player);
    for (const rule of this.rules.newPlayer) rule(player, start);
    for (const rule of this.rules.newDay) rule(player);
    player.emit('begun', start);
    return player;
  }

  /** By the id of his entity, which clients name him by. */
  playerOf(id: string): Player | undefined {
    return this.players.find((player) => player.id === id);
  }

  sessionsOf(player: Player): Session[] {
    return [...this.sessions].filter((session) => session.player === player);
  }

  /** Tells everybody who knows the entity of an event. */
  notify<E extends TesselEntity, Name extends keyof NotifiesOf<E> & string>(
    entity: E,
    name: Name,
    payload: PayloadOf<E, Name>,
  ) {
    const address = addressOf(entity);
    for (const session of this.sessions) if (session.knows(address)) session.notify(address, name, payload);
  }

  /** Changes something from outside a rule, and lets the clients know once all of it is done. */
  change<T>(work: () => T): T {
    this.changes++;
    try {
      return work();
    } finally {
      if (--this.changes === 0) this.push();
    }
  }

  /** Sends every client what has changed of what it knows. */
  push() {
    for (const session of this.sessions) session.push();
  }

  /** A line typed by whoever plays alone, such as "+30m"; gives what it has done. */
  hear(line: string): string {
    const [name, ...values] = line.trim().split(/\s+/);
    const leap = parseLeap(name);
    if (leap) {
      this.change(() => this.clock.advance(leap));
      return `It is ${new Date(this.clock.now()).toLocaleString()} now.`;
    }
    const word = this.rules.words.get(name);
    if (word) return this.change(() => word.run(this, ...values));
    const words = [...this.rules.words].map(([name, { help }]) => `${name}: ${help}`);
    return ['+30s, +30m, +5h, +1d: puts the clock forward', ...words].join('\n');
  }

  /** Something goes wrong with the next request of this method, or with the next of any for "*". */
  trouble(method: string, trouble: Trouble) {
    this.troubles.set(method, trouble);
  }

  takeTrouble(method = ''): Trouble | undefined {
    const name = this.troubles.has(method) ? method : '*';
    const trouble = this.troubles.get(name);
    this.troubles.delete(name);
    return trouble;
  }

  /** Nothing goes wrong any more. */
  calm() {
    this.troubles.clear();
  }

  /** All connections break. */
  disconnect() {
    for (const session of this.sessions) session.disconnect();
  }

  private beginDay() {
    for (const player of this.players) for (const rule of this.rules.newDay) rule(player);
    this.clock.at(this.clock.nextDay(), () => this.beginDay());
  }
}

const UNITS: Record<string, number> = { s: 1000, m: 60_000, h: 3_600_000, d: 86_400_000 };

/** "+30m" in milliseconds. */
function parseLeap(text: string) {
  const [, count, unit] = /^\+(\d+)([smhd])$/.exec(text) ?? [];
  return count ? Number(count) * UNITS[unit] : 0;
}
