import { expect, it, vi } from 'vitest';
import { decodeUtf8, encodeUtf8 } from './utf8';

it('writes and reads what the platform does', () => {
  const text = '\0Aé中文😀\u{10000}\u{10ffff}';
  expect(encodeUtf8(text)).toEqual(new TextEncoder().encode(text));
  expect(decodeUtf8(encodeUtf8(text))).toBe(text);
});

it.each([
  ['a stray lead byte', [0xe4], 'ä'],
  ['a cut sequence', [0x41, 0xc3], 'AÃ'],
  ['a stray following byte', [0x80], '\u0080'],
  ['a value above all characters', [0xf7, 0xbf, 0xbf, 0xbf], '\ufffd'],
  ['a value below all characters', [0xe0, 0x00, 0x00], '\ufffd'],
])('reads %s without failing', (_, bytes, text) => {
  expect(decodeUtf8(Uint8Array.from(bytes))).toBe(text);
});

it('serves hosts that have no converters', async () => {
  vi.stubGlobal('TextDecoder', undefined);
  vi.stubGlobal('TextEncoder', undefined);
  vi.resetModules();
  await import('./miniGame/globals');
  const { decodeString, encodeString } = await import('../net/tesselCodecUtils');
  vi.unstubAllGlobals();
  expect(decodeString(encodeString('二阶🐟'))).toBe('二阶🐟');
});
