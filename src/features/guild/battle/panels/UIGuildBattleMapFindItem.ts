import { Label, Node, Sprite } from '../../../../engine';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';
import type { FindRow } from '../GuildBattleMapModel';
import { describePlace } from './describePlace';

/** A place to look up. What lies in the fog can't be chosen. */
export class UIGuildBattleMapFindItem extends UIItemTemplate.with({
  // One of them is there: what the place is, or whose
  icon: Sprite,
  banner: Sprite,
  labName: Label,
  selectNode: Node,
  redPoint: Node,
}) {
  declare data: FindRow;

  override dataChanged() {
    const { data, game, scope } = this;
    const place = () => describePlace(game, data);
    scope.bind(this.labName, 'string', () => place().title);
    scope.bind(this.icon, 'image', () => place().icon);
    scope.bind(this.banner, 'image', () => place().banner);
    scope.bind(this.redPoint, 'active', () => place().isRed);
    scope.bind(this.selectNode, 'active', () => {
      const chosen = game.gbMapManager.findData;
      return chosen?.type === data.type && chosen.slotData.id === data.slotData.id;
    });
  }

  onBtnClick() {
    const { data, game } = this;
    if (!describePlace(game, data).isLocked) game.gbMapManager.findData = data;
  }
}
