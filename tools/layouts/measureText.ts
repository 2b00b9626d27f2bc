import { join } from 'node:path';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import { LINE_HEIGHT, WEIGHTS } from '../../src/engine/fonts';
import { ROOT } from '../cache';

const PROBE = 100;

const context = createCanvas(1, 1).getContext('2d');
for (const weight of Object.values(WEIGHTS)) {
  const file = join(ROOT, `node_modules/@fontsource/nunito/files/nunito-latin-${weight}-normal.woff2`);
  GlobalFonts.registerFromPath(file, `Layout ${weight}`);
}

/** The client's face for digits and Latin letters. */
export const faceOf = (bold: boolean) => `Layout ${bold ? WEIGHTS.bold : WEIGHTS.normal}`;

const advances = new Map<string, number>();

/** Width of one line for a size of 1: letters as in the bundled face, everything else a full square, on every machine. */
export function lineWidth(text: string, bold: boolean): number {
  let width = 0;
  for (const sign of text) width += advance(sign, bold);
  return width;
}

function advance(sign: string, bold: boolean): number {
  const isLatin = sign >= ' ' && sign <= 'ÿ';
  if (!isLatin) return 1;
  const key = bold ? sign : `${sign} thin`;
  let width = advances.get(key);
  if (width === undefined) {
    context.font = `${PROBE}px "${faceOf(bold)}"`;
    width = context.measureText(sign).width / PROBE;
    advances.set(key, width);
  }
  return width;
}

export interface TextStyle {
  size: number;
  bold: boolean;
}

/** The lines of a text that breaks where it reaches `room`; words of Latin letters stay whole. */
export function breakText(text: string, { size, bold }: TextStyle, room = Number.POSITIVE_INFINITY): string[] {
  return text.split('\n').flatMap((paragraph) => {
    const lines = [''];
    let width = 0;
    for (const word of paragraph.match(/[!-~]+|./gu) ?? []) {
      const next = lineWidth(word, bold) * size;
      if (width > 0 && width + next > room + 0.01) {
        lines.push('');
        width = 0;
      }
      lines[lines.length - 1] += word;
      width += next;
    }
    return lines;
  });
}

export function textSize(text: string, style: TextStyle, room?: number) {
  const lines = breakText(text, style, room);
  const width = Math.max(...lines.map((line) => lineWidth(line, style.bold) * style.size));
  return { width: Math.ceil(width), height: Math.round(lines.length * style.size * LINE_HEIGHT) };
}

/** What is read of a rich text: without its marks. */
export function plainText(rich: string): string {
  return rich
    .replaceAll(/<br\s*\/?>/g, '\n')
    .replaceAll(/<img[^>]*>/g, '口')
    .replaceAll(/<[^>]*>/g, '');
}
