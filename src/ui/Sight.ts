import { Button, Label, type Node, RichText } from '../engine';
import { RowView } from './lists/RowView';
import { Price } from './Price';

/** What a finger has touched, and what that showed: a press means this thing, while it shows this. */
export class Sight {
  private readonly entry: unknown;
  private readonly text: string;

  constructor(readonly node: Node) {
    this.entry = entryOf(node);
    this.text = textOf(node);
  }

  /** Whether it still shows the same. */
  get isSame() {
    const { entry, node, text } = this;
    return node.isValid && isSameEntry(entryOf(node), entry) && textOf(node) === text;
  }
}

/** The element of a list that a part of its row is about. */
const entryOf = (node: Node): unknown => node.getComponentInParents(RowView)?.data;

/** Lists make their elements anew: what they say counts. */
export function isSameEntry(a: unknown, b: unknown) {
  if (Object.is(a, b)) return true;
  if (!isPlain(a) || !isPlain(b)) return false;
  const keys = Object.keys(a);
  return keys.length === Object.keys(b).length && keys.every((key) => Object.is(a[key], b[key]));
}

const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** The words on a button, whose numbers may count on, as seconds do, and its price. */
function textOf(node: Node) {
  if (!node.getComponent(Button)) return '';
  const words = read(node).map((text) => text.replace(/[^\p{L}]+/gu, ''));
  const inside = node.getComponentsInChildren(Price).map((price) => price.node);
  const beside = node.parent?.children.filter((one) => one.getComponent(Price)) ?? [];
  return [...words, ...[...inside, ...beside].flatMap(read)].join('|');
}

/** All that can be read there. */
function read(node: Node): string[] {
  if (!node.active) return [];
  const own = node.getComponent(Label) ?? node.getComponent(RichText);
  return [...(own ? [own.string] : []), ...node.children.flatMap(read)];
}
