import { Component } from './Component';
import { Node } from './Node';
import type { PrefabComponent, PrefabNode, PrefabValue } from './prefabFormat';

type ComponentClass = new () => Component;

const registry = new Map<string, ComponentClass>();

/** Makes component classes known to layouts, by name. */
export function registerComponents(classes: Record<string, ComponentClass>) {
  for (const [name, type] of Object.entries(classes)) registry.set(name, type);
}

/** The name under which layouts know a class; builds shorten the class's own. */
export function componentName(type: abstract new () => Component) {
  for (const [name, known] of registry) if (known === type) return name;
  return type.name;
}

/** The class that layouts know by a name. */
export function componentNamed(name: string) {
  return registry.get(name);
}

/** A part of a view may want its widgets before anything of the layout runs. */
interface Bound {
  /** Called once when the whole layout stands. */
  onLayout?(): void;
}

/** Makes the nodes of a layout. They wake when the result joins the scene. */
export function instantiate(prefab: PrefabNode): Node {
  const filled: [Component, PrefabComponent][] = [];
  const root = build(prefab, filled);
  const at = (path: number[]) => path.reduce((node, index) => node.children[index], root);
  for (const [component, { props }] of filled) assign(component, props ?? {}, at);
  for (const [component] of filled) component.onMade?.();
  for (const [component] of filled) (component as Bound).onLayout?.();
  return root;
}

function build(prefab: PrefabNode, filled: [Component, PrefabComponent][]): Node {
  const node = new Node(prefab.name);
  node.setAnchor(prefab.anchorX ?? 0.5, prefab.anchorY ?? 0.5);
  node.setSize(prefab.width ?? 0, prefab.height ?? 0);
  node.setPosition(prefab.x ?? 0, prefab.y ?? 0);
  if (prefab.scaleX !== undefined || prefab.scaleY !== undefined) node.setScale(prefab.scaleX ?? 1, prefab.scaleY ?? 1);
  if (prefab.angle) node.angle = prefab.angle;
  if (prefab.opacity !== undefined) node.opacity = prefab.opacity;
  if (prefab.active === false) node.active = false;
  for (const entry of prefab.components ?? []) {
    const type = registry.get(entry.kind);
    if (!type) throw new Error(`Layout ${prefab.name ?? ''}: no component named ${entry.kind}`);
    const component = new type();
    node.attach(component);
    filled.push([component, entry]);
  }
  for (const child of prefab.children ?? []) node.addChild(build(child, filled));
  return node;
}

function assign(component: Component, props: Record<string, PrefabValue>, at: (path: number[]) => Node) {
  if (component.copied.length === 0) component.copied = Object.keys(props);
  for (const [key, value] of Object.entries(props)) (component as any)[key] = resolve(value, at);
}

function resolve(value: PrefabValue, at: (path: number[]) => Node): unknown {
  if (value === null || typeof value !== 'object') return value;
  if (Array.isArray(value)) return value.map((item) => resolve(item, at));
  if (isNodeValue(value)) return at(value.$node);
  if (isComponentValue(value)) {
    const type = registry.get(value.$component);
    return type && at(value.at).getComponent(type);
  }
  if ('$prefab' in value) {
    templates.add(value.$prefab as object);
    return value.$prefab;
  }
  return mapValues(value, (item) => resolve(item, at));
}

/** Layouts held as values: plain data without references, shared by all copies. */
const templates = new WeakSet<object>();

function mapValues<T>(record: Record<string, T>, change: (value: T) => unknown) {
  return Object.fromEntries(Object.entries(record).map(([key, value]) => [key, change(value)]));
}

const isPlain = (value: unknown): value is Record<string, unknown> =>
  value !== null && typeof value === 'object' && Object.getPrototypeOf(value) === Object.prototype;

const isNodeValue = (value: object): value is { $node: number[] } => '$node' in value;
const isComponentValue = (value: object): value is { $component: string; at: number[] } => '$component' in value;

/** A copy of a node with everything below it; the copy has no parent yet. */
export function copyNode(source: Node): Node {
  const twins = new Map<object, object>();
  const components: [Component, Component][] = [];
  const root = copyTree(source, twins, components);
  for (const [from, to] of components) {
    to.copied = from.copied;
    for (const key of from.copied) (to as any)[key] = translate((from as any)[key], twins);
    to.enabled = from.enabled;
  }
  for (const [, to] of components) to.onMade?.();
  for (const [, to] of components) (to as Bound).onLayout?.();
  return root;
}

function copyTree(source: Node, twins: Map<object, object>, components: [Component, Component][]): Node {
  const node = new Node(source.name);
  twins.set(source, node);
  node.setAnchor(source.anchorX, source.anchorY);
  node.setSize(source.width, source.height);
  node.setPosition(source.x, source.y);
  node.setScale(source.scaleX, source.scaleY);
  node.angle = source.angle;
  node.opacity = source.opacity;
  node.active = source.active;
  node.touchThrough = source.touchThrough;
  node.clipsTouch = source.clipsTouch;
  for (const component of source.components) {
    const twin = new (component.constructor as ComponentClass)();
    node.attach(twin);
    twins.set(component, twin);
    components.push([component, twin]);
  }
  for (const child of source.children) node.addChild(copyTree(child, twins, components));
  return node;
}

/** References into the copied tree point into the copy. */
function translate(value: unknown, twins: Map<object, object>): unknown {
  if (Array.isArray(value)) return value.map((item) => translate(item, twins));
  if (value instanceof Node || value instanceof Component) return twins.get(value) ?? value;
  if (isPlain(value) && !templates.has(value)) return mapValues(value, (item) => translate(item, twins));
  return value;
}
