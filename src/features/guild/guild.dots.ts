import { EMFunctionType } from '../../app/EMFunctionType';
import { dots, whileOpen } from '../../ui/redDots/dots';

export default dots(
  whileOpen(EMFunctionType.Guild, {
    addNewGuildChat: ({ guildManager }) => guildManager.hasNewMessages(),
    addNewGuildApp: ({ guildManager }) => guildManager.hasNewApplications(),
    /** What the guild does together; its raids and its battle add to it. */
    GuildAdventures: {},
  }),
);
