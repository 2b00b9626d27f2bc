import { type HostTimer, host } from '../engine';

/** Milliseconds without any data after which a connection counts as lost. */
const PATIENCE = 20_000;

/** Fetches a file. `onData` hears how many bytes have arrived each time. */
export async function download(url: string, onData?: (length: number) => void): Promise<Uint8Array> {
  const connection = new AbortController();
  let timer: HostTimer;
  const wait = () => {
    host.clearTimeout(timer);
    timer = host.setTimeout(() => connection.abort(new Error(`${url} stopped arriving`)), PATIENCE);
  };
  wait();
  try {
    // What a cache has kept may be of an older version.
    const response = await host.fetch(url, { signal: connection.signal, cache: 'no-cache' });
    if (!response.ok || !response.body) throw new Error(`${url} answers ${response.status}`);
    const parts: Uint8Array[] = [];
    const reader = response.body.getReader();
    for (let part = await reader.read(); part.value; part = await reader.read()) {
      parts.push(part.value);
      onData?.(part.value.length);
      wait();
    }
    return joined(parts);
  } finally {
    host.clearTimeout(timer);
  }
}

function joined(parts: readonly Uint8Array[]) {
  const all = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let length = 0;
  for (const part of parts) {
    all.set(part, length);
    length += part.length;
  }
  return all;
}
