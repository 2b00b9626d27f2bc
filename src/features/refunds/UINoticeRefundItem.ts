import { TimeUtil } from '../../app/TimeUtil';
import { Label } from '../../engine';
import type { GDRefundOrder } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

export interface UINoticeRefundItemData {
  order: GDRefundOrder;
  /** Pays it back. */
  createOrder(order: GDRefundOrder): void;
}

/** A refunded order. */
export class UINoticeRefundItem extends UIItemTemplate.with({
  lab_name: Label,
  lab_timeChongZhi: Label,
  lab_timeTuiKuan: Label,
  btn_lab: Label,
}) {
  declare data: UINoticeRefundItemData;

  override dataChanged() {
    const { originGoodsName, originGoodsPrice, originPayAt, refundAt } = this.data.order;
    this.lab_name.string = originGoodsName;
    this.lab_timeChongZhi.string = format(originPayAt);
    this.lab_timeTuiKuan.string = format(refundAt);
    this.btn_lab.string = this.game.multilingualManager.getYuan(originGoodsPrice / 100);
  }

  onBtnClick() {
    this.data.createOrder(this.data.order);
  }
}

function format(time: number) {
  const { year, mouth, day, hour, minute, s } = TimeUtil.getDataTimeFormat2(time);
  return `${year}-${mouth}-${day} ${hour}:${minute}:${s}`;
}
