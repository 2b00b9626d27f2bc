import { EMEquipSlot } from '../../items/items.records';
import { GDPlayer, GDUserInfo } from '../../net/player.records';
import { addRequests, address, boolean, enumeration, int32, map, message, record, text } from '../../net/records';

/** The sides of a battle. The left one started it. */
export const EMBattleTeamSide = enumeration({ Unknown: 0, Left: 1, Right: 2 });

/** One fighter. A player unless it is a monster or a pet. */
export const GDBattleCharacter = record({
  id: [0, text],
  isMonster: boolean,
  monsterTemplateId: int32, // row of MonsterConfig
  playerUserInfo: address(GDUserInfo),
  playerId: text,
  hpMax: int32, // at the start of the battle
  playerEquipTemplateIds: map(EMEquipSlot, int32), // rows of ItemConfig
  /** 0 to 5. Even: in front; odd: behind. 0 and 1 are the upper row. */
  pos: int32,
  isPet: boolean,
  petTemplateId: int32, // row of PetConfig
});

export const GDBattleTeam = record({
  characters: map(int32, text), // ids by position, without gaps; 0 is the leader
});

// ---- The first kind of steps: who strikes whom, and what comes of it

export const EMBattleActionType = enumeration({
  Attack: 1,
  Stunned: 2,
  ReduceEffect: 3,
  Behead: 4,
  MythicHourglass: 506,
  MythicScarecrow: 508,
  MythicViciousContract: 515,
});

export const GDBattleAction = record({
  index: int32,
  source: text, // who acts
  target: text,
  type: EMBattleActionType,
  damage: int32,
  isStun: boolean,
  isDodge: boolean,
  suck: int32, // what the acting fighter heals by
  isCrit: boolean,
  isCombo: boolean, // one more blow right after the last
  isBack: boolean, // strikes back, from where he stands
  effectHp: int32, // healed by an effect
  atkIncreased: int32,
});

// ---- The second kind: a script of small steps

export const EMBattleActionType2 = enumeration({
  End: 0,
  NewRound: 1,
  Skill: 2,
  BuffAttach: 3,
  BuffDetach: 4,
  BuffTrigger: 5,
  Effect: 6,
  DamageHeal: 7,
  Dead: 9,
  Reborn: 10,
});

export const GDBattleActionNewRound = record({ roundId: int32 });

export const GDBattleActionSkill = record({ skillTemplateId: int32, sourceId: text });

export const GDBattleActionBuffAttach = record({
  buffId: text, // of this one buff; later steps name it
  buffTemplateId: int32, // row of BuffConfig
  characterId: text,
  rounds: int32, // 0: until it is taken away
});

export const GDBattleActionBuffDetach = record({ buffId: text });

export const GDBattleActionBuffTrigger = record({ buffId: text });

export const GDBattleActionEffect = record({
  effectTemplateId: int32, // row of EffectConfig
  targetIds: map(int32, text), // the first one decides the place
});

/** What happens to one fighter. Of the flags, the first in this order counts: heal, dodge, violence, crit. */
export const GDBattleActionDamageHeal = record({
  characterId: text,
  damageValue: int32,
  newHp: int32,
  isHeal: boolean,
  isDodge: boolean,
  isViolence: boolean,
  isCrit: boolean,
});

export const GDBattleActionDead = record({ characterId: text });

export const GDBattleActionReborn = record({ characterId: text });

/** Carries the one info that belongs to its type. */
export const GDBattleAction2 = record({
  index: int32,
  type: [4, EMBattleActionType2],
  newRoundInfo: [10, GDBattleActionNewRound],
  skillInfo: GDBattleActionSkill,
  buffAttachInfo: GDBattleActionBuffAttach,
  buffDetachInfo: GDBattleActionBuffDetach,
  buffTriggerInfo: GDBattleActionBuffTrigger,
  effectInfo: GDBattleActionEffect,
  damageHealInfo: GDBattleActionDamageHeal,
  deadInfo: GDBattleActionDead,
  rebornInfo: GDBattleActionReborn,
});

/** A battle that the server has fought, to be played back. */
export const GDBattleReport = record({
  characters: map(text, GDBattleCharacter),
  teams: map(EMBattleTeamSide, GDBattleTeam),
  actions: map(int32, GDBattleAction), // by their order
  winner: EMBattleTeamSide,
  actions2: map(int32, GDBattleAction2), // by their order
  reportId: text,
});

// ---- Terms of the server's rules, which reports don't carry

/** How a buff goes together with one that is there already. */
export const EMBattleBuffOverlayMode = enumeration({
  Override: 0,
  Extend: 1,
  Independent: 2,
  OverrideSameSource: 3,
  ExtendSameSource: 4,
});

export const EMBattleEffectType = enumeration({
  NormalDamage: 1,
  EffectDamage: 2,
  Heal: 3,
  AttachBuff: 4,
  TriggerByWeight: 5,
  TriggerByProbability: 6,
  Reborn: 7,
  RemoveBuff: 8,
  TriggerBuff: 9,
  RemoveBuffGroup: 10,
  TriggerBuffGroup: 11,
});

/** 1xx: among the enemies, 2xx: on the own side, 3xx: among all, 4xx: whom an earlier effect or buff meant. */
export const EMBattleTargetSelector = enumeration({
  EnemyNormal: 101,
  EnemyNormanBackFirst: 102,
  EnemyAll: 103,
  EnemyAllFront: 104,
  EnemyAllBack: 105,
  EnemyRandom: 106,
  EnemyNormalNearby: 107,
  Self: 201,
  AllyAll: 202,
  AllyAllWithoutSelf: 203,
  AllyRandom: 204,
  AllyRandomWithoutSelf: 205,
  AllyAllSameRow: 206,
  AllyAllFront: 207,
  AllyAllBack: 208,
  AllyAllSameColumn: 209,
  AllyAllSameColumnWithoutSelf: 210,
  All: 301,
  AllWithoutSelf: 302,
  AllRandom: 303,
  AllRandomWithoutSelf: 304,
  SourceEffectTarget: 401,
  SourceEffectSource: 402,
  SourceEffectSourceBack: 403,
  BuffSource: 404,
  MainEffectTarget: 405,
});

// ---- Stored reports

/** Where the report of a stored battle can be downloaded. */
export const ReqGetBattleReportInfo = message({ playerId: text, reportId: text });
export const RespGetBattleReportInfo = message({
  reportUrl: text, // below the address of battle reports
});

addRequests(GDPlayer, { GetBattleReportInfo: [ReqGetBattleReportInfo, RespGetBattleReportInfo] });
