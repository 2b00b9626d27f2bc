import { blur, type Drawing, drawing, group, path } from '../../../../tools/art';

const SIZE = 56;

/** Sun, moon, fire, water, stone, wind, whirl, star, leaf and eye, in a field of 32 × 32. */
const SIGNS = [
  'M16 5 A11 11 0 1 0 16.01 5 Z M16 14 A2 2 0 1 0 16.01 14 Z',
  'M20 5 A11 11 0 1 0 20 27 A13 13 0 0 1 20 5 Z',
  'M16 5 L27 26 H5 Z',
  'M16 27 L5 6 H27 Z M10 15 H22',
  'M16 4 L27 16 L16 28 L5 16 Z M16 12 L20 16 L16 20 L12 16 Z',
  'M5 11 Q11 4 16 11 T27 11 M5 21 Q11 14 16 21 T27 21',
  'M16 17 A3 3 0 0 1 21 17 A7 7 0 0 1 8 18 A10 10 0 0 1 26 11',
  'M16 3 Q17.5 14.5 29 16 Q17.5 17.5 16 29 Q14.5 17.5 3 16 Q14.5 14.5 16 3 Z',
  'M6 26 Q6 8 26 6 Q26 24 6 26 Z M6 26 L18 14',
  'M4 16 Q16 4 28 16 Q16 28 4 16 Z M16 13 A3 3 0 1 0 16.01 13 Z',
];

/** A sign as it is cut into the stone, around 0, 0. */
export function engraved(index: number): string {
  const sign = SIGNS[index % SIGNS.length];
  const cut = (y: number, colour: string, opacity: number) =>
    group(path(sign, { stroke: colour, width: 3.4, opacity }), { transform: `translate(-16 ${y - 16})` });
  return cut(1.6, '#c9b4f2', 0.3) + cut(0, '#1c1236', 0.75);
}

/** A sign full of light. */
const lit = (sign: string): Drawing =>
  drawing(
    SIZE,
    SIZE,
    group(
      path(sign, { stroke: '#b06bff', width: 9, filter: blur(3.4) }) +
        path(sign, { stroke: '#ffd98a', width: 5.4, opacity: 0.9 }) +
        path(sign, { stroke: '#fffbe8', width: 2.8 }),
      { transform: `translate(${SIZE / 2 - 16} ${SIZE / 2 - 16})` },
    ),
    { scale: 1.5 },
  );

export const runes = Object.fromEntries(SIGNS.map((sign, index) => [`enchant_rune_${index}`, lit(sign)]));
