import type { Row } from '../../app/data';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, Sprite } from '../../engine';
import { EMRewardState } from '../../items/enums';
import { RewardItemData } from '../../items/icons/RewardItemData';
import { getItemRow } from '../../items/itemRows';
import { claim } from '../../items/rewards/claim';
import { claimParts, showClaim } from '../../items/rewards/showClaim';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIListItem } from '../../ui/lists/UIListItem';
import { coinFactor } from './coinFactor';
import type { TargetReward } from './UIHuntingTargetItemReward';

/** By how many times the coins are given. */
const MEDALS: Record<number, string> = {
  5: 'uihunting_icon_1jin',
  3: 'uihunting_icon_2yin',
  2: 'uihunting_icon_3tong',
};
/** Percent. */
const REWARD_SIZE = 76;

/** A target of the group: whoever is quick gets more for it. */
export class UIHuntingTargetItem extends UIListItem.with({
  ...claimParts,
  labTitle: Label,
  objBei: Node,
  spMedal: Sprite,
  labBei: Label,
  UIItemsEx,
}) {
  declare data: Row<'HuntTask'>;

  override dataChanged() {
    const { data, game, scope } = this;
    const { huntingManager } = game;
    this.labTitle.string = UIText.UIHuntingTeamInfo_text_personalScoreTo + data.teamTaskValue;
    scope.follow(
      () => huntingManager.getHuntTargetRewardState(data),
      (state) => showClaim(this, state),
    );
    scope.follow(
      () => huntingManager.getRank(data.id),
      (rank) => this.showRewards(rank),
    );
  }

  private showRewards(rank: number) {
    const { game } = this;
    const { coinType, coinCount, itemType, itemCount } = this.data;
    const reward = (itemId: number, count: number, num = -1): TargetReward => ({
      reward: Object.assign(new RewardItemData(itemId, count), { itemSize: REWARD_SIZE }),
      num,
    });
    const others = itemType.map((itemId, index) => reward(itemId, itemCount[index]));
    this.UIItemsEx.setData(game, [reward(coinType, coinCount, rank), ...others]);

    const factor = coinFactor(rank);
    this.objBei.active = factor > 1;
    if (factor === 1) return;
    const coins = getItemRow(game, coinType).name;
    this.labBei.string = StringUtil.stringFormat(UIText.UIHuntingTarget_times, factor, coins);
    game.atlasManager.AttachImage(this.spMedal, MEDALS[factor]);
  }

  async onBtnGetRewardClick() {
    const { data, game } = this;
    const { huntingManager } = game;
    if (huntingManager.getHuntTargetRewardState(data) !== EMRewardState.CanGetReward) return;
    await claim(game, () => huntingManager.getGDHunter()!.requestGetTargetAward(data.id));
  }
}
