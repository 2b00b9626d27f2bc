import { make } from '../../../server/rules';
import type { GameApplication } from '../../game/GameApplication';
import {
  EMChatMessageType,
  GDChatEmojiMessageInfo,
  GDChatHomeCollectHelper,
  GDChatHomeCollectHelpRequestMessageInfo,
  GDChatMessage,
} from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import type { Samples } from '../../ui/gallery/samples';
import { UIGuildSamples } from './UIGuildSamples';

const HOUR = 3_600_000;

function samples({ rootModel, staticConfig, timerManager }: GameApplication) {
  const { userInfo } = rootModel.player!;
  const sent = { senderUserInfo: userInfo, createdAt: timerManager.timestamps.second - 3 * HOUR };
  return {
    face: make(GDChatMessage, {
      ...sent,
      type: EMChatMessageType.Emoji,
      emojiMessageInfo: make(GDChatEmojiMessageInfo, { emojiId: 6 }),
    }),
    homeCall: make(GDChatMessage, {
      ...sent,
      type: EMChatMessageType.HomeCarryHelpRequest,
      homeCollectHelpRequestInfo: make(GDChatHomeCollectHelpRequestMessageInfo, {
        needCount: 3,
        resourceTemplateId: staticConfig.HomeResourceConfigList[0].id,
        helpers: new Map([['a', make(GDChatHomeCollectHelper, { userInfo })]]),
      }),
    }),
    rewards: [EMValueItemId.Gold, EMValueItemId.Box, EMValueItemId.GuildRaceTicket].map((id) => ({ id, num: 12 })),
  };
}

export default {
  'guild, rows to come': (game) => game.guiManager.pushPanel(UIGuildSamples, samples(game)),
  'guild, who has helped': (game) =>
    game.guiManager.pushPanel('UIGuildHelp', { data: game.guildManager.getMyGuildInfo()?.members ?? new Map() }),
} satisfies Samples;
