import { Box, type BoxProps, Row, withComponent } from './Box';
import type { LayoutElement } from './element';
import { node } from './element';

export interface ScrollViewProps extends Omit<BoxProps, 'live'> {
  horizontal?: boolean;
  /** Name of the node that moves; its children are those of the scroll view. */
  content?: string;
  /** The children change while playing: the engine places them again. */
  live?: boolean;
  /** As high as its content, and no higher than `height`; for dialogs that are `live`. */
  fits?: boolean;
  /** One that `fits` gets no lower again: for lists below tabs. */
  steady?: boolean;
  /** False: nothing glides on after a fling. */
  inertia?: boolean;
}

/** Moves what is larger than itself: vertically, unless told otherwise. */
export function ScrollView({
  horizontal,
  content = 'content',
  live,
  fits,
  steady,
  inertia,
  ...props
}: ScrollViewProps): LayoutElement {
  const { children, gap, padding, align, justify, wrap, ...own } = props;
  const moving = Box({
    name: content,
    direction: horizontal || wrap ? 'row' : 'column',
    children,
    gap,
    padding,
    align: align ?? 'center',
    justify,
    wrap,
    live,
    ...(horizontal
      ? { left: 0, top: 0, bottom: 0, anchor: [0, 0.5] }
      : { ...(fits ? { self: 'stretch' } : { top: 0, left: 0, right: 0 }), anchor: [0.5, 1] }),
  });
  const { height, ...free } = own;
  const view = withComponent(
    Box({ ...(fits ? { ...free, maxHeight: height as number } : own), children: moving }),
    'Mask',
  );
  if (fits) withComponent(view, 'FitHeight', { highest: height as number, steady });
  return withComponent(view, 'ScrollView', {
    content: node(moving),
    horizontal: horizontal ?? false,
    vertical: !horizontal,
    inertia,
  });
}

/** Pages side by side, each as large as the view. */
export function PageView({ children, ...props }: BoxProps & { width: number; height: number }): LayoutElement {
  const { width, height } = props;
  const pages = Row({ name: 'content', left: 0, height, anchor: [0, 0.5], children });
  for (const page of pages.children) page.flex = { ...page.flex, width, height };
  return withComponent(withComponent(Box({ ...props, children: pages }), 'Mask'), 'PageView', { content: node(pages) });
}
