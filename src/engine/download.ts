import { Defer } from './Defer';
import { type HostTimer, host } from './host';
import { RequestFailure } from './report';

/** Milliseconds without a new byte after which a connection counts as lost. Slow networks still get there. */
const PATIENCE = 20_000;

interface DownloadOptions extends RequestInit {
  /** How often a failed attempt is repeated. */
  retries?: number;
  /** Hears how many bytes have arrived each time. */
  onData?(length: number): void;
}

/**
 * Fetches a whole file. Everything that the client downloads comes this way, so that nothing waits for ever.
 * What doesn't arrive is a `RequestFailure`.
 */
export async function download(url: string, options: DownloadOptions = {}): Promise<Response> {
  const { retries = 0, onData, ...init } = options;
  try {
    return await fetchOnce(url, init, onData);
  } catch (error) {
    if (retries <= 0) throw new RequestFailure(`${error}`, { cause: error });
    return download(url, { ...options, retries: retries - 1 });
  }
}

async function fetchOnce(url: string, init: RequestInit, onData?: (length: number) => void) {
  const connection = new AbortController();
  const lost = new Defer<never>();
  let timer: HostTimer;
  const wait = <T>(step: Promise<T>): Promise<T> => {
    host.clearTimeout(timer);
    timer = host.setTimeout(() => {
      lost.reject(new Error(`${url} stopped arriving`));
      connection.abort();
    }, PATIENCE);
    // Not every host hears that it should give up.
    return Promise.race([step, lost.promise]);
  };
  try {
    const response = await wait(host.fetch(url, { ...init, signal: connection.signal }));
    if (!response.ok) throw new Error(`${url}: status ${response.status}`);
    const parts: Uint8Array<ArrayBuffer>[] = [];
    const reader = response.body?.getReader();
    for (let part = await next(); part?.value; part = await next()) {
      parts.push(part.value);
      onData?.(part.value.length);
    }
    return new Response(new Blob(parts, { type: response.headers.get('content-type') ?? '' }));

    function next() {
      return reader && wait(reader.read());
    }
  } finally {
    host.clearTimeout(timer);
  }
}
