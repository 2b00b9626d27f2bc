import { UIText } from '../../app/UIText';
import type { GDTradeMember } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { TradeBaseType } from '../trade/TradeBaseType';
import { TradeBoard } from '../trade/TradeBoard';

/** A party's game on the trading board. The host only watches. */
export class ActAnchorTradeData extends TradeBoard {
  readonly type = TradeBaseType.anchorTrade;
  readonly coin = EMValueItemId.AnchorTradeCoin;

  get resultTitle() {
    return UIText.UIAnchorTradeGameResult_title;
  }

  private get isHost() {
    return !!this.game.activityAnchorManager.getAnchorGameSelfData?.isAnchor;
  }

  protected override getTrade() {
    const { activityAnchorManager, tesselManager } = this.game;
    return tesselManager.getEntity(activityAnchorManager.getAnchorGameSelfData?.tradeData);
  }

  /** Known before there is anything to trade. */
  override getRoundEndAt() {
    return this.getTrade()?.endAt ?? this.game.activityAnchorManager.getAnchorGameSelfData?.endTime ?? 0;
  }

  protected override getMembers() {
    return this.getTrade()?.members.values() ?? [];
  }

  /** Among equals, who has traded earlier, and then who has come earlier. */
  protected override compare(a: GDTradeMember, b: GDTradeMember) {
    return super.compare(a, b) || a.enterRoomTime - b.enterRoomTime;
  }

  getBuyWarehouseCost(): number | null {
    return this.game.staticConfig.SettingConfig.tradeBuyWarehouseCost[this.getBuyTime()] ?? null;
  }

  override getBuyRefusal() {
    return this.isHost ? UIText.UIMenuAncher_noPay : '';
  }

  override getExtendRefusal() {
    return this.isHost ? UIText.UIMenuAncher_noAdd : '';
  }

  /** How it has ended they read when they come back to the parties. */
  override tellEnd() {
    return this.game.guiManager.showConfirm({ strContent: UIText.UIAnchor_gameOver });
  }

  override describePlace(place: number) {
    return this.isHost ? UIText.wu : super.describePlace(place);
  }

  override onResultShown() {
    this.game.activityAnchorManager.rememberResult();
  }
}
