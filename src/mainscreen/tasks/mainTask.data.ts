import { type ItemCount, table, texts } from '../../app/data';
import { EMFunctionType as Feature } from '../../app/EMFunctionType';
import { howOften } from '../../app/howOften';
import { GEAR_SLOTS } from '../../features/equipment/gear';
import { EMValueItemId as Value } from '../../items/enums';
import { EMGuide } from '../guide/guide.data';

type Words = readonly [chinese: string, english: string];

const count = (things: number, one: string, several = `${one}s`) => `${things} ${things === 1 ? one : several}`;

/** What main tasks can ask for: its words, and the first row of Guide that shows how; 0: none. */
const KINDS = {
  // Where the player stands.
  wear: [(n) => [`穿戴${n}件装备`, `Equip ${count(n, 'piece')} of gear`], EMGuide.OpenBox],
  level: [(n) => [`角色达到${n}级`, `Reach level ${n}`], EMGuide.Adventure],
  boxLevel: [(n) => [`宝箱升到${n}级`, `Upgrade your chest to level ${n}`], EMGuide.BoxLevel],
  stage: [(n) => [`冒险中获胜${n}次`, `Win ${count(n, 'fight')} in Adventure`], EMGuide.Adventure],
  chapter: [
    (n) => [`通关冒险第${n}章，突破${10 * n}级`, `Clear chapter ${n} to lift your level limit`],
    EMGuide.Adventure,
  ],
  chapterReward: [(n) => [`领取第${n}章奖励`, `Claim the reward of chapter ${n}`], EMGuide.ChapterReward],
  companion: [() => ['把宠物拖到出战台上', 'Choose a pet to fight at your side'], EMGuide.Companion],
  mount: [() => ['驯服并骑上坐骑', 'Tame a mount and ride it'], EMGuide.Mounts],

  // What has happened to him, by the events' names.
  openBox: [(n) => [`开启宝箱${n}次`, `Open ${count(n, 'chest')}`], EMGuide.OpenBox],
  catchFish: [(n) => [`钓到${n}条鱼`, `Catch ${count(n, 'fish', 'fish')}`], EMGuide.Fishing],
  hatch: [(n) => [`孵化${n}只宠物`, `Hatch ${count(n, 'pet')}`], EMGuide.Eggs],
  gather: [(n) => [`从领地收获${n}次`, `Gather resources at home ${howOften(n)}`], EMGuide.Home],
  claimGlory: [
    (n) => [`领取骑士手册奖励${n}次`, `Claim ${count(n, 'reward')} under More > Knight Ranks`],
    EMGuide.Journal,
  ],
  fight: [(n) => [`在竞技场挑战${n}次`, `Fight ${howOften(n)} in the Arena`], EMGuide.Arena],
  joinGuild: [() => ['加入骑士团', 'Join a guild'], EMGuide.Guild],
  layGems: [() => ['把宝石拖到图纸上', 'Drag a gem onto your gem board'], EMGuide.Gems],
  beatBoss: [(n) => [`击败${n}个野外首领`, `Defeat ${count(n, 'Wild Boss', 'Wild Bosses')}`], EMGuide.WildBoss],
  feedWings: [(n) => [`升级翅膀${n}次`, `Upgrade your wings ${howOften(n)}`], EMGuide.Wings],
  climb: [(n) => [`在试炼之塔获胜${n}次`, `Win ${count(n, 'fight')} in the Tower of Trials`], EMGuide.Tower],
  drawMythic: [(n) => [`寻找神器${n}次`, `Draw ${count(n, 'artefact')}`], EMGuide.Mythics],
} satisfies Record<string, [words: (target: number) => Words, guide: EMGuide | 0]>;

export type MainTaskKind = keyof typeof KINDS;

declare global {
  interface GameTables {
    /** The quests that every player goes through, one after the other. */
    MainTask: {
      id: number;
      kind: MainTaskKind;
      /** How much of it. */
      targetValue1: number;
      desc: string;
      reward: ItemCount[];
      /** Functions (EMFunctionType) that the player can use from then on. What no row lists is open from the start. */
      unlock: number[];
      /** The first row of Guide that shows how; 0: none. */
      guide: number;
    };
  }
}

/** Chinese and English. */
export const describeTask = (kind: MainTaskKind, target: number): Words => KINDS[kind][0](target);

/** What the bar says instead to somebody who has lost a fight that he can't win yet: with chests, and without. */
export const GET_STRONGER: Words = ['敌人太强？先开宝箱变强', 'Open chests until you can win the fight'];
export const GET_CHESTS: Words = ['敌人太强？先获取更多宝箱', 'Get more chests until you can win the fight'];

/**
 * Most tasks unlock one thing, and the next one is a first success with it. Gear is only recycled once its dust is of
 * use. Experience waits at level 10 for the first chapter, so that its task comes before anybody can get there. Of chests
 * it says how many more than the last such task.
 */
const TASKS: [kind: MainTaskKind, target: number, unlock?: Feature[]][] = [
  ['openBox', 1],
  ['wear', 1],
  ['openBox', 3, [Feature.Map]],
  ['stage', 1, [Feature.Fish, Feature.FishGrid, Feature.Atlas]],
  ['catchFish', 1, [Feature.Wet]],
  ['hatch', 1],
  ['companion', 1],
  // Chests open by themselves once nothing that he needs could be sold with the rest.
  ['wear', GEAR_SLOTS.length, [Feature.BoxEntrus]],
  ['openBox', 10, [Feature.Mount]],
  // Chests grow at home: whoever is beaten by the next monsters may need them.
  ['mount', 1, [Feature.Home]],
  ['stage', 5, [Feature.Active]],
  ['gather', 1, [Feature.Other, Feature.TaskGlory]],
  ['claimGlory', 1, [Feature.Package]],
  ['chapter', 1],
  ['chapterReward', 1, [Feature.Gem, Feature.GemHeCheng]],
  ['layGems', 1, [Feature.ModuleArena, Feature.pvp]],
  ['fight', 2, [Feature.Guild]],
  ['joinGuild', 1, [Feature.NewPlayer]],
  ['openBox', 30],
  ['boxLevel', 2, [Feature.FuBen, Feature.WildBoss]],
  ['beatBoss', 1, [Feature.Wing]],
  ['feedWings', 1, [Feature.Shop]],
  ['openBox', 20, [Feature.Tower]],
  ['climb', 1, [Feature.Mythic]],
  ['drawMythic', 1, [Feature.Enchants, Feature.Resolution]],
  ['stage', 15, [Feature.Turntable]],
  ['gather', 3, [Feature.Trade]],
  ['openBox', 25, [Feature.Hunting]],
  ['stage', 18],
  ['catchFish', 3, [Feature.HolidayIsland]],
  ['chapter', 2, [Feature.WingCrystal]],
  ['fight', 3, [Feature.PeakArena, Feature.PeakArenaBtn]],
  ['level', 17, [Feature.FireWorks]],
  ['beatBoss', 2, [Feature.Helper]],
  ['openBox', 40, [Feature.ActivityInviteFriends]],
  ...[18, 20, 22, 24, 26, 28, 30].flatMap((level): [MainTaskKind, number][] => [
    ['openBox', 10 * level],
    ['level', level],
  ]),
];

/** Few, so that they stay worth having, but whoever has opened all of his can do what the next task asks for. */
const BOXES = 3;
/** The last tasks ask for many: by then his home and the wild bosses bring him chests. */
const MOST_BOXES = 40;

/** Half of what the next task asks for: he has opened some before. */
function boxesFor(next: (typeof TASKS)[number] | undefined) {
  return next?.[0] === 'openBox' ? Math.min(Math.max(BOXES, Math.ceil(next[1] / 2)), MOST_BOXES) : BOXES;
}

/** Chests are counted from the first one on: whoever has opened some before a task asks for them has done a part of it. */
function targetAt(at: number) {
  const [kind, target] = TASKS[at];
  if (kind !== 'openBox') return target;
  return TASKS.slice(0, at + 1).reduce((sum, [one, more]) => sum + (one === kind ? more : 0), 0);
}

/** The task whose row says that it unlocks this. */
const taskOf = (feature: Feature) => 1 + TASKS.findIndex(([, , unlock]) => unlock?.includes(feature));

/** The player learns how to open more boxes than this by themselves. */
const FEW_BOXES = 3;

export default [
  table(
    'MainTask',
    TASKS.map(([kind, target, unlock = []], index) => ({
      id: index + 1,
      kind,
      targetValue1: targetAt(index),
      desc: describeTask(kind, targetAt(index)),
      reward: [
        [Value.Box, boxesFor(TASKS[index + 1])],
        [Value.Exp, 20 + 5 * index],
        [Value.Gold, 200 + 100 * index],
      ],
      unlock,
      guide: kind === 'openBox' && target > FEW_BOXES ? EMGuide.AutomaticBoxes : KINDS[kind][1],
    })),
  ),

  table('Setting', {
    UnlockAide: taskOf(Feature.Helper),
    UnlockFireworks: taskOf(Feature.FireWorks),
  }),

  texts({
    UITask_allDone: ['全部主线任务已完成', 'All tasks complete. Well done!'],
    UITask_claim: ['领取', 'Claim'],
  }),
];
