import { GDUserInfo } from '../../../net/player.records';
import {
  addFields,
  addRequests,
  address,
  boolean,
  entity,
  enumeration,
  int32,
  int64,
  map,
  message,
  record,
  text,
  words,
} from '../../../net/records';
import { EMGuildPost, GDGuildInfo, GDGuildPlayer } from '../guild.records';

export const EMChatMessageType = enumeration({
  Text: 101,
  Emoji: 102,
  // What happens in the guild
  GuildJoin: 201,
  GuildLeave: 202,
  GuildPostChange: 203,
  GuildKick: 204,
  GuildLeaderChanged: 205,
  GuildDeputyAppoint: 206,
  GuildDeputyDismiss: 207,
  // Members ask for help
  BoxUpgradeHelpRequest: 301,
  HomeCarryHelpRequest: 401,
  ShareBattleReport: 501,
});
export const EMChatSessionType = enumeration({ Guild: 1 });
export const EMChatHelpRequestStatus = enumeration({ Pending: 0, Finished: 1 });

export const GDChatTextMessageInfo = record({ content: words(200, 10) });
export const GDChatEmojiMessageInfo = record({
  emojiId: int32, // row of Expression
});

/** Something has happened to a member. */
export const GDChatGuildMessageInfo = record({
  memberId: text,
  memberUserInfo: address(GDUserInfo),
  newPost: EMGuildPost, // after it
});

export const GDChatBoxUpgradeHelper = record({ userInfo: address(GDUserInfo) });

/** A member asks for help with the level-up of his box. */
export const GDChatBoxUpgradeHelpRequestMessageInfo = record({
  helpers: map(text, GDChatBoxUpgradeHelper),
  needCount: int32, // helpers there can be
});

export const GDChatHomeCollectHelper = record({ userInfo: address(GDUserInfo) });

/** A member asks for workers who help him carry something home. */
export const GDChatHomeCollectHelpRequestMessageInfo = record({
  helpers: map(text, GDChatHomeCollectHelper),
  needCount: int32,
  resourceTemplateId: int32, // row of HomeResource
  resourceId: text,
  /** Whose home it lies at. */
  resourceOwnerId: text,
  resourceOwnerUserInfo: address(GDUserInfo),
  helpRequestStatus: EMChatHelpRequestStatus,
});

export const GDChatShareBattleReportInfo = record({
  reportId: text,
  reportType: text,
  targetId: text, // the opponent; against the game the stage's or boss's id
  targetPlayerId: text,
});

/** One message. Of the infos, the one of its type is there. */
export const GDChatMessage = entity({
  type: EMChatMessageType,
  senderId: text, // the player's
  senderUserInfo: address(GDUserInfo),
  senderGuildPost: EMGuildPost, // when he wrote it
  createdAt: int64,
  textMessageInfo: GDChatTextMessageInfo,
  emojiMessageInfo: GDChatEmojiMessageInfo,
  guildMessageInfo: GDChatGuildMessageInfo,
  boxUpgradeHelpRequestInfo: GDChatBoxUpgradeHelpRequestMessageInfo,
  homeCollectHelpRequestInfo: GDChatHomeCollectHelpRequestMessageInfo,
  shareBattleReportInfo: GDChatShareBattleReportInfo,
  showType: int32,
});

export const GDChatSession = entity({
  type: EMChatSessionType,
  messages: map(text, address(GDChatMessage)),
});

export const ReqSendGuildTextMessage = message({ content: text });
export const RespSendGuildTextMessage = message();
export const ReqSendGuildEmojiMessage = message({ emojiId: int32 });
export const RespSendGuildEmojiMessage = message();

/** Asks for help with the level-up of the box; asking again brings the request back to the end of the chat. */
export const ReqSendGuildBoxUpgradeHelpRequest = message();
export const RespSendGuildBoxUpgradeHelpRequest = message();

export const ReqSendGuildHomeCollectHelpRequest = message({ resourceId: text, resourceOwnerId: text });
export const RespSendGuildHomeCollectHelpRequest = message();

export const ReqSendShareBattleReport = message({
  reportId: text,
  reportType: text,
  targetId: text,
  targetPlayerId: text,
  win: boolean,
});
export const RespSendShareBattleReport = message();

addRequests(GDGuildPlayer, {
  SendTextMessage: [ReqSendGuildTextMessage, RespSendGuildTextMessage],
  SendEmojiMessage: [ReqSendGuildEmojiMessage, RespSendGuildEmojiMessage],
  SendBoxUpgradeHelpRequest: [ReqSendGuildBoxUpgradeHelpRequest, RespSendGuildBoxUpgradeHelpRequest],
  SendHomeCollectHelpRequest: [ReqSendGuildHomeCollectHelpRequest, RespSendGuildHomeCollectHelpRequest],
  SendShareBattleReport: [ReqSendShareBattleReport, RespSendShareBattleReport],
});
addFields(GDGuildInfo, { chatSession: address(GDChatSession) });
