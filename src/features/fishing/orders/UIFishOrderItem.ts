import { countText } from '../../../app/amounts';
import { getQualityTextAndColor } from '../../../app/StringDefine';
import { UIText } from '../../../app/UIText';
import { Label, Node, RichText, Sprite, tween } from '../../../engine';
import { EMTaskType, type GDFishTask } from '../../../generated/records';
import { EMRewardState, EMValueItemId } from '../../../items/enums';
import { RewardItemData } from '../../../items/icons/RewardItemData';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { getItemRow } from '../../../items/itemRows';
import { claimParts, showClaim } from '../../../items/rewards/showClaim';
import { askSpending } from '../../../ui/helpers/askSpending';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

const PICTURES: Partial<Record<EMTaskType, string>> = {
  [EMTaskType.FishingType]: 'order_fish',
  [EMTaskType.FishingLength]: 'order_length',
  [EMTaskType.FishingQuality]: 'order_quality',
};
/** Orders of so many stars aren't given back in passing. */
const PRECIOUS = 4;

/** An order: what it asks for, how far it is, and what it brings. */
export class UIFishOrderItem extends UIItemTemplate.with({
  ...claimParts,
  img: Sprite,
  orderName: Label,
  orderDesc: RichText,
  orderCount: Label,
  starNode: [Node],
  rewardItems: UIItemsEx,
  redNode: Node,
  /** Of another order instead. */
  swapCost: UICostIdNumTemplate,
}) {
  /** Its index among the orders. */
  declare data: number;

  private get order(): GDFishTask | null {
    return this.game.fishManager.getOrder(this.data);
  }

  override dataChanged() {
    const { data, game, scope } = this;
    const { order } = this;
    if (!order) return;
    const { refreshOrderCostRefreshTicket } = game.staticConfig.SettingConfig;
    this.swapCost.setData(game, EMValueItemId.RefreshTicket, refreshOrderCostRefreshTicket, true);
    scope.follow(
      () => order.taskId,
      () => this.showTask(order),
    );
    scope.bind(this.orderCount, 'string', () => `${order.curCount}/${order.needCount}`);
    scope.bind(this.redNode, 'active', () => game.fishManager.orderTaskRed(data));
    scope.follow(
      () => stateOf(order),
      (state) => showClaim(this, state),
    );
  }

  private showTask(order: GDFishTask) {
    const { game } = this;
    const { fishManager, helperManager, staticConfig } = game;
    const row = staticConfig.getFishOrderTaskConfigById(order.taskId);
    if (!row) return;
    const { qualityColor } = getQualityTextAndColor(row.star);
    this.orderName.string = row.name;
    this.orderName.color = qualityColor;
    this.orderDesc.string = fishManager.typeTaskDesc(
      row.desc,
      order.taskType,
      order.needCount,
      order.needValue,
      '<color=#DF0000>{0}</color>',
    );
    for (const [index, star] of this.starNode.entries()) star.active = index < row.star;
    this.img.image = PICTURES[order.taskType] ?? staticConfig.getItemConfigById(order.needValue)?.icon ?? '';
    const more = helperManager.getAddFishOrderAward();
    const awards = row.awardType.map((id, i) => {
      return new RewardItemData(id, row.awardCount[i] + Math.floor(row.awardCount[i] * more));
    });
    this.rewardItems.setDataNoDestoryItems(game, awards);
  }

  async onBtnGetRewardClick() {
    const { fishManager, showRewardManager } = this.game;
    showRewardManager.showUIShowGetItems(await fishManager.getOrderAwards(this.data));
  }

  async onRefreshOrderClick() {
    const { data, game } = this;
    const { fishManager, guiManager, rootModel, staticConfig } = game;
    const price = staticConfig.SettingConfig.refreshOrderCostRefreshTicket;
    // While he thinks, a new day may bring other orders.
    const about = () => this.order?.taskId;
    const amount = price > 1 ? countText(price) + UIText.unitGap : '';
    const question = {
      descO: UIText.isXiaoHao,
      descT: amount + UIText.UIFishOrder_tips_refresh,
      sprite: getItemRow(game, EMValueItemId.RefreshTicket).icon,
      about,
    };
    if (!(await askSpending(game, 'fishOrderRefresh', question))) return;
    const { star = 0 } = staticConfig.getFishOrderTaskConfigById(this.order?.taskId ?? 0) ?? {};
    const { UIFishOrderItem_refresh_tips } = UIText;
    const isSure =
      star < PRECIOUS ||
      (await guiManager.showConfirm({ strContent: UIFishOrderItem_refresh_tips, showTwoBtns: true, about }));
    // Agreed with the operator: who has no tickets reads so after the questions.
    if (!isSure || !rootModel.IsEnough(EMValueItemId.RefreshTicket, price, true)) return;
    await fishManager.refreshOrderInfo(data);
    if (this.isValid) await this.turnOver();
  }

  /** The new order comes out of the old one's place. */
  private turnOver() {
    this.game.soundManager.palySound('order_paper');
    this.node.setScale(1, 0);
    return tween(this.node).to(0.3, { scaleY: 1 }, 'backOut').start();
  }
}

function stateOf({ curCount, needCount, isGotAward }: GDFishTask): EMRewardState {
  if (isGotAward) return EMRewardState.GetRewardSucc;
  return curCount >= needCount ? EMRewardState.CanGetReward : EMRewardState.NoCanReward;
}
