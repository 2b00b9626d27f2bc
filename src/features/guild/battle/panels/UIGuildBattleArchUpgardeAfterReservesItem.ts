import { Label, Node } from '../../../../engine';
import { UIListItem } from '../../../../ui/lists/UIListItem';
import { ContentSwitch } from '../../../../ui/widgets/ContentSwitch';

/** What can be stored of some goods, now and after the next level. */
export class UIGuildBattleArchUpgardeAfterReservesItem extends UIListItem.with({
  bgNode: Node,
  goodsName: Label,
  effectCon: ContentSwitch,
  resReservesBefore: Label,
  resReservesAfter: Label,
  isMaxEffectBefore: Label,
}) {
  /** `afterCnt` 0: there is no next level. */
  declare data: { id: number; idx: number; befroeCnt: number; afterCnt: number };

  override dataChanged() {
    const { afterCnt, befroeCnt, id, idx } = this.data;
    this.bgNode.active = idx % 2 === 1;
    this.goodsName.string = this.game.staticConfig.getItemConfigById(id)?.name ?? '';
    this.effectCon.setName(afterCnt === 0 ? 'isMax' : 'noMax');
    this.resReservesBefore.string = this.isMaxEffectBefore.string = String(befroeCnt);
    this.resReservesAfter.string = String(afterCnt);
  }
}
