import { addressOf, on, onNewPlayer, type Player, type Rule, refuse, serve, word } from '../../../server';
import type { Timer } from '../../../server/Clock';
import type { ItemCount } from '../../app/data';
import {
  EMActivityType,
  GDActivityBlackMall,
  GDActivityDailyShops,
  GDActivityDig,
  GDActivityGroup,
  type GDActivityMergeServer,
  type GDActivityNewPlayer,
  GDActivitySignIn,
  GDActivityTimeLimitedShop,
  GDActivityTimeLimitedTasks,
  GDActivityWheel,
  GDPlayer,
  GDPlayerActivity,
} from '../../generated/records';
import type { Items } from '../../items/items.server';
import type { TesselEntity } from '../../net/tesselCodecUtils';
import { sendAward } from '../mail/mail.server';

/** What an activity is made of, and when it runs. */
export interface Plan {
  /** From the day on which it begins for the player. */
  days: number;
  /** Runs also when nobody has asked for it. */
  isAlwaysOn?: boolean;
  /** Made for newcomers: on a new server it begins at once. */
  isForNewcomers?: boolean;
  /** Its parts by their keys. Each gets its entity and its place in the player's list; its rows say what is in it. */
  parts?: Readonly<Record<string, EMActivityType>>;
  /** The key of a `GDActivityGroup` that names the parts. */
  group?: string;
  /** Makes what else it has, and tells the player where that is. */
  begin?(player: Player, times: Times): void;
  /** Takes back what `begin` has told. */
  end?(player: Player): void;
}

/** What the head of each activity's entity says of time. */
export interface Times {
  openAt: number;
  closeAt: number;
  lastRefreshAt: number;
}

declare global {
  interface PlayerStart {
    /** The activities that run for him. "inTurn": what newcomers need at once, then one after the other. */
    activities?: string[] | 'all' | 'inTurn';
  }
  interface PlayerEvents {
    /** The calendar asks which activities there are. */
    calendar: [plans: Map<string, Plan>];
    /** A part of an activity begins; the feature that knows its kind fills it. */
    newActivity: [entity: TesselEntity, key: string];
    /** A part of an activity is about to go. What he has earned there and hasn't claimed is added to `left`. */
    activityEnds: [entity: TesselEntity, left: ItemCount[]];
  }
}

/** Tells the calendar of an activity. Rules of the same file answer its requests. */
export function activity(name: string, plan: Plan): Rule {
  return on('calendar', (_player, plans) => void plans.set(name, plan));
}

/**
 * One that has a sign-in, tasks, gift packs and a market, as `ServerActivity` finds them. The keys of its rows begin with
 * its name: "harvestSignIn", "harvestTasks", "harvestShop", "harvestBlackMall".
 */
export function serverActivity(
  name: string,
  days: number,
  type: typeof GDActivityMergeServer | typeof GDActivityNewPlayer,
  place: 'mergeServer' | 'newPlayer',
): Rule {
  const keys = {
    signInKey: `${name}SignIn`,
    tasksKey: `${name}Tasks`,
    shopsKey: `${name}Shop`,
    blackMallKey: `${name}BlackMall`,
  };
  return activity(name, {
    days,
    isForNewcomers: place === 'newPlayer',
    parts: {
      [keys.signInKey]: EMActivityType.SignIn,
      [keys.tasksKey]: EMActivityType.Task,
      [keys.shopsKey]: EMActivityType.Shop,
      [keys.blackMallKey]: EMActivityType.BlackMall,
    },
    begin(player, times) {
      const entity: TesselEntity = player.server.world.create(type, { ...times, ...keys });
      (player.get(GDPlayerActivity)[place] as string) = addressOf(entity);
    },
    end(player) {
      player.get(GDPlayerActivity)[place] = '';
    },
  });
}

const DAY = 86_400_000;
/** On a new server so much lies between the beginnings of two festivals. */
const TURN = 2 * DAY;
/** Panels that are open at the end still name the entities while they close. */
const FAREWELL = 60_000;

/** Which list of the player names the parts of a kind, and what their entities are. */
const KINDS = {
  [EMActivityType.SignIn]: ['signIn', GDActivitySignIn],
  [EMActivityType.Task]: ['timeLimitedTasks', GDActivityTimeLimitedTasks],
  [EMActivityType.Shop]: ['timeLimitedShops', GDActivityTimeLimitedShop],
  [EMActivityType.BlackMall]: ['blackMalls', GDActivityBlackMall],
  [EMActivityType.Wheel]: ['wheels', GDActivityWheel],
  [EMActivityType.DailyShop]: ['dailyShops', GDActivityDailyShops],
  [EMActivityType.Dig]: ['dig', GDActivityDig],
} as const;

/** The player's activities by their names. */
class Running {
  readonly ends = new Map<string, Timer>();
}

export default [
  onNewPlayer((player) => {
    player.get(GDPlayer).activity = addressOf(player.get(GDPlayerActivity));
  }),

  on('begun', (player, { activities = [] }) => {
    const { clock } = player.server;
    const plans = [...plansOf(player)];
    const isWanted = (name: string, { isForNewcomers }: Plan) =>
      activities === 'inTurn' ? isForNewcomers : activities === 'all' || activities.includes(name);
    const first = plans.filter(([name, plan]) => plan.isAlwaysOn || isWanted(name, plan));
    for (const [name] of first) beginActivity(player, name);
    if (activities !== 'inTurn') return;
    for (const [turn, [name]] of plans.filter((plan) => !first.includes(plan)).entries()) {
      clock.at(clock.nextDay() + turn * TURN, () => beginActivity(player, name));
    }
  }),

  word('activity', 'begins an activity, or ends it: "activity harvest"', (server, name) => {
    const players = server.players.filter(({ isOnline }) => isOnline);
    if (!players.length) return 'Nobody plays.';
    const names = [...plansOf(players[0]).keys()];
    if (!names.includes(name)) return `There are: ${names.join(', ')}`;
    for (const player of players) {
      if (player.get(Running).ends.has(name)) endActivity(player, name);
      else beginActivity(player, name);
    }
    return players[0].get(Running).ends.has(name) ? `${name} has begun.` : `${name} has ended.`;
  }),

  ...[GDActivitySignIn, GDActivityWheel, GDActivityGroup].map((type) =>
    serve(type as typeof GDActivityGroup, {
      RefreshActivity(player, _request, _response, entity) {
        entity.lastRefreshAt = player.server.clock.now();
      },
    }),
  ),
];

export function beginActivity(player: Player, name: string) {
  const plan = plansOf(player).get(name);
  if (!plan) throw new Error(`There is no activity "${name}", but ${[...plansOf(player).keys()].join(', ')}`);
  endActivity(player, name);
  const { clock, world } = player.server;
  const openAt = clock.dayStart();
  const times = { openAt, closeAt: openAt + plan.days * DAY, lastRefreshAt: clock.now() };
  const lists = player.get(GDPlayerActivity);
  const parts = Object.entries(plan.parts ?? {});
  for (const [key, kind] of parts) {
    const [list, type] = kindOf(kind);
    const head = type === GDActivityDig ? {} : { ...times, configKey: key };
    const entity: TesselEntity = world.create(type as typeof GDActivityTimeLimitedShop, head);
    (lists[list] as Map<string, string>).set(key, addressOf(entity));
    player.emit('newActivity', entity, key);
  }
  if (plan.group) {
    const group = world.create(GDActivityGroup, { ...times, configKey: plan.group });
    parts.forEach(([key, kind], index) => {
      group.subActivityTypes.set(index, kind);
      group.subActivityKeys.set(index, key);
    });
    lists.groups.set(plan.group, addressOf(group));
  }
  plan.begin?.(player, times);
  player.get(Running).ends.set(
    name,
    clock.at(times.closeAt + FAREWELL, () => endActivity(player, name)),
  );
}

export function endActivity(player: Player, name: string) {
  const { ends } = player.get(Running);
  const plan = plansOf(player).get(name);
  if (!plan || !ends.has(name)) return;
  player.server.clock.cancel(ends.get(name));
  ends.delete(name);
  const { world } = player.server;
  const lists = player.get(GDPlayerActivity);
  const left: ItemCount[] = [];
  const remove = (list: Map<string, string>, key: string) => {
    const entity = world.at(list.get(key) ?? '');
    if (entity) {
      player.emit('activityEnds', entity, left);
      world.remove(entity);
    }
    list.delete(key);
  };
  for (const [key, kind] of Object.entries(plan.parts ?? {})) remove(lists[kindOf(kind)[0]], key);
  if (plan.group) remove(lists.groups, plan.group);
  sendUnclaimed(player, left);
  plan.end?.(player);
}

/** What he has earned in an activity that is over comes by letter. */
export function sendUnclaimed(player: Player, rewards: Items) {
  sendAward(player, rewards, {
    title: ['活动奖励', 'Event Rewards', '活動獎勵'],
    content: [
      '活动已经结束，这是你还没有领取的奖励。',
      'The event is over. Here are the rewards you hadn’t claimed.',
      '活動已經結束，這是你還沒有領取的獎勵。',
    ],
  });
}

function kindOf(kind: EMActivityType) {
  return KINDS[kind as keyof typeof KINDS];
}

function plansOf(player: Player) {
  const plans = new Map<string, Plan>();
  player.emit('calendar', plans);
  return plans;
}

/** All parts of one kind that run for the player, by their keys. */
export function partsOf<T extends TesselEntity>(player: Player, type: new () => T): Map<string, T> {
  const [list] = Object.values(KINDS).find(([, known]) => (known as unknown) === type)!;
  const { world } = player.server;
  return new Map([...player.get(GDPlayerActivity)[list]].map(([key, address]) => [key, world.find(type, address)!]));
}

/** The key of a part that the player may use now; refuses all others. */
export function keyOf<T extends TesselEntity>(player: Player, entity: T): string {
  const type = entity.constructor as new () => T;
  const [key] = [...partsOf(player, type)].find(([, part]) => part === entity) ?? refuse('ACTIVITY_OVER');
  const { closeAt } = entity as { closeAt?: number };
  if (closeAt !== undefined && closeAt <= player.server.clock.now()) refuse('ACTIVITY_OVER');
  return key;
}
