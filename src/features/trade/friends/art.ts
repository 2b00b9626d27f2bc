import { art, card, circle, drawing, emoji, glow, linear, place, rect, run, sound } from '../../../../tools/art';

const QUAY = { width: 634, height: 568 };

/** The quay from above, where friends wait. */
function planks() {
  const rows = 8;
  const step = QUAY.height / rows;
  const boards = Array.from({ length: rows }, (_, row) => {
    const y = row * step;
    const seam = 120 + ((row * 230) % 420);
    const look = { fill: linear(row % 2 ? ['#cf9f66', '#bb8a52'] : ['#c8965d', '#b3824b']) };
    const nails = [14, seam - 12, seam + 14, QUAY.width - 14].map((x) =>
      circle(x, y + step / 2, 3.5, { fill: '#7d5630', opacity: 0.7 }),
    );
    return (
      rect(0, y, seam - 1.5, step - 3, 5, look) +
      rect(seam + 1.5, y, QUAY.width - seam - 1.5, step - 3, 5, look) +
      nails.join('')
    );
  });
  return drawing(
    QUAY.width,
    QUAY.height,
    rect(0, 0, QUAY.width, QUAY.height, 16, { fill: '#7d5630' }) + boards.join(''),
  );
}

/** The back of the card with what a friend brings. */
function back() {
  const [width, height] = [250, 300];
  const corners = [38, width - 38].flatMap((x) =>
    [42, height - 42].map((y) => place(emoji('anchor', { size: 34 }), { x, y, opacity: 0.45 })),
  );
  return drawing(
    width,
    height,
    [
      rect(1, 1, width - 2, height - 2, 24, { fill: linear(['#fff3cf', '#e5b765']) }),
      rect(10, 10, width - 20, height - 20, 18, { fill: linear(['#4ba3de', '#21639c']) }),
      rect(20, 20, width - 40, height - 40, 12, { stroke: '#a8dcfb', width: 3, opacity: 0.6 }),
      ...corners,
      circle(width / 2, height / 2, 74, { fill: '#ffffff', opacity: 0.16 }),
      place(emoji('white-question-mark', { size: 124 }), { x: width / 2, y: height / 2 }),
    ].join(''),
  );
}

export default art(
  {
    trade_planks: planks(),
    trade_cardBack: back(),
    trade_card: card(80, 24, { edge: '#d99a3c', top: '#fffdf4', bottom: '#fbe7b8', thick: 8 }),
    trade_secret: emoji('red-question-mark', { size: 36, hue: 220 }),
    trade_cardGlow: glow(420, '#ffe9a0'),
  },
  { sounds: { trade_bonus: sound(...run('harp', 'G5 C6 E6', 0.08, 0.5, { volume: 0.26 })) } },
);
