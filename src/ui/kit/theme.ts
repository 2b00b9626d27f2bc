/** The measures and colours of the look. Change it here, not in a panel. */

/** Distances between things: gaps, paddings, margins. */
export type Space = 0 | 4 | 8 | 12 | 16 | 24 | 32 | 48 | 64;

/** Text sizes: 22 for notes, 26 for running text, 30 for names, 34 for buttons, 40 for titles, above that for what is celebrated. */
export type TextSize = 22 | 24 | 26 | 28 | 30 | 32 | 34 | 36 | 40 | 48 | 60 | 80;

export const SCREEN = { width: 750, height: 1300 };

export const text = {
  /** Smallest size that reads on a phone in the sun. */
  smallest: 22,
  note: 24,
  body: 26,
  name: 30,
  button: 34,
  title: 40,
  /** Width of the outline for one unit of size, and its least. */
  outline: 0.13,
  outlineLeast: 4,
} as const;

export const touch = {
  /** A finger needs this much. */
  smallest: 80,
} as const;

export const colors = {
  /** On cream and tan. */
  text: '#5b3a1e',
  soft: '#86603a',
  title: '#7a3b12',
  good: '#2f7d1f',
  bad: '#c8321f',
  info: '#1f62a8',
  /** On dark and coloured ground, with an outline. */
  white: '#ffffff',
  cream: '#fff3d6',
  gold: '#ffe28a',
  light: '#ffedc8',
  /** Around light text. */
  outline: '#4a2a14',
  outlineRed: '#7d1a12',
  outlineGold: '#8a4c08',
  outlineGreen: '#1f5a17',
  outlineBlue: '#17447a',
  outlineGrey: '#4d4a48',
  /** Grounds and covers. */
  shade: '#2b1a10',
  line: '#d9bd8c',
} as const;

export type Color = keyof typeof colors | `#${string}`;

export function colorOf(color: Color): string {
  return color.startsWith('#') ? color : colors[color as keyof typeof colors];
}
