import { expect, it, vi } from 'vitest';
import { Button, Node } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { UITools } from './UITools';

it('calls each handler once per click and plays one sound', () => {
  const soundManager = { palySound: vi.fn() };
  const game = { soundManager } as unknown as GameApplication;
  const button = new Node('btn').addComponent(Button);
  const [row, other] = [{ clicks: 0 }, { clicks: 0 }];
  function onBtnClick(this: { clicks: number }) {
    this.clicks++;
  }
  for (const one of [row, row, other]) UITools.AddButtonEvent(button, onBtnClick, one, true, game, 'panel_open');
  // Somebody who only listens keeps the button's sound.
  UITools.AddButtonEvent(button, () => {}, {}, false, game);

  button.node.emit('click');
  expect([row.clicks, other.clicks]).toEqual([1, 1]);
  expect(soundManager.palySound.mock.calls).toEqual([['panel_open']]);
});
