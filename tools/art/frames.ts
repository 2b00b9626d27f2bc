import { type Drawing, drawing } from './drawing';
import { type Definition, type Look, linear, path, radial, rect } from './svg';
import { CREAM, TONES, type ToneName, WOOD } from './tones';

/** One rounded rectangle of a frame: how far it stays inside the frame, and its look. */
export interface Layer extends Look {
  inset: number;
  /** Further distance from the top and the bottom edge. */
  top?: number;
  bottom?: number;
}

/** Rounded rectangles inside each other, the outermost first. Their corners share one centre. */
export function nest(width: number, height: number, radius: number, layers: Layer[]): string {
  return layers
    .map(({ inset, top = 0, bottom = 0, ...look }) => {
      const corner = Math.max(0, radius - inset);
      return rect(inset, inset + top, width - 2 * inset, height - 2 * inset - top - bottom, corner, look);
    })
    .join('');
}

/** Light that falls on the upper edge of a thing and fades downwards. */
function gleam(colour = '#ffffff', strength = 0.9): Definition {
  return linear([
    [colour, 0, strength],
    [colour, 0.5, strength * 0.1],
    [colour, 1, 0],
  ]);
}

/** The wooden edge that all panels share, `thick` units wide. */
function wood(thick: number): Layer[] {
  return [
    { inset: 0, fill: WOOD.outline },
    { inset: 2, fill: linear([WOOD.light, WOOD.base, WOOD.dark]) },
    { inset: 3, stroke: gleam('#ffe9c4', 0.85), width: 1.6 },
    { inset: thick - 1.5, fill: WOOD.inner },
  ];
}

/** A cream panel with a wooden edge. */
export function panel(size: number, radius: number, thick: number): Drawing {
  const body = nest(size, size, radius, [
    ...wood(thick),
    { inset: thick, fill: linear([CREAM.light, CREAM.base]) },
    { inset: thick + 1.2, stroke: linear(['#ffffff', '#fff6e0', CREAM.shade]), width: 2.4 },
  ]);
  return drawing(size, size, body, { sliced: radius + 12 });
}

/** A field let into a panel: its upper edge lies in shade. */
export function well(size: number, radius: number, fill: string, shade: string): Drawing {
  const body = nest(size, size, radius, [
    { inset: 0, fill: linear([shade, [shade, 0.5, 0.5], ['#ffffff', 1, 0.95]]) },
    { inset: 1.5, fill: shade },
    { inset: 1.5, top: 2, fill },
  ]);
  return drawing(size, size, body, { sliced: radius + 4 });
}

interface CardLook {
  edge: string;
  top: string;
  bottom: string;
  /** Width of the edge. */
  thick?: number;
}

/** A light plate that lies on a panel, with a small shadow below. */
export function card(size: number, radius: number, { edge, top, bottom, thick = 2 }: CardLook): Drawing {
  const body = nest(size, size, radius, [
    { inset: 0, top: 2, fill: '#7a5127', opacity: 0.26 },
    { inset: 0, bottom: 3, fill: edge },
    { inset: thick, bottom: 3, fill: linear([top, bottom]) },
    { inset: thick + 1, bottom: 3, stroke: gleam(), width: 2 },
  ]);
  return drawing(size, size, body, { sliced: radius + 4 });
}

/** A button: a coloured key with a lip below and light on its upper edge. */
export function button(width: number, height: number, radius: number, colour: ToneName, lip = 7): Drawing {
  const body = nest(width, height, radius, buttonLayers(colour, lip));
  const side = radius + 4;
  return drawing(width, height, body, { sliced: [side, side + lip, side, side] });
}

export function buttonLayers(colour: ToneName, lip: number): Layer[] {
  const { light, base, dark, outline } = TONES[colour];
  return [
    { inset: 0, top: 3, fill: '#3b2412', opacity: 0.25 },
    { inset: 0, bottom: 2, fill: outline },
    { inset: 2.5, bottom: 2, fill: dark },
    { inset: 2.5, bottom: lip + 2, fill: linear([light, [base, 0.6], base]) },
    {
      inset: 4,
      bottom: lip + 2,
      stroke: linear([
        ['#ffffff', 0, 0.9],
        ['#ffffff', 0.4, 0.12],
        ['#ffffff', 1, 0.2],
      ]),
      width: 2.6,
    },
  ];
}

/**
 * A pill with a white edge, for levels and counts. Like all round-ended pictures it is cut through the middle, so that it
 * keeps its shape when it is shown smaller.
 */
export function pill(width: number, height: number, colour: ToneName): Drawing {
  const { light, base, outline } = TONES[colour];
  const radius = height / 2;
  const body = nest(width, height, radius, [
    { inset: 0, fill: outline, opacity: 0.6 },
    { inset: 1.2, fill: '#ffffff' },
    { inset: 4, fill: linear([light, [base, 0.5], base]) },
  ]);
  return drawing(width, height, body, { sliced: radius });
}

/** A title ribbon: a band in front, its ends folded behind it. */
export function ribbon(colour: ToneName): Drawing {
  const { light, base, dark, outline } = TONES[colour];
  const end = 'M2 22 H52 V80 H2 L16 51 Z';
  const fold = 'M30 66 H52 V80 Z';
  const side = [
    path(end, { fill: linear([base, dark]), stroke: outline, width: 3 }),
    path(fold, { fill: outline }),
  ].join('');
  const body = [
    side,
    `<g transform="translate(240 0) scale(-1 1)">${side}</g>`,
    `<g transform="translate(28 2)">${nest(184, 66, 16, [
      { inset: 0, fill: outline },
      { inset: 3, fill: dark },
      { inset: 3, bottom: 4, fill: linear([light, [base, 0.4], base]) },
      { inset: 8, bottom: 3, stroke: '#ffe3a0', width: 1.8, opacity: 0.75 },
    ])}</g>`,
  ].join('');
  return drawing(240, 84, body, { sliced: [30, 30, 70, 70] });
}

/** A flag that starts at the left edge of what it marks and ends in a notch. */
export function flag(colour: ToneName): Drawing {
  const { light, base, outline } = TONES[colour];
  const body = path('M5 2 H69 L59 19 L69 36 H5 Q2 36 2 33 V5 Q2 2 5 2 Z', {
    fill: linear([light, [base, 0.5], base]),
    stroke: outline,
    width: 2.4,
  });
  return drawing(72, 40, body + path('M6 5 H62', { stroke: '#ffffff', width: 2, opacity: 0.6 }), {
    sliced: [18, 18, 20, 30],
  });
}

/** A tab that stands on a page. The chosen one has the page's colour and no edge below. */
export function tab(chosen: boolean): Drawing {
  const tall = 120;
  const layers: Layer[] = chosen
    ? [...wood(8), { inset: 8, fill: CREAM.light }, { inset: 9.2, stroke: '#ffffff', width: 2.4 }]
    : [
        { inset: 0, top: 8, fill: WOOD.outline },
        { inset: 2, top: 8, fill: linear(['#cf9b62', '#a97341', '#a97341']) },
        { inset: 3.5, top: 8, stroke: gleam('#ffe9c4', 0.7), width: 2 },
      ];
  return drawing(120, 72, nest(120, tall, 26, layers), { sliced: [38, 20, 36, 36] });
}

/** The trough of a progress bar. */
export function trough(width: number, height: number): Drawing {
  const radius = height / 2;
  const body = nest(width, height, radius, [
    { inset: 0, fill: linear(['#8c6a44', '#d9bd8e']) },
    { inset: 1.5, fill: linear(['#8f6f4b', '#a98a62']) },
  ]);
  return drawing(width, height, body, { sliced: radius });
}

/** The fill of a progress bar. */
export function fill(width: number, height: number, colour: ToneName): Drawing {
  const { light, base, dark } = TONES[colour];
  const radius = height / 2;
  const body = nest(width, height, radius, [
    { inset: 0, fill: dark },
    { inset: 0, bottom: height * 0.1, fill: linear([light, [base, 0.55], base]) },
    { inset: height * 0.17, bottom: height * 0.42, fill: '#ffffff', opacity: 0.35 },
  ]);
  return drawing(width, height, body, { sliced: radius });
}

export interface SlotLook {
  /** Middle, body and rim of the frame's colour. */
  glow: string;
  base: string;
  dark: string;
  /** The light edge; golden for the rarest. */
  edge?: [string, string];
  /** Small stones on the corners. */
  stones?: string;
}

/** The square behind an item. */
export function slot({ glow, base, dark, edge = ['#ffffff', '#f3e9d6'], stones }: SlotLook): Drawing {
  const size = 112;
  const frame = nest(size, size, 22, [
    { inset: 0, fill: dark },
    { inset: 2, fill: linear(edge) },
    { inset: 6, fill: dark },
    { inset: 7, fill: radial([glow, [base, 0.72], [dark, 1.35]], 0.5, 0.42, 0.78) },
    {
      inset: 8.5,
      stroke: linear([
        ['#ffffff', 0, 0.7],
        ['#ffffff', 0.35, 0.05],
        ['#ffffff', 1, 0.12],
      ]),
      width: 2.4,
    },
  ]);
  const corners = [11, 101].flatMap((x) => [11, 101].map((y) => (stones ? stone(x, y, stones) : '')));
  return drawing(size, size, frame + corners.join(''), { sliced: 30 });
}

function stone(x: number, y: number, colour: string): string {
  const shape = `M${x} ${y - 8} L${x + 8} ${y} L${x} ${y + 8} L${x - 8} ${y} Z`;
  const shine = `M${x} ${y - 5} L${x + 5} ${y} L${x - 5} ${y} Z`;
  return path(shape, { fill: colour, stroke: '#fff3c9', width: 2 }) + path(shine, { fill: '#ffffff', opacity: 0.55 });
}

/** An empty place for an item. */
export function emptySlot(content = ''): Drawing {
  const frame = nest(112, 112, 22, [
    { inset: 0, fill: '#a9844f' },
    { inset: 2, fill: linear(['#f6e7c6', '#e6d0a3']) },
    { inset: 6, fill: '#b4925f' },
    { inset: 6, top: 2, fill: linear(['#d3b888', '#dfc79c']) },
  ]);
  return drawing(112, 112, frame + content, { sliced: 30 });
}

/** The golden ring around what is chosen; it reaches over the edge of a slot. */
export function choiceRing(): Drawing {
  const body = nest(128, 128, 30, [
    { inset: 4, stroke: '#ffd24a', width: 7, opacity: 0.35 },
    { inset: 5, stroke: '#a35c08', width: 7 },
    { inset: 5, stroke: linear(['#fff3b0', '#ffc62e', '#f39a17']), width: 4.4 },
  ]);
  return drawing(128, 128, body, { sliced: 36 });
}
