import { DOMAdapter } from 'pixi.js';
import { BASELINE, fontOf, LINE_HEIGHT } from './fonts';

/** Sizes in units. */
export interface TextStyle {
  fontSize: number;
  bold: boolean;
  color: string;
  outlineColor: string;
  outlineWidth: number;
}

interface TextRun {
  text: string;
  style: TextStyle;
}

/** A picture that stands in the line like a letter. */
export interface PictureRun {
  width: number;
  height: number;
  offsetX: number;
  offsetY: number;
}

export type Run = TextRun | PictureRun;

/** Text in one style on one line; x from the left of the block, y down to the baseline. */
export interface TextPiece extends TextRun {
  x: number;
  y: number;
  width: number;
}

/** x and y of the picture's lower left corner, y downwards. */
interface PicturePiece {
  run: PictureRun;
  x: number;
  y: number;
}

export type Piece = TextPiece | PicturePiece;

export interface TextBlock {
  /** Of the longest line, or what was given as `maxWidth`. */
  width: number;
  height: number;
  pieces: Piece[];
}

export type Align = 'left' | 'center' | 'right';

interface LayoutOptions {
  /** 0 for lines of any length. */
  maxWidth?: number;
  /** The least height of a line; 0 takes it from the font. */
  lineHeight?: number;
  align?: Align;
}

interface Line {
  pieces: Piece[];
  width: number;
  /** Of the highest letters and pictures in it. */
  fontSize: number;
  pictureHeight: number;
}

/**
 * A word with the punctuation that belongs to it; Chinese breaks after every character,
 * but no line starts with a comma or ends with an opening bracket.
 */
const WORDS =
  /\s+|[“‘（《〈「『【〔［([{]*(?:[\u2e80-\uffef]|[^\s\u2e80-\uffef]+)[”’）》〉」』】〕］)\]}，。、；：？！,.;:?!%…—]*/gu;

const isText = (run: Run | Piece): run is TextRun => 'text' in run;
export const isTextPiece = (piece: Piece): piece is TextPiece => 'text' in piece;

/** Places text and pictures in lines, broken at `maxWidth`. */
export function layoutText(runs: Run[], { maxWidth = 0, lineHeight = 0, align = 'left' }: LayoutOptions): TextBlock {
  const lines = new Lines(maxWidth);
  for (const run of runs) {
    if (!isText(run)) {
      lines.addPicture(run);
      continue;
    }
    run.text.split('\n').forEach((part, index) => {
      if (index > 0) lines.next(run.style.fontSize);
      lines.addText(part, run.style);
    });
  }
  const width = maxWidth || Math.max(...lines.all.map((line) => line.width));
  const block: TextBlock = { width, height: 0, pieces: [] };
  for (const line of lines.all) {
    const height = Math.max(lineHeight || line.fontSize * LINE_HEIGHT, line.pictureHeight);
    const left = offset(align, width - line.width);
    const middle = block.height + height / 2;
    for (const piece of line.pieces) {
      piece.x += left;
      piece.y = isTextPiece(piece)
        ? middle + line.fontSize * BASELINE
        : middle + piece.run.height / 2 - piece.run.offsetY;
      block.pieces.push(piece);
    }
    block.height += height;
  }
  return block;
}

/** Where something starts that leaves this much room. */
export function offset(align: 'left' | 'center' | 'right' | 'top' | 'bottom', room: number) {
  if (align === 'center') return room / 2;
  return align === 'right' || align === 'bottom' ? room : 0;
}

/** The lines of a text while they fill up. */
class Lines {
  readonly all: Line[] = [{ pieces: [], width: 0, fontSize: 0, pictureHeight: 0 }];

  constructor(private readonly maxWidth: number) {}

  private get last() {
    return this.all[this.all.length - 1];
  }

  next(fontSize: number) {
    this.dropSpace();
    this.all.push({ pieces: [], width: 0, fontSize, pictureHeight: 0 });
  }

  /** A blank before a break would push centred text aside. */
  private dropSpace() {
    const line = this.last;
    const piece = line.pieces[line.pieces.length - 1];
    if (!piece || !isTextPiece(piece) || !piece.text.endsWith(' ')) return;
    const text = piece.text.trimEnd();
    const width = textWidth(text, piece.style);
    line.width += width - piece.width;
    Object.assign(piece, { text, width });
  }

  addPicture(run: PictureRun) {
    if (!this.fits(run.width) && this.last.width > 0) this.next(0);
    const line = this.last;
    line.pieces.push({ run, x: line.width + run.offsetX, y: 0 });
    line.width += run.width + run.offsetX;
    line.pictureHeight = Math.max(line.pictureHeight, run.height);
  }

  addText(text: string, style: TextStyle) {
    this.last.fontSize = Math.max(this.last.fontSize, style.fontSize);
    const width = textWidth(text, style);
    if (this.fits(width)) this.append(text, width, style);
    else for (const word of text.match(WORDS) ?? []) this.addWord(word, style);
  }

  private addWord(word: string, style: TextStyle) {
    const width = textWidth(word, style);
    if (!this.fits(width) && this.last.width > 0) {
      this.next(style.fontSize);
      if (word.trim() === '') return;
    }
    const characters = this.fits(width) ? [] : [...word];
    if (characters.length < 2) this.append(word, width, style);
    else for (const character of characters) this.addWord(character, style);
  }

  private fits(width: number) {
    // What was measured as a whole must fit when it is measured in parts.
    return this.maxWidth === 0 || this.last.width + width <= this.maxWidth + 0.5;
  }

  private append(text: string, width: number, style: TextStyle) {
    if (text === '') return;
    const line = this.last;
    const piece = line.pieces[line.pieces.length - 1];
    if (piece && isTextPiece(piece) && piece.style === style) {
      piece.text += text;
      piece.width += width;
    } else line.pieces.push({ text, style, x: line.width, y: 0, width });
    line.width += width;
  }
}

let measuring: { font: string; context: { font: string; measureText(text: string): { width: number } } } | undefined;
const widths = new Map<string, Map<string, number>>();
/** Texts remembered for each font; beyond that it starts anew. */
const MAX_WIDTHS = 5000;

/** The width of one line of text, in units. */
export function textWidth(text: string, { fontSize, bold }: Pick<TextStyle, 'fontSize' | 'bold'>) {
  const font = fontOf(fontSize, bold);
  let known = widths.get(font);
  if (!known || known.size > MAX_WIDTHS) widths.set(font, (known = new Map()));
  let width = known.get(text);
  if (width === undefined) {
    width = measure(text, font);
    known.set(text, width);
  }
  return width;
}

function measure(text: string, font: string) {
  measuring ??= { font: '', context: DOMAdapter.get().createCanvas(1, 1).getContext('2d') as any };
  // Naming the font costs more than measuring.
  if (measuring.font !== font) measuring.font = measuring.context.font = font;
  return measuring.context.measureText(text).width;
}
