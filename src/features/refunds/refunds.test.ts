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

test('who pays back reads why he can’t, and can do it though the line breaks before and meanwhile', async () => {
  const game = await play();
  const [player] = game.server.players;
  refund(player, '月卡', 3000);
  game.server.disconnect();
  await game.until(() => game.isOpen(UINoticeRefund) && game.isVisible('node_content'));
  game.expectError('The login with the token failed');
  const payBack = () => game.rows('UIItemsEx')[0].tap('btn');

  for (const [trouble, reason] of [
    [{ refused: 'ACTIVITY_OVER' }, '活动已结束'],
    ['lost', '网络连接异常, 请检查网络.'],
    ['damaged', '网络连接异常, 请检查网络.'],
  ] as const) {
    game.server.trouble('CreatePatchOrder', trouble);
    await payBack();
    await game.until(() => game.isVisible(reason));
    await game.tap('确定');
    await game.until(() => game.isVisible('node_content'));
  }
  await payBack();
  await game.pass(200);
  game.server.disconnect();
  await game.until(() => game.app.rootModel.isInGame);
  expect(game.panels).toEqual(['UIMain']);
});
