import { Label, Node } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import type { TradeInviteInfo } from './TradeInviteInfo';

/** A place for a friend: his face and level, or nobody. */
export class UITradeHelpPlayerItem extends UIItemTemplate.with({
  objHavePlayer: Node,
  objNoHavePlayer: Node,
  UIPlayerIcon,
  labPlayerLevel: Label,
}) {
  declare data: TradeInviteInfo | null;

  protected get userInfo() {
    return this.game.tesselManager.getEntity(this.data?.data.userInfo);
  }

  override dataChanged() {
    const { data, game, scope } = this;
    this.objHavePlayer.active = data !== null;
    this.objNoHavePlayer.active = data === null;
    scope.bind(this.labPlayerLevel, 'string', () => game.playerManager.getPlayerLevel(this.userInfo?.level ?? 0));
    scope.watch(
      () => this.userInfo?.avatar ?? '',
      (avatar) => this.UIPlayerIcon.setIcon(game, avatar),
      { immediate: true },
    );
  }
}
