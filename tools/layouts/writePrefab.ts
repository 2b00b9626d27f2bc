import type { PrefabComponent, PrefabNode, PrefabValue } from '../../src/engine/prefabFormat';
import type { ComponentUse, LayoutElement, LayoutValue, NodeLink, Place } from '../../src/ui/kit/element';
import { text as measures, SCREEN, touch } from '../../src/ui/kit/theme';
import { textSize } from './measureText';
import { isLive, type Placed, type PlacedBox, placeLayout, type Sizes } from './placeLayout';

/** What a layout needs of the rest of the project while it is written. */
export interface Surroundings extends Sizes {
  /** Where a picture is found: values for the members of a sprite. */
  sprite(props: ComponentUse['props'], element: LayoutElement): Record<string, PrefabValue | undefined>;
  /** Notes a mistake of the file that is being compiled. */
  mistake(message: string): void;
  /** Notes a class that the layout uses. */
  uses(kind: string): void;
}

/** The engine's own components; every other class is found by its file's name. */
const ENGINE_KINDS = new Set(
  'Sprite Label RichText Button Toggle EditBox ProgressBar ScrollView PageView Layout Mask Alignment InputBlocker Skeleton'.split(
    ' ',
  ),
);

const TOUCHED = new Set(['Button', 'Toggle']);

/** A layout as plain data: everything in its place, its links as positions in the tree. */
export function writePrefab(root: LayoutElement, surroundings: Surroundings): PrefabNode {
  return new Writer(placeLayout(root, surroundings), surroundings).write();
}

interface Spot {
  placed: Placed;
  parent?: Spot;
  path: number[];
}

class Writer {
  private readonly spots = new Map<LayoutElement, Spot>();
  private readonly repeated = new Set<LayoutElement>();

  constructor(
    private readonly root: Placed,
    private readonly surroundings: Surroundings,
  ) {
    this.visit({ placed: root, path: [] });
  }

  write(): PrefabNode {
    if (this.root.boxes[0].width === SCREEN.width) this.checkReach(this.root, 0);
    return this.node(this.spots.get(this.root.element)!, this.root);
  }

  /** What there is to read lies on the screen; `left` is where its parent begins there. */
  private checkReach({ element, boxes: [box], children }: Placed, left: number) {
    const { components, hidden, scaleX } = element;
    // Rows to come, live rows, what scrolls and what grows have other places in the game.
    if ((hidden && box.width === 0) || isLive(element) || components.some(({ kind }) => kind === 'Mask') || scaleX)
      return;
    const from = left + box.left;
    const beyond = Math.round(Math.max(-from, from + box.width - SCREEN.width));
    if (element.text && beyond > 0) {
      this.surroundings.mistake(`${label(element)} reaches ${beyond} units beyond the screen`);
    }
    for (const child of children) this.checkReach(child, from);
  }

  private visit(spot: Spot) {
    const { element, children } = spot.placed;
    // The further rows of a preview: what lies in them refers to the first one's.
    if (this.spots.has(element) && element.samples) return;
    if (this.spots.has(element)) this.repeated.add(element);
    else this.spots.set(element, spot);
    children.forEach((placed, index) => {
      this.visit({ placed, parent: spot, path: [...spot.path, index] });
    });
  }

  private node(spot: Spot, placed: Placed): PrefabNode {
    const { element } = placed;
    const [box] = placed.boxes;
    const parent = spot.parent?.placed;
    const [anchorX, anchorY] = this.anchor(placed, parent);
    const place = parent && placeIn(box, parent, anchorX, anchorY);
    const components = element.components.map((use) => this.component(use, spot, placed));
    const alignment = this.alignment(placed, parent);
    if (alignment && !components.some(({ kind }) => kind === 'Alignment')) components.push(alignment);
    return compact({
      name: element.name,
      x: place?.x || undefined,
      y: place?.y || undefined,
      width: Math.round(box.width) || undefined,
      height: Math.round(box.height) || undefined,
      anchorX: anchorX === 0.5 ? undefined : anchorX,
      anchorY: anchorY === 0.5 ? undefined : anchorY,
      scaleX: element.scaleX,
      scaleY: element.scaleY,
      angle: element.angle || undefined,
      opacity: element.opacity,
      active: element.hidden ? (false as const) : undefined,
      components: components.length ? components : undefined,
      children: placed.children.length
        ? placed.children.map((child, index) =>
            this.node({ placed: child, parent: { ...spot, placed }, path: [...spot.path, index] }, child),
          )
        : undefined,
    });
  }

  /** A text that takes its own size grows away from the side it stands at. */
  private anchor({ element, textAlign, boxes }: Placed, parent: Placed | undefined): [number, number] {
    const { text, anchorX, anchorY } = element;
    const isFree = text && !text.wraps && this.isFree(element, boxes[0], parent);
    const side = isFree ? { left: 0, center: 0.5, right: 1 }[textAlign ?? 'center'] : 0.5;
    return [anchorX ?? side, anchorY ?? (text?.wraps ? growthAnchor(element.flex.place) : 0.5)];
  }

  private isFree({ flex }: LayoutElement, { width }: PlacedBox, parent: Placed | undefined) {
    return flex.width === undefined && (width === 0 || (parent !== undefined && isLive(parent.element)));
  }

  private component({ kind, props }: ComponentUse, spot: Spot, placed: Placed): PrefabComponent {
    const { element, boxes, textAlign } = placed;
    const { surroundings } = this;
    if (!ENGINE_KINDS.has(kind)) surroundings.uses(kind);
    if (TOUCHED.has(kind) && boxes[0].width < touch.smallest) {
      surroundings.mistake(
        `${label(element)} is ${Math.round(boxes[0].width)} units wide: a finger needs ${touch.smallest}. Give it that width; its picture can stay smaller`,
      );
    }
    let values: ComponentUse['props'] = props;
    if (kind === 'Sprite') {
      values = surroundings.sprite(props, element);
      this.checkBorders(placed);
    }
    if (kind === 'Label' || kind === 'RichText') {
      const { text } = element;
      const string = text?.key === undefined ? props.string : surroundings.text(text.key);
      const align = textAlign === (kind === 'Label' ? 'center' : 'left') ? undefined : textAlign;
      values = { ...props, string, align };
      if (kind === 'Label' && !text?.wraps) {
        values.overflow = this.isFree(element, boxes[0], spot.parent?.placed) ? undefined : 'shrink';
        if (values.overflow) this.checkSize(placed);
        if (boxes[0].width === 0) this.checkRoom(placed, spot.parent?.placed);
      }
    }
    const written = Object.entries(values).flatMap(([name, value]) => {
      const result = this.value(value, spot, placed);
      return result === undefined ? [] : [[name, result] as const];
    });
    return written.length ? { kind, props: Object.fromEntries(written) } : { kind };
  }

  /** The borders of a nine-slice keep their size. */
  private checkBorders({ element, boxes }: Placed) {
    const { name, sliced } = this.surroundings.picture(element) ?? {};
    if (!sliced) return;
    const [top, bottom, left, right] = sliced;
    const [{ width, height }] = boxes;
    if (width > left + right - 1 && height > top + bottom - 1) return;
    this.surroundings.mistake(
      `${label(element)} is ${Math.round(width)} × ${Math.round(height)} units, but its picture "${name}" needs at least ${left + right} × ${top + bottom}`,
    );
  }

  /** Whatever the language, a text that has to shrink stays readable. */
  private checkSize({ element, boxes, readings = [] }: Placed) {
    const [{ width, height }] = boxes;
    const style = element.text!;
    for (const text of readings) {
      const natural = textSize(text, style);
      const hasLines = height >= 2 * textSize('', style).height;
      if (hasLines || natural.width * measures.smallest <= (width + 1) * style.size) continue;
      const size = Math.floor((style.size * width) / natural.width);
      this.surroundings.mistake(
        `${label(element)} is ${Math.round(width)} units wide, so that "${text}" is only ${size} high: give it more room or a shorter text`,
      );
    }
  }

  /** A label without a width would lie on what stands beside it. */
  private checkRoom({ element }: Placed, parent: Placed | undefined) {
    if (!parent || element.flex.place || parent.element.flex.direction !== 'row' || isLive(parent.element)) return;
    const last = parent.element.children.filter((child) => !child.flex.place).pop();
    if (last === element) return;
    this.surroundings.mistake(
      `${label(element)} has no text yet and something beside it: give it a width, a sample, or let it grow`,
    );
  }

  private value(value: LayoutValue, spot: Spot, placed: Placed): PrefabValue | undefined {
    if (typeof value === 'function') return value(largest(placed.boxes));
    if (value === undefined || value === null || typeof value !== 'object') return value;
    if (Array.isArray(value)) return value.map((item) => this.value(item, spot, placed) ?? null);
    if (isText(value)) return this.surroundings.text(value.$text);
    if (isLink(value)) return this.link(value, spot);
    if (isRow(value)) return { $prefab: writePrefab(value.$row, this.surroundings) };
    return Object.fromEntries(
      Object.entries(value).flatMap(([name, inner]) => {
        const result = this.value(inner as LayoutValue, spot, placed);
        return result === undefined ? [] : [[name, result]];
      }),
    );
  }

  private link({ $link, kind }: NodeLink, from: Spot): PrefabValue {
    if (kind === 'view') return this.viewAround(from);
    const target = typeof $link === 'string' ? this.named($link, from) : this.spots.get($link);
    if (!target) {
      const what = typeof $link === 'string' ? $link : label($link);
      this.surroundings.mistake(`${label(from.placed.element)} refers to ${what}, which isn't in the layout`);
      return null;
    }
    if (this.repeated.has(target.placed.element)) {
      this.surroundings.mistake(
        `${label(target.placed.element)} stands in the layout twice, and something refers to it`,
      );
    }
    return kind ? { $component: kind, at: target.path } : { $node: target.path };
  }

  /** The class that a handler's name belongs to. */
  private viewAround(from: Spot): PrefabValue {
    for (let spot: Spot | undefined = from; spot; spot = spot.parent) {
      const { view } = spot.placed.element;
      if (view) return { $component: view, at: spot.path };
    }
    this.surroundings.mistake(`${label(from.placed.element)} names a handler, but no element around it has a view`);
    return null;
  }

  /** The nearest element of that name: below the asking one first, then below its parent, and so on. */
  private named(name: string, from: Spot): Spot | undefined {
    for (let around: Spot | undefined = from; around; around = around.parent) {
      const found = [...this.spots.values()].filter(
        ({ placed, path }) => placed.element.name === name && around!.path.every((step, index) => path[index] === step),
      );
      if (found.length > 1)
        this.surroundings.mistake(`There are ${found.length} elements named ${name}, and something refers to one`);
      if (found.length) return found[0];
    }
    return undefined;
  }

  /** How a node follows its parent's size, read off its places on three screens. */
  private alignment({ element, boxes }: Placed, parent: Placed | undefined): PrefabComponent | undefined {
    if (element.screen) return { kind: 'Alignment', props: { top: 0, right: 0, bottom: 0, left: 0 } };
    if (boxes.length === 1 || !parent || isLive(parent.element) || isBar(element, parent.element)) return undefined;
    const across = follow('left', 'right', lengths(boxes, parent, 2, 'left', 'width'));
    const down = follow('top', 'bottom', lengths(boxes, parent, 1, 'top', 'height'));
    if (!across || !down) {
      this.surroundings.mistake(
        `${label(element)} can't follow the screen's size: put it at an edge or in the middle of what is around it, or let it stretch`,
      );
      return undefined;
    }
    // A scroll view moves its content itself; it may still be stretched across.
    const isMoved = parent.element.components.some(({ props }) => isContent(props.content, element));
    const follows = (edges: Record<string, number>) => !isMoved || Object.keys(edges).length === 2;
    const props = { ...(follows(across) && across), ...(follows(down) && down), ...givesWay(element.flex.place) };
    return Object.keys(props).length ? { kind: 'Alignment', props } : undefined;
  }
}

interface Lengths {
  /** Of the parent, the distance to its near edge, and the length: on the design's screen and on the other one. */
  around: [number, number];
  near: [number, number];
  length: [number, number];
}

function lengths(
  boxes: PlacedBox[],
  parent: Placed,
  other: number,
  edge: 'left' | 'top',
  size: 'width' | 'height',
): Lengths {
  return {
    around: [parent.boxes[0][size], parent.boxes[other][size]],
    near: [boxes[0][edge], boxes[other][edge]],
    length: [boxes[0][size], boxes[other][size]],
  };
}

/** The edges that keep their distance; none for what stays in the middle; undefined when neither explains the places. */
function follow(first: string, second: string, { around, near, length }: Lengths): Record<string, number> | undefined {
  const same = ([a, b]: [number, number]) => Math.abs(a - b) < 0.1;
  const far: [number, number] = [around[0] - near[0] - length[0], around[1] - near[1] - length[1]];
  if (same(around)) return {};
  if (same(near) && same(far)) return { [first]: Math.round(near[0]), [second]: Math.round(far[0]) };
  if (!same(length)) return undefined;
  if (same(near)) return { [first]: Math.round(near[0]) };
  if (same(far)) return { [second]: Math.round(far[0]) };
  const middle: [number, number] = [near[0] - far[0], near[1] - far[1]];
  return same(middle) ? {} : undefined;
}

function placeIn(box: PlacedBox, parent: Placed, anchorX: number, anchorY: number) {
  const [around] = parent.boxes;
  const { anchorX: parentX = 0.5, anchorY: parentY = 0.5 } = parent.element;
  // Edges on whole units keep pictures sharp.
  const left = Math.round(box.left);
  const top = Math.round(box.top);
  const width = Math.round(box.width);
  const height = Math.round(box.height);
  return {
    x: left + width * anchorX - Math.round(around.width) * parentX,
    y: Math.round(around.height) * (1 - parentY) - top - height * (1 - anchorY),
  };
}

/** What makes room for the host's menu button keeps its own place in mind, for hosts without one. */
function givesWay({ top, right, bottom, left, x = 0, y = 0, belowMenu, besideMenu }: Place = {}) {
  const isHeld = top !== undefined || bottom !== undefined;
  const isHeldAcross = left !== undefined || right !== undefined;
  return {
    ...(belowMenu !== undefined && { belowMenu, ...(isHeld ? given({ top, bottom }) : { verticalCenter: y }) }),
    ...(besideMenu && { besideMenu, ...(isHeldAcross ? given({ left, right }) : { horizontalCenter: x }) }),
  };
}

const given = (values: Record<string, number | undefined>) =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value !== undefined));

/** Lines are added at the lower end, unless the text stands on its lower edge or in the middle. */
function growthAnchor(place: Place | undefined) {
  if (!place || place.top !== undefined) return 1;
  return place.bottom === undefined ? 0.5 : 0;
}

const largest = (boxes: PlacedBox[]) => ({
  width: Math.max(...boxes.map(({ width }) => width)),
  height: Math.max(...boxes.map(({ height }) => height)),
});

function label({ name, view, components }: LayoutElement) {
  return name ?? view ?? `A nameless ${components[0]?.kind ?? 'box'}`;
}

function compact(node: PrefabNode): PrefabNode {
  return Object.fromEntries(Object.entries(node).filter(([, value]) => value !== undefined)) as PrefabNode;
}

/** The engine sets its width. */
const isBar = ({ name }: LayoutElement, { components }: LayoutElement) =>
  name === 'bar' && components.some(({ kind }) => kind === 'ProgressBar');

const isContent = (value: LayoutValue, element: LayoutElement) =>
  typeof value === 'object' && value !== null && isLink(value) && value.$link === element;

const isText = (value: object): value is { $text: string } => '$text' in value;
const isLink = (value: object): value is NodeLink => '$link' in value;
const isRow = (value: object): value is { $row: LayoutElement } => '$row' in value;
