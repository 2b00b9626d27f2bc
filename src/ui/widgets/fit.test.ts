import { Texture } from 'pixi.js';
import { afterEach, expect, test } from 'vitest';
import { ClientUtil } from '../../app/ClientUtil';
import { Node, Sprite, SpriteFrame, stage } from '../../engine';
import { getWorldPositionTop } from '../NodeUtil';
import { EdgeSide, FitImageEdge } from './FitImageEdge';
import { FitWidthImage } from './FitWidthImage';
import { UIAnchorScale } from './UIAnchorScale';

const HEIGHT = 1300;
afterEach(() => {
  stage.root.destroyAllChildren();
  stage.pixelRatio = 1;
  stage.resize(750, HEIGHT);
});

const picture = (width: number, height: number) =>
  new SpriteFrame('', new Texture({ orig: { x: 0, y: 0, width, height } as never }));

/** A background picture on a screen that shows this many units across. */
function onScreen<T extends FitImageEdge | FitWidthImage>(type: new () => T, visible: number, frame: SpriteFrame) {
  // Above the design's width, the height decides how much is seen.
  stage.setPolicy('height');
  stage.resize(visible, HEIGHT);
  const node = stage.root.addChild(new Node());
  node.setSize(750, 1334);
  const sprite = node.addComponent(Sprite);
  sprite.frame = frame;
  return { node, sprite, fit: node.addComponent(type) };
}

test('a background takes the width of the screen; one for other screens stays away', () => {
  const { node } = onScreen(FitWidthImage, 900, picture(750, 1500));
  expect([node.width, node.height]).toEqual([900, 1800]);
  stage.resize(1000, HEIGHT);
  expect([node.width, node.height]).toEqual([1000, 2000]);
  expect(onScreen(FitWidthImage, 900, picture(1334, 750)).node.active).toBe(false);
});

test.each([
  [750, EdgeSide.Left, { x: 0, start: 0, range: 0 }],
  [1000, EdgeSide.Left, { x: -125, start: 0, range: 1 / 6 }],
  [1000, EdgeSide.Right, { x: 125, start: 5 / 6, range: 1 / 6 }],
])('%i units across: the margin at side %i shows that edge of the picture', (visible, edge, { x, start, range }) => {
  const { node, sprite, fit } = onScreen(FitImageEdge, visible, picture(750, 1334));
  fit.edge = edge;
  fit.updateImageFitWidth();
  expect(node.x).toBeCloseTo(x);
  expect(sprite.fillStart).toBeCloseTo(start);
  expect(sprite.fillRange).toBeCloseTo(range);
});

test.each([
  ['a very wide window', 'IOS', [1640, 2360, 2], [0.71, 0]],
  ['the same in the Android shell', 'ANDROID', [1640, 2360, 2], [1, -50]],
  ['a short phone', 'WEB', [1080, 1920, 3], [1, -50]],
  ['a long phone', 'WEB', [1080, 2340, 3], [1, 0]],
])('%s on %s', (_, type, [width, height, ratio], expected) => {
  ClientUtil.game = { platform: { type } } as never;
  stage.pixelRatio = ratio;
  stage.resize(width, height);
  const node = stage.root.addChild(new Node());
  node.addComponent(UIAnchorScale);
  expect([node.scaleX, node.y]).toEqual(expected);
});

test('popups stand half a width above the anchor', () => {
  const node = stage.root.addChild(new Node());
  node.setSize(100, 60);
  node.setPosition(200 - stage.root.x, 300 - stage.root.y);
  expect(getWorldPositionTop(node)).toEqual({ x: 200, y: 350 });
});
