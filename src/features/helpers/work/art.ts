import {
  art,
  burst,
  circle,
  compose,
  drawing,
  emoji,
  glow,
  linear,
  note,
  path,
  place,
  radial,
  rect,
  run,
  shade,
  sound,
  spark,
} from '../../../../tools/art';

const WIDTH = 686;
const HEIGHT = 500;

/** A sheet of parchment, rolled at both ends, with a wavy border. */
function contract() {
  const roll = (y: number) =>
    [
      rect(2, y, WIDTH - 4, 34, 17, { fill: linear(['#fff4d3', ['#e8c98c', 0.6], '#b98c4c']) }),
      rect(2, y + 11, 18, 12, 6, { fill: '#a87a40' }),
      rect(WIDTH - 20, y + 11, 18, 12, 6, { fill: '#a87a40' }),
    ].join('');
  const wave = (y: number) =>
    path(`M56 ${y} ${Array.from({ length: 29 }, (_, i) => `q10 ${i % 2 ? 9 : -9} 20 0`).join(' ')}`, {
      stroke: '#d8a95c',
      width: 3.5,
      opacity: 0.8,
    });
  return drawing(
    WIDTH,
    HEIGHT,
    [
      rect(16, 16, WIDTH - 32, HEIGHT - 32, 6, {
        fill: linear(['#f3dcab', ['#fff5da', 0.12], ['#fff1cf', 0.9], '#ecd09a']),
      }),
      wave(50),
      wave(HEIGHT - 50),
      roll(0),
      roll(HEIGHT - 34),
    ].join(''),
    { scale: 1.5 },
  );
}

/** What is above the lodge on high screens: its rafters, with flags and a lantern. */
function rafters() {
  const [width, height] = [690, 440];
  const post = (x: number) => rect(x, 0, 16, height, 4, { fill: linear(['#b27a48', '#8a5730'], true) });
  const flag = (i: number) => {
    const x = 32 + i * 48;
    const y = 236 + 26 * Math.sin(((i % 7) / 6) * Math.PI);
    return path(`M${x} ${y} h34 l-17 44 Z`, { fill: ['#e0604c', '#ffd25e', '#5fae57', '#4d93d6'][i % 4] });
  };
  return drawing(
    width,
    height,
    [
      rect(0, 0, width, height, 0, { fill: linear(['#c99a62', '#e9c48d']) }),
      ...[0, 216, 462, 676].map(post),
      ...[64, 190].map((y) => rect(0, y, width, 22, 5, { fill: linear(['#b27a48', '#8a5730']) })),
      path('M224 190 L345 64 L466 190', { stroke: '#9a6437', width: 18 }),
      ...Array.from({ length: 14 }, (_, i) => flag(i)),
      path('M345 200 V318', { stroke: '#6d431f', width: 6 }),
      circle(345, 352, 96, {
        fill: radial([
          ['#fff3b8', 0, 0.85],
          ['#fff3b8', 0.5, 0.3],
          ['#fff3b8', 1, 0],
        ]),
      }),
      place(emoji('red-paper-lantern', { size: 96 }), { x: 345, y: 352 }),
      place(emoji('framed-picture', { size: 84 }), { x: 108, y: 372 }),
      place(emoji('deer', { size: 84 }), { x: 570, y: 372 }),
    ].join(''),
    { scale: 1.2 },
  );
}

/** Red wax with the print of a hand that was shaken. */
const seal = compose(132, 150, [
  path('M44 84 L30 146 L50 134 L62 148 L70 90 Z', { fill: '#c4453b' }),
  path('M88 84 L104 146 L84 134 L72 148 L64 90 Z', { fill: '#a93a35' }),
  path(
    'M66 6 Q84 2 94 16 Q112 18 114 36 Q128 48 120 64 Q124 84 106 92 Q98 110 78 106 Q64 116 50 106 Q30 108 26 90 Q8 82 12 64 Q4 48 18 36 Q20 18 38 16 Q48 2 66 6 Z',
    { fill: radial([shade('#d94a3f', 0.22), '#d94a3f', '#ae342f']) },
  ),
  circle(66, 56, 38, { stroke: shade('#ae342f', -0.12), width: 4, fill: '#cf4239' }),
  place(emoji('handshake', { size: 58, tint: '#ffc9a6' }), { x: 66, y: 56 }),
]);

export default art(
  {
    helper_contract: contract(),
    helper_rafters: rafters(),
    helper_seal: seal,
    helper_wages: emoji('purse', { size: 92 }),
    helper_team: emoji('handshake', { size: 64 }),
    helper_job: emoji('briefcase', { size: 64 }),
    helper_start: emoji('counterclockwise-arrows-button', { size: 64 }),
    helper_card: emoji('identification-card', { size: 64 }),
    helper_farewell: compose(220, 170, [
      place(emoji('door', { size: 150 }), { x: 76, y: 88 }),
      place(emoji('briefcase', { size: 78 }), { x: 142, y: 130 }),
      place(emoji('waving-hand', { size: 76 }), { x: 176, y: 62 }),
    ]),
    helper_light: glow(120, '#ffe9a0'),
    helper_spark: spark(40),
  },
  {
    skeletons: {
      'effect/helper_grown': burst('helper_light', 'helper_spark', 170),
      'effect/helper_sealed': burst('helper_light', 'helper_spark', 110),
    },
    sounds: {
      /** He has learned something. */
      helper_grown: sound(
        ...run('marimba', 'G4 C5 E5 G5', 0.07, 0.4, { volume: 0.3 }),
        note('bell', 'C6', 0.8, { at: 0.28, volume: 0.14 }),
      ),
      /** The seal comes down, and all are glad. */
      helper_hired: sound(
        note('knock', 'C3', 0.2, { volume: 0.5 }),
        ...run('harp', 'C5 E5 G5 C6', 0.09, 0.6, { at: 0.18, volume: 0.26 }),
      ),
      /** Coins fall into a purse. */
      helper_wage: sound(...run('bell', 'E6 G6 E6 A6 C7', 0.06, 0.3, { volume: 0.12 })),
    },
  },
);
