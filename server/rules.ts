import { entityRequests } from '../src/generated/records/entityRequests';
import type { NotifiesOf, RequestsOf, TesselEntity, TesselRecord } from '../src/net/tesselCodecUtils';
import type { Player } from './Player';
import type { Server } from './Server';
import type { Session } from './Session';
import type { EntityType } from './World';

declare global {
  /** What a new player begins with. Each feature adds the values that tests may want to choose. */
  interface PlayerStart {
    level?: number;
    /** He begins with every function unlocked and plenty of everything. */
    isVeteran?: boolean;
  }
  /** What can happen to a player that other features react to: its name, and what they are told besides the player. */
  interface PlayerEvents {
    /** He is new, and every feature has given him what he begins with. */
    begun: [start: PlayerStart];
  }
}

/** What a `*.server.ts` file exports a list of. */
export type Rule =
  | RequestRules
  | { newPlayer: NewPlayerRule }
  | { login: PlayerRule }
  | { newDay: PlayerRule }
  | { event: keyof PlayerEvents; rule: EventRule }
  | { anyEvent: AnyEventRule }
  | { veteran: PlayerStart }
  | { post: string; answer: PostRule }
  | { word: string; help: string; run: WordRule };

type NewPlayerRule = (player: Player, start: PlayerStart) => void;
type PlayerRule = (player: Player) => void;
/** What it returns is printed. */
type WordRule = (server: Server, ...values: string[]) => string;
/** Gives what is sent back as JSON; null: nothing ever is. */
type PostRule = (body: string) => object | null;
type EventRule = (player: Player, ...details: any[]) => void;
type AnyEventRule = (player: Player, event: keyof PlayerEvents, details: readonly unknown[]) => void;

interface RequestRules {
  /** The entity type whose requests these are. */
  type: string;
  answers: Record<string, AnyAnswer>;
  /** Whether a client may ask before it has logged in. */
  isOpen: boolean;
}

/** Reads the request, changes the player's entities, fills the response. */
type AnyAnswer = (caller: any, request: any, response: any, entity: any) => void;

export type RequestOf<E, Method extends keyof RequestsOf<E>> = RequestsOf<E>[Method] extends [infer R, any] ? R : never;
export type ResponseOf<E, Method extends keyof RequestsOf<E>> = RequestsOf<E>[Method] extends [any, infer R]
  ? R
  : never;
/** What a notify carries. */
export type PayloadOf<E, Name extends keyof NotifiesOf<E>> = NotifiesOf<E>[Name] extends [infer R extends TesselRecord]
  ? R
  : never;

type Answers<Caller, E> = {
  [Method in keyof RequestsOf<E>]?: (
    caller: Caller,
    request: RequestOf<E, Method>,
    response: ResponseOf<E, Method>,
    entity: E,
  ) => void;
};

/** Answers requests to an entity: those of a player who is logged in. */
export function serve<E extends TesselEntity>(type: EntityType<E>, answers: Answers<Player, E>): Rule {
  return { type: type.name, answers: answers as Record<string, AnyAnswer>, isOpen: false };
}

/** Answers requests of anybody who is connected. Such an entity needn't exist: it only gives the requests their name. */
export function serveAnyone<E extends TesselEntity>(type: EntityType<E>, answers: Answers<Session, E>): Rule {
  return { type: type.name, answers: answers as Record<string, AnyAnswer>, isOpen: true };
}

/** Gives a new player what he starts with. */
export function onNewPlayer(rule: NewPlayerRule): Rule {
  return { newPlayer: rule };
}

/** Runs whenever a player enters the game. */
export function onLogin(rule: PlayerRule): Rule {
  return { login: rule };
}

/** Runs for every player when a day begins, and once for a new player. */
export function onNewDay(rule: PlayerRule): Rule {
  return { newDay: rule };
}

/** Runs when this happens to a player: somebody called his `emit`. */
export function on<Name extends keyof PlayerEvents>(
  event: Name,
  rule: (player: Player, ...details: PlayerEvents[Name]) => void,
): Rule {
  return { event, rule };
}

/** Runs when anything happens to a player; for what tables name by its event. */
export function onAny(rule: AnyEventRule): Rule {
  return { anyEvent: rule };
}

/** What a veteran begins with besides everybody's start: enough to try the whole feature. */
export function veteran(start: PlayerStart): Rule {
  return { veteran: start };
}

/** Answers what is posted to this path, in the place of a service beside the game server. */
export function servePost(path: string, answer: PostRule): Rule {
  return { post: path, answer };
}

/** Something that whoever plays alone can type into `npm start`: "rob" or "rob 3". */
export function word(name: string, help: string, run: WordRule): Rule {
  return { word: name, help, run };
}

/** The server says no; the text is the error code that the client shows a message for. */
export class Refusal extends Error {}

/** Ends the request with an error code. What it has changed so far stays: refuse first, then change. */
export function refuse(code: string): never {
  throw new Refusal(code);
}

/** A new record with these values. */
export function make<T extends TesselRecord>(type: new () => T, values: Partial<T> = {}): T {
  return Object.assign(new type(), values);
}

/** The rule that answers one request. */
interface RequestRule {
  Request: new () => TesselRecord;
  isOpen: boolean;
  run(caller: Player | Session, request: TesselRecord, entity?: TesselEntity): TesselRecord;
}

/** All rules of a server, sorted for use. */
export class RuleBook {
  readonly newPlayer: NewPlayerRule[] = [];
  readonly login: PlayerRule[] = [];
  readonly newDay: PlayerRule[] = [];
  readonly posts = new Map<string, PostRule>();
  readonly words = new Map<string, { help: string; run: WordRule }>();
  private veteran: PlayerStart = {};
  readonly events = new Map<keyof PlayerEvents, EventRule[]>();
  readonly anyEvent: AnyEventRule[] = [];
  private readonly requests = new Map<string, RequestRule>();

  constructor(rules: readonly Rule[]) {
    for (const rule of rules) {
      if ('newPlayer' in rule) this.newPlayer.push(rule.newPlayer);
      else if ('login' in rule) this.login.push(rule.login);
      else if ('newDay' in rule) this.newDay.push(rule.newDay);
      else if ('veteran' in rule) this.veteran = joined(this.veteran, rule.veteran);
      else if ('anyEvent' in rule) this.anyEvent.push(rule.anyEvent);
      else if ('post' in rule) this.posts.set(rule.post, rule.answer);
      else if ('word' in rule) this.words.set(rule.word, rule);
      else if ('event' in rule) this.events.set(rule.event, [...(this.events.get(rule.event) ?? []), rule.rule]);
      else this.addRequests(rule);
    }
  }

  /** All that a new player begins with. */
  complete(start: PlayerStart): PlayerStart {
    return start.isVeteran ? joined(this.veteran, start) : start;
  }

  /** Refuses a request that no rule answers. */
  find(type: string, method: string): RequestRule {
    return this.requests.get(`${type}.${method}`) ?? refuse('UNKNOWN_REQUEST');
  }

  private addRequests({ type, answers, isOpen }: RequestRules) {
    for (const [method, answer] of Object.entries(answers)) {
      const name = `${type}.${method}`;
      if (this.requests.has(name)) throw new Error(`Two rules answer ${name}`);
      const records = entityRequests.get(type)?.get(method);
      if (!records) throw new Error(`No record declares the request ${name}; are they generated anew?`);
      const [Request, Response] = records;
      const run: RequestRule['run'] = (caller, request, entity) => {
        const response = new Response();
        answer(caller, request, response, entity);
        return response;
      };
      this.requests.set(name, { Request, isOpen, run });
    }
  }
}

/** The second one counts where both say something; items and counters of both come together. */
function joined(first: PlayerStart, second: PlayerStart): PlayerStart {
  const result: Record<string, unknown> = { ...first };
  for (const [key, value] of Object.entries(second)) {
    const before = result[key];
    result[key] = isGroup(before) && isGroup(value) ? { ...before, ...value } : value;
  }
  return result;
}

const isGroup = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);
