import { Debuger } from '../../../app/Debuger';
import { host } from '../../../engine';
import type { ApmConfig } from './apmConfig';

const KEY = '__APM_TEMP_LOGS';

type Counts = Record<string, number>;

/** What a report tells. */
export interface ReportData {
  logs: object[];
  times?: Record<string, Counts>;
  sockets?: Counts;
}

/** Keeps reports on the device for a later one; switched on by `EnabledTempFailLog`. */
export class ApmTempLogStore {
  private items: ReportData[] | undefined;

  constructor(private readonly config: ApmConfig) {}

  setTemp(item: ReportData) {
    if (!this.config.EnabledTempFailLog) return;
    const items = this.limitLens([...this.getStorage(), item]);
    Debuger.LogContent('[APM] storage fail log: ', JSON.stringify(items));
    this.setStorage(items);
  }

  /** Puts what is stored into the data of the next report. */
  getTemp(current: ReportData): ReportData {
    if (!this.checkTemp()) return current;
    const merged = this.getStorage().reduce((data, item) => this.mergeTemp(item, data), current);
    Debuger.LogContent('[APM] merge storage log: ', JSON.stringify(merged));
    this.clear();
    return merged;
  }

  checkTemp() {
    return this.config.EnabledTempFailLog && this.getStorage().length > 0;
  }

  clear() {
    this.setStorage([]);
  }

  private mergeTemp(stored: ReportData, current: ReportData): ReportData {
    const sources = Object.keys(current.times ?? stored.times ?? {});
    return {
      logs: this.limitLens([...stored.logs, ...current.logs]),
      times:
        sources.length > 0
          ? Object.fromEntries(sources.map((name) => [name, mergeNum(current.times?.[name], stored.times?.[name])!]))
          : undefined,
      sockets: mergeNum(current.sockets, stored.sockets),
    };
  }

  /** The last ones stay. */
  private limitLens<T>(list: T[]): T[] {
    const { MaxTempFailLogLength: max } = this.config;
    return max > 0 ? list.slice(-max) : list;
  }

  private getStorage(): ReportData[] {
    if (this.items) return this.items;
    try {
      return (this.items = JSON.parse(host.storage.getItem(KEY) || '[]') as ReportData[]);
    } catch (error) {
      console.warn('[APM] get storage err: ', error);
      return (this.items = []);
    }
  }

  private setStorage(items: ReportData[]) {
    this.items = items;
    try {
      host.storage.setItem(KEY, items.length > 0 ? JSON.stringify(items) : '');
    } catch (error) {
      console.warn('[APM] set storage err: ', error);
    }
  }
}

/** The sum of two counts. */
function mergeNum(a: Counts | undefined, b: Counts | undefined): Counts | undefined {
  if (!a || !b) return a ?? b;
  return Object.fromEntries(Object.keys({ ...a, ...b }).map((key) => [key, (a[key] ?? 0) + (b[key] ?? 0)]));
}
