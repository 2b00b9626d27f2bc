import {
  art,
  drawing,
  emoji,
  glow,
  keys,
  linear,
  motion,
  note,
  type Pose,
  path,
  place,
  puppet,
  rect,
  run,
  sound,
} from '../../../../tools/art';

const WIDTH = 626;
const HEIGHT = 230;
const BENCH = HEIGHT - 62;

const thing = (name: string, x: number, y: number, size: number, angle = 0) =>
  place(emoji(name, { size, angle }), { x, y });

/** A shed by the water: boards, shelves with finds, and the bench that the piece stands on. */
const shed = drawing(
  WIDTH,
  HEIGHT,
  [
    rect(0, 0, WIDTH, HEIGHT, 24, { fill: linear(['#9ad0da', '#5b9db4']) }),
    ...Array.from({ length: 8 }, (_, i) => rect(i * 78 + 4, 0, 70, BENCH, 4, { fill: '#ffffff', opacity: 0.1 })),
    ...[24, 452].map((x) => rect(x, 84, 150, 12, 5, { fill: '#8a5a33' })),
    thing('spiral-shell', 62, 58, 52),
    thing('potted-plant', 132, 54, 60),
    thing('honey-pot', 492, 56, 56),
    thing('anchor', 562, 56, 54, 8),
    path(
      `M0 ${BENCH} H${WIDTH} V${HEIGHT - 24} Q${WIDTH} ${HEIGHT} ${WIDTH - 24} ${HEIGHT} H24 Q0 ${HEIGHT} 0 ${HEIGHT - 24} Z`,
      { fill: linear(['#c98b52', '#8f5a30']) },
    ),
    rect(0, BENCH, WIDTH, 8, 0, { fill: '#e7b57c' }),
    thing('hammer', 90, 178, 62, 60),
    thing('wrench', 538, 180, 60, 50),
  ].join(''),
);

const SPARKS = Array.from({ length: 10 }, (_, index) => (index * Math.PI) / 5);

/** Stars fly off in all directions. */
const sparks = puppet({
  parts: {
    light: { picture: 'tackle_light', opacity: 0 },
    ...Object.fromEntries(SPARKS.map((_, i) => [`star${i}`, { picture: 'tackle_star', opacity: 0 }])),
  },
  motions: {
    play: motion(0.7, {
      light: { fade: keys([0, 0], [0.12, 0.9], [0.7, 0]) },
      ...Object.fromEntries(
        SPARKS.map((angle, i): [string, Pose] => {
          const reach = keys([0, 20], [0.7, i % 2 ? 130 : 95, 'out']);
          return [
            `star${i}`,
            {
              x: (time) => Math.cos(angle) * reach(time),
              y: (time) => Math.sin(angle) * reach(time),
              fade: keys([0, 1], [0.4, 1], [0.7, 0]),
              turn: (time) => time * 200,
            },
          ];
        }),
      ),
    }),
  },
});

export default art(
  { tackle_shed: shed, tackle_light: glow(240, '#fff0b0'), tackle_star: emoji('star', { size: 30 }) },
  {
    skeletons: { 'effect/tackle_sparks': sparks },
    sounds: {
      tackle_level: sound(
        note('knock', 'E5', 0.08, { volume: 0.3 }),
        note('bell', 'B5', 0.35, { at: 0.06, volume: 0.16 }),
      ),
      tackle_better: sound(
        note('knock', 'C5', 0.1, { volume: 0.4 }),
        ...run('harp', 'C5 E5 G5 B5 E6', 0.07, 0.6, { at: 0.1, volume: 0.3 }),
      ),
    },
  },
);
