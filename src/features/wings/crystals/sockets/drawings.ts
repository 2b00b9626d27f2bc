import {
  blur,
  circle,
  type Drawing,
  drawing,
  emoji,
  group,
  keys,
  linear,
  motion,
  type Pose,
  path,
  place,
  puppet,
  radial,
  rect,
} from '../../../../../tools/art';
import type { CrystalType } from '../CrystalType';
import { cutOutline } from '../stones';
import { BOARD, SOCKETS } from './places';

// The night in which the player's wings glow, and the sockets on them.

const { width, height } = BOARD;
const [MIDDLE, GROUND] = [width / 2, height / 2];

/** As high as the longest screen needs it. */
const SKY = 1560;

export const sky: Drawing = drawing(
  width,
  SKY,
  [
    rect(0, 0, width, SKY, 0, { fill: linear(['#141c48', '#26306e', ['#4a3a86', 0.75], '#7a4f92']) }),
    circle(MIDDLE, SKY / 2, 460, {
      fill: radial([
        ['#8fc0ff', 0, 0.55],
        ['#6c7cf0', 0.5, 0.22],
        ['#6c7cf0', 1, 0],
      ]),
    }),
    ...Array.from({ length: 150 }, (_, index) =>
      circle((index * 197.3) % width, (index * 331.7 + index * index * 3.1) % SKY, 1 + (index % 3) * 0.8, {
        fill: '#dcecff',
        opacity: 0.3 + (index % 4) * 0.14,
      }),
    ),
  ].join(''),
  { scale: 0.8 },
);

/** Around the sky, which lies behind a mask. */
export const frame: Drawing = drawing(
  120,
  120,
  rect(3, 3, 114, 114, 26, { stroke: '#6b4a1f', width: 6 }) +
    rect(6, 6, 108, 108, 23, { stroke: '#ffdf95', width: 2, opacity: 0.7 }),
  { sliced: 40 },
);

export function wings(): Drawing {
  const wing = emoji('wing', { size: 560, tint: '#7fa8f5' });
  const veins = SOCKETS.map((socket) => {
    const { x, y } = socket.from === undefined ? { x: 0, y: 0 } : SOCKETS[socket.from];
    return `M${MIDDLE + x} ${GROUND - y} L${MIDDLE + socket.x} ${GROUND - socket.y}`;
  });
  const side = (mirror: boolean) => {
    const sign = mirror ? -1 : 1;
    return place(wing, { x: MIDDLE + sign * 188, y: GROUND - 70, angle: sign * -24, mirror, opacity: 0.85 });
  };
  return drawing(
    width,
    height,
    side(false) + side(true) + path(veins.join(' '), { stroke: '#e4f1ff', width: 5, opacity: 0.4 }),
    { scale: 1.2 },
  );
}

/** A socket in the shape of its stones, with a golden rim. */
export function socket(type: CrystalType): Drawing {
  const shape = cutOutline(type);
  return drawing(
    112,
    112,
    group(
      [
        path(shape, { stroke: '#3c2210', width: 13 }),
        path(shape, {
          fill: radial(['#232a5c', '#131838']),
          stroke: linear(['#fff0b8', '#eab04a', '#9c6420']),
          width: 8,
        }),
        path(shape, { stroke: '#7fb0ff', width: 1.5, opacity: 0.5 }),
      ].join(''),
      { transform: 'translate(8 8)' },
    ),
    { scale: 2 },
  );
}

/** Light around a stone in its socket. */
export function halo(type: CrystalType): Drawing {
  const shape = cutOutline(type);
  const body = group(
    path(shape, { stroke: '#ffe9a0', width: 22, opacity: 0.9, filter: blur(7) }) +
      path(shape, { stroke: '#fffbe6', width: 10, opacity: 0.9 }),
    { transform: 'translate(24 24)' },
  );
  return drawing(144, 144, body, { scale: 1.2 });
}

/** A beam from the wings' heart to a socket, for as long as it takes. */
export const beam: Drawing = drawing(
  60,
  28,
  [
    rect(0, 4, 60, 20, 10, {
      fill: linear([
        ['#9fd0ff', 0, 0],
        ['#9fd0ff', 0.5, 0.55],
        ['#9fd0ff', 1, 0],
      ]),
    }),
    rect(0, 11, 60, 6, 3, { fill: '#f4fbff', opacity: 0.95 }),
  ].join(''),
  { scale: 1.2, sliced: [0, 0, 12, 12] },
);

/** The wings' heart: it beats, and sparks rise from it. */
export function heartbeat() {
  const sparks = Array.from({ length: 9 }, (_, index) => `spark${index}`);
  const rise = (index: number): Pose => {
    // Each begins at its own time and starts over without a seam.
    const at = (time: number) => (time + index / sparks.length) % 1;
    const side = (index % 2 ? 1 : -1) * (20 + ((index * 53) % 190));
    return {
      x: (time) => side * at(time),
      y: (time) => 260 * at(time) - 40,
      fade: (time) => Math.sin(Math.PI * at(time)),
      turn: (time) => 180 * at(time),
    };
  };
  const beat = (amount: number) => keys([0, 1], [0.25, 1 + amount, 'out'], [0.5, 1], [0.75, 1 + amount, 'out'], [1, 1]);
  return puppet({
    parts: {
      light: { picture: 'crystal_light', scale: 1.3, tint: '#cfe4ff', opacity: 0.9 },
      core: { picture: 'crystal_light', scale: 0.5 },
      ...Object.fromEntries(sparks.map((name) => [name, { picture: 'crystal_spark', opacity: 0 }])),
    },
    motions: {
      animation: motion(4, {
        light: { width: beat(0.16), height: beat(0.16) },
        core: { width: beat(0.3), height: beat(0.3) },
        ...Object.fromEntries(sparks.map((name, index) => [name, rise(index)])),
      }),
    },
  });
}
