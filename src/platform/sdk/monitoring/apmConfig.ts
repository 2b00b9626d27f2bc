import { MONITOR_AREAS } from '../../../app/settings';

/** What the monitoring collects and when it reports; times in milliseconds. */
export const apmConfig = {
  /** Reports go to the test system. */
  Debug: false,
  ReportDelay: 60_000,
  /** From an uncaught error to the report that carries it. */
  ErrorReportDelay: 2000,
  /** Equal entries are merged. */
  ClearRepeatLog: true,
  EnabledAppOnErr: true,
  EnabledResErr: true,
  EnabledResPerf: true,
  EnabledTempFailLog: false,
  MaxTempFailLogLength: 100,
  /** Addresses of which nothing is recorded. */
  Filters: [] as RegExp[],
  /** Prefixes of the report's host by area. */
  reportUrlMap: MONITOR_AREAS,
  apmPostArea: 0,
  gameId: '',
  gameVersion: '',
  env: '',
  channel: '',
};

export type ApmConfig = typeof apmConfig;
