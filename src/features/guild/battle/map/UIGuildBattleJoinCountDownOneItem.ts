import { EMBundleName } from '../../../../app/EMBundleName';
import { RichText } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { ContentGroup } from '../../../../ui/lists/ContentGroup';
import { View } from '../../../../ui/View';
import { RESOURCES, resourceNames, STRONGHOLD, showGuideTexts } from './guide';

/** First page of the guide: the fog, and what lies in it. */
export class UIGuildBattleJoinCountDownOneItem extends View.with({
  richTextOne: RichText,
  richTextTwo: RichText,
  cont: ContentGroup,
}) {
  async setData(game: GameApplication) {
    showGuideTexts(game, '峡谷征战图1', this.richTextOne, this.richTextTwo);
    this.cont.setData(game, resourceNames(game, [...RESOURCES, STRONGHOLD]));
    // The operator's text may show it by this name.
    const icon = await game.assetsManager.getSpriteFrame('gvg_map_search_bg', EMBundleName.GuildBattle);
    if (icon && this.isValid) this.richTextOne.pictures = { icon };
  }
}
