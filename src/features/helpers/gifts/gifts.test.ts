import { expect, test } from 'vitest';
import { addressOf } from '../../../../server';
import { play } from '../../../../tests/play';
import { GDAideGift, GDPlayerAide } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { FakeMiniGame } from '../../../platform/fakes';
import { PlatformType } from '../../../platform/IPlatform';
import { UIHelperTrade } from '../auction/UIHelperTrade';

const GIFT = EMValueItemId.AideCoin;
const DAY = 86_400_000;

async function begin() {
  const host = new FakeMiniGame(PlatformType.WECHAT);
  const game = await play({ platform: host, mainTasks: 99, items: { aideCoin: 50 }, helpers: {} });
  await game.open(UIHelperTrade);
  await game.tap('tab_sendXinWu');
  return { game, host, held: () => game.app.rootModel.getItemCount(EMValueItemId.AideCoin) };
}

test('a keepsake travels by a card, and comes back when nobody opens it', async () => {
  const { game, host, held } = await begin();
  // Nobody looks at his messages.
  game.server.random.script(0.99);
  await game.tap('btnSend');
  await game.tap('btnAdd');
  await game.tap('btnConfirm');
  await game.tap('btnConfirm');
  expect([held(), game.text('labTimes')]).toEqual([48, '今日已赠送：1/5']);
  const [gift] = game.app.helperManager.getHelperXinWuSendLogList();
  expect(host.cards.at(-1)!.query).toContain(`&gitId=${gift.id}&itemId=${gift.itemId}&itemCount=2`);

  await game.tap('送出的信物');
  const [row] = game.rows('UIListView');
  expect(row.text('lab2')).toBe('等待好友领取');
  await row.tap('btnShare');
  expect(host.cards).toHaveLength(2);
  game.server.clock.advance(DAY + 2000);
  await game.pass(3000);
  await row.tap('btnTakeBack');
  expect([held(), row.text('lab2')]).toEqual([50, '已收回']);
});

test('what friends have sent turns up in the open log', async () => {
  const { game } = await begin();
  await game.tap('收到的信物');
  expect(game.text('objNullPanel')).toBe('还没有收到信物');
  game.server.change(() => {
    const [player] = game.server.players;
    const { giftRecvList } = player.get(GDPlayerAide);
    for (const [hours, targetName] of ['小麦', '风起长林的老朋友'].entries()) {
      const time = game.server.clock.now() + hours * 3_600_000;
      const gift = player.server.world.create(GDAideGift, { time, itemId: GIFT, itemNum: 3, targetName });
      giftRecvList.set(gift.id, addressOf(gift));
    }
  });
  await game.pass(100);
  expect(game.rows('UIListView').map((row) => row.text('lab2'))).toEqual(['由 风起长林的老.. 赠送', '由 小麦 赠送']);
  expect(game.rows('UIListView')[1].text('lab1')).toMatch(/^2026-01-05 \d\d:00:\d\d 收到 3 信物$/);
});
