import { EMFunctionType } from '../../app/EMFunctionType';
import { watchNews } from '../../app/watchNews';
import type { GameApplication } from '../../game/GameApplication';
import { EMChatMessageType, type GDChatMessage } from '../../generated/records';
import { entry } from '../../ui/entries/FeatureEntry';

export default [
  entry(EMFunctionType.Guild, {
    open: ({ guildManager }) =>
      guildManager.isHaveUnion() ? guildManager.openUIGuildHave() : guildManager.openUIGuildNoHave(),
    locked: 'toOpenGuild',
    isRed: ({ guildManager }) => guildManager.showRedInUIMain(),
    onMainScreen(game, scope) {
      const { guildManager, messagePromptManager, redPointManager } = game;
      watchNews(
        game,
        scope,
        () => redPointManager.addNewGuildApp,
        (isNew) => isNew && messagePromptManager.onAddNewGuildApp(),
      );
      watchNews(
        game,
        scope,
        () => ({ guild: guildManager.getMyGuildInfo()?.id, messages: guildManager.getChaList() }),
        (now, before) => {
          // What a new member finds there is no news.
          if (!now.guild || now.guild !== before.guild) return;
          const news = guildManager.calculationChangedChatList(now.messages, before.messages);
          for (const message of news) if (asksForHelp(game, message)) messagePromptManager.onAddNewGuildBox();
        },
      );
    },
  }),
];

/** Another member needs help with his box. */
function asksForHelp({ rootModel }: GameApplication, { type, senderId }: GDChatMessage) {
  return type === EMChatMessageType.BoxUpgradeHelpRequest && senderId !== rootModel.player?.id;
}
