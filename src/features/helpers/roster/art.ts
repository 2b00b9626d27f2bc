import {
  art,
  circle,
  compose,
  drawing,
  ellipse,
  emoji,
  linear,
  path,
  place,
  radial,
  rect,
  shade,
} from '../../../../tools/art';

const WIDTH = 690;
const HEIGHT = 460;
/** Where the wall ends. */
const FLOOR = 318;

const thing = (name: string, x: number, y: number, size: number) => place(emoji(name, { size }), { x, y });

const beam = (x: number, y: number, width: number, height: number) =>
  rect(x, y, width, height, 4, { fill: linear(['#b27a48', '#8a5730'], height > width) });

/** A window with the evening behind it. */
const window = (x: number, y: number) =>
  [
    rect(x - 72, y - 82, 144, 156, 14, { fill: '#7d4c28' }),
    rect(x - 60, y - 70, 120, 132, 8, { fill: linear(['#7fc4ef', '#ffe2a6']) }),
    path(`M${x - 60} ${y + 34} Q${x - 20} ${y + 4} ${x + 14} ${y + 26} T${x + 60} ${y + 20} V${y + 62} H${x - 60} Z`, {
      fill: linear(['#a8d873', '#6fb04b']),
    }),
    circle(x + 30, y - 20, 16, { fill: '#fff6cf' }),
    rect(x - 4, y - 70, 8, 132, 0, { fill: '#8f5a31' }),
    rect(x - 60, y - 10, 120, 8, 0, { fill: '#8f5a31' }),
    rect(x - 84, y + 66, 168, 16, 6, { fill: linear(['#c58c56', '#8f5a31']) }),
    thing('potted-plant', x + 44, y + 40, 52),
  ].join('');

/** The room in which the helpers wait for work: planks, a rug, and a board with what is to be done. */
function lodge() {
  const boards = Array.from({ length: 7 }, (_, i) => {
    const y = FLOOR + i * i * 3.4;
    return path(`M0 ${y} H${WIDTH}`, { stroke: '#8d5a32', width: 2 + i * 0.4, opacity: 0.55 });
  });
  const note = (x: number, y: number, angle: number, colour: string) =>
    place(drawing(34, 40, rect(1, 1, 32, 38, 3, { fill: colour }) + rect(7, 10, 20, 3, 1, { fill: '#b08c62' })), {
      x,
      y,
      angle,
    });
  return drawing(
    WIDTH,
    HEIGHT,
    [
      rect(0, 0, WIDTH, FLOOR, 0, { fill: linear(['#e9c48d', '#f8e3b6']) }),
      ...[0, 216, 462, 676].map((x) => beam(x, 0, 16, FLOOR)),
      beam(0, 0, WIDTH, 20),
      beam(0, FLOOR - 16, WIDTH, 18),
      rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, 0, { fill: linear(['#c58c56', '#9c683b']) }),
      ...boards,
      window(345, 120),
      // The board
      rect(38, 70, 156, 126, 8, { fill: '#7d4c28' }),
      rect(48, 80, 136, 106, 4, { fill: linear(['#d9a76c', '#c28d52']) }),
      note(76, 112, -6, '#fff8e2'),
      note(118, 106, 4, '#ffe3a0'),
      note(158, 114, -3, '#fff8e2'),
      note(96, 156, 5, '#d9f0c4'),
      note(142, 158, -5, '#fff8e2'),
      // Shelf and corner
      beam(496, 116, 164, 12),
      thing('books', 534, 88, 58),
      thing('mantelpiece-clock', 610, 86, 62),
      thing('couch-and-lamp', 584, 262, 176),
      thing('chair', 92, 280, 116),
      // The rug, in the light from the window
      ellipse(345, 392, 216, 46, { fill: '#7b2f2a', opacity: 0.35 }),
      ellipse(345, 386, 210, 44, { fill: linear(['#d65a4a', '#a93a35']) }),
      ellipse(345, 386, 178, 35, { stroke: '#ffd98a', width: 5 }),
      ellipse(345, 386, 130, 24, { fill: shade('#d65a4a', 0.18) }),
      ellipse(345, 250, 330, 230, {
        fill: radial([
          ['#fff3c4', 0, 0.42],
          ['#fff3c4', 0.6, 0.14],
          ['#fff3c4', 1, 0],
        ]),
      }),
    ].join(''),
    { scale: 1.5 },
  );
}

/** What a helper stands before while he is on his way. */
const ground = drawing(
  132,
  176,
  [
    rect(2, 2, 128, 172, 20, { fill: linear(['#bfe3f5', ['#e9f5dc', 0.62], '#a6d77b']), stroke: '#fff8e4', width: 4 }),
    ellipse(66, 138, 50, 13, { fill: '#6fae4a', opacity: 0.6 }),
  ].join(''),
);

export default art({
  helper_lodge: lodge(),
  helper_ground: ground,
  /** Nobody stands there yet. */
  helper_free: compose(110, 120, [
    place(emoji('bust-in-silhouette', { size: 110, tint: '#b99a6c' }), { x: 55, y: 62 }),
  ]),
});
