import {
  art,
  blur,
  breathe,
  card,
  circle,
  compose,
  drawing,
  ellipse,
  emoji,
  glow,
  hop,
  keys,
  linear,
  motion,
  note,
  path,
  place,
  puppet,
  radial,
  rect,
  run,
  sound,
  sway,
} from '../../../../tools/art';

const WOOD = linear(['#b5713f', '#6d3b22']);
const DARK_WOOD = '#4a2418';

// ---- The street, by night

const STREET = { width: 720, height: 300 };

/** Where the cord of lanterns hangs at a place along the street. */
const cordAt = (x: number) => 14 + 40 * Math.sin((Math.PI * (x % 240)) / 240);

const shine = (x: number, y: number, size: number, colour = '#ffb14d') =>
  circle(x, y, size, {
    fill: radial([
      [colour, 0, 0.7],
      [colour, 0.45, 0.22],
      [colour, 1, 0],
    ]),
  });

const lantern = (x: number, y: number, size: number) =>
  shine(x, y, size * 1.2) + place(emoji('red-paper-lantern', { size }), { x, y });

/** Stripes that end in half circles. */
function stripes(x: number, y: number, width: number, height: number, count: number, colours: [string, string]) {
  const stripe = width / count;
  return Array.from({ length: count }, (_, index) =>
    path(`M${x + index * stripe} ${y} h${stripe} v${height} a${stripe / 2} ${stripe / 2.4} 0 0 1 -${stripe} 0 Z`, {
      fill: index % 2 ? linear(['#fff3d9', '#e8cfa6']) : linear(colours),
    }),
  ).join('');
}

/** A stall with light in it. `y` is where it stands. */
function stall(x: number, y: number, width: number, colours: [string, string], goods: string[]) {
  const high = width * 0.82;
  const left = x - width / 2;
  return [
    ellipse(x, y + 4, width * 0.62, 9, { fill: '#ffb45e', opacity: 0.35, filter: blur(5) }),
    rect(left + 8, y - high, width - 16, high, 3, { fill: linear(['#ffdf9a', '#c9703f']) }),
    ...goods.map((name, index) =>
      place(emoji(name, { size: width * 0.26 }), {
        x: left + (width * (index + 1)) / (goods.length + 1),
        y: y - high * 0.5,
      }),
    ),
    rect(left, y - high * 0.38, width, high * 0.38, 4, { fill: WOOD, stroke: DARK_WOOD, width: 2 }),
    stripes(left - 6, y - high - 6, width + 12, width * 0.16, 7, colours),
  ].join('');
}

/** Something that has gone off, far away. */
function burst(x: number, y: number, size: number, colour: string) {
  const rays = Array.from({ length: 14 }, (_, index) => {
    const angle = (index * Math.PI) / 7;
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
    return `M${x + dx * size * 0.3} ${y + dy * size * 0.3} L${x + dx * size} ${y + dy * size}`;
  });
  return shine(x, y, size * 1.3, colour) + path(rays.join(' '), { stroke: colour, width: 2.5, opacity: 0.9 });
}

const street = drawing(
  STREET.width,
  STREET.height,
  [
    rect(0, 0, STREET.width, STREET.height, 0, {
      fill: linear([
        ['#0f1440', 0],
        ['#33296f', 0.42],
        ['#8a4f86', 0.68],
        ['#d98868', 0.8],
      ]),
    }),
    ...Array.from({ length: 34 }, (_, index) =>
      circle((index * 211) % STREET.width, (index * 47) % 130, 0.8 + (index % 3) * 0.5, {
        fill: '#fff4d4',
        opacity: 0.75,
      }),
    ),
    burst(78, 92, 34, '#ffd76a'),
    burst(648, 84, 38, '#ff8f9f'),
    burst(196, 70, 22, '#8fd8ff'),
    burst(540, 78, 24, '#b6ff9f'),
    path('M0 206 L70 176 L120 200 L190 168 L262 204 L330 172 L410 202 L470 170 L556 204 L630 172 L720 202 V300 H0 Z', {
      fill: '#3c2a62',
    }),
    path(`M0 236 Q360 214 ${STREET.width} 236 V${STREET.height} H0 Z`, { fill: linear(['#a4688a', '#4a3468']) }),
    stall(58, 252, 104, ['#3f8f8a', '#226062'], ['red-apple', 'tangerine']),
    stall(170, 246, 92, ['#d8574c', '#a32f35'], ['firecracker', 'sparkler']),
    stall(552, 246, 92, ['#7a63c9', '#4b3a94'], ['lollipop', 'dango']),
    stall(664, 252, 104, ['#e09a35', '#b06a1d'], ['teapot', 'kite']),
    path([0, 240, 480].map((x) => `M${x} 14 Q${x + 120} 94 ${x + 240} 14`).join(' '), { stroke: '#2b1838', width: 3 }),
    ...[60, 120, 180, 300, 360, 420, 540, 600, 660].map((x) => lantern(x, cordAt(x) + 18, 34)),
  ].join(''),
  { scale: 1.5 },
);

// ---- The keeper's stall

const back = compose(260, 150, [
  rect(8, 0, 244, 150, 6, { fill: linear(['#ffe6a8', '#d17a42']) }),
  rect(8, 0, 12, 150, 3, { fill: WOOD, stroke: DARK_WOOD, width: 2 }),
  rect(240, 0, 12, 150, 3, { fill: WOOD, stroke: DARK_WOOD, width: 2 }),
  rect(24, 44, 58, 7, 2, { fill: '#7d4727' }),
  rect(178, 44, 58, 7, 2, { fill: '#7d4727' }),
  ...[38, 66].map((x) => place(emoji('firecracker', { size: 26 }), { x, y: 31 })),
  ...[194, 222].map((x) => place(emoji('sparkler', { size: 26 }), { x, y: 31 })),
]);

const counter = compose(296, 74, [
  ellipse(148, 68, 142, 7, { fill: '#1c1030', opacity: 0.45, filter: blur(3) }),
  rect(14, 12, 268, 56, 6, { fill: WOOD, stroke: DARK_WOOD, width: 3 }),
  path('M34 24 H262 V58 H34 Z', { fill: linear(['#c8424c', '#8f2434']), stroke: '#f6cf6a', width: 3 }),
  circle(148, 41, 15, { fill: linear(['#ffe694', '#f0b13a']), stroke: '#b3761a', width: 2 }),
  rect(143, 36, 10, 10, 1, { fill: '#8f2434' }),
  rect(2, 4, 292, 14, 6, { fill: linear(['#e9b679', '#b07a3e']), stroke: DARK_WOOD, width: 3 }),
]);

const roof = compose(316, 62, [
  stripes(4, 12, 308, 30, 11, ['#d8434a', '#a3242f']),
  rect(0, 4, 316, 12, 5, { fill: WOOD, stroke: DARK_WOOD, width: 2 }),
]);

/** A coin that jumps off the counter, to one side. */
const toss = (start: number, side: number) => ({
  x: keys([start, 0], [1, side, 'out']),
  y: keys([start, 0], [start + 0.34, 92, 'out'], [1, -8, 'in']),
  turn: keys([start, 0], [1, side * 4]),
  fade: keys([start, 0], [start + 0.03, 1], [0.88, 1], [1, 0]),
});
const coin = { picture: 'market_coin', at: [0, 78] as [number, number], opacity: 0 };

// ---- The player's stalls

/** A cloth over a stall of the width of a page. */
const awning = compose(686, 36, [
  stripes(0, 2, 686, 18, 23, ['#4b57b0', '#2f3880']),
  rect(0, 0, 686, 7, 3, { fill: '#7d4d25' }),
]);

/** In front of a stall that is free. */
const shutter = compose(686, 130, [
  rect(8, 0, 670, 128, 10, { fill: linear(['#a9683d', '#7d4526']), stroke: DARK_WOOD, width: 3 }),
  ...[22, 44, 66, 88, 110].map(
    (y) =>
      path(`M12 ${y} H674`, { stroke: '#5c2f1a', width: 4, opacity: 0.7 }) +
      path(`M12 ${y + 4} H674`, { stroke: '#d69a68', width: 2, opacity: 0.5 }),
  ),
  ...[76, 610].map((x) => lantern(x, 66, 60)),
]);

export default art(
  {
    market_street: street,
    market_back: back,
    market_keeper: emoji('person-with-skullcap-medium-light', { size: 112 }),
    market_counter: counter,
    market_roof: roof,
    market_lantern: compose(70, 80, [lantern(35, 42, 52), path('M35 0 V18', { stroke: '#2b1838', width: 3 })]),
    market_coin: emoji('coin', { size: 34 }),
    market_light: glow(160, '#ffe09a'),
    market_face: emoji('person-with-skullcap-medium-light', { size: 72 }),
    market_npc: card(72, 22, { edge: '#c9523f', top: '#fff0d8', bottom: '#ffd9ae', thick: 3 }),
    market_npc_on: card(72, 22, { edge: '#f0a21e', top: '#fff6cf', bottom: '#ffc873', thick: 5 }),
    market_awning: awning,
    market_shutter: shutter,
  },
  {
    skeletons: {
      'spine/market_keeper': puppet({
        parts: {
          back: { picture: 'market_back', at: [0, 40], pivot: [0.5, 0] },
          light: { picture: 'market_light', at: [0, 110], opacity: 0.55 },
          keeper: { picture: 'market_keeper', at: [0, 56], pivot: [0.5, 0.04] },
          counter: { picture: 'market_counter', pivot: [0.5, 0] },
          coin1: coin,
          coin2: coin,
          coin3: coin,
          coin4: coin,
          roof: { picture: 'market_roof', at: [0, 186] },
          left: { picture: 'market_lantern', at: [-138, 172], pivot: [0.5, 1] },
          right: { picture: 'market_lantern', at: [138, 172], pivot: [0.5, 1] },
        },
        motions: {
          stand: motion(4, { keeper: breathe(0.02, 0, 2), left: sway(4), right: sway(4, 0.2) }),
          // Something has changed hands.
          sell: motion(1.1, {
            keeper: hop(10, 0, 0.6),
            light: { fade: keys([0, 0.55], [0.25, 1], [1, 0.55]) },
            coin1: toss(0.1, -96),
            coin2: toss(0.16, 62),
            coin3: toss(0.2, -34),
            coin4: toss(0.24, 110),
            left: sway(7, 0, 1),
            right: sway(7, 0, 1),
          }),
        },
      }),
    },
    sounds: {
      market_sold: sound(
        note('knock', 'C4', 0.08, { volume: 0.25 }),
        ...run('bell', 'E6 G6 B6', 0.06, 0.35, { at: 0.06, volume: 0.12 }),
      ),
    },
  },
);
