import type { Awards } from '../features/battles/openBattleResult';
import type { TradeBoard } from '../features/trade/TradeBoard';
import type { ShareHelperZengSongXinWuData } from '../platform/ShareManager';

/** What others ask already of features that are still to come. A feature's own manager takes its line's place. */
export interface ComingManagers {
  readonly towerManager?: {
    /** 0 as long as no layer was climbed. */
    geMyMaxLayer(): number;
    /** How often he can enter, and how often he has. */
    getPlayMaxTimes(): number;
    getPlayTimes(): number;
  };
  /** The parties' games are played on the trading board. */
  readonly activityAnchorManager?: { makeAnchorTradeMapData(): TradeBoard };
  readonly helperManager?: {
    /** Set just before the employer's `UIPlayerInfo` is opened, which takes it back. */
    helperManagerOpenUIPlayerInfo?: boolean;
    getAddFightItemMaxLimitCount(): number;
    /** Fishing energy beyond the usual. */
    getAddFishEnergyMaxmum?(): number;
    /** The fraction by which fish orders bring more. */
    getAddFishOrderAward?(): number;
    /** More places where mounts explore, and the fraction by which each finds more. */
    getMountAddGridCount?(): number;
    AddMountLiangCaoXiaoLv?(): number;
    /** Boat trading: more room and more coins to begin with. */
    getTradeInitCangKuCount?(): number;
    getTradeInitBiCount?(): number;
    /** The fractions by which more room is cheaper: always, and beyond the list of its prices. */
    getBuyWarehouseJianShaoBaiFenBi?(): number;
    getTradeBuyWarehouseCostValue?(): number;
    /** The part of their purchase price that goods bring which the boat has no use for; 0: the usual. */
    getTradeGoodsNotInBoatSellPrice?(): number;
    requestActivateShare(targetId: string, targetUid: number): unknown;
    requestLingQuXinWuShare(targetId: string, targetUid: number, shareData: ShareHelperZengSongXinWuData): unknown;
    requestEventZhuLiShare(targetId: string, targetUid: number): unknown;
  };
  readonly turntableGameManager?: { requestActivateShare(teamId: number): unknown };
  readonly actFireworksManager?: {
    makeFireworksHelp(friendId: string, shareTime: string): Promise<{ suc: boolean; errStr: string }>;
    splitFireworksGoods?(awards: Awards): { otherList: Awards; fireworksList: Awards };
  };
}
