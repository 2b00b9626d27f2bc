import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { TitleDetail } from './TitleDetail';

/** The title that the player wears, and what all of his give. */
export class UITitleTipsSelf extends TitleDetail.with({ allJiHuoPro: UIItemsEx }) {
  override dataChanged() {
    const { game, scope } = this;
    const { titleManager } = game;
    const getEnd = () => titleManager.wearTitleItem()?.titleInfo?.activateEndTime ?? 0;
    // A title is gone as soon as its time is over, also before the server has taken it off.
    const isOver = () => this.secondsLeft(getEnd()) === 0;
    scope.follow(
      () => (isOver() ? 0 : (titleManager.wearTitleItem()?.templateId ?? 0)),
      (titleId) => this.showTitle(titleId),
    );
    scope.follow(
      () => this.secondsLeft(getEnd()),
      (seconds) => this.showTime(seconds),
    );
    scope.follow(
      () => titleManager.getShengXiaoTitleIds(),
      () => this.allJiHuoPro.setData(game, titleManager.getAllJiHuoProList()),
    );
  }
}
