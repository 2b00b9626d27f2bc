import type { SpriteFrame } from './SpriteFrame';

/** Finds a picture by name; at once when it is loaded. An empty bundle stands for the usual one. */
export type PictureSource = (name: string, bundle: string) => SpriteFrame | null | Promise<SpriteFrame | null>;

/** Where widgets get their pictures. */
export let findPicture: PictureSource = () => null;

export function setPictureSource(source: PictureSource) {
  findPicture = source;
}
