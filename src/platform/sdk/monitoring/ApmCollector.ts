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
  /** Where in `logs` an entry of this content stands. */
  private readonly places = new Map<string, number>();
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
    const { content } = log;
    const place = this.config.ClearRepeatLog ? this.places.get(content) : undefined;
    if (place === undefined) {
      this.places.set(content, this.logs.push(log) - 1);
      this.startFixedReport();
    } else if (log.timestamp === undefined || log.timestamp > (this.logs[place].timestamp ?? 0)) {
      this.logs[place] = log;
    }
  }

  /** Entries go on changing after they were stored: a request that was answered may still fail. */
  change(log: ApmLog, change: () => void) {
    const before = log.content;
    const place = this.places.get(before);
    change();
    if (place === undefined || this.logs[place] !== log) return;
    this.places.delete(before);
    if (!this.places.has(log.content)) this.places.set(log.content, place);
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
    this.places.clear();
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
