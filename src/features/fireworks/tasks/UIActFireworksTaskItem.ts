import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { SwitchKeys } from '../../../app/SwitchKeys';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Sprite } from '../../../engine';
import { EMRewardState } from '../../../items/enums';
import { claim } from '../../../items/rewards/claim';
import { claimParts, showClaim } from '../../../items/rewards/showClaim';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { buyForMoney } from '../../shops/buying';
import { getStep, isTaskFinishAll, shownRewards, stageName } from './stages';

/** A task: how far the fuse of its present stage has burnt, and what lies at its end. */
export class UIActFireworksTaskItem extends UIItemTemplate.with({
  taskName: Label,
  taskDesc: Label,
  /** What is left of the fuse, and the fire on it. */
  rope: Sprite,
  spark: Node,
  lock: Node,
  list: UIItemsEx,
  award: Node,
  ...claimParts,
  /** For tasks that are bought first. */
  openTaskBtn: Button,
  openCount: Label,
}) {
  declare data: Row<'FireworksTask'>;

  override dataChanged() {
    const { data, game, scope } = this;
    const { id, stepCount } = data;
    const { actFireworksManager: manager, multilingualManager, shopManager, switchManager } = game;
    const isUnlocked = () => manager.isTaskUnLock(id);
    const stage = () => {
      const done = manager.getTaskInfo(id)?.count ?? 0;
      const step = getStep(data, done);
      return { step, done: Math.min(done, stepCount[step]), needed: stepCount[step] };
    };
    const burnt = () => stage().done / stage().needed;

    this.taskName.string = data.name;
    scope.bind(this.taskDesc, 'string', () => {
      const { done, needed, step } = stage();
      const goal = StringUtil.stringFormat(data.desc, `${done}/${needed}`);
      return StringUtil.stringFormat(UIText.fireworksTaskLine, stageName(game, step), goal);
    });
    this.rope.fillType = 'horizontal';
    scope.bind(this.rope, 'fillRange', () => 1 - burnt());
    scope.bind(this.spark, 'x', () => this.rope.node.width * (burnt() - 0.5));
    scope.bind(this.spark, 'active', () => isUnlocked() && burnt() < 1);
    scope.bind(this.lock, 'active', () => !isUnlocked());

    scope.bind(this.award, 'active', isUnlocked);
    scope.bind(this.openTaskBtn.node, 'active', () => !isUnlocked() && switchManager.get(SwitchKeys.Payment));
    scope.bind(this.openCount, 'string', () => {
      const price = this.unlock && shopManager.getShopGoodsPrice(this.unlock.info.price);
      return price ? multilingualManager.getYuan(price.costNum / 100) : '';
    });
    scope.follow(
      () => this.state,
      (state) => showClaim(this, state),
    );
    // As text, so that the rewards are made anew only when they are others.
    scope.follow(
      () => JSON.stringify(shownRewards(data, manager.getTaskInfo(id), isUnlocked())),
      (rewards) => this.list.setData(game, JSON.parse(rewards)),
    );
  }

  private get state() {
    const { actFireworksManager: manager } = this.game;
    if (manager.canGetTaskAward(this.data.id)) return EMRewardState.CanGetReward;
    const isFinished = isTaskFinishAll(this.data, manager.getTaskInfo(this.data.id));
    return isFinished ? EMRewardState.GetRewardSucc : EMRewardState.NoCanReward;
  }

  private get unlock() {
    return this.game.shopManager.getOpenTaskShopGoods(this.data.shopGoodsId);
  }

  awardClick() {
    const { actFireworksManager } = this.game;
    return claim(this.game, () => actFireworksManager.fireworksBaseData!.requestFireworksGetTaskAward(this.data.id));
  }

  async openTaskClick() {
    const { unlock } = this;
    if (unlock) await buyForMoney(this.game, unlock);
  }

  detailClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIActFireworksTaskAwardDetail', this.data.id);
  }
}
