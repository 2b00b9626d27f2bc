import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import { renderAsync } from '@resvg/resvg-js';
import { CACHE } from '../cache';
import type { Drawing } from './drawing';
import { emojiBody, emojiVersion } from './emojiSet';

/** Names what a drawing will look like: equal names, equal pixels. */
export function drawingKey({ width, height, scale, body }: Drawing): string {
  return createHash('sha1')
    .update(JSON.stringify([width, height, scale, body, emojiVersion()]))
    .digest('hex');
}

const making = new Map<string, Promise<Buffer>>();

/** A file of that name from an earlier run, or a new one. Several that ask at the same time share one. */
export function kept(name: string, make: () => Promise<Buffer> | Buffer): Promise<Buffer> {
  let file = making.get(name);
  if (!file) making.set(name, (file = readOrMake(name, make).finally(() => making.delete(name))));
  return file;
}

async function readOrMake(name: string, make: () => Promise<Buffer> | Buffer): Promise<Buffer> {
  const file = `${CACHE}/${name}`;
  if (existsSync(file)) return readFile(file);
  const content = await make();
  await mkdir(dirname(file), { recursive: true });
  // Other runs may write the same file at this moment: each writes its own and puts it in place whole.
  await writeFile(`${file}.${process.pid}`, content);
  await rename(`${file}.${process.pid}`, file);
  return content;
}

/** Draws a picture as a PNG. */
export function render(drawing: Drawing, key = drawingKey(drawing)): Promise<Buffer> {
  return kept(`pictures/${key}.png`, () => draw(toSvg(drawing), Math.round(drawing.width * drawing.scale)));
}

function toSvg({ width, height, body }: Drawing): string {
  const content = body.replace(/\{\{([\w-]+)\}\}/g, (_, name: string) => emojiBody(name));
  return `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;
}

/** Runs on the process's worker threads. */
export async function draw(svg: string, pixels: number): Promise<Buffer> {
  const image = await renderAsync(svg, { fitTo: { mode: 'width', value: pixels }, font: { loadSystemFonts: false } });
  return image.asPng();
}
