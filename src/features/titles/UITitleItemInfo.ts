import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { PlayerIcon } from '../profile/PlayerIcon';
import { EMTitleStatusType } from './EMTitleStatusType';
import { TitleDetail } from './TitleDetail';

/** The chosen title above the player's head, and all that it gives. Its data is the title's id; 0: none. */
export class UITitleItemInfo extends TitleDetail.with({ figure: PlayerIcon, jiHuoPro: UIItemsEx }) {
  declare data: number;

  override addListener() {
    this.figure.updateItem(this.game, null);
  }

  override dataChanged() {
    const { data: titleId, game, scope } = this;
    const { rootModel, staticConfig, titleManager } = game;
    const row = staticConfig.getTitleConfigById(titleId);
    this.jiHuoPro.setData(game, titleManager.calculationTitleJiHuoProperties(row));
    if (!row) {
      this.showTitle(0);
      return;
    }
    const isHeld = () => titleManager.getStatus(row) !== EMTitleStatusType.NoHave;
    scope.follow(isHeld, (isHeld) => this.showTitle(titleId, !isHeld));
    const getSeconds = () =>
      isHeld()
        ? this.secondsLeft(rootModel.getGDItemByItemId(titleId)?.titleInfo?.activateEndTime ?? 0)
        : row.titleEquipTime; // how long it would last
    scope.follow(getSeconds, (seconds) => this.showTime(seconds));
  }
}
