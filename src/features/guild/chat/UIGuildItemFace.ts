import { ClientUtil } from '../../../app/ClientUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node, Sprite } from '../../../engine';
import { EMGuildPost, type GDChatMessage } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIAnimImgAuto } from '../../../ui/widgets/UIAnimImgAuto';
import { playFace } from './playFace';

/** An emoji with its sender's post and its age. */
export class UIGuildItemFace extends UIItemTemplate.with({
  // Where it stands: the player's own on the right.
  objLeft: Node,
  objRight: Node,
  bg: Node,
  /** Around those of others. */
  myBg: Node,
  iconFace: UIAnimImgAuto,
  labPlayerName: Label,
  labJob: Label,
  guild_huiZhang: Sprite,
  labTime: Label,
}) {
  declare data: GDChatMessage;

  override dataChanged() {
    const { data, game } = this;
    const { playerManager, rootModel, timerManager } = game;
    const isMine = data.senderId === rootModel.player?.id;
    const isMember = data.senderGuildPost === EMGuildPost.Member;
    this.bg.x = (isMine ? this.objRight : this.objLeft).x;
    this.myBg.active = !isMine;
    this.labPlayerName.string = isMine ? UIText.wo : playerManager.getPlayerName(data.senderUserInfo);
    this.labJob.string = isMember ? UIText.UIGuildChat_text_member : UIText.UIGuildChat_text_huizhang;
    this.guild_huiZhang.image = isMember ? 'guild_ChengYuan' : 'guild_huiZhang';
    this.scope.bind(this.labTime, 'string', () =>
      ClientUtil.timeToText(Math.abs(timerManager.secondsLeft(data.createdAt))),
    );
    playFace(game, this.iconFace, data.emojiMessageInfo?.emojiId ?? 0);
  }
}
