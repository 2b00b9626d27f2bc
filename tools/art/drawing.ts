/** Top, bottom, left, right: the parts of a picture that keep their size when it is stretched. */
export type Borders = [top: number, bottom: number, left: number, right: number];

/** A picture described in SVG. All lengths are design units. */
export interface Drawing {
  width: number;
  height: number;
  /** SVG elements; `{{name}}` stands for the emoji of that name, drawn in a 32 × 32 box. */
  body: string;
  /** Pixels drawn for one design unit. A phone shows 1.4 to 1.9 of them. */
  scale: number;
  sliced?: Borders;
}

interface DrawingOptions {
  scale?: number;
  sliced?: Borders | number;
}

/** Frames and signs: their edges stay sharp on the best screens. */
export const SHARP = 2;
/** Figures and icons: they are soft by nature. */
export const SOFT = 1.5;

export function drawing(width: number, height: number, body: string, options: DrawingOptions = {}): Drawing {
  const { scale = SHARP, sliced } = options;
  const borders: Borders | undefined = typeof sliced === 'number' ? [sliced, sliced, sliced, sliced] : sliced;
  return { width, height, body, scale, ...(borders && { sliced: borders }) };
}

/** A drawing of the given size with other drawings in it, the first one lowest. */
export function compose(width: number, height: number, parts: string[], options?: DrawingOptions): Drawing {
  return drawing(width, height, parts.join(''), { scale: SOFT, ...options });
}

export interface Placement {
  /** Middle of the part; the middle of the whole when left out. */
  x: number;
  y: number;
  scale?: number;
  /** Degrees, clockwise. */
  angle?: number;
  mirror?: boolean;
  opacity?: number;
}

/** A drawing as a part of another one. */
export function place(part: Drawing, { x, y, scale = 1, angle = 0, mirror, opacity = 1 }: Placement): string {
  const turn = angle ? ` rotate(${angle})` : '';
  const move = `translate(${x} ${y})${turn} scale(${mirror ? -scale : scale} ${scale})`;
  const fade = opacity < 1 ? ` opacity="${opacity}"` : '';
  return `<g transform="${move} translate(${-part.width / 2} ${-part.height / 2})"${fade}>${part.body}</g>`;
}
