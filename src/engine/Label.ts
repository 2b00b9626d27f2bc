import { TextView } from './TextView';
import { type Align, layoutText, offset, type TextBlock, type TextPiece } from './textLayout';
import { withLook } from './withLook';

/** Shrunk text doesn't get smaller than this part of its size. */
const LEAST_SHRINK = 0.3;

/** Around letters on what can't be pressed now, whatever colour it has there otherwise. */
const GRAY_OUTLINE = '#4d4a48';

/** A text in one style. */
export class Label extends withLook(
  {
    fontSize: 24,
    /** 0 follows the font's size. */
    lineHeight: 0,
    bold: false,
    color: '#ffffff',
    outlineColor: '#000000',
    outlineWidth: 0,
    align: 'center' as Align,
    verticalAlign: 'center' as 'top' | 'center' | 'bottom',
    /**
     * none: the node takes the text's size; wrap: its height only;
     * clamp: what doesn't fit is cut off with dots; shrink: the letters get smaller, and only then it is.
     */
    overflow: 'none' as 'none' | 'clamp' | 'shrink' | 'wrap',
  },
  'string',
) {
  private _string = '';
  private _gray = false;
  private view: TextView | undefined;
  private fitting = false;
  /** Of the letters as they are shown, for a size of 1. */
  private factor = 1;

  override onMade() {
    this.view = new TextView();
    this.node.addSkin(this.view);
    this.node.on('sizechanged', this.refresh, this);
    if (this._string) this.refresh();
  }

  override onEnable() {
    this.view?.wake();
  }

  override onDisable() {
    this.view?.rest();
  }

  get string() {
    return this._string;
  }

  set string(value: string) {
    const text = String(value ?? '');
    if (text === this._string) return;
    this._string = text;
    this.refresh();
  }

  /** The size that the text has after it made itself fit. */
  get shownSize() {
    return this.fontSize * this.factor;
  }

  /** Its outline goes without colours, like the button that it is on. */
  get gray() {
    return this._gray;
  }

  set gray(value: boolean) {
    if (value === this._gray) return;
    this._gray = value;
    this.refresh();
  }

  /** Measures and places the text, and the node where it follows. */
  protected override refresh() {
    if (!this.view || this.fitting) return;
    this.fitting = true;
    const { node } = this;
    const { align, verticalAlign, overflow } = this.look;
    const block = this.layout();
    if (overflow === 'none') node.setSize(Math.ceil(block.width), block.height);
    else if (overflow === 'wrap') node.height = block.height;
    this.fitting = false;
    const left = offset(align, node.width - block.width) - node.anchorX * node.width;
    const top = offset(verticalAlign, node.height - block.height) - (1 - node.anchorY) * node.height;
    for (const piece of block.pieces) {
      piece.x += left;
      piece.y += top;
    }
    this.view.show(block.pieces as TextPiece[]);
  }

  private layout() {
    const { overflow } = this.look;
    this.factor = 1;
    if (overflow === 'none') return this.flow(0);
    if (overflow === 'wrap') return this.flow(this.node.width);
    return overflow === 'clamp' ? this.clamp() : this.shrink();
  }

  private flow(maxWidth: number, text = this._string) {
    const { fontSize, lineHeight, bold, color, outlineWidth, align } = this.look;
    const outlineColor = this._gray ? GRAY_OUTLINE : this.look.outlineColor;
    const style = { fontSize, bold, color, outlineColor, outlineWidth };
    return layoutText([{ text, style }], { maxWidth, lineHeight, align });
  }

  /** What has room in the node with letters of this part of their size; where text is missing it ends in dots. */
  private clamp(factor = 1, height = this.node.height / factor) {
    const width = this.node.width / factor;
    const room = Math.max(height, this.flow(0, '').height) + 1;
    const whole = this.flow(width);
    if (whole.height <= room) return whole;
    const characters = [...this._string];
    let fits = 0;
    let tooMany = characters.length;
    while (tooMany - fits > 1) {
      const count = (fits + tooMany) >> 1;
      if (this.flow(width, `${characters.slice(0, count).join('')}…`).height <= room) fits = count;
      else tooMany = count;
    }
    return this.flow(width, `${characters.slice(0, fits).join('').trimEnd()}…`);
  }

  /** The text with letters as large as the node has room for, in several lines only where two have room at full size. */
  private shrink() {
    const { width, height } = this.node;
    const line = this.flow(0);
    const oneLine = height < 2 * this.flow(0, '').height;
    if (oneLine) {
      const factor = Math.min(1, width / (line.width || 1), height / line.height);
      if (factor < LEAST_SHRINK) return this.shrinkMost(0);
      this.factor = factor;
      return scaled(line, factor);
    }
    let factor = 1;
    let block = this.flow(width);
    while (block.height * factor > height && factor > LEAST_SHRINK) {
      factor -= 0.05;
      block = this.flow(width / factor);
    }
    if (block.height * factor > height) return this.shrinkMost();
    this.factor = factor;
    return scaled(block, factor);
  }

  /** `height` is the room at full size; a single line always has room. */
  private shrinkMost(height?: number) {
    this.factor = LEAST_SHRINK;
    return scaled(this.clamp(LEAST_SHRINK, height), LEAST_SHRINK);
  }
}

/** The same text in smaller letters. */
function scaled(block: TextBlock, factor: number): TextBlock {
  if (factor === 1) return block;
  const pieces = (block.pieces as TextPiece[]).map(({ text, style, x, y, width }) => ({
    text,
    style: { ...style, fontSize: style.fontSize * factor, outlineWidth: style.outlineWidth * factor },
    x: x * factor,
    y: y * factor,
    width: width * factor,
  }));
  return { width: block.width * factor, height: block.height * factor, pieces };
}
