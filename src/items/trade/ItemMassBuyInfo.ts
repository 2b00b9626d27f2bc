import type { Ref } from '@vue/reactivity';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import type { ItemCard } from './ItemCard';

/** What a dialog for buying many of something is opened with. */
export abstract class ItemMassBuyInfo {
  /** Text of the buy button. */
  abstract readonly btnText: string;
  /** What is bought, and the currency that pays for it. */
  abstract readonly awardConfig: Ref<ItemCard>;
  abstract readonly costConfig: Ref<ItemCard>;
  /** For one. */
  abstract readonly price: number;
  abstract readonly buyMinCnt: number;
  abstract readonly buyMaxCnt: number;
  /** What the player holds of the currency. */
  abstract readonly costOwnCnt: number;

  constructor(readonly game: GameApplication) {}

  /** Rejects when nothing was bought. */
  abstract reqBuy(count: number): Promise<Map<number, GDAward>>;
}
