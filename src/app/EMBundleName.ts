/**
 * Names under which code may ask for bundles. A feature's things lie in the bundle of its folder, whichever is named here.
 */
export enum EMBundleName {
  Dynamic = 'resources-dynamic',
  Atlas = 'resources-atlas',
  Fish = 'resources-fish',
  Prompt = 'resources-prompt',
  Guild = 'resources-guild',
  Home = 'resources-home',
  Hunting = 'resources-hunting',
  Helper = 'resources-helper',
  Pet = 'resources-pet',
  Trade = 'resources-trade',
  PeakArena = 'resources-peakarena',
  FristRechargeGiftBag = 'resources-fristrecharge',
  Tower = 'resources-tower',
  Fireworks = 'resources-fireworks',
  GuildBattle = 'resources-guildBattle',
  ActivityCombineServer = 'resources-activityCombineServer',
  ActivityWeeklyNew = 'resources-activityWeeklyNew',
  ActivityHolidaySpring = 'resources-activityHolidaySpring',
  ActivityHarvest = 'resources-activityHarvest',
  ActivityHarvestNew = 'resources-activityHarvestNew',
  ActivityNewPlayer = 'resources-activityNewPlayer',
  Mount = 'resources-mount',
  Wing = 'resources-wing',
  Turntable = 'resources-turntable',
  ActivityHolity51 = 'resources-activityActivity51',
  ActivityHolidayIsland = 'resources-activityHolidayIsLand',
  ActivityGallery = 'resources-activityGallery',
  ActivityAnchor = 'resources-activityAnchor',
  PackagePopUp = 'resources-packagePopUp',
  EquipEnchanting = 'resources-equipEnchanting',
  Title = 'resources-title',
}

/** The folders below `src/features` whose bundles are loaded when one of these is asked for as a whole. */
export const FEATURE_FOLDERS: Partial<Record<string, string>> = {
  [EMBundleName.Fish]: 'fishing',
  [EMBundleName.Guild]: 'guild',
  [EMBundleName.Home]: 'home',
  [EMBundleName.Pet]: 'pets',
  [EMBundleName.Trade]: 'trade',
  [EMBundleName.Mount]: 'mounts',
  [EMBundleName.Wing]: 'wings',
  [EMBundleName.EquipEnchanting]: 'enchanting',
  [EMBundleName.Title]: 'titles',
};
