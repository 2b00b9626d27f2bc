import { ApmHandler } from './ApmHandler';
import { ApmLog } from './ApmLog';

/** What stands for an answer that can't be read. */
const NO_TEXT = 'not text';

/** Records every request that the scripts make, and how it ended. */
export class ApmRequestHandler extends ApmHandler {
  handle() {
    this.hookFetch();
    if (globalThis.XMLHttpRequest) this.hookRequests();
  }

  private hookFetch() {
    const { fetch } = globalThis;
    globalThis.fetch = async (input, init) => {
      const url = input instanceof Request ? input.url : String(input);
      const log = this.start(url, init?.method ?? 'GET');
      try {
        const response = await fetch(input, init);
        const { status, headers } = response;
        const end = (text: string) => this.end(log, status, Number(headers.get('Content-Length')), () => text);
        if (status === 200) end('');
        else
          response
            .clone()
            .text()
            .then(end, () => end(NO_TEXT));
        return response;
      } catch (error) {
        this.fail(log, { err: String(error) });
        throw error;
      }
    };
  }

  private hookRequests() {
    const handler = this;
    globalThis.XMLHttpRequest = new Proxy(XMLHttpRequest, {
      construct(Request) {
        const request = new Request();
        const open = request.open.bind(request) as (...args: unknown[]) => void;
        request.open = (method: string, url: string | URL, isAsync = true, ...login: unknown[]) => {
          const log = handler.start(String(url), method);
          request.addEventListener('timeout', () => handler.fail(log, { err: 'timeout' }));
          request.addEventListener('loadend', () =>
            handler.end(log, request.status, Number(request.getResponseHeader('Content-Length')), () =>
              readText(request),
            ),
          );
          open(method, url, isAsync, ...login);
        };
        return request;
      },
    });
  }

  private start(url: string, method: string) {
    const log = new ApmLog(this.collector, 'res-req', { url, method });
    log.start();
    this.collector.addTimes(url, 'requestTimes');
    return log;
  }

  private end(log: ApmLog, status: number, size: number, text: () => string) {
    if (status !== 200) this.fail(log, { status, size, err: text() });
    else if (this.config.EnabledResPerf) {
      log.addExtra({ status, size });
      log.end();
    }
  }

  private fail(log: ApmLog, details: { err: string; status?: number; size?: number }) {
    console.warn('[APM] request err', JSON.stringify(details));
    if (!this.config.EnabledResErr) return;
    log.setType('res-err');
    log.addExtra(details);
    log.end();
  }
}

function readText(request: XMLHttpRequest) {
  try {
    return request.responseText;
  } catch {
    return NO_TEXT;
  }
}
