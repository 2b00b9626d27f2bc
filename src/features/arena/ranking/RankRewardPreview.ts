import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import type { UIRankRewardPreviewData } from './UIRankRewardPreviewData';
import { UIRankRewardPreviewItem } from './UIRankRewardPreviewItem';

/** What the places in a ranking bring. Rankings with a preview of their own derive theirs from it. */
export class RankRewardPreview extends Panel.with({
  UIItemsEx,
  /** How long places can still change. */
  objCDParent: Node,
  labTime: Label,
  /** Stands for the time when it has run out. */
  objNoTime: Node,
}) {
  override closesOutside = true;

  override onShow(game: GameApplication, showData: UIRankRewardPreviewData) {
    const { endAt, meRank, rewards, showCD, showSelfRank } = showData;
    this.UIItemsEx.setData(game, rewards);
    for (const node of this.UIItemsEx.items) {
      const row = node.getComponent(UIRankRewardPreviewItem)!;
      if (showSelfRank) row.setMeRank(meRank);
      else row.updateMeRank(meRank);
    }
    this.objCDParent.active = showCD;
    if (showCD) this.showTime(endAt);
  }

  private showTime(endAt: number) {
    const { gameDataManager, rootModel } = this.game;
    this.scope.follow(
      () => Math.max(0, rootModel.getCDLeftTime(endAt)),
      (seconds) => {
        this.labTime.string = gameDataManager.getSecondTimeChinese(seconds);
        this.labTime.node.active = seconds > 0;
        this.objNoTime.active = seconds === 0;
      },
    );
  }
}
