import { UIText } from '../app/UIText';
import type { GameApplication } from '../game/GameApplication';
import { SharePoint } from './IPlatform';
import { linkNumber } from './linkNumber';
import type { ShowEvent } from './MiniGameRuntime';

/** A keepsake that a friend has sent along with his card. */
export interface ShareHelperZengSongXinWuData {
  /** The gift's id. */
  gitId: string;
  itemId: number;
  itemCount: number;
  sendPlayerName: string;
}

/** What a card tells: see `getShareQuery`. */
type ShareQuery = Partial<Record<string, string>>;

/**
 * Leads those who open a friend's card to what it invites to: at once when the game was running, else as soon as the
 * player is in the game.
 */
export class ShareManager {
  // The card that the game was started by.
  shareUid = '';
  shareId = '';
  /** What it invites to; "none" once that is done. */
  shareType = '';
  /** When help with fireworks was asked for, in seconds. */
  shareTime = '';
  turntableTeamId = '';
  shareHelperZengSongXinWuData: ShareHelperZengSongXinWuData | null = null;

  constructor(readonly game: GameApplication) {}

  // ---- The game was started by a card

  /** Keeps the invitation for later. The uid of the inviter, if he wants a new player to be counted as his friend. */
  makeInvitedId(launchParams: string): number {
    const query: ShareQuery = JSON.parse(launchParams);
    this.shareUid = query.uid || '0';
    this.shareId = query.id || '0';
    this.shareType = query.shareType ?? '';
    switch (this.shareType) {
      case SharePoint.Invite:
        return linkNumber(this.shareUid);
      case SharePoint.Fireworks:
        this.shareTime = query.shareTime ?? '';
        break;
      case SharePoint.Turntable:
        this.turntableTeamId = query.teamId ?? '';
        break;
      case SharePoint.Helper_ZengSongXinWu:
        this.shareHelperZengSongXinWuData = readGift(query);
    }
    return 0;
  }

  /** The player has entered the game. */
  setInvitedIdCode() {
    const { shareId, shareUid, shareType, turntableTeamId, shareHelperZengSongXinWuData: gift } = this;
    if (this.invite(shareType, shareId, shareUid, turntableTeamId, gift)) this.shareType = SharePoint.None;
  }

  /** The fireworks are on. */
  async setFireworksInvitedId() {
    if (this.shareType !== SharePoint.Fireworks) return;
    // First of all: the festival may ask again before the answer is here.
    this.shareType = SharePoint.None;
    await this.helpWithFireworks(this.shareId, this.shareTime);
  }

  // ---- A card has brought the running game to the front

  async setInvitedIdHot({ query }: ShowEvent) {
    if (!query) return;
    const { shareType = '', teamId = '', shareTime = '' } = query;
    const id = query.id || '0';
    const uid = query.uid || '0';
    if (shareType === SharePoint.Fireworks) await this.helpWithFireworks(id, shareTime);
    else this.invite(shareType, id, uid, teamId, readGift(query));
  }

  // ----

  /** False for what is no invitation of this kind. */
  private invite(type: string, id: string, uid: string, teamId: string, gift: ShareHelperZengSongXinWuData | null) {
    const { rootModel } = this.game;
    switch (type) {
      case SharePoint.Trade:
        rootModel.tradeInvited(id);
        return true;
      case SharePoint.Helper:
        rootModel.helperInvited(id, uid);
        return true;
      case SharePoint.Turntable:
        rootModel.turntableInvited(id, uid, teamId);
        return true;
      case SharePoint.Helper_ZengSongXinWu:
        rootModel.helperZengSongXinWuInvited(id, uid, gift!);
        return true;
      case SharePoint.Helper_EventZhuLi:
        rootModel.helperEventZhuLiInvited(id, uid);
        return true;
      default:
        return false;
    }
  }

  /** Tells the player how it went. */
  private async helpWithFireworks(friendId: string, shareTime: string) {
    const { actFireworksManager, guiManager } = this.game;
    const { suc, errStr } = await actFireworksManager.makeFireworksHelp(friendId, shareTime);
    const strContent = suc ? UIText.ShareManager_helped : errStr;
    if (strContent) await guiManager.showConfirm({ strContent });
  }
}

function readGift({ gitId = '', itemId, itemCount, sendPlayerName = '' }: ShareQuery): ShareHelperZengSongXinWuData {
  return {
    gitId,
    itemId: linkNumber(itemId),
    itemCount: linkNumber(itemCount),
    sendPlayerName: decode(sendPlayerName),
  };
}

/** Cards from elsewhere may carry a plain name. */
function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
