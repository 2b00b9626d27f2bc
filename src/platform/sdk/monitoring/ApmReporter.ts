import { Debuger } from '../../../app/Debuger';
import { MONITOR } from '../../../app/settings';
import { host } from '../../../engine';
import { withinTime } from '../../withinTime';
import { ApmTempLogStore, type ReportData } from './ApmTempLogStore';
import { ApmWindow } from './ApmWindow';
import type { ApmConfig } from './apmConfig';

const PATH = '/wxlog/api/v1/apmlog';
const PATIENCE = 5000;

/** Sends what was collected to the monitoring service. A report that fails is lost. */
export class ApmReporter {
  readonly store: ApmTempLogStore;
  private sysInfo: Record<string, unknown> = {};
  private userInfo: Record<string, unknown> = {};

  constructor(private readonly config: ApmConfig) {
    this.store = new ApmTempLogStore(config);
  }

  setSysInfo(info: Record<string, unknown>) {
    this.sysInfo = info;
  }

  setUserInfo(info: Record<string, unknown>) {
    Object.assign(this.userInfo, info);
  }

  getClientInfo() {
    this.sysInfo.netType = ApmWindow.getConnectionType() || this.sysInfo.netType;
    return this.sysInfo;
  }

  report(data: ReportData) {
    // Builds without a monitoring service.
    if (!this.host) return;
    if (data.logs.length === 0 && !data.times && !data.sockets && !this.store.checkTemp()) return;
    const { logs, times, sockets } = this.store.getTemp(data);
    const { gameId, gameVersion, env } = this.config;
    const client = this.getClientInfo();
    Debuger.LogContent('[APM] report client', JSON.stringify(client));
    Debuger.LogContent('[APM] report requestInfo', JSON.stringify(times));
    this.post({
      game: { gameId, version: gameVersion, env },
      client,
      user: this.userInfo,
      // Without entries, a mark says what the report is for.
      logs: logs.length > 0 ? logs : [{ type: sockets ? 'socket-track' : 'req-times' }],
      requestInfo: times,
      socketInfo: sockets,
    });
  }

  private get host() {
    return this.config.Debug ? MONITOR.test : MONITOR.production;
  }

  getReportUrl() {
    const { reportUrlMap, apmPostArea } = this.config;
    return `https://${reportUrlMap[apmPostArea] ?? ''}${this.host}${PATH}`;
  }

  private async post(body: object) {
    const request = host.fetch(this.getReportUrl(), {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    try {
      const response = await withinTime(request, PATIENCE);
      Debuger.LogContent('[APM] report end', response.status, await response.text());
    } catch (error) {
      console.warn('[APM] report end', error);
    }
  }
}
