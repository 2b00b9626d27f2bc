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
/** Days from the player's first one to the season's first and last. */
const SEASONS = { before: [1, 8], running: [-2, 5], over: [-7, 0] } as const;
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
}

export const peakArena = new PeakArena();

export default [
  onNewPlayer((player, { peakArena: season = 'running' }) => {
    const { clock } = player.server;
    const info = player.get(GDPlayerCrossBattle);
    player.get(GDPlayer).crossBattle = addressOf(info);
    const [first, last] = SEASONS[season].map((days) => clock.dayStart() + days * DAY);
    const activity = Object.assign(player.get(GDCrossBattleActivity), { roundId: 1, startAt: first, endAt: last });
    info.activity = addressOf(activity);
    info.startAt = first;
    info.score = player.account ? 1000 : 700 + ((player.uid * 211) % 900);
    if (season === 'over') info.hasWeeklyAward = true;
  }),

  onNewDay((player) => {
    const info = player.get(GDPlayerCrossBattle);
    info.battleTicket = Math.max(info.battleTicket, player.server.config.SettingConfig.peakArenaDailyFreeTicketCount);
  }),

  on('begun', (player) => {
    if (player.account && isRunning(player)) peakArena.beginRounds(player);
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
      const diamonds = rankType === Daily ? 50 : 300;
      response.awards = peakArena.claim(player, rankType, [[EMValueItemId.Diamond, diamonds]]);
    },
  }),
];

function isRunning(player: Player) {
  const { startAt, endAt } = player.get(GDCrossBattleActivity);
  const now = player.server.clock.now();
  return startAt <= now && now <= endAt;
}

function checkSeason(player: Player) {
  if (!isRunning(player)) refuse('PEAK_SEASON_OVER');
}
