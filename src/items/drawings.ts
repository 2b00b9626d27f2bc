/*
 * Draws item pictures on fields of 96 by 96, out of emoji or of paths given in that field's
 * coordinates. Within a picture the pieces are joined in painting order, later ones over earlier
 * ones, so moving a line changes what covers what. Lines with a rim are one path stroked twice,
 * first wide and dark, then narrow and light.
 */
import {
  circle,
  compose,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  group,
  linear,
  path,
  place,
  shade,
} from '../../tools/art';

/** A picture with a smaller one at its lower right corner, which tells its kind from its sisters. */
export function marked(base: Drawing, emblem: Drawing) {
  return compose(96, 96, [place(base, { x: 43, y: 43, scale: 0.9 }), place(emblem, { x: 68, y: 68, scale: 0.54 })]);
}

/**
 * The hue goes to the ticket alone; the emblem keeps its own colours.
 */
export const ticket = (emblem: string, hue = 0) => marked(emoji('ticket', { hue }), emoji(emblem));
export const boostTicket = () => ticket('stopwatch', 200);
export const mythicTicket = () => ticket('trident-emblem', 30);

export function wateringCan() {
  const edge = { stroke: '#1c5c8f', width: 3 };
  const blue = linear(['#7fd0ff', '#3d97dc', '#2b74b8']);
  // The handle's strokes of 11 and 5 leave a rim of 3 on either side, as wide as the edge of the
  // other pieces. It comes first, so that the can covers its ends.
  return drawing(
    96,
    96,
    [
      path('M62 40 C92 34 92 76 62 70', { stroke: '#1c5c8f', width: 11 }),
      path('M62 40 C92 34 92 76 62 70', { stroke: '#5cb4ee', width: 5 }),
      path('M32 62 L12 34 L20 28 L40 48 Z', { fill: blue, ...edge }),
      path('M4 36 L22 20 L28 27 L10 43 Z', { fill: '#ffd45c', stroke: '#a8701a', width: 3 }),
      path('M30 42 H66 L70 80 Q48 88 26 80 Z', { fill: blue, ...edge }),
      path('M36 50 L34 74', { stroke: '#ffffff', width: 5, opacity: 0.55 }),
      path('M30 42 Q48 28 66 42 Q48 50 30 42 Z', { fill: '#2f78b8', ...edge }),
    ].join(''),
  );
}

export function shovel() {
  const steel = linear(['#f2f7fb', '#a9bac8', '#7e92a4'], true);
  const parts = [
    path('M48 14 V60', { stroke: '#7a4520', width: 12 }),
    path('M48 14 V60', { stroke: '#d08a48', width: 6 }),
    path('M36 4 H60 V14 Q48 24 36 14 Z', { stroke: '#8f2a22', width: 11 }),
    path('M36 4 H60 V14 Q48 24 36 14 Z', { stroke: '#f0604c', width: 5 }),
    path('M30 54 H66 V76 Q64 96 48 104 Q32 96 30 76 Z', { fill: steel, stroke: '#4d6072', width: 3 }),
    path('M39 62 V78 Q40 88 45 93', { stroke: '#ffffff', width: 4, opacity: 0.8 }),
  ];
  // Transforms apply from right to left: shrink, shift, then turn about the middle. The blade's
  // tip at (48, 104) lies outside the field; it goes to about (48, 99) and then to about (16, 87),
  // which is inside.
  return drawing(96, 96, group(parts.join(''), { transform: 'rotate(40 48 48) translate(5 5) scale(.9)' }));
}

/** A lasso: the coil in the hand, and the open loop with its knot. */
export function reins() {
  // Three strokes of one line: a dark one of 11, an orange one of 6 that leaves 2.5 of it on
  // either side, and pale dashes across the orange for the twist.
  const rope = (line: string) =>
    path(line, { stroke: '#6b2f12', width: 11 }) +
    path(line, { stroke: '#f0a04e', width: 6 }) +
    path(line, { stroke: '#ffe0ae', width: 6, more: 'stroke-dasharray="2 5"' });
  // A whole ellipse as two half arcs, from its left end to its right end and back, since one arc
  // can't end where it starts.
  const ring = (x: number, y: number, rx: number, ry: number) =>
    `M${x - rx} ${y} A${rx} ${ry} 0 1 1 ${x + rx} ${y} A${rx} ${ry} 0 1 1 ${x - rx} ${y}`;
  return drawing(
    96,
    96,
    [
      rope('M34 44 Q30 56 34 66'),
      rope(ring(52, 26, 37, 19)),
      rope(ring(40, 74, 26, 13)),
      rope(ring(43, 69, 26, 13)),
      rope('M66 74 Q82 78 86 92'),
      circle(33, 43, 7, { fill: '#d07a30', stroke: '#6b2f12', width: 3 }),
    ].join(''),
  );
}

/** Grains of it lie in a little sack. */
export function powder(colour: string) {
  const cloth = linear(['#d9a566', '#a96f38']);
  const edge = { stroke: '#6b4220', width: 3 };
  const grains = [
    [36, 34, 3],
    [50, 22, 3.5],
    [60, 36, 2.5],
    [46, 40, 2.5],
  ];
  // The dark opening lies at the back, then the heap with its grains, and the cloth last, which
  // hides the heap's lower edge. The colour changes heap and grains, not the sack.
  return drawing(
    96,
    96,
    [
      ellipse(48, 47, 33, 12, { fill: '#6b4220' }),
      path('M18 48 Q34 12 48 11 Q62 12 78 48 Q48 64 18 48 Z', {
        fill: linear([shade(colour, 0.35), colour, shade(colour, -0.3)]),
        stroke: shade(colour, -0.5),
        width: 3,
      }),
      ...grains.map(([x, y, r]) => circle(x, y, r, { fill: shade(colour, 0.65) })),
      path('M15 47 Q48 67 81 47 Q92 90 66 90 H30 Q4 90 15 47 Z', { fill: cloth, ...edge }),
      path('M17 60 Q48 78 79 60', { stroke: '#f4e2b8', width: 5 }),
    ].join(''),
  );
}

/** The empty shell of a firework. */
export function tube(colour: string, bands: string) {
  const round = linear([shade(colour, 0.35), colour, shade(colour, -0.3)], true);
  const edge = { stroke: shade(colour, -0.55), width: 3 };
  // The mouth is painted after the body, whose flat top it covers: its radius of 19 is half the
  // width from 29 to 67. The bands sag by 5 in the middle, half of what their control point does.
  const parts = [
    path('M29 16 V80 Q48 92 67 80 V16 Z', { fill: round, ...edge }),
    ...[34, 66].map((y) => path(`M30 ${y} Q48 ${y + 10} 66 ${y}`, { stroke: bands, width: 8 })),
    ellipse(48, 16, 19, 8, { fill: shade(colour, -0.5), ...edge }),
    path('M36 28 V72', { stroke: '#ffffff', width: 4, opacity: 0.35 }),
  ];
  return drawing(96, 96, group(parts.join(''), { transform: 'rotate(28 48 48)' }));
}
