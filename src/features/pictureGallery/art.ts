import {
  art,
  card,
  circle,
  drawing,
  ellipse,
  emoji,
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
} from '../../../tools/art';

const WIDTH = 1000;
const HEIGHT = 640;
/** Where the wall meets the floor. */
const FLOOR = 520;

/** Stripes, panels and lamps repeat in whole parts of the width, so that the wall never ends. */
function wall() {
  const stripes = Array.from({ length: 20 }, (_, i) =>
    rect(i * 50, 0, 25, FLOOR, 0, { fill: '#ffffff', opacity: 0.07 }),
  );
  const boards = Array.from({ length: 10 }, (_, i) =>
    path(`M${i * 100 + 50} ${FLOOR} L${i * 100} ${HEIGHT}`, { stroke: '#5f3418', width: 3, opacity: 0.5 }),
  );
  const beam = (x: number) => {
    const light = linear([
      ['#fff3c0', 0, 0.6],
      ['#fff3c0', 1, 0],
    ]);
    return [
      path(`M${x - 40} 26 L${x - 240} 440 H${x + 240} L${x + 40} 26 Z`, { fill: light }),
      path(`M${x - 44} 30 Q${x} -16 ${x + 44} 30 Z`, { fill: '#e5b043', stroke: '#84541f', width: 4 }),
    ].join('');
  };
  // Between two pictures: one stands at 0, the other one at 500.
  const plant = (x: number) =>
    ellipse(x, 590, 54, 11, { fill: '#2b1a10', opacity: 0.35 }) +
    place(emoji('potted-plant', { size: 148 }), { x, y: 520 });
  return drawing(
    WIDTH,
    HEIGHT,
    [
      rect(0, 0, WIDTH, FLOOR, 0, { fill: linear(['#8c2f45', ['#a33d50', 0.5], '#7c2940']) }),
      ...stripes,
      rect(0, 0, WIDTH, 16, 0, { fill: linear(['#ffe08a', '#b97a2c']) }),
      rect(0, FLOOR - 60, WIDTH, 60, 0, { fill: linear(['#fff1d8', '#d9b684']) }),
      rect(0, FLOOR - 64, WIDTH, 7, 0, { fill: '#c98b3d' }),
      rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, 0, { fill: linear(['#8d5428', '#c8874a']) }),
      ...boards,
      ...[0, 500, 1000].map(beam),
      ...[250, 750].map(plant),
    ].join(''),
    { scale: 1.2 },
  );
}

const kuang = drawing(
  520,
  396,
  [
    rect(8, 14, 504, 380, 18, { fill: '#2b1012', opacity: 0.35 }),
    rect(4, 4, 512, 384, 18, {
      fill: linear(['#fff0a6', ['#f2bd45', 0.3], ['#c9832a', 0.7], '#f5cf6a']),
      stroke: '#6e3f17',
      width: 5,
    }),
    rect(20, 20, 480, 352, 10, { stroke: '#fff6cf', width: 4, opacity: 0.8 }),
    rect(30, 28, 460, 340, 6, { fill: '#5a3318' }),
    ...[
      [22, 22],
      [498, 22],
      [22, 370],
      [498, 370],
    ].map(([x, y]) => circle(x, y, 13, { fill: radial(['#fffbd8', '#e0a034']), stroke: '#6e3f17', width: 3 })),
  ].join(''),
);

const heart = emoji('red-heart', { size: 44 });
const HEARTS = [-44, -14, 20, 50];

/** Hearts that rise from a picture that somebody likes. */
const hearts = puppet({
  parts: Object.fromEntries(
    HEARTS.map((x, index) => [
      `heart${index}`,
      { picture: 'gallery_heart', at: [x, 0] as [number, number], opacity: 0 },
    ]),
  ),
  motions: {
    play: motion(
      1.1,
      Object.fromEntries(
        HEARTS.map((x, index) => {
          const from = index * 0.09;
          return [
            `heart${index}`,
            {
              y: keys([from, 0], [1, 150 + (index % 2) * 50, 'out']),
              x: keys([from, 0], [1, x * 0.8, 'out']),
              turn: keys([from, 0], [1, -x * 0.5]),
              fade: keys([from, 0], [from + 0.06, 1], [0.65, 1], [1, 0]),
            },
          ];
        }),
      ),
    ),
  },
});

export default art(
  {
    gallery_wall: wall(),
    gallery_kuang: kuang,
    gallery_canvas: drawing(450, 330, rect(0, 0, 450, 330, 0, { fill: linear(['#fbf3df', '#e7d6b4']) })),
    gallery_plaque: card(64, 14, { edge: '#84541f', top: '#ffe9a6', bottom: '#e3b052', thick: 3 }),
    gallery_zan: emoji('thumbs-up'),
    gallery_cai: emoji('thumbs-down'),
    gallery_heart: heart,
  },
  {
    skeletons: { 'effect/gallery_hearts': hearts },
    sounds: {
      gallery_steps: sound(...run('knock', 'E3 D3 E3', 0.17, 0.09, { volume: 0.22 })),
      gallery_like: sound(
        ...run('harp', 'C5 E5 G5 C6', 0.06, 0.5, { volume: 0.25 }),
        note('bell', 'G6', 0.5, { volume: 0.1, at: 0.2 }),
      ),
    },
  },
);
