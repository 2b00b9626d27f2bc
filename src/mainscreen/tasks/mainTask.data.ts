import { type ItemCount, table, texts } from '../../app/data';
import { EMFunctionType as Feature } from '../../app/EMFunctionType';
import { EMValueItemId as Value } from '../../items/enums';
import { EMGuide } from '../guide/guide.data';

/** What a main task asks for. */
export type MainTaskKind = 'openBox' | 'wear' | 'level' | 'boxLevel' | 'chapter';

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
export function describeTask(kind: MainTaskKind, target: number): readonly [string, string] {
  const s = target === 1 ? '' : 's';
  return {
    openBox: [`开启宝箱${target}次`, `Open ${target} chest${s}`],
    wear: [`穿戴${target}件装备`, `Wear ${target} piece${s} of equipment`],
    level: [`角色达到${target}级`, `Reach level ${target}`],
    boxLevel: [`宝箱升到${target}级`, `Raise your chest to level ${target}`],
    chapter: [`通关冒险第${target}章`, `Clear chapter ${target}`],
  }[kind] as [string, string];
}

const TASKS: [kind: MainTaskKind, target: number, unlock?: Feature[]][] = [
  ['openBox', 1],
  ['wear', 1],
  ['openBox', 5, [Feature.Map]],
  ['wear', 4, [Feature.Package]],
  ['openBox', 10, [Feature.BoxEntrus]],
  ['level', 3, [Feature.Resolution, Feature.Other, Feature.Shop]],
  ['openBox', 15, [Feature.Fish, Feature.FishGrid]],
  ['wear', 8, [Feature.ModuleArena, Feature.pvp]],
  ['level', 4, [Feature.Home]],
  ['openBox', 20, [Feature.Guild]],
  ['boxLevel', 2, [Feature.TaskGlory]],
  ['level', 5, [Feature.FuBen, Feature.WildBoss]],
  ['openBox', 30, [Feature.Gem, Feature.GemHeCheng]],
  ['wear', 12, [Feature.Wing]],
  ['level', 6, [Feature.Wet]],
  ['openBox', 40, [Feature.Tower]],
  ['level', 7, [Feature.Mount]],
  ['openBox', 50, [Feature.Turntable]],
  ['boxLevel', 3, [Feature.Enchants]],
  ['level', 8, [Feature.Mythic]],
  ['openBox', 60, [Feature.Trade]],
  ['openBox', 70, [Feature.Hunting]],
  ['level', 9, [Feature.Atlas]],
  ['openBox', 80, [Feature.HolidayIsland]],
  ['boxLevel', 4, [Feature.WingCrystal]],
  ['chapter', 1],
  ['chapter', 2],
  ['boxLevel', 5],
  ['openBox', 120, [Feature.PeakArena, Feature.PeakArenaBtn]],
  // The fireworks festival.
  ['level', 10],
  ...[12, 14, 16, 18, 20, 22, 24, 26, 28, 30].flatMap((level): [MainTaskKind, number][] => [
    ['openBox', 10 * level],
    ['level', level],
  ]),
];

const GUIDES: Record<MainTaskKind, EMGuide> = {
  openBox: EMGuide.OpenBox,
  wear: EMGuide.OpenBox,
  boxLevel: EMGuide.BoxLevel,
  level: EMGuide.Adventure,
  chapter: EMGuide.Adventure,
};
/** The player learns how to open more boxes than this by themselves. */
const FEW_BOXES = 10;

export default [
  table(
    'MainTask',
    TASKS.map(([kind, target, unlock = []], index) => ({
      id: index + 1,
      kind,
      targetValue1: target,
      desc: describeTask(kind, target),
      reward: [
        [Value.Box, 10 + 2 * index],
        [Value.Exp, 20 + 15 * index],
        [Value.Gold, 200 + 100 * index],
      ],
      unlock,
      guide: kind === 'openBox' && target > FEW_BOXES ? EMGuide.AutomaticBoxes : GUIDES[kind],
    })),
  ),

  texts({
    UITask_allDone: ['全部主线任务已完成', 'You have completed all main tasks'],
    UITask_claim: ['领取', 'Claim'],
  }),
];
