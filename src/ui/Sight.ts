import { Button, Label, type Node, RichText } from '../engine';
import { RowView } from './lists/RowView';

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
export const entryOf = (node: Node): unknown => node.getComponentInParents(RowView)?.data;

/** Lists make their elements anew: what they say counts. */
export function isSameEntry(a: unknown, b: unknown) {
  if (Object.is(a, b)) return true;
  if (!isPlain(a) || !isPlain(b)) return false;
  const keys = Object.keys(a);
  return keys.length === Object.keys(b).length && keys.every((key) => Object.is(a[key], b[key]));
}

const isPlain = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** What is written on a button. A bare number is a price; others count something, such as seconds, and may go on, as dots do. */
function textOf(node: Node) {
  if (!node.getComponent(Button)) return '';
  const texts = [...node.getComponentsInChildren(Label), ...node.getComponentsInChildren(RichText)];
  return texts
    .filter((text) => isShown(text.node, node))
    .map(({ string }) => (/^[\d.]+\p{L}?$/u.test(string) ? string : string.replace(/[^\p{L}]+/gu, ' ')))
    .join('|');
}

function isShown(node: Node, inside: Node): boolean {
  for (let one: Node | null = node; one && one !== inside; one = one.parent) if (!one.active) return false;
  return true;
}
