import { decodeString, encodeString } from './tesselCodecUtils';

/**
 * The layout of packages: one package is one WebSocket frame, all numbers are little-endian.
 *
 * | package   | action u8, ack u32, seq u32, payload |
 * |-----------|--------------------------------------|
 * | Handshake | action u8, session id (36 bytes)     |
 * | Heartbeat | epoch milliseconds i64               |
 * | Request   | request id u32, route, data          |
 * | Response  | request id u32, error code i32, data |
 * | Notify    | route, data                          |
 * | Report    | route, data                          |
 *
 * A route is its length (u16) and its text in UTF-8. Reading a damaged package throws.
 */
export enum TransportAction {
  Handshake,
  Heartbeat,
  Request,
  Response,
  Notify,
  Report,
}

export enum HandshakeAction {
  NewSession,
  RestoreSession,
  Failed,
}

export interface TransportPackage {
  action: TransportAction;
  /** The last sequence number that the sender has seen of the other side. */
  ack: number;
  /** The sender's own sequence number. */
  seq: number;
  payload: Uint8Array;
}

export interface RoutedData {
  /** "<entity address>.<method>" */
  route: string;
  data: Uint8Array;
}

export const SESSION_ID_SIZE = 36;
const HEADER_SIZE = 9;
const HIGH = 2 ** 32;

export function genTransportPackage(action: TransportAction, ack: number, seq: number, payload: Uint8Array) {
  const { bytes, view } = allocate(HEADER_SIZE + payload.length);
  view.setUint8(0, action);
  view.setUint32(1, ack, true);
  view.setUint32(5, seq, true);
  bytes.set(payload, HEADER_SIZE);
  return bytes;
}

export function parseTransportPackage(bytes: Uint8Array): TransportPackage {
  const view = viewOf(bytes);
  return {
    action: view.getUint8(0),
    ack: view.getUint32(1, true),
    seq: view.getUint32(5, true),
    payload: bytes.subarray(HEADER_SIZE),
  };
}

export function genHandshakePackage(action: HandshakeAction, sessionId: Uint8Array = new Uint8Array(SESSION_ID_SIZE)) {
  const { bytes } = allocate(1 + SESSION_ID_SIZE);
  bytes[0] = action;
  bytes.set(sessionId, 1);
  return bytes;
}

export function parseHandshakePackage(payload: Uint8Array): { action: HandshakeAction; sessionId: Uint8Array } {
  if (payload.length < 1 + SESSION_ID_SIZE) throw new RangeError('The package ends inside its session id');
  return { action: payload[0], sessionId: payload.slice(1, 1 + SESSION_ID_SIZE) };
}

export function genHeartbeatPackage(timestamp: number) {
  const { bytes, view } = allocate(8);
  view.setUint32(0, timestamp % HIGH, true);
  view.setInt32(4, Math.floor(timestamp / HIGH), true);
  return bytes;
}

export function parseHeartbeatPackage(payload: Uint8Array): number {
  const view = viewOf(payload);
  return view.getUint32(0, true) + view.getInt32(4, true) * HIGH;
}

export function genRequestPackage(id: number, route: string, data: Uint8Array) {
  return genRouted(4, route, data, (view) => view.setUint32(0, id, true));
}

export function parseRequestPackage(payload: Uint8Array): RoutedData & { id: number } {
  return { id: viewOf(payload).getUint32(0, true), ...parseRouted(payload, 4) };
}

/** An error code other than 0 comes with the error text as its data. */
export function genResponsePackage(id: number, code: number, data: Uint8Array) {
  const { bytes, view } = allocate(8 + data.length);
  view.setUint32(0, id, true);
  view.setInt32(4, code, true);
  bytes.set(data, 8);
  return bytes;
}

export function parseResponsePackage(payload: Uint8Array): { id: number; code: number; data: Uint8Array } {
  const view = viewOf(payload);
  return { id: view.getUint32(0, true), code: view.getInt32(4, true), data: payload.subarray(8) };
}

export function genReportPackage(route: string, data: Uint8Array) {
  return genRouted(0, route, data);
}

export function parseReportPackage(payload: Uint8Array): RoutedData {
  return parseRouted(payload, 0);
}

export const genNotifyPackage = genReportPackage;
export const parseNotifyPackage = parseReportPackage;

function genRouted(start: number, route: string, data: Uint8Array, writeStart?: (view: DataView) => void) {
  const text = encodeString(route);
  const { bytes, view } = allocate(start + 2 + text.length + data.length);
  writeStart?.(view);
  view.setUint16(start, text.length, true);
  bytes.set(text, start + 2);
  bytes.set(data, start + 2 + text.length);
  return bytes;
}

function parseRouted(payload: Uint8Array, start: number): RoutedData {
  const end = start + 2 + viewOf(payload).getUint16(start, true);
  if (end > payload.length) throw new RangeError('The package ends inside its route');
  return { route: decodeString(payload.subarray(start + 2, end)), data: payload.subarray(end) };
}

function allocate(size: number) {
  const bytes = new Uint8Array(size);
  return { bytes, view: viewOf(bytes) };
}

function viewOf(bytes: Uint8Array) {
  return new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
}
