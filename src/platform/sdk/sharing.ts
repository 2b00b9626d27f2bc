/*
 * Sends share cards to the native side, reads back the cards kept there and passes on launch
 * queries. Sending and reading meet in the card's key, which is the share's id with a common
 * suffix. Queries take another path: a native listener stores the latest one, and a repeating
 * timer hands it to the game.
 */
import { host } from '../../engine';
import type { PlatformSdk } from '../PlatformSdk';
import { isIos } from './isIos';
import type { NativeBridge } from './NativeBridge';

interface ShareScheme {
  shareTitle: string;
  shareImgUrl: string;
  shareDescription: string;
  shareSuccessDiff: number;
}

/** What the apps add to the id of a share. */
const SHARE_TYPE = '-appshare';
/** Milliseconds within which only the last of several launch queries counts. */
const QUERY_PERIOD = 500;

export const sharing = (bridge: NativeBridge) =>
  ({
    async share(options: any) {
      const { id, title, imageUrl, desc, link, wechatRawId, imagePath } = options;
      const card = {
        ...options,
        shareTypeNameEn: id + SHARE_TYPE,
        shareTitle: title,
        shareImgUrl: imageUrl,
        shareDescription: desc,
        shareLinkUrl: link,
        ...(wechatRawId && { wechatId: wechatRawId }),
      };
      // Except on iOS, the native side copies the picture first, and the card then names the copy.
      // The share has to wait for this, as the path goes with the card.
      if (imagePath && !isIos()) {
        const copy = await bridge.nativeRequest('cp_share_img_sdcard', { filePath: imagePath });
        card.imagePath = copy.filePath;
      }
      await bridge.nativeRequest('user-share-by-view', card);
      return { errMsg: '' };
    },

    /** One of the cards that are kept for a share. */
    async getShareData({ id }: { id?: string } = {}) {
      const schemes: Record<string, ShareScheme[] | undefined> = await bridge.nativeRequest('wx-share-get-data');
      if (!id) throw { errMsg: "id can't be empty" };
      // The id "7" finds the cards under "7-appshare", the same key that `share` sends.
      const cards = schemes?.[id + SHARE_TYPE];
      if (!cards?.length) throw { errMsg: "can't find share data" };
      // The random number stays below 1, so three cards give an index from 0 to 2.
      const card = cards[Math.floor(Math.random() * cards.length)];
      return {
        title: card.shareTitle,
        imageUrl: card.shareImgUrl,
        desc: card.shareDescription,
        shareSuccessDiff: card.shareSuccessDiff,
      };
    },

    onQueryChange({ listener }) {
      let held: Record<string, string> | null = null;
      bridge.nativeListen(
        'send-url-param',
        ({ extra, meta }) => {
          // A failed or empty message leaves a query that is already held untouched.
          if (meta?.errCode !== 0 || !extra) return;
          held = Object.fromEntries(
            Object.entries<string>(extra).map(([name, value]) => [name, decodeURIComponent(value)]),
          );
        },
        true,
      );
      const deliver = () => {
        // Set again before the listener runs, so an exception there doesn't end the deliveries.
        host.setTimeout(deliver, QUERY_PERIOD);
        const query = held;
        // Cleared before delivery, so each query is handed over once. Of two that arrive between
        // the same two ticks, only the second is left to deliver.
        held = null;
        if (query) listener?.(query);
      };
      host.setTimeout(deliver, QUERY_PERIOD);
    },
  }) satisfies Partial<PlatformSdk>;
