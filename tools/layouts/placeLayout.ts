/*
 * Works out where each element of a layout stands, by building a tree of Yoga nodes beside the
 * elements and reading its results back. The nodes are prepared once, with flex values, text
 * measuring and picture sizes; the same tree is then calculated and read for one screen after
 * another, and freed at the end. Each reading adds one box to an element's `boxes`, so an index
 * there means the same screen throughout the tree. Reading also centres placed elements that name
 * no edge and lets single lines of text spread into free room.
 */
import Yoga, {
  Direction,
  Edge,
  FlexDirection,
  Gutter,
  MeasureMode,
  PositionType,
  Wrap,
  Align as YogaAlign,
  Justify as YogaJustify,
  type Node as YogaNode,
} from 'yoga-layout';
import type { Align, Flex, Justify, LayoutElement, Length, TextSource } from '../../src/ui/kit/element';
import { SCREEN } from '../../src/ui/kit/theme';
import { plainText, textSize } from './measureText';

/** A box in its parent, from the parent's upper left corner, in units. */
export interface PlacedBox {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** An element with its place on each screen that was tried. */
export interface Placed {
  /**
   * Shared, not copied: repeated rows of a preview are separate `Placed` objects with the same
   * element.
   */
  element: LayoutElement;
  /** On the design's screen, then (below the root of a page or dialog) on a taller and on a wider one. */
  boxes: PlacedBox[];
  /**
   * Without samples shown, this holds only the first copy of a repeated row, so it can be shorter
   * than the list of Yoga children.
   */
  children: Placed[];
  /** What it reads in each language. */
  readings?: string[];
  /** How its text stands in its room. */
  textAlign?: 'left' | 'center' | 'right';
}

export interface Sizes {
  /** A preview: rows stand in it as often as their template asks for. */
  showsSamples: boolean;
  /** The Chinese text of a key. */
  text(key: string): string;
  /** What a label shows, in each language. */
  readings(source: TextSource): string[];
  /** The picture on an element, in its natural size. */
  picture(element: LayoutElement): NamedPicture | undefined;
}

interface NamedPicture {
  name: string;
  width: number;
  height: number;
  /** Top, bottom, left, right. */
  sliced?: [number, number, number, number];
}

/** A phone of 9:21, and a tablet of 3:4. */
const TALLER = { width: SCREEN.width, height: 1750 };
const WIDER = { width: 975, height: SCREEN.height };

/**
 * One configuration for all nodes of all layouts; freeing a tree leaves it in place for the next
 * one.
 */
const config = Yoga.Config.create();
// Places are rounded once, at the end.
config.setPointScaleFactor(0);

/** Gives every element its place. */
export function placeLayout(root: LayoutElement, sizes: Sizes): Placed {
  const placed = prepare(root, undefined, sizes);
  // The order matters: `writePrefab` compares box 0 with box 1 for the vertical edges and with box
  // 2 for the horizontal ones. A root without a screen gets a single box.
  const screens = root.screen ? [SCREEN, TALLER, WIDER] : [{ width: undefined, height: undefined }];
  for (const { width, height } of screens) {
    // Without a screen both are undefined, and the root keeps the size that its own flex values or
    // its content give it. A size that was set stays on the node until the next screen replaces
    // it.
    if (width) placed.yoga.setWidth(width);
    if (height) placed.yoga.setHeight(height);
    placed.yoga.calculateLayout(undefined, undefined, Direction.LTR);
    read(placed, undefined);
  }
  // Yoga's memory isn't garbage collected. This also reaches the sample rows that are missing in
  // `placed.children`; the boxes are plain numbers by now and survive.
  placed.yoga.freeRecursive();
  return placed;
}

/**
 * The nodes are valid only until `placeLayout` frees them; its callers get the same objects typed
 * as `Placed`, without sight of `yoga`.
 */
interface Preparing extends Placed {
  yoga: YogaNode;
  children: Preparing[];
}

function prepare(element: LayoutElement, parent: LayoutElement | undefined, sizes: Sizes): Preparing {
  const yoga = Yoga.Node.createWithConfig(config);
  const placed: Preparing = { element, yoga, boxes: [], children: [] };
  applyFlex(yoga, element.flex);
  // Yoga takes a measure function only on a node without children, so an element with text has to
  // be a leaf.
  if (element.text) prepareText(placed, parent, sizes);
  else applyPictureSize(placed, parent, sizes);
  for (const child of element.children) {
    // The rows that will stand there have their room; only previews show more than the template.
    for (let copy = 0; copy < (child.samples ?? 1); copy++) {
      const below = prepare(child, element, sizes);
      yoga.insertChild(below.yoga, yoga.getChildCount());
      // With 5 samples, Yoga lays out five rows either way, but outside a preview only the first
      // gets boxes and is written.
      if (copy === 0 || sizes.showsSamples) placed.children.push(below);
    }
  }
  return placed;
}

const ALIGN: Record<Align, YogaAlign> = {
  start: YogaAlign.FlexStart,
  center: YogaAlign.Center,
  end: YogaAlign.FlexEnd,
  stretch: YogaAlign.Stretch,
};
const JUSTIFY: Record<Justify, YogaJustify> = {
  start: YogaJustify.FlexStart,
  center: YogaJustify.Center,
  end: YogaJustify.FlexEnd,
  between: YogaJustify.SpaceBetween,
  around: YogaJustify.SpaceAround,
  evenly: YogaJustify.SpaceEvenly,
};
/**
 * The same order as the four numbers of `padding` and `margin` and as the list of distances in
 * `applyFlex`; all are matched by index.
 */
const EDGES = [Edge.Top, Edge.Right, Edge.Bottom, Edge.Left];

function applyFlex(yoga: YogaNode, flex: Flex) {
  yoga.setFlexDirection(flex.direction === 'row' ? FlexDirection.Row : FlexDirection.Column);
  if (flex.wrap) yoga.setFlexWrap(Wrap.Wrap);
  if (flex.gap) yoga.setGap(Gutter.All, flex.gap);
  if (flex.align) yoga.setAlignItems(ALIGN[flex.align]);
  if (flex.justify) yoga.setJustifyContent(JUSTIFY[flex.justify]);
  if (flex.self) yoga.setAlignSelf(ALIGN[flex.self]);
  if (flex.grow) {
    // What grows also gives way: its own content doesn't push its neighbours out.
    yoga.setFlexGrow(flex.grow);
    yoga.setFlexShrink(1);
    // With a basis of 0 the shares depend on `grow` alone: 1 and 2 in a row of 300 become 100 and
    // 200, whatever they contain.
    yoga.setFlexBasis(0);
  }
  const lengths: [Length | undefined, (length: Length) => void][] = [
    [flex.width, (length) => yoga.setWidth(length)],
    [flex.height, (length) => yoga.setHeight(length)],
    [flex.minWidth, (length) => yoga.setMinWidth(length)],
    [flex.maxWidth, (length) => yoga.setMaxWidth(length)],
    [flex.minHeight, (length) => yoga.setMinHeight(length)],
    [flex.maxHeight, (length) => yoga.setMaxHeight(length)],
  ];
  // Compared with undefined because a length of 0 is a real limit; the gaps and paddings above may
  // skip 0, which is Yoga's default anyway.
  for (const [length, set] of lengths) if (length !== undefined) set(length);
  EDGES.forEach((edge, index) => {
    if (flex.padding?.[index]) yoga.setPadding(edge, flex.padding[index]);
    if (flex.margin?.[index]) yoga.setMargin(edge, flex.margin[index]);
  });
  const { place } = flex;
  if (!place) return;
  // Takes the element out of the flow, so it no longer moves its neighbours. A direction without
  // any edge is settled later, in `read`.
  yoga.setPositionType(PositionType.Absolute);
  [place.top, place.right, place.bottom, place.left].forEach((distance, index) => {
    if (distance !== undefined) yoga.setPosition(EDGES[index], distance);
  });
}

/** A picture alone has its natural size; with one side given, the other follows. */
function applyPictureSize({ element, yoga }: Preparing, parent: LayoutElement | undefined, sizes: Sizes) {
  const { flex, children } = element;
  // Children in the flow decide the size themselves; those with a place don't count, as they add
  // nothing to it.
  if (children.some((child) => !child.flex.place)) return;
  const natural = sizes.picture(element);
  if (!natural) return;
  const { place = {}, self = parent?.flex.align } = flex;
  const isRow = parent?.flex.direction === 'row';
  // An align that is given nowhere counts as not stretched here, although Yoga would stretch by
  // default: the picture then keeps its natural size.
  const stretches = self === 'stretch' && !flex.place;
  const isWide = flex.width !== undefined || (place.left !== undefined && place.right !== undefined);
  const isHigh = flex.height !== undefined || (place.top !== undefined && place.bottom !== undefined);
  // The width is left alone where something else sets it: a length, two opposite edges, stretching
  // in a column or growing in a row. Otherwise a picture of 200 × 100 with a height of 50 gets the
  // ratio 0.5 and a width of 100. A height that isn't a number gives no ratio, so the natural
  // width stays.
  if (!isWide && !(stretches && !isRow) && !(flex.grow && isRow)) {
    const ratio = typeof flex.height === 'number' ? flex.height / natural.height : 1;
    yoga.setWidth(natural.width * ratio);
  }
  if (!isHigh && !(stretches && isRow) && !(flex.grow && !isRow)) {
    const ratio = typeof flex.width === 'number' ? flex.width / natural.width : 1;
    yoga.setHeight(natural.height * ratio);
  }
}

function prepareText(placed: Preparing, parent: LayoutElement | undefined, sizes: Sizes) {
  const { element, yoga } = placed;
  const { wraps, rich } = element.text!;
  const readings = sizes.readings(element.text!).map((text) => (rich ? plainText(text) : text));
  placed.readings = readings;
  yoga.setMeasureFunc((width, mode) => {
    const room = wraps && mode !== MeasureMode.Undefined ? width : undefined;
    // Room for the longest of all languages.
    const natural = readings.map((text) => textSize(text, element.text!, room));
    // A text that is empty in every language is 0 wide but still one line high. `widenText` leaves
    // that 0 alone, and `writePrefab` takes it as the sign of a text that sizes itself.
    const widest = readings.some(Boolean) ? Math.max(...natural.map((each) => each.width)) : 0;
    return {
      width: mode === MeasureMode.Exactly ? width : widest,
      height: Math.max(...natural.map((each) => each.height)),
    };
  });
  placed.textAlign = textAlign(element, parent);
  const { flex } = parent ?? {};
  if (!flex || element.flex.place) return;
  // In a row a long text gives way instead of pushing past the end. In a column its box spans the
  // full width even if the parent centres its children; `textAlign` reads the flex values, not the
  // node, so the text still appears centred.
  if (flex.direction === 'row') yoga.setFlexShrink(1);
  else if (!element.flex.self && element.flex.width === undefined) yoga.setAlignSelf(YogaAlign.Stretch);
}

function textAlign({ flex, components }: LayoutElement, parent: LayoutElement | undefined) {
  // An align written on the component wins over everything derived from the position below.
  const given = components.find(({ kind }) => kind === 'Label' || kind === 'RichText')?.props.align;
  if (given) return given as Placed['textAlign'];
  const side = (align: Align | Justify | undefined) =>
    align === 'start' ? 'left' : align === 'end' ? 'right' : undefined;
  if (flex.place) {
    const { left, right } = flex.place;
    if (left !== undefined && right === undefined) return 'left';
    return right !== undefined && left === undefined ? 'right' : 'center';
  }
  if (!parent) return 'center';
  // Beside others in a row a text starts at the left; alone, it follows the row's justify, where
  // `between` and its like count as the middle.
  const isAlone = parent.children.filter((child) => !child.flex.place).length === 1;
  if (parent.flex.direction === 'row') return isAlone ? (side(parent.flex.justify ?? 'start') ?? 'center') : 'left';
  const across = flex.self ?? parent.flex.align ?? 'stretch';
  return across === 'stretch' ? 'left' : (side(across) ?? 'center');
}

function read(placed: Preparing, parent: Preparing | undefined) {
  const { yoga, element } = placed;
  const box: PlacedBox = {
    left: yoga.getComputedLeft(),
    top: yoga.getComputedTop(),
    width: yoga.getComputedWidth(),
    height: yoga.getComputedHeight(),
  };
  // The parent has already pushed its box for this screen, so its last one belongs to the same
  // pass. `y` points up while `top` grows downwards, hence the minus below.
  const around = parent?.boxes[parent.boxes.length - 1];
  const { place } = element.flex;
  if (around && place) {
    if (place.left === undefined && place.right === undefined)
      box.left = (around.width - box.width) / 2 + (place.x ?? 0);
    if (place.top === undefined && place.bottom === undefined)
      box.top = (around.height - box.height) / 2 - (place.y ?? 0);
  }
  placed.boxes.push(box);
  for (const child of placed.children) read(child, placed);
  // Runs after all children have been read, because widening looks at the boxes of the neighbours
  // on this screen.
  for (const child of placed.children) widenText(child, placed);
}

/** A line of text may use the free room beside it: other languages and later texts are longer. */
function widenText(placed: Preparing, parent: Preparing) {
  const { element, textAlign } = placed;
  const { flex, text } = element;
  if (!text || text.wraps || flex.width !== undefined || flex.maxWidth !== undefined || isLive(parent.element)) return;
  const last = placed.boxes.length - 1;
  const box = placed.boxes[last];
  if (box.width === 0) return;
  const around = parent.boxes[last];
  const [, paddingRight, , paddingLeft] = parent.element.flex.padding ?? [0, 0, 0, 0];
  let from = paddingLeft;
  let to = around.width - paddingRight;
  if (flex.place) {
    if (flex.place.left !== undefined && flex.place.right !== undefined) return;
  } else {
    if (parent.element.flex.direction !== 'row' || parent.element.flex.wrap) return;
    const gap = parent.element.flex.gap ?? 0;
    // Narrows the free room to the nearest neighbour on each side. A text from 0 to 100 with a
    // neighbour at 300 and a gap of 10 may reach 290.
    for (const { element: other, boxes } of parent.children) {
      const { left, width } = boxes[last];
      if (other === element || other.flex.place) continue;
      if (left < box.left) from = Math.max(from, left + width + gap);
      else to = Math.min(to, left - gap);
    }
  }
  const right = box.left + box.width;
  if (textAlign === 'left' && to > right) box.width = to - box.left;
  if (textAlign === 'right' && from < box.left) Object.assign(box, { left: from, width: right - from });
  // Grows equally on both sides so that the middle stays put: a box from 100 to 150 in a free room
  // from 0 to 400 gains 100 on each side and becomes 0 to 250.
  if (textAlign === 'center') {
    const more = Math.max(0, Math.min(box.left - from, to - right));
    Object.assign(box, { left: box.left - more, width: box.width + 2 * more });
  }
}

/** The engine places its children while playing. */
export function isLive({ components }: LayoutElement) {
  return components.some(({ kind }) => kind === 'Layout');
}
