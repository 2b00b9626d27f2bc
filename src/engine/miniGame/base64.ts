const DIGITS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/** The bytes of a Base64 text; mini-game hosts have nothing that reads it. */
export function decodeBase64(text: string): Uint8Array<ArrayBuffer> {
  const digits = text.replace(/[^A-Za-z0-9+/]/g, '');
  const bytes = new Uint8Array((digits.length * 3) >> 2);
  let bits = 0;
  let length = 0;
  for (let i = 0; i < digits.length; i++) {
    bits = (bits << 6) | DIGITS.indexOf(digits[i]);
    // Four digits are three bytes: only the first of them completes none.
    const place = i % 4;
    if (place > 0) bytes[length++] = bits >> (6 - 2 * place);
  }
  return bytes;
}
