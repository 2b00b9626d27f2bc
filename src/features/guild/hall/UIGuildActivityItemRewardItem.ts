import { Label, Sprite } from '../../../engine';
import { showPicture } from '../../../items/icons/showPicture';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { getWorldPositionTop } from '../../../ui/NodeUtil';

/** What a guild's activity brings. A tap describes the item. */
export class UIGuildActivityItemRewardItem extends UIItemTemplate.with({ rewardIcon: Sprite, rewardCount: Label }) {
  declare data: { id: number; num: number };

  override dataChanged() {
    const { data, game } = this;
    const item = game.staticConfig.getItemConfigById(data.id);
    if (item) showPicture(game, this.rewardIcon, item.icon, item.resBundle);
    this.rewardCount.string = String(data.num);
  }

  onBtnTips() {
    this.game.showItemTipsManager.showItemTips(this.data.id, getWorldPositionTop(this.node));
  }
}
