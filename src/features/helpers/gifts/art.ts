import {
  art,
  bob,
  circle,
  clouds,
  drawing,
  emoji,
  keys,
  linear,
  motion,
  note,
  path,
  plant,
  puppet,
  radial,
  rect,
  run,
  sound,
  sway,
} from '../../../../tools/art';

const WIDTH = 900;
const HEIGHT = 1100;

/** Hills after sunset, where a letter box waits and the first stars are out. */
function evening() {
  return drawing(
    WIDTH,
    HEIGHT,
    [
      rect(0, 0, WIDTH, HEIGHT, 0, { fill: linear(['#4d4a94', ['#a36aa8', 0.38], ['#f4a58c', 0.64], '#ffd9a0']) }),
      ...Array.from({ length: 34 }, (_, i) =>
        circle((i * 277) % WIDTH, 30 + ((i * 163) % 420), 2 + (i % 3), {
          fill: '#fff6d8',
          opacity: 0.5 + (i % 4) * 0.12,
        }),
      ),
      circle(450, 690, 330, {
        fill: radial([
          ['#fff0c0', 0, 0.9],
          ['#ffd9a0', 0.4, 0.4],
          ['#ffd9a0', 1, 0],
        ]),
      }),
      clouds([
        [1, 190, 480, 0.9, 0.5],
        [2, 740, 560, 0.8, 0.45],
      ]),
      path(`M0 830 Q220 740 450 810 T${WIDTH} 780 V${HEIGHT} H0 Z`, { fill: linear(['#9a73ad', '#6d5590']) }),
      path(`M0 900 Q260 830 480 890 T${WIDTH} 870 V${HEIGHT} H0 Z`, { fill: linear(['#7fa86a', '#4f7a55']) }),
      plant([
        { name: 'postbox', x: 250, y: 970, size: 130 },
        { name: 'deciduous-tree', x: 690, y: 950, size: 190 },
        { name: 'tulip', x: 350, y: 990, size: 60 },
        { name: 'blossom', x: 590, y: 985, size: 50 },
      ]),
    ].join(''),
    { scale: 1.2 },
  );
}

export default art(
  {
    keepsake_evening: evening(),
    keepsake_balloon: emoji('balloon', { size: 190 }),
    keepsake_parcel: emoji('wrapped-gift', { size: 120 }),
    keepsake_card: emoji('love-letter', { size: 76 }),
  },
  {
    skeletons: {
      'spine/keepsake_balloon': puppet({
        parts: {
          all: {},
          parcel: { picture: 'keepsake_parcel', parent: 'all', at: [-22, 34] },
          balloon: { picture: 'keepsake_balloon', parent: 'all', at: [14, 178] },
        },
        motions: {
          stand: motion(4, { all: [bob(12), sway(2, 0.2)], parcel: sway(5, 0.4), balloon: sway(2, 0.1) }),
          // Up and away, and the next one comes from below.
          fly: motion(2.6, {
            all: {
              y: keys([0, 0], [0.12, -26, 'out'], [0.55, 900, 'in'], [0.551, -700], [1, 0, 'out']),
              turn: keys([0, 0], [0.3, 7], [0.5, -5], [0.551, 0]),
            },
            parcel: sway(9, 0, 2),
          }),
        },
      }),
    },
    sounds: {
      keepsake_sent: sound(
        ...run('harp', 'C5 E5 G5 C6', 0.09, 0.7, { volume: 0.28 }),
        note('air', 'E5', 0.6, { volume: 0.05, bend: 2 }),
      ),
    },
  },
);
