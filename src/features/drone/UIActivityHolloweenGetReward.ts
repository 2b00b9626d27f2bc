import { SwitchKeys } from '../../app/SwitchKeys';
import { UIText } from '../../app/UIText';
import { Button, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMBounsType } from '../../generated/records';
import { AdBonusPoint } from '../../platform/IPlatform';
import { send } from '../../ui/helpers/send';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { showVideoIcon } from '../platform/PlatformADIcon';

/** More of them are in a list that can be moved. */
const MOST_AT_ONCE = 3;

/** What the drone carries, and what it takes to get it: nothing, a video, or diamonds. */
export class UIActivityHolloweenGetReward extends Panel.with({
  // One of the two has the present.
  items: UIItemsEx,
  itemsScrolllview: UIItemsEx,
  // One of the three takes it.
  btnGetReward: Button,
  btnGetRewardAD: Button,
  btnGetRewardZuanShi: Button,
  adIcon: Node,
  adIconDouyin: Node,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  /** The video has been watched, and the present is on its way. */
  private isPaidByVideo = false;

  override onShow(game: GameApplication) {
    const { activityHolloweenManager, packageManager, platform, switchManager } = game;
    showVideoIcon(this);
    // Given, also when the answer got lost.
    this.closeOnChange(() => activityHolloweenManager.getGDDroneInfo()?.lastGotAwardAt);

    const present = activityHolloweenManager.getRewardList();
    const isLarge = present.length > MOST_AT_ONCE;
    this.items.node.active = !isLarge;
    this.itemsScrolllview.node.active = isLarge;
    (isLarge ? this.itemsScrolllview : this.items).setData(game, present);

    const hasPlan = switchManager.get(SwitchKeys.DronePlan);
    const isFree = hasPlan && packageManager.usedMonthCard();
    this.btnGetReward.node.active = isFree;
    const isForVideo = hasPlan && !isFree && platform.hasVideos;
    this.btnGetRewardAD.node.active = isForVideo;
    this.btnGetRewardZuanShi.node.active = !isFree && !isForVideo;
  }

  /** Not from the beginning of a video until the present is here, unless the host never tells how the video went. */
  override onBtnClosedClick() {
    if (!this.game.adBonusManager.isWatching.value && !this.isPaidByVideo) super.onBtnClosedClick();
  }

  /** Closes the panel when the present has come. */
  private async claim(bonusType: EMBounsType) {
    const { activityHolloweenManager, showRewardManager } = this.game;
    const response = await send(() => activityHolloweenManager.getGDDroneInfo()!.requestGetAward(bonusType));
    if (!response) return false;
    showRewardManager.showUIShowGetItems(response.awards);
    super.onBtnClosedClick();
    return true;
  }

  onBtnGetRewardClick() {
    return this.claim(EMBounsType.None);
  }

  onBtnGetRewardZuanShiClick() {
    const { activityHolloweenManager, adBonusManager } = this.game;
    adBonusManager.offer(
      {
        costNum: activityHolloweenManager.getCostData().costNum,
        content: UIText.watchingVideoToGetReward,
        adBonusPoint: AdBonusPoint.HolloweenADZuanShi,
      },
      (paidBy) => this.claim(paidBy),
    );
  }

  onBtnGetRewardADClick() {
    if (this.isPaidByVideo) return;
    return this.game.adBonusManager.untilLetGo(this.watch());
  }

  private async watch() {
    const { adBonusManager } = this.game;
    if (!(await adBonusManager.watch(AdBonusPoint.HolloweenAD))) {
      super.onBtnClosedClick();
      return;
    }
    this.isPaidByVideo = true;
    adBonusManager.trace(AdBonusPoint.HolloweenAD, '4');
    if (!(await this.claim(EMBounsType.Video))) adBonusManager.trace(AdBonusPoint.HolloweenAD, '5');
    this.isPaidByVideo = false;
  }
}
