import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import type { UIRankRewardPreviewData } from '../arena/ranking/UIRankRewardPreviewData';
import { UIRankRewardPreviewItem } from '../arena/ranking/UIRankRewardPreviewItem';

/** What the places of the week's ranking bring. */
export class UIRankRewardPreviewTower extends Panel.with({ UIItemsEx, labMyRank: Label }) {
  override onShow(game: GameApplication, { meRank, rewards }: UIRankRewardPreviewData) {
    this.UIItemsEx.setData(game, rewards);
    for (const row of this.UIItemsEx.items) row.getComponent(UIRankRewardPreviewItem)!.updateTowerMeRank(meRank);
    this.labMyRank.string = UIText.curMyRank + UIText.colon + meRank;
  }
}
