import { addressOf, make, on, type Player, refuse, serve } from '../../../../server';
import {
  EMChatMessageType,
  GDChatBoxUpgradeHelper,
  GDChatBoxUpgradeHelpRequestMessageInfo,
  GDChatEmojiMessageInfo,
  GDChatHomeCollectHelper,
  GDChatHomeCollectHelpRequestMessageInfo,
  GDChatShareBattleReportInfo,
  GDChatTextMessageInfo,
  GDGuildPlayer,
  GDHomeResource,
  GDPlayer,
  GDPlayerBaseInfo,
  GDUserInfo,
} from '../../../generated/records';
import { boxHelpers, MOST_HELPERS } from '../../boxes/boxes.server';
import { Guilds } from '../Guilds';
import { guildOf } from '../guild.server';
import { LONGEST_MESSAGE } from '../rules';

declare global {
  interface PlayerEvents {
    /** He has asked his guild for help with his box, for the first time or again. */
    askForBoxHelp: [];
  }
}

/** Members who can help with one load. */
const MOST_CARRIERS = 3;

export default [
  serve(GDGuildPlayer, {
    SendTextMessage(player, { content }) {
      const guild = guildOf(player);
      if (!content.trim()) refuse('GUILD_TEXT_EMPTY');
      if ([...content].length > LONGEST_MESSAGE) refuse('GUILD_TEXT_TOO_LONG');
      player.server.get(Guilds).write(guild, player, {
        type: EMChatMessageType.Text,
        textMessageInfo: make(GDChatTextMessageInfo, { content }),
      });
    },

    SendEmojiMessage(player, { emojiId }) {
      const guild = guildOf(player);
      if (!player.server.config.getExpressionConfigById(emojiId)) refuse('NOT_READY');
      player.server.get(Guilds).write(guild, player, {
        type: EMChatMessageType.Emoji,
        emojiMessageInfo: make(GDChatEmojiMessageInfo, { emojiId }),
      });
    },

    SendBoxUpgradeHelpRequest(player) {
      const guild = guildOf(player);
      const guilds = player.server.get(Guilds);
      if (!player.get(GDPlayerBaseInfo).boxUpgrading) refuse('BOX_NOT_UPGRADING');
      const known = guilds.helpRequestOf(player);
      if (known) guilds.renew(guild, known);
      else {
        guilds.write(guild, player, {
          type: EMChatMessageType.BoxUpgradeHelpRequest,
          boxUpgradeHelpRequestInfo: make(GDChatBoxUpgradeHelpRequestMessageInfo, { needCount: MOST_HELPERS }),
        });
        showHelpers(player);
      }
      const now = player.server.clock.now();
      player.get(GDPlayer).lastSendBoxUpgradeHelpRequestToGuild = now;
      player.get(GDPlayerBaseInfo).lastSendBoxUpgradeHelpRequestToGuild = now;
      player.emit('askForBoxHelp');
    },

    SendHomeCollectHelpRequest(player, { resourceId, resourceOwnerId }) {
      const { server } = player;
      const guild = guildOf(player);
      const field = server.world.find(GDHomeResource, resourceId);
      const owner = server.playerOf(resourceOwnerId);
      if (!owner || field?.ownerPlayerId !== resourceOwnerId) return refuse('HOME_FIELD_GONE');
      server.get(Guilds).write(guild, player, {
        type: EMChatMessageType.HomeCarryHelpRequest,
        homeCollectHelpRequestInfo: make(GDChatHomeCollectHelpRequestMessageInfo, {
          needCount: MOST_CARRIERS,
          resourceTemplateId: field.templateId,
          resourceId,
          resourceOwnerId,
          resourceOwnerUserInfo: addressOf(owner.get(GDUserInfo)),
        }),
      });
    },

    SendShareBattleReport(player, { reportId, reportType, targetId, targetPlayerId }) {
      player.server.get(Guilds).write(guildOf(player), player, {
        type: EMChatMessageType.ShareBattleReport,
        shareBattleReportInfo: make(GDChatShareBattleReportInfo, { reportId, reportType, targetId, targetPlayerId }),
      });
    },
  }),

  on('helpedWithBox', showHelpers),

  on('helpedToCarry', (player, helper, resourceId) => {
    const guilds = player.server.get(Guilds);
    const guild = guilds.of(player);
    for (const { senderId, homeCollectHelpRequestInfo: call } of guild ? guilds.messagesOf(guild) : []) {
      if (senderId !== player.id || call?.resourceId !== resourceId) continue;
      call.helpers.set(helper.id, make(GDChatHomeCollectHelper, { userInfo: addressOf(helper.get(GDUserInfo)) }));
    }
  }),

  on('loadGone', ({ server }) => server.get(Guilds).endHomeCalls()),

  on('boxLevelUp', (player) => {
    player.server.get(Guilds).removeHelpRequest(player);
  }),
];

/** The player's request names all who have helped with this level-up. */
function showHelpers(player: Player) {
  const request = player.server.get(Guilds).helpRequestOf(player);
  if (!request) return;
  request.boxUpgradeHelpRequestInfo!.helpers = new Map(
    [...boxHelpers(player)].map((helper) => [
      helper.id,
      make(GDChatBoxUpgradeHelper, { userInfo: addressOf(helper.get(GDUserInfo)) }),
    ]),
  );
}
