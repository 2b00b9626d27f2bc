import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Skeleton } from '../../../engine';
import { EMValueItemId } from '../../../items/enums';
import { getItemRow } from '../../../items/itemRows';
import { SelectNumberPanel } from '../../../ui/dialogs/SelectNumberPanel';
import { send } from '../../../ui/helpers/send';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

const GIFT = EMValueItemId.AideCoin;

/** Sends keepsakes to friends: whoever opens the card first has them. */
export class UIHelperTradeZsxwPanel extends UIItemTemplate.with({ labTimes: Label, balloon: Skeleton }) {
  override dataChanged() {
    const { helperManager } = this.game;
    this.scope.bind(this.labTimes, 'string', () => {
      const { cur, max } = helperManager.getSendXinWuLeftTimesDesc();
      return StringUtil.stringFormat(UIText.UIHelperTradeZsxw_today, `${cur}/${max}`);
    });
  }

  onBtnSendClick() {
    const { guiManager, guiTipsManager, helperManager, rootModel } = this.game;
    const { cur, max } = helperManager.getSendXinWuLeftTimesDesc();
    if (cur >= max) return guiTipsManager.showTips('UIHelperTradeZsxw_noneLeft');
    if (!rootModel.IsEnough(GIFT, 1, true)) return;
    guiManager.pushPanelFrom(this, SelectNumberPanel, {
      desc: UIText.UIHelperTradeZsxw_howMany,
      min: 1,
      max: rootModel.getItemCount(GIFT),
      confirmCallback: (count) => this.give(count),
    });
  }

  private async give(count: number) {
    const { game } = this;
    const { guiManager, helperManager, soundManager } = game;
    const name = getItemRow(game, GIFT).name;
    const strContent = StringUtil.stringFormat(UIText.UIHelperTradeZsxw_isSure, count, name);
    if (!(await guiManager.showConfirm({ strContent, showTwoBtns: true }))) return;
    const answer = await send(async () => helperManager.getInfo()?.requestSendGift(GIFT, count));
    if (!answer) return;
    soundManager.palySound('keepsake_sent');
    // Without a card nobody could open it. Whoever leaves the host's list of friends finds it in his log.
    helperManager.shareXinWu(GIFT, count, answer.giftId);
    if (this.isValid) this.flyAway();
  }

  private async flyAway() {
    await this.balloon.play('fly');
    if (this.isValid) this.balloon.play('stand', true);
  }

  onBtnRecvLogClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelperTradeXinWuRecvLog');
  }

  onBtnSendLogClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelperTradeXinWuSendLog');
  }
}
