import { RichText } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { ContentGroup } from '../../../../ui/lists/ContentGroup';
import { View } from '../../../../ui/View';
import { BUILDINGS, resourceNames, showGuideTexts } from './guide';

/** Third page: fights, and the buildings that they are about. */
export class UIGuildBattleJoinCountDownThreeItem extends View.with({
  richTextOne: RichText,
  richTextTwo: RichText,
  cont: ContentGroup,
}) {
  setData(game: GameApplication) {
    showGuideTexts(game, '峡谷征战图3', this.richTextOne, this.richTextTwo);
    const names = resourceNames(game, BUILDINGS);
    this.cont.setData(
      game,
      names.map((desc, index) => ({ desc, isEnd: index === names.length - 1 })),
    );
  }
}
