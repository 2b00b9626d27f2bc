import type { TextStyle } from './textLayout';

/** A picture in a rich text; what is absent follows from the text's size and the picture's shape. */
export interface PictureMark {
  src: string;
  width?: number;
  height?: number;
  offsetX: number;
  offsetY: number;
}

/** How large a picture gets whose shape is width by height. */
export function pictureSize({ width, height }: PictureMark, shape: number, fontSize: number) {
  const high = height ?? (width ? width / shape : fontSize * 1.2);
  return { width: width ?? high * shape, height: high };
}

export type MarkedRun = { text: string; style: TextStyle } | PictureMark | { gap: number };

const TAG = /<(\/?)([a-z]+)([^<>]*)>/gi;
const OPENING = new Set(['color', 'size', 'b', 'i', 'u', 'outline']);
const ATTRIBUTE = /([a-z]+)\s*=\s*('[^']*'|"[^"]*"|[^\s/]+)/gi;

/**
 * Reads marked text: `<color=#f00>`, `<size=30>`, `<b>`, `<outline color=#000 width=2>`, `<br/>`,
 * `<img src='name' width=30 height=30 offset=5,-3/>` and `<offset=5>`, a gap of that width.
 * A closing tag of any name ends the last open one. Other text in pointed brackets stands for itself.
 */
export function readRichText(markup: string, base: TextStyle): MarkedRun[] {
  const runs: MarkedRun[] = [];
  const styles = [base];
  let end = 0;
  const addText = (text: string) => {
    if (text) runs.push({ text: fromEntities(text), style: styles[styles.length - 1] });
  };
  for (const match of markup.matchAll(TAG)) {
    const [tag, slash, name, rest] = match;
    const kind = name.toLowerCase();
    if (!slash && !OPENING.has(kind) && !['br', 'img', 'offset'].includes(kind)) continue;
    addText(markup.slice(end, match.index));
    end = match.index + tag.length;
    if (slash) {
      if (styles.length > 1) styles.pop();
    } else if (kind === 'br') addText('\n');
    else if (kind === 'img') runs.push(readPicture(rest));
    else if (kind === 'offset') runs.push({ gap: Number(readAttributes(kind + rest).offset) || 0 });
    else styles.push(restyle(styles[styles.length - 1], kind, readAttributes(kind + rest)));
  }
  addText(markup.slice(end));
  return runs;
}

function readAttributes(text: string): Record<string, string | undefined> {
  const found = [...text.matchAll(ATTRIBUTE)];
  return Object.fromEntries(found.map(([, name, value]) => [name.toLowerCase(), value.replace(/^['"]|['"]$/g, '')]));
}

function restyle(style: TextStyle, kind: string, values: Record<string, string | undefined>): TextStyle {
  if (kind === 'color') return { ...style, color: values.color ?? style.color };
  if (kind === 'size') return { ...style, fontSize: Number(values.size) || style.fontSize };
  if (kind === 'b') return { ...style, bold: true };
  if (kind === 'outline') {
    return { ...style, outlineColor: values.color ?? '#000000', outlineWidth: Number(values.width ?? 1) || 0 };
  }
  return { ...style };
}

function readPicture(text: string): PictureMark {
  const { src = '', width, height, offset = '' } = readAttributes(text);
  const [offsetX, offsetY] = offset.split(',').map(Number);
  return {
    src,
    width: Number(width) || undefined,
    height: Number(height) || undefined,
    offsetX: offsetX || 0,
    offsetY: offsetY || 0,
  };
}

const ENTITIES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** Text that players write: shown in a rich text as it stands. */
export function escapeRichText(text: string) {
  return text.replace(/[&<>]/g, (character) => ENTITIES[character]);
}

function fromEntities(text: string) {
  return text.replace(/&lt;/g, '<').replace(/&gt;/g, '>').replace(/&amp;/g, '&');
}
