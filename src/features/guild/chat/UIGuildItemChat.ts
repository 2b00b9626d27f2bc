import { UIText } from '../../../app/UIText';
import { Label, Node, Sprite } from '../../../engine';
import { EMChatMessageType, type GDChatMessage } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIAnimImgAuto } from '../../../ui/widgets/UIAnimImgAuto';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';
import { playFace } from './playFace';

/** Where longer texts break. */
const WIDEST = 470;
/** Around a text in its bubble: to the sides, above and below. */
const PADDING = [22, 14];
const FACE = { width: 120, height: 100 };

/** What a member has written, or his emoji. */
export class UIGuildItemChat extends UIItemTemplate.with({
  labPlayerName: Label,
  lvLabel: Label,
  UIPlayerIcon,
  UIPlayerIconEx,
  /** The sign of his post. */
  job: Sprite,

  /** The bubble, as large as what is in it. */
  myBg: Node,
  labText: Label,
  faceIcon: UIAnimImgAuto,
}) {
  declare data: GDChatMessage;

  override dataChanged() {
    const { data, game, myBg, scope } = this;
    const { guildManager, playerManager, rootModel } = game;
    showPlayer(this, () => data.senderUserInfo, {
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
      level: this.lvLabel,
    });
    const isMine = data.senderId === rootModel.player?.id;
    scope.bind(this.labPlayerName, 'string', () =>
      isMine ? UIText.wo : playerManager.getPlayerName(data.senderUserInfo),
    );
    const icon = guildManager.getPostIconByEMGuildPost(data.senderGuildPost);
    this.job.node.active = icon !== '';
    if (icon) this.job.image = icon;

    const isEmoji = data.type === EMChatMessageType.Emoji;
    this.faceIcon.node.active = isEmoji;
    this.labText.node.active = !isEmoji;
    if (isEmoji) {
      playFace(game, this.faceIcon, data.emojiMessageInfo!.emojiId);
      myBg.setSize(FACE.width, FACE.height);
    } else this.write(data.textMessageInfo!.content);
    this.node.height = -myBg.y + myBg.height;
  }

  private write(text: string) {
    const { labText, myBg } = this;
    const [side, above] = PADDING;
    labText.overflow = 'none';
    labText.string = text;
    if (labText.node.width > WIDEST) {
      labText.overflow = 'wrap';
      labText.align = 'left';
      labText.node.width = WIDEST;
    }
    myBg.setSize(labText.node.width + 2 * side, labText.node.height + 2 * above);
  }
}
