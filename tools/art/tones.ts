/** One colour in the light of the game: it falls from above, and outlines are dark shades of the colour itself. */
interface Tone {
  light: string;
  base: string;
  dark: string;
  outline: string;
}

const tone = (light: string, base: string, dark: string, outline: string): Tone => ({ light, base, dark, outline });

export const TONES = {
  gold: tone('#ffe487', '#ffc02e', '#e6951a', '#a2600f'),
  green: tone('#97df63', '#56bb45', '#3a9a35', '#286d28'),
  blue: tone('#83ccff', '#3d97ea', '#2a74c6', '#1c5294'),
  red: tone('#ff9479', '#e9513f', '#c4382d', '#8c231f'),
  purple: tone('#cfa5f7', '#9c63dd', '#7b46ba', '#542e87'),
  grey: tone('#e0dbd2', '#b9b2a7', '#938b80', '#6b645a'),
} satisfies Record<string, Tone>;

export type ToneName = keyof typeof TONES;

/** What panels are made of. */
export const WOOD = { outline: '#754522', light: '#d9a468', base: '#b57c46', dark: '#94602f', inner: '#7d4d29' };
export const CREAM = { light: '#fffaec', base: '#fcf0d6', shade: '#ecd9b2', deep: '#d3b98a' };
export const INK = '#4a2c17';

/** A colour brought nearer to white (above 0) or to a warm black (below 0). */
export function shade(colour: string, amount: number): string {
  const target = amount > 0 ? [255, 255, 255] : [40, 16, 40];
  const part = Math.abs(amount);
  const channels = [1, 3, 5].map((at, i) => {
    const value = Number.parseInt(colour.slice(at, at + 2), 16);
    return Math.round(value + (target[i] - value) * part)
      .toString(16)
      .padStart(2, '0');
  });
  return `#${channels.join('')}`;
}
