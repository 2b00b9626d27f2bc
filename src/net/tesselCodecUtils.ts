import type { TypedEmitter } from '../engine/TypedEmitter';
import { readShortAscii } from '../generated/records/readShortAscii';

/**
 * The field codec: what the generated records are written and read with.
 *
 * A field is a 2-byte header (field number << 3 | wire) and its value; everything is little-endian.
 * Wires 0 to 3 are values of 1, 2, 4 and 8 bytes. Wires 4 to 6 are a length of 1, 2 or 4 bytes and as many bytes of content.
 *
 * Records are written from their end backwards, so that each length is known when its turn comes:
 * every writer puts its bytes just before `position` and returns where they begin.
 * Readers return the value alone: the bytes it takes follow from its wire.
 *
 * Functions that the records call for every field do the usual case and leave the rest to another function.
 * That keeps them short enough for the engine to inline, which makes a fifth of the speed.
 */

/** What every generated class can do. */
export interface TesselRecord {
  /** Exactly the bytes that `__marshal` fills. */
  __size(): number;
  __marshal(): Uint8Array;
  __marshalTo(view: DataView, position: number): number;
  /** Decodes into this object; fields that don't occur keep their values. `clean` drops map entries that aren't listed. */
  __unmarshal(bytes: Uint8Array, clean?: boolean): void;
  __unmarshalFrom(view: DataView, start: number, size: number, clean: boolean): void;
}

/** State that the server keeps up to date at an address. */
export interface TesselEntity extends TesselRecord, TypedEmitter {
  id: string;
  /** Emits a notify of the server, if the entity knows it and somebody listens. */
  __dispatchNotify(method: string, data: Uint8Array): void;
}

/** An entity's requests as types: `{ OpenBox: [ReqOpenBox, RespOpenBox] }`. */
export type RequestsOf<E> = E extends { readonly __requests: infer Requests } ? Requests : never;
/** An entity's notifies as types: `{ popup: [EVPopUpPackage] }`. */
export type NotifiesOf<E> = E extends { readonly __notifies: infer Notifies } ? Notifies : never;

/** What the generated request methods need of the entity manager. */
export interface RequestGateway {
  getAddress(entity: object): string | undefined;
  request<T extends TesselRecord>(route: string, message: TesselRecord, createResponse: () => T): Promise<T>;
}

let manager: RequestGateway;

/** The application's one entity manager. */
export function getManager(): RequestGateway {
  return manager;
}

export function setManager(value: RequestGateway): void {
  manager = value;
}

// --- Writing ---

const INT32_MIN = -(2 ** 31);
const INT32_MAX = 2 ** 31 - 1;
/** Longer texts are quicker to write with the platform's converter, whose every call costs much. */
const LONGEST_LOOPED_WRITE = 64;

export function writeFieldHeader(view: DataView, position: number, field: number, size: number): number {
  const wire = size === 1 ? 0 : size === 2 ? 1 : size === 4 ? 2 : size === 8 ? 3 : -1;
  if (wire < 0) throw new Error(`Invalid value size: ${size}`);
  view.setUint16(position - 2, (field << 3) | wire, true);
  return position - 2;
}

export function writeFieldHeaderWithLength(view: DataView, position: number, field: number, length: number): number {
  if (length > 127) return writeHeaderWithLongLength(view, position, field, length);
  view.setUint8(position - 1, length);
  view.setUint16(position - 3, (field << 3) | 4, true);
  return position - 3;
}

function writeHeaderWithLongLength(view: DataView, position: number, field: number, length: number): number {
  if (length <= 32767) {
    view.setUint16(position - 2, length, true);
    view.setUint16(position - 4, (field << 3) | 5, true);
    return position - 4;
  }
  if (length > INT32_MAX) throw new Error(`Invalid value length: ${length}`);
  view.setUint32(position - 4, length, true);
  view.setUint16(position - 6, (field << 3) | 6, true);
  return position - 6;
}

export function writeInt32Field(view: DataView, position: number, field: number, value: number): number {
  if (value !== (value << 24) >> 24) return writeWideInt32Field(view, position, field, value);
  view.setInt8(position - 1, value);
  view.setUint16(position - 3, field << 3, true);
  return position - 3;
}

function writeWideInt32Field(view: DataView, position: number, field: number, value: number): number {
  if (value >= -32768 && value <= 32767) {
    view.setInt16(position - 2, value, true);
    return writeFieldHeader(view, position - 2, field, 2);
  }
  if (value >= INT32_MIN && value <= INT32_MAX) {
    view.setInt32(position - 4, value, true);
    return writeFieldHeader(view, position - 4, field, 4);
  }
  throw new Error(`Invalid value of Int32 field: ${value}`);
}

export function writeInt64Field(view: DataView, position: number, field: number, value: number): number {
  if (value >= INT32_MIN && value <= INT32_MAX) return writeInt32Field(view, position, field, value);
  value = Math.trunc(value);
  if (!Number.isSafeInteger(value)) throw new Error(`Invalid value of Int64 field: ${value}`);
  view.setInt32(position - 4, Math.floor(value / 2 ** 32), true);
  view.setInt32(position - 8, value, true); // its low 32 bits
  return writeFieldHeader(view, position - 8, field, 8);
}

export function writeStringField(view: DataView, position: number, field: number, text: string): number {
  const length = text ? text.length : 0;
  if (length > LONGEST_LOOPED_WRITE) return writeEncodedField(view, position, field, text);
  const start = position - length;
  for (let i = 0; i < length; i++) {
    const code = text.charCodeAt(i);
    if (code > 127) return writeEncodedField(view, position, field, text);
    view.setUint8(start + i, code);
  }
  return writeFieldHeaderWithLength(view, start, field, length);
}

function writeEncodedField(view: DataView, position: number, field: number, text: string): number {
  const bytes = encodeString(text);
  const start = position - bytes.length;
  new Uint8Array(view.buffer, view.byteOffset + start, bytes.length).set(bytes);
  return writeFieldHeaderWithLength(view, start, field, bytes.length);
}

export function writeBooleanField(view: DataView, position: number, field: number, flag: boolean): number {
  view.setUint8(position - 1, flag ? 1 : 0);
  return writeFieldHeader(view, position - 1, field, 1);
}

export function writeFloat32Field(view: DataView, position: number, field: number, value: number): number {
  view.setFloat32(position - 4, value, true);
  return writeFieldHeader(view, position - 4, field, 4);
}

// --- Sizes, each with its header ---

export function sizeOfInt32Field(value: number): number {
  if (value === (value << 24) >> 24) return 3;
  return value >= -32768 && value <= 32767 ? 4 : 6;
}

export function sizeOfInt64Field(value: number): number {
  return value >= INT32_MIN && value <= INT32_MAX ? sizeOfInt32Field(value) : 10;
}

export function sizeOfStringField(text: string): number {
  return sizeOfContentField(text ? utf8Length(text) : 0);
}

export function sizeOfBooleanField(): number {
  return 3;
}

export function sizeOfFloat32Field(): number {
  return 6;
}

/** A field of the wires 4 to 6 with `length` bytes of content. */
export function sizeOfContentField(length: number): number {
  return 2 + sizeOfLength(length) + length;
}

export function sizeOfLength(length: number): number {
  if (length <= 127) return 1;
  return length <= 32767 ? 2 : 4;
}

function utf8Length(text: string): number {
  let length = text.length;
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i);
    if (code < 0x80) continue;
    if (code < 0x800) {
      length += 1;
      continue;
    }
    length += 2;
    // A surrogate pair takes 4 bytes; a lone surrogate becomes U+FFFD, which takes 3.
    if (code >= 0xd800 && code < 0xdc00 && (text.charCodeAt(i + 1) & 0xfc00) === 0xdc00) i++;
  }
  return length;
}

// --- Reading ---

export function readInt32(view: DataView, start: number, wire: number): number {
  return wire === 0 ? view.getInt8(start) : readWideInt32(view, start, wire);
}

function readWideInt32(view: DataView, start: number, wire: number): number {
  if (wire === 1) return view.getInt16(start, true);
  if (wire === 2) return view.getInt32(start, true);
  throw new Error(`Invalid wire of int32 field ${wire}`);
}

export function readInt64(view: DataView, start: number, wire: number): number {
  if (wire < 3) return readInt32(view, start, wire);
  if (wire > 3) throw new Error(`Invalid wire of int64 field ${wire}`);
  return view.getUint32(start, true) + view.getInt32(start + 4, true) * 2 ** 32;
}

export function readBoolean(view: DataView, start: number, wire: number): boolean {
  return readInt64(view, start, wire) !== 0;
}

export function readFloat32(view: DataView, start: number, wire: number): number {
  if (wire !== 2) throw new Error(`Invalid wire of float32 field ${wire}`);
  return view.getFloat32(start, true);
}

/** The text of `length` bytes, which begins behind its length. */
export function readString(view: DataView, start: number, wire: number, length: number): string {
  if (wire < 4) throw new Error(`Invalid String wire${wire}`);
  return (
    readShortAscii(view, start, length) ?? decodeString(new Uint8Array(view.buffer, view.byteOffset + start, length))
  );
}

/** The bytes that a field takes behind its header, for one that the record doesn't know. */
export function readSkip(view: DataView, start: number, wire: number): number {
  if (wire < 4) return 1 << wire;
  const length = readInt32(view, start, wire & 3);
  if (length < 0) failOverrun();
  return (1 << (wire & 3)) + length;
}

/** For a nested record or map that comes without a length, or with one that it doesn't fit in. */
export function failNested(wire: number): never {
  if (wire < 4) throw new Error(`Invalid wire of a nested value ${wire}`);
  failOverrun();
}

/** Ends a full update of a map: entries that it didn't name go. */
export function dropUnseen<K>(map: Map<K, unknown>, seen: Set<K>): void {
  for (const key of map.keys()) {
    if (!seen.has(key)) map.delete(key);
  }
}

/** For a value that ends behind the record or map it belongs to. */
export function failOverrun(): never {
  throw new RangeError('A value runs past the end of its record');
}

// --- UTF-8 ---

const encoder = new TextEncoder();
const decoder = new TextDecoder('utf-8', { ignoreBOM: true });

export function encodeString(text: string): Uint8Array {
  return encoder.encode(text);
}

export function decodeString(bytes: Uint8Array): string {
  return decoder.decode(bytes);
}

// --- What the generated classes share ---

export function marshal(record: TesselRecord): Uint8Array {
  const bytes = new Uint8Array(record.__size());
  record.__marshalTo(new DataView(bytes.buffer), bytes.length);
  return bytes;
}

export function unmarshal(record: TesselRecord, bytes: Uint8Array, clean: boolean): void {
  record.__unmarshalFrom(new DataView(bytes.buffer, bytes.byteOffset, bytes.length), 0, bytes.length, clean);
}

export function sendRequest<T extends TesselRecord>(
  entity: TesselEntity,
  method: string,
  message: TesselRecord,
  Response: new () => T,
): Promise<T> {
  return manager.request(`${manager.getAddress(entity)}.${method}`, message, () => new Response());
}

/** Decodes the payload only when somebody listens. */
export function emitNotify(
  entity: TesselEntity,
  method: string,
  data: Uint8Array,
  Payload: new () => TesselRecord,
): void {
  if (entity.listenerCount(method) === 0) return;
  const payload = new Payload();
  payload.__unmarshal(data, false);
  entity.emit(method, payload);
}
