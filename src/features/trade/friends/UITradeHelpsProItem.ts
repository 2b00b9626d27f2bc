import { StringDefine } from '../../../app/StringDefine';
import { UIText } from '../../../app/UIText';
import { Label, Node, Sprite } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { optional } from '../../../ui/View';
import { TradeInviteProType, type UITradeHelpsProItemData } from './UITradeHelpsProItemData';

/** The most that still counts as white, green, blue and purple; more is yellow. */
const ROOM = [2, 4, 6, 8];
const COINS = [100, 200, 350, 450];

/** What a friend brings, in the colour of its worth. */
export class UITradeHelpsProItem extends UIItemTemplate.with({
  objHave: Node,
  /** Stands where nobody helps. */
  objNoHave: Node,
  /** What comes and goes while the player waits to see what it is. */
  anim: Node,
  icon: Sprite,
  /** Small ones do without. */
  labProName: optional(Label),
  labProValue: Label,
}) {
  declare data: UITradeHelpsProItemData | null;

  override dataChanged() {
    const { data, labProName, labProValue } = this;
    this.objHave.active = data !== null;
    this.objNoHave.active = data === null;
    if (!data) return;
    const isCoins = data.type === TradeInviteProType.MaoYiBi;
    const quality = 1 + (isCoins ? COINS : ROOM).filter((most) => data.num > most).length;
    this.icon.image = isCoins ? 'item_tradeCoin' : 'trade_warehouse';
    if (labProName) labProName.string = isCoins ? UIText.initTradeMoney : UIText.initTradeCangKu;
    labProValue.string = `+${data.num}`;
    for (const label of [labProName, labProValue]) {
      if (!label) continue;
      label.color = StringDefine.qualityColorDict[quality];
      label.outlineColor = StringDefine.qualityOutLineDict[quality];
    }
  }
}
