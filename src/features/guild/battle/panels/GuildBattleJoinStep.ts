import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Label } from '../../../../engine';
import { ItemIconInfoEx } from '../../../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../../../items/icons/UIItemIconEx';
import { claimParts, showClaim } from '../../../../items/rewards/showClaim';
import { send } from '../../../../ui/helpers/send';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';

/** A reward for having joined so many battles of the season. */
export class GuildBattleJoinStep extends UIItemTemplate.with({
  ...claimParts,
  labNeed: Label,
  itemIconEx: UIItemIconEx,
}) {
  /** Which one, from 1. */
  declare data: number;

  override dataChanged() {
    const { data, game } = this;
    const { attendRewardCount, attendRewardType, attendRewardValue } = game.staticConfig.GuildBattleBaseConfig;
    const index = data - 1;
    this.labNeed.string = StringUtil.stringFormat(UIText.UIGuildBattleSeasonAward_step, attendRewardValue[index]);
    this.itemIconEx.setData(game, new ItemIconInfoEx(game, attendRewardType[index], attendRewardCount[index]));
    this.scope.watch(
      () => game.gbManager.joinRewardState(data),
      (state) => showClaim(this, state),
      { immediate: true },
    );
  }

  async onBtnGetRewardClick() {
    const { gbManager, rootModel, showRewardManager } = this.game;
    const { seasonStartAt } = gbManager.getGuildBattleSelfData!;
    const response = await send(() => rootModel.player!.requestGBSeasonJoinRewards(this.data, seasonStartAt));
    if (response) showRewardManager.showUIShowGetItems(response.awards, true);
  }
}
