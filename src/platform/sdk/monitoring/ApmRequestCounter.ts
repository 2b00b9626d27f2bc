import { PLATFORM_HOSTS } from '../../../app/settings';

type Times = Record<'requestTimes' | 'downloadTimes', number>;

/** Counts requests, those to the maker's platform apart. */
export class ApmRequestCounter {
  private counts: Record<'platformSource' | 'gameSource', Times> | undefined;

  add(url: string, kind: keyof Times) {
    this.counts ??= {
      platformSource: { requestTimes: 0, downloadTimes: 0 },
      gameSource: { requestTimes: 0, downloadTimes: 0 },
    };
    this.counts[this.getPlatformByUrl(url)][kind] += 1;
  }

  getPlatformByUrl(url: string) {
    const label = /\/\/([^./]*)/.exec(url)?.[1] ?? '';
    return PLATFORM_HOSTS.includes(label) ? 'platformSource' : 'gameSource';
  }

  reset() {
    this.counts = undefined;
  }

  /** Nothing when nothing was counted. */
  getInfo() {
    return this.counts;
  }
}
