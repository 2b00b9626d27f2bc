import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { TextureAtlas } from '@esotericsoftware/spine-core';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { Picture } from './features';

/** Takes apart an atlas that a Spine editor has packed: its pictures in their full size, and the files of its pages. */
export async function cutAtlas(file: string): Promise<{ pages: string[]; pictures: Picture[] }> {
  const pictures: Picture[] = [];
  const atlas = new TextureAtlas(readFileSync(file, 'utf8'));
  for (const page of atlas.pages) {
    const image = await loadImage(join(dirname(file), page.name));
    for (const region of page.regions) {
      const { name, x, y, width, height, degrees, offsetX, offsetY, originalWidth, originalHeight } = region;
      const canvas = createCanvas(originalWidth || width, originalHeight || height);
      const context = canvas.getContext('2d');
      // What was packed turned lies on its side in the page; offsets count from the lower left corner.
      context.translate(offsetX + width / 2, canvas.height - offsetY - height / 2);
      context.rotate((degrees * Math.PI) / 180);
      const [across, down] = degrees % 180 === 0 ? [width, height] : [height, width];
      context.drawImage(image, x, y, across, down, -across / 2, -down / 2, across, down);
      const content = canvas.toBuffer('image/png');
      const key = createHash('sha1').update(content).digest('hex');
      const { width: full, height: high } = canvas;
      pictures.push({ path: name, key, width: full, height: high, scale: 1, page: '', png: async () => content });
    }
  }
  return { pages: atlas.pages.map(({ name }) => name), pictures };
}
