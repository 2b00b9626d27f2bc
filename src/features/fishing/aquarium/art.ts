import {
  art,
  circle,
  drawing,
  ellipse,
  emoji,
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

const WIDTH = 690;
/** As high as the tallest screens need it; others see its lower part. */
const HEIGHT = 1500;
const GROUND = HEIGHT - 150;

const thing = (name: string, x: number, y: number, size: number, hue = 0) =>
  place(emoji(name, { size, ...(hue && { hue }) }), { x, y });

/** A blade of seaweed that grows from the ground. */
const weed = (x: number, height: number, colour: string) =>
  path(
    `M${x} ${GROUND + 30} Q${x - 34} ${GROUND - height * 0.35} ${x + 4} ${GROUND - height * 0.6} Q${x + 30} ${GROUND - height * 0.85} ${x - 4} ${GROUND - height} Q${x + 52} ${GROUND - height * 0.7} ${x + 30} ${GROUND - height * 0.4} Q${x + 10} ${GROUND - height * 0.1} ${x + 26} ${GROUND + 30} Z`,
    { fill: colour, opacity: 0.85 },
  );

/** Water with light from above, sand, and what fish like to hide behind. */
const tank = drawing(
  WIDTH,
  HEIGHT,
  [
    rect(0, 0, WIDTH, HEIGHT, 36, {
      fill: linear([
        ['#a5ecf5', 0],
        ['#7bdcec', 0.3],
        ['#3fb1d6', 0.6],
        ['#1f7fb5', 0.85],
        ['#17619a', 1],
      ]),
    }),
    ...[90, 250, 430, 590].map((x, i) =>
      path(`M${x} 0 H${x + 56} L${x + 10 - i * 30} ${GROUND} H${x - 120 - i * 30} Z`, {
        fill: linear([
          ['#ffffff', 0, 0.26],
          ['#ffffff', 1, 0],
        ]),
      }),
    ),
    weed(70, 330, '#2f9e6b'),
    weed(128, 230, '#57bf6d'),
    weed(560, 280, '#3aa978'),
    weed(612, 390, '#2f9e6b'),
    path(
      `M0 ${GROUND + 10} Q170 ${GROUND - 34} 350 ${GROUND + 6} T${WIDTH} ${GROUND - 6} V${HEIGHT - 36} Q${WIDTH} ${HEIGHT} ${WIDTH - 36} ${HEIGHT} H36 Q0 ${HEIGHT} 0 ${HEIGHT - 36} Z`,
      { fill: linear(['#f6dfa6', '#d8ac64']) },
    ),
    ...Array.from({ length: 26 }, (_, i) =>
      ellipse((i * 137) % WIDTH, GROUND + 40 + ((i * 53) % 90), 7, 3, { fill: '#b98a48', opacity: 0.5 }),
    ),
    thing('rock', 190, GROUND - 4, 130),
    thing('coral', 520, GROUND - 30, 150),
    thing('castle', 330, GROUND - 24, 150, 20),
    thing('spiral-shell', 430, GROUND + 62, 60),
    thing('coral', 60, GROUND + 30, 90, 280),
  ].join(''),
  { scale: 1 },
);

const bubble = drawing(
  40,
  40,
  [
    circle(20, 20, 17, { fill: '#ffffff', opacity: 0.22 }),
    circle(20, 20, 17, { stroke: '#ffffff', width: 3, opacity: 0.7 }),
    ellipse(14, 13, 5, 3.5, { fill: '#ffffff', opacity: 0.9 }),
  ].join(''),
);

/** Rise from the ground, one after the other; `spread` is how far apart. */
const rising = (count: number, spread: number, height: number, seconds: number) =>
  Object.fromEntries(
    Array.from({ length: count }, (_, i): [string, Pose] => {
      const x = ((i * 0.618) % 1) * spread - spread / 2;
      const begin = (i / count) * seconds * 0.5;
      const end = begin + seconds * 0.5;
      return [
        `bubble${i}`,
        {
          x: (time) => x + 12 * Math.sin(time * 4 + i),
          y: keys([begin, -height / 2], [end, height / 2]),
          fade: keys([begin, 0], [begin + 0.1, 1], [end - 0.1, 1], [end, 0]),
        },
      ];
    }),
  );

const COUNT = 12;
const bubbles = Object.fromEntries(
  Array.from({ length: COUNT }, (_, i) => [
    `bubble${i}`,
    { picture: 'aquarium_bubble', opacity: 0, scale: 0.5 + 0.5 * ((i * 0.37) % 1) },
  ]),
);

export default art(
  { aquarium_tank: tank, aquarium_bubble: bubble },
  {
    skeletons: {
      'effect/aquarium_bubbles': puppet({
        parts: bubbles,
        motions: { play: motion(1.4, rising(COUNT, 560, 420, 1.4)) },
      }),
      'spine/aquarium_air': puppet({ parts: bubbles, motions: { play: motion(9, rising(COUNT, 70, 800, 9)) } }),
    },
    sounds: {
      aquarium_splash: sound(
        note('knock', 'E4', 0.16, { volume: 0.4, bend: 2.4 }),
        note('air', 'C6', 0.3, { at: 0.04, volume: 0.14 }),
      ),
      aquarium_grown: sound(...run('marimba', 'C5 E5 G5 C6 E6', 0.08, 0.4, { volume: 0.32 })),
    },
  },
);
