import { Button, isSame, Label, type Node, RichText } from '../engine';
import { RowView } from './lists/RowView';
import { Price } from './Price';

/** What a finger has touched, and what that showed: a press means this thing, while it shows this. */
export class Sight {
  private readonly entry: unknown;
  private readonly words: string;
  private readonly prices: readonly string[];
  /** The answer to the last press is on its way: what changes comes of that. */
  private readonly isAnswering: boolean;

  constructor(readonly node: Node) {
    this.entry = entryOf(node);
    this.words = wordsOn(node);
    this.prices = pricesOf(node);
    this.isAnswering = !!node.getComponent(Button)?.resting;
  }

  /** Whether it still shows the same. */
  get isSame() {
    return this.isAlike && (this.isAnswering || isSame(pricesOf(this.node), this.prices));
  }

  /** The same, but that its price may have risen, as it does with each level: who presses on goes on. */
  get isAlike() {
    const { entry, node, prices, words } = this;
    if (!node.isValid || !isSameEntry(entryOf(node), entry) || wordsOn(node) !== words) return false;
    return isSame(pricesOf(node).map(withoutAmount), prices.map(withoutAmount));
  }
}

/** The element of a list that a part of its row is about. */
const entryOf = (node: Node): unknown => node.getComponentInParents(RowView)?.data;

/** Lists make their elements anew, with their handlers: what they say counts. */
export function isSameEntry(a: unknown, b: unknown): boolean {
  if (Object.is(a, b) || (typeof a === 'function' && typeof b === 'function')) return true;
  if (!isPlain(a) || !isPlain(b)) return false;
  const keys = Object.keys(a);
  return keys.length === Object.keys(b).length && keys.every((key) => isSameEntry(a[key], b[key]));
}

const isPlain = (value: unknown): value is Record<string, unknown> =>
  Array.isArray(value) ||
  (typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype);

/** The words on a button, whose numbers may count on, as seconds do. */
function wordsOn(node: Node) {
  if (!node.getComponent(Button)) return '';
  return read(node)
    .map((text) => text.replace(/[^\p{L}]+/gu, ''))
    .join('|');
}

/** What a press on it costs: what is paid with, and how much. */
function pricesOf(node: Node): string[] {
  if (!node.getComponent(Button)) return [];
  const beside = node.parent?.children.flatMap((one) => one.getComponent(Price) ?? []) ?? [];
  return [...node.getComponentsInChildren(Price), ...beside]
    .filter((price) => price.node.active)
    .map((price) => [price.itemId, ...read(price.node)].join(' '));
}

/** What was free isn't alike when it costs something. */
const withoutAmount = (price: string) => price.replace(/ [1-9][\d.,]*/g, ' 1');

/** All that can be read there. */
function read(node: Node): string[] {
  if (!node.active) return [];
  const own = node.getComponent(Label) ?? node.getComponent(RichText);
  return [...(own ? [own.string] : []), ...node.children.flatMap(read)];
}
