import { type Drawing, drawing, SOFT } from './drawing';
import { type Definition, filter, group } from './svg';

interface EmojiOptions {
  /** Side of the square picture in units; 96 when left out. */
  size?: number;
  mirror?: boolean;
  /** Degrees, clockwise. */
  angle?: number;
  /** Part of the square that the emoji fills; 1 when left out. */
  fill?: number;
  /** Turns the colours round the colour wheel, by degrees. */
  hue?: number;
  /** 0 makes it grey, 1 leaves it. */
  saturation?: number;
  /** Colours everything alike, keeping light and shade. */
  tint?: string;
  /** Only its outline, filled with this colour. */
  silhouette?: string;
  scale?: number;
}

/** An emoji of the Fluent set as a picture. */
export function emoji(name: string, options: EmojiOptions = {}): Drawing {
  const { size = 96, mirror, angle = 0, fill = 1, scale = SOFT } = options;
  const zoom = (size / 32) * fill;
  const transform = `translate(${size / 2} ${size / 2}) rotate(${angle}) scale(${mirror ? -zoom : zoom} ${zoom}) translate(-16 -16)`;
  return drawing(size, size, group(recolour(`{{${name}}}`, options), { transform }), { scale });
}

function recolour(content: string, { hue, saturation, tint, silhouette }: EmojiOptions): string {
  let result = content;
  if (saturation !== undefined) result = group(result, { filter: matrix('saturate', saturation) });
  if (hue) result = group(result, { filter: matrix('hueRotate', hue) });
  if (tint) result = group(result, { filter: tinted(tint) });
  if (silhouette) result = group(result, { filter: filled(silhouette) });
  return result;
}

const matrix = (type: string, value: number) => filter(`<feColorMatrix type="${type}" values="${value}"/>`);

const filled = (colour: string): Definition =>
  filter(`<feFlood flood-color="${colour}"/><feComposite in2="SourceAlpha" operator="in"/>`);

/** Grey first, then a ramp from a dark shade over the colour to nearly white. */
function tinted(colour: string): Definition {
  const channels = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16) / 255);
  const ramp = channels.map((c) =>
    [c * 0.25, c * 0.8, c + (1 - c) * 0.35, c + (1 - c) * 0.9].map((v) => v.toFixed(3)).join(' '),
  );
  return filter(
    `<feColorMatrix type="saturate" values="0"/><feComponentTransfer>${['R', 'G', 'B']
      .map((channel, i) => `<feFunc${channel} type="table" tableValues="${ramp[i]}"/>`)
      .join('')}</feComponentTransfer>`,
  );
}
