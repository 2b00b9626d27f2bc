import { RichText } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { ContentGroup } from '../../../../ui/lists/ContentGroup';
import { View } from '../../../../ui/View';
import { BUILDINGS, RESOURCES, resourceNames, showGuideTexts } from './guide';

/** Second page: what is gathered, and what it raises. */
export class UIGuildBattleJoinCountDownTwoItem extends View.with({
  richTextOne: RichText,
  richTextTwo: RichText,
  contO: ContentGroup,
  contT: ContentGroup,
}) {
  setData(game: GameApplication) {
    showGuideTexts(game, '峡谷征战图2', this.richTextOne, this.richTextTwo);
    this.contO.setData(game, resourceNames(game, RESOURCES));
    this.contT.setData(game, resourceNames(game, BUILDINGS));
  }
}
