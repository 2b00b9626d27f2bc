import type { HostResponse } from './host';

/** An answer whose bytes are here. */
export function responseOf(bytes: Uint8Array, status = 200): HostResponse {
  // Without the mark that some editors put before a text.
  const text = async () => new TextDecoder().decode(bytes).replace(/^\uFEFF/, '');
  return {
    ok: status >= 200 && status < 300,
    status,
    text,
    json: async () => JSON.parse(await text()),
    arrayBuffer: async () =>
      bytes.byteLength === bytes.buffer.byteLength
        ? (bytes.buffer as ArrayBuffer)
        : (bytes.slice().buffer as ArrayBuffer),
  };
}
