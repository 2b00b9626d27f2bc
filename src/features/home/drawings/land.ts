import {
  clouds,
  drawing,
  ellipse,
  emoji,
  hill,
  linear,
  path,
  place,
  plant,
  rect,
  sky,
  sun,
} from '../../../../tools/art';

/** A farm in the afternoon: a hill for the house, and meadows before it. The fields lie on them, one beside the other. */
export function land() {
  const post = (x: number, y: number) => rect(x, y, 9, 34, 3, { fill: linear(['#c98f50', '#8f5b2c']) });
  const fence = (x: number, y: number, posts: number) =>
    [
      rect(x - 6, y + 8, posts * 36, 6, 3, { fill: '#b57b40' }),
      rect(x - 6, y + 20, posts * 36, 6, 3, { fill: '#9d6632' }),
      ...Array.from({ length: posts }, (_, i) => post(x + i * 36, y)),
    ].join('');
  const body = [
    sky([
      ['#59b7ee', 0],
      ['#a4dcf7', 0.16],
      ['#fdf1cf', 0.27],
      ['#fdf1cf', 1],
    ]),
    sun(196, 250, 230, '#fff3c0'),
    clouds([
      [1, 650, 210, 1, 0.95],
      [2, 330, 170, 0.8, 0.8],
      [2, 860, 300, 0.8, 0.7],
    ]),
    hill({ ridge: [360, 320, 372, 300, 356, 318, 372], colours: ['#b4dccb', ['#a3d3b4', 0.1], '#a3d3b4'] }),
    hill({
      ridge: [420, 396, 372, 380, 360, 350, 384],
      colours: ['#b9e383', ['#93d068', 0.1], '#7cc258'],
      rim: '#e2f7ba',
    }),
    plant([
      { name: 'evergreen-tree', x: 96, y: 424, size: 92 },
      { name: 'evergreen-tree', x: 152, y: 418, size: 70 },
      { name: 'deciduous-tree', x: 836, y: 400, size: 110 },
      { name: 'hut', x: 250, y: 420, size: 96 },
    ]),
    path('M640 398 Q560 430 470 452 Q420 470 450 520 L520 520 Q500 470 560 448 Q660 424 700 398 Z', {
      fill: linear(['#f4e0a6', '#e3c584']),
      opacity: 0.85,
    }),
    hill({
      ridge: [470, 488, 474, 494, 470, 486, 468],
      colours: ['#a9de70', ['#8ed05c', 0.14], '#6fb84a'],
      rim: '#dff5ab',
    }),
    fence(20, 462, 7),
    fence(650, 460, 7),
    // Every meadow a little different from the last.
    ...[690, 900, 1110, 1320].map((y, i) => ellipse(i % 2 ? 300 : 600, y, 460, 70, { fill: '#bfe888', opacity: 0.3 })),
    ...[
      ['tulip', 34, 660],
      ['sunflower', 866, 720],
      ['herb', 40, 980],
      ['blossom', 868, 1060],
      ['tulip', 860, 1360],
      ['mushroom', 36, 1290],
    ].map(([name, x, y]) => place(emoji(name as string, { size: 50 }), { x: x as number, y: y as number })),
  ];
  return drawing(900, 1650, body.join(''), { scale: 1.2 });
}
