import {
  art,
  breathe,
  card,
  compose,
  drawing,
  emoji,
  groundShadow,
  hop,
  keys,
  motion,
  note,
  place,
  puppet,
  run,
  signButton,
  sound,
  sway,
} from '../../../tools/art';
import { circle, clip, group, linear, path, rect } from '../../../tools/art/svg';

/** Of a row in the box: sealed, and opened. */
const SEALED = { width: 682, height: 184 };
const OPENED = { width: 682, height: 100 };
const OFFICE = { width: 686, height: 196 };

/** Slanting bars in red and blue, as on airmail. */
function airmail(width: number, height: number) {
  const bars = Array.from({ length: Math.ceil(width / 36) + 1 }, (_, index) =>
    path(`M${index * 36} 0h20l-${height} ${height}h-20z`, { fill: index % 2 ? '#4f86c6' : '#e0634f' }),
  );
  return bars.join('');
}

/** Rings and waves, as the post office stamps them. */
const postmark = drawing(
  190,
  100,
  [
    circle(50, 50, 44, { stroke: '#8a5a34', width: 4 }),
    circle(50, 50, 31, { stroke: '#8a5a34', width: 3 }),
    path('M50 34 L54.5 45 L66 46 L57 53.5 L60 65 L50 58.5 L40 65 L43 53.5 L34 46 L45.5 45 Z', { fill: '#8a5a34' }),
    ...[26, 42, 58, 74].map((y) => path(`M98 ${y} q11 -9 22 0 t22 0 t22 0 t22 0`, { stroke: '#8a5a34', width: 4 })),
  ].join(''),
);

const sealed = compose(SEALED.width, SEALED.height, [
  rect(1, 2, SEALED.width - 2, SEALED.height - 3, 18, { fill: '#c79f63' }),
  rect(3, 3, SEALED.width - 6, SEALED.height - 8, 16, { fill: linear(['#fffdf5', '#f9ecd0']) }),
  group(
    airmail(SEALED.width + 20, 12) +
      path(`M0 12 L${SEALED.width / 2} 118 L${SEALED.width} 12`, { stroke: '#f4e6c8', width: 3 }),
    { clip: clip(rect(3, 3, SEALED.width - 6, SEALED.height - 8, 16, { fill: '#fff' })) },
  ),
  place(postmark, { x: 556, y: 114, angle: 8, opacity: 0.2 }),
]);

const opened = compose(OPENED.width, OPENED.height, [
  rect(1, 2, OPENED.width - 2, OPENED.height - 3, 18, { fill: '#cdb080' }),
  rect(3, 3, OPENED.width - 6, OPENED.height - 8, 16, { fill: linear(['#f3e4c3', '#ead7ae']) }),
  place(postmark, { x: 566, y: 50, angle: 8, scale: 0.8, opacity: 0.16 }),
]);

/** The seal on a letter. */
const wax = (size: number) =>
  drawing(
    size,
    size,
    group(
      path(
        'M24 3 Q31 1 35 7 Q44 8 43 17 Q49 24 43 31 Q44 40 35 41 Q30 48 23 44 Q14 47 11 40 Q2 37 5 29 Q0 22 6 16 Q6 7 15 7 Q18 1 24 3 Z',
        { fill: linear(['#e4574a', '#a9261f']) },
      ) +
        circle(24, 24, 14.5, { stroke: '#8f1d18', width: 2.4, fill: '#c93a30' }) +
        path('M24 15.5 L26.6 21.3 L33 22 L28.2 26.2 L29.6 32.4 L24 29.2 L18.4 32.4 L19.8 26.2 L15 22 L21.4 21.3 Z', {
          fill: '#ffd9a8',
        }),
      { transform: `scale(${size / 48})` },
    ),
  );

/** An envelope whose letter looks out. */
const emptied = drawing(
  64,
  64,
  [
    path('M6 28 L32 8 L58 28 V56 H6 Z', { fill: '#c9a878' }),
    rect(13, 14, 38, 34, 3, { fill: '#fffaf0' }),
    path('M20 22 H44 M20 29 H44', { stroke: '#d8c19a', width: 3 }),
    path('M6 28 L32 46 L58 28 V54 Q58 58 54 58 H10 Q6 58 6 54 Z', { fill: linear(['#f6ead2', '#e2cda2']) }),
  ].join(''),
);

/** Letters in their pigeonholes, by column and row. */
const HOLES = [3, 0, 2, 1, 3, 0, 2, 1, 2, 3, 1, 0, 3, 2, 0, 1, 3, 2];
const COLUMNS = 9;

function pigeonholes() {
  return HOLES.flatMap((letters, index) => {
    const x = 24 + (index % COLUMNS) * 71;
    const y = 18 + Math.floor(index / COLUMNS) * 62;
    const lying = Array.from({ length: letters }, (_, one) =>
      rect(x + 7 + one * 2, y + 44 - one * 9, 44, 7, 2, { fill: ['#fff6e0', '#f3dcb0', '#dfeaf6'][one] }),
    );
    return [rect(x, y, 58, 54, 7, { fill: linear(['#4d2c16', '#6a3f20']) }), ...lying];
  });
}

const office = compose(OFFICE.width, OFFICE.height, [
  rect(8, 4, OFFICE.width - 16, 160, 14, { fill: linear(['#a86c38', '#8b5528']) }),
  ...pigeonholes(),
  place(emoji('closed-mailbox-with-raised-flag', { size: 118 }), { x: 594, y: 106 }),
  place(emoji('postal-horn', { size: 84 }), { x: 92, y: 120, angle: -12 }),
  place(emoji('incoming-envelope', { size: 70 }), { x: 202, y: 132 }),
  rect(0, 158, OFFICE.width, 38, 12, { fill: linear(['#cf9757', '#8d5a2b']) }),
  rect(4, 160, OFFICE.width - 8, 7, 3.5, { fill: '#ecc48a' }),
]);

/** Flies in with a letter. */
const owl = puppet({
  parts: {
    shadow: { picture: 'mail_shadow', at: [0, 2] },
    owl: { picture: 'mail_owl', pivot: [0.5, 0] },
    letter: { picture: 'mail_sealed', parent: 'owl', at: [0, 44], scale: 0.8, angle: -6 },
  },
  motions: {
    stand: motion(3.2, { owl: [breathe(0.025), sway(1.5, 0.2)] }),
    bring: motion(1.1, {
      owl: hop(52, 0, 0.8),
      letter: { turn: keys([0, -24], [0.4, 18, 'out'], [0.8, 0, 'over']) },
      shadow: { width: keys([0, 1], [0.35, 0.6, 'out'], [0.7, 1]) },
    }),
  },
});

export default art(
  {
    mail_row: sealed,
    mail_row_done: opened,
    mail_sealed: compose(64, 64, [
      place(emoji('envelope', { size: 62 }), { x: 32, y: 32 }),
      place(wax(28), { x: 32, y: 38 }),
    ]),
    mail_emptied: emptied,
    mail_wax: wax(72),
    mail_postmark: postmark,
    mail_office: office,
    mail_owl: emoji('owl', { size: 128 }),
    mail_shadow: groundShadow(110, 20),
    /** What letters are written on. */
    mail_paper: card(72, 14, { edge: '#d9bd8c', top: '#fffdf6', bottom: '#fbf0d8', thick: 2 }),
    mail_bin: signButton('bin', 'red', 64),
  },
  {
    skeletons: { 'spine/postOwl': owl },
    sounds: {
      /** The owl hoots, and a letter rustles. */
      mail_owl: sound(
        note('flute', 'G4', 0.16, { volume: 0.22 }),
        note('flute', 'E4', 0.34, { at: 0.2, volume: 0.24, bend: 0.94 }),
        note('air', 'A6', 0.2, { at: 0.5, volume: 0.06 }),
      ),
      mail_stamp: sound(
        note('knock', 'C3', 0.16, { volume: 0.5 }),
        ...run('bell', 'E5 A5', 0.09, 0.4, { at: 0.06, volume: 0.14 }),
      ),
    },
  },
);
