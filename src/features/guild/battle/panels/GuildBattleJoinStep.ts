import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Label } from '../../../../engine';
import { ItemIconInfoEx } from '../../../../items/icons/ItemIconInfoEx';
import { UIItemIconEx } from '../../../../items/icons/UIItemIconEx';
import { claim } from '../../../../items/rewards/claim';
import { claimParts, showClaim } from '../../../../items/rewards/showClaim';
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
    this.scope.follow(
      () => game.gbManager.joinRewardState(data),
      (state) => showClaim(this, state),
    );
  }

  onBtnGetRewardClick() {
    const { gbManager, rootModel } = this.game;
    const { seasonStartAt } = gbManager.getGuildBattleSelfData!;
    return claim(this.game, () => rootModel.player!.requestGBSeasonJoinRewards(this.data, seasonStartAt));
  }
}
