import { Defer } from './Defer';
import { type HostRequest, type HostResponse, type HostTimer, host } from './host';
import { RequestFailure } from './report';
import { responseOf } from './responseOf';

/** Milliseconds without a new byte after which a connection counts as lost. Slow networks still get there. */
const PATIENCE = 20_000;

interface DownloadOptions extends HostRequest {
  /** How often a failed attempt is repeated. */
  retries?: number;
  /** Hears how many bytes have arrived each time. */
  onData?(length: number): void;
}

/**
 * Fetches a whole file. Everything that the client downloads comes this way, so that nothing waits for ever.
 * What doesn't arrive is a `RequestFailure`.
 */
export async function download(url: string, options: DownloadOptions = {}): Promise<HostResponse> {
  const { retries = 0, onData, ...request } = options;
  try {
    return await fetchOnce(url, request, onData);
  } catch (error) {
    if (retries <= 0) throw new RequestFailure(`${error}`, { cause: error });
    return download(url, { ...options, retries: retries - 1 });
  }
}

async function fetchOnce(url: string, request: HostRequest, onData?: (length: number) => void) {
  const lost = new Defer<never>();
  const cancelled = new Defer<void>();
  let timer: HostTimer;
  const waitOn = () => {
    host.clearTimeout(timer);
    timer = host.setTimeout(() => {
      lost.reject(new Error(`${url} stopped arriving`));
      cancelled.resolve();
    }, PATIENCE);
  };
  const wait = <T>(step: Promise<T>): Promise<T> => {
    waitOn();
    // Not every host hears that it should give up.
    return Promise.race([step, lost.promise]);
  };
  try {
    const response = await wait(host.fetch(url, { ...request, cancelled: cancelled.promise, onProgress: waitOn }));
    if (!response.ok) throw new Error(`${url}: status ${response.status}`);
    const reader = response.body?.getReader();
    if (!reader) {
      // All of it is here.
      if (onData) onData((await response.arrayBuffer()).byteLength);
      return response;
    }
    const parts: Uint8Array[] = [];
    for (let part = await wait(reader.read()); part.value; part = await wait(reader.read())) {
      parts.push(part.value);
      onData?.(part.value.length);
    }
    return responseOf(join(parts));
  } finally {
    host.clearTimeout(timer);
  }
}

function join(parts: Uint8Array[]) {
  if (parts.length === 1) return parts[0];
  const all = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let at = 0;
  for (const part of parts) {
    all.set(part, at);
    at += part.length;
  }
  return all;
}
