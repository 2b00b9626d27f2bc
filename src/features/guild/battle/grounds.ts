import type { UIText } from '../../../app/UIText';
import { EMGuildBattleCampType as Camp, EMGuildBattleSlotType as Type } from '../../../generated/records';
import { GBMapBottomPbState as Work } from './GBMapBottomPbState';
import { GBMapCellPbState as Look } from './GBMapCellPbState';
import { GBMapGroundState as State } from './GBMapGroundState';

type Text = keyof typeof UIText;

/** What moves on a ground. */
export interface GroundAnimation {
  stata: Look;
  /** The first one plays. */
  aniStrs: string[];
  loop: boolean;
}

/** What the player does with a ground, by the name of the bar's method. */
export type Deed =
  | 'doExplore'
  | 'doCancelExplore'
  | 'doCollection'
  | 'doCancelCollection'
  | 'doAtkCollectingRes'
  | 'doAtkPointMonster'
  | 'doAtkPointPlayer'
  | 'doTakePoint'
  | 'doLeavePoint'
  | 'doLookBuilding'
  | 'doAtkEnemy'
  | 'doRepairBuilding'
  | 'doCancelRepairBuilding'
  | 'doDestroyBuilding'
  | 'doCancelAtkBuilding';

/** Energy that a deed takes, by its column in the ground's table. */
export type Cost =
  | 'activeCostEnergy'
  | 'lootCostEnergy'
  | 'attackCostEnergy'
  | 'rescueCostEnergy'
  | 'repairCostEnergy'
  | 'brokenCostEnergy';

/** What a ground in some state means: map, bar, panels and the local server go by it. */
interface Ground {
  /** What goes on there, and its colour. Resources add what is left of them. */
  status?: readonly [text: Text, colour: string];
  /** The one thing to do there, and the button for it, */
  action?: { deed: Deed; text: Text; img: string; cost?: Cost };
  /** or why there is nothing to do. */
  hindrance?: Text;
  /** Gathering and flags differ from ground to ground. */
  motion?: GroundAnimation | 'gathering' | 'flag';
}

const NEUTRAL = '#FFEAEA';
const GOOD = '#00DE19';
export const ALARM = '#D80000';

const wild = ['GBMapBottom_state_ysjd', NEUTRAL] as const;
const held = ['GBMapBottom_state_bzjd', NEUTRAL] as const;
const sound = ['GBMapBottom_state_zczt', GOOD] as const;
const ruined = ['GBMapBottom_state_jzbph', NEUTRAL] as const;
const attacked = ['GBMapBottom_state_jzbgj', ALARM] as const;
const left = ['GBMapBottom_state_sy', GOOD] as const;

const goOn = (stata: Look, name: string): GroundAnimation => ({ stata, aniStrs: [name], loop: true });
const exploring = goOn(Look.explore, 'stand');
const ruins = goOn(Look.damaged, 'break_stand');
const wrecking = goOn(Look.beDestory, 'break');
const repairing = goOn(Look.repair, 'repairing');

const stop = (deed: Deed) => ({ deed, text: 'GBMapBottom_btn_stop', img: 'ui_btn_grey' }) as const;
const attack = (deed: Deed, cost?: Cost) =>
  ({ deed, text: 'GBMapBottom_btn_attack', img: 'ui_btn_red', cost }) as const;
const gather = {
  deed: 'doCollection',
  text: 'GBMapBottom_btn_collect',
  img: 'ui_btn_gold',
  cost: 'lootCostEnergy',
} as const;

export const GROUNDS: Record<State, Ground> = {
  [State.none]: {},
  [State.empty]: {},

  // ---- Fog
  [State.fogFar]: {},
  [State.fogNormal]: {
    action: {
      deed: 'doExplore',
      text: 'GBMapBottom_btn_explore',
      img: 'ui_btn_gold',
      cost: 'activeCostEnergy',
    },
  },
  [State.fogUnlockingBySelf]: {
    action: stop('doCancelExplore'),
    motion: exploring,
  },
  [State.fogUnlockingByOther]: {
    hindrance: 'GBMapBottom_no_exploring',
    motion: exploring,
  },

  // ---- Strongholds
  [State.strongholdOwnMonster]: {
    status: wild,
    action: attack('doAtkPointMonster', 'attackCostEnergy'),
  },
  [State.strongholdEmpty]: {
    status: wild,
    hindrance: 'GBMapBottom_no_empty',
  },
  [State.strongholdOwnSelf]: {
    status: held,
    action: { deed: 'doLeavePoint', text: 'GBMapBottom_btn_leave', img: 'ui_btn_grey' },
    motion: 'flag',
  },
  [State.strongholdOwnGuild]: {
    status: held,
    action: { deed: 'doTakePoint', text: 'GBMapBottom_btn_take', img: 'ui_btn_blue' },
    motion: 'flag',
  },
  [State.strongholdOwnOtherGuild]: {
    status: held,
    action: attack('doAtkPointPlayer', 'attackCostEnergy'),
    motion: 'flag',
  },
  // Else it is what it is without the protection.
  [State.strongholdAtkProtect]: {
    hindrance: 'GBMapBottom_no_protected',
    motion: goOn(Look.attackProtect, 'stand'),
  },

  // ---- Own buildings
  [State.buildNormal]: {
    status: sound,
    action: { deed: 'doLookBuilding', text: 'GBMapBottom_btn_look', img: 'ui_btn_blue' },
  },
  [State.buildBeBreaking]: {
    status: attacked,
    action: { deed: 'doAtkEnemy', text: 'GBMapBottom_btn_drive', img: 'ui_btn_red', cost: 'rescueCostEnergy' },
    motion: wrecking,
  },
  [State.buildBroken]: {
    status: ruined,
    action: {
      deed: 'doRepairBuilding',
      text: 'GBMapBottom_btn_repair',
      img: 'ui_btn_green',
      cost: 'repairCostEnergy',
    },
    motion: ruins,
  },
  [State.buildRepairingBySelf]: {
    status: ruined,
    action: stop('doCancelRepairBuilding'),
    motion: repairing,
  },
  [State.buildRepairingByGuild]: {
    status: ruined,
    hindrance: 'GBMapBottom_no_repairing',
    motion: repairing,
  },

  // ---- Others' buildings
  [State.otherBuildNormal]: {
    status: sound,
    action: {
      deed: 'doDestroyBuilding',
      text: 'GBMapBottom_btn_destroy',
      img: 'ui_btn_red',
      cost: 'brokenCostEnergy',
    },
  },
  [State.otherBuildBeBreakingBySelf]: {
    status: attacked,
    action: stop('doCancelAtkBuilding'),
    motion: wrecking,
  },
  [State.otherBuildBeBreakingByGuild]: {
    status: attacked,
    hindrance: 'GBMapBottom_no_breaking',
    motion: wrecking,
  },
  [State.otherBuildBeBreakingByOtherGuild]: {
    status: attacked,
    hindrance: 'GBMapBottom_no_breaking',
    motion: wrecking,
  },
  [State.otherBuildBroken]: {
    status: ruined,
    hindrance: 'GBMapBottom_no_broken',
    motion: ruins,
  },
  [State.otherBuildRepairing]: {
    status: ruined,
    hindrance: 'GBMapBottom_no_repairing',
    motion: repairing,
  },
  [State.otherBuildEmpty]: {},

  // ---- Resources
  [State.resNormal]: { status: left, action: gather },
  [State.resOwnSelf]: { status: left, action: gather },
  [State.resOwnMyGuild]: { status: left, action: gather },
  [State.resEmpty]: {},
  [State.resOwnNone]: {
    status: left,
    hindrance: 'GBMapBottom_no_stronghold',
  },
  [State.resOwnMonter]: {
    status: left,
    hindrance: 'GBMapBottom_no_monsters',
  },
  [State.resOwnOtherGuild]: {
    status: left,
    hindrance: 'GBMapBottom_no_stronghold',
  },
  [State.resCollectingBySelf]: {
    status: left,
    action: stop('doCancelCollection'),
    motion: 'gathering',
  },
  [State.resCollectingByGuildSlef]: {
    hindrance: 'GBMapBottom_no_collecting',
    motion: 'gathering',
  },
  [State.resCollectingByOther]: {
    status: left,
    action: attack('doAtkCollectingRes'),
    motion: 'gathering',
  },
};

const GATHERING: Partial<Record<Type, GroundAnimation>> = {
  [Type.Land]: goOn(Look.collectReap, 'stand'),
  [Type.Tree]: goOn(Look.collectLumb, 'come'),
  [Type.Ore]: goOn(Look.collectMinming, 'come'),
  [Type.River]: { stata: Look.collectFish, aniStrs: ['stand', 'over', 'stand'], loop: true },
};

const LOOKS: Record<Work, Look> = {
  [Work.none]: Look.none,
  [Work.explore]: Look.explore,
  [Work.collect]: Look.none,
  [Work.beDestory]: Look.beDestory,
  [Work.repair]: Look.repair,
  [Work.attackProtect]: Look.attackProtect,
};

/** How work looks on a ground of this kind. */
export function workLook(work: Work, type: Type | undefined): Look {
  return work === Work.collect ? ((type && GATHERING[type]?.stata) ?? Look.none) : LOOKS[work];
}

/** What moves on a ground of this kind, in this camp. */
export function motionOn(state: State, type: Type | undefined, camp: Camp): GroundAnimation | null {
  const { motion } = GROUNDS[state];
  if (motion === 'gathering') return (type && GATHERING[type]) ?? null;
  if (motion !== 'flag') return motion ?? null;
  const isGuild = camp >= Camp.One && camp <= Camp.Four;
  return isGuild ? { stata: Look.battleFlag, aniStrs: [`come${camp}`], loop: false } : null;
}
