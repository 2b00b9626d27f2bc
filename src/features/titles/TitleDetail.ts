import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, Sprite } from '../../engine';
import { showPicture } from '../../items/icons/showPicture';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** A title with the time that it has left, and what wearing it gives. */
export abstract class TitleDetail<T> extends UIItemTemplate.with({
  titleQuality: Sprite,
  labTitleName: Label,
  /** Shown while there is a title at all. */
  obj_haveTitle: Node,
  lab_sxTime: Label,
  wearPro: UIItemsEx,
}) {
  declare data: T;

  /** 0: none. */
  protected showTitle(titleId: number, isGray = false) {
    const { game, titleQuality, labTitleName } = this;
    const { staticConfig, titleManager } = game;
    const row = staticConfig.getItemConfigById(titleId);
    showPicture(game, titleQuality, `title_quality_${row?.quality ?? 0}`);
    titleQuality.gray = isGray;
    labTitleName.string = row?.name ?? UIText.noHaveTitle;
    this.obj_haveTitle.active = !!row;
    this.wearPro.setData(game, titleManager.getWearProList(staticConfig.getTitleConfigById(titleId)));
  }

  /** Seconds, with days; -1 reads as for good. */
  protected showTime(seconds: number) {
    this.lab_sxTime.string = seconds === -1 ? UIText.UITitle_forGood : TimeUtil.formatTime(seconds, true);
  }

  /** Seconds until an end in epoch ms, and -1 for what doesn't end. */
  protected secondsLeft(endTime: number): number {
    return endTime === -1 ? -1 : Math.max(0, this.game.timerManager.secondsLeft(endTime));
  }
}
