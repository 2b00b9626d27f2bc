import { EMValueItemId } from '../../items/enums';
import type { Panel } from '../../ui/Panel';

/** Prompts for what happens to the player while he is busy elsewhere. What was so at the login is no news. */
export function watchNews({ game, scope }: Panel) {
  const { messagePromptManager, playerManager, redPointManager, rootModel, staticConfig } = game;
  const { maxBoxCount } = staticConfig.SettingConfig;

  scope.watch(
    () => rootModel.getItemCount(EMValueItemId.Ticket),
    (count) => {
      if (count === rootModel.getMaxTicketCount()) messagePromptManager.onTicketCountIsMax();
    },
  );
  scope.watch(
    () => playerManager.boxCount,
    (count, before) => {
      if (before < maxBoxCount && count >= maxBoxCount) messagePromptManager.onBoxCountIsMax();
    },
  );
  scope.watch(
    () => redPointManager.addNewGuildApp,
    (isNew) => {
      if (isNew) messagePromptManager.onAddNewGuildApp();
    },
  );

  let appearances = new Set(playerManager.unlockedAppearances.keys());
  scope.watch(
    () => [...playerManager.unlockedAppearances.keys()].join(),
    () => {
      const before = appearances;
      appearances = new Set(playerManager.unlockedAppearances.keys());
      for (const id of appearances) if (!before.has(id)) messagePromptManager.onGetNewHuanHua(id);
    },
  );
}
