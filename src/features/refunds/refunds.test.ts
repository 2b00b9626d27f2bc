import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/play';
import { platform as sdk } from '../../platform/Platform';
import { refund } from './refunds.server';
import { UINoticeRefund } from './UINoticeRefund';

test('refunded orders keep a player out until he has paid them back', async () => {
  const game = await play();
  const [player] = game.server.players;
  refund(player, '月卡', 3000);
  refund(player, '冒险补给', 990);
  game.server.disconnect();
  await game.until(() => game.isOpen(UINoticeRefund) && game.isVisible('node_content'));
  game.expectError('The login with the token failed');
  expect(game.rows('UIItemsEx').map((row) => row.text('btn_lab'))).toEqual(['30元', '9.9元']);

  // Unpaid, it comes back.
  await game.tap('btnClosed');
  await game.until(() => game.isOpen(UINoticeRefund) && game.isVisible('node_content'));
  game.expectError('The login with the token failed');

  // A host refuses, another never tells: the server knows all the same.
  const pay = vi.spyOn(sdk, 'pay').mockRejectedValueOnce(new Error('cancelled'));
  pay.mockReturnValueOnce(new Promise(() => {}));
  await game.rows('UIItemsEx')[0].tap('btn');
  await game.until(() => game.isVisible('node_content'));
  expect(game.rows('UIItemsEx')).toHaveLength(2);

  await game.rows('UIItemsEx')[0].tap('btn');
  await game.until(() => game.isVisible('node_content'));
  expect(game.text('lab_totalFee')).toContain('9.9');
  await game.rows('UIItemsEx')[0].tap('btn');
  await game.until(() => game.app.rootModel.isInGame);
  expect([game.panels, pay.mock.calls.length]).toEqual([['UIMain'], 3]);
  pay.mockRestore();
});

test('who lost the line while he paid back can pay again', async () => {
  const game = await play();
  const [player] = game.server.players;
  refund(player, '月卡', 3000);
  game.server.disconnect();
  await game.until(() => game.isOpen(UINoticeRefund) && game.isVisible('node_content'));
  game.expectError('The login with the token failed');
  game.server.trouble('CreatePatchOrder', 'lost');
  await game.rows('UIItemsEx')[0].tap('btn');
  await game.until(() => game.isVisible('node_content'));
  game.expectError('NETWORK_ERROR');
  game.expectError('The login with the token failed');
  await game.rows('UIItemsEx')[0].tap('btn');
  await game.until(() => game.app.rootModel.isInGame);
  expect(game.panels).toEqual(['UIMain']);
});
