import type { Text } from '../../app/data';
import type { PrefabValue } from '../../engine/prefabFormat';

/** What a layout file says, before the build gives everything its place. Plain data, made by the elements of the kit. */
export interface LayoutElement {
  name?: string;
  flex: Flex;
  anchorX?: number;
  anchorY?: number;
  scaleX?: number;
  scaleY?: number;
  angle?: number;
  opacity?: number;
  hidden?: boolean;
  /** The root of a page or dialog: as large as the screen. */
  screen?: boolean;
  /** Its size comes from its text, where nothing else gives one. */
  text?: TextSource;
  /** Class that the handlers named below this node belong to. */
  view?: string;
  /** The picture that a preview shows where the code will set one. */
  samplePicture?: string;
  /** The template of rows: there is room for this many of them. */
  samples?: number;
  components: ComponentUse[];
  children: LayoutElement[];
  /** A fragment: stands for its children. */
  fragment?: boolean;
}

export interface ComponentUse {
  kind: string;
  props: Record<string, LayoutValue>;
}

/** A text of the table as it stands in Chinese. */
export interface TextValue {
  $text: string;
}

export type LayoutValue =
  | TextValue
  | PrefabValue
  | undefined
  | NodeLink
  | RowTemplate
  | SizedValue
  | LayoutValue[]
  | { [key: string]: LayoutValue };

/** Another node of the layout, or a component on it. */
export interface NodeLink {
  $link: string | LayoutElement;
  kind?: string;
}
export interface RowTemplate {
  $row: LayoutElement;
}
/** A value that depends on how large its node becomes: on the tallest screen, where it follows the screen. */
export type SizedValue = (size: { width: number; height: number }) => PrefabValue;

/** Lengths in units of the design, or a share of the parent such as "50%". */
export type Length = number | `${number}%`;

export interface Flex {
  direction?: 'row' | 'column';
  wrap?: boolean;
  gap?: number;
  /** Top, right, bottom, left. */
  padding?: Edges;
  margin?: Edges;
  align?: Align;
  justify?: Justify;
  self?: Align;
  grow?: number;
  shrink?: number;
  width?: Length;
  height?: Length;
  minWidth?: number;
  maxWidth?: number;
  minHeight?: number;
  maxHeight?: number;
  /** Out of the flow: distances to the parent's edges, or from its middle. */
  place?: Place;
}

export type Edges = [top: number, right: number, bottom: number, left: number];
export type Align = 'start' | 'center' | 'end' | 'stretch';
export type Justify = 'start' | 'center' | 'end' | 'between' | 'around' | 'evenly';

export interface Place {
  top?: number;
  right?: number;
  bottom?: number;
  left?: number;
  /** From the parent's middle to the right and upwards. */
  x?: number;
  y?: number;
  /** At least this far below the menu button that some hosts lay over the screen's upper right corner. */
  belowMenu?: number;
  /** Gives way to that button, to the left; what is stretched ends there. */
  besideMenu?: boolean;
}

export interface TextSource {
  /** Key of the text table. */
  key?: string;
  /** The text itself, or an example of what will stand there. */
  sample?: Text;
  size: number;
  bold: boolean;
  /** Breaks lines at the width it gets. */
  wraps: boolean;
  rich: boolean;
}

/** A compiled file's default export: one layout, or several. */
export interface Prefab {
  /** Where it lies outside features; those have bundles of their own. */
  bundle?: string;
  path: string;
  root: LayoutElement;
  /** It is shipped with its samples: a layout without code, to look at in the gallery. */
  isSample?: boolean;
}

/** Names a layout by its path. What shows before the game runs also names its bundle, first. */
export function prefab(path: string, root: LayoutElement): Prefab;
export function prefab(bundle: string, path: string, root: LayoutElement): Prefab;
export function prefab(...args: [string, LayoutElement] | [string, string, LayoutElement]): Prefab {
  if (args.length === 2) return { path: args[0], root: args[1] };
  const [bundle, path, root] = args;
  return { bundle, path, root };
}

/** Another node of the same layout: by name (the nearest one counts) or as an element that stands in it. */
export function node(target: string | LayoutElement): NodeLink {
  return { $link: target };
}

/** A component on another node of the same layout. */
export function component(target: string | LayoutElement, kind: string): NodeLink {
  return { $link: target, kind };
}

/** A layout of its own, from which code makes nodes: the row of a list. */
export function template(root: LayoutElement): RowTemplate {
  return { $row: root };
}

export type Children = LayoutElement | Children[] | false | '' | null | undefined;

export function childList(children: Children): LayoutElement[] {
  if (!children) return [];
  if (Array.isArray(children)) return children.flatMap(childList);
  return children.fragment ? children.children : [children];
}
