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
  radial,
  rect,
  shade,
} from '../../../../tools/art';

/** From white to red. */
export const QUALITY_COLOURS = ['#a9a59c', '#56bb45', '#3d97ea', '#9c63dd', '#f5b921', '#ff8428', '#e5443a'];

/** Each letter is one line of a round pen, 40 wide and 56 high. */
const LETTERS: Record<string, string> = {
  d: 'M12 10V46H18C26 46 30 38 30 28S26 10 18 10Z',
  c: 'M30 15C27 12 24 10 20.5 10 13 10 10 18 10 28S13 46 20.5 46C24 46 27 44 30 41',
  b: 'M12 27V10H19C25 10 28 14 28 18.5S25 27 19 27H12V46H20C26 46 30 42 30 36.5S26 27 20 27',
  a: 'M9 46L20 10L31 46M13 35H27',
  s: 'M29 16C27 12 24 10 20 10 14 10 11 14 11 18.5 11 24 15 26.5 20 28 25 29.5 30 32 30 37.5 30 42 26 46 20 46 15 46 12 44 10 40',
};

/** Room for three letters. */
const WIDTH = 92;
const GRADES = ['d', 'c', 'b', 'a', 's', 'ss', 'sss'];

/** The grade of a quality, in its colour. */
function grade(letters: string, colour: string): Drawing {
  const step = 24;
  const left = (WIDTH - 40 - step * (letters.length - 1)) / 2;
  const lines = [...letters].map((letter, index) => [LETTERS[letter], left + index * step] as const);
  const write = (stroke: string, pen: number) =>
    lines.map(([line, x]) => group(path(line, { stroke, width: pen }), { transform: `translate(${x} 0)` })).join('');
  const dark = shade(colour, -0.55);
  return drawing(WIDTH, 56, write(dark, 17) + write('#ffffff', 9) + write(shade(colour, 0.35), 6));
}

/** A coloured disc with something on it. */
export function disc(colour: string, name: string, size = 56): Drawing {
  const middle = size / 2;
  return compose(size, size, [
    circle(middle, middle, middle - 1, { fill: shade(colour, -0.45) }),
    circle(middle, middle - 1, middle - 4, { fill: linear([shade(colour, 0.45), colour]) }),
    place(emoji(name, { size: size * 0.62 }), { x: middle, y: middle - 1 }),
  ]);
}

/** The place of a kind in the collection. */
function page(colour: string): Drawing {
  return drawing(
    150,
    170,
    rect(0, 0, 150, 170, 20, { fill: shade(colour, -0.35) }) +
      rect(4, 4, 142, 160, 17, { fill: linear([shade(colour, 0.75), shade(colour, 0.3)]) }) +
      ellipse(75, 132, 56, 16, { fill: shade(colour, -0.12) }) +
      ellipse(75, 128, 56, 16, { fill: shade(colour, 0.55) }),
    { scale: 1.5 },
  );
}

/** The light in which a pet or a mount of this quality stands. */
function stand(colour: string): Drawing {
  const light = radial([
    [shade(colour, 0.7), 0, 0.95],
    [shade(colour, 0.35), 0.55, 0.7],
    [colour, 1, 0],
  ]);
  return drawing(
    320,
    320,
    circle(160, 160, 160, { fill: light }) +
      ellipse(160, 262, 120, 30, { fill: shade(colour, -0.25) }) +
      ellipse(160, 254, 120, 30, { fill: linear([shade(colour, 0.7), shade(colour, 0.25)]) }),
    { scale: 1 },
  );
}

const byQuality = (name: (quality: number) => string, draw: (colour: string, index: number) => Drawing) =>
  Object.fromEntries(QUALITY_COLOURS.map((colour, index) => [name(index + 1), draw(colour, index)]));

export const stands = byQuality((quality) => `mount_icon_quality_0${quality}`, stand);

export const badges: Record<string, Drawing> = {
  ...byQuality(
    (quality) => `cw_icon_pz_${GRADES[quality - 1]}`,
    (colour, index) => grade(GRADES[index], colour),
  ),
  ...byQuality((quality) => `cw_tj_di_0${quality}`, page),

  // Types
  cw_icon_zl_zr: disc('#56bb45', 'leaf-fluttering-in-wind'),
  cw_icon_zl_ys: disc('#d94a8c', 'sparkles'),
  cw_icon_zl_yl: disc('#7d5bd0', 'crescent-moon'),
  cw_icon_zl_rx: disc('#3d97ea', 'teddy-bear'),

  // Where they stand in battles
  cw_icon_dw_gj: disc('#e5443a', 'crossed-swords'),
  cw_icon_dw_fy: disc('#3d97ea', 'shield'),
  cw_icon_dw_jh: disc('#f5b921', 'balance-scale'),

  // Aptitudes
  cw_icon_zz_gj: disc('#e5443a', 'dagger'),
  cw_icon_zz_fy: disc('#3d97ea', 'shield'),
  cw_icon_zz_sm: disc('#ff7f9c', 'red-heart'),
  cw_icon_zz_sd: disc('#56bb45', 'wing'),
  cw_icon_zz_qhs: disc('#9c63dd', 'sparkles'),
};

const SKILLS: Record<string, [colour: string, emoji: string]> = {
  claws: ['#e5443a', 'paw-prints'],
  hide: ['#b57c46', 'shield'],
  heart: ['#ff7f9c', 'sparkling-heart'],
  combo: ['#56bb45', 'crossed-swords'],
  crit: ['#ff8428', 'collision'],
  dodge: ['#7d5bd0', 'dashing-away'],
  back: ['#3d97ea', 'boomerang'],
  stun: ['#f5b921', 'dizzy'],
  tough: ['#8c8578', 'rock'],
  suck: ['#c4382d', 'drop-of-blood'],
  speed: ['#56bb45', 'feather'],
  violence: ['#e5443a', 'volcano'],
  bancure: ['#542e87', 'skull'],
  dagger: ['#3d97ea', 'dagger'],
  helpAtk: ['#ff8428', 'flexed-biceps'],
  helpDef: ['#3d97ea', 'shield'],
  helpHp: ['#ff7f9c', 'meat-on-bone'],
  helpSpeed: ['#56bb45', 'running-shoe'],
};

export const skillPictures = Object.fromEntries(
  Object.entries(SKILLS).map(([name, [colour, sign]]) => [`pet_skill_${name}`, disc(colour, sign, 88)]),
);
