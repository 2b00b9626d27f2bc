import { Defer } from './Defer';
import { type HostRequest, type HostResponse, type HostTimer, host } from './host';
import { RequestFailure } from './report';
import { responseOf } from './responseOf';

/** Milliseconds without a new byte after which a connection counts as lost. Slow networks still get there. */
const PATIENCE = 20_000;

interface DownloadOptions extends HostRequest {
  /** How often a failed attempt is repeated. */
  retries?: number;
  /** Milliseconds that all of it may take. */
  within?: number;
  /** Hears how many bytes have arrived each time. */
  onData?(length: number): void;
}

/**
 * Fetches a whole file. Everything that the client downloads comes this way, so that nothing waits for ever.
 * What doesn't arrive is a `RequestFailure`.
 */
export async function download(url: string, options: DownloadOptions = {}): Promise<HostResponse> {
  try {
    return await fetchOnce(url, options);
  } catch (error) {
    const { retries = 0 } = options;
    if (retries <= 0) throw new RequestFailure(`${error}`, { cause: error });
    return download(url, { ...options, retries: retries - 1 });
  }
}

async function fetchOnce(url: string, options: DownloadOptions) {
  const { retries: _, within, onData, ...request } = options;
  const { most = Number.POSITIVE_INFINITY } = request;
  const lost = new Defer<never>();
  const cancelled = new Defer<void>();
  const giveUp = (why: string) => {
    lost.reject(new Error(`${url} ${why}`));
    cancelled.resolve();
  };
  let timer: HostTimer;
  const waitOn = () => {
    host.clearTimeout(timer);
    timer = host.setTimeout(() => giveUp('stopped arriving'), PATIENCE);
  };
  const end = within === undefined ? undefined : host.setTimeout(() => giveUp('takes too long'), within);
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
      if (!onData && most === Number.POSITIVE_INFINITY) return response;
      const { byteLength } = await response.arrayBuffer();
      if (byteLength > most) throw new Error(`${url} is too long`);
      onData?.(byteLength);
      return response;
    }
    const parts: Uint8Array[] = [];
    let length = 0;
    for (let part = await wait(reader.read()); part.value; part = await wait(reader.read())) {
      parts.push(part.value);
      length += part.value.length;
      if (length > most) {
        cancelled.resolve();
        throw new Error(`${url} is too long`);
      }
      onData?.(part.value.length);
    }
    return responseOf(join(parts));
  } finally {
    host.clearTimeout(timer);
    host.clearTimeout(end);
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
