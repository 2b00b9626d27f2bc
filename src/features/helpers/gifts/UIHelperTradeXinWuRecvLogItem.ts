import { ClientUtil } from '../../../app/ClientUtil';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import type { GDAideGift } from '../../../generated/records';
import { getItemRow } from '../../../items/itemRows';
import { UIListItem } from '../../../ui/lists/UIListItem';

/** A keepsake that the player has got: when, and from whom. */
export class UIHelperTradeXinWuRecvLogItem extends UIListItem.with({ lab1: Label, lab2: Label }) {
  declare data: GDAideGift;

  override dataChanged() {
    const { data: gift, game, scope } = this;
    const { stringFormat } = StringUtil;
    scope.bind(this.lab1, 'string', () => {
      const name = getItemRow(game, gift.itemId).name;
      return stringFormat(UIText.UIHelperTradeXinWu_got, ClientUtil.getTImerData(gift.time), gift.itemNum, name);
    });
    scope.bind(this.lab2, 'string', () =>
      stringFormat(UIText.UIHelperTradeXinWu_from, game.playerManager.getPlayerName(gift.targetName)),
    );
  }
}
