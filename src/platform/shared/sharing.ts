import { Debuger } from '../../app/Debuger';
import { SharePoint } from '../IPlatform';
import { platform as sdk } from '../Platform';
import type { ShareAnswer } from '../PlatformSdk';
import type { HostPlatform } from './HostPlatform';

/** Shares the card that is kept for this point. */
export function share(this: HostPlatform, point: SharePoint, tradeInvite: string) {
  return shareCard(point, this.getShareQuery(point, tradeInvite));
}

/** For hosts with one card for everything. */
export function shareDefault(this: HostPlatform, point: SharePoint, tradeInvite: string) {
  return shareCard(SharePoint.Default, this.getShareQuery(point, tradeInvite));
}

async function shareCard(id: SharePoint, query: string | undefined): Promise<boolean> {
  try {
    const answer: ShareAnswer | undefined = await sdk.share.shareMsg({ id, query });
    const isDone = !!answer && isShared(answer);
    Debuger.LogContent((isDone ? '分享成功: ' : '分享失败: ') + JSON.stringify(answer));
    return isDone;
  } catch {
    Debuger.LogContent('分享失败！');
    return false;
  }
}

function isShared({ errMsg, isFake, diffTime, successDiff }: ShareAnswer) {
  return !errMsg || (!!isFake && diffTime! >= successDiff!);
}

/** Tells whoever opens the card who sent it, and why. `tradeInvite` begins with "&" unless it is empty. */
export function getShareQuery(this: HostPlatform, point: SharePoint, tradeInvite: string): string | undefined {
  const player = this.game?.rootModel?.player;
  if (!player || point === SharePoint.None) return `shareType=${SharePoint.None}`;
  return `uid=${player.uid}&id=${player.id}&shareType=${point}${tradeInvite}`;
}

/** What the host's own share menu sends. */
export function setOnShare(this: HostPlatform) {
  const card = { id: SharePoint.Default, query: this.getShareQuery(SharePoint.Default, '') };
  sdk.share.onShare(card);
  sdk.share.onTimeline(card);
}

/** Asks whether the player wants notices. Only right after his tap, for at most three templates. */
export async function setSubscribe(playerId: string, templateIdList: string[]): Promise<boolean> {
  let isAccepted = false;
  try {
    const { acceptIdList } = await QSDK.requestSubscribeMessage({ templateIdList, playerId });
    isAccepted = templateIdList.every((id) => acceptIdList.includes(id));
  } catch {
    Debuger.LogContent('接口调用失败！');
  }
  Debuger.LogContent(isAccepted ? '订阅成功！' : '订阅失败！');
  return isAccepted;
}
