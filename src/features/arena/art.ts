import {
  art,
  breathe,
  circle,
  clip,
  compose,
  ellipse,
  emoji,
  groundShadow,
  group,
  linear,
  motion,
  path,
  place,
  puppet,
  radial,
  rect,
  sway,
} from '../../../tools/art';

/** Grounds lie at the top of a page. */
const WIDTH = 712;
const HEIGHT = 256;

const framed = (content: string) =>
  compose(WIDTH, HEIGHT, [group(content, { clip: clip(rect(0, 0, WIDTH, HEIGHT, 24, { fill: '#fff' })) })]);

/** Who came to watch, from the left to the right. */
const CROWD = ['fox', 'rabbit-face', 'bear', 'frog', 'cat-face', 'panda', 'pig-face', 'monkey-face', 'dog-face'];

/** One arch of the stands; somebody looks out of it. */
function arch(x: number, y: number, width: number, height: number) {
  const r = width / 2;
  const shape = `M${x} ${y + height}v${-(height - r)}a${r} ${r} 0 0 1 ${width} 0v${height - r}z`;
  return path(shape, { fill: linear(['#6e4426', '#935f36']), stroke: '#f7dca6', width: 4 });
}

const STEP = WIDTH / CROWD.length;

/** The stands of the arena around its sand. */
const stands = framed(
  [
    rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(['#8fd3f2', '#d9f1f6']) }),
    rect(0, 26, WIDTH, 140, 0, { fill: linear(['#f0cd92', '#dcae6c']) }),
    rect(0, 20, WIDTH, 14, 4, { fill: '#fbe6b9' }),
    ...CROWD.map((name, index) => {
      const x = index * STEP + 10;
      return arch(x, 46, STEP - 20, 84) + place(emoji(name, { size: 50 }), { x: x + STEP / 2 - 10, y: 104 });
    }),
    rect(0, 126, WIDTH, 16, 0, { fill: '#fbe6b9' }),
    rect(0, 142, WIDTH, 24, 0, { fill: linear(['#c98f4f', '#a86f36']) }),
    rect(0, 164, WIDTH, HEIGHT, 0, { fill: linear(['#f5dda6', '#e3bd78']) }),
    ellipse(WIDTH / 2, 206, 300, 26, { fill: '#fbeac2', opacity: 0.8 }),
  ].join(''),
);

const ridge = (points: string, colours: [string, string]) =>
  path(`M0 ${HEIGHT}L${points}L${WIDTH} ${HEIGHT}z`, { fill: linear(colours) });

/** The summit above the clouds, at dusk. */
const summit = framed(
  [
    rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(['#3a3f8f', '#8a5fb4', '#f2a38c']) }),
    circle(WIDTH / 2, 96, 150, {
      fill: radial([
        ['#ffe9b0', 0, 0.9],
        ['#ffe9b0', 0.4, 0.4],
        ['#ffe9b0', 1, 0],
      ]),
    }),
    ...[
      [60, 30],
      [140, 66],
      [228, 26],
      [470, 34],
      [560, 70],
      [634, 28],
    ].map(([x, y]) => circle(x, y, 2.5, { fill: '#fff', opacity: 0.9 })),
    ridge(`0 150L90 96L180 160L250 120L340 190L440 118L520 164L604 92L${WIDTH} 156`, ['#7d6fb8', '#a98ac4']),
    ridge('150 236L343 98L536 236', ['#5b5fa6', '#7f7fc2']),
    path('M343 98L284 140L308 136L326 154L344 138L364 156L380 138L402 140z', { fill: '#ffffff' }),
    ...[
      [40, 216, 120],
      [200, 232, 130],
      [343, 240, 150],
      [500, 232, 130],
      [650, 214, 120],
    ].map(([x, y, r]) => ellipse(x, y, r, 30, { fill: '#fff4f0', opacity: 0.92 })),
    rect(0, 238, WIDTH, 18, 0, { fill: '#fff4f0' }),
  ].join(''),
);

const torch = puppet({
  parts: { stick: { picture: 'arena_stick', at: [0, -30] }, fire: { picture: 'arena_fire', pivot: [0.5, 0] } },
  motions: { stand: motion(0.9, { fire: [breathe(0.12), sway(5, 0.3)] }) },
});

const trophy = puppet({
  parts: {
    rays: { picture: 'ui_rays', scale: 0.8, tint: '#fff0b0', opacity: 0.55, at: [0, 40] },
    trophy: { picture: 'peak_trophy', pivot: [0.5, 0] },
  },
  motions: { stand: motion(6, { rays: { turn: (time) => time * 30 }, trophy: breathe(0.02) }) },
});

export default [
  art(
    {
      arena_stands: stands,
      arena_fire: emoji('fire', { size: 60 }),
      arena_stick: compose(18, 64, [rect(3, 0, 12, 64, 6, { fill: linear(['#a86f36', '#6e4426'], true) })]),
    },
    { skeletons: { 'spine/arena_torch': torch } },
  ),
  art(
    { peak_summit: summit, peak_trophy: emoji('trophy', { size: 96 }) },
    { skeletons: { 'spine/peak_trophy': trophy } },
  ),
  art({
    arena_shield: emoji('shield', { size: 48 }),
    arena_swords: emoji('crossed-swords', { size: 56 }),
    arena_log: emoji('scroll', { size: 56 }),
    /** Where an opponent stands. */
    arena_sand: compose(132, 40, [
      place(groundShadow(120, 30), { x: 66, y: 22 }),
      ellipse(66, 18, 62, 15, { fill: linear(['#f7e2b0', '#e0b873']) }),
    ]),
  }),
  art({
    arena_brokenShield: compose(190, 190, [
      place(emoji('shield', { size: 170 }), { x: 92, y: 96 }),
      place(emoji('crossed-swords', { size: 110 }), { x: 132, y: 132 }),
    ]),
    arena_hourglass: emoji('hourglass-not-done', { size: 150 }),
  }),
];
