import type { TesselRecord } from '../src/net/tesselCodecUtils';
import type { Random } from './Random';
import { encode } from './World';

/** What the protocol leaves to each server: another one may do it in these ways, and clients have to bear them. */
export interface Habits {
  /** Ms from a player's arrival until he is told what he has. */
  late?: number;
  /** By this one's luck changes come in any order, as do the entries of their maps, and each field by itself. */
  disorder?: Random;
  /** Events are told before the state that they are about. */
  eventsFirst?: boolean;
}

/** Of these entities a client hears at once: without them nobody is in the game. */
const FIRST = /^GD(Player|PlayerBaseInfo|UserInfo|Global\w*|Server\w*)#/;

export const comesLate = (address: string) => !FIRST.test(address);

/** Remembers what it has sent, and sends what is different by now field by field. */
export class Pieces {
  private readonly sent = new Map<string, Map<number, Uint8Array>>();

  of(address: string, entity: TesselRecord, luck: Random): Uint8Array[] {
    const bytes = encode(entity, luck);
    const before = this.sent.get(address);
    const fields = fieldsIn(bytes);
    this.sent.set(address, fields);
    if (!before) return [bytes];
    const isNew = ([number, field]: [number, Uint8Array]) =>
      Buffer.compare(field, before.get(number) ?? new Uint8Array());
    return luck.sample([...fields].filter(isNew), fields.size).map(([, field]) => field);
  }
}

/** The fields of an encoded record by their numbers, each with its header. */
function fieldsIn(bytes: Uint8Array) {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.length);
  const fields = new Map<number, Uint8Array>();
  for (let start = 0, end = 0; start < bytes.length; start = end) {
    const header = view.getUint16(start, true);
    const wire = header & 7;
    end = start + 2;
    if (wire < 4) end += 1 << wire;
    else if (wire === 4) end += 1 + view.getInt8(end);
    else if (wire === 5) end += 2 + view.getInt16(end, true);
    else end += 4 + view.getInt32(end, true);
    fields.set(header >> 3, bytes.subarray(start, end));
  }
  return fields;
}
