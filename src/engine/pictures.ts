import { ImageSource, Texture, TextureSource } from 'pixi.js';
import { download } from './download';
import { host } from './host';
import { SpriteFrame } from './SpriteFrame';

/** Size of a remote picture where nothing is drawn, and so nothing decoded. */
const UNKNOWN = 100;

async function loadPicture(url: string, retries: number): Promise<TextureSource> {
  if (!host.loadPicture) {
    await download(url, { retries });
    return new TextureSource({ width: UNKNOWN, height: UNKNOWN });
  }
  try {
    return new ImageSource({ resource: await host.loadPicture(url) });
  } catch (error) {
    if (retries <= 0) throw error;
    return loadPicture(url, retries - 1);
  }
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
