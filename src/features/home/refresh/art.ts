import { art, drawing, ellipse, emoji, linear, path, place, rect } from '../../../../tools/art';

/** Furrows before a hedge, where the loads of a home lie. */
function strip() {
  const furrows = Array.from({ length: 6 }, (_, i) =>
    path(`M-10 ${112 + i * 24} Q300 ${92 + i * 25} 640 ${114 + i * 24}`, {
      stroke: i % 2 ? '#b98343' : '#e9c88a',
      width: 7,
      opacity: 0.55,
    }),
  );
  const sprouts = [30, 118, 212, 306, 402, 498, 596].map((x, i) =>
    place(emoji('seedling', { size: 44 }), { x, y: 64 + (i % 2) * 8 }),
  );
  return drawing(
    626,
    240,
    [
      rect(0, 0, 626, 240, 26, { fill: linear(['#a4dcf7', ['#d9f2fb', 0.25], ['#8ed05c', 0.26], '#6fb84a']) }),
      ellipse(313, 166, 330, 92, { fill: linear(['#d9ab66', '#b98343']) }),
      ...furrows,
      ...sprouts,
    ].join(''),
    { scale: 1.5 },
  );
}

export default art({ home_strip: strip() });
