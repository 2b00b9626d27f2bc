import { Component, Node } from '../engine';

type WidgetClass = (abstract new (...args: any[]) => Component) | typeof Node;
interface Optional<K extends WidgetClass> {
  optional: K;
}
/** One widget, one that a layout may leave out, or all of that name in layout order. */
type Kind = WidgetClass | Optional<WidgetClass> | [WidgetClass];
type Shape = Record<string, Kind>;

type Widget<K> = K extends [infer C extends WidgetClass]
  ? InstanceType<C>[]
  : K extends Optional<infer C>
    ? InstanceType<C> | null
    : K extends WidgetClass
      ? InstanceType<K>
      : never;
type Widgets<S extends Shape> = { [K in keyof S]: Widget<S[K]> };
/** A class without its constructor. */
type Statics<B> = { [K in keyof B]: B[K] };

/** For a widget that only some layouts of the view have. */
export function optional<K extends WidgetClass>(kind: K): Optional<K> {
  return { optional: kind };
}

/**
 * A part of the screen with a layout of its own. `View.with({ btnClose: Button })` names its widgets once:
 * that is their type in the code and their binding in the layout.
 * Widgets inside a nested view belong to that one.
 */
export class View extends Component {
  static shape: Shape = {};

  static with<B extends new () => View, S extends Shape>(
    this: B,
    shape: S,
  ): Statics<B> & (new () => InstanceType<B> & Widgets<S>);
  static with<B extends abstract new () => View, S extends Shape>(
    this: B,
    shape: S,
  ): Statics<B> & (abstract new () => InstanceType<B> & Widgets<S>);
  static with(shape: Shape): any {
    const Base = this;
    class Bound extends Base {
      static override shape = { ...Base.shape, ...shape };
    }
    return Bound;
  }

  /** Finds the widgets as soon as the layout stands; a missing one fails at once. */
  onLayout() {
    const { shape } = this.constructor as typeof View;
    const names = Object.keys(shape);
    if (names.length === 0) return;
    const found = new Map<string, Node[]>();
    collect(this.node, found);
    for (const name of names) (this as any)[name] = this.bindWidget(name, shape[name], found.get(name) ?? []);
  }

  private bindWidget(name: string, kind: Kind, nodes: Node[]) {
    if (Array.isArray(kind)) {
      if (nodes.length === 0) this.missing(name, kind[0]);
      return nodes.map((node) => this.widgetOn(node, name, kind[0]));
    }
    if (nodes.length > 1) throw new Error(`${this.constructor.name}: the layout has ${nodes.length} times ${name}`);
    if (!('optional' in kind)) return nodes[0] ? this.widgetOn(nodes[0], name, kind) : this.missing(name, kind);
    return nodes[0] ? this.widgetOn(nodes[0], name, kind.optional) : null;
  }

  private widgetOn(node: Node, name: string, kind: WidgetClass) {
    if (kind === Node) return node;
    return node.getComponent(kind as abstract new () => Component) ?? this.missing(name, kind);
  }

  private missing(name: string, kind: WidgetClass): never {
    throw new Error(`${this.constructor.name}: the layout has no ${name} (${kind.name})`);
  }
}

/** The named nodes of a view in layout order, without the insides of nested views. */
function collect(node: Node, found: Map<string, Node[]>) {
  for (const child of node.children) {
    if (child.name) {
      const same = found.get(child.name);
      if (same) same.push(child);
      else found.set(child.name, [child]);
    }
    if (!child.getComponent(View)) collect(child, found);
  }
}
