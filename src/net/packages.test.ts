import { expect, test } from 'vitest';
import {
  genHandshakePackage,
  genHeartbeatPackage,
  genNotifyPackage,
  genRequestPackage,
  genResponsePackage,
  genTransportPackage,
  HandshakeAction,
  parseHandshakePackage,
  parseHeartbeatPackage,
  parseNotifyPackage,
  parseRequestPackage,
  parseResponsePackage,
  parseTransportPackage,
  TransportAction,
} from './packages';

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');
const data = Uint8Array.of(0xda, 0x7a);

test.each([
  ['package', genTransportPackage(TransportAction.Notify, 2, 0x01020304, data), '04 02000000 04030201 da7a'],
  ['handshake', genHandshakePackage(HandshakeAction.NewSession), `00 ${'00'.repeat(36)}`],
  ['heartbeat', genHeartbeatPackage(1_610_368_558_987), '8b2772f176010000'],
  ['request', genRequestPackage(258, 'Aé', data), '02010000 0300 41c3a9 da7a'],
  ['response', genResponsePackage(1, -1000, data), '01000000 18fcffff da7a'],
  ['notify', genNotifyPackage('A', data), '0100 41 da7a'],
])('layout of a %s', (_name, bytes, expected) => {
  expect(hex(bytes)).toBe(expected.replaceAll(' ', ''));
});

test('what is written is read back, also from within a larger buffer', () => {
  const frame = new Uint8Array([9, 9, ...genTransportPackage(5, 7, 4_000_000_000, genRequestPackage(3, 'A.b', data))]);
  const { payload, ...header } = parseTransportPackage(frame.subarray(2));
  expect(header).toEqual({ action: 5, ack: 7, seq: 4_000_000_000 });
  expect(parseRequestPackage(payload)).toEqual({ id: 3, route: 'A.b', data });
  expect(parseHeartbeatPackage(genHeartbeatPackage(1_610_368_558_987))).toBe(1_610_368_558_987);
  expect(parseResponsePackage(genResponsePackage(1, -1000, data))).toEqual({ id: 1, code: -1000, data });
});

test.each([
  ['a header', () => parseTransportPackage(new Uint8Array(8))],
  ['a session id', () => parseHandshakePackage(new Uint8Array(20))],
  ['a route', () => parseNotifyPackage(genNotifyPackage('Address.method', data).subarray(0, 9))],
  ['an error code', () => parseResponsePackage(new Uint8Array(6))],
])('a package that ends inside %s is damaged', (_part, parse) => {
  expect(parse).toThrow(RangeError);
});
