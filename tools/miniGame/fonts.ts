import { inflateSync } from 'node:zlib';

const HEADER = 44;
const ENTRY = 20;

/** Unpacks a WOFF file: mini-game hosts load plain TrueType fonts only. */
export function toTrueType(woff: Buffer): Buffer {
  const count = woff.readUInt16BE(12);
  const head = Buffer.alloc(12 + count * 16);
  woff.copy(head, 0, 4, 8);
  head.writeUInt16BE(count, 4);
  const power = Math.floor(Math.log2(count));
  head.writeUInt16BE(2 ** power * 16, 6);
  head.writeUInt16BE(power, 8);
  head.writeUInt16BE(count * 16 - 2 ** power * 16, 10);
  const tables: Buffer[] = [];
  let offset = head.length;
  for (let index = 0; index < count; index++) {
    const entry = woff.subarray(HEADER + index * ENTRY);
    const [start, packed, length, checksum] = [4, 8, 12, 16].map((at) => entry.readUInt32BE(at));
    const data = woff.subarray(start, start + packed);
    const table = packed < length ? inflateSync(data) : data;
    entry.copy(head, 12 + index * 16, 0, 4);
    [checksum, offset, length].forEach((value, part) => {
      head.writeUInt32BE(value, 16 + index * 16 + part * 4);
    });
    const padded = Buffer.alloc(Math.ceil(length / 4) * 4);
    table.copy(padded);
    tables.push(padded);
    offset += padded.length;
  }
  return Buffer.concat([head, ...tables]);
}
