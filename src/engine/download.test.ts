import { expect, test, vi } from 'vitest';
import { download } from './download';
import { nodeHost } from './nodeHost';

/** A server that sends a byte after each of these pauses, in seconds, and then ends or stands still. */
function serve(pauses: number[], ends: boolean) {
  const body = new ReadableStream<Uint8Array>({
    async start(stream) {
      for (const seconds of pauses) {
        await new Promise<void>((resolve) => nodeHost.setTimeout(resolve, seconds * 1000));
        stream.enqueue(new Uint8Array([65]));
      }
      if (ends) stream.close();
    },
  });
  vi.spyOn(nodeHost, 'fetch').mockResolvedValue(new Response(body));
}

test.each([
  ['slow', [15, 15, 15], true, 'AAA'],
  ['silent from the start', [25], true, 'lost'],
  ['cut off in the middle', [1, 1], false, 'lost'],
])('a download that is %s', async (_name, pauses, ends, expected) => {
  serve(pauses, ends);
  const result = download('/file').then(
    (response) => response.text(),
    () => 'lost',
  );
  await nodeHost.advance(60_000, 1000);
  expect(await result).toBe(expected);
});
