import { EMChatMessageType, type GDChatMessage } from '../../../generated/records';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { UIGuildItemChat } from './UIGuildItemChat';
import { UIGuildItemSystem } from './UIGuildItemSystem';
import { UIUnionItemHelpBox } from './UIUnionItemHelpBox';

const { Text, Emoji, BoxUpgradeHelpRequest, GuildJoin, GuildDeputyDismiss } = EMChatMessageType;

/** What the chat can show; the others are for what is still to come. */
export const isShown = ({ type }: GDChatMessage) =>
  [Text, Emoji, BoxUpgradeHelpRequest].includes(type) || isHappening(type);
const isHappening = (type: EMChatMessageType) => type >= GuildJoin && type <= GuildDeputyDismiss;

/** One message of the chat, in the look of its kind. */
export class UIGuildChatItem extends UIListItem.with({
  others: UIGuildItemChat,
  mine: UIGuildItemChat,
  happening: UIGuildItemSystem,
  boxCall: UIUnionItemHelpBox,
}) {
  declare data: GDChatMessage;

  override dataChanged() {
    const shown = this.look;
    for (const look of [this.others, this.mine, this.happening, this.boxCall]) {
      look.node.active = look === shown;
      if (look !== shown) look.dispose();
    }
    shown.updateItem(this.game, this.data);
    this.node.height = shown.node.height;
  }

  private get look() {
    const { data, game } = this;
    if (data.type === BoxUpgradeHelpRequest) return this.boxCall;
    if (isHappening(data.type)) return this.happening;
    return data.senderId === game.rootModel.player?.id ? this.mine : this.others;
  }
}
