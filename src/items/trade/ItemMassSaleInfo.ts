import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import type { ItemCard } from './ItemCard';

/** What a dialog for selling many of something is opened with. */
export abstract class ItemMassSaleInfo {
  /** Text of the sell button. */
  abstract readonly btnText: string;
  /** What is sold, and what each sale pays. */
  abstract readonly saleConfig: ItemCard;
  abstract readonly awardConfig: ItemCard;
  /** For one. */
  abstract readonly price: number;
  abstract readonly saleMinCnt: number;
  abstract readonly saleMaxCnt: number;
  /** How many the player holds of what is sold. */
  abstract readonly saleOwnCnt: number;

  constructor(readonly game: GameApplication) {}

  /** Why so many can't be sold; empty: they can. */
  checkSaleTips(_count: number) {
    return '';
  }

  abstract reqSale(count: number): Promise<Map<number, GDAward>>;
}
