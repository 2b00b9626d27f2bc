import {
  art,
  bob,
  circle,
  cloud,
  compose,
  drawing,
  ellipse,
  emoji,
  glow,
  keys,
  linear,
  motion,
  note,
  path,
  place,
  puppet,
  radial,
  run,
  shade,
  sound,
  spark,
  sway,
  wave,
} from '../../../tools/art';

const EDGE = '#274a6b';

/** Seen from the front left, with one round eye. */
const hull = drawing(
  132,
  74,
  [
    // The arms that bear the rotors.
    path('M30 30 L10 16 M102 30 L122 16', { stroke: EDGE, width: 13 }),
    path('M30 30 L10 16 M102 30 L122 16', { stroke: '#ffd45e', width: 7 }),
    path('M24 42 Q24 16 66 16 Q108 16 108 42 Q108 66 66 66 Q24 66 24 42 Z', {
      fill: linear(['#ffffff', ['#e6f3ff', 0.45], '#9cc8ec']),
      stroke: EDGE,
      width: 4.5,
    }),
    path('M30 36 Q36 20 66 20 Q90 20 99 28', { stroke: '#ffffff', width: 5, opacity: 0.9 }),
    path('M26 49 Q66 61 106 49', { stroke: '#ff7a59', width: 7 }),
    circle(46, 39, 13, { fill: EDGE }),
    circle(46, 39, 9.5, { fill: radial(['#b8fbff', ['#37c7f2', 0.5], '#1577c4'], 0.4, 0.35, 0.7) }),
    circle(42, 35, 3.4, { fill: '#ffffff' }),
    circle(84, 38, 3.4, { fill: '#7ee06a', stroke: EDGE, width: 2 }),
  ].join(''),
);

/** A spinning rotor is a disc of air with a glint in it. */
const rotor = drawing(
  84,
  20,
  [
    ellipse(42, 10, 40, 6.5, { fill: '#d9f1ff', opacity: 0.55, stroke: '#ffffff', width: 1.5 }),
    path('M8 10 L76 10', { stroke: EDGE, width: 4, opacity: 0.55 }),
    circle(42, 10, 5, { fill: '#ffd45e', stroke: EDGE, width: 3 }),
  ].join(''),
);

const ropes = drawing(60, 40, path('M12 0 L30 38 L48 0', { stroke: '#8a5a2c', width: 4 }));

const spin = (delay: number) => ({ width: (time: number) => 0.84 + wave(0.16, delay, 8)(time) });
const air = [spin(0), spin(0.4)];

/** It looks to the left, as it flies; the present swings below it. */
const drone = puppet({
  parts: {
    body: { at: [0, 18] },
    ropes: { picture: 'drone_ropes', parent: 'body', at: [0, -26], pivot: [0.5, 1] },
    gift: { picture: 'drone_gift', parent: 'ropes', at: [0, -30], pivot: [0.5, 0.92] },
    hull: { picture: 'drone_hull', parent: 'body' },
    left: { picture: 'drone_rotor', parent: 'body', at: [-56, 25] },
    right: { picture: 'drone_rotor', parent: 'body', at: [56, 25] },
    shine: { picture: 'drone_spark', parent: 'gift', at: [20, 0], scale: 0.7, opacity: 0 },
  },
  motions: {
    stand: motion(2.4, {
      body: [bob(7), sway(2.5, 0.2)],
      ropes: sway(5, 0.3),
      gift: sway(4, 0.45),
      left: air[0],
      right: air[1],
      shine: { fade: keys([0.5, 0], [0.62, 1], [0.8, 0]), turn: (time) => time * 220 },
    }),
    move: motion(1.2, {
      body: [bob(4), { turn: () => 9 }],
      ropes: [sway(4, 0.2), { turn: () => -20 }],
      gift: sway(7, 0.35),
      left: air[0],
      right: air[1],
    }),
  },
});

const frame = 'M24 0 H532 Q556 0 556 24 V208 Q556 232 532 232 H24 Q0 232 0 208 V24 Q0 0 24 0 Z';

export default [
  art(
    {
      drone_hull: hull,
      drone_rotor: rotor,
      drone_ropes: ropes,
      drone_spark: spark(40),
      drone_gift: emoji('wrapped-gift', { size: 62 }),
    },
    {
      skeletons: { 'effect/se_holloween_bat': drone },
      sounds: {
        drone_come: sound(
          note('air', 'A4', 0.7, { volume: 0.14, bend: 1.5 }),
          ...run('bell', 'E6 G6 C7', 0.09, 0.5, { volume: 0.12, at: 0.25 }),
        ),
      },
    },
  ),
  art({
    drone_sky: compose(556, 232, [
      path(frame, { fill: linear(['#4fb0ee', ['#9fdcf8', 0.6], '#e8f8ff']) }),
      place(glow(260, '#fff6c8'), { x: 278, y: 116, opacity: 0.9 }),
      place(cloud(1), { x: 92, y: 170, scale: 0.62, opacity: 0.95 }),
      place(cloud(2), { x: 470, y: 74, scale: 0.55, opacity: 0.8 }),
      place(cloud(2), { x: 452, y: 196, scale: 0.6, opacity: 0.95 }),
      place(emoji('balloon', { size: 54 }), { x: 74, y: 60, angle: -8 }),
      path(frame, { stroke: shade('#4fb0ee', -0.35), width: 5 }),
    ]),
  }),
];
