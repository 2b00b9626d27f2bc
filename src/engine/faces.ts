import { CanvasSource, DOMAdapter, Texture, TextureSource } from 'pixi.js';
import { download } from './download';
import { host } from './host';
import { pictureSize } from './pictureSize';
import { RequestFailure } from './report';
import { SpriteFrame } from './SpriteFrame';

/** What a face may have: bytes, pixels along a side, and milliseconds to arrive. */
const MOST_BYTES = 1_000_000;
const MOST_PIXELS = 2048;
const LONGEST = 15_000;
/** Mini-game hosts have few downloads at once, and the game needs some for itself. */
const AT_ONCE = 2;
/** Pixels that are kept along its longer side. */
const KEPT = 144;

let loading = 0;
const waiting: (() => void)[] = [];

/** The face of a player. It comes from wherever he says, so that it may be anything; a small picture is kept of it. */
export async function loadFace(url: string): Promise<SpriteFrame> {
  if (loading >= AT_ONCE) await new Promise<void>((resolve) => waiting.push(resolve));
  else loading += 1;
  try {
    const source = await fetchFace(url);
    source.autoGenerateMipmaps = true;
    return new SpriteFrame(url, new Texture({ source }));
  } finally {
    // The last one that was asked for is on the screen; the others may have left it.
    const next = waiting.pop();
    if (next) next();
    else loading -= 1;
  }
}

async function fetchFace(url: string): Promise<TextureSource> {
  const file = await download(url, { most: MOST_BYTES, within: LONGEST });
  const bytes = new Uint8Array(await file.arrayBuffer());
  const [width, height] = pictureSize(bytes) ?? [0, 0];
  if (!width || !height || Math.max(width, height) > MOST_PIXELS) {
    throw new RequestFailure(`${url} is no picture, or too large`);
  }
  // Where nothing is drawn, nothing is decoded.
  if (!host.loadPicture) return new TextureSource({ width, height });
  const picture = await host.loadPicture(bytes);
  // A camera that was held upright writes its picture lying, and that it has to be turned.
  const scale = Math.min(1, KEPT / Math.max(picture.width, picture.height));
  const size = [picture.width, picture.height].map((side) => Math.max(1, Math.round(side * scale))) as [number, number];
  const canvas = DOMAdapter.get().createCanvas(...size);
  const context = canvas.getContext('2d') as CanvasRenderingContext2D;
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, 0, 0, ...size);
  if ('close' in picture) picture.close();
  return new CanvasSource({ resource: canvas });
}
