import { numbered, table } from '../../app/data';
import { EMValueItemId } from '../../items/enums';
import { monster } from './monster';
import { MONSTER_LOOKS } from './monsterLooks';

const CHAPTERS = 20;
export const STAGES_PER_CHAPTER = 10;
const LOOKS = Object.keys(MONSTER_LOOKS);
/**
 * The last stage of a chapter is held by somebody stronger, who strikes critically now and then. Few beat the first one
 * at once: who loses opens more boxes and comes back.
 */
const LEADER = { hp: 1.35, attack: 6, crit: 0.1 };

const isLast = (stage: number) => stage % STAGES_PER_CHAPTER === 0;

/** Each chapter brings one more kind of monster. */
function lookOf(stage: number, place: number) {
  const chapter = Math.floor((stage - 1) / STAGES_PER_CHAPTER);
  return LOOKS[(chapter + (isLast(stage) ? 1 : (stage + place) % 3)) % LOOKS.length];
}

function monstersOf(stage: number) {
  const leader = monster(10 * stage, lookOf(stage, 0), stage);
  if (isLast(stage)) {
    const hp = Math.round(leader.hp * LEADER.hp);
    Object.assign(leader, { hp, atk: leader.atk * LEADER.attack, crit: LEADER.crit });
  }
  return [leader, monster(10 * stage + 1, lookOf(stage, 1), stage, { hp: 100 + 22 * stage })];
}

export default [
  table('Monster', numbered(1, CHAPTERS * STAGES_PER_CHAPTER, monstersOf).flat()),
  // The stages of all chapters in their order: 1 to 10 are the first chapter's.
  table(
    'MonsterGroup',
    numbered(1, CHAPTERS * STAGES_PER_CHAPTER, (stage) => ({
      id: stage,
      mosters: [10 * stage, 10 * stage + 1],
      pos: [2, 4],
      reward: [EMValueItemId.Exp, EMValueItemId.Gold, ...(isLast(stage) ? [EMValueItemId.Diamond] : [])],
      rewardCount: [10 + 4 * stage, 100 + 20 * stage, ...(isLast(stage) ? [50] : [])],
    })),
  ),
];
