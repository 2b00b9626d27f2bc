import { levelText } from '../../app/amounts';
import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Panel } from '../../ui/Panel';
import { cardParts, showCard } from './showCard';
import type { UITowerRewardItem } from './UITowerRewardItem';
import { UITowerRewardItems } from './UITowerRewardItems';

/** All slots are full: which card goes for the new one? */
export class UITowerSelectRewardReplace extends Panel.with({
  ...cardParts,
  labName: Label,
  labDesc: Label,
  UITowerRewardItems,
  /** The card that would go, once he has tapped one. */
  objOld: Node,
  labOldName: Label,
  labOldDesc: Label,
  objWhich: Node,
}) {
  /** The slot that he has decided for; -1: none. */
  slot = -1;
  /** The one that is marked. */
  private selectIndex = -1;

  override onShow(game: GameApplication, rewardTempId: number) {
    const { staticConfig, towerManager } = game;
    const card = staticConfig.getTowerLootConfigById(rewardTempId)!;
    showCard(game, this, card);
    this.labName.string = card.name;
    this.labDesc.string = towerManager.getTowerLootDesc(card);
    this.UITowerRewardItems.setData(game, true);
    this.showOld();
    towerManager.clickRewardFunc = (index, row) => this.choose(index, row);
    // With one more slot no card has to go.
    this.closeOnChange(() => towerManager.getRewardIsFull(rewardTempId));
  }

  override onHide() {
    this.game.towerManager.clickRewardFunc = null;
  }

  /** The card in the marked slot. */
  private get selectData() {
    const { towerManager } = this.game;
    return towerManager.IsOpenGrid(this.selectIndex) ? towerManager.GetGridData(this.selectIndex) : null;
  }

  private choose(index: number, row: UITowerRewardItem) {
    this.selectIndex = index;
    for (const slot of this.UITowerRewardItems.slots) slot.select.active = slot === row;
    this.showOld();
    // What a card does stands here already.
    if (!this.selectData) row.onBtnReward();
  }

  private showOld() {
    const { selectData } = this;
    const { staticConfig, towerManager } = this.game;
    const card = staticConfig.getTowerLootConfigById(selectData?.cardTemplateId ?? 0);
    this.objOld.active = !!card;
    this.objWhich.active = !card;
    if (!card || !selectData) return;
    this.labOldName.string = `${card.name} ${levelText(selectData.level)}`;
    this.labOldDesc.string = towerManager.getTowerLootDesc(card, selectData.level);
  }

  onBtnReplaceClick() {
    if (!this.selectData) {
      this.game.guiTipsManager.showTips('tips_TowerSelectRewardReplace_needSelectOne');
      return;
    }
    this.slot = this.selectIndex;
    this.onBtnClosedClick();
  }
}
