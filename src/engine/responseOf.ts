import type { HostResponse } from './host';
import { decodeUtf8 } from './utf8';

/** An answer whose bytes are here. */
export function responseOf(bytes: Uint8Array, status = 200): HostResponse {
  const text = async () => toText(bytes);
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

/** Without the mark that some editors put before a text. */
function toText(bytes: Uint8Array) {
  // Some mini-game hosts lack the decoder.
  const text = typeof TextDecoder === 'function' ? new TextDecoder().decode(bytes) : decodeUtf8(bytes);
  return text.replace(/^\uFEFF/, '');
}
