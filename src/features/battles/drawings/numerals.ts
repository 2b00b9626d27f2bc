import { type Definition, type Drawing, drawing, group, path } from '../../../../tools/art';

/** Each sign is one line of a round pen, 40 wide and 56 high. */
const SIGNS: Record<string, string> = {
  0: 'M20 10C12 10 10 18 10 28S12 46 20 46 30 38 30 28 28 10 20 10Z',
  1: 'M14 16L22 10V46',
  2: 'M10 18C11 12 15 10 20 10 26 10 30 14 30 19 30 27 20 34 10 46H30',
  3: 'M11 13C14 11 17 10 20 10 26 10 29 14 29 18.5 29 24 25 27 19 27 26 27 30 31 30 36.5 30 42 26 46 20 46 15 46 12 44 10 41',
  4: 'M25 46V10L9 36H31',
  5: 'M28 10H13L12 25C14 23 17 22.5 20 22.5 26 22.5 30 27 30 34 30 41 26 46 19 46 15 46 12 44 10 42',
  6: 'M27 12C25 10.5 23 10 21 10 13 10 10 19 10 30 10 40 13 46 20 46 26 46 30 41 30 35 30 29 26 25 20 25 15 25 11 28 10 32',
  7: 'M10 10H30L17 46',
  8: 'M20 27C14 27 11 23 11 18.5 11 13 15 10 20 10S29 13 29 18.5C29 23 26 27 20 27 13 27 10 31 10 36.5 10 42 14 46 20 46S30 42 30 36.5C30 31 27 27 20 27Z',
  9: 'M13 44C15 45.5 17 46 19 46 27 46 30 37 30 26 30 16 27 10 20 10 14 10 10 15 10 21 10 27 14 31 20 31 25 31 29 28 30 24',
  plus: 'M20 18V40M9 29H31',
  minus: 'M10 29H30',
};
/** Numbers are shown at half this size. */
const SIZE = 1.85;

/** The signs of numbers: bright above, deeper below, and with a thick edge, so that they are read on any ground. */
export function numerals(font: string, light: string, deep: string, edge: string): Record<string, Drawing> {
  // Measured on the whole sign: a level line has no height of its own.
  const stops = `<stop offset="0" stop-color="${light}"/><stop offset="1" stop-color="${deep}"/>`;
  const fill: Definition = {
    defs: `<defs><linearGradient id="${font}" gradientUnits="userSpaceOnUse" x1="0" y1="12" x2="0" y2="46">${stops}</linearGradient></defs>`,
    url: `url(#${font})`,
  };
  return Object.fromEntries(
    Object.entries(SIGNS).map(([name, line]) => {
      const sign = path(line, { stroke: edge, width: 19 }) + path(line, { stroke: fill, width: 9 });
      const picture = group(sign, { transform: `scale(${SIZE})` });
      return [`${font}_${name}`, drawing(40 * SIZE, 56 * SIZE, picture, { scale: 1 })];
    }),
  );
}
