import { EMFunctionType } from '../../../app/EMFunctionType';
import { dots, whileOpen } from '../../../ui/redDots/dots';

export default dots(
  whileOpen(EMFunctionType.Guild, {
    GuildAdventures: {
      GuildRace: ({ guildManager, guildRaidManager }) =>
        guildManager.isHaveUnion() && (guildRaidManager.showRaidRed() || guildRaidManager.showBtnSignUpRed()),
      GuildBoss: ({ guildManager, guildRaidManager }) => guildManager.isHaveUnion() && guildRaidManager.showBossRed(),
      GuildBattleWaits: ({ gbManager }) => gbManager.getShowRedCount() > 0,
    },
  }),
);
