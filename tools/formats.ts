import type { Canvas } from '@napi-rs/canvas';
import { toFlac } from './sounds/flac';

/** A file's bytes and its ending. */
export type Content = [bytes: Buffer | string, ending: string];

/** How the files of asset bundles are written for the places that read them. */
export interface Formats {
  /** Where this is written: a change there makes all bundles new. */
  tool: string;
  /** A page of an atlas; a mask holds its transparency when the picture itself can't. */
  page(canvas: Canvas): Promise<{ file: Content; mask?: Content }>;
  document(text: string): Content;
  /** A synthesised sound, as samples from -1 to 1. */
  sound: { ending: string; encode(samples: Float32Array, sampleRate: number): Buffer };
  /** Endings of recordings that can be played. */
  recordings: readonly string[];
  /** Ending of binary skeletons. */
  skeleton: string;
}

const PICTURE_QUALITY = 92;

/** Browsers and the native apps. */
export const PAGE_FORMATS: Formats = {
  tool: 'formats.ts',
  page: async (canvas) => ({ file: [await canvas.encode('webp', PICTURE_QUALITY), 'webp'] }),
  document: (text) => [text, 'json'],
  sound: { ending: 'flac', encode: toFlac },
  recordings: ['mp3', 'ogg', 'wav'],
  skeleton: 'skel',
};
