/*
 * Draws signs, and the small controls and marks made from them, as SVG. Sign outlines share a 48 ×
 * 48 box; `signBody` turns a name into elements in that box, and the callers scale and move them
 * into their own pictures. Later elements cover earlier ones, so edges come from drawing the same
 * line first in a wider stroke. Functions that return strings are pieces to build with; those that
 * return a `Drawing` are finished pictures.
 */
import { type Drawing, drawing } from './drawing';
import { buttonLayers, nest } from './frames';
import { type Look, linear, path } from './svg';
import { INK, TONES, type ToneName } from './tones';

/** A wheel with a hole in its middle. */
function gear(teeth: number): string {
  // Step 0 points straight up and steps run clockwise, one for each tooth; with 8 teeth a step is
  // 45 degrees.
  const at = (step: number, r: number) => {
    const turn = (step / teeth) * 2 * Math.PI;
    return `${(24 + r * Math.sin(turn)).toFixed(2)} ${(24 - r * Math.cos(turn)).toFixed(2)}`;
  };
  // Two corners on top of the tooth at radius 15, then two at the bottom of the gap at radius 11.
  // With 8 teeth the top spans 0.4 of a step, or 18 degrees.
  const rim = Array.from({ length: teeth }, (_, i) => [
    at(i - 0.2, 15),
    at(i + 0.2, 15),
    at(i + 0.27, 11),
    at(i + 0.73, 11),
  ]);
  // The second figure is the hole, drawn as two half circles because one arc cannot end where it
  // starts. The even-odd rule that `signBody` sets for this sign cuts it out.
  return `M${rim.flat().join(' L')} Z M24 18.5 A5.5 5.5 0 1 0 24 29.5 A5.5 5.5 0 1 0 24 18.5 Z`;
}

/** Signs as strokes in a 48 × 48 box. */
const STROKES = {
  check: 'M11 25 L20.5 34.5 L37 14.5',
  cross: 'M14.5 14.5 L33.5 33.5 M33.5 14.5 L14.5 33.5',
  plus: 'M24 12.5 V35.5 M12.5 24 H35.5',
  minus: 'M12.5 24 H35.5',
  left: 'M29 11 L16 24 L29 37',
  right: 'M19 11 L32 24 L19 37',
  up: 'M11 30 L24 17 L37 30',
  down: 'M11 18 L24 31 L37 18',
  choose: 'M14 19 L24 9.5 L34 19 M14 29 L24 38.5 L34 29',
  first: 'M24 13 L13 24 L24 35 M36 13 L25 24 L36 35',
  last: 'M12 13 L23 24 L12 35 M24 13 L35 24 L24 35',
  back: 'M21 12 L10.5 22.5 L21 33 M12 22.5 H29 Q38 22.5 38 31 V35',
  help: 'M17 18.5 Q17 11.5 24.2 11.5 Q31 11.5 31 17.8 Q31 21.5 27.2 23.6 Q24 25.5 24 29 M24 36.4 V36.5',
  info: 'M24 22.5 V36 M24 12.4 V12.5',
  setting: gear(8),
  refresh: 'M36.5 25 A12.5 12.5 0 1 1 32 14.4 M33.5 6.5 V15.2 H24.8',
  search: 'M21 11 A10 10 0 1 0 21 31 A10 10 0 1 0 21 11 Z M28.5 28.5 L37.5 37.5',
  edit: 'M11 37 L13 29 L30.5 11.5 L36.5 17.5 L19 35 Z M26.5 15.5 L32.5 21.5',
  copy: 'M18 18 H36 V37 H18 Z M13 30 H11.5 V11 H30 V12.5',
  filter: 'M10.5 12 H37.5 L27 25 V34.5 L21 37.5 V25 Z',
  clock: 'M24 10 A14 14 0 1 0 24 38 A14 14 0 1 0 24 10 Z M24 17 V24.5 L29 27.5',
  play: 'M17 12 L35 24 L17 36 Z',
  pause: 'M17.5 13 V35 M30.5 13 V35',
  skip: 'M13 13 L28 24 L13 35 Z M35 13 V35',
  bin: 'M12.5 16 H35.5 M19.5 15 V11 H28.5 V15 M16 16.5 L18 37 H30 L32 16.5 M24 22.5 V31',
  speed: 'M11 13.5 L23 24 L11 34.5 Z M25 13.5 L37 24 L25 34.5 Z',
};

export type SignName = keyof typeof STROKES;

/**
 * These are filled as well as stroked. Other closed outlines, such as `copy` and `search`, are
 * given no fill.
 */
const SOLID = new Set<SignName>(['play', 'skip', 'speed', 'filter']);

/** A sign as SVG elements in a 48 × 48 box. */
export function signBody(name: SignName, colour: string, width = 5.6): string {
  // The gear's shape lies in its outline; a thick stroke would drown it.
  if (name === 'setting')
    return path(STROKES[name], { fill: colour, stroke: colour, width: width - 4.6, more: 'fill-rule="evenodd"' });
  const look: Look = { stroke: colour, width, ...(SOLID.has(name) && { fill: colour }) };
  return path(STROKES[name], look);
}

/** A sign by itself: ink on light plates, or light with a dark edge when `edge` is given. */
export function sign(name: SignName, size = 48, colour = INK, edge?: string): Drawing {
  // The edge is the same sign, wider and underneath: 13 below 6.6 lets 3.2 show on either side,
  // before scaling.
  const under = edge ? signBody(name, edge, 13) : '';
  const body = `<g transform="scale(${size / 48})">${under}${signBody(name, colour, edge ? 6.6 : 5.6)}</g>`;
  return drawing(size, size, body);
}

/** A round button with a white sign. */
export function signButton(name: SignName, colour: ToneName, size = 72): Drawing {
  const zoom = (size / 72) * 1.04;
  const middle = size / 2;
  // Read from the right: the sign's middle goes to the origin, is scaled there, then moves to the
  // button's middle, raised by 5% of the size. For size 72 and `y` 0 its height is 32.4, not 36.
  const place = (y: number) => `translate(${middle} ${middle - size * 0.05 + y}) scale(${zoom}) translate(-24 -24)`;
  // The sign in the outline tone comes first, 2 units lower and slightly thicker, so that it shows
  // below the white one.
  return drawing(
    size,
    size,
    nest(size, size, size / 2, buttonLayers(colour, size * 0.08)) +
      `<g transform="${place(2)}">${signBody(name, TONES[colour].outline, 8)}</g>` +
      `<g transform="${place(0)}">${signBody(name, '#ffffff', 7)}</g>`,
  );
}

const STAR = 'M24 4 L30 17.2 L44.2 18.9 L33.7 28.6 L36.5 42.7 L24 35.7 L11.5 42.7 L14.3 28.6 L3.8 18.9 L18 17.2 Z';

export function star(size: number, colour: ToneName): Drawing {
  const { light, base, outline } = TONES[colour];
  const body =
    path(STAR, { fill: base, stroke: outline, width: 4 }) +
    path('M24 8 L28.5 19.5 L24 24 L19.5 19.5 Z M24 24 L40 20 L32.5 27.5 Z', { fill: light, opacity: 0.8 });
  return drawing(size, size, `<g transform="scale(${size / 48})">${body}</g>`);
}

/** A box or a ring to tick; a green tick over its edge when it is on. */
export function checkbox(isRound: boolean, isOn: boolean): Drawing {
  const size = isRound ? 48 : 52;
  const box = nest(size, size, isRound ? size / 2 : 14, [
    { inset: 2, fill: '#9a6b3c' },
    { inset: 5, fill: '#d8bd90' },
    { inset: 5, top: 2.5, fill: '#fffaf0' },
  ]);
  const dot = nest(size, size, size / 2, [
    { inset: 12, fill: TONES.green.dark },
    { inset: 13, fill: linear([TONES.green.light, TONES.green.base]) },
  ]);
  if (!isOn) return drawing(size, size, box);
  // A ring gets the dot, a square box the tick.
  return drawing(size, size, box + (isRound ? dot : tick('translate(1 -3) scale(1.08)')));
}

/** A green tick with a white edge. */
export function tick(transform = 'scale(1)'): string {
  const { base, outline } = TONES.green;
  // Widest first: 14, 11 and 6.5 leave 1.5 of outline and 2.25 of white on either side of the
  // green.
  const strokes = [signBody('check', outline, 14), signBody('check', '#ffffff', 11), signBody('check', base, 6.5)];
  return `<g transform="${transform}">${strokes.join('')}</g>`;
}

/** The ground of a switch; its knob lies over it. */
export function switchTrack(isOn: boolean): Drawing {
  const [top, bottom] = isOn ? [TONES.green.dark, TONES.green.base] : ['#8f8577', '#b3a999'];
  // The radius is half the height, which makes the ends round. The colour changes within the first
  // 40% and stays even after that.
  const body = nest(96, 52, 26, [
    { inset: 1, fill: isOn ? TONES.green.outline : '#6b6255' },
    { inset: 3.5, fill: linear([top, [bottom, 0.4], bottom]) },
  ]);
  return drawing(96, 52, body);
}

/** An arrow that stands for more or less. */
export function trend(direction: 'up' | 'down'): Drawing {
  const { light, base, outline } = TONES[direction === 'up' ? 'green' : 'red'];
  const arrow = 'M16 3 L29 17 H21.5 V32 H10.5 V17 H3 Z';
  // Half a turn about the picture's middle points the arrow down. The gradient turns with it, so
  // its colours are swapped below to keep the light one on top.
  const turn = direction === 'up' ? '' : ' transform="rotate(180 16 18)"';
  const body = path(arrow, {
    fill: linear(direction === 'up' ? [light, base] : [base, light]),
    stroke: outline,
    width: 2.6,
  });
  return drawing(32, 36, `<g${turn}>${body}</g>`);
}

export function padlock(): Drawing {
  // The order matters: the wide bow, a narrower one that leaves 2.2 of it on either side, then the
  // body from y 23, which covers the bow's ends at 26, and the keyhole last.
  const body = [
    path('M14 26 V17 Q14 7 24 7 Q34 7 34 17 V26', { stroke: '#5d5348', width: 9 }),
    path('M14 26 V17 Q14 7 24 7 Q34 7 34 17 V26', { stroke: '#cfc8bd', width: 4.6 }),
    `<g transform="translate(5 23)">${nest(38, 31, 8, [
      { inset: 0, fill: TONES.gold.outline },
      { inset: 2.4, fill: linear([TONES.gold.light, TONES.gold.base, TONES.gold.dark]) },
    ])}</g>`,
    path('M24 34 V42', { stroke: '#6e430d', width: 5.6 }),
  ];
  return drawing(48, 56, body.join(''));
}

/** The seal over what was received already. */
export function doneStamp(): Drawing {
  const { base, outline } = TONES.green;
  const ring = (inset: number, width: number, stroke: string) => nest(112, 112, 56, [{ inset, stroke, width }]);
  // The white ring goes under the green one at the same inset and is 5 wider, which gives the
  // edge. The tick's box grows from 48 to 84 and, moved by 14, sits in the middle of 112.
  const body = ring(8, 13, '#ffffff') + ring(8, 8, base) + ring(17, 2, outline) + tick('translate(14 14) scale(1.75)');
  return drawing(112, 112, `<g transform="rotate(-10 56 56)">${body}</g>`);
}

/** A big golden arrow that turns pages. */
export function pageArrow(direction: 'left' | 'right' | 'up' | 'down'): Drawing {
  const { light, base, dark, outline } = TONES.gold;
  const shape = 'M36 8 L14 36 L36 64 L46 58 Q50 54 46 49 L36 36 L46 23 Q50 18 46 14 Z';
  // The shape itself points left; the angles turn it clockwise.
  const angle = { left: 0, up: 90, right: 180, down: 270 }[direction];
  const across = angle % 180 === 0;
  const [width, height] = across ? [56, 72] : [72, 56];
  // Light falls from above whichever way the arrow points.
  const colours = { left: [light, base, dark], right: [dark, base, light], up: [light, base], down: [base, light] }[
    direction
  ];
  // The gradient turns with the arrow, so for up and down it has to run across the shape. The
  // shape's left side ends on top for `up` and at the bottom for `down`, hence their opposite
  // colour orders.
  const fill = linear(colours, !across);
  const arrow =
    path(shape, { fill, stroke: outline, width: 5 }) + path(shape, { stroke: '#fff4cf', width: 1.4, opacity: 0.8 });
  // The shape's middle, about (30, 36), is the point it turns on and comes to the picture's
  // middle.
  return drawing(
    width,
    height,
    `<g transform="translate(${width / 2} ${height / 2}) rotate(${angle}) translate(-30 -36)">${arrow}</g>`,
  );
}
