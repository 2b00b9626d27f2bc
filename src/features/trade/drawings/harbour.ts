import {
  cloud,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  keys,
  linear,
  motion,
  path,
  place,
  puppet,
  rect,
  sun,
  wave,
} from '../../../../tools/art';

/** Wider than any screen shows. */
const WIDTH = 1000;
const SOFT = { scale: 1.1 };

/** From the sky down to the water at the quay. Hangs by its lower edge, because screens differ in height. */
export function harbour(): Drawing {
  const height = 1100;
  const horizon = 850;
  const glints = Array.from({ length: 18 }, (_, i) =>
    ellipse((i * 223) % WIDTH, horizon + 16 + i * 13, 40 + i * 5, 2 + i * 0.25, {
      fill: '#ffffff',
      opacity: 0.16 + 0.05 * (i % 4),
    }),
  );
  const house = (x: number, name: string, size: number) =>
    place(emoji(name, { size }), { x, y: horizon - size * 0.42 });
  return drawing(
    WIDTH,
    height,
    [
      rect(0, 0, WIDTH, horizon + 10, 0, { fill: linear(['#3fa3e6', ['#8fd0f6', 0.5], ['#fdeccb', 0.95], '#fdeccb']) }),
      sun(740, 690, 300, '#fff4c4'),
      place(cloud(1), { x: 200, y: 560, scale: 0.9, opacity: 0.9 }),
      place(cloud(2), { x: 640, y: 470, scale: 0.8, opacity: 0.8 }),
      place(cloud(2), { x: 880, y: 600, scale: 0.6, opacity: 0.8 }),
      path(`M0 ${horizon} V770 Q90 720 190 780 T360 820 Q420 ${horizon - 6} 470 ${horizon} Z`, {
        fill: linear(['#9cd07e', '#6aae63']),
      }),
      path(`M${WIDTH} ${horizon} V800 Q920 770 850 812 T700 ${horizon} Z`, { fill: linear(['#9fcf9a', '#74b08a']) }),
      house(70, 'house-with-garden', 74),
      house(146, 'house', 58),
      house(220, 'deciduous-tree', 66),
      // The lighthouse
      path('M300 826 L308 706 H336 L344 826 Z', { fill: linear(['#fffdf4', '#e3d6bd'], true) }),
      path('M303 788 L305 758 H339 L341 788 Z', { fill: '#e2493b' }),
      path('M306 736 L308 712 H336 L338 736 Z', { fill: '#e2493b' }),
      rect(304, 684, 36, 24, 4, { fill: '#ffe27a' }),
      path('M298 686 L322 662 L346 686 Z', { fill: '#b5352a' }),
      rect(0, horizon, WIDTH, height - horizon, 0, { fill: linear(['#8adbe0', ['#46b1cf', 0.3], '#2a83b4']) }),
      ...glints,
    ].join(''),
    SOFT,
  );
}

/** Crests that pass before the boat. */
export function waves(): Drawing {
  const crest = (y: number, size: number, shift: number) =>
    Array.from({ length: 12 }, (_, i) => {
      const x = i * 100 - 50 + shift;
      return `Q${x + 25} ${y - size} ${x + 50} ${y} T${x + 100} ${y}`;
    }).join(' ');
  return drawing(
    WIDTH + 100,
    70,
    [
      path(`M-50 20 ${crest(20, 14, 0)} V70 H-50 Z`, { fill: linear(['#5cc0d8', '#2f8ebc']), opacity: 0.9 }),
      path(`M-50 22 ${crest(22, 14, 0)}`, { stroke: '#e6fbff', width: 4, opacity: 0.7 }),
    ].join(''),
    SOFT,
  );
}

/** Planks, bollards, and what waits to be loaded. */
export function quay(): Drawing {
  const height = 130;
  const top = 62;
  const planks = Array.from({ length: 20 }, (_, i) =>
    rect(i * 50 + 1, top, 48, 70, 3, { fill: linear(i % 2 ? ['#cf9f66', '#a5733f'] : ['#c4925a', '#996a39']) }),
  );
  const bollard = (x: number) =>
    [
      rect(x - 13, top - 30, 26, 40, 8, { fill: linear(['#7a5a48', '#4a342a'], true) }),
      rect(x - 18, top - 36, 36, 14, 7, { fill: '#8d6b56' }),
      path(`M${x - 15} ${top - 10} Q${x} ${top - 2} ${x + 15} ${top - 10}`, { stroke: '#f0dcae', width: 6 }),
    ].join('');
  const things: [name: string, x: number, size: number][] = [
    ['package', 196, 78],
    ['package', 250, 58],
    ['anchor', 800, 62],
    ['basket', 740, 56],
  ];
  return drawing(
    WIDTH,
    height,
    [
      ...planks,
      rect(0, top, WIDTH, 8, 0, { fill: '#ffe2ac', opacity: 0.7 }),
      bollard(320),
      bollard(640),
      ...things.map(([name, x, size]) => place(emoji(name, { size }), { x, y: top + 14 - size * 0.46 })),
    ].join(''),
    SOFT,
  );
}

export const waterMotion = puppet({
  parts: { waves: { picture: 'trade_waves' } },
  motions: { stand: motion(5, { waves: { x: wave(34), y: wave(4, 0.25, 2) } }) },
});

// ---- Gulls

export const gullBody = drawing(
  70,
  36,
  [
    path('M4 20 Q16 6 36 12 Q56 14 68 8 Q60 26 38 28 Q18 30 4 20 Z', { fill: linear(['#ffffff', '#d5e2ea']) }),
    path('M4 20 L-4 22 L6 24 Z', { fill: '#f5a623' }),
    ellipse(13, 17, 2.2, 2.2, { fill: '#33424c' }),
  ].join(''),
);
export const gullWing = drawing(
  56,
  44,
  path('M6 42 Q4 14 52 2 Q44 24 28 42 Z', { fill: linear(['#9fb4c2', ['#f4f9fc', 0.4], '#ffffff']) }),
);

const gull = (name: string, scale: number) => ({
  [name]: { scale },
  [`${name}_body`]: { picture: 'trade_gull', parent: name },
  [`${name}_wing`]: {
    picture: 'trade_gull_wing',
    parent: name,
    at: [-6, 4] as [number, number],
    pivot: [0.3, 0.04] as [number, number],
  },
});
const flap = (cycles: number) => ({
  height: (time: number) => Math.cos(time * cycles * 2 * Math.PI) * 0.75 + 0.15,
});

/** Two of them cross the sky, and come again. */
export const gulls = puppet({
  parts: { ...gull('near', 0.8), ...gull('far', 0.5) },
  motions: {
    stand: motion(18, {
      near: { x: keys([0, 620], [0.55, -620, 'linear'], [1, -620]), y: wave(34, 0, 3) },
      near_wing: flap(26),
      far: { x: keys([0, 620], [0.3, 620], [1, -620, 'linear']), y: (time) => 60 + wave(22, 0.3, 4)(time) },
      far_wing: flap(32),
    }),
  },
});
