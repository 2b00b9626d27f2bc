import { takeTurns } from '../takeTurns';
import { decodeBase64 } from './base64';
import { newCanvas, newImage } from './canvases';
import type { Files } from './Files';
import type { MiniGameKind } from './kinds';

/** How an address begins that is a picture itself: the server sends small ones within its answers. */
const PICTURE_ITSELF = /^data:image\/(\w+);base64,/;

/** Gives pictures of the host to the renderer. */
export function pictureLoader({ api, readsPictures }: MiniGameKind, files: Files) {
  /** Hosts have few downloads at once: a machine elsewhere that never answers leaves the game some for its own files. */
  const inTurn = takeTurns(2);
  /** Bytes or a path, as the host wants it. */
  const findSource = async (url: string | Uint8Array<ArrayBuffer>) => {
    if (typeof url !== 'string') return readsPictures ? url.buffer : files.write(url, 'jpg');
    const [start, ending] = PICTURE_ITSELF.exec(url) ?? [];
    if (start) {
      const bytes = decodeBase64(url.slice(start.length));
      return readsPictures ? bytes.buffer : files.write(bytes, ending);
    }
    const path = await files.locate(url, url.startsWith('/') ? undefined : inTurn);
    return readsPictures ? files.readBytes(path) : path;
  };
  const open = async (url: string | Uint8Array<ArrayBuffer>) => {
    const source = await findSource(url);
    return new Promise<HTMLImageElement>((resolve, reject) => {
      const image = newImage(api);
      image.onload = () => resolve(image);
      image.onerror = (error) =>
        reject(new Error(`No picture ${typeof url === 'string' ? url : ''}: ${JSON.stringify(error)}`));
      image.src = source as string;
    });
  };

  return async (url: string | Uint8Array<ArrayBuffer>, mask?: string) => {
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
