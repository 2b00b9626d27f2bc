import { Sprite } from '../../engine';
import type { GDUserInfo } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from './UIPlayerIcon';
import { UIPlayerIconEx } from './UIPlayerIconEx';

/** A player's face to tap, in a golden frame when it is the own one. */
export class UIPlayerIconWitchKuang extends UIItemTemplate.with({
  kuang_other: Sprite,
  kuang_me: Sprite,
  UIPlayerIcon,
  UIPlayerIconEx,
}) {
  declare data: GDUserInfo;

  override dataChanged() {
    const { game, data, scope } = this;
    scope.follow(
      () => data.avatar,
      (avatar) => this.UIPlayerIcon.setIcon(game, avatar),
    );
    this.UIPlayerIconEx.setData(game, data);
    const isMe = data.id === game.rootModel.player?.id;
    this.kuang_me.node.active = isMe;
    this.kuang_other.node.active = !isMe;
  }
}
