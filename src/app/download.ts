import { download as load } from '../engine';

/** Fetches a file's bytes. `onData` hears how many have arrived each time. */
export async function download(url: string, onData?: (length: number) => void): Promise<Uint8Array> {
  // What a cache has kept may be of an older version.
  return new Uint8Array(await (await load(url, { cache: 'no-cache', onData })).arrayBuffer());
}
