import type { Awards } from '../features/battles/openBattleResult';
import type { ShareHelperZengSongXinWuData } from '../platform/ShareManager';

/** What others ask already of features that are still to come. A feature's own manager takes its line's place. */
export interface ComingManagers {
  readonly guildManager: { getPostIconByEMGuildPost(post: number): string; isHaveUnion(): boolean };
  readonly towerManager?: {
    /** 0 as long as no layer was climbed. */
    geMyMaxLayer(): number;
    /** How often he can enter, and how often he has. */
    getPlayMaxTimes(): number;
    getPlayTimes(): number;
  };
  readonly packageManager?: { isPopUpUIRechage(): boolean; toSavePopUpUIRechageData(): unknown };
  readonly gemstoneManager?: { getGemsList(): readonly unknown[] };
  readonly petManager?: { getInBattlePetData(): { templateId: number; level: number } | null };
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
