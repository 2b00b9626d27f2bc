import { createHash } from 'node:crypto';

/** Colour stops from the first to the last: a colour, or a colour with its place (0 to 1) and opacity. */
export type Stops = (string | [color: string, at: number, opacity?: number])[];

/**
 * A definition and the reference to it. The name follows from the content, so that equal definitions may stand in one
 * picture more than once.
 */
export interface Definition {
  defs: string;
  url: string;
}

function define(element: string, attributes: string, content: string): Definition {
  const id = `d${createHash('sha1')
    .update(element + attributes + content)
    .digest('hex')
    .slice(0, 10)}`;
  return { defs: `<defs><${element} id="${id}" ${attributes}>${content}</${element}></defs>`, url: `url(#${id})` };
}

function stopElements(stops: Stops): string {
  return stops
    .map((stop, i) => {
      const [color, at = i / Math.max(1, stops.length - 1), opacity = 1] = typeof stop === 'string' ? [stop] : stop;
      return `<stop offset="${at}" stop-color="${color}"${opacity < 1 ? ` stop-opacity="${opacity}"` : ''}/>`;
    })
    .join('');
}

/** From top to bottom, or to the right when `across` is set. */
export function linear(stops: Stops, across = false): Definition {
  return define(
    'linearGradient',
    across ? 'x1="0" y1="0" x2="1" y2="0"' : 'x1="0" y1="0" x2="0" y2="1"',
    stopElements(stops),
  );
}

/** From the middle outwards; places are fractions of the filled shape's box. */
export function radial(stops: Stops, cx = 0.5, cy = 0.5, r = 0.5): Definition {
  return define('radialGradient', `cx="${cx}" cy="${cy}" r="${r}"`, stopElements(stops));
}

export function blur(deviation: number): Definition {
  return define(
    'filter',
    'x="-50%" y="-50%" width="200%" height="200%"',
    `<feGaussianBlur stdDeviation="${deviation}"/>`,
  );
}

/** A filter of the given primitives, with room around the shape. */
export function filter(primitives: string): Definition {
  return define(
    'filter',
    'x="-30%" y="-30%" width="160%" height="160%" color-interpolation-filters="sRGB"',
    primitives,
  );
}

export function clip(shape: string): Definition {
  return define('clipPath', '', shape);
}

/** Turns a fill (a colour or a definition) into its attribute, with the definition in front of the element. */
function paint(fill: string | Definition): { defs: string; value: string } {
  return typeof fill === 'string' ? { defs: '', value: fill } : { defs: fill.defs, value: fill.url };
}

export interface Look {
  fill?: string | Definition;
  stroke?: string | Definition;
  width?: number;
  opacity?: number;
  filter?: Definition;
  /** Further attributes, written as they stand. */
  more?: string;
}

function element(name: string, attributes: string, look: Look): string {
  const fill = paint(look.fill ?? 'none');
  const stroke = look.stroke ? paint(look.stroke) : undefined;
  return [
    fill.defs,
    stroke?.defs ?? '',
    look.filter?.defs ?? '',
    `<${name} ${attributes} fill="${fill.value}"`,
    stroke
      ? ` stroke="${stroke.value}" stroke-width="${look.width ?? 1}" stroke-linejoin="round" stroke-linecap="round"`
      : '',
    look.opacity === undefined ? '' : ` opacity="${look.opacity}"`,
    look.filter ? ` filter="${look.filter.url}"` : '',
    look.more ? ` ${look.more}` : '',
    '/>',
  ].join('');
}

export function rect(x: number, y: number, width: number, height: number, radius: number, look: Look): string {
  return element('rect', `x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}"`, look);
}

export function circle(cx: number, cy: number, r: number, look: Look): string {
  return element('circle', `cx="${cx}" cy="${cy}" r="${r}"`, look);
}

export function ellipse(cx: number, cy: number, rx: number, ry: number, look: Look): string {
  return element('ellipse', `cx="${cx}" cy="${cy}" rx="${rx}" ry="${ry}"`, look);
}

export function path(d: string, look: Look): string {
  return element('path', `d="${d}"`, look);
}

/** Elements moved, turned or filtered together. */
export function group(
  content: string,
  options: { transform?: string; opacity?: number; filter?: Definition; clip?: Definition },
): string {
  const { transform, opacity, filter, clip } = options;
  return [
    filter?.defs ?? '',
    clip?.defs ?? '',
    '<g',
    transform ? ` transform="${transform}"` : '',
    opacity === undefined ? '' : ` opacity="${opacity}"`,
    filter ? ` filter="${filter.url}"` : '',
    clip ? ` clip-path="${clip.url}"` : '',
    `>${content}</g>`,
  ].join('');
}
