import { expect, test } from 'vitest';
import { Component } from './Component';
import { instantiate, registerComponents } from './instantiate';
import { Node } from './Node';

class Link extends Component {
  other: Node | null = null;
  partner: Link | null = null;
  list: Node[] = [];
  text = '';
}
registerComponents({ Link });

const layout = {
  name: 'root',
  width: 20,
  components: [
    { kind: 'Link', props: { other: { $node: [1] }, list: [{ $node: [0] }, { $node: [1, 0] }], text: 'a' } },
  ],
  children: [
    { name: 'first', components: [{ kind: 'Link', props: { partner: { $component: 'Link', at: [] } } }] },
    { name: 'second', active: false as const, children: [{ name: 'deep', angle: 30 }] },
  ],
};

test('a copy is a tree of its own: references into the source point into the copy', () => {
  const source = instantiate(layout);
  const outside = new Node('outside');
  const link = source.getComponent(Link)!;
  link.text = 'changed';
  source.find('first')!.getComponent(Link)!.copied.push('other');
  source.find('first')!.getComponent(Link)!.other = outside;

  for (const copy of [source.clone(), source.clone().clone()]) {
    const twin = copy.getComponent(Link)!;
    expect(twin).not.toBe(link);
    expect(twin.text).toBe('changed');
    expect(twin.other).toBe(copy.find('second'));
    expect(twin.list).toEqual([copy.find('first'), copy.find('second/deep')]);
    expect(copy.find('first')!.getComponent(Link)!.partner).toBe(twin);
    expect(copy.find('first')!.getComponent(Link)!.other).toBe(outside);
    expect(copy.find('second')!.active).toBe(false);
    expect(copy.find('second/deep')!.angle).toBe(30);
    expect(copy.width).toBe(20);
  }
});

test('a layout with an unknown component says which', () => {
  expect(() => instantiate({ name: 'shop', components: [{ kind: 'Nothing' }] })).toThrow(/shop.*Nothing/);
});
