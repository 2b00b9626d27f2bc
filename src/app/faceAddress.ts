import { FACE_HOSTS } from './settings';

/** A server with a name, at whatever port. Numbers and bare names lie in the player's own network. */
const ADDRESS = /^https?:\/\/((?:[\w-]+\.)+[a-z]{2,})(:\d+)?\//i;

/** Where to fetch a player's face, which others have only his word for. Throws when that is no place for it. */
export function faceAddress(address: string, hosts: readonly string[] = FACE_HOSTS): string {
  const [, host] = ADDRESS.exec(address) ?? [];
  const isAllowed = host && (!hosts.length || hosts.some((one) => `.${host.toLowerCase()}`.endsWith(`.${one}`)));
  if (!isAllowed) throw new Error(`No face comes from ${address}`);
  // Old profiles still have the plain protocol.
  return address.replace(/^http:/i, 'https:');
}
