import { art, card, compose, drawing, emoji, place } from '../../../tools/art';
import { linear, path, rect } from '../../../tools/art/svg';

const STALL = { width: 650, height: 200 };
const STRIPES = 13;

/** A striped awning with a scalloped edge. */
function awning(width: number, height: number) {
  const step = width / STRIPES;
  const stripes = Array.from({ length: STRIPES }, (_, index) => {
    const colours = index % 2 ? ['#fff8e6', '#f3dfb4'] : ['#ef6a4c', '#c93b2a'];
    const x = index * step;
    const drop = height - step / 2;
    const shape = `M${x} 0h${step}v${drop}a${step / 2} ${step / 2} 0 0 1 ${-step} 0z`;
    return path(shape, { fill: linear(colours) });
  });
  return drawing(width, height, stripes.join('') + rect(0, 0, width, 12, 6, { fill: linear(['#a8703a', '#7d4c22']) }));
}

/** What lies on the counter, from left to right. */
const WARES: [name: string, x: number, size: number][] = [
  ['money-bag', 70, 70],
  ['scroll', 140, 58],
  ['crystal-ball', 212, 66],
  ['teapot', 440, 62],
  ['gem-stone', 510, 54],
  ['wrapped-gift', 582, 68],
];

const stall = compose(STALL.width, STALL.height, [
  rect(14, 20, STALL.width - 28, 150, 10, { fill: linear(['#7b4a24', '#9c6432']) }),
  place(emoji('fox', { size: 108 }), { x: 326, y: 108 }),
  ...WARES.map(([name, x, size]) => place(emoji(name, { size }), { x, y: 154 - size / 2 })),
  rect(0, 150, STALL.width, 50, 12, { fill: linear(['#c98f52', '#8d5a2b']) }),
  rect(4, 152, STALL.width - 8, 8, 4, { fill: '#e7b77c' }),
  place(awning(STALL.width, 64), { x: STALL.width / 2, y: 32 }),
]);

export default art({
  shop_stall: stall,
  /** A shelf's tile. */
  shop_goods: card(64, 18, { edge: '#d6ab6b', top: '#fffaf0', bottom: '#fbe8c4', thick: 3 }),
});
