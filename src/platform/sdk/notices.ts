/*
 * Carries notices, notification data and alerts between the game and the native side. Where the
 * bridge's own request is used, its promise gives the answer; notification data is instead sent
 * one way and answered through a listener, so callers wait in queues kept by template until that
 * listener settles them.
 */
import { Defer } from '../../engine';
import { decodeBase64 } from './decodeBase64';
import type { NativeBridge } from './NativeBridge';
import { sdkDebug } from './sdkLog';

/** The operator's notices, the device's notifications, and dialogs of the app's own. */
export function notices(bridge: NativeBridge) {
  const notifyDataQueues = new Map<string, Defer<any>[]>();
  bridge.nativeListen('push-get-data', ({ extra, meta }) => {
    // An unknown template or an empty queue gives undefined here, so a message that no one waits
    // for is dropped.
    const request = notifyDataQueues.get(extra?.templateId)?.shift();
    if (meta?.errCode === 0) request?.resolve(extra);
    else request?.reject(meta);
  });

  async function getNoticeInfo(options: object = {}): Promise<{ content: string }[]> {
    const { list = [] } = await bridge.nativeRequest('get-notice-info', options);
    // The content arrives as Base64; the other fields of a notice are copied as they are.
    return list.map((notice: { content: string }) => ({ ...notice, content: decodeBase64(notice.content) }));
  }

  return {
    getNoticeInfo,

    async getNotice(options?: object) {
      return { list: await getNoticeInfo(options) };
    },

    checkNotifyAuth: (options?: object) => bridge.nativeRequest('push-check-permission', options),

    /** Answers come in the order of the requests for each template. */
    getNotifyData(options: { templateId: string }): Promise<any> {
      const request = new Defer<any>();
      const queue = notifyDataQueues.get(options.templateId);
      if (queue) queue.push(request);
      else notifyDataQueues.set(options.templateId, [request]);
      // Sent only once the request is queued, so that even an immediate answer finds it.
      bridge.nativeSend('push-get-data', options);
      return request.promise;
    },

    showAlert(options: { onClick?(answer: unknown): void }) {
      bridge.nativeRequest('sdk-alert', options).then(
        (answer) => options.onClick?.(answer),
        (error) => sdkDebug('[!!!error!!!]', 'showAlert err', error),
      );
    },
  };
}
