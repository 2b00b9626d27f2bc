import { expect, test } from 'vitest';
import { UIText } from '../src/app/UIText';
import { UIBoxLevelUpSecond } from '../src/features/boxes/UIBoxLevelUpSecond';
import { UIBuyBox } from '../src/features/boxes/UIBuyBox';
import { UIEnchantingBuyJiHuo } from '../src/features/enchanting/UIEnchantingBuyJiHuo';
import { UIGuildList } from '../src/features/guild/finding/UIGuildList';
import { EMUIShopType } from '../src/features/shops/EMUIShopType';
import { UIShop } from '../src/features/shops/UIShop';
import { UITowerBuyItem } from '../src/features/tower/UITowerBuyItem';
import { UITowerSecond } from '../src/features/tower/UITowerSecond';
import { TradeBaseType } from '../src/features/trade/TradeBaseType';
import { UITradeReadyWindow } from '../src/features/trade/UITradeReadyWindow';
import { EMEquipSlot, GDPlayerBaseInfo } from '../src/generated/records';
import { EMValueItemId as Value } from '../src/items/enums';
import { send } from '../src/ui/helpers/send';
import { type Game, play } from './play';

const buyBoxes = async (start: PlayerStart = {}) => {
  const game = await play({ mainTasks: 99, items: { diamond: 5000, boostTicket: 100 }, ...start });
  await game.open(UIBuyBox);
  return game;
};

const held = (game: Game, item: number) => game.app.rootModel.getItemCount(item);

test.each([{ late: 11_000 }, { slow: 11_000 }, 'lost', 'damaged'] as const)(
  '%j: the dialog in which he has paid closes, and he looks whether it was done',
  async (trouble) => {
    const game = await buyBoxes();
    const boxes = held(game, Value.Box);
    game.server.trouble('BuyBoxGroup', trouble);
    await game.tap('btnBuy');
    if (trouble !== 'lost') await game.pass(9500, 50);
    await game.until(() => game.tips.includes(UIText.lostAnswer));
    game.expectError(/NETWORK_ERROR|DataView/);
    expect([game.panels, held(game, Value.Box) > boxes]).toEqual([['UIMain'], true]);
  },
);

test('who has left hears nothing more of what he had asked for', async () => {
  const game = await buyBoxes();
  game.server.trouble('BuyBoxGroup', { late: 3000 });
  await game.tap('btnBuy');
  await game.app.rootModel.backToLogin();
  await game.login();
  await game.pass(4000);
  expect([game.tips, game.panels]).toEqual([[], ['UIMain']]);
});

test('what never got to the server can be tried again, and the player reads so', async () => {
  const game = await buyBoxes();
  game.app.tesselManager.transport!.socket!.send = () => {};
  await game.tap('btnBuy');
  game.server.disconnect();
  await game.until(() => game.tips.includes(UIText.lostAnswer));
  game.expectError('NETWORK_ERROR');
  expect([game.panels, held(game, Value.Diamond)]).toEqual([['UIMain'], 5000]);
  await game.open(UIBuyBox);
  await game.tap('btnBuy');
  expect(held(game, Value.Diamond)).toBeLessThan(5000);
});

test.each([{ late: 11_000 }, 'lost', 'damaged'] as const)('%j: a list comes all the same', async (trouble) => {
  const game = await play({ mainTasks: 99 });
  game.server.trouble('SearchGuild', trouble);
  await game.open(UIGuildList);
  await game.pass(13_000, 50);
  expect([game.rows('UIItemsEx').length > 0, game.tips]).toEqual([true, []]);
});

test('a wait that was shortened isn’t paid for twice', async () => {
  const game = await play({ mainTasks: 99, items: { boostTicket: 100 } });
  game.server.change(() => {
    const boxUpgradeFinishAt = game.server.clock.now() + 40 * 3_600_000;
    Object.assign(game.server.players[0].get(GDPlayerBaseInfo), { boxUpgrading: true, boxUpgradeFinishAt });
  });
  await game.pass(200);
  await game.open(UIBoxLevelUpSecond);
  for (let count = 0; count < 90; count++) await game.tap('btnSub');
  game.server.trouble('ReduceBoxUpgradeTime', 'lost');
  await game.tap('btn');
  await game.until(() => game.tips.includes(UIText.lostAnswer));
  game.expectError('NETWORK_ERROR');
  expect(game.panels).toEqual(['UIMain']);
  expect(held(game, Value.BoostTicket)).toBeLessThan(100);
});

test('coins for the tower are paid once', async () => {
  const game = await play({ mainTasks: 99, items: { diamond: 5000 }, tower: { floor: 3 } });
  await game.open(UITowerBuyItem);
  game.server.trouble('BuyInGame', 'lost');
  await game.tap('btnBuy');
  await game.pass(2000);
  game.expectError('NETWORK_ERROR');
  expect([game.isOpen(UITowerBuyItem), held(game, Value.Diamond) < 5000]).toEqual([false, true]);
});

test('a fight that costs nothing leaves him on his floor of the tower', async () => {
  const game = await play({ mainTasks: 99, tower: { floor: 3 } });
  await game.open(UITowerSecond);
  game.server.trouble('Attack', 'lost');
  await game.tap('btnContinue');
  await game.until(() => game.tips.includes(UIText.lostAnswer));
  game.expectError('NETWORK_ERROR');
  expect(game.isOpen(UITowerSecond)).toBe(true);
});

test('who is being asked whether he is sure hears nothing of other answers that get lost', async () => {
  const game = await play({ mainTasks: 99, items: { diamond: 5000 }, wears: { [EMEquipSlot.Helmet]: 5 } });
  await game.open(UIEnchantingBuyJiHuo, { equipTypeId: EMEquipSlot.Helmet });
  await game.tap('btnBuy');
  game.server.trouble('OpenBox', 'lost');
  // As automatic opening does.
  await send(() => game.app.rootModel.player!.requestOpenBox(1));
  await game.pass(500);
  game.expectError('NETWORK_ERROR');
  expect([game.panels, game.tips]).toEqual([['UIMain', 'UIEnchantingBuyJiHuo', 'UIConfirm'], []]);
});

test('who waits for what he has paid for hears nothing of other answers that get lost', async () => {
  const game = await buyBoxes();
  game.server.trouble('BuyBoxGroup', { late: 8000 });
  game.server.trouble('OpenBox', 'damaged');
  await game.tap('btnBuy');
  // As automatic opening does.
  send(() => game.app.rootModel.player!.requestOpenBox(1));
  await game.pass(5000, 50);
  game.expectError('NETWORK_ERROR');
  expect([game.panels, game.tips]).toEqual([['UIMain', 'UIBuyBox'], []]);
});

test('a shop stays open when the answer about a gift is lost, and shows that he has it', async () => {
  const game = await play({ mainTasks: 99 });
  await game.open(UIShop, EMUIShopType.GemShop);
  const [gift] = game.rows('UIItemsEx_JiaSuJuan');
  game.server.trouble('ShopBuy', 'lost');
  await gift.tap();
  await game.until(() => game.tips.includes(UIText.lostAnswer));
  game.expectError('NETWORK_ERROR');
  expect([game.panels, gift.isVisible('soldOut')]).toEqual([['UIMain', 'UIShop'], true]);
});

test('a dialog whose answer is late can be left after two seconds', async () => {
  const game = await play({ mainTasks: 99 });
  await game.open(UITradeReadyWindow, { func: () => {}, type: TradeBaseType.trade });
  game.server.trouble('Join', { late: 9000 });
  await game.tap('btnEnter');
  await game.pass(1000);
  await game.tap('btnClosed');
  expect(game.isOpen(UITradeReadyWindow)).toBe(true);
  await game.pass(1500);
  await game.tap('btnClosed');
  expect(game.isOpen(UITradeReadyWindow)).toBe(false);
});
