import { decodeUtf8 } from '../../engine/utf8';

/** The text whose UTF-8 bytes these are. */
export function decodeBase64(base64: string) {
  return decodeUtf8(Uint8Array.from(atob(base64), (byte) => byte.charCodeAt(0)));
}
