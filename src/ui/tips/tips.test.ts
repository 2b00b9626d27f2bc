import { expect, test } from 'vitest';
import { pass, textOf } from '../../../tests/player';
import { openScreen, seen } from '../../../tests/screen';

test('tips rise, rest and fade, and the newest is the one that can be read', async () => {
  const game = await openScreen();
  const tips = () => seen('objTipsContainer').children;

  game.guiTipsManager.showTips('buySucc');
  game.guiTipsManager.showTips('no such key' as 'buySucc');
  await pass(200);
  game.guiTipsManager.showTips('buySucc', false, { x: 100, y: 100 }, 0, 0, 2);
  await pass(10);
  expect([tips()[2].x, tips()[2].y].map(Math.round)).toEqual([-275, -550]);
  await pass(60);
  expect(tips().map(({ opacity }) => opacity)).toEqual([0, 0, 255]);
  expect(textOf(tips()[2])).toBe('buySucc');
  const [bg, label] = tips()[2].children;
  expect([bg.width, bg.height]).toEqual([label.width + 40, label.height + 10]);
  await pass(200);
  expect([tips()[2].x, tips()[2].y]).toEqual([0, 170]);
  await pass(900);
  expect(tips()).toHaveLength(1);
  await pass(2250);
  expect(tips()).toHaveLength(0);
});

test('of tips that come at once the last one can be read, and the curtain stays before what changes', async () => {
  const game = await openScreen();
  await game.guiManager.showSceneChangeAction(new Promise(() => {}), '');
  game.guiTipsManager.showTips('buySucc');
  game.guiManager.showTips('Sold out');
  await pass(100);
  expect(seen('objTipsContainer').children.map(({ opacity }) => opacity)).toEqual([255, 0, 255]);
});
