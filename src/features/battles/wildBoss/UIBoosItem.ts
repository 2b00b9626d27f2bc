import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Sprite } from '../../../engine';
import { GDBattleReport } from '../../../generated/records';
import { rewardItems } from '../../../items/rewards/rewardItems';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { landscapeOf } from '../chapters/places';
import { EMBattleType } from '../EMBattleType';
import { UIBattleNewPanel } from '../UIBattleNewPanel';
import { UIBattleNewPanelShowData } from '../UIBattleNewPanelShowData';
import { UIBoosMopping } from './UIBoosMopping';

/** A wild boss: what it brings, and what the player can do with it. */
export class UIBoosItem extends UIListItem.with({
  monsterIcon: Sprite,
  monsterName: Label,
  rewardItems: UIItemsEx,
  // One of these five shows.
  obj_level: Node,
  btn_PK: Button,
  btn_Mopping: Button,
  btn_lock: Button,
  obj_defeat: Node,
  lab_level: Label,
  obj_moppingRad: Node,
}) {
  declare data: Row<'WildBoss'>;

  private get progress() {
    return this.game.mapManager.wildBossInfo.progress;
  }

  override dataChanged() {
    const { game, scope, data } = this;
    const monster = game.staticConfig.getMonsterConfigById(data.monsterId);
    this.monsterName.string = monster?.name ?? '';
    game.atlasManager.AttachImage(this.monsterIcon, monster?.icon ?? '');
    this.lab_level.string = StringUtil.stringFormat(UIText.UIBoos_unlockLevel, data.unlockLevel);
    scope.follow(
      () => this.progress >= data.id,
      (isDefeated) => this.showRewards(isDefeated),
    );
    scope.follow(
      () => this.getState(),
      (state) => {
        for (const one of ['obj_level', 'obj_defeat'] as const) this[one].active = one === state;
        for (const one of ['btn_PK', 'btn_Mopping', 'btn_lock'] as const) this[one].node.active = one === state;
      },
    );
    scope.bind(this.obj_moppingRad, 'active', () => data.id === this.progress && game.mapManager.hasFreeSweep());
  }

  /** The first victory has a reward of its own. */
  private showRewards(isDefeated: boolean) {
    const { unlockRewardType, unlockRewardCount, sweepRewardType, sweepRewardCount } = this.data;
    const [items, counts] = isDefeated ? [sweepRewardType, sweepRewardCount] : [unlockRewardType, unlockRewardCount];
    this.rewardItems.setData(this.game, rewardItems(items, counts));
  }

  private getState() {
    const { game, progress } = this;
    const { id, unlockLevel } = this.data;
    if (unlockLevel > game.playerManager.level) return 'obj_level';
    if (id === progress + 1) return 'btn_PK';
    if (id === progress) return 'btn_Mopping';
    return id > progress ? 'btn_lock' : 'obj_defeat';
  }

  async onBtnPKClick() {
    const { guiManager, mapManager } = this.game;
    const { report, awards } = await mapManager.wildBossInfo.requestAttack(true);
    const data = new UIBattleNewPanelShowData(null, EMBattleType.Boos, report ?? new GDBattleReport(), false, awards);
    await guiManager.pushPanel(UIBattleNewPanel, { data, landscape: landscapeOf(this.data.id) });
  }

  onBtnMoppingClick() {
    this.game.guiManager.pushPanel(UIBoosMopping, { wildBossConfig: this.data });
  }

  onBtnLockClick() {
    this.game.guiTipsManager.showTips('killBeforeBossToUnlock');
  }
}
