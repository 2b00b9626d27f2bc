import { Texture, TextureSource } from 'pixi.js';
import { afterEach, expect, test } from 'vitest';
import { Defer, instantiate, Node, Sprite, SpriteFrame, setPictureSource } from './index';

const frame = (name: string, width = 10, height = 10) =>
  new SpriteFrame(name, new Texture({ source: new TextureSource({ width, height }) }));

afterEach(() => setPictureSource(() => null));

function slowPictures() {
  const answers = new Map<string, Defer<SpriteFrame | null>>();
  setPictureSource((name) => {
    const answer = new Defer<SpriteFrame | null>();
    answers.set(name, answer);
    return answer.promise;
  });
  return async (name: string, found: SpriteFrame | null = frame(name)) => {
    answers.get(name)!.resolve(found);
    await answers.get(name)!.promise;
    await null;
  };
}

test('only the latest request sets the picture, however late the older ones are answered', async () => {
  const answer = slowPictures();
  const sprite = new Node().addComponent(Sprite);
  sprite.image = 'old';
  sprite.image = 'new';
  await answer('new');
  await answer('old');
  expect(sprite.frame?.name).toBe('new');
  sprite.image = 'later';
  const own = frame('own');
  sprite.frame = own;
  await answer('later');
  expect(sprite.frame).toBe(own);
});

test('the picture stays when the next one is missing, and a node that is gone takes none', async () => {
  const answer = slowPictures();
  const sprite = new Node().addComponent(Sprite);
  sprite.image = 'first';
  await answer('first');
  sprite.image = 'missing';
  await answer('missing', null);
  expect(sprite.frame?.name).toBe('first');
  sprite.image = 'late';
  sprite.node.destroy();
  await answer('late');
  expect(sprite.frame?.name).toBe('first');
});

test('the picture fills the node, whose anchor it follows; raw gives the node its size', () => {
  setPictureSource((name) => frame(name, 30, 40));
  const layout = (sizeMode: string) =>
    instantiate({
      width: 100,
      height: 50,
      anchorX: 0,
      anchorY: 1,
      components: [{ kind: 'Sprite', props: { image: 'a', sizeMode } }],
    });
  const bounds = ({ view }: Node) => {
    const { x, y, width, height } = view.getLocalBounds();
    return [x, y, width, height];
  };
  expect(bounds(layout('custom'))).toEqual([0, 0, 100, 50]);
  expect(bounds(layout('raw'))).toEqual([0, 0, 30, 40]);
});

test('a picture that arrives late stays below what the node shows besides', async () => {
  const answer = slowPictures();
  const node = instantiate({
    width: 10,
    height: 10,
    components: [
      { kind: 'Sprite', props: { image: 'a', fillType: 'horizontal' } },
      { kind: 'Label', props: { string: 'x' } },
    ],
  });
  const [, label] = node.view.children;
  await answer('a');
  expect(node.view.children.indexOf(label)).toBe(1);
  expect(node.view.children).toHaveLength(2);
});
