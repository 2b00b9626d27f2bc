import { addressOf, on, onNewPlayer, type Player, refuse, type Server, serve, veteran, word } from '../../../server';
import {
  EMBattleTeamSide,
  GDFinalProperties,
  GDHunter,
  GDHunterActivity,
  GDPlayer,
  GDPlayerHunter,
} from '../../generated/records';
import { EMValueItemId, EMPropertyType as Type } from '../../items/enums';
import { give, type Items, listed, pay } from '../../items/items.server';
import { others } from '../../net/player.server';
import { wins } from '../battles/chapters/fightMonsters';
import { sendAward } from '../mail/mail.server';
import { coinFactor } from './coinFactor';
import { Hunt } from './Hunt';
import { pieceFromBox } from './pieceFromBox';
import { writeFight } from './writeFight';

declare global {
  interface PlayerStart {
    /** He is in a hunt: stages cleared, his score, free cards, seconds until it ends. */
    hunting?: { progress?: number; score?: number; cards?: number; endsIn?: number };
  }
}

const MINUTE = 60_000;
const ROUND = 30 * MINUTE;
/** Between two rounds. */
const PAUSE = 2 * MINUTE;
const HUNT = 6 * MINUTE;
const JOINS = 3;
/** From one attack to the next. */
const ATTACK_PAUSE = 20_000;
/** Clients' clocks may be so far ahead. */
const TOLERANCE = 1000;
const BOXES_PER_STAGE = 3;
const CARD_COUNTS = [1, 10];

/** What every hunter has, whoever sends him. */
const HUNTER = new Map<number, number>([
  [Type.Hp, 1000],
  [Type.Atk, 100],
  [Type.Def, 30],
  [Type.Speed, 50],
]);
/** The strongest player's hunter has this part more than the weakest's. */
const LEAD = 0.1;
/** Where a player's own attributes have brought half of that. */
const HALF = 2000;

/** The hunt that the player joined last. */
class LastHunt {
  hunt: Hunt | null = null;
}

export default [
  onNewPlayer((player) => {
    const activity = player.server.get(GDHunterActivity);
    if (activity.activityRoundId === 0) nameRound(player.server);
    const info = player.get(GDPlayerHunter);
    info.activity = addressOf(activity);
    info.level = player.account ? 1 : 1 + (player.uid % 5);
    info.roundJoinLimit = JOINS;
    player.get(GDPlayer).hunter = addressOf(info);
  }),

  on('begun', (player, { hunting }) => {
    const { clock } = player.server;
    if (!hunting || player.server.get(GDHunterActivity).startAt > clock.now()) return;
    const { progress = 0, score = 0, cards = 0, endsIn = HUNT / 1000 } = hunting;
    const hunt = join(player, 1000 * endsIn);
    hunt.boxes = BOXES_PER_STAGE * progress;
    hunt.hunter.freeCardCount = cards;
    hunt.me.score = score;
    hunt.setProgress(progress);
  }),

  veteran({ items: { hunterTicket: 200 } }),

  serve(GDPlayerHunter, {
    Join(player, _request, response) {
      response.attributes = new Map(join(player).converted);
    },

    GetFinalAward(player, _request, response, info) {
      const { hunt } = player.get(LastHunt);
      if (!hunt || info.finalAwardGot) refuse('ALREADY_RECEIVED');
      if (hunt.group.endAt > player.server.clock.now() + TOLERANCE) refuse('NOT_READY');
      response.gotExp = expFrom(hunt);
      response.awards = give(player, settle(player, hunt));
    },
  }),

  serve(GDHunter, {
    Attack(player, _request, response, hunter) {
      const { clock, config } = player.server;
      const hunt = runningHunt(player, hunter);
      const stage = config.getHunterStageConfigById(hunter.progress + 1) ?? refuse('NOT_READY');
      if (hunter.nextAttackAt > clock.now() + TOLERANCE) refuse('NOT_READY');
      const isWon = wins(hunter.totalAttributes, [config.getMonsterConfigById(stage.monster)!]);
      const winner = isWon ? EMBattleTeamSide.Left : EMBattleTeamSide.Right;
      response.report = writeFight(player, stage.monster, hunter.totalAttributes.get(Type.Hp)!, winner);
      response.progress = stage.id;
      hunter.nextAttackAt = clock.now() + ATTACK_PAUSE;
      if (!isWon) return;
      hunt.setProgress(stage.id);
      hunt.boxes += BOXES_PER_STAGE;
      hunter.freeCardCount++;
      response.awards = give(player, [[EMValueItemId.Gold, 50 * stage.id]]);
    },

    OpenBox(player, _request, _response, hunter) {
      const hunt = runningHunt(player, hunter);
      if (hunter.tempEquip) refuse('HUNT_PIECE_WAITS');
      if (hunt.boxes < 1) refuse('HUNT_NO_BOX');
      hunt.boxes--;
      hunter.tempEquip = addressOf(pieceFromBox(player.server, hunter.progress + 1));
    },

    WrapTempEquip(player, _request, _response, hunter) {
      const { config, world } = player.server;
      const hunt = runningHunt(player, hunter);
      const piece = world.at(hunter.tempEquip) ?? refuse('EQUIP_NONE_PENDING');
      hunter.equips.set(config.getItemConfigById(piece.templateId)!.subtype, hunter.tempEquip);
      hunter.tempEquip = '';
      hunt.sumUp();
    },

    DestoryTempEquip(player, _request, _response, hunter) {
      runningHunt(player, hunter);
      if (!hunter.tempEquip) refuse('EQUIP_NONE_PENDING');
      hunter.tempEquip = '';
    },

    OpenCard(player, { count }, response, hunter) {
      const { config, random } = player.server;
      const hunt = runningHunt(player, hunter);
      if (!CARD_COUNTS.includes(count)) refuse('NOT_READY');
      const free = Math.min(count, hunter.freeCardCount);
      pay(player, [[EMValueItemId.Diamond, (count - free) * config.SettingConfig.huntCardCost]]);
      hunter.freeCardCount -= free;
      for (let index = 0; index < count; index++) {
        const { id } = random.pick(config.HuntCardConfigList);
        response.cards.set(index, id);
        hunt.addCard(hunt.me, id);
      }
    },

    GetTargetAward(player, { targetId }, response, hunter) {
      const hunt = runningHunt(player, hunter);
      if (!claimable(hunt).includes(targetId)) refuse('NOT_READY');
      response.awards = give(player, claim(player, hunt, [targetId]));
    },

    GetAllTargetAward(player, _request, response, hunter) {
      const hunt = runningHunt(player, hunter);
      if (claimable(hunt).length === 0) refuse('NOT_READY');
      response.awards = give(player, claim(player, hunt, claimable(hunt)));
    },
  }),

  word('hunt', 'ends the hunts of all players', ({ players, clock }) => {
    const now = clock.now();
    const groups = players.flatMap((player) => player.get(LastHunt).hunt?.group ?? []);
    const running = groups.filter(({ endAt }) => endAt > now);
    for (const group of running) group.endAt = now;
    return `${running.length} ended.`;
  }),
];

/** The first round runs already when the server starts. When one ends, everybody reads when the next begins. */
function nameRound(server: Server) {
  const { clock } = server;
  const activity = server.get(GDHunterActivity);
  activity.startAt = activity.activityRoundId === 0 ? clock.now() - MINUTE : activity.endAt + PAUSE;
  activity.endAt = activity.startAt + ROUND;
  activity.activityRoundId++;
  clock.at(activity.endAt, () => nameRound(server));
}

/** Sends a new hunter, into a new group. */
function join(player: Player, length = HUNT): Hunt {
  const { server } = player;
  const now = server.clock.now();
  const info = player.get(GDPlayerHunter);
  const last = player.get(LastHunt);
  const { activityRoundId, startAt, endAt } = server.get(GDHunterActivity);
  const joinTimes = info.currentRoundId === activityRoundId ? info.roundJoinTimes : 0;
  if (startAt > now) refuse('HUNT_OVER');
  if (last.hunt && last.hunt.group.endAt > now) refuse('HUNT_RUNNING');
  if (joinTimes >= JOINS) refuse('TIMES_USED_UP');
  // The new hunt takes its place.
  if (last.hunt && !info.finalAwardGot) {
    sendAward(player, settle(player, last.hunt), {
      title: ['狩猎奖励', 'Hunting Rewards', '狩獵獎勵'],
      content: [
        '新的狩猎已经开始，这是你上一次还没有领取的奖励。',
        'A new hunt has begun! Here are the rewards you didn’t claim last time.',
        '新的狩獵已經開始，這是你上一次還沒有領取的獎勵。',
      ],
    });
  }

  const hunt = new Hunt(player, others(player, 4), convert(player), Math.min(endAt, now + length));
  last.hunt = hunt;
  info.currentGroup = addressOf(hunt.group);
  info.currentRount = addressOf(hunt.hunter);
  info.currentRoundId = activityRoundId;
  info.roundJoinTimes = joinTimes + 1;
  info.finalAwardGot = false;
  return hunt;
}

/** What the player's own attributes become: few of them can make up for what happens in the woods. */
function convert(player: Player): Map<number, number> {
  const { properties } = player.get(GDFinalProperties);
  const special = player.server.config.AttributeConfigList.filter(({ id, pool }) => pool <= 3 && !HUNTER.has(id));
  const share = (value: number) => value / (value + HALF);
  return new Map([
    ...[...HUNTER].map(([type, value]) => {
      return [type, Math.round(value * (1 + LEAD * share(properties.get(type) ?? 0)))] as const;
    }),
    ...special.flatMap(({ id }) => (properties.get(id) ? [[id, properties.get(id)!] as const] : [])),
  ]);
}

function runningHunt(player: Player, hunter: GDHunter): Hunt {
  const { hunt } = player.get(LastHunt);
  if (hunt?.hunter !== hunter || hunt.group.endAt <= player.server.clock.now()) refuse('HUNT_OVER');
  return hunt;
}

/** Targets whose reward waits. */
function claimable({ hunter }: Hunt): number[] {
  return [...hunter.targetsRank.keys()].filter((id) => !hunter.targetsAwardGot.get(id));
}

/** What these targets bring; now they count as claimed. */
function claim(player: Player, { hunter }: Hunt, targetIds: number[]): Items {
  return targetIds.flatMap((id) => {
    const row = player.server.config.getHuntTaskConfigById(id)!;
    hunter.targetsAwardGot.set(id, true);
    const coins = [row.coinType, row.coinCount * coinFactor(hunter.targetsRank.get(id)!)] as const;
    return [coins, ...listed(row.itemType, row.itemCount)];
  });
}

const expFrom = ({ hunter }: Hunt) => 20 + 15 * hunter.progress;

/** The hunt is over for good: he learns from it. Gives what it brings. */
function settle(player: Player, hunt: Hunt): Items {
  hunt.settle();
  player.get(GDPlayerHunter).finalAwardGot = true;
  gainExp(player, expFrom(hunt));
  return [[EMValueItemId.HunterTicket, 5 + 3 * hunt.hunter.progress], ...claim(player, hunt, claimable(hunt))];
}

function gainExp(player: Player, exp: number) {
  const { config } = player.server;
  const info = player.get(GDPlayerHunter);
  info.exp += exp;
  for (;;) {
    const needed = config.getHuntLevelConfigById(info.level)!.exp;
    if (info.exp < needed || !config.getHuntLevelConfigById(info.level + 1)) return;
    info.exp -= needed;
    info.level++;
  }
}
