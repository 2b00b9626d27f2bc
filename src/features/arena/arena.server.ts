import { on, type Player, serve, word } from '../../../server';
import { EMBattleRankAwardType, EMRankType, GDBattleTarget, GDPlayer, GDPlayerBaseInfo } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { type Items, listed } from '../../items/items.server';
import { others } from '../../net/player.server';
import { Arena } from './Arena';
import { peakArena } from './peak/peakArena.server';
import { arenaReward } from './ranking/rankRewards';
import { placeOf } from './ranking/ranks.server';

declare global {
  interface PlayerEvents {
    /** He has attacked somebody, in either arena. */
    fight: [isWon: boolean];
  }
}

/** As many others fill the arena. */
const CROWD = 40;
const { Daily } = EMBattleRankAwardType;

class RobberyArena extends Arena {
  protected readonly ticket = EMValueItemId.Ticket;

  standingOf(player: Player) {
    return player.get(GDPlayerBaseInfo);
  }
  scoreOf(player: Player) {
    return player.get(GDPlayerBaseInfo).battleScore;
  }
  protected setScore(player: Player, score: number) {
    player.get(GDPlayerBaseInfo).battleScore = score;
  }
  protectionOf(player: Player) {
    return player.get(GDPlayerBaseInfo).protectEndAt;
  }
  protect(player: Player, until: number) {
    player.get(GDPlayerBaseInfo).protectEndAt = until;
    player.get(GDBattleTarget).protectEndAt = until;
  }
  protected logOf(player: Player) {
    return player.get(GDPlayer).robbedLog;
  }
  protected targetsOf(player: Player) {
    return player.get(GDPlayer).battleTargets;
  }
  protected crowd(player: Player) {
    return others(player, CROWD);
  }
  protected prize(gold: number): Items {
    return [[EMValueItemId.Gold, gold]];
  }
  protected setAward(player: Player, type: EMBattleRankAwardType, waits: boolean) {
    const info = player.get(GDPlayerBaseInfo);
    if (type === Daily) info.pendingDailyBattleRankAward = waits;
    else info.pendingWeeklyBattleRankAward = waits;
  }
  hasAward(player: Player, type: EMBattleRankAwardType) {
    const { pendingDailyBattleRankAward, pendingWeeklyBattleRankAward } = player.get(GDPlayerBaseInfo);
    return type === Daily ? pendingDailyBattleRankAward : pendingWeeklyBattleRankAward;
  }
  protected awardOf(player: Player, type: EMBattleRankAwardType): Items {
    const { ArenaDailyRankRewardConfigList: daily, ArenaRankRewardConfigList: weekly } = player.server.config;
    const place = placeOf(player, EMRankType.Score);
    const row = arenaReward(type === Daily ? daily : weekly, place < 0 ? -1 : place + 1);
    return row ? listed(row.reward, row.rewardCount) : [];
  }
  protected closesAt() {
    return Number.POSITIVE_INFINITY;
  }
}

export const robberyArena = new RobberyArena();

export default [
  on('begun', (player) => {
    const info = player.get(GDPlayerBaseInfo);
    if (player.account) robberyArena.beginRounds(player);
    else info.battleScore = 880 + 8 * info.level + ((player.uid * 37) % 100);
  }),

  serve(GDPlayer, {
    RefreshPvpTargets(player) {
      robberyArena.findOpponents(player, [[EMValueItemId.Gold, player.server.config.SettingConfig.costForNewRivals]]);
    },

    AttackPlayer(player, { playerId }, response) {
      robberyArena.attack(player, playerId, response);
    },

    Revenge(player, { robbedLogId }, response) {
      robberyArena.takeRevenge(player, robbedLogId, response);
    },

    GetBattleRankAward(player, { rankType }, response) {
      response.awards = robberyArena.claim(player, rankType);
    },
  }),

  word('rob', 'somebody robs every player, in both arenas', ({ players }) => {
    const robbed = players.filter(({ account }) => account);
    for (const player of robbed) for (const arena of [robberyArena, peakArena]) arena.raid(player, true);
    return `${robbed.length} robbed.`;
  }),
];
