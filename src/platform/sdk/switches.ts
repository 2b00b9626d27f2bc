/*
 * Asks the native side for switch values and matches its answers to the waiting queries. Each
 * query is stored under a rising sequence number that travels with the request, and one listener
 * settles its promise.
 */
import { Defer } from '../../engine';
import type { PlatformSdk, SwitchQuery } from '../PlatformSdk';
import type { NativeBridge } from './NativeBridge';

/** The operator's remote switches. */
export function switches(bridge: NativeBridge) {
  const switchRequestTable = new Map<number, { switchIdList: readonly string[]; answer: Defer<any> }>();
  let nextSequence = 1;
  /** For answers that don't say which query they belong to. */
  let nextAnswered = 1;

  bridge.nativeListen('get-check-switchs', ({ extra, meta }) => {
    // The counter moves only when the sequence is missing or unknown: the first such answer goes
    // to query 1, the second to query 2.
    const query = switchRequestTable.get(extra?.sequence) ?? switchRequestTable.get(nextAnswered++);
    if (!query) return;
    const { switchIdList, answer } = query;
    const data: unknown[] = extra?.data ?? [];
    // Values are matched to ids by position: ids "a" and "b" with data 1 and 0 give a = 1, b = 0.
    if (meta?.errCode === 0) answer.resolve(Object.fromEntries(data.map((value, i) => [switchIdList[i], value])));
    else answer.reject(meta);
  });

  return {
    checkSwitches({ switchIdList, params }: SwitchQuery) {
      const sequence = nextSequence++;
      const answer = new Defer<Record<string, unknown>>();
      switchRequestTable.set(sequence, { switchIdList, answer });
      const { nickName } = params ?? {};
      bridge.nativeSend('get-check-switchs', {
        switchIdList,
        params,
        ...(params && { defCustomParams: params }),
        ...(nickName !== undefined && { nickName }),
        sequence,
      });
      return answer.promise;
    },
  } satisfies Partial<PlatformSdk>;
}
