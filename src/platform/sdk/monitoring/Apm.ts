import { ApmCollector } from './ApmCollector';
import { ApmLog, type ApmLogType } from './ApmLog';
import { ApmReporter } from './ApmReporter';
import { type ApmConfig, apmConfig } from './apmConfig';
import { readUserAgent } from './sysInfo';
import { watchErrors } from './watchErrors';
import { watchRequests } from './watchRequests';

/** Makes an entry that still has to be handed over. */
export type NewLog = (type: ApmLogType, extra?: Record<string, unknown>) => ApmLog;

const NOT_STARTED = { errMsg: 'please init apm first' };

/** Watches the game for errors and failing requests, and tells the monitoring service. */
export class Apm {
  private reporter?: ApmReporter;
  private newLog?: NewLog;

  /** Starts watching; once a run. */
  init(settings: Partial<ApmConfig>) {
    if (this.newLog) return;
    const config = { ...apmConfig, ...settings };
    console.log('[APM] config', Object.prototype.toString.call(globalThis));
    const reporter = new ApmReporter(config);
    const collector = new ApmCollector(config, reporter);
    const newLog: NewLog = (type, extra) => new ApmLog(collector, type, extra);
    this.reporter = reporter;
    this.newLog = newLog;
    if (config.EnabledAppOnErr) watchErrors(newLog);
    watchRequests(newLog, collector, config);
  }

  setSysInfo(info: Record<string, unknown> = {}) {
    const client = { ...readUserAgent(), ...info };
    this.reporter?.setSysInfo(client);
    console.log('[APM] setSysInfo:', JSON.stringify(client));
  }

  setUserInfo(info: Record<string, unknown>) {
    this.reporter?.setUserInfo(info);
  }

  /** For the next report. */
  notify(msg: string, extra?: Record<string, unknown>) {
    const log = this.newLog?.('game-notice', { msg, ...extra });
    log?.collect();
    return log ?? NOT_STARTED;
  }

  notifyError = this.notify;

  /** An entry that the caller starts and ends. */
  newTracker(msg: string, extra?: Record<string, unknown>) {
    return this.newLog?.('game-track', { msg, ...extra }) ?? NOT_STARTED;
  }
}
