import { art, compose, emoji, place, rect } from '../../../tools/art';

const WHITE = { fill: '#ffffff' };
const DARK = { fill: '#3b2a1c' };
const CELLS = 25;
const CELL = 12;

/** Looks like a code to scan. The operator's real one takes its place as `art/uiservice_code.png` beside this file. */
function sampleCode() {
  const square = (x: number, y: number, size: number, look = DARK) =>
    rect((x + 1) * CELL, (y + 1) * CELL, size * CELL, size * CELL, 2, look);
  const parts = [rect(0, 0, (CELLS + 2) * CELL, (CELLS + 2) * CELL, 16, WHITE)];
  for (let y = 0; y < CELLS; y++) {
    for (let x = 0; x < CELLS; x++) if ((x * x * 7 + y * y * 3 + x * y * 5) % 11 < 5) parts.push(square(x, y, 1));
  }
  const corner = CELLS - 7;
  for (const [x, y] of [
    [0, 0],
    [corner, 0],
    [0, corner],
  ]) {
    parts.push(
      square(x - 1, y - 1, 9, WHITE),
      square(x, y, 7),
      square(x + 1, y + 1, 5, WHITE),
      square(x + 2, y + 2, 3),
    );
  }
  const size = (CELLS + 2) * CELL;
  parts.push(square(9, 9, 7, WHITE), place(emoji('speech-balloon', { size: 72 }), { x: size / 2, y: size / 2 }));
  return compose(size, size, parts);
}

export default art({
  /** Videos as players of the ByteDance host know them. */
  icon_video_douyin: emoji('movie-camera'),
  uiservice_code: sampleCode(),
});
