import { circle, type Drawing, drawing, keys, linear, motion, path, puppet, rect, wave } from '../../../../tools/art';

const STRIPE = 49;
const COLOURS = ['#e2574a', '#fff4dc'];

/** Striped cloth with a scalloped hem. */
function cloth(stripes: number, height: number): Drawing {
  const hem = STRIPE / 2;
  const width = stripes * STRIPE;
  return drawing(
    width,
    height,
    [
      // A rim, to stand out on cream
      ...Array.from({ length: stripes }, (_, i) =>
        circle(i * STRIPE + hem, height - hem, hem - 1, { fill: '#a8502f', opacity: 0.55 }),
      ),
      ...Array.from({ length: stripes }, (_, i) => {
        const x = i * STRIPE;
        const fill = COLOURS[i % 2];
        return (
          rect(x, 0, STRIPE + 0.5, height - hem - 4, 0, { fill }) + circle(x + hem, height - hem - 4, hem - 1, { fill })
        );
      }),
      rect(0, 0, width, height - hem - 4, 0, {
        fill: linear([
          ['#5a1d12', 0, 0.28],
          ['#5a1d12', 0.12, 0],
          ['#5a1d12', 0.85, 0],
          ['#5a1d12', 1, 0.16],
        ]),
      }),
    ].join(''),
    { scale: 1.5 },
  );
}

export const CURTAIN = { width: 14 * STRIPE, height: 400 };
export const curtainCloth = cloth(14, CURTAIN.height);
export const awning = cloth(14, 58);

/** Comes down over the goods while no boat is there, and goes up again. Its upper edge lies on the origin. */
export const curtain = puppet({
  parts: { cloth: { picture: 'trade_curtain', pivot: [0.5, 1] } },
  motions: {
    come: motion(0.45, { cloth: { height: keys([0, 0.02], [0.8, 1.03, 'out'], [1, 1]) } }),
    stand: motion(3, { cloth: { height: (time) => 1 + wave(0.006)(time) } }),
    go: motion(0.45, { cloth: { height: keys([0, 1], [0.15, 1.03], [1, 0.02, 'in']) } }),
  },
});

/** A sheet pinned to a post, for rumours. */
export const notice = drawing(
  96,
  96,
  [
    path('M8 10 Q48 4 88 10 Q94 48 88 88 Q48 94 8 88 Q2 48 8 10 Z', { fill: '#8a5a2c', opacity: 0.35 }),
    path('M6 7 Q48 1 90 7 Q95 48 90 86 Q48 92 6 86 Q1 48 6 7 Z', {
      fill: linear(['#fffaf0', '#f6e2b6']),
      stroke: '#c99a5a',
      width: 3,
    }),
  ].join(''),
  { sliced: 28 },
);
