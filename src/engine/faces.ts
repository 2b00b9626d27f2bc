import { Texture, TextureSource } from 'pixi.js';
import { download } from './download';
import { host } from './host';
import { pictureSize } from './pictureSize';
import { RequestFailure } from './report';
import { SpriteFrame } from './SpriteFrame';
import { shrink } from './shrink';
import { takeTurns } from './takeTurns';

/** What a face may have: bytes, pixels along a side, and milliseconds to arrive. */
const MOST_BYTES = 1_000_000;
const MOST_PIXELS = 2048;
const LONGEST = 15_000;
/** Pixels that are kept along its longer side. */
const KEPT = 144;
/** Mini-game hosts have few downloads at once, and the game needs some for itself. */
const inTurn = takeTurns(2);

/** The face of a player. It comes from wherever he says, so that it may be anything; a small picture is kept of it. */
export async function loadFace(url: string): Promise<SpriteFrame> {
  const source = await inTurn(() => fetchFace(url));
  source.autoGenerateMipmaps = true;
  return new SpriteFrame(url, new Texture({ source }));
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
  // Only now it has its true sides: a camera that was held upright writes them lying, and that they have to be turned.
  return shrink(await host.loadPicture(bytes), KEPT);
}
