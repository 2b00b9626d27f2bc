import {
  art,
  bob,
  breathe,
  circle,
  clip,
  compose,
  drawing,
  ellipse,
  emoji,
  glow,
  group,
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
  wave,
} from '../../../tools/art';

const STAGE = { width: 636, height: 200 };
const NIGHT = linear(['#2a1650', ['#55277f', 0.55], '#8d3b8f']);
const LAMPS = ['#ffd84d', '#ff7aa8', '#6fe0ff', '#9df06a', '#ffa24d'];

/** A string of lamps that sags between two points. */
const garland = (width: number, y: number, sag: number, count: number) => {
  const at = (part: number) => [part * width, y + sag * 4 * part * (1 - part)] as const;
  const lamps = Array.from({ length: count }, (_, index) => {
    const [x, lampY] = at((index + 0.5) / count);
    const colour = LAMPS[index % LAMPS.length];
    return circle(x, lampY + 8, 13, { fill: colour, opacity: 0.28 }) + circle(x, lampY + 8, 6.5, { fill: colour });
  });
  return path(`M0 ${y} Q${width / 2} ${y + 2 * sag} ${width} ${y}`, { stroke: '#2b1746', width: 3 }) + lamps.join('');
};

/** Red cloth that hangs at one side, in folds. */
const cloth = (x: number, width: number) =>
  Array.from({ length: 4 }, (_, fold) => {
    const w = width / 4;
    return rect(x + fold * w, 0, w + 1, 150, 0, { fill: linear(['#7d1430', ['#e0405c', 0.45], '#8d1836'], true) });
  }).join('');

const stage = compose(STAGE.width, STAGE.height, [
  group(
    [
      rect(0, 0, STAGE.width, STAGE.height, 0, { fill: NIGHT }),
      ellipse(318, 90, 260, 110, {
        fill: radial([
          ['#ff9ad0', 0, 0.65],
          ['#ff9ad0', 1, 0],
        ]),
      }),
      rect(0, 140, STAGE.width, 60, 0, { fill: linear(['#f0b66a', '#b06f35']) }),
      ...Array.from({ length: 13 }, (_, plank) =>
        path(`M${plank * 53} 140 L${318 + (plank * 53 - 318) * 1.3} 200`, {
          stroke: '#8f5626',
          width: 2.5,
          opacity: 0.6,
        }),
      ),
      rect(0, 138, STAGE.width, 7, 0, { fill: '#ffe2a6' }),
      cloth(0, 84),
      cloth(STAGE.width - 84, 84),
      path('M0 0H636V26Q583 62 530 26Q477 62 424 26Q371 62 318 26Q265 62 212 26Q159 62 106 26Q53 62 0 26Z', {
        fill: linear(['#c42b49', '#8d1836']),
        stroke: '#ffcf6b',
        width: 4,
      }),
      garland(STAGE.width, 52, 20, 15),
    ].join(''),
    { clip: clip(rect(0, 0, STAGE.width, STAGE.height, 24, { fill: '#fff' })) },
  ),
]);

/** The dance floor that guests sit around. */
const TILE = 106;
const TILES = ['#6b3fa8', '#8a4bb8', '#5a5fc4', '#a14f9f'];
const floor = compose(STAGE.width, 6 * TILE, [
  group(
    [
      rect(0, 0, STAGE.width, 6 * TILE, 0, { fill: '#4a2a80' }),
      ...Array.from({ length: 36 }, (_, index) => {
        const [row, column] = [Math.floor(index / 6), index % 6];
        const fill = TILES[(row * 5 + column * 3 + (row % 2)) % TILES.length];
        return rect(column * TILE + 2, row * TILE + 2, TILE - 4, TILE - 4, 10, { fill });
      }),
    ].join(''),
    { clip: clip(rect(0, 0, STAGE.width, 6 * TILE, 24, { fill: '#fff' })) },
  ),
]);

/** A seat of soft cloth. */
const pouf = drawing(
  128,
  60,
  [
    ellipse(64, 50, 60, 9, { fill: '#1d0f38', opacity: 0.35 }),
    path('M6 22 Q6 2 64 2 T122 22 L116 42 Q110 54 64 54 T12 42 Z', { fill: linear(['#ff8fb5', '#c93f78']) }),
    ellipse(64, 18, 54, 13, { fill: linear(['#ffc1d6', '#ff8fb5']) }),
    path('M30 30 Q34 44 32 50 M64 32 V54 M98 30 Q94 44 96 50', { stroke: '#a52d60', width: 3, opacity: 0.6 }),
  ].join(''),
);

/** A beam of light from above; white, to be coloured. */
const beam = drawing(
  120,
  250,
  path('M52 0 H68 L120 250 H0 Z', {
    fill: linear([
      ['#ffffff', 0, 0.75],
      ['#ffffff', 1, 0],
    ]),
  }),
  { scale: 1 },
);

const GATE = { width: 576, height: 230 };
/** The house where it is loud tonight. */
const gate = compose(GATE.width, GATE.height, [
  group(
    [
      rect(0, 0, GATE.width, GATE.height, 0, { fill: NIGHT }),
      ...Array.from({ length: 22 }, (_, star) =>
        circle((star * 137) % GATE.width, (star * 53) % 120, 1.5 + (star % 3), { fill: '#fff4c4', opacity: 0.7 }),
      ),
      ellipse(288, 210, 250, 120, {
        fill: radial([
          ['#ffd27a', 0, 0.8],
          ['#ffd27a', 1, 0],
        ]),
      }),
      rect(0, 200, GATE.width, 40, 0, { fill: linear(['#5b8f5a', '#3f6f4b']) }),
      place(emoji('house', { size: 196 }), { x: 288, y: 118 }),
      // Light in the window, and a carpet before the door.
      rect(300, 112, 39, 39, 3, { fill: '#ffe48a', stroke: '#fff6cf', width: 3 }),
      path('M319 112V151M300 131H339', { stroke: '#c98a3a', width: 3 }),
      path('M228 172H270L296 232H196Z', { fill: linear(['#e0405c', '#a32143']) }),
      place(emoji('deciduous-tree', { size: 130 }), { x: 70, y: 148 }),
      place(emoji('deciduous-tree', { size: 118 }), { x: 512, y: 152 }),
      place(emoji('balloon', { size: 76 }), { x: 170, y: 96, angle: -8 }),
      place(emoji('balloon', { size: 60, hue: 200 }), { x: 138, y: 130, angle: -14 }),
      place(emoji('balloon', { size: 72, hue: 90 }), { x: 412, y: 98, angle: 12 }),
      place(emoji('party-popper', { size: 66 }), { x: 420, y: 188 }),
      garland(GATE.width, 14, 16, 14),
    ].join(''),
    { clip: clip(rect(0, 0, GATE.width, GATE.height, 24, { fill: '#fff' })) },
  ),
]);

/** Beams that sweep over the stage. */
const LIGHTS: [x: number, tint: string, delay: number][] = [
  [-190, '#6fe0ff', 0],
  [-70, '#ff7aa8', 0.3],
  [70, '#ffd84d', 0.55],
  [190, '#9df06a', 0.8],
];

export default [
  art(
    {
      party_stage: stage,
      party_floor: floor,
      party_pouf: pouf,
      party_beam: beam,
      party_glow: glow(120),
      party_ball: emoji('mirror-ball', { size: 84 }),
      party_host: emoji('woman-singer', { size: 168 }),
      party_note: emoji('musical-note', { size: 40, hue: 0 }),
      party_trade: emoji('sailboat', { size: 64 }),
      party_hidden: emoji('see-no-evil-monkey', { size: 52 }),
      party_shown: emoji('monkey-face', { size: 52 }),
      party_seat: drawing(
        48,
        48,
        rect(2, 2, 44, 44, 18, { fill: linear(['#3d2173', '#2c1756']), stroke: '#c99cf0', width: 2.5 }),
        { sliced: 20 },
      ),
    },
    {
      skeletons: {
        'spine/party_show': puppet({
          parts: {
            ...Object.fromEntries(
              LIGHTS.map(([x, tint], index) => [
                `beam${index}`,
                { picture: 'party_beam', tint, at: [x, 120], pivot: [0.5, 1], opacity: 0.8 } as const,
              ]),
            ),
            ball: { picture: 'party_ball', at: [0, 128], pivot: [0.5, 1] },
            host: { picture: 'party_host', at: [0, -96], pivot: [0.5, 0] },
            note1: { picture: 'party_note', at: [-96, -20], opacity: 0 },
            note2: { picture: 'party_note', at: [100, -10], opacity: 0 },
          },
          motions: {
            sing: motion(6, {
              ...Object.fromEntries(
                LIGHTS.map(([, , delay], index) => [
                  `beam${index}`,
                  { turn: wave(24, delay), fade: (time: number) => 0.6 + wave(0.3, delay, 3)(time) },
                ]),
              ),
              ball: sway(4, 0, 2),
              host: [breathe(0.04, 0, 8), sway(5, 0, 4), bob(4, 0.1, 8)],
              note1: {
                y: keys([0, 0], [0.45, 90, 'linear'], [1, 90]),
                fade: keys([0, 0], [0.1, 1], [0.35, 1], [0.45, 0]),
              },
              note2: {
                y: keys([0.5, 0], [0.95, 90, 'linear'], [1, 90]),
                fade: keys([0.5, 0], [0.6, 1], [0.85, 1], [0.95, 0]),
              },
            }),
          },
        }),
      },
      sounds: {
        party_count: sound(note('knock', 'C5', 0.15, { volume: 0.4 }), note('bell', 'G4', 0.3, { volume: 0.16 })),
        party_come: sound(...run('marimba', 'E5 A5', 0.08, 0.25, { volume: 0.25 })),
        party_start: sound(
          ...run('bell', 'C5 E5 G5', 0.1, 0.4, { volume: 0.2 }),
          note('bell', 'C6', 1.2, { volume: 0.25, at: 0.34 }),
          note('harp', 'C4', 0.9, { volume: 0.35, at: 0.34 }),
        ),
      },
    },
  ),
  art({ party_gate: gate }),
];
