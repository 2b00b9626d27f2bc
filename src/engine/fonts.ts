/** The bundled rounded face has digits and Latin letters; Chinese comes in the device's own. */
const FAMILIES =
  'Nunito, "PingFang SC", "HarmonyOS Sans SC", "Noto Sans SC", "Noto Sans CJK SC", "Microsoft YaHei", sans-serif';

/** Weights of the bundled face: of all text, and of bold text. */
export const WEIGHTS = { normal: 700, bold: 900 };

/** A line is this much higher than its letters. */
export const LINE_HEIGHT = 1.25;
/** From the middle of a line down to the baseline, as a part of the font's size: capitals and Chinese look centred so. */
export const BASELINE = 0.365;

/** A canvas font; the size in pixels or units, as the canvas counts. */
export function fontOf(size: number, bold: boolean) {
  return `${bold ? WEIGHTS.bold : WEIGHTS.normal} ${size}px ${FAMILIES}`;
}

const FACES = [
  { weight: WEIGHTS.normal, url: new URL('@fontsource/nunito/files/nunito-latin-700-normal.woff2', import.meta.url) },
  { weight: WEIGHTS.bold, url: new URL('@fontsource/nunito/files/nunito-latin-900-normal.woff2', import.meta.url) },
];

/** Loads the bundled face in a browser. Text made before it is there would keep the wrong width. */
export async function loadFonts() {
  const faces = FACES.map(({ weight, url }) => new FontFace('Nunito', `url(${url})`, { weight: String(weight) }));
  for (const face of await Promise.all(faces.map((face) => face.load()))) document.fonts.add(face);
}
