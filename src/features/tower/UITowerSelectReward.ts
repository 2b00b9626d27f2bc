import { ref } from '@vue/reactivity';
import { UIText } from '../../app/UIText';
import { Label, Node, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { send } from '../../ui/helpers/send';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import type { UITowerPendingCardItem } from './UITowerPendingCardItem';
import { UITowerRefreshReward } from './UITowerRefreshReward';
import { UITowerRewardItems } from './UITowerRewardItems';
import { UITowerSelectRewardReplace } from './UITowerSelectRewardReplace';

/** Seconds for which the player sees his card in its slot. */
const PAUSE = 0.5;

/** After a won floor the player takes one of the cards that lie there. */
export class UITowerSelectReward extends Panel.with({
  UITowerRewardItems,
  UIItemsEx,
  /** What happens with the chosen card. */
  labFull: Label,
  objSelectNoItem: Node,
  objSelectItem: Node,
  labSelectItemName: Label,
  labSelectItemDesc: Label,
  /** While he chooses, and while the card flies. */
  objSelectPanel: Node,
  objSelectSuccPanel: Node,
}) {
  override isAboutOne = true;
  /** The chosen card; 0: none. */
  readonly selectData = ref(0);
  /** The card that lies there marked. */
  private lastScript: UITowerPendingCardItem | null = null;
  /** What is offered, as long as he hasn't got one of them. */
  private offer: number[] = [];
  /** A card is on its way to its slot. */
  private readonly isPicking = ref(false);

  override onShow(game: GameApplication) {
    const { towerManager } = game;
    this.objSelectSuccPanel.active = false;
    this.scope.follow(
      () => towerManager.getInfo()?.cardSlotCount,
      () => this.UITowerRewardItems.setData(game, false),
    );
    this.scope.follow(
      () => (this.isPicking.value ? this.offer : [...(towerManager.getInfo()?.pendingCards.values() ?? [])]),
      (offer) => this.setZhanLiPin(offer),
    );
    this.scope.follow(
      () => [this.selectData.value, this.getHint()],
      () => this.updateSelectItem(),
    );
  }

  /** Lays out the cards. Without any there is nothing to choose, such as when he has chosen on another device. */
  private setZhanLiPin(offer: number[]) {
    this.offer = offer;
    this.lastScript = null;
    this.selectData.value = 0;
    const callback = (cardId: number, row: UITowerPendingCardItem) => this.choose(cardId, row);
    this.UIItemsEx.setData(
      this.game,
      offer.map((data) => ({ data, callback })),
    );
    if (offer.length === 0) this.onBtnClosedClick();
  }

  private choose(cardId: number, row: UITowerPendingCardItem) {
    if (cardId === this.selectData.value) return;
    this.lastScript?.showSelect(false);
    row.showSelect(true);
    this.lastScript = row;
    this.selectData.value = cardId;
  }

  // ---- The chosen card

  private get isMaxLevel() {
    const { staticConfig, towerManager } = this.game;
    const cardId = this.selectData.value;
    const held = towerManager.findHeld(cardId);
    return held !== null && held.level >= staticConfig.getTowerLootConfigById(cardId)!.maxLevel;
  }

  private getHint() {
    const { towerManager } = this.game;
    const cardId = this.selectData.value;
    if (cardId === 0 || this.isPicking.value) return '';
    if (this.isMaxLevel) return UIText.UITowerSelectReward_text_itemIsMaxLevel;
    if (towerManager.findHeld(cardId)) return UIText.UITowerSelectReward_text_itemCanLevel;
    return towerManager.getRewardIsFull(cardId) ? UIText.UITowerSelectReward_text_isFull : '';
  }

  private updateSelectItem() {
    const { staticConfig, towerManager } = this.game;
    const card = staticConfig.getTowerLootConfigById(this.selectData.value);
    this.objSelectItem.active = !!card;
    this.objSelectNoItem.active = !card;
    this.labFull.string = this.getHint();
    if (!card) return;
    this.labSelectItemName.string = card.name;
    this.labSelectItemDesc.string = towerManager.getTowerLootDesc(card);
  }

  // ---- Taking it

  async onBtnConfirmClick() {
    const { guiManager, guiTipsManager, towerManager } = this.game;
    const cardId = this.selectData.value;
    if (cardId === 0) return guiTipsManager.showTips('tips_UITowerSelectReward_needSelectOne');
    if (this.isMaxLevel) return guiTipsManager.showTips('UITowerSelectReward_text_itemIsMaxLevel');
    if (!towerManager.getRewardIsFull(cardId)) return this.pick(cardId);
    const replacing = await guiManager.pushPanelFrom(this, UITowerSelectRewardReplace, cardId);
    await replacing?.closed.promise;
    if (!replacing || !this.isValid) return;
    if (replacing.slot >= 0) await this.pick(cardId, replacing.slot);
    // He has opened one more slot instead.
    else if (!towerManager.getRewardIsFull(cardId)) await this.pick(cardId);
  }

  /** Puts the card into the slot of another one, or flies it into the one that has room for it. */
  private async pick(cardId: number, replaced = -1) {
    const { guiTipsManager, towerManager } = this.game;
    const info = towerManager.getInfo()!;
    const place = [...info.pendingCards].findLast(([, id]) => id === cardId);
    if (!place) return;
    const isHeld = towerManager.findHeld(cardId) !== null;
    const slot = replaced >= 0 ? replaced : towerManager.getFreeGridIndex(cardId);
    this.isPicking.value = true;
    const response = await send(() => info.requestPickCard(place[0], slot));
    if (response && this.isValid && replaced < 0) await this.playEffect(slot);
    if (response) {
      guiTipsManager.showTips(isHeld ? 'tips_UITowerSelectReward_levelUpItem' : 'tips_UITowerSelectReward_getNewOne');
    }
    // Closes when nothing is offered any more.
    this.isPicking.value = false;
  }

  private async playEffect(slot: number) {
    this.objSelectPanel.active = false;
    this.objSelectSuccPanel.active = true;
    const target = this.UITowerRewardItems.slots[slot];
    await this.lastScript?.flyTo(target.node, this.node);
    if (!this.isValid) return;
    await target.playCome();
    if (this.isValid) await tween(this.node).delay(PAUSE).start();
  }

  onBtnGiveupClick() {
    // Agreed with the operator: it doesn't wait for the answer.
    this.onBtnClosedClick();
    return this.game.towerManager.getInfo()!.requestPickCard(-1, -1);
  }

  onBtnUpdateClick() {
    this.game.guiManager.pushPanelFrom(this, UITowerRefreshReward);
  }
}
