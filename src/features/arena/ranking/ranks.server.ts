import { addressOf, type Player, refuse, serve } from '../../../../server';
import {
  EMRankType,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPlayerCrossBattle,
  GDRankPlayer,
  GDUserInfo,
} from '../../../generated/records';
import { others } from '../../../net/player.server';
import { peakArena } from '../peak/peakArena.server';

/** As many others fill each ranking. */
const CROWD = 40;

/**
 * What each ranking counts: a field of `GDRankPlayer`, which the feature that it belongs to keeps up to date. Who has 0
 * has no place.
 */
const COUNTED: Partial<
  Record<EMRankType, 'level' | 'score' | 'rogueTowerLayer' | 'crossBattleScore' | 'turntableBossScore'>
> = {
  [EMRankType.Level]: 'level',
  [EMRankType.Score]: 'score',
  [EMRankType.RogueTower]: 'rogueTowerLayer',
  [EMRankType.CrossBattle]: 'crossBattleScore',
  [EMRankType.TurntableBoss]: 'turntableBossScore',
};

export default [
  serve(GDPlayer, {
    GetRank(player, { rankType, count, start }, response) {
      const ranking = rankingOf(player, rankType);
      const page = ranking.slice(start, start + count);
      response.players = new Map(page.map((ranked, index) => [start + index, addressOf(ranked)]));
      const { place, percent } = standingOf(player, rankType);
      response.selfRank = place < 0 && rankType === EMRankType.Score ? 0 : place;
      response.percent = percent;
      response.battleRoundEndAt = player.get(GDPlayerBaseInfo).dailyBattleRoundEndAt;
    },

    GetSelfRank(player, { rankType }, response) {
      const { place, percent } = standingOf(player, rankType);
      response.selfRank = place;
      response.percent = percent;
    },
  }),
];

/** From 0; -1 without one. */
export function placeOf(player: Player, type: EMRankType): number {
  return standingOf(player, type).place;
}

/** His place, and among the first how many percent he is; 0 without a place. */
export function standingOf(player: Player, type: EMRankType) {
  const ranking = rankingOf(player, type);
  const place = ranking.indexOf(player.get(GDRankPlayer));
  return { place, percent: place < 0 ? 0 : Math.ceil((100 * (place + 1)) / ranking.length) };
}

function rankingOf(player: Player, type: EMRankType): GDRankPlayer[] {
  const counted = COUNTED[type] ?? refuse('NOT_READY');
  const rivals = type === EMRankType.CrossBattle ? peakArena.crowd(player) : others(player, CROWD);
  return [player, ...rivals]
    .map(rankPlayerOf)
    .filter((ranked) => ranked[counted] > 0)
    .sort((a, b) => b[counted] - a[counted]);
}

/** How rankings name a player. */
export function rankPlayerOf(player: Player): GDRankPlayer {
  const { battleScore: score, level } = player.get(GDPlayerBaseInfo);
  const { score: crossBattleScore } = player.get(GDPlayerCrossBattle);
  const userInfo = addressOf(player.get(GDUserInfo));
  return Object.assign(player.get(GDRankPlayer), { userInfo, level, score, crossBattleScore });
}
