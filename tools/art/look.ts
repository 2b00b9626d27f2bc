import { join } from 'node:path';
import { ROOT } from '../cache';
import { film } from '../skeletons/film';
import { emoji } from './emoji';
import { emojiNames } from './emojiSet';
import { type Picture, readFeatureArt } from './features';
import { render } from './render';
import { type Exhibit, sheet } from './sheet';

/** Pictures for the people who make the art, as PNG files. */

async function exhibit(pictures: Picture[]): Promise<Exhibit[]> {
  const named = pictures.map(async (picture) => ({
    ...picture,
    name: picture.path.split('/').pop()!,
    png: await picture.png(),
  }));
  return Promise.all(named);
}

/** All pictures of a bundle, or of all of them. */
export async function drawSheet(bundle?: string): Promise<Buffer> {
  const arts = await readFeatureArt(join(ROOT, 'src'));
  return sheet(
    await exhibit(arts.filter((art) => !bundle || art.bundle === bundle).flatMap(({ pictures }) => pictures)),
  );
}

/** The motions of a skeleton, picture by picture. */
export async function drawFilm(path: string): Promise<Buffer> {
  const arts = await readFeatureArt(join(ROOT, 'src'));
  const home = arts.find(({ skeletons = {} }) => skeletons[path]);
  if (!home) throw new Error(`There is no skeleton ${path}`);
  const pictures = await exhibit(arts.filter(({ bundle }) => bundle === home.bundle).flatMap((art) => art.pictures));
  return film(home.skeletons![path], new Map(pictures.map((picture) => [picture.name, picture])));
}

/** The emoji whose names hold one of the words. */
export async function drawEmoji(...words: string[]): Promise<Buffer> {
  const names = emojiNames().filter((name) => words.some((word) => name.includes(word)));
  const drawings = names.map(async (name) => {
    const drawing = emoji(name, { size: 160, scale: 1 });
    return { ...drawing, name, png: await render(drawing) };
  });
  return sheet(await Promise.all(drawings));
}
