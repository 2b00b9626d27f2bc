import type { Particles } from '../../../engine';

/** What the show is painted on, and how much light falls on the village. */
export interface Canvas {
  /** Behind the roofs. */
  readonly sky: Particles;
  /** Things before them, and light before those. */
  readonly street: Particles;
  readonly streetLight: Particles;
  /** Lights up the roofs for this frame. */
  shine(color: number, strength: number): void;
  play(sound: Sound): void;
}

export type Sound = 'lihua_fire' | 'lihua_boom' | 'bianpao_boom';

/** Pictures of the lights, in the order in which the layout lists them. */
export enum Light {
  /** A bright head with a tail to its left. */
  Comet,
  Glow,
  Star,
  /** The roofs, white where light falls on them. */
  Roofs,
}

export enum Thing {
  Cracker,
  Paper,
  Smoke,
}

/** One rocket, or one string of firecrackers. */
export interface Piece {
  /** Draws how it looks after so many seconds. False: it is over. */
  draw(canvas: Canvas, seconds: number): boolean;
}

/** Where a piece has its place among the others. */
export interface Setting {
  /** Nothing else is set off with it. */
  isAlone: boolean;
  /** From -1, the left edge, to 1. */
  side: number;
}

/** Between two numbers. */
export const between = (low: number, high: number) => low + Math.random() * (high - low);
export const pick = <T>(list: readonly T[]) => list[Math.floor(Math.random() * list.length)];

/** One colour on its way to another. */
export function blend(from: number, to: number, part: number) {
  const channel = (shift: number) => {
    const start = (from >> shift) & 255;
    return Math.round(start + (((to >> shift) & 255) - start) * part) << shift;
  };
  return channel(16) | channel(8) | channel(0);
}
