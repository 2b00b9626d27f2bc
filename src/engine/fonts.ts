/** The bundled rounded face has digits and Latin letters; Chinese comes in the device's own. */
const DEVICE_FAMILIES =
  '"PingFang SC", "HarmonyOS Sans SC", "Noto Sans SC", "Noto Sans CJK SC", "Microsoft YaHei", sans-serif';

/** Weights of the bundled face: of all text, and of bold text. */
export const WEIGHTS = { normal: 700, bold: 900 };

/** What the host calls the two weights of the bundled face. */
const faces = { normal: 'Nunito', bold: 'Nunito' };

/** For hosts that give fonts names of their own. Text made before would keep the wrong width. */
export function nameFaces(names: Partial<typeof faces>) {
  Object.assign(faces, names);
}

/** A line is this much higher than its letters. */
export const LINE_HEIGHT = 1.25;
/** From the middle of a line down to the baseline, as a part of the font's size: capitals and Chinese look centred so. */
export const BASELINE = 0.365;

/** A canvas font; the size in pixels or units, as the canvas counts. */
export function fontOf(size: number, bold: boolean) {
  const weight = bold ? 'bold' : 'normal';
  return `${WEIGHTS[weight]} ${size}px "${faces[weight]}", ${DEVICE_FAMILIES}`;
}
