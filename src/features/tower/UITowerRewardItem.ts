import { levelText } from '../../app/amounts';
import { Label, Node, Skeleton } from '../../engine';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { cardParts, showCard } from './showCard';
import { UITowerBuyGrid } from './UITowerBuyGrid';
import { UITowerRewardTips } from './UITowerRewardTips';

export interface CardSlot {
  /** From 0. */
  index: number;
  /** It shows at once what lies in the slot. Else only when it is filled again: a card on its way isn't there yet. */
  needscore: boolean;
}

/** One of the player's slots for cards. */
export class UITowerRewardItem extends UIItemTemplate.with({
  ...cardParts,
  /** Plays when a card arrives. */
  effect: Skeleton,
  objOpen: Node,
  objHave: Node,
  labItemLevel: Label,
  objNoHave: Node,
  objNoOpen: Node,
  /** The mark of a chosen slot. */
  select: Node,
}) {
  declare data: CardSlot;

  private get isOpen() {
    return this.game.towerManager.IsOpenGrid(this.data.index);
  }

  private get card() {
    return this.isOpen ? this.game.towerManager.GetGridData(this.data.index) : null;
  }

  override dataChanged() {
    this.select.active = false;
    if (!this.data.needscore) this.showSlot();
    else {
      this.scope.follow(
        () => [this.isOpen, this.card?.cardTemplateId, this.card?.level],
        () => this.showSlot(),
      );
    }
  }

  showSlot() {
    const { card, game, isOpen } = this;
    const row = game.staticConfig.getTowerLootConfigById(card?.cardTemplateId ?? 0);
    this.objNoOpen.active = !isOpen;
    this.objOpen.active = isOpen;
    this.objHave.active = !!row;
    this.objNoHave.active = !row;
    if (!card || !row) return;
    showCard(game, this, row);
    this.labItemLevel.string = levelText(card.level);
  }

  /** Shows the card that has just come. */
  async playCome() {
    this.effect.node.active = true;
    this.game.soundManager.palySound('tower_card');
    const coming = this.effect.play('come');
    this.showSlot();
    await coming;
    if (this.isValid) this.effect.node.active = false;
  }

  onBtnClick() {
    const { clickRewardFunc } = this.game.towerManager;
    if (clickRewardFunc) clickRewardFunc(this.data.index, this);
    else this.onBtnReward();
  }

  /** Tells what the card does, or opens one more slot. */
  onBtnReward() {
    const { card, game } = this;
    if (!this.isOpen) game.guiManager.pushPanelFrom(this, UITowerBuyGrid);
    else if (card && this.objHave.active)
      game.guiManager.pushPanelFrom(this, UITowerRewardTips, { card, near: this.node });
  }
}
