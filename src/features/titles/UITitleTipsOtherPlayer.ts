import type { GDBattleTarget } from '../../generated/records';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { TitleDetail } from './TitleDetail';

/** The title that another player wears, and what all of his give him. */
export class UITitleTipsOtherPlayer extends TitleDetail.with({ allJiHuoPro: UIItemsEx }) {
  declare data: GDBattleTarget;

  override dataChanged() {
    const { data, game, scope } = this;
    const { staticConfig, tesselManager, titleManager } = game;
    const userInfo = tesselManager.getEntity(data.userInfo);
    const getSeconds = () => this.secondsLeft(userInfo?.titleEndTime ?? 0);
    scope.follow(
      () => (getSeconds() === 0 ? 0 : (userInfo?.title ?? 0)),
      (titleId) => this.showTitle(titleId),
    );
    scope.follow(getSeconds, (seconds) => this.showTime(seconds));
    const held = [...data.titleList].filter(([, endTime]) => this.secondsLeft(endTime) !== 0);
    this.allJiHuoPro.setData(game, titleManager.sumUp(held.map(([id]) => staticConfig.getTitleConfigById(id))));
  }
}
