import { ClientUtil } from '../../app/ClientUtil';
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
  override showMask = true;
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;
  /** False from the start of a video until its present has come: the panel stays. */
  isCanClickBtnAD = true;

  override onShow(game: GameApplication) {
    const { activityHolloweenManager, packageManager, switchManager } = game;
    showVideoIcon(this);

    const present = activityHolloweenManager.getRewardList();
    const isLarge = present.length > MOST_AT_ONCE;
    this.items.node.active = !isLarge;
    this.itemsScrolllview.node.active = isLarge;
    (isLarge ? this.itemsScrolllview : this.items).setData(game, present);

    const hasPlan = switchManager.get(SwitchKeys.DronePlan);
    const isFree = hasPlan && packageManager.usedMonthCard();
    this.btnGetReward.node.active = isFree;
    this.btnGetRewardAD.node.active = hasPlan && !isFree;
    this.btnGetRewardZuanShi.node.active = !hasPlan;
  }

  override onBtnClosedClick() {
    if (this.isCanClickBtnAD) super.onBtnClosedClick();
  }

  /** Closes the panel when the present has come. */
  private async claim(bonusType: EMBounsType) {
    const { activityHolloweenManager, showRewardManager } = this.game;
    const response = await send(() => activityHolloweenManager.getGDDroneInfo()!.requestGetAward(bonusType));
    this.isCanClickBtnAD = true;
    if (!response) return false;
    showRewardManager.showUIShowGetItems(response.awards);
    this.onBtnClosedClick();
    return true;
  }

  onBtnGetRewardClick() {
    return this.claim(EMBounsType.None);
  }

  onBtnGetRewardZuanShiClick() {
    const { activityHolloweenManager, guiManager } = this.game;
    guiManager.pushPanelFrom(this, 'UIConfrimAD', {
      costNum: activityHolloweenManager.getCostData().costNum,
      content: UIText.watchingVideoToGetReward,
      adBonusPoint: AdBonusPoint.HolloweenADZuanShi,
      buycallback: () => this.claim(EMBounsType.CostDiamond),
      adcallback: () => this.claim(EMBounsType.Video),
    });
  }

  onBtnGetRewardADClick() {
    if (!this.isCanClickBtnAD) return;
    this.isCanClickBtnAD = false;
    this.playAD();
  }

  async playAD() {
    const { guiTipsManager, platform } = this.game;
    this.trace('0');
    const isWatched = await platform.playAdVideo(AdBonusPoint.HolloweenAD);
    if (!isWatched) {
      this.trace('2');
      this.isCanClickBtnAD = true;
      this.onBtnClosedClick();
      guiTipsManager.showTips(UIText.adPlayFailed, false);
      this.playMusic();
      return;
    }
    this.trace('1');
    // The connection may have been lost meanwhile.
    await ClientUtil.waitConnect();
    this.trace('3');
    // He has left the game.
    if (!this.isValid) return;
    this.trace('4');
    const claim = this.claim(EMBounsType.Video);
    this.playMusic();
    if (!(await claim)) this.trace('5');
  }

  /** The video has silenced it. */
  private playMusic() {
    const { soundManager, staticConfig } = this.game;
    soundManager.palyMusic(staticConfig.SoundConfig.bgm_main);
  }

  private trace(step: string) {
    this.game.platform.traceLog('playAdVideo', { c_step_str: step, c_data_str: AdBonusPoint.HolloweenAD });
  }
}
