import {
  art,
  breathe,
  circle,
  drawing,
  ellipse,
  emoji,
  flyingSparks,
  glow,
  groundShadow,
  hop,
  keys,
  linear,
  motion,
  note,
  path,
  place,
  puppet,
  rays,
  rect,
  run,
  shake,
  sound,
  spark,
  swing,
} from '../../../../tools/art';

// ---- The workshop by night: shelves, a window, a bench

const jar = (x: number, colour: string) =>
  rect(x, 42, 30, 34, 7, { fill: linear([colour, '#3a2438']), stroke: '#2a1626', width: 2 }) +
  rect(x + 3, 36, 24, 8, 3, { fill: '#d8b27a' });

const WINDOW = [
  rect(266, 16, 154, 116, 12, { fill: linear(['#141a4c', '#5d4690']), stroke: '#8a5a34', width: 9 }),
  [300, 330, 372, 396, 352].map((x, i) => circle(x, 34 + ((i * 37) % 60), 2, { fill: '#fff2c8' })).join(''),
  path('M343 18 V130 M268 74 H418', { stroke: '#8a5a34', width: 6 }),
].join('');

const room = drawing(
  686,
  270,
  [
    rect(0, 0, 686, 270, 20, { fill: linear(['#5a3350', '#8a4a48', '#6a3538']) }),
    WINDOW,
    rect(30, 76, 200, 12, 4, { fill: '#a96e3f' }),
    ['#ff6a4d', '#4fb0ff', '#ffd24a', '#7ddc6a', '#c58bff'].map((colour, i) => jar(38 + i * 38, colour)).join(''),
    rect(456, 76, 200, 12, 4, { fill: '#a96e3f' }),
    place(emoji('firecracker', { size: 54 }), { x: 496, y: 50 }),
    place(emoji('scroll', { size: 50 }), { x: 560, y: 52 }),
    place(emoji('firecracker', { size: 54, hue: 200 }), { x: 618, y: 50 }),
    place(emoji('red-paper-lantern', { size: 70 }), { x: 246, y: 30 }),
    place(emoji('red-paper-lantern', { size: 70 }), { x: 440, y: 30 }),
    rect(0, 196, 686, 74, 18, { fill: linear(['#c98a50', '#8a5330']) }),
    rect(0, 196, 686, 12, 6, { fill: '#e5ad72' }),
  ].join(''),
  { scale: 1.5 },
);

const shell = drawing(
  120,
  140,
  [
    path('M16 34 H104 L96 130 Q60 140 24 130 Z', {
      fill: linear(['#ff6f58', '#d42f25', '#96161a'], true),
      stroke: '#5f0c10',
      width: 4,
    }),
    path('M18 52 H102 M22 112 H98', { stroke: '#ffd35e', width: 9 }),
    ellipse(60, 34, 44, 13, { fill: '#3c1020', stroke: '#ffd35e', width: 5 }),
    place(emoji('glowing-star', { size: 42 }), { x: 60, y: 84 }),
  ].join(''),
);

const sparks = flyingSparks('maker_spark', 190, 14);
const flash = (strength: number) => ({ fade: keys([0, 0], [0.15, strength, 'out'], [1, 0]) });

/** Its origin lies on the bench. */
const maker = puppet({
  parts: {
    rays: { picture: 'maker_rays', at: [0, 80], tint: '#ffe08a', opacity: 0 },
    light: { picture: 'maker_light', at: [0, 90], tint: '#ffd27a', opacity: 0 },
    shadow: { picture: 'maker_shadow' },
    shell: { picture: 'maker_shell', pivot: [0.5, 0.05] },
    hammer: { picture: 'maker_hammer', at: [112, 34], pivot: [0.85, 0.12], angle: -8 },
    ...Object.fromEntries(
      Object.entries(sparks.parts).map(([name, part]) => [name, { ...part, at: [0, 120] as [number, number] }]),
    ),
  },
  motions: {
    stand: motion(2.4, { shell: breathe(0.015) }),
    make: motion(0.44, {
      hammer: swing([0, 0], [0.45, -46, 'out'], [0.7, 44, 'in'], [1, 0, 'out']),
      shell: {
        height: keys([0, 1], [0.68, 1], [0.76, 0.88, 'out'], [1, 1, 'over']),
        width: keys([0, 1], [0.68, 1], [0.76, 1.08, 'out'], [1, 1]),
      },
    }),
    come: motion(0.4, { shell: [shake(4, 0, 1, 5), breathe(0.06)], light: flash(0.4) }),
    come1: motion(0.8, { shell: [shake(5, 0, 0.3, 4), hop(56, 0.2, 0.95)], light: flash(0.7), ...sparks.poses }),
    come2: motion(1.3, {
      shell: [shake(9, 0, 0.3, 6), hop(110, 0.18, 0.9), swing([0.3, 0], [0.7, 360])],
      light: flash(1),
      rays: { fade: keys([0, 0], [0.3, 1], [0.8, 1], [1, 0]), turn: keys([0, 0], [1, 80, 'linear']) },
      ...sparks.poses,
    }),
  },
});

const burstSparks = flyingSparks('maker_spark', 240, 12);

/** Behind what was made. */
const burst = puppet({
  parts: { light: { picture: 'maker_light', tint: '#ffd27a', opacity: 0.35 }, ...burstSparks.parts },
  motions: {
    stand: motion(2, { light: { fade: keys([0, 0.35], [0.5, 0.55], [1, 0.35]) } }),
    come: motion(0.6, { light: flash(1), ...burstSparks.poses }),
  },
});

export default art(
  {
    fireworks_bench: room,
    fireworks_friend: emoji('handshake', { size: 96 }),
    fireworks_perfect: emoji('sparkles', { size: 96 }),
    maker_shell: shell,
    maker_hammer: emoji('hammer', { size: 110, mirror: true }),
    maker_shadow: groundShadow(170, 26),
    maker_light: glow(300),
    maker_rays: rays(360),
    maker_spark: spark(40),
  },
  {
    skeletons: { 'spine/fireworks_maker': maker, 'effect/fireworks_made': burst },
    sounds: {
      fireworks_made: sound(...run('marimba', 'G4 C5 E5', 0.07, 0.5), note('air', 'C5', 0.3, { volume: 0.2 })),
      fireworks_perfect: sound(
        ...run('marimba', 'C5 E5 G5 C6 E6', 0.07, 0.6),
        note('bell', 'G6', 1.2, { at: 0.38, volume: 0.35 }),
        note('bell', 'C6', 1.2, { at: 0.38, volume: 0.3 }),
      ),
    },
  },
);
