import { TimeUtil } from '../../../app/TimeUtil';
import { Label, Node, Sprite } from '../../../engine';
import { countdown } from '../../../ui/helpers/countdown';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { boardOf } from '../boardOf';
import type { UITradeBaseData } from '../TradeBaseType';

/** The sign of the boat at the quay: which one it is, and how long it stays. */
export class UITradeGameUp extends UIItemTemplate.with({
  iconBoat: Sprite,
  labLun: Label,
  objCD: Node,
  labBoatCD: Label,
}) {
  /** `index` is the boat's look, from 1. */
  declare data: UITradeBaseData & { index: number };

  override dataChanged() {
    const { data, game, scope } = this;
    const board = boardOf(game, data.type);
    this.iconBoat.image = `trade_boat${data.index}`;
    scope.bind(this.labLun, 'string', () => board.getLunText());
    countdown(game, scope, this.labBoatCD, () => board.getBoat()?.goodsExpireTime ?? 0, {
      format: TimeUtil.inSeconds,
    });
  }
}
