import { EMFunctionType } from '../../app/EMFunctionType';
import { SLOT_FUNCTIONS } from '../../app/slotFunctions';
import { UIText } from '../../app/UIText';
import { watchNews } from '../../app/watchNews';
import { EMValueItemId } from '../../items/enums';
import type { Panel } from '../../ui/Panel';

/** Whose names are short on their tiles: a message has room for all of it. */
const FULL_NAMES: Partial<Record<EMFunctionType, keyof typeof UIText>> = {
  [EMFunctionType.NewPlayer]: 'UIActivityNewPlayer_party',
  [EMFunctionType.ActivityCombineServer]: 'UIActivityCombineServer_title',
  [EMFunctionType.ActivityHarvest]: 'harvest_title',
  [EMFunctionType.ActivityHolidaySpring]: 'spring_title',
  [EMFunctionType.ActivityHoliday51]: 'mayDay_title',
};

/**
 * What says nothing to a player, or says it elsewhere: a menu, an arena by its entry, pages of the fishing, and the slots
 * of the main screen.
 */
const UNTOLD = [
  EMFunctionType.Other,
  EMFunctionType.PeakArena,
  EMFunctionType.FishGrid,
  EMFunctionType.Atlas,
  ...Object.values(SLOT_FUNCTIONS),
];

/** Milliseconds for which an attack is news. */
const NEWS = 60_000;

/** Tells the player what happens to him while he is busy elsewhere. What was so at the login is no news. */
export class UIMainListener {
  constructor(private readonly main: Panel) {
    this.initUnlocks();
    this.initMessage();
  }

  private initUnlocks() {
    const { game, scope } = this.main;
    const getCompleted = () =>
      [...(game.functionManager.mainTask?.completedMainTasks ?? [])].flatMap(([task, isCompleted]) =>
        isCompleted ? task : [],
      );
    watchNews(game, scope, getCompleted, (completed, before) => {
      for (const task of completed) if (!before.includes(task)) this.announceUnlocks(task);
    });
  }

  /** The functions that a completed task has unlocked are marked as new. */
  private announceUnlocks(task: number) {
    const { functionManager, messagePromptManager } = this.main.game;
    for (const type of functionManager.unlockedBy(task)) {
      if (!functionManager.isThere(type)) continue;
      functionManager.markNew(type);
      // An activity that doesn't run has no button yet.
      if (!functionManager.IsOpen(type)) continue;
      const name = UIText[FULL_NAMES[type] ?? (`function_${EMFunctionType[type]}` as keyof typeof UIText)];
      if (name && !UNTOLD.includes(type)) messagePromptManager.onNewFunctionOpen(name);
    }
  }

  private initMessage() {
    const { game, scope } = this.main;
    const { messagePromptManager, playerManager, pvpManager, rootModel, staticConfig, tesselManager } = game;
    const { maxBoxCount } = staticConfig.SettingConfig;

    watchNews(
      game,
      scope,
      () => rootModel.getItemCount(EMValueItemId.Ticket),
      (count) => {
        if (count === rootModel.getMaxTicketCount()) messagePromptManager.onTicketCountIsMax();
      },
    );
    watchNews(
      game,
      scope,
      () => playerManager.boxCount,
      (count, before) => {
        if (before < maxBoxCount && count >= maxBoxCount) messagePromptManager.onBoxCountIsMax();
      },
    );

    scope.watch(
      () => pvpManager.lastPvpCreatedAt,
      // Not the log of yesterday, which may come after the main screen.
      (attackedAt) => tesselManager.serverTime - attackedAt < NEWS && messagePromptManager.onBeiTiaoZhanle(),
    );
    watchNews(
      game,
      scope,
      () => [...playerManager.unlockedAppearances.keys()],
      (appearances, before) => {
        for (const id of appearances) if (!before.includes(id)) messagePromptManager.onGetNewHuanHua(id);
      },
    );
  }
}
