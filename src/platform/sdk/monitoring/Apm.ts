import { Debuger } from '../../../app/Debuger';
import { ApmCollector } from './ApmCollector';
import { ApmReporter } from './ApmReporter';
import { ApmTracker } from './ApmTracker';
import { ApmWindow } from './ApmWindow';
import { type ApmConfig, apmConfig } from './apmConfig';

const NOT_STARTED = { errMsg: 'please init apm first' };

/** Watches the game for errors and failing requests, and tells the monitoring service. */
export class Apm {
  private reporter?: ApmReporter;
  private tracker?: ApmTracker;

  /** Starts watching; once a run. */
  init(settings: Partial<ApmConfig>) {
    if (this.tracker) return;
    const config = { ...apmConfig, ...settings };
    Debuger.LogContent('[APM] config', Object.prototype.toString.call(globalThis));
    this.reporter = new ApmReporter(config);
    this.tracker = new ApmTracker(new ApmCollector(config, this.reporter), config);
    this.tracker.track();
  }

  setSysInfo(info: Record<string, unknown> = {}) {
    const client = { ...ApmWindow.getSysInfo(), ...info };
    this.reporter?.setSysInfo(client);
    Debuger.LogContent('[APM] setSysInfo:', JSON.stringify(client));
  }

  setUserInfo(info: Record<string, unknown>) {
    this.reporter?.setUserInfo(info);
  }

  /** For the next report. */
  notify(msg: string, extra?: Record<string, unknown>) {
    const log = this.tracker?.tracker('game-notice', { msg, ...extra });
    log?.collect();
    return log ?? NOT_STARTED;
  }

  notifyError = this.notify;

  /** An entry that the caller starts and ends. */
  newTracker(msg: string, extra?: Record<string, unknown>) {
    return this.tracker?.tracker('game-track', { msg, ...extra }) ?? NOT_STARTED;
  }
}
