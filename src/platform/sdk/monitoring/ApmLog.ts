import { host } from '../../../engine';
import type { ApmCollector } from './ApmCollector';

/** Uncaught errors, requests that went well or failed, notices, and timed work. */
export type ApmLogType = 'unc-err' | 'res-req' | 'res-err' | 'game-notice' | 'game-track';

let count = 0;

/** Something that the monitoring has seen. */
export class ApmLog {
  readonly id = ++count;
  extra: Record<string, unknown> = {};
  /** It has been handed to the collector. */
  collected = false;
  /** The address that it is about. */
  resURI?: string;
  startTime?: number;
  /** How long it took in ms; nothing for what isn't timed. */
  timestamp?: number;

  constructor(
    private readonly collector: ApmCollector,
    public logType: ApmLogType,
    extra: Record<string, unknown> = {},
  ) {
    this.addExtra(extra);
  }

  /** What equal entries have in common. */
  get content() {
    return JSON.stringify([this.resURI, this.logType, this.extra]);
  }

  setType(type: ApmLogType) {
    this.change(() => {
      this.logType = type;
    });
  }

  addExtra(details: Record<string, unknown>) {
    this.change(() => {
      if (typeof details.url === 'string') this.resURI = details.url;
      if (details.errMsg !== undefined) details = { msg: details.errMsg, ...details };
      Object.assign(this.extra, details);
    });
  }

  private change(change: () => void) {
    if (this.collected) this.collector.change(this, change);
    else change();
  }

  start() {
    this.startTime = host.now();
  }

  end() {
    this.timestamp = Math.max(0, host.now() - (this.startTime ?? host.now()));
    this.collect();
  }

  /** For the next report. */
  collect() {
    if (this.collected) return;
    this.collected = true;
    this.collector.collect(this);
  }

  /** For a report soon. */
  tryReport() {
    if (this.collected) return;
    this.collected = true;
    this.collector.tryReport(this);
  }

  toJSON() {
    return { res: this.resURI, type: this.logType, ts: this.timestamp, ext: this.extra };
  }
}
