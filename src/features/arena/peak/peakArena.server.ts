import { addressOf, on, onNewDay, onNewPlayer, type Player, refuse, serve } from '../../../../server';
import {
  EMBattleRankAwardType,
  GDBattleTarget,
  GDCrossBattleActivity,
  GDPlayer,
  GDPlayerCrossBattle,
} from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import type { Items } from '../../../items/items.server';
import { others } from '../../../net/player.server';
import { Arena } from '../Arena';

declare global {
  interface PlayerStart {
    /** How far the season of the peak arena is; it runs unless told otherwise. */
    peakArena?: 'before' | 'running' | 'over';
  }
}

const DAY = 86_400_000;
const SEASON = 7 * DAY;
/** Between the end of a season and the next one. */
const PAUSE = DAY;
/** Days from the player's first one to the first day of the season that he begins in. */
const BEGINS = { before: 1, running: -2, over: -7 };
/** Other servers that take part, and how many of each one's players. */
const SERVERS = 4;
const CROWD = 10;
const { Daily } = EMBattleRankAwardType;

class PeakArena extends Arena {
  protected readonly ticket = EMValueItemId.CrossBattleTicket;

  standingOf(player: Player) {
    return player.get(GDPlayerCrossBattle);
  }
  scoreOf(player: Player) {
    return player.get(GDPlayerCrossBattle).score;
  }
  protected setScore(player: Player, score: number) {
    player.get(GDPlayerCrossBattle).score = score;
  }
  protectionOf(player: Player) {
    return player.get(GDBattleTarget).crossProtectEndAt;
  }
  protect(player: Player, until: number) {
    player.get(GDBattleTarget).crossProtectEndAt = until;
  }
  protected logOf(player: Player) {
    return player.get(GDPlayerCrossBattle).robbedLog;
  }
  protected targetsOf(player: Player) {
    return player.get(GDPlayerCrossBattle).targets;
  }
  crowd(player: Player) {
    return Array.from({ length: SERVERS }, (_, index) => others(player, CROWD, player.serverId + index + 1)).flat();
  }
  protected prize(gold: number): Items {
    return [
      [EMValueItemId.Gold, 2 * gold],
      [EMValueItemId.Diamond, 5],
    ];
  }
  protected setAward(player: Player, type: EMBattleRankAwardType, waits: boolean) {
    const info = player.get(GDPlayerCrossBattle);
    if (type === Daily) info.hasDailyAward = waits;
    else info.hasWeeklyAward = waits;
  }
  hasAward(player: Player, type: EMBattleRankAwardType) {
    const { hasDailyAward, hasWeeklyAward } = player.get(GDPlayerCrossBattle);
    return type === Daily ? hasDailyAward : hasWeeklyAward;
  }
  protected awardOf(_player: Player, type: EMBattleRankAwardType): Items {
    return [[EMValueItemId.Diamond, type === Daily ? 50 : 300]];
  }
  protected closesAt(player: Player) {
    return player.get(GDCrossBattleActivity).endAt;
  }
}

export const peakArena = new PeakArena();

export default [
  onNewPlayer((player, { peakArena: season = 'running' }) => {
    const { clock } = player.server;
    const info = player.get(GDPlayerCrossBattle);
    player.get(GDPlayer).crossBattle = addressOf(info);
    info.startAt = clock.dayStart() + BEGINS[season] * DAY;
    info.activity = addressOf(nameSeason(player, 1, info.startAt));
    info.score = player.account ? 1000 : 700 + ((player.uid * 211) % 900);
    if (season === 'over') info.hasWeeklyAward = true;
  }),

  onNewDay((player) => {
    const info = player.get(GDPlayerCrossBattle);
    info.battleTicket = Math.max(info.battleTicket, player.server.config.SettingConfig.peakArenaDailyFreeTicketCount);
  }),

  on('begun', (player) => {
    if (player.account) followSeason(player);
  }),

  serve(GDPlayerCrossBattle, {
    RefreshTargets(player) {
      checkSeason(player);
      peakArena.findOpponents(player);
    },

    AttackPlayer(player, { playerId }, response) {
      checkSeason(player);
      peakArena.attack(player, playerId, response);
    },

    Revenge(player, { robbedLogId }, response) {
      checkSeason(player);
      peakArena.takeRevenge(player, robbedLogId, response);
    },

    GetBattleRankAward(player, { rankType }, response) {
      response.awards = peakArena.claim(player, rankType);
    },
  }),
];

function nameSeason(player: Player, roundId: number, startAt: number) {
  return Object.assign(player.get(GDCrossBattleActivity), { roundId, startAt, endAt: startAt + SEASON });
}

/** Its rounds go on until it ends. After a pause comes the next one. */
function followSeason(player: Player) {
  const { clock } = player.server;
  const { roundId, startAt, endAt } = player.get(GDCrossBattleActivity);
  if (isRunning(player)) peakArena.beginRounds(player);
  else if (clock.now() < startAt) clock.at(startAt, () => peakArena.beginRounds(player));
  clock.at(endAt + PAUSE, () => {
    nameSeason(player, roundId + 1, endAt + PAUSE);
    followSeason(player);
  });
}

function isRunning(player: Player) {
  const { startAt, endAt } = player.get(GDCrossBattleActivity);
  const now = player.server.clock.now();
  return startAt <= now && now <= endAt;
}

function checkSeason(player: Player) {
  if (!isRunning(player)) refuse('PEAK_SEASON_OVER');
}
