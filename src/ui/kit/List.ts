import { Box, type BoxProps, Image, Stack, withComponent } from './Box';
import { component, type LayoutElement, node, template } from './element';
import { ScrollView } from './ScrollView';
import type { Space } from './theme';

interface RowsProps extends Omit<BoxProps, 'children' | 'live'> {
  /** One row, with its class as `view`; the code makes and fills the copies. */
  row: LayoutElement;
  /** Shown by the code (or by the list itself, see there) while there are no rows. */
  empty?: LayoutElement;
  /** How many rows a preview shows; a list that doesn't scroll leaves room for them. */
  samples?: number;
}

export interface ListProps extends Omit<RowsProps, 'direction' | 'wrap'> {
  gap?: Space;
}

/**
 * A vertical list of any length (`UIListView`): only as many rows exist as can be seen.
 * Give it a height or let it grow. Its panel shows and hides `empty`.
 */
export function List({ row, gap = 12, samples = 8, empty, ...props }: ListProps): LayoutElement {
  const template: LayoutElement = { ...row, hidden: true, samples };
  const list = ScrollView({ ...props, gap, padding: [gap, 0], children: template });
  if (empty) list.children.push(placed(empty));
  return withComponent(list, 'UIListView', {
    item: node(template),
    scrollView: component(list, 'ScrollView'),
    spacing: gap,
    spawnCount: ({ height }) => Math.ceil(height / (heightOf(row) + gap)) + 2,
  });
}

export interface VirtualListProps extends RowsProps {
  /** Comes to rest with the beginning of a row, and glides no further. */
  snaps?: boolean;
}

/**
 * A list of any length (`UIList`), for what `List` can't do: in a row (`direction="row"`), line by line (`wrap`), or
 * with rows of different height (`props={{ adaptiveSize: true }}` on the row). Give it a height or let it grow.
 */
export function VirtualList({ row, empty, gap = 12, samples = 8, snaps, ...props }: VirtualListProps): LayoutElement {
  const template: LayoutElement = { ...row, hidden: true, samples };
  const horizontal = props.direction === 'row' && !props.wrap;
  const list = ScrollView({
    padding: horizontal ? [0, gap] : [gap, 0],
    ...props,
    gap,
    horizontal,
    inertia: snaps ? false : undefined,
    live: true,
    children: template,
  });
  if (empty) list.children.push(placed(empty));
  return withComponent(list, 'UIList', { tmpNode: node(template) });
}

/** Out of the rows' way: where it says, or in the middle. */
function placed(element: LayoutElement): LayoutElement {
  return { ...element, flex: { ...element.flex, place: element.flex.place ?? {} } };
}

/** A line of its own among the rows. */
const asWide = (element: LayoutElement): LayoutElement => ({ ...element, flex: { ...element.flex, width: '100%' } });

function heightOf({ flex: { height }, name }: LayoutElement): number {
  if (typeof height !== 'number') throw new Error(`The row ${name ?? ''} of a list needs a height`);
  return height;
}

export interface ItemsProps extends RowsProps {
  /** Name of the node that the rows stand in. */
  content?: string;
  /** Can be moved when there are more rows than room. */
  scrolls?: boolean;
  /** Of one that scrolls: marks at its upper and lower edge while there is more that way. */
  arrows?: boolean;
  /** Of one that scrolls: as high as its rows, and no higher than `height`; for dialogs that are `live`. */
  fits?: boolean;
  /** One that `fits` gets no lower again: for lists below tabs. */
  steady?: boolean;
}

/**
 * A short list (`UIItemsEx`): one row for each element, in a column, a row, or line by line (`wrap`, give it a width).
 * Rows in a row stay in the middle of their place (at its left with the `anchor` [0, 0.5]), others begin at its top.
 * Shows `empty` itself.
 */
export function Items({ row, empty, content, scrolls, arrows, samples = 3, ...props }: ItemsProps): LayoutElement {
  const template: LayoutElement = { ...row, hidden: true, samples };
  const { direction, gap, padding, align = 'center', justify, wrap, ...own } = props;
  const isRow = direction === 'row' && !wrap;
  const inner: BoxProps = {
    direction: wrap ? 'row' : direction,
    gap,
    padding,
    align,
    justify,
    wrap,
    live: true,
    children: template,
  };
  const anchor = own.anchor ?? (isRow ? undefined : ([0.5, 1] as const));
  let element: LayoutElement;
  let parent: LayoutElement;
  if (scrolls) {
    element = ScrollView({ ...own, ...inner, content, horizontal: isRow });
    [parent] = element.children;
  } else if (content || empty) {
    parent = Box({ ...inner, name: content, anchor, width: wrap ? '100%' : undefined });
    element = Stack({ ...own, justify: isRow ? 'center' : 'start', children: parent });
  } else {
    element = parent = Box({ ...own, ...inner, anchor });
  }
  // Where the list is as high as its content, it is a part of that.
  const objNoHaveItems = empty && { ...(own.fits ? asWide(empty) : placed(empty)), hidden: true };
  if (objNoHaveItems) (own.fits ? parent : element).children.push(objNoHaveItems);
  const marks = arrows
    ? [
        Image({ image: 'ui_chevron_up', top: -4, x: 0, hidden: true }),
        Image({ image: 'ui_chevron_down', bottom: -4, x: 0, hidden: true }),
      ]
    : [];
  element.children.push(...marks);
  return withComponent(element, 'UIItemsEx', {
    objUp: arrows && node(marks[0]),
    objDown: arrows && node(marks[1]),
    objItem: node(template),
    objItemParent: node(parent),
    objNoHaveItems: objNoHaveItems && node(objNoHaveItems),
    scrollView: scrolls ? component(element, 'ScrollView') : undefined,
  });
}

/** A few views that keep their place while the list changes (`ContentGroup`), in a column, a row, or line by line. */
export function Group({ row, ...props }: Omit<BoxProps, 'children' | 'live'> & { row: LayoutElement }): LayoutElement {
  const group = Box({ anchor: [0.5, 1], ...props, live: true });
  return withComponent(group, 'ContentGroup', { itemRenderer: template(row), content: node(group) });
}
