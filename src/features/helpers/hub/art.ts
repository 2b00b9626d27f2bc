import {
  art,
  clouds,
  compose,
  drawing,
  ellipse,
  emoji,
  hill,
  linear,
  path,
  place,
  plant,
  rect,
  run,
  sky,
  sound,
  sun,
} from '../../../../tools/art';

const post = (x: number, y: number) => rect(x, y, 10, 40, 3, { fill: linear(['#c98f50', '#8f5b2c']) });

/** A string of flags from one point to another. */
function flags(x: number, y: number, width: number, sag: number) {
  const colours = ['#e8574a', '#ffd25e', '#4fa8e0', '#7bc257', '#b57be0'];
  const count = Math.round(width / 44);
  const hang = (part: number) => y + 4 * sag * part * (1 - part);
  const line = path(`M${x} ${y} Q${x + width / 2} ${y + 2 * sag} ${x + width} ${y}`, { stroke: '#8f5b2c', width: 4 });
  const cloths = Array.from({ length: count }, (_, i) => {
    const part = (i + 0.5) / count;
    const at = x + part * width;
    return path(`M${at - 15} ${hang(part)} L${at + 15} ${hang(part)} L${at} ${hang(part) + 34} Z`, {
      fill: colours[i % colours.length],
    });
  });
  return line + cloths.join('');
}

/** A yard before the helpers' house: trodden earth where they stand, a fence, and flags for the evening. */
function yard() {
  const fence = (x: number, y: number, posts: number) =>
    [
      rect(x - 8, y + 10, posts * 38, 7, 3, { fill: '#b57b40' }),
      rect(x - 8, y + 24, posts * 38, 7, 3, { fill: '#9d6632' }),
      ...Array.from({ length: posts }, (_, i) => post(x + i * 38, y)),
    ].join('');
  const body = [
    sky([
      ['#6fb6e8', 0],
      ['#ffd9a0', 0.24],
      ['#ffecc4', 0.32],
      ['#ffecc4', 1],
    ]),
    sun(700, 380, 260, '#fff1b8'),
    clouds([
      [1, 220, 260, 1, 0.9],
      [2, 640, 210, 0.9, 0.8],
    ]),
    hill({ ridge: [470, 430, 480, 420, 470, 440, 480], colours: ['#bcd9b0', ['#a8cb97', 0.1], '#a8cb97'] }),
    hill({
      ridge: [530, 512, 520, 508, 524, 512, 530],
      colours: ['#b3dc78', ['#8ecb5e', 0.1], '#74b84e'],
      rim: '#e4f5b4',
    }),
    plant([
      { name: 'deciduous-tree', x: 110, y: 620, size: 190 },
      { name: 'deciduous-tree', x: 800, y: 630, size: 210 },
      { name: 'house-with-garden', x: 450, y: 650, size: 270 },
    ]),
    fence(130, 600, 5),
    fence(600, 600, 5),
    flags(110, 476, 680, 34),
    ellipse(450, 918, 424, 270, { fill: '#c99b5c', opacity: 0.5 }),
    ellipse(450, 910, 414, 258, { fill: linear(['#f3d9a0', '#dcb473']) }),
    ...[
      [250, 760],
      [640, 800],
      [360, 960],
      [560, 1010],
      [180, 900],
      [720, 930],
    ].map(([x, y]) => ellipse(x, y, 26, 9, { fill: '#b98a4c', opacity: 0.35 })),
    plant([
      { name: 'potted-plant', x: 76, y: 820, size: 84 },
      { name: 'sunflower', x: 838, y: 830, size: 80 },
      { name: 'basket', x: 90, y: 1120, size: 76 },
      { name: 'tulip', x: 824, y: 1120, size: 70 },
      { name: 'herb', x: 300, y: 1230, size: 60 },
      { name: 'blossom', x: 640, y: 1240, size: 56 },
    ]),
  ];
  return drawing(900, 1650, body.join(''), { scale: 1.2 });
}

/** A post as one sees it from afar: what is done there, between its sky and its ground. */
function postcard(thing: string, above: [string, string], ground: [string, string]) {
  const frame = rect(2, 2, 148, 156, 18, { fill: linear(above), stroke: '#fff8e4', width: 4 });
  const land = path('M4 100 Q40 82 76 96 T148 92 V140 Q148 156 132 156 H20 Q4 156 4 140 Z', { fill: linear(ground) });
  const shadow = ellipse(76, 116, 40, 8, { fill: '#2b1a10', opacity: 0.2 });
  return drawing(152, 160, frame + land + shadow + place(emoji(thing, { size: 92 }), { x: 76, y: 70 }));
}

/** A friend with a letter for another. */
const invitation = compose(560, 230, [
  place(emoji('house-with-garden', { size: 170 }), { x: 280, y: 100 }),
  place(emoji('person-elf', { size: 130 }), { x: 110, y: 150 }),
  place(emoji('handshake', { size: 96 }), { x: 280, y: 176 }),
  place(emoji('farmer', { size: 130 }), { x: 450, y: 150, mirror: true }),
]);

export default [
  art({ helper_yard: yard() }),
  art({
    helper_tile_explore: emoji('compass'),
    helper_tile_posts: emoji('pushpin'),
    helper_tile_market: emoji('balance-scale'),
    helper_tile_manage: emoji('clipboard'),
    helper_tile_invite: emoji('handshake'),
  }),
  art({ helper_invitation: invitation }),
  // By the posts' rows
  art(
    {
      helper_post_1: postcard('sailboat', ['#8fd3f5', '#dff3fb'], ['#3f9fd0', '#2b78ab']),
      helper_post_3: postcard('horse', ['#a9dcf5', '#f4f6d8'], ['#9bd166', '#64a843']),
      helper_post_4: postcard('fishing-pole', ['#ffd79a', '#fff0cf'], ['#5bc0c9', '#2f8f9e']),
      helper_post_5: postcard('crossed-swords', ['#f2a58a', '#ffe0b8'], ['#e0b06a', '#b98242']),
      helper_post_6: postcard('wrapped-gift', ['#b9a4ea', '#f3d9f0'], ['#d9b0e0', '#a377c4']),
    },
    { sounds: { helper_posted: sound(...run('marimba', 'C5 E5 G5', 0.08, 0.35, { volume: 0.2 })) } },
  ),
  /** The face of those whom nobody plays. */
  art({ helperNPCIcon: emoji('person-in-tuxedo', { size: 112, fill: 0.9 }) }),
];
