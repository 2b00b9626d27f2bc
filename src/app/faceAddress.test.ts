import { expect, test } from 'vitest';
import { faceAddress } from './faceAddress';

test.each([
  ['https://faces.example/1.jpg', [], 'https://faces.example/1.jpg'],
  ['http://old.faces.example/1', ['faces.example'], 'https://old.faces.example/1'],
  ['https://badfaces.example/1', ['faces.example'], null],
  ['https://faces.example@stranger.example/1', ['faces.example'], null],
  ['https://192.168.1.1/who-looks', [], null],
  ['https://localhost:8080/', [], null],
  ['/profile/delete', [], null],
])('a face at %s, from %j', (address, hosts, expected) => {
  if (expected) expect(faceAddress(address, hosts)).toBe(expected);
  else expect(() => faceAddress(address, hosts)).toThrow('No face');
});
