import { numberText } from '../../../app/amounts';
import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { showPicture } from '../../../items/icons/showPicture';
import { claim } from '../../../items/rewards/claim';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';

const ENOUGH = '#ffffff';
const NOT_ENOUGH = '#ff4646';

/** Takes the reward of a defeated boss once more, without a fight. */
export class UIBoosMopping extends Panel.with({
  box_haveGet: Node,
  spReward: Sprite,
  lab_moppingNum: Label,
  btn_free: Button,
  lab_freeNum: Label,
  btnMopping: Button,
  lab_sweepCost: Label,
  lab_surplus: Label,
  /** No sweep is left today. */
  box_noGet: Node,
}) {
  override depth = IPanelDepth.PanelThree;
  sweepingTimesFree = 0;
  sweepingTimesAll = 0;
  isDiamondAmple = false;

  override onShow(game: GameApplication, { wildBossConfig }: { wildBossConfig: Row<'WildBoss'> }) {
    const { sweepRewardType, sweepRewardCount, sweepCost } = wildBossConfig;
    const getPrice = () => sweepCost[game.mapManager.getSweepsToday()];
    showPicture(game, this.spReward, game.staticConfig.getItemConfigById(sweepRewardType[0])?.icon ?? '');
    this.lab_moppingNum.string = numberText(sweepRewardCount[0]);
    // A sweep may have been made although its answer was lost: the next one has another price.
    this.scope.follow(
      () => this.getSweepingTimes(),
      (made) => this.showTimes(made, getPrice()),
    );
    this.scope.follow(
      () => game.rootModel.IsEnough(EMValueItemId.Diamond, getPrice()),
      (isEnough) => {
        this.isDiamondAmple = isEnough;
        this.lab_sweepCost.color = isEnough ? ENOUGH : NOT_ENOUGH;
      },
    );
  }

  private showTimes(made: number, price: number) {
    const isLeft = made < this.game.staticConfig.SettingConfig.WildBossSweepCount;
    this.box_haveGet.active = isLeft;
    this.box_noGet.active = !isLeft;
    if (!isLeft) return;
    const isFree = this.sweepingTimesFree > 0;
    this.btn_free.node.active = this.lab_freeNum.node.active = isFree;
    this.btnMopping.node.active = this.lab_surplus.node.active = !isFree;
    this.lab_sweepCost.string = String(price);
    this.lab_surplus.string = StringUtil.stringFormat(UIText.UIBoosMopping_left, this.sweepingTimesAll);
    this.lab_freeNum.string = StringUtil.stringFormat(UIText.UIBoosMopping_left, this.sweepingTimesFree);
  }

  /** Counts the free and the paid sweeps that are left, and returns how many were made today. */
  private getSweepingTimes() {
    const { WildBossFreeSweepCount, WildBossSweepCount } = this.game.staticConfig.SettingConfig;
    const made = this.game.mapManager.getSweepsToday();
    this.sweepingTimesFree = Math.max(0, WildBossFreeSweepCount - made);
    this.sweepingTimesAll = WildBossSweepCount - Math.max(made, WildBossFreeSweepCount);
    return made;
  }

  onBtnFreeClick() {
    return this.sweep();
  }

  onBtnMoppingClick() {
    const { guiTipsManager } = this.game;
    if (!this.isDiamondAmple) guiTipsManager.showTips('diamondsNotEnough');
    else if (this.sweepingTimesAll <= 0) guiTipsManager.showTips('todaySaoDangTimesNotEnough');
    else return this.sweep();
  }

  private async sweep() {
    if (await claim(this.game, () => this.game.mapManager.wildBossInfo.requestSweep())) this.onBtnClosedClick();
  }
}
