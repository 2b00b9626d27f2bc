import { EMFunctionType } from '../../app/EMFunctionType';
import type { UIText } from '../../app/UIText';

type TextKey = keyof typeof UIText;

/** What a player reads who taps a function before he has unlocked it. */
export const LOCKED_TIPS: Partial<Record<EMFunctionType, TextKey>> = {
  [EMFunctionType.Map]: 'toOpenMap',
  [EMFunctionType.Gem]: 'toOpenGem',
  [EMFunctionType.Wing]: 'toOpenWing',
  [EMFunctionType.Mythic]: 'toOpenMythic',
  [EMFunctionType.Enchants]: 'toOpenFuMo',
  [EMFunctionType.Home]: 'toOpenHome',
  [EMFunctionType.Mount]: 'toOpenMount',
  [EMFunctionType.FishGrid]: 'toOpenFish',
  [EMFunctionType.Fish]: 'toOpenFish',
  [EMFunctionType.Wet]: 'toOpenWet',
  [EMFunctionType.FuBen]: 'toOpenFuBen',
  [EMFunctionType.Tower]: 'toOpenTower',
  [EMFunctionType.WildBoss]: 'toOpenBoss',
  [EMFunctionType.Turntable]: 'toOpenTurntable',
  [EMFunctionType.Hunting]: 'toOpenHunt',
  [EMFunctionType.Trade]: 'toOpenTrade',
  [EMFunctionType.Guild]: 'toOpenGuild',
  [EMFunctionType.Shop]: 'toOpenShop',
  [EMFunctionType.TaskGlory]: 'toOpenTaskGlory',
  [EMFunctionType.Package]: 'toOpenPackage',
  [EMFunctionType.PeakArenaBtn]: 'toOpenPeakArena',
  [EMFunctionType.ModuleArena]: 'toOpenModuleArena',
  [EMFunctionType.Helper]: 'toOpenHelper',
  [EMFunctionType.HolidayIsland]: 'UIMain_toOpenIsland',
  [EMFunctionType.WingCrystal]: 'toOpenWingCrystal',
};

/** These come and go. Their own managers know when; without one they are closed. */
export const ACTIVITIES: readonly EMFunctionType[] = [
  EMFunctionType.Active,
  EMFunctionType.PackagePopUp,
  EMFunctionType.Recharge,
  EMFunctionType.ActivityInviteFriends,
  EMFunctionType.ActivityHarvest,
  EMFunctionType.ActivityFish,
  EMFunctionType.ActivityWeeklyNew,
  EMFunctionType.ShowFishCardBtn,
  EMFunctionType.ActivityCombineServer,
  EMFunctionType.ActivityHoliday51,
  EMFunctionType.ActivityHolidaySpring,
];
