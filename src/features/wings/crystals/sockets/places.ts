import { CrystalType } from '../CrystalType';

// Where the sockets lie on the wings, for their picture and their layout. From the middle, upwards.

export const BOARD = { width: 686, height: 1000 };

const { small, zhong, big } = CrystalType;

export interface Place {
  type: CrystalType;
  x: number;
  y: number;
  /** The light comes from the wings' heart, or from the socket of this index. */
  from?: number;
}

/** In the order of the game's table. */
export const SOCKETS: readonly Place[] = [
  { type: small, x: -134, y: -40 },
  { type: small, x: 134, y: -40 },
  { type: zhong, x: -176, y: 136, from: 0 },
  { type: big, x: 0, y: 262 },
  { type: zhong, x: 176, y: 136, from: 1 },
  { type: small, x: -262, y: -164, from: 0 },
  { type: small, x: 262, y: -164, from: 1 },
  { type: big, x: 0, y: -270 },
  { type: zhong, x: -262, y: 310, from: 2 },
  { type: zhong, x: 262, y: 310, from: 4 },
];

/** Widths of the sockets, by size. */
export const WIDTHS: Readonly<Record<CrystalType, number>> = { [small]: 120, [zhong]: 136, [big]: 168 };

const HEART = 20;
/** The part of a socket's width at which its rim begins. */
const RIM = 0.42;

/** The light that runs to a socket: its middle as seen from the socket, its length and its direction in degrees. */
export function beamTo({ type, x, y, from }: Place) {
  const source = from === undefined ? { x: 0, y: 0 } : SOCKETS[from];
  const [dx, dy] = [x - source.x, y - source.y];
  const distance = Math.hypot(dx, dy);
  const begin = from === undefined ? HEART : WIDTHS[SOCKETS[from].type] * RIM;
  const end = distance - WIDTHS[type] * RIM;
  const middle = (begin + end) / 2 / distance - 1;
  return { x: dx * middle, y: dy * middle, length: end - begin, angle: (Math.atan2(dy, dx) * 180) / Math.PI };
}
