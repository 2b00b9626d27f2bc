import { ClientUtil } from '../../../app/ClientUtil';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GDAideGift } from '../../../generated/records';
import { getItemRow } from '../../../items/itemRows';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { HelperXinWuSendType as State } from '../helperStates';

/** What has become of it. */
const WORDS: Record<State, keyof typeof UIText> = {
  [State.NoExpire_NoPlayerGet]: 'UIHelperTradeXinWu_waits',
  [State.NoExpire_HavePlayerGetSucc]: 'UIHelperTradeXinWu_taken',
  [State.Expire_CanShouHui]: 'UIHelperTradeXinWu_expired',
  [State.Expire_ShouHuiSucc]: 'UIHelperTradeXinWu_back',
};

/** A keepsake that the player has sent. Its card can be sent again, and it comes back when nobody wants it. */
export class UIHelperTradeXinWuSendLogItem extends UIListItem.with({
  labTime: Label,
  lab1: Label,
  lab2: Label,
  btnShare: Node,
  btnTakeBack: Node,
}) {
  declare data: GDAideGift;

  override dataChanged() {
    const { data: gift, game, scope } = this;
    const { helperManager } = game;
    const state = () => helperManager.getHelperXinWuSendTypeByData(gift);
    scope.bind(this.labTime, 'string', () => ClientUtil.getTImerData(gift.time));
    scope.bind(this.lab1, 'string', () => {
      const name = getItemRow(game, gift.itemId).name;
      return StringUtil.stringFormat(UIText.UIHelperTradeXinWu_sent, gift.itemNum, name);
    });
    scope.bind(this.lab2, 'string', () => UIText[WORDS[state()]]);
    scope.bind(this.btnShare, 'active', () => state() === State.NoExpire_NoPlayerGet);
    scope.bind(this.btnTakeBack, 'active', () => state() === State.Expire_CanShouHui);
  }

  onBtnShareClick() {
    const { id, itemId, itemNum } = this.data;
    this.game.helperManager.shareXinWu(itemId, itemNum, id);
  }

  async onBtnTakeBackClick() {
    const { id } = this.data;
    const { guiTipsManager, helperManager } = this.game;
    const isDone = await helperManager.getInfo()?.requestTakeBackGift(id);
    if (isDone) guiTipsManager.showTips('UIHelperTradeXinWu_back');
  }
}
