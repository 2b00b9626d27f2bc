import { EMFunctionType } from '../../app/EMFunctionType';
import { StringUtil } from '../../app/StringUtil';
import { SwitchKeys } from '../../app/SwitchKeys';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import { EMEquipSlot } from '../../generated/records';
import { UIConfirm } from '../../ui/dialogs/UIConfirm';

type TextKey = keyof typeof UIText;

/** What keeps players out of a function, in the order in which they read it. */
interface Gate {
  /** The operator's switch, and what players read while it is off. */
  closed?: [SwitchKeys, TextKey];
  /** The server where stores review the game doesn't have it. */
  isClosedForReview?: boolean;
  /** What players read before they have unlocked it. */
  locked?: TextKey | ((game: GameApplication) => string);
  /** Keeps some players out, who are told why: then true. */
  refuses?(game: GameApplication): boolean;
}

export const GATES: Partial<Record<EMFunctionType, Gate>> = {
  [EMFunctionType.Map]: { locked: 'toOpenMap' },
  [EMFunctionType.Gem]: { locked: 'toOpenGem', refuses: tellMissingBlueprint },
  [EMFunctionType.Wing]: { locked: 'toOpenWing' },
  [EMFunctionType.Mythic]: { locked: 'toOpenMythic' },
  [EMFunctionType.Enchants]: { locked: 'toOpenFuMo' },
  [EMFunctionType.Home]: { locked: 'toOpenHome', refuses: tellHomeBan },
  [EMFunctionType.Mount]: { locked: 'toOpenMount' },
  [EMFunctionType.FishGrid]: { locked: 'toOpenFish' },
  [EMFunctionType.Fish]: { locked: 'toOpenFish' },
  [EMFunctionType.Wet]: { locked: 'toOpenWet' },
  [EMFunctionType.FuBen]: { locked: 'toOpenFuBen' },
  [EMFunctionType.Tower]: { closed: [SwitchKeys.Tower, 'noOpenTips_tower'], locked: 'toOpenTower' },
  [EMFunctionType.WildBoss]: { locked: 'toOpenBoss' },
  [EMFunctionType.Turntable]: { locked: 'toOpenTurntable' },
  [EMFunctionType.Hunting]: {
    closed: [SwitchKeys.Hunt, 'noOpenTips_hunt'],
    isClosedForReview: true,
    locked: 'toOpenHunt',
  },
  [EMFunctionType.Trade]: {
    closed: [SwitchKeys.Trade, 'noOpenTips_trade'],
    isClosedForReview: true,
    locked: 'toOpenTrade',
  },
  [EMFunctionType.HolidayIsland]: {
    closed: [SwitchKeys.HolidayIsland, 'UIMain_noOpenTips'],
    isClosedForReview: true,
    locked: 'UIMain_toOpenIsland',
  },
  [EMFunctionType.Guild]: { locked: 'toOpenGuild' },
  [EMFunctionType.Shop]: { locked: 'toOpenShop' },
  [EMFunctionType.TaskGlory]: { locked: 'toOpenTaskGlory' },
  [EMFunctionType.Package]: { locked: 'toOpenPackage' },
  [EMFunctionType.PeakArenaBtn]: {
    closed: [SwitchKeys.PeakArena, 'noOpenTips'],
    isClosedForReview: true,
    locked: 'toOpenPeakArena',
  },
  [EMFunctionType.ModuleArena]: { locked: 'toOpenModuleArena' },
  [EMFunctionType.FireWorks]: { locked: describeFireworksLevel },
  [EMFunctionType.Helper]: { closed: [SwitchKeys.Helper, 'noOpenTips_helper'], locked: 'toOpenHelper' },
  [EMFunctionType.WingCrystal]: { locked: 'toOpenWingCrystal' },
};

/** Tells a player who is banned from his home until when. */
function tellHomeBan({ guiManager, playerManager }: GameApplication) {
  if (playerManager.HomeIsOpen()) return false;
  const end = StringUtil.formatDate(playerManager.getBanHomeTo(), 'yyyy年MM月dd日 hh:mm:ss');
  guiManager.pushPanel(UIConfirm, {
    strContent: StringUtil.stringFormat(UIText.UIMain_homeBanned, end),
    showBtnClsoed: true,
  });
  return true;
}

/** Gems need a blueprint to lie in, which the first chapters bring. */
function tellMissingBlueprint({ guiManager, playerManager, staticConfig }: GameApplication) {
  if (playerManager.getEquipByEMEquipSlot(EMEquipSlot.GemSlot)) return false;
  const { SysOpenGem } = staticConfig.SettingConfig;
  guiManager.showTips(StringUtil.stringFormat(UIText.tongGuanChapterIdToOpenGem, SysOpenGem));
  return true;
}

/** The level that the festival takes. */
function describeFireworksLevel({ staticConfig }: GameApplication) {
  const task = staticConfig.getMainTaskConfigById(staticConfig.SettingConfig.UnlockFireworks);
  return task ? StringUtil.stringFormat(UIText.UIMain_fireworksLevel, task.targetValue1) : '';
}
