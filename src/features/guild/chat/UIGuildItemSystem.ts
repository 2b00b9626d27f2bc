import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import { EMChatMessageType, type GDChatMessage } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

type Member = string;
const after = (text: () => string) => (name: Member) => name + text();
const around = (text: () => string) => (name: Member) => StringUtil.stringFormat(text(), name);

const WORDS: Partial<Record<EMChatMessageType, (name: Member) => string>> = {
  [EMChatMessageType.GuildJoin]: after(() => UIText.guild_system_text1),
  [EMChatMessageType.GuildLeave]: after(() => UIText.guild_system_text4),
  [EMChatMessageType.GuildPostChange]: after(() => UIText.guild_system_text5),
  [EMChatMessageType.GuildKick]: after(() => UIText.guild_system_text2),
  [EMChatMessageType.GuildLeaderChanged]: after(() => UIText.guild_system_text3),
  [EMChatMessageType.GuildDeputyAppoint]: around(() => UIText.guild_system_text6),
  [EMChatMessageType.GuildDeputyDismiss]: around(() => UIText.guild_system_text7),
};

/** Tells what has happened to a member. */
export class UIGuildItemSystem extends UIItemTemplate.with({ labText: Label }) {
  declare data: GDChatMessage;

  override dataChanged() {
    const { data, game } = this;
    this.scope.bind(this.labText, 'string', () => {
      const name = game.playerManager.getPlayerName(data.guildMessageInfo?.memberUserInfo ?? '');
      return WORDS[data.type]?.(name) ?? '';
    });
  }
}
