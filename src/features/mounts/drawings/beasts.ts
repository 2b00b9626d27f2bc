import {
  circle,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  group,
  mount,
  path,
  place,
  shade,
  soft,
} from '../../../../tools/art';

const SCALE = 3;

/** The plain horse's parts: their sizes, and where their joints lie, from the left and from the top. */
const JOINTS = {
  tail: [40, 56, 0.1, 0.12],
  head: [60, 56, 0.72, 0.55],
  body1: [46, 50, 0.5, 0.5],
} as const;

/** A part with more room around it: drawn in the plain part's units, its joint stays where the skeleton has it. */
function larger(part: keyof typeof JOINTS, factor: number, ...content: string[]): Drawing {
  const [width, height, x, y] = JOINTS[part];
  const move = `translate(${(factor - 1) * x * width} ${(factor - 1) * y * height})`;
  return drawing(width * factor, height * factor, group(content.join(''), { transform: move }), { scale: SCALE });
}

/** A head of the emoji set, by its middle. */
const face = (name: string, size: number, x: number, y: number, hue?: number) =>
  larger('head', 2, place(emoji(name, { size, ...(hue !== undefined && { hue }) }), { x, y }));

/** The large head of an animal on a thick neck that runs into the chest. */
const ruffed = (name: string, size: number, ruff: string) =>
  larger(
    'head',
    3.2,
    soft('M20 2 Q44 -10 66 12 Q88 34 84 62 Q70 78 50 70 Q30 58 22 38 Q14 18 20 2 Z', ruff),
    place(emoji(name, { size: 0.94 * size }), { x: 32, y: 22 }),
  );

const paw = (colour: string, toes: string) =>
  drawing(
    24,
    50,
    soft('M4 2 Q12 -2 20 3 Q21 16 18.5 28 L19 42 H6 L6.5 27 Q2 15 4 2 Z', colour) +
      soft('M6 37 H19 Q21 42 20.5 46 Q20 49.4 16 49.4 H6 Q1.4 49.4 2 45 Q2.6 41 6 39.5 Z', toes),
    { scale: SCALE },
  );

const TAILS = {
  bushy: (colour: string, tip: string) =>
    larger(
      'tail',
      1.7,
      soft('M3 6 Q14 -8 30 -4 Q52 4 52 26 Q50 44 36 46 Q24 44 22 30 Q18 16 3 14 Z', colour),
      soft('M51 20 Q52 44 36 46 Q26 44 23 34 Q34 36 40 28 Q44 20 51 20 Z', tip),
    ),
  tuft: (colour: string, tip: string) =>
    larger(
      'tail',
      1.5,
      path('M4 8 Q24 2 28 22 Q30 38 40 38', { stroke: shade(colour, -0.12), width: 6 }),
      soft('M36 30 Q48 28 52 38 Q52 48 42 48 Q34 46 34 38 Z', tip),
    ),
  stub: (colour: string) => larger('tail', 1, soft('M3 4 Q12 -2 17 6 Q20 16 10 18 Q2 18 1 10 Z', colour)),
  dragon: (colour: string, fin: string) =>
    larger(
      'tail',
      1.9,
      soft('M22 -8 L34 -22 L38 -8 L52 -16 L48 0 L62 2 L50 12 Z', fin),
      soft('M2 0 Q22 -10 38 0 Q56 14 52 32 Q48 46 60 52 Q40 56 36 38 Q38 20 24 16 Q10 14 2 16 Z', colour),
    ),
};

const stripes = (colour: string) =>
  ['M20 0 Q26 14 20 26', 'M38 0 Q44 16 37 30', 'M57 0 Q62 14 56 26', 'M76 0 Q82 16 75 32', 'M92 2 Q96 16 90 30']
    .map((line) => path(line, { stroke: colour, width: 6 }))
    .join('');

const patches = (colour: string) =>
  ellipse(26, 18, 17, 12, { fill: colour }) +
  ellipse(72, 38, 18, 13, { fill: colour }) +
  ellipse(96, 12, 12, 9, { fill: colour });

const belly = (colour: string) => ellipse(52, 52, 42, 12, { fill: colour, opacity: 0.85 });

const stars = [
  [16, 22, 2],
  [32, 38, 1.6],
  [48, 16, 1.4],
  [64, 32, 2.2],
  [80, 18, 1.6],
  [90, 36, 2],
]
  .map(([x, y, r]) => circle(x, y, r, { fill: '#ffffff', opacity: 0.9 }))
  .join('');

/** A wing behind the saddle, and the saddle. */
function winged(saddle: string, light: string, dark: string) {
  const feathers = [
    ['M26 24 Q36 -34 92 -44 Q86 -24 66 -10 Q48 4 38 28 Z', dark],
    ['M26 24 Q38 -20 86 -22 Q78 -6 60 4 Q46 12 38 28 Z', shade(light, -0.1)],
    ['M26 24 Q40 -4 76 -2 Q66 12 52 16 Q42 20 38 28 Z', light],
  ] as const;
  return larger(
    'body1',
    3,
    ...feathers.map(([shape, colour]) => soft(shape, colour)),
    soft('M6 8 Q23 2 40 8 L44 40 Q24 50 2 40 Z', saddle),
    soft('M3 34 Q23 43 43 34 L44 40 Q24 50 2 40 Z', '#f8c33c'),
    soft('M8 6 Q12 0 18 5 Q26 8 32 4 Q40 -1 41 7 Q40 15 24 15 Q8 15 8 6 Z', '#7a4526'),
  );
}

type Parts = Partial<Record<'tail' | 'leg1' | 'leg2' | 'body1' | 'head', Drawing>>;

/** The seven pictures of a mount: a horse's, with some parts of its own. */
function beast(look: string, coat: Parameters<typeof mount>[1], parts: Parts): Record<string, Drawing> {
  const own = Object.entries(parts).map(([part, picture]) => [`${look}_${part}`, picture]);
  return { ...mount(look, coat), ...Object.fromEntries(own) };
}

const paws = (colour: string, toes = shade(colour, 0.35)) => ({
  leg1: paw(colour, toes),
  leg2: paw(shade(colour, -0.24), shade(toes, -0.2)),
});

/** By look. */
export const BEASTS: Record<string, Record<string, Drawing>> = {
  donkey: beast(
    'donkey',
    { coat: '#b3aab4', mane: '#4b4350', saddle: '#4a9be8' },
    {
      tail: TAILS.tuft('#b3aab4', '#4b4350'),
      head: larger(
        'head',
        1.8,
        soft('M44 12 Q52 -10 58 -22 Q66 -12 60 4 Q56 14 50 18 Z', '#8f8692'),
        soft('M36 12 Q36 -10 42 -24 Q50 -14 50 0 Q50 12 46 16 Z', '#b3aab4'),
        soft('M40 8 Q40 -6 43 -15 Q47 -8 46 4 Z', '#e9b9b4'),
        soft(
          'M34 12 Q48 8 54 18 Q58 30 48 38 Q40 44 28 44 Q22 54 11 53 Q1 51 3 41 Q5 33 16 27 Q24 14 34 12 Z',
          '#b3aab4',
        ),
        soft('M12 34 Q20 36 22 44 Q18 54 10 52.6 Q2 50 3.4 41 Q5 35 12 34 Z', '#f0e9ea'),
        soft('M36 10 Q44 2 52 12 Q58 24 54 34 Q48 26 44 20 Q38 18 34 18 Z', '#4b4350'),
        ellipse(33, 27, 3.4, 4.2, { fill: '#2c1a20' }),
        circle(31.8, 25.4, 1.3, { fill: '#ffffff' }),
        circle(9, 42, 1.5, { fill: '#6d6470' }),
      ),
    },
  ),
  cow: beast(
    'cow',
    { coat: '#f3eff4', mane: '#4a4552', saddle: '#56bb45', marks: patches('#4a4552') },
    { tail: TAILS.tuft('#f3eff4', '#4a4552'), head: face('cow-face', 68, 28, 22) },
  ),
  panda: beast(
    'panda',
    { coat: '#f1ecf8', mane: '#f1ecf8', saddle: '#7bbf4a' },
    { ...paws('#4c4568', '#5d5580'), tail: TAILS.stub('#f1ecf8'), head: ruffed('panda', 84, '#f1ecf8') },
  ),
  fox: beast(
    'fox',
    { coat: '#ff8a2e', mane: '#ff8a2e', saddle: '#3d7fb8', marks: belly('#ffe3cc') },
    { ...paws('#ff8a2e', '#4a3040'), tail: TAILS.bushy('#ff8a2e', '#fff1e2'), head: ruffed('fox', 82, '#ff8a2e') },
  ),
  wolf: beast(
    'wolf',
    { coat: '#a9b2c0', mane: '#d5dce6', saddle: '#7b46ba', marks: belly('#eef3f8') },
    { ...paws('#a9b2c0', '#eef3f8'), tail: TAILS.bushy('#a9b2c0', '#eef3f8'), head: ruffed('wolf', 84, '#a9b2c0') },
  ),
  moose: beast(
    'moose',
    { coat: '#84594f', mane: '#5c3b38', saddle: '#c4382d' },
    { tail: TAILS.stub('#84594f'), head: face('moose', 84, 32, 17) },
  ),
  tiger: beast(
    'tiger',
    { coat: '#ff8d33', mane: '#ff8d33', saddle: '#2f8f7a', marks: belly('#fff0dc') + stripes('#4a3556') },
    {
      ...paws('#ff8d33', '#fff0dc'),
      tail: TAILS.tuft('#ff8d33', '#4a3556'),
      head: ruffed('tiger-face', 86, '#ff8d33'),
    },
  ),
  lion: beast(
    'lion',
    { coat: '#ffc04a', mane: '#8a4a3e', saddle: '#c4382d' },
    { ...paws('#ffc04a'), tail: TAILS.tuft('#ffc04a', '#8a4a3e'), head: ruffed('lion', 94, '#d9853a') },
  ),
  dragon: beast(
    'dragon',
    { coat: '#2fae93', mane: '#d8327f', saddle: '#f0b030', marks: belly('#ffe08a') },
    { ...paws('#2fae93', '#ffd35a'), tail: TAILS.dragon('#2fae93', '#d8327f'), head: face('dragon-face', 88, 34, 18) },
  ),
  pegasus: beast(
    'pegasus',
    { coat: '#6f7cf0', mane: '#ff8fe0', saddle: '#ffd35a', marks: stars },
    { body1: winged('#4a3fb8', '#ffffff', '#b7c4ff'), head: face('unicorn', 84, 30, 14) },
  ),
};
