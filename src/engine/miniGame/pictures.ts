import { newCanvas, newImage } from './canvases';
import type { Files } from './Files';
import type { MiniGameKind } from './kinds';

/** Gives pictures of the host to the renderer. */
export function pictureLoader({ api, readsPictures }: MiniGameKind, files: Files) {
  const open = async (url: string) => {
    const path = await files.locate(url);
    const source = readsPictures ? await files.readBytes(path) : path;
    return new Promise<HTMLImageElement>((resolve, reject) => {
      const image = newImage(api);
      image.onload = () => resolve(image);
      image.onerror = (error) => reject(new Error(`No picture ${url}: ${JSON.stringify(error)}`));
      image.src = source as string;
    });
  };

  return async (url: string, mask?: string) => {
    if (!mask) return open(url);
    const [colors, shape] = await Promise.all([open(url), open(mask)]);
    return cutOut(newCanvas(api), colors, shape);
  };
}

/** JPEGs have no transparency: it comes from a second picture. */
function cutOut(canvas: HTMLCanvasElement, colors: HTMLImageElement, shape: HTMLImageElement) {
  canvas.width = colors.width;
  canvas.height = colors.height;
  const context = canvas.getContext('2d')!;
  context.drawImage(colors, 0, 0);
  context.globalCompositeOperation = 'destination-in';
  context.drawImage(shape, 0, 0);
  return canvas;
}
