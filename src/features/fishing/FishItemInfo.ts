import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import type { GDItem } from '../../generated/records';
import { ItemIconInfoEx } from '../../items/icons/ItemIconInfoEx';

/** By the quality of the item. */
const QUALITY_TEXTS = [
  'fishEntrust_text_1',
  'fishEntrust_text_2',
  'fishEntrust_text_3',
  'fishEntrust_text_4',
  'fishEntrust_text_5',
  'fishEntrust_text_6',
  'fishEntrust_text_7',
] as const;

/** What icons and details show of a fish: how rare it is reads in the fishers' own words. */
export class FishItemInfo extends ItemIconInfoEx {
  constructor(game: GameApplication, data: number | GDItem, count = 1, size = 100) {
    super(game, data, count, size);
    const text = QUALITY_TEXTS[this.itemConf!.quality - 1];
    this.qualityText = text && UIText[text];
  }
}
