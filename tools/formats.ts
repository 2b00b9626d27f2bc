import type { Canvas } from '@napi-rs/canvas';

/** A file's bytes and its ending. */
export type Content = [bytes: Buffer | string, ending: string];

/** How the files of asset bundles are written for the places that read them. */
export interface Formats {
  /** Where this is written: a change there makes all bundles new. */
  tool: string;
  /** A page of an atlas; a mask holds its transparency when the picture itself can't. */
  page(canvas: Canvas): Promise<{ file: Content; mask?: Content }>;
  document(text: string): Content;
  /** Seconds that music goes on for beyond its loop, where the player repeats a part of a file; else 0. */
  loopMargin: number;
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
  document: (text) => [toAscii(text), 'json'],
  loopMargin: 0.2,
  recordings: ['mp3', 'ogg', 'wav'],
  skeleton: 'skel',
};

/** The same document without letters beyond ASCII: browsers read it in half the time. */
function toAscii(json: string) {
  return json.replace(/[^\0-\x7f]/g, (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`);
}
