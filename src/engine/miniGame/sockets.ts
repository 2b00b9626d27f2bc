import type { HostSocket } from '../host';
import type { MiniGameApi } from './MiniGameApi';

/** A socket of the host, whose frames are whole buffers. */
export function openSocket(api: MiniGameApi, url: string): HostSocket {
  const ends: HostSocket = {
    onopen: null,
    onmessage: null,
    onclose: null,
    onerror: null,
    send(data) {
      // The host would send all of the buffer that the bytes are a part of.
      task.send({ data: data.slice().buffer, fail: (error) => ends.onerror?.(error) });
    },
    close: () => task.close({}),
  };
  const task = api.connectSocket({ url, tcpNoDelay: true, fail: (error) => ends.onerror?.(error) });
  task.onOpen(() => ends.onopen?.());
  task.onMessage(({ data }) => ends.onmessage?.(typeof data === 'string' ? data : new Uint8Array(data)));
  task.onError((error) => ends.onerror?.(error));
  task.onClose((event) => ends.onclose?.(event));
  return ends;
}
