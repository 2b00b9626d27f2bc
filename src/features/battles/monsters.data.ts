import { numbered, table } from '../../app/data';
import { EMValueItemId } from '../../items/enums';
import { monster } from './monster';
import { MONSTER_LOOKS } from './monsterLooks';

const CHAPTERS = 20;
export const STAGES_PER_CHAPTER = 10;
const LOOKS = Object.keys(MONSTER_LOOKS);
/** Beside their attack, the health and the armour of players. */
const HEALTH = 6.9;
const ARMOUR = 0.55;
/** The last stage of a chapter is held by somebody who strikes critically now and then. */
const LEADERS_CRIT = 0.1;

const isLast = (stage: number) => stage % STAGES_PER_CHAPTER === 0;

/** Each chapter brings one more kind of monster. */
function lookOf(stage: number, place: number) {
  const chapter = Math.floor((stage - 1) / STAGES_PER_CHAPTER);
  return LOOKS[(chapter + (isLast(stage) ? 1 : (stage + place) % 3)) % LOOKS.length];
}

/** The attack of somebody who comes to this stage in the usual way. The first stages are met between a few chests. */
const usualAttack = (stage: number) => Math.min(25 + 35 * stage, 225 + 7 * stage + stage ** 2 / 4);

/**
 * How many times stronger he is than the monsters: less from stage to stage. Few beat a chapter's last one at once: who
 * loses opens more chests and comes back.
 */
const usualEdge = (stage: number) => (isLast(stage) ? 1.1 : 4 - (stage % STAGES_PER_CHAPTER) / 4);

/** Two monsters, who fall to three of his blows. */
function monstersOf(stage: number) {
  const attack = usualAttack(stage);
  const strength = {
    atk: Math.round(attack * (ARMOUR + HEALTH / 6 / usualEdge(stage))),
    def: Math.round(attack / 5),
    crit: isLast(stage) ? LEADERS_CRIT : 0,
  };
  const [leader, mate] = [10 * stage, 10 * stage + 1];
  // The first ones are met by somebody who has opened three chests.
  if (stage === 1) return [monster(leader, lookOf(stage, 0), stage), monster(mate, lookOf(stage, 1), stage)];
  return [
    monster(leader, lookOf(stage, 0), stage, { ...strength, hp: Math.round(1.44 * attack) }),
    monster(mate, lookOf(stage, 1), stage, { ...strength, hp: Math.round(0.96 * attack), crit: 0 }),
  ];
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
