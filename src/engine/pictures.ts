import { Texture, TextureSource } from 'pixi.js';
import { download } from './download';
import { SpriteFrame } from './SpriteFrame';

/** Whether pictures are drawn here. Without, as in Node, they have a size and nothing on them. */
export const draws = typeof createImageBitmap === 'function';
/** Size of a remote picture that is never decoded. */
const UNKNOWN = 100;

/** Downloads a picture and decodes it. */
export async function fetchBitmap(url: string, retries = 0) {
  return createImageBitmap(await (await download(url, { retries })).blob());
}

async function loadPicture(url: string, retries: number): Promise<TextureSource> {
  if (draws) return TextureSource.from(await fetchBitmap(url, retries));
  await download(url, { retries });
  return new TextureSource({ width: UNKNOWN, height: UNKNOWN });
}

/** A picture from anywhere, such as the face of another player. */
export async function loadRemotePicture(url: string, retries = 0) {
  const source = await loadPicture(url, retries);
  // Faces come large and are shown small.
  source.autoGenerateMipmaps = true;
  return new SpriteFrame(url, new Texture({ source }));
}

export async function loadRemoteJson(url: string, retries = 0): Promise<unknown> {
  return (await download(url, { retries })).json();
}
