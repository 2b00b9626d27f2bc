import { errors, table, texts } from '../../app/data';
import type { MonsterAttributes } from '../../items/attributes/attributeSummaries';

declare global {
  interface GameTables {
    Monster: MonsterAttributes & {
      id: number;
      name: string;
      icon: string;
      /** Its figure in the hunting game: monster01 or monster02. */
      model: string;
      /** In the treasure hunt it fights as this pet; 0: as itself. */
      petId: number;
      // Pictures of what it wears.
      weapon: string;
      shield: string;
      head: string;
      leg: string;
      arm: string;
      body: string;
      /** First part of the names of its mount's pictures. */
      horse: string;
    };
    /** Who stands together: a stage of a chapter, for instance. */
    MonsterGroup: {
      id: number;
      mosters: number[];
      /** Where each of them stands, 0 to 5. */
      pos: number[];
      /** Items for beating them. */
      reward: number[];
      rewardCount: number[];
    };
    Buff: {
      id: number;
      /** Picture in the pets' bundle; empty: none is shown. */
      icon: string;
      /** Effect on the figure while it lasts; empty: none. */
      ani: string;
      /** What the figure does while it lasts; empty: what it always does. */
      action: string;
    };
    Effect: {
      id: number;
      /** Effect over the whole screen; empty: none. */
      effectScreen: string;
      /** Effect on the first target. */
      effectTarget: string;
    };
    /** Levels of the guild's boss: the damage that completes each. */
    GuildBoss: {
      id: number;
      damage: number;
      /** What it brings; the operator's table may lack these. */
      reward?: number[];
      rewardCount?: number[];
    };
  }
}

/** Rows of Buff. */
export enum BattleBuff {
  Stun = 1,
  Burn = 2,
  Power = 3,
  Guard = 4,
}

/** Rows of Effect. */
export enum BattleEffect {
  Slash = 1,
  Thunder = 2,
}

export default [
  table('Buff', { ani: '', action: '' }, [
    { id: BattleBuff.Stun, icon: 'buff_stun', ani: 'se_stun', action: 'stun' },
    { id: BattleBuff.Burn, icon: 'buff_burn', ani: 'burn' },
    { id: BattleBuff.Power, icon: 'buff_power' },
    { id: BattleBuff.Guard, icon: 'buff_guard', ani: 'se_guard' },
  ]),

  table('Effect', { effectScreen: '', effectTarget: '' }, [
    { id: BattleEffect.Slash, effectScreen: 'se_slash' },
    { id: BattleEffect.Thunder, effectTarget: 'se_thunder' },
  ]),

  table('GuildBoss', []),

  errors({ BATTLE_REPORT_NOT_EXISTS: ['战报已过期', 'This replay is no longer available'] }),

  texts({
    clickJumpBattle: ['点击跳过战斗', 'Tap to skip the fight'],
    UIBattle_round: ['第{0}回合', 'Round {0}'],
    UIBattle_replay: ['回放', 'Replay'],
    // The text log.
    UIBattle_you: ['你', 'You'],
    UIBattle_youWon: ['你胜利了', 'You won'],
    UIBattle_youLost: ['你失败了', 'You lost'],
    UIBattle_levelUp: ['你升级了，当前等级 lv.', 'Level up! You are now level '],
    UIBattle_logAct: ['{0}攻击{1}', '{0} attacks {1}'],
    UIBattle_logDodge: ['被躲开了', 'dodged'],
    UIBattle_logDamage: ['造成{0}点伤害', '{0} damage'],
    UIBattle_logHeal: ['恢复{0}点生命', '{0} healed'],
    UIBattle_logComma: ['，', ', '],
    UIBattle_logResult: ['对战结果', 'Result'],
    UIBattle_logRound: ['第 {0} 回合', 'Round {0}'],
  }),
];
