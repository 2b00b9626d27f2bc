import { UIText } from '../../app/UIText';

/** How many of the goods the player has bought of those that he may: 限购：1/5. Nothing where there is no limit. */
export function limitText(bought: number, limit: number) {
  return limit <= 0 ? '' : `${UIText.xiangou_maohao}${bought}/${limit}`;
}
