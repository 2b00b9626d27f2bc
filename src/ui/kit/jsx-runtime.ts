/*
 * Turns TSX into plain layout data: a tag becomes a direct function call whose result is its
 * LayoutElement, so nothing is left to render later.
 */
import { type Children, childList, type LayoutElement } from './element';

type Element<P> = (props: P) => LayoutElement;

/** TSX of layouts: every element is a function, called at once. */
export function jsx<P>(type: Element<P>, props: P): LayoutElement {
  return type(props);
}
export { jsx as jsxDEV, jsx as jsxs };

export function Fragment({ children }: { children?: Children }): LayoutElement {
  // Nested fragments are already flattened by childList here, so a parent has one level to unwrap.
  return { fragment: true, flex: {}, components: [], children: childList(children) };
}

export namespace JSX {
  export type Element = LayoutElement;
  export type ElementType = (props: any) => LayoutElement;
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  export type IntrinsicElements = Record<never, never>;
}
