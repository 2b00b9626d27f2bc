import { getMonsterConfigName } from '../../../app/configTexts';
import type { Row } from '../../../app/data';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node, Sprite } from '../../../engine';
import { GDBattleReport } from '../../../generated/records';
import { RewardItemData } from '../../../items/icons/RewardItemData';
import { send } from '../../../ui/helpers/send';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { EMBattleType } from '../../battles/EMBattleType';
import { UIBattleNewPanel } from '../../battles/UIBattleNewPanel';
import { UIBattleNewPanelShowData } from '../../battles/UIBattleNewPanelShowData';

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
  declare data: Row<'HomeBoss'>;

  override dataChanged() {
    const { data, game, scope } = this;
    const monster = game.staticConfig.getMonsterConfigById(data.monsterId);
    this.labName.string = monster ? getMonsterConfigName(game, monster) : '';
    game.atlasManager.AttachImage(this.monsterIcon, monster?.icon ?? '');
    this.btnLevelLab.string = `${UIText.unlockLevel}:${data.unlockLevel}`;
    this.rewardItems.setData(
      game,
      data.unlockRewardType.map((item, index) => new RewardItemData(item, data.unlockRewardCount[index])),
    );
    scope.watch(
      () => this.getState(),
      (state) => {
        this.btnFight.node.active = state === 'next';
        this.objDefeat.active = state === 'beaten';
        this.btnLock.node.active = state === 'locked';
        this.btnLevel.active = state === 'level';
        this.monsterIcon.gray = state === 'beaten';
      },
      { immediate: true },
    );
  }

  private getState() {
    const { homeManager, playerManager } = this.game;
    const { id, unlockLevel } = this.data;
    const progress = homeManager.getPlayerHome()?.bossProgress ?? 0;
    if (unlockLevel > playerManager.level) return 'level';
    if (id === progress + 1) return 'next';
    return id > progress ? 'locked' : 'beaten';
  }

  onBtnPk() {
    const { guiManager, homeManager } = this.game;
    // The button rests until the fight covers it.
    return send(async () => {
      const answer = await homeManager.getPlayerHome()?.requestAttackHomeBoss(true);
      if (!answer) return;
      const report = answer.report ?? new GDBattleReport();
      const data = new UIBattleNewPanelShowData(null, EMBattleType.Boos, report, false, answer.awards);
      await guiManager.pushPanel(UIBattleNewPanel, { data });
    });
  }

  onBtnLock() {
    this.game.guiManager.showTips(UIText.killBeforeBossToUnlock);
  }
}
