import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { EMFunctionType } from '../../app/EMFunctionType';
import { GDActivityWheel, GDPlayerBaseInfo, GDShopData } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { partsOf } from '../activities/calendar.server';
import { UIActivityHarvestNew } from './UIActivityHarvestNew';

const DAY = 86_400_000;
const STABLE: [number, number][] = [21700021, 21700032, 21700041, 21700051, 21700071].map((mount) => [mount, 1]);
const held = (game: Game, itemId: number) => game.app.rootModel.getItemCount(itemId);

async function celebrate(start: PlayerStart = {}) {
  const game = await play({ activities: ['harvest'], mainTasks: 99, ...start });
  await game.tap('btnActivityHarvest');
  await game.until(() => game.isOpen(UIActivityHarvestNew));
  return game;
}

test('fragments become a ticket, ten tickets ten eggs, and the machine waits until the player has seen them', async () => {
  const game = await celebrate({ items: { harvestTicket: 9, harvestTicketFragment: 11, luckRabbitFeet: 0 } });
  expect([game.text('lab_DialTime'), game.text('labGetRedNum')]).toEqual(['抽一次', '再抽 100 次必得']);
  await game.tap('寻找彩蛋');
  const button = game.find('btnDuiHuan');
  await Promise.all([game.tap(button), game.tap(button)]);
  await game.tap('btnClosed');
  expect([held(game, Value.HarvestTicket), game.text('labhave'), game.isVisible('btnDuiHuanRed')]).toEqual([
    10,
    '1',
    false,
  ]);
  await game.tap('btnDuiHuan');
  expect(game.tips).toEqual(['彩蛋券不足']);
  await game.tap('btnClosed');

  await game.tap('抽十次');
  expect(game.isVisible('maskNoCanClick')).toBe(true);
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems2');
  expect(game.isVisible('maskNoCanClick')).toBe(true);
  await game.tap('btnClosed');
  expect([game.isVisible('maskNoCanClick'), game.text('labGetRedNum')]).toEqual([false, '再抽 90 次必得']);
  expect([held(game, Value.HarvestTicket), held(game, Value.LuckRabbitFeet)]).toEqual([0, 100]);
  await game.tap('抽一次');
  expect(game.tips).toEqual(['彩蛋币不足']);
});

test('a draw that is refused gives the machine back; a sure prize is told of only while there is one', async () => {
  const game = await celebrate({ items: { harvestTicket: 5 } });
  game.server.trouble('WheelBuy', { refused: 'NOT_READY' });
  await game.tap('抽一次');
  game.expectError('NOT_READY');
  expect([game.isVisible('maskNoCanClick'), game.isVisible('labGetRedNum')]).toEqual([false, true]);
  const [wheel] = partsOf(game.server.players[0], GDActivityWheel).values();
  game.server.change(() => {
    for (const [slot, limit] of [1, 2, 3].entries()) wheel.limitBuyCounts.set(slot + 1, limit);
  });
  await game.pass(200);
  expect(game.isVisible('labGetRedNum')).toBe(false);
});

test('a prize that is used up reads so in the list too, also where its id isn’t its place', async () => {
  const game = await celebrate();
  const [best] = game.app.dynamicConfigManager.getActivityWheelsList('harvestWheel');
  best.id = 501;
  const [wheel] = partsOf(game.server.players[0], GDActivityWheel).values();
  game.server.change(() => wheel.limitBuyCounts.set(best.id, best.limit));
  await game.tap('查看奖品');
  await game.until(() => game.isVisible('lab_limit'));
  expect(game.text('lab_limit')).toBe('限量0/1');
});

test('goods that come while the player looks appear; a full stable doesn’t shut a machine without mounts', async () => {
  const game = await celebrate({ items: { harvestTicket: 1 }, mounts: { owned: STABLE } });
  const shop = game.server.players[0].get(GDShopData).shops.get(1322)!;
  const { goods } = shop;
  game.server.change(() => {
    shop.goods = new Map();
  });
  await game.tap('商店');
  expect(game.rows('UIItemsEx')).toHaveLength(0);
  game.server.change(() => {
    shop.goods = goods;
  });
  await game.until(() => game.rows('UIItemsEx').length === 6);
  await game.tap('btnClosed');
  expect(game.app.mountManager.mountIsMax()).toBe(true);
  await game.tap('抽一次');
  await game.until(() => game.panels.at(-1) === 'UIShowGetItems2');
});

test('gathering at home brings fragments, up to the limit of a day', async () => {
  const game = await celebrate({ items: { harvestTicketFragment: 0 } });
  const { server } = game;
  const gather = (times: number) =>
    server.change(() => {
      for (let i = 0; i < times; i++) server.players[0].emit('gather', 10);
    });
  gather(60);
  await game.tap('寻找彩蛋');
  expect([game.text('labLimit'), game.text('labhave')]).toEqual(['今日已收获：50/50', '50']);
  server.clock.advance(DAY);
  await game.until(() => game.text('labLimit') === '今日已收获：0/50');
  gather(3);
  await game.until(() => game.text('labLimit') === '今日已收获：3/50');
  expect(held(game, Value.HarvestTicketFragment)).toBe(53);
});

test('an exchange without goods is shut, and hurts no one', async () => {
  const game = await play({ activities: ['harvest'], mainTasks: 99, items: { harvestTicketFragment: 10 } });
  const { activityHarvestNewManager: manager } = game.app;
  expect(manager.showHomeRed()).toBe(true);
  game.server.change(() => game.server.players[0].get(GDShopData).shops.get(1321)!.goods.clear());
  await game.until(() => !manager.showHomeRed());
  await game.tap('btnActivityHarvest');
  await game.tap('寻找彩蛋');
  expect(game.isVisible('boxPrice')).toBe(false);
  await game.tap('btnDuiHuan').catch(() => {});
  expect(game.panels.at(-1)).toBe('UIActivityHarvestNewHome');
});

test('the shop has other goods the next day, paid with lucky feet', async () => {
  const game = await celebrate({ items: { luckRabbitFeet: 60, box: 0 } });
  await game.tap('商店');
  const names = () => game.rows('UIItemsEx').map((row) => row.text('labName'));
  const today = names();
  await game.rows('UIItemsEx')[0].tap();
  await game.tap('btnBuy');
  await game.tap('btnClosed');
  expect([held(game, Value.LuckRabbitFeet), held(game, Value.Box)]).toEqual([0, 20]);
  game.server.clock.advance(DAY);
  await game.until(() => names().join() !== today.join());
});

test('goods that come while the shop is open appear in it', async () => {
  const game = await celebrate();
  const shop = game.server.players[0].get(GDShopData).shops.get(1322)!;
  const { goods } = shop;
  const sell = (some: typeof goods) => {
    game.server.change(() => {
      shop.goods = some;
    });
    return game.pass(200);
  };
  await sell(new Map());
  await game.tap('商店');
  expect(game.rows('UIItemsEx')).toHaveLength(0);
  await sell(new Map(goods));
  expect(game.rows('UIItemsEx')).toHaveLength(6);
});

test('who draws at the last moment still sees what he has won', async () => {
  const game = await celebrate({ items: { harvestTicket: 10 } });
  const { harvest } = game.app.playerActivityManager.getPlayerActivity()!;
  game.server.change(() => {
    game.server.world.at(harvest)!.closeAt = game.server.clock.now() + 1000;
  });
  await game.tap('抽十次');
  await game.until(() => game.panels.join() === 'UIMain,UIShowGetItems2');
});

test('who doesn’t wait for an answer that takes long can leave, and gets what he has won', async () => {
  const game = await celebrate({ items: { harvestTicket: 1 } });
  game.server.trouble('WheelBuy', { late: 5000 });
  await game.tap('抽一次');
  await game.pass(2500);
  await game.tap('btnClosed');
  expect(game.panels).toEqual(['UIMain']);
  await game.pass(3000);
  expect(game.panels).toEqual(['UIMain', 'UIShowGetItems2']);
});

test('at its end all that was opened over the machine goes, then the machine, and it opens no more', async () => {
  const game = await celebrate();
  await game.tap('签到');
  await game.tap('btnGetReward');
  await game.tap('btnClosed');
  expect(held(game, Value.HarvestTicket)).toBe(3);
  await game.tap('btnClosed');
  await game.tap('商店');
  await game.rows('UIItemsEx')[0].tap();
  expect(game.panels).toHaveLength(4);
  const { functionManager, guiManager, playerActivityManager } = game.app;
  const harvest = game.server.world.at(playerActivityManager.getPlayerActivity()!.harvest)!;
  game.server.change(() => {
    harvest.closeAt = game.server.clock.now() + 2000;
  });
  await game.pass(3000);
  expect([game.panels, game.tips]).toEqual([['UIMain'], ['收获庆典活动已结束']]);
  expect(functionManager.IsOpen(EMFunctionType.ActivityHarvest)).toBe(false);
  await guiManager.pushPanel('UIActivityHarvestNew');
  await game.pass(100);
  expect(game.panels).toEqual(['UIMain']);
  expect(game.server.players[0].get(GDPlayerBaseInfo).harvestTicket).toBe(3);
});
