import type { Ref } from '@vue/reactivity';
import type { Row } from '../../../app/data';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Sprite } from '../../../engine';
import { rewardItems } from '../../../items/rewards/rewardItems';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIListItem } from '../../../ui/lists/UIListItem';

/** What the lair hands to each of its rows. */
export interface HomeBossStage {
  data: Row<'HomeBoss'>;
  /** Id of the last boss beaten. */
  progress: Readonly<Ref<number>>;
  fight: () => Promise<void>;
}

/** A boss around the home: what he guards, and whether the player can challenge him. */
export class UIHomeMapItem extends UIListItem.with({
  monsterIcon: Sprite,
  labName: Label,
  rewardItems: UIItemsEx,
  // One of these four shows.
  btnFight: Button,
  objDefeat: Node,
  btnLock: Button,
  btnLevel: Node,
  btnLevelLab: Label,
}) {
  declare data: HomeBossStage;

  override dataChanged() {
    const { game, scope } = this;
    const { data } = this.data;
    const monster = game.staticConfig.getMonsterConfigById(data.monsterId);
    this.labName.string = monster?.name ?? '';
    game.atlasManager.AttachImage(this.monsterIcon, monster?.icon ?? '');
    this.btnLevelLab.string = `${UIText.unlockLevel}:${UIText.unitGap}${data.unlockLevel}`;
    this.rewardItems.setData(game, rewardItems(data.unlockRewardType, data.unlockRewardCount));
    scope.follow(
      () => this.getState(),
      (state) => {
        this.btnFight.node.active = state === 'next';
        this.objDefeat.active = state === 'beaten';
        this.btnLock.node.active = state === 'locked';
        this.btnLevel.active = state === 'level';
        this.monsterIcon.gray = state === 'beaten';
      },
    );
  }

  private getState() {
    const { data, progress } = this.data;
    if (data.unlockLevel > this.game.playerManager.level) return 'level';
    if (data.id === progress.value + 1) return 'next';
    return data.id > progress.value ? 'locked' : 'beaten';
  }

  onBtnPk() {
    return this.data.fight();
  }

  onBtnLock() {
    this.game.guiTipsManager.showTips('killBeforeBossToUnlock');
  }
}
