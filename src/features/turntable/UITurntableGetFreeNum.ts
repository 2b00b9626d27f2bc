import { StringUtil } from '../../app/StringUtil';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMBounsType } from '../../generated/records';
import { AdBonusPoint } from '../../platform/IPlatform';
import { countdown } from '../../ui/helpers/countdown';
import { send } from '../../ui/helpers/send';
import { AdOffer } from '../platform/AdOffer';

/** Offers a free throw for diamonds, or for a video; only so many a day. */
export class UITurntableGetFreeNum extends AdOffer.with({
  labFreeNum: Label,
  /** The offers, and what stands there when he has taken all of today. */
  objBtn: Node,
  btnNo: Node,
  /** The video, or what stands in its place. */
  videoSide: Node,
  /** In the place of the video, until there is another one. */
  btnADGray: Node,
  labCd: Label,
}) {
  override onShow(game: GameApplication) {
    const { adCdTurntable, adSkipCost } = game.staticConfig.SettingConfig;
    const { scope } = this;
    const board = game.turntableGameManager.getInfo();
    const buy = (paidBy: EMBounsType) => send(() => board.requestBuyFreeSpin(paidBy));
    super.onShow(game, {
      content: UIText.UITurntable_getFreeNumTex,
      costNum: adSkipCost,
      adBonusPoint: AdBonusPoint.UITurntable,
      buycallback: () => buy(EMBounsType.CostDiamond),
      adcallback: () => buy(EMBounsType.Video),
    });
    // A new day brings new ones.
    const left = () => game.turntableGameManager.getSpinsToBuy();
    scope.bind(this.labComtent, 'string', () =>
      left() > 0 ? UIText.UITurntable_getFreeNumTex : UIText.UITurntable_noHaveFreeNum,
    );
    scope.bind(this.labFreeNum, 'string', () => StringUtil.stringFormat(UIText.surplusNum, left()));
    scope.bind(this.objBtn, 'active', () => left() > 0);
    scope.bind(this.btnNo, 'active', () => left() <= 0);
    this.videoSide.active = game.platform.hasVideos;
    const nextVideoAt = () => board.lastAdBuyDailyFreeSpinAt && board.lastAdBuyDailyFreeSpinAt + 1000 * adCdTurntable;
    countdown(game, scope, this.labCd, nextVideoAt, { format: (seconds) => this.showVideo(seconds) });
  }

  private showVideo(seconds: number) {
    this.btnAD.node.active = seconds === 0;
    this.btnADGray.active = seconds > 0;
    return TimeUtil.formatTime(seconds);
  }
}
