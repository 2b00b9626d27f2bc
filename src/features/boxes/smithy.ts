import {
  blur,
  circle,
  type Drawing,
  drawing,
  ellipse,
  emoji,
  halo,
  linear,
  path,
  place,
  rect,
  scatter,
} from '../../../tools/art';

const WIDTH = 686;
/** Taller than any screen shows: it lies by its lower edge. */
const HEIGHT = 760;
const MIDDLE = WIDTH / 2;
/** Where the wall meets the floor. */
const FLOOR = HEIGHT - 150;
const BRICK = { width: 76, height: 34 };

/** Now and then a brick is lighter or darker than the others. */
function bricks(): string {
  const rows = Math.ceil(FLOOR / BRICK.height);
  const columns = Math.ceil(WIDTH / BRICK.width) + 1;
  return Array.from({ length: rows * columns }, (_, index) => {
    const [row, column] = [Math.floor(index / columns), index % columns];
    const x = column * BRICK.width - (row % 2) * (BRICK.width / 2);
    const tone = scatter(index + 1);
    return rect(x + 2, FLOOR - (row + 1) * BRICK.height + 2, BRICK.width - 4, BRICK.height - 4, 5, {
      fill: tone > 0.5 ? '#ffc58a' : '#3a1c1c',
      opacity: 0.05 + 0.13 * Math.abs(tone - 0.5),
    });
  }).join('');
}

/** The fire that heats the iron, under its arch. */
function forge(x: number): string {
  const arch = `M${x - 92} ${FLOOR + 26} V${FLOOR - 110} Q${x - 92} ${FLOOR - 210} ${x} ${FLOOR - 210} Q${x + 92} ${FLOOR - 210} ${x + 92} ${FLOOR - 110} V${FLOOR + 26} Z`;
  return [
    path(`M${x - 52} 0 H${x + 52} L${x + 70} ${FLOOR - 170} H${x - 70} Z`, {
      fill: linear(['#8a7a74', '#a8978b']),
      stroke: '#4c3a36',
      width: 5,
    }),
    path(arch, { fill: linear(['#b9a79a', '#86766e']), stroke: '#4c3a36', width: 5 }),
    path(arch, { fill: '#2a1418', more: `transform="translate(${x * 0.26} ${FLOOR * 0.26 + 7}) scale(.74)"` }),
    halo(x, FLOOR - 40, 150, '#ff8a2a', 0.9),
    place(emoji('fire', { size: 124 }), { x, y: FLOOR - 44 }),
    place(emoji('wood', { size: 84 }), { x, y: FLOOR + 8 }),
    rect(x - 108, FLOOR + 22, 216, 22, 8, { fill: linear(['#cbbab0', '#8c7b73']), stroke: '#4c3a36', width: 4 }),
  ].join('');
}

/** Tools on their hooks. */
function tools(x: number): string {
  const y = FLOOR - 190;
  return [
    rect(x - 100, y - 8, 200, 18, 6, { fill: linear(['#d59a5d', '#94602f']), stroke: '#5d3518', width: 3 }),
    ...(
      [
        ['hammer', -62, 10],
        ['wrench', 0, -14],
        ['pick', 62, 8],
      ] as const
    ).map(([name, dx, angle]) => place(emoji(name, { size: 74, angle }), { x: x + dx, y: y + 50 })),
  ].join('');
}

/** Morning light above the chest, where tall screens see it. */
function window(): string {
  const [y, r] = [FLOOR - 360, 84];
  const frame = { stroke: '#6b3f20', width: 9 };
  return [
    halo(MIDDLE, y, 250, '#ffe9b0', 0.7),
    circle(MIDDLE, y, r, { fill: linear(['#7cc8f2', '#d8f1fb', '#ffe7b3']), stroke: '#6b3f20', width: 16 }),
    circle(MIDDLE, y, r, { stroke: '#d59a5d', width: 8 }),
    path(`M${MIDDLE - r} ${y} H${MIDDLE + r} M${MIDDLE} ${y - r} V${y + r}`, frame),
  ].join('');
}

/** Where chests are made better. The chest stands in the light, on a block of stone. */
export function smithy(): Drawing {
  const block = { y: HEIGHT - 62, rx: 190, ry: 44 };
  return drawing(
    WIDTH,
    HEIGHT,
    [
      rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(['#54303a', ['#7d4a3c', 0.45], ['#a3673f', 0.8], '#a3673f']) }),
      bricks(),
      rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, 0, { fill: linear(['#6d4a3e', '#a87a58']) }),
      rect(0, FLOOR - 4, WIDTH, 8, 0, { fill: '#3a2020', opacity: 0.4 }),
      window(),
      forge(112),
      place(emoji('shield', { size: 110 }), { x: WIDTH - 122, y: FLOOR - 340 }),
      tools(WIDTH - 122),
      place(emoji('bucket', { size: 92 }), { x: WIDTH - 76, y: FLOOR + 34 }),
      halo(MIDDLE, FLOOR - 60, 300, '#ffe2a0', 0.75),
      ellipse(MIDDLE, block.y + 34, block.rx + 14, block.ry, { fill: '#2a1418', opacity: 0.4, filter: blur(7) }),
      ellipse(MIDDLE, block.y + 24, block.rx, block.ry, { fill: linear(['#8d8078', '#5f544f'], true) }),
      ellipse(MIDDLE, block.y, block.rx, block.ry, {
        fill: linear(['#d8cabb', '#b5a698']),
        stroke: '#f4e8d8',
        width: 3,
      }),
    ].join(''),
    { scale: 1.2 },
  );
}
