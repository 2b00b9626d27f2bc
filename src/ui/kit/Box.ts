import type {
  Align,
  Children,
  ComponentUse,
  Edges,
  Flex,
  Justify,
  LayoutElement,
  LayoutValue,
  Length,
  Place,
} from './element';
import { childList, component } from './element';
import { type Color, colorOf, type Space } from './theme';

/** Sides from one value, [vertical, horizontal], or [top, right, bottom, left]. */
export type Sides<T extends number> = T | readonly [T, T] | readonly [T, T, T, T];

/** What any element can have. */
export interface ElementProps extends Place {
  /** By this name the view's class finds it; several of one name make a list. */
  name?: string;
  /** Class that stands on this node; `props` are plain values for its members. */
  view?: string;
  props?: Record<string, LayoutValue>;
  /** More components, by class name. */
  add?: Record<string, Record<string, LayoutValue>>;
  width?: Length;
  height?: Length;
  minWidth?: number;
  maxWidth?: number;
  minHeight?: number;
  maxHeight?: number;
  /** Takes its share of the room that is left in its row or column. */
  grow?: boolean | number;
  /** Its own place across the row or column. */
  self?: Align;
  margin?: Sides<number>;
  /** Covers its parent wholly, or but for this margin. */
  fill?: boolean | Sides<number>;
  /** Hidden until the code shows it. */
  hidden?: boolean;
  /** 0 to 255. */
  opacity?: number;
  /** Degrees, counter-clockwise. */
  angle?: number;
  /** A negative first value mirrors. */
  scale?: number | readonly [number, number];
  /** The point that its place, size changes and scale refer to; the middle when left out. */
  anchor?: readonly [number, number];
}

export interface PictureProps {
  /** Name of a picture of the layout's bundle or of the shared ones. Nine-slices stretch by themselves. */
  image?: string;
  /** Only when another bundle has it. */
  bundle?: string;
  /** Tints the picture. */
  color?: Color;
  gray?: boolean;
  /** The picture that the code will set there, for instance: for previews. */
  sampleImage?: string;
}

export interface BoxProps extends ElementProps, PictureProps {
  /** Width and height. */
  size?: number;
  direction?: 'row' | 'column';
  gap?: Space;
  padding?: Sides<Space>;
  /** Across the direction. */
  align?: Align;
  /** Along the direction. */
  justify?: Justify;
  /** Starts a new line where the children don't fit. */
  wrap?: boolean;
  /** The engine places the children again whenever one of them changes its size or is hidden. */
  live?: boolean;
  /** Takes every touch that reaches it. */
  blocks?: boolean;
  children?: Children;
}

/** The element under all others: a node with an optional picture, and its children in a column unless told otherwise. */
export function Box(props: BoxProps): LayoutElement {
  const { direction = 'column', gap, padding, align, justify, wrap, size, children } = props;
  const element = bare(props);
  element.flex = {
    ...element.flex,
    direction,
    gap,
    padding: padding === undefined ? undefined : edges(padding),
    align,
    justify,
    wrap,
    width: props.width ?? size,
    height: props.height ?? size,
  };
  element.children = childList(children);
  if (props.image !== undefined || props.color || props.sampleImage) element.components.unshift(sprite(props));
  element.samplePicture = props.sampleImage;
  if (props.live) element.components.push(liveLayout(props));
  if (props.blocks) element.components.push({ kind: 'InputBlocker', props: {} });
  return element;
}

export function Row(props: Omit<BoxProps, 'direction'>): LayoutElement {
  return Box({ align: 'center', ...props, direction: 'row' });
}

export function Column(props: Omit<BoxProps, 'direction'>): LayoutElement {
  return Box({ align: 'center', ...props, direction: 'column' });
}

/** Children over one another, each in the middle unless it says where. The first gives the size, unless the stack has one. */
export function Stack({ children, ...props }: Omit<BoxProps, 'direction' | 'gap' | 'wrap'>): LayoutElement {
  const element = Box({ align: 'center', justify: 'center', ...props });
  element.children = childList(children);
  element.children.forEach((child, index) => {
    if (index > 0 && !child.flex.place) child.flex.place = {};
  });
  return element;
}

/** A picture, in its natural size unless given one. */
export function Image(props: BoxProps): LayoutElement {
  return Stack({ ...props, image: props.image ?? '' });
}

/** A plain coloured ground. */
export function Fill({ color, ...props }: BoxProps & { color: Color }): LayoutElement {
  return Box({ ...props, image: 'ui_white', color });
}

/** Shows only what lies inside it. */
export function Mask({
  shape = 'rect',
  radius,
  ...props
}: BoxProps & { shape?: 'rect' | 'ellipse' | 'rounded'; radius?: number }) {
  return withComponent(Box(props), 'Mask', { shape, radius });
}

/** An animated figure. Give it the size of what it shows; its origin is the node's anchor. */
export function Skeleton({
  skeleton,
  animation,
  loop,
  ...props
}: Omit<BoxProps, 'image' | 'color' | 'gray'> & { skeleton?: string; animation?: string; loop?: boolean }) {
  return withComponent(Box({ ...props, bundle: undefined }), 'Skeleton', {
    skeleton,
    bundle: props.bundle,
    animation,
    loop,
  });
}

/** Puts another layout here: the default export of its file, or any element. Its own name and place can be changed. */
export function Use({
  of,
  ...props
}: ElementProps & { of: LayoutElement | { root: LayoutElement }; size?: number }): LayoutElement {
  const root = 'root' in of ? of.root : of;
  const outer = bare(props);
  const given = <T extends object>(values: T) =>
    Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined)) as T;
  return {
    ...root,
    ...given(outer),
    screen: undefined,
    flex: { ...root.flex, ...given(outer.flex), ...(props.size && { width: props.size, height: props.size }) },
    components: [...root.components, ...outer.components],
    children: root.children,
  };
}

/** An element with what all of them can have, and no children. */
export function bare(props: ElementProps): LayoutElement {
  const { scale } = props;
  const [scaleX, scaleY] = typeof scale === 'number' ? [scale, scale] : (scale ?? []);
  const components: ComponentUse[] = Object.entries(props.add ?? {}).map(([kind, values]) => ({ kind, props: values }));
  if (props.view) components.push({ kind: props.view, props: props.props ?? {} });
  else if (props.props) throw new Error(`${props.name ?? 'An element'} has props, but no view to give them to`);
  return {
    name: props.name,
    flex: flexOf(props),
    anchorX: props.anchor?.[0],
    anchorY: props.anchor?.[1],
    scaleX,
    scaleY,
    angle: props.angle,
    opacity: props.opacity,
    hidden: props.hidden,
    view: props.view,
    components,
    children: [],
  };
}

function flexOf(props: ElementProps): Flex {
  const { width, height, minWidth, maxWidth, minHeight, maxHeight, self, grow, margin } = props;
  return {
    width,
    height,
    minWidth,
    maxWidth,
    minHeight,
    maxHeight,
    self,
    grow: grow === true ? 1 : grow || undefined,
    margin: margin === undefined ? undefined : edges(margin),
    place: placeOf(props),
  };
}

function placeOf({ fill, top, right, bottom, left, x, y, belowMenu, besideMenu }: ElementProps): Place | undefined {
  if (fill !== undefined && fill !== false) {
    const [t, r, b, l] = edges(fill === true ? 0 : fill);
    return { top: t, right: r, bottom: b, left: l };
  }
  const place = { top, right, bottom, left, x, y, belowMenu, besideMenu };
  return Object.values(place).some((value) => value !== undefined) ? place : undefined;
}

export function edges(sides: Sides<number>): Edges {
  if (typeof sides === 'number') return [sides, sides, sides, sides];
  return sides.length === 2 ? [sides[0], sides[1], sides[0], sides[1]] : [...sides];
}

function sprite({ image = '', bundle, color, gray }: PictureProps): ComponentUse {
  return { kind: 'Sprite', props: { bundle, image, color: color && colorOf(color), gray } };
}

export function withComponent(
  element: LayoutElement,
  kind: string,
  props: Record<string, LayoutValue> = {},
): LayoutElement {
  element.components.push({ kind, props });
  return element;
}

/** The engine's own layout, for children whose sizes are known only while playing. */
function liveLayout(props: BoxProps): ComponentUse {
  const { direction = 'column', gap = 0, padding = 0, align, justify, wrap, size } = props;
  const [paddingTop, paddingRight, paddingBottom, paddingLeft] = edges(padding);
  const type = wrap ? 'grid' : direction === 'row' ? 'horizontal' : 'vertical';
  const length = (direction === 'row' ? props.width : props.height) ?? size;
  return {
    kind: 'Layout',
    props: {
      type,
      spacingX: gap,
      spacingY: gap,
      paddingTop,
      paddingRight,
      paddingBottom,
      paddingLeft,
      resize: length !== undefined && !wrap ? 'none' : 'container',
      align: align === 'stretch' ? undefined : align,
      justify: wrap && justify !== 'between' ? justify : undefined,
    },
  };
}

/**
 * Calls a method of the view around it. `onClick="onBtnBuyClick"` on a button is the method's name in the class
 * that stands on the nearest node with a `view`.
 */
export function handlers(
  calls: Record<string, string | undefined>,
  sound?: string,
): Record<string, Record<string, LayoutValue>> {
  const given = Object.entries(calls).filter(([, method]) => method);
  if (given.length === 0) return {};
  return {
    EventCalls: {
      calls: given.map(([event, method]) => ({ event, method: method! })),
      target: component('view', 'view'),
      sound,
    },
  };
}
