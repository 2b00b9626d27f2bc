import '../../src/engine/nodeCanvas';
import { writeFileSync } from 'node:fs';
import { createCanvas, type Image, loadImage, type SKRSContext2D } from '@napi-rs/canvas';
import { BASELINE, fontOf, LINE_HEIGHT, WEIGHTS } from '../../src/engine/fonts';
import type { PrefabNode } from '../../src/engine/prefabFormat';
import { pictureSize, readRichText } from '../../src/engine/richTextMarkup';
import { isTextPiece, layoutText, type Run } from '../../src/engine/textLayout';
import { drawSliced } from '../art/sheet';
import { breakText, faceOf, lineWidth } from './measureText';
import type { Pictures } from './Pictures';

type Props = Record<string, any>;

/** Draws a compiled layout as a picture, for those who make layouts. The client itself has the last word. */
export async function drawPreview(
  root: PrefabNode,
  bundle: string,
  pictures: Pictures,
  file: string,
  width: number,
  height: number,
) {
  const canvas = createCanvas(width, height);
  const context = canvas.getContext('2d');
  context.fillStyle = '#6f8f6a';
  context.fillRect(0, 0, width, height);
  context.translate(width / 2, height / 2);
  const images = await loadImages(root, bundle, pictures);
  new Painter(context, images).paint(root, { width, height }, {});
  writeFileSync(file, canvas.toBuffer('image/png'));
}

interface Picture {
  image: Image;
  width: number;
  height: number;
  sliced?: [number, number, number, number];
}

async function loadImages(root: PrefabNode, bundle: string, pictures: Pictures) {
  const images = new Map<string, Picture>();
  const names = new Set<string>();
  const collect = (node: PrefabNode) => {
    for (const { kind, props } of node.components ?? []) {
      if (props?.image) names.add(props.image as string);
      if (kind === 'RichText') for (const run of richRuns(props as Props)) if ('src' in run) names.add(run.src);
    }
    node.children?.forEach(collect);
  };
  collect(root);
  await Promise.all(
    [...names].map(async (name) => {
      const found = pictures.find(name, bundle);
      if (found) images.set(name, { ...found.picture, image: await loadImage(await found.picture.png()) });
    }),
  );
  return images;
}

function richRuns({ string = '', fontSize, color }: Props) {
  return readRichText(string, { fontSize, color, bold: false, outlineColor: '#000000', outlineWidth: 0 });
}

interface Size {
  width: number;
  height: number;
}

class Painter {
  constructor(
    private readonly context: SKRSContext2D,
    private readonly images: Map<string, Picture>,
  ) {}

  /** The context's origin is the parent's middle; y goes down. */
  paint(
    node: PrefabNode,
    parent: Size,
    { anchorX: px = 0.5, anchorY: py = 0.5 }: Pick<PrefabNode, 'anchorX' | 'anchorY'>,
  ) {
    if (node.active === false) return;
    const { context } = this;
    const props = (kind: string) => node.components?.find((one) => one.kind === kind)?.props as Props | undefined;
    const { x, y, width, height } = aligned(
      node,
      parent,
      { px, py },
      props('Alignment') as Record<string, number> | undefined,
    );
    const { anchorX = 0.5, anchorY = 0.5 } = node;
    context.save();
    context.translate(x + (px - 0.5) * parent.width, -y - (py - 0.5) * parent.height);
    context.rotate((-(node.angle ?? 0) * Math.PI) / 180);
    context.scale(node.scaleX ?? 1, node.scaleY ?? 1);
    context.globalAlpha *= (node.opacity ?? 255) / 255;
    context.translate((0.5 - anchorX) * width, -(0.5 - anchorY) * height);
    const sprite = props('Sprite');
    if (sprite?.image) this.picture(sprite, width, height);
    const label = props('Label');
    if (label) this.text(label, width);
    const rich = props('RichText');
    if (rich) this.richText(rich, width, height);
    const box = props('EditBox');
    if (box?.placeholder) this.text({ ...box, string: box.placeholder, align: 'left', color: '#a58c6c' }, width - 32);
    if (node.components?.some(({ kind }) => kind === 'Mask')) {
      context.beginPath();
      context.rect(-width / 2, -height / 2, width, height);
      context.clip();
    }
    const bar = props('ProgressBar');
    const moved = (props('ScrollView')?.content as { $node: number[] } | undefined)?.$node.slice(-1)[0];
    (node.children ?? []).forEach((child, index) => {
      const shown = { ...child };
      if (bar && child.name === 'bar') shown.width = (child.width ?? 0) * bar.progress;
      if (index === moved && child.anchorY === 1) shown.y = height * (1 - (node.anchorY ?? 0.5));
      this.paint(shown, { width, height }, node);
    });
    context.restore();
  }

  private picture({ image: name, color, gray }: Props, width: number, height: number) {
    const picture = this.images.get(name);
    const { context } = this;
    if (!picture) {
      context.fillStyle = '#ff00ff66';
      context.fillRect(-width / 2, -height / 2, width, height);
      return;
    }
    const canvas = createCanvas(Math.max(1, Math.ceil(width * 2)), Math.max(1, Math.ceil(height * 2)));
    const inner = canvas.getContext('2d');
    inner.scale(2, 2);
    drawSliced(inner, picture.image, picture, 0, 0, width, height);
    if (color) {
      const shape = createCanvas(canvas.width, canvas.height);
      shape.getContext('2d').drawImage(canvas, 0, 0);
      inner.globalCompositeOperation = 'multiply';
      inner.fillStyle = color;
      inner.fillRect(0, 0, width, height);
      inner.globalCompositeOperation = 'destination-in';
      inner.drawImage(shape, 0, 0, shape.width / 2, shape.height / 2);
    }
    if (gray) context.filter = 'grayscale(1)';
    context.drawImage(canvas, -width / 2, -height / 2, width, height);
    context.filter = 'none';
  }

  /** As the engine lays it out. */
  private richText(props: Props, width: number, height: number) {
    const { context } = this;
    const runs = richRuns(props).map((run): PicturePlace => {
      if ('text' in run) return run;
      if ('gap' in run) return { width: run.gap, height: 0, offsetX: 0, offsetY: 0 };
      const picture = this.images.get(run.src);
      return { ...run, ...pictureSize(run, picture ? picture.width / picture.height : 1, props.fontSize) };
    });
    const block = layoutText(runs, { maxWidth: props.maxWidth, align: props.align });
    context.save();
    context.translate(-width / 2, -height / 2);
    context.textAlign = 'left';
    context.lineJoin = 'round';
    for (const piece of block.pieces) {
      if (!isTextPiece(piece)) {
        const { src = '', width, height } = piece.run as PicturePlace & Size;
        const picture = this.images.get(src);
        if (picture) context.drawImage(picture.image, piece.x, piece.y - height, width, height);
        continue;
      }
      const { fontSize, bold, color, outlineColor, outlineWidth } = piece.style;
      context.font = fontOf(fontSize, bold);
      if (outlineWidth) {
        context.strokeStyle = outlineColor;
        context.lineWidth = outlineWidth * 2;
        context.strokeText(piece.text, piece.x, piece.y);
      }
      context.fillStyle = color;
      context.fillText(piece.text, piece.x, piece.y);
    }
    context.restore();
  }

  private text(label: Props, width: number) {
    const { context } = this;
    const { fontSize, bold = false, align = 'center', color, outlineColor, outlineWidth = 0, overflow } = label;
    const text = String(label.string ?? '');
    const lines = breakText(text, { size: fontSize, bold }, overflow === 'wrap' || label.maxWidth ? width : undefined);
    const widest = Math.max(...lines.map((line) => lineWidth(line, bold) * fontSize));
    const size = overflow === 'shrink' && widest > width ? (fontSize * width) / widest : fontSize;
    context.font = `${bold ? WEIGHTS.bold : WEIGHTS.normal} ${size}px "${faceOf(bold)}", "Noto Sans CJK SC"`;
    context.textAlign = align;
    context.textBaseline = 'alphabetic';
    context.lineJoin = 'round';
    const isFree = !overflow && !width;
    const side = { left: -0.5, center: 0, right: 0.5 }[align as 'left'] * (isFree ? 0 : width);
    const step = size * LINE_HEIGHT;
    lines.forEach((line, index) => {
      const y = (index - (lines.length - 1) / 2) * step + size * BASELINE;
      if (outlineWidth) {
        context.strokeStyle = outlineColor;
        context.lineWidth = outlineWidth * 2 * (size / fontSize);
        context.strokeText(line, side, y);
      }
      context.fillStyle = color;
      context.fillText(line, side, y);
    });
  }
}

/** A picture's place in a text; `src` names it. */
type PicturePlace = Run & { src?: string };

/** The place after the node has followed its parent's size. */
function aligned(
  node: PrefabNode,
  parent: Size,
  { px, py }: { px: number; py: number },
  edges: Record<string, number> = {},
) {
  let { x = 0, y = 0, width = 0, height = 0 } = node;
  const { anchorX = 0.5, anchorY = 0.5 } = node;
  const { left, right, top, bottom } = edges;
  if (left !== undefined && right !== undefined) width = parent.width - left - right;
  if (top !== undefined && bottom !== undefined) height = parent.height - top - bottom;
  if (left !== undefined) x = left + width * anchorX - parent.width * px;
  else if (right !== undefined) x = parent.width * (1 - px) - right - width * (1 - anchorX);
  if (bottom !== undefined) y = bottom + height * anchorY - parent.height * py;
  else if (top !== undefined) y = parent.height * (1 - py) - top - height * (1 - anchorY);
  return { x, y, width, height };
}
