/** UTF-8 bytes of a text. A surrogate without its partner is written as the three bytes of its own value. */
export function encodeUtf8(text: string): Uint8Array {
  const bytes = new Uint8Array(text.length * 3);
  let length = 0;
  for (let i = 0; i < text.length; i++) {
    const code = text.codePointAt(i)!;
    if (code < 0x80) {
      bytes[length++] = code;
    } else if (code < 0x800) {
      bytes[length++] = 0xc0 | (code >> 6);
      bytes[length++] = 0x80 | (code & 0x3f);
    } else if (code < 0x10000) {
      bytes[length++] = 0xe0 | (code >> 12);
      bytes[length++] = 0x80 | ((code >> 6) & 0x3f);
      bytes[length++] = 0x80 | (code & 0x3f);
    } else {
      i++;
      bytes[length++] = 0xf0 | (code >> 18);
      bytes[length++] = 0x80 | ((code >> 12) & 0x3f);
      bytes[length++] = 0x80 | ((code >> 6) & 0x3f);
      bytes[length++] = 0x80 | (code & 0x3f);
    }
  }
  return bytes.slice(0, length);
}

/** First bytes of longer sequences: what to take off them, and how many bytes follow. */
const LEADS = [
  { from: 0xfe, following: 0 },
  { from: 0xfc, following: 5 },
  { from: 0xf8, following: 4 },
  { from: 0xf0, following: 3 },
  { from: 0xe0, following: 2 },
  { from: 0xc0, following: 1 },
  { from: 0x80, following: 0 },
];
const REPLACEMENT = 0xfffd;

/**
 * The text of UTF-8 bytes. Never fails: a byte that starts no whole sequence becomes the character of its own number,
 * and a sequence whose value is no character becomes the replacement character.
 */
export function decodeUtf8(bytes: Uint8Array): string {
  let text = '';
  for (let i = 0; i < bytes.length; i++) {
    if (bytes[i] < 0x80) {
      text += String.fromCharCode(bytes[i]);
      continue;
    }
    const { from, following } = LEADS.find((lead) => bytes[i] >= lead.from)!;
    if (following === 0 || i + following >= bytes.length) {
      text += String.fromCharCode(bytes[i]);
      continue;
    }
    let code = bytes[i] - from;
    for (let k = 1; k <= following; k++) code = code * 64 + (bytes[i + k] - 0x80);
    text += String.fromCodePoint(code >= 0 && code <= 0x10ffff ? code : REPLACEMENT);
    i += following;
  }
  return text;
}
