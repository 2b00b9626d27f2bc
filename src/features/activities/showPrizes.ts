import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { GameApplication } from '../../game/GameApplication';
import type { UIItemsEx } from '../../ui/lists/UIItemsEx';
import type { UIActivityRewardListItemData } from './UIActivityRewardListItemData';
import type { UIActivityRewardListNewItemData } from './UIActivityRewardListNewItem';

/** Which qualities a preview shows, and how likely a draw brings each of them. */
export interface Chances {
  gailvSet: readonly (string | number)[];
  qualitySet: readonly number[];
}

const titleOf = (quality: number) => UIText[`activity_prizes_${quality}` as 'activity_prizes_1'];

/** Fills a list with the prizes of each quality. */
export function showPrizes(
  game: GameApplication,
  list: UIItemsEx,
  { gailvSet, qualitySet }: Chances,
  prizesOf: (quality: number) => readonly UIActivityRewardListItemData[] | undefined,
) {
  const groups = qualitySet.map(
    (quality, index): UIActivityRewardListNewItemData => ({
      quality: titleOf(quality),
      gailv: StringUtil.stringFormat(UIText.activity_chance, gailvSet[index]),
      list: prizesOf(quality) ?? [],
      delay: 0.04 * index,
    }),
  );
  list.setData(game, groups);
}
