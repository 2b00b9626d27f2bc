import { beforeEach, expect, test, vi } from 'vitest';
import { takeErrors } from '../../../tests/errors';
import { mount } from '../../../tests/mount';
import { pass } from '../../../tests/player';
import { openScreen } from '../../../tests/screen';
import { bundles } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Box, Skeleton } from '../kit';
import { EffectItem } from './EffectItem';

let game: GameApplication;
let item: EffectItem;
const completeCallback = vi.fn();

beforeEach(async () => {
  bundles.clear();
  game = await openScreen();
  const place = Box({ view: 'EffectItem', size: 100, children: Skeleton({ name: 'spine', size: 10 }) });
  item = mount(place).getComponent(EffectItem)!;
  completeCallback.mockClear();
});

const play = (name: string, animation: string, loop = false, isShow = false) =>
  item.setDataByEffectName(game, name, animation, loop, isShow, { completeCallback });
const shown = () => item.spine!.node.active && item.spine!.data?.animations.map(({ name }) => name);

test('an effect plays once and hides, unless it is to stay', async () => {
  play('se_ghost', 'come1');
  await pass(1500);
  expect(shown()).toEqual(['come1']);
  expect(completeCallback).not.toHaveBeenCalled();
  await pass(200);
  expect(shown()).toBe(false);
  expect(completeCallback).toHaveBeenCalledOnce();

  play('se_stun', 'stand', true, true);
  await pass(5000);
  expect(shown()).toEqual(['stand', 'gone']);
  expect(completeCallback).toHaveBeenCalledTimes(2);
});

test('a skin that arrives late neither replaces a newer effect nor comes back after a clear', async () => {
  play('se_stun', 'stand', true);
  await pass(0);
  let arrive = () => {};
  const { getEffect } = game.effectManager;
  vi.spyOn(game.effectManager, 'getEffect').mockImplementationOnce(async (...request) => {
    await new Promise<void>((resolve) => (arrive = resolve));
    return getEffect.apply(game.effectManager, request);
  });
  play('se_ghost', 'come1');
  play('se_stun', 'gone', false, true);
  arrive();
  await pass(100);
  expect(shown()).toEqual(['stand', 'gone']);
  item.clear();
  await pass(3000);
  expect(shown()).toBe(false);
  expect(completeCallback).not.toHaveBeenCalled();
});

test('who waits for an effect that there is not goes on at once', async () => {
  await play('se_missing', 'come', true, true);
  await pass(0);
  expect(completeCallback).toHaveBeenCalledOnce();
  expect(shown()).toBe(false);
  expect(takeErrors()).toHaveLength(1);
  await play('se_stun', 'come');
  await pass(0);
  expect(completeCallback).toHaveBeenCalledTimes(2);
});
