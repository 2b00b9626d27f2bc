import { WEIGHTS } from './fonts';

const faces = () => [
  { weight: WEIGHTS.normal, url: new URL('@fontsource/nunito/files/nunito-latin-700-normal.woff2', import.meta.url) },
  { weight: WEIGHTS.bold, url: new URL('@fontsource/nunito/files/nunito-latin-900-normal.woff2', import.meta.url) },
];

/** Loads the bundled face in a browser. Text made before it is there would keep the wrong width. */
export async function loadWebFonts() {
  const loading = faces().map(({ weight, url }) =>
    new FontFace('Nunito', `url(${url})`, { weight: String(weight) }).load(),
  );
  try {
    for (const face of await Promise.all(loading)) document.fonts.add(face);
  } catch (error) {
    console.warn('No bundled font:', error);
  }
}
