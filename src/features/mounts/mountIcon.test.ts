import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/play';
import { Node, Sprite, stage } from '../../engine';

test('a mount stands by itself: every part has its picture, on its moving bone', async () => {
  const game = await play();
  const icon = await game.app.itemIconTemplateManager.addMountIcon(stage.root.addChild(new Node('place')), 2);
  icon.setData(game.app, 0, 0.5);
  const part = (name: string) => icon.node.findByName(name)!;
  const picture = (name: string) => part(name).getComponent(Sprite)!.frame?.name;
  await vi.waitFor(() => expect(['h_head', 'h_leg3', 'h_leg4'].map(picture)).toEqual(['h_head', 'h_leg2', 'h_leg1']));
  expect([icon.node.scaleX, icon.MountIcon.node.scaleX]).toEqual([2, 0.5]);
  const { angle } = part('h_head');
  await game.pass(400);
  expect(part('h_head').angle).not.toBe(angle);
});
