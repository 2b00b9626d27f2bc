import { ImageSource, Texture, TextureSource } from 'pixi.js';
import { download } from './download';
import { host } from './host';
import { SpriteFrame } from './SpriteFrame';
import { shrink } from './shrink';

/** Size of a remote picture where nothing is drawn, and so nothing decoded. */
const UNKNOWN = 100;
/** Pixels that are kept along the longer side: phones take photographs of 4000, and many can't show as much. */
const KEPT = 1024;

async function loadPicture(url: string, retries: number): Promise<TextureSource> {
  if (!host.loadPicture) {
    await download(url, { retries });
    return new TextureSource({ width: UNKNOWN, height: UNKNOWN });
  }
  try {
    const picture = await host.loadPicture(url);
    const isLarge = Math.max(picture.width, picture.height) > KEPT;
    return isLarge ? shrink(picture, KEPT) : new ImageSource({ resource: picture });
  } catch (error) {
    if (retries <= 0) throw error;
    return loadPicture(url, retries - 1);
  }
}

/** A picture from one of the operator's addresses, or within an answer of the server. Players' faces are `loadFace`'s. */
export async function loadRemotePicture(url: string, retries = 0) {
  const source = await loadPicture(url, retries);
  // They come large and are shown small.
  source.autoGenerateMipmaps = true;
  return new SpriteFrame(url, new Texture({ source }));
}

export async function loadRemoteJson(url: string, retries = 0): Promise<unknown> {
  return (await download(url, { retries })).json();
}
