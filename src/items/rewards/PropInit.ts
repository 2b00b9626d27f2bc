import type { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { EMValueItemId } from '../enums';
import { isEnchant } from '../itemRows';
import { UIAniGold } from './UIAniGold';

/** However much was won: so many tokens at most. */
const MOST_TOKENS = 5;

/** What flies besides enchanting material. */
const CURRENCIES: number[] = [
  EMValueItemId.Gold,
  EMValueItemId.Exp,
  EMValueItemId.Pearl,
  EMValueItemId.Silver,
  EMValueItemId.TradeCoin,
  EMValueItemId.TradeMedal,
  EMValueItemId.AnchorTradeCoin,
];
const SINGLE_REWARDS: number[] = [
  EMValueItemId.Gold,
  EMValueItemId.Exp,
  EMValueItemId.MythicTicket,
  EMValueItemId.MythicUniversalFragment,
];

type Awards = ReadonlyMap<unknown, GDAward>;

/** Lets won things burst as small tokens from the place, in world units, where they were won. */
export class PropInit {
  constructor(
    private readonly game: GameApplication,
    /** The layer of the tokens. */
    private readonly effectParentNode: Node,
  ) {}

  /** The currencies and the enchanting material among the awards. */
  showReward(posX: number, posY: number, awards: Awards) {
    for (const { templateId, count } of awards.values()) {
      if (this.isOneOf(CURRENCIES, templateId)) this.burst(posX, posY, templateId, count);
    }
  }

  /** All awards. */
  showTurntableReward(posX: number, posY: number, awards: Awards) {
    for (const { templateId, count } of awards.values()) this.burst(posX, posY, templateId, count);
  }

  showBossReward(posX: number, posY: number, award?: GDAward | null) {
    if (award) this.burst(posX, posY, award.templateId, award.count);
  }

  showOneReward(posX: number, posY: number, itemId: number, itemCount: number) {
    if (this.isOneOf(SINGLE_REWARDS, itemId)) this.burst(posX, posY, itemId, itemCount);
  }

  private isOneOf(itemIds: number[], itemId: number) {
    return itemIds.includes(itemId) || isEnchant(this.game, itemId);
  }

  private burst(x: number, y: number, itemId: number, amount: number) {
    if (amount <= MOST_TOKENS) this.addItem(x, y, amount, 0, 1, itemId);
    else this.addItem(x, y, MOST_TOKENS, amount % MOST_TOKENS, Math.floor(amount / MOST_TOKENS), itemId);
  }

  /** Tokens of one item; the first `larger` of them are worth one more than `value`. */
  async addItem(x: number, y: number, count: number, larger: number, value: number, itemId: number) {
    const place = this.effectParentNode.toLocal(x, y);
    for (let index = 0; index < count; index++) {
      const node = await this.game.guiManager.addPrefab(this.effectParentNode, 'prefabs/item/goldItem');
      if (!node) return;
      node.setPosition(place.x, place.y);
      node.getComponent(UIAniGold)!.initData(this.game, itemId, value + (index < larger ? 1 : 0));
    }
  }
}
