import type { Awards } from '../features/battles/openBattleResult';
import type { BoxOffers } from '../features/boxes/UIMainBox';
import type { GDAward } from '../generated/records';
import type { FishFlags, GuildFlags, ShopFlags, TowerFlags, WingFlags } from '../mainscreen/Features';
import type { ShareHelperZengSongXinWuData } from '../platform/ShareManager';

/** What others ask already of features that are still to come. A feature's own manager takes its line's place. */
export interface ComingManagers {
  readonly guildManager: { getPostIconByEMGuildPost(post: number): string } & GuildFlags;
  readonly towerManager?: TowerFlags;
  readonly packageManager?: { isPopUpUIRechage(): boolean; toSavePopUpUIRechageData(): unknown };
  readonly wingDataManager?: WingFlags;
  readonly shopManager?: ShopFlags & BoxOffers;
  readonly fishManager?: FishFlags;
  readonly petManager?: { getInBattlePetData(): { templateId: number; level: number } | null };
  readonly purchaseManager?: {
    /** A paid order whose goods the player hasn't got yet. */
    readonly lastReadyOrder: unknown;
    getOrderReward(order: unknown): Promise<GDAward[]>;
  };
  readonly packagePopUpManager?: { closedAllUIPurchase(): void };
  readonly tradeManager?: { getTradeInfo(): { requestAcceptInvite(targetId: string): Promise<unknown> } | null };
  readonly helperManager?: {
    getAddFightItemMaxLimitCount(): number;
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
