import { expect, test, vi } from 'vitest';
import { Node, Sprite } from '../engine';
import { ClientUtil } from './ClientUtil';
import { LocalizedSpriteEx } from './LocalizedSpriteEx';

test('a picture that is shown names itself, and stays when the language changes', () => {
  const initData = vi.fn();
  ClientUtil.game = { settingManager: { initData } } as never;
  const node = new Node();
  const localized = node.addComponent(LocalizedSpriteEx);
  localized._key = 'written';
  localized.fetchRender();
  expect([localized._key, initData.mock.calls.length]).toEqual(['written', 0]);

  const sprite = node.addComponent(Sprite);
  sprite.image = 'title_cn';
  localized._key = 'written';
  localized.fetchRender();
  expect([localized._key, sprite.image, initData.mock.calls.length]).toEqual(['title_cn', 'title_cn', 1]);
});
