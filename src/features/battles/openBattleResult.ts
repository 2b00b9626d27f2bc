import type { Row } from '../../app/data';
import type { GameApplication } from '../../game/GameApplication';
import { EMBattleTeamSide, type GDAward, type GDBattleReport } from '../../generated/records';
import { EMBattleType } from './EMBattleType';

export type Awards = ReadonlyMap<number, GDAward>;

/** Scores after a fight against another player: the answer to an attack or a revenge. */
export interface PvpScores {
  battleScore: number;
  gotBattleScore: number;
  enemyBattleScore: number;
  enemyGotBattleScore: number;
}

/** What the result of a fight against the guild's boss shows. */
export interface GuildBossResult {
  award: Awards;
  winner: EMBattleTeamSide;
  accackDamage: number;
  /** The level that the boss has come to. */
  guildBossData: Row<'GuildBoss'> | undefined;
  clonePaenl: () => void;
}

interface FoughtBattle {
  type: EMBattleType;
  report: GDBattleReport;
  awards: Awards;
  pvpRespRevenge: PvpScores | null;
  /** Dealt to the guild's boss. */
  damage: number;
  /** What belongs to the fireworks festival is shown apart from the other awards. */
  splitsGoods: boolean;
  closePanel: () => void;
}

/** Opens the result panel that belongs to the type of a battle, over its playback. */
export function openBattleResult(game: GameApplication, battle: FoughtBattle) {
  const { type, report, awards, pvpRespRevenge, damage, splitsGoods, closePanel } = battle;
  const { battleManager, guiManager, staticConfig } = game;
  const { winner } = report;
  const goods = splitsGoods ? game.actFireworksManager.splitFireworksGoods(awards) : undefined;
  const award = goods?.otherList ?? awards;
  if (type === EMBattleType.Pvp) {
    const data = { gdBattleReport: report, respRevenge: pvpRespRevenge, award, winner, closePanel };
    guiManager.pushPanel('UIBattlePVPResult', data);
  } else if (type === EMBattleType.GuildBoos && battleManager.openGuildBossResult) {
    const level = (id: number) => staticConfig.getGuildBossConfigById(id);
    battleManager.openGuildBossResult({
      award,
      winner: EMBattleTeamSide.Left,
      accackDamage: damage,
      guildBossData: level(awards.size + 1) ?? level(awards.size),
      clonePaenl: closePanel,
    });
  } else guiManager.pushPanel('UIBattlePVEResult', { award, winner, closePanel });
  if (goods?.fireworksList.size) game.showRewardManager.showUIShowGetItems(goods.fireworksList);
}
