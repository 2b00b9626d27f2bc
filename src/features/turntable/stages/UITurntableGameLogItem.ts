import { ClientUtil } from '../../../app/ClientUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Sprite } from '../../../engine';
import type { GDTurntableBossRecord } from '../../../generated/records';
import { RewardItemData } from '../../../items/icons/RewardItemData';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { EMUITurntableGameLogItemType } from '../EMUITurntableGameLogItemType';
import { showStagePlace } from './showStagePlace';

/** A fight of the team: how it went, and what it has brought. */
export class UITurntableGameLogItem extends UIListItem.with({
  place: Sprite,
  lab_name: Label,
  lab_time: Label,
  rewardItems: UIItemsEx,
  obj_win: Node,
  obj_lose: Node,
  // One of these.
  btn_getReward: Button,
  btn_huifang: Button,
}) {
  declare data: GDTurntableBossRecord;

  override dataChanged() {
    const { data, game, scope } = this;
    const { staticConfig, timerManager, turntableGameManager: manager } = game;
    const { awards, id, isWin, progress, time } = data;
    showStagePlace(this.place, progress);
    const stage = staticConfig.getTreasureHunterLevelConfigById(progress);
    this.lab_name.string = stage ? manager.getStageName(stage) : String(progress);
    this.lab_time.string = ClientUtil.timeToText(
      Math.max(0, Math.floor((timerManager.timestamps.frame - time) / 1000)),
    );
    this.obj_win.active = isWin;
    this.obj_lose.active = !isWin;
    // A hunt that doesn't pay any more has brought nothing.
    scope.follow(
      () => manager.getTodayJoinLeftTimes() >= 0,
      (isPaid) => {
        const rewards = isPaid ? [...awards].map(([itemId, count]) => new RewardItemData(itemId, count)) : [];
        this.rewardItems.setData(game, rewards);
      },
    );
    const isClaimable = () =>
      manager.showBtnGetRewardOrBtnLuXiangInLogItem(awards.size, id) === EMUITurntableGameLogItemType.ShowBtnGetReward;
    scope.bind(this.btn_getReward.node, 'active', isClaimable);
    scope.bind(this.btn_huifang.node, 'active', () => !isClaimable());
  }

  async onBtnGetRewardClick() {
    const { guiTipsManager, showRewardManager, turntableGameManager: manager } = this.game;
    if (!manager.isStageOpen()) {
      guiTipsManager.showTips(UIText.UITurntableGameLog_tooLate, false);
      return;
    }
    const { id } = this.data;
    const { awards } = await manager.getInfo().requestBossAward(id);
    showRewardManager.showUIShowGetItems(awards);
  }

  onBtnHuiFangClick() {
    const { isWin, url } = this.data;
    return this.game.turntableGameManager.toWatchRecord(url, isWin);
  }
}
