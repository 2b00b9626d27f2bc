import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { RankRewardPreview } from '../../arena/ranking/RankRewardPreview';
import type { UIRankRewardPreviewData } from '../../arena/ranking/UIRankRewardPreviewData';

/** What the places in one of the festival's rankings bring. */
export class UIActFireWorksSetOffAwardPreview extends RankRewardPreview.with({ labTitle: Label, selfRank: Label }) {
  override onShow(game: GameApplication, data: UIRankRewardPreviewData & { title: string }) {
    super.onShow(game, data);
    this.labTitle.string = data.title;
    this.selfRank.string = StringUtil.stringFormat(UIText.fireworksMyRank, data.meRank > 0 ? data.meRank : '-');
  }
}
