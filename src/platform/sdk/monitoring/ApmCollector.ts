import { type HostTimer, host } from '../../../engine';
import type { ApmLog } from './ApmLog';
import type { ApmReporter } from './ApmReporter';
import { ApmRequestCounter } from './ApmRequestCounter';
import { ApmSocketCounter } from './ApmSocketCounter';
import type { ApmConfig } from './apmConfig';

/** The platform's own logs would record themselves. */
const OWN_LOGS = [/\/v1\/statlog$/, /\/v1\/log$/, /\/v1\/log\/multi$/];

/** Gathers entries until the next report. */
export class ApmCollector {
  logs: ApmLog[] = [];
  private started = false;
  private fixedReporter?: HostTimer;
  private errorReporterTimer?: HostTimer;
  private readonly requests = new ApmRequestCounter();
  private readonly sockets = new ApmSocketCounter();
  private readonly filters: readonly RegExp[];

  constructor(
    private readonly config: ApmConfig,
    private readonly reporter: ApmReporter,
  ) {
    this.filters = [...OWN_LOGS, ...config.Filters];
  }

  collect(log: ApmLog) {
    if (this.checkValid(log.resURI)) this.add(log);
  }

  /** Brings the next report forward. */
  tryReport(log: ApmLog) {
    if (!this.checkValid(log.resURI)) return;
    this.add(log);
    this.errorReporterTimer ??= host.setTimeout(() => this.finalReport(), this.config.ErrorReportDelay);
  }

  addTimes(url: string, kind: 'requestTimes' | 'downloadTimes') {
    if (!this.checkValid(url)) return;
    this.requests.add(url, kind);
    this.startFixedReport();
  }

  addSocketTimes(kind: 'connectTimes' | 'disconnectTimes') {
    this.sockets.add(kind);
    this.startFixedReport();
  }

  private checkValid(url: string | undefined) {
    if (!url) return true;
    return !url.includes(this.reporter.getReportUrl()) && !this.filters.some((filter) => filter.test(url));
  }

  /** Of equal entries the one that took longest stays. */
  private add(log: ApmLog) {
    const index = this.logs.findIndex((other) => this.isRepeat(other, log));
    if (index < 0) {
      this.logs.push(log);
      this.startFixedReport();
    } else if (log.timestamp === undefined || log.timestamp > (this.logs[index].timestamp ?? 0)) {
      this.logs[index] = log;
    }
  }

  private isRepeat(a: ApmLog, b: ApmLog) {
    if (a.id === b.id) return true;
    const content = ({ resURI, logType, extra }: ApmLog) => JSON.stringify([resURI, logType, extra]);
    return this.config.ClearRepeatLog && content(a) === content(b);
  }

  private startFixedReport() {
    if (this.started) return;
    this.started = true;
    this.fixedReport();
  }

  private fixedReport() {
    this.fixedReporter = host.setTimeout(() => this.finalReport(), this.config.ReportDelay);
  }

  finalReport() {
    this.reporter.report({ logs: this.logs, times: this.requests.getInfo(), sockets: this.sockets.getInfo() });
    this.logs = [];
    this.requests.reset();
    this.sockets.reset();
    this.clearReporter();
    this.fixedReport();
  }

  private clearReporter() {
    host.clearTimeout(this.fixedReporter);
    host.clearTimeout(this.errorReporterTimer);
    this.errorReporterTimer = undefined;
  }
}
