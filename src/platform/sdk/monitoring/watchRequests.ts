import type { NewLog } from './Apm';
import type { ApmCollector } from './ApmCollector';
import type { ApmLog } from './ApmLog';
import type { ApmConfig } from './apmConfig';

/** Records every request that the scripts make, and how it ended. */
export function watchRequests(newLog: NewLog, collector: ApmCollector, config: ApmConfig) {
  const start = (url: string, method: string) => {
    const log = newLog('res-req', { url, method });
    log.start();
    collector.addTimes(url, 'requestTimes');
    return log;
  };

  const end = (log: ApmLog, status: number, size: number, text: () => string) => {
    if (status !== 200) fail(log, { status, size, err: text() });
    else if (config.EnabledResPerf) {
      log.addExtra({ status, size });
      log.end();
    }
  };

  const fail = (log: ApmLog, details: { err: string; status?: number; size?: number }) => {
    console.log('[APM] request err', JSON.stringify(details));
    if (!config.EnabledResErr) return;
    log.setType('res-err');
    log.addExtra(details);
    log.end();
  };

  const { fetch } = globalThis;
  globalThis.fetch = async (input, init) => {
    const url = input instanceof Request ? input.url : String(input);
    const log = start(url, init?.method ?? 'GET');
    try {
      const response = await fetch(input, init);
      end(log, response.status, Number(response.headers.get('Content-Length')), () => response.statusText);
      return response;
    } catch (error) {
      fail(log, { err: String(error) });
      throw error;
    }
  };

  if (!globalThis.XMLHttpRequest) return;
  globalThis.XMLHttpRequest = new Proxy(XMLHttpRequest, {
    construct(Request) {
      const request = new Request();
      const open = request.open.bind(request) as (...args: unknown[]) => void;
      request.open = (method: string, url: string | URL, isAsync = true, ...login: unknown[]) => {
        const log = start(String(url), method);
        request.addEventListener('timeout', () => fail(log, { err: 'timeout' }));
        request.addEventListener('loadend', () =>
          end(log, request.status, Number(request.getResponseHeader('Content-Length')), () => readText(request)),
        );
        open(method, url, isAsync, ...login);
      };
      return request;
    },
  });
}

function readText(request: XMLHttpRequest) {
  try {
    return request.responseText;
  } catch {
    return 'not text';
  }
}
