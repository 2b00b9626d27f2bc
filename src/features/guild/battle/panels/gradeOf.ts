import type { GameApplication } from '../../../../game/GameApplication';

/** What a guild with this score is; undefined without a table. */
export function gradeOf({ gbManager, staticConfig }: GameApplication, score: number) {
  return staticConfig.getGuildBattleRewardConfigById(gbManager.getLvbyScore(score));
}
