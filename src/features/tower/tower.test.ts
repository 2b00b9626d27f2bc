import { expect, test, vi } from 'vitest';
import { make } from '../../../server';
import { type Game, play } from '../../../tests/play';
import { tapAt } from '../../../tests/player';
import { EMFunctionType } from '../../app/EMFunctionType';
import { GDAward, type GDMail, GDMailBox, GDRogueTowerInfo, RespAttackRogueTower } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { UITower } from './UITower';
import { UITowerSecond } from './UITowerSecond';
import { UITowerSelectReward } from './UITowerSelectReward';

const HOUR = 3_600_000;
const infoOf = (game: Game) => game.app.towerManager.getInfo()!;
const slots = (game: Game) =>
  [...infoOf(game).cardSlots].map(([slot, { cardTemplateId, level }]) => [slot, cardTemplateId, level]);
const coins = (game: Game) => game.app.rootModel.getItemCount(EMValueItemId.RogueTowerCoin);

/** Something else befalls him in the tower. */
async function change(game: Game, values: Partial<GDRogueTowerInfo>) {
  game.server.change(() => Object.assign(game.server.players[0].get(GDRogueTowerInfo), values));
  await game.pass(100);
}

/** Skips the fight, and its result. */
async function watchFight(game: Game) {
  await game.until(() => game.panels.at(-1) === 'UIBattlePanel');
  game.app.guiManager.findPanel('UIBattlePanel')!.onBtnJumpClick();
  await game.until(() => game.panels.at(-1) === 'UIBattlePVEResult');
  await game.pass(1100);
  game.app.guiManager.findPanel('UIBattlePVEResult')!.onBtnClosedClick();
  await game.pass(300);
}

test('a new player climbs: he wins a floor, and the card that he takes flies into its slot', async () => {
  const game = await play({ mainTasks: 99 });
  await game.app.functionManager.enter(EMFunctionType.Tower);
  await game.until(() => game.isOpen(UITower));
  expect([game.text('labPlayTime'), game.text('labLayer'), game.isVisible('btnJoinRed')]).toEqual([
    '剩余进入次数 7',
    '无',
    true,
  ]);
  await game.tap('btnJoin');
  expect(game.text('labTowerLayer')).toBe('第1层');

  await game.tap('btnStart');
  // Before he has seen the fight nothing tells how it ends.
  expect([infoOf(game).layer, game.panel(UITowerSecond).labTowerLayer.string]).toEqual([2, '第1层']);
  await watchFight(game);
  expect(game.panels.at(-1)).toBe('UITowerSelectReward');
  await game.tap('btnConfirm');
  expect(game.tips.at(-1)).toBe('请选择一个战利品');
  const offer = game.rows('UIItemsEx').filter((row) => row.isVisible('labName'));
  expect(offer).toHaveLength(3);
  await offer[1].tap('labName');
  const taken = infoOf(game).pendingCards.get(1);
  await game.tap('btnConfirm');
  await game.pass(3000);
  expect([slots(game), game.tips.at(-1)]).toEqual([[[0, taken, 1]], '获得新的战利品']);
  expect(game.panels.at(-1)).toBe('UITowerSecond');
  expect([game.text('labTowerLayer'), game.isVisible('btnContinue')]).toEqual(['第2层', true]);
});

test('a card that he has levels up; at its highest level it is refused, and he takes none', async () => {
  const cards: [number, number][] = [
    [1, 1],
    [2, 5],
  ];
  const game = await play({ mainTasks: 99, tower: { floor: 3, cards, offer: [1, 3, 2] } });
  await game.open(UITowerSecond);
  await game.tap('btnSelectGoods');
  await game.tap('锋利剑刃');
  expect([game.text('labSelectItemDesc'), game.text('labFull')]).toEqual([
    '每一剑都更重，攻击+8',
    '已拥有，选择后升级',
  ]);
  await game.tap('btnConfirm');
  await game.pass(3000);
  expect([slots(game)[0], game.tips.at(-1)]).toEqual([[0, 1, 2], '战利品升级成功']);

  await change(game, { pendingCards: new Map([[0, 2]]) });
  await game.tap('btnSelectGoods');
  await game.tap('铁木圆盾');
  await game.tap('btnConfirm');
  expect([infoOf(game).pendingCards.size, game.tips.at(-1)]).toEqual([1, '该战利品已达最高等级']);
  await game.tap('btnGiveup');
  expect([infoOf(game).pendingCards.size, game.panels.at(-1), slots(game)]).toEqual([
    0,
    'UITowerSecond',
    [
      [0, 1, 2],
      [1, 2, 5],
    ],
  ]);
});

test('with full slots one card goes for the new one; the next time he opens one more slot instead', async () => {
  const cards: [number, number][] = [1, 2, 3, 4].map((id) => [id, 2]);
  const game = await play({
    mainTasks: 99,
    items: { rogueTowerCoin: 100 },
    tower: { floor: 6, cards, offer: [9] },
  });
  await game.open(UITowerSecond);
  await game.tap('btnSelectGoods');
  await game.tap('雷霆战锤');
  expect(game.text('labFull')).toBe('战利品已满，需要放弃一张');
  await game.tap('btnConfirm');
  await game.tap('btnReplace');
  expect(game.tips.at(-1)).toBe('请选择一个');
  await game.rows('UIItemsEx')[1].tap();
  expect([game.text('labOldName'), game.text('labOldDesc')]).toEqual(['铁木圆盾 Lv.2', '挡在身前，防御+12']);
  await game.tap('btnReplace');
  await game.pass(500);
  expect([slots(game)[1], game.panels.at(-1)]).toEqual([[1, 9, 1], 'UITowerSecond']);

  await change(game, { pendingCards: new Map([[0, 10]]) });
  await game.tap('btnSelectGoods');
  await game.tap('龙鳞重铠');
  await game.tap('btnConfirm');
  await game.rows('UIItemsEx')[4].tap();
  expect(game.panels.at(-1)).toBe('UITowerBuyGrid');
  await game.tap('btnBuy');
  await game.pass(3000);
  expect([slots(game)[4], coins(game), game.panels.at(-1)]).toEqual([[4, 10, 1], 60, 'UITowerSecond']);
});

test('a lost floor takes a coin for another try; then he ends the run', async () => {
  const game = await play({ mainTasks: 99, items: { diamond: 60 }, tower: { floor: 15, coins: 0 } });
  await game.open(UITower);
  await game.tap('btnEnter');
  await game.tap('btnContinue');
  await watchFight(game);
  await game.tap('btnAgainFight');
  expect(game.tips.at(-1)).toBe('挑战币不足，结束试炼可重新获得');
  await game.tap('btnBuyFuhuoBi');
  expect(game.text('labXianGou')).toBe('本轮限购：0/3');
  await game.tap('btnBuy');
  expect(infoOf(game).retryCoin).toBe(1);
  await game.tap('btnAgainFight');
  await watchFight(game);
  expect([infoOf(game).retryCoin, infoOf(game).layer]).toEqual([0, 15]);

  await game.tap('btnEndTower');
  await game.tap('btnConfirm');
  expect([game.panels, game.tips.at(-1)]).toEqual([['UIMain', 'UITower'], '结束试炼成功']);
  await game.tap('btnJoin');
  expect([game.text('labTowerLayer'), infoOf(game).retryCoin]).toEqual(['第1层', 3]);
});

test('the round ends while he chooses a card: he is before the tower again, and his place brings a reward', async () => {
  const game = await play({ mainTasks: 99, mails: 0, tower: { floor: 5, offer: [1, 2, 3], runs: 7 } });
  await game.open(UITower);
  await game.tap('btnEnter');
  await game.tap('btnEndTower');
  expect(game.tips.at(-1)).toBe('每周最后一次挑战无法结束');
  await game.tap('btnSelectGoods');
  // From Monday noon to Sunday, 22:00.
  game.server.clock.advance(6 * 24 * HOUR + 10 * HOUR);
  await game.pass(15_000, 100);
  expect(game.panels).toEqual(['UIMain', 'UITower']);
  expect(game.isVisible('btnEnter')).toBe(false);
  expect(game.text('labCD')).toMatch(/^06:59/);
  const [mail] = game.app.tesselManager.getEntities(game.server.players[0].get(GDMailBox).mails.values()) as GDMail[];
  expect([mail.title, mail.attachments.get(0)?.itemTemplateId]).toEqual([
    '试炼之塔排名奖励',
    EMValueItemId.RogueTowerCoin,
  ]);

  game.server.clock.advance(7 * HOUR);
  await game.pass(15_000, 100);
  expect([game.text('labPlayTime'), game.text('labLayer')]).toEqual(['剩余进入次数 7', '无']);
});

test('he looks at the ranking and its rewards, and spends his coins', async () => {
  const game = await play({ mainTasks: 99, items: { rogueTowerCoin: 40 }, tower: { floor: 31 } });
  await game.open(UITower);
  await game.tap('btnRank');
  const [first] = game.rows('UIListView');
  expect(first.text('labScore')).toBe('30 层');
  await game.tap('btnClosed');
  await game.tap('btnRankRewardPeiw');
  expect([game.text('labMyRank'), game.rows('UIItemsEx')[0].isVisible('objMeRank')]).toEqual(['当前我的排名：1', true]);
  await game.tap('btnClosed');
  await game.tap('btnShop');
  await game.rows('UIItemsEx')[0].tap();
  await game.tap('btnBuy');
  expect(coins(game)).toBe(10);
});

test('who comes back while the rewards are on their way finds them', async () => {
  const game = await play({ mainTasks: 99 });
  game.server.trouble('GetSelfRank', { late: 3000 });
  await game.open(UITower);
  await game.tap('奖励预览');
  await game.tap('btnClosed');
  await game.open(UITower);
  await game.tap('奖励预览');
  await game.pass(4000, 50);
  expect(game.panels.at(-1)).toBe('UIRankRewardPreviewTower');
});

test('who fights on before he has quite arrived stands on his floor all the same', async () => {
  const game = await play({ mainTasks: 99, tower: { floor: 1 } });
  await game.open(UITowerSecond);
  for (const button of ['btnStart', 'btnContinue']) {
    await game.tap(button);
    await watchFight(game);
    await game.tap('btnGiveup');
    await game.pass(200);
  }
  await game.pass(2000);
  const { me, monster, tower } = game.panel(UITowerSecond).view;
  expect([tower.y, me.node.y, monster.scaleX]).toEqual([0, 0, 1]);
});

test('between the press and the fight nothing else begins', async () => {
  const game = await play({ mainTasks: 99, tower: { floor: 2 } });
  await game.open(UITower);
  await game.tap('btnEnter');
  game.server.trouble('Attack', { slow: 1500 });
  await game.tap('btnContinue');
  await game.tap('btnEndTower');
  await game.tap('btnClose');
  await game.pass(3000);
  expect(game.panels).toEqual(['UIMain', 'UITower', 'UITowerSecond', 'UIBattlePanel']);
});

test('while other cards are on their way he can’t take one of those that go', async () => {
  const game = await play({ mainTasks: 99, items: { rogueTowerCoin: 100 }, tower: { floor: 3, offer: [9, 1, 10] } });
  await game.open(UITowerSecond);
  await game.tap('btnSelectGoods');
  await game.tap('btnUpdate');
  game.server.trouble('RefreshCards', { slow: 1500 });
  await game.tap('btnBuy');
  await game.tap('btnClosed');
  await tapAt(20, 20);
  expect(game.panels.at(-1)).toBe('UITowerRefreshReward');
  await game.pass(3000);
  expect(game.panels.at(-1)).toBe('UITowerSelectReward');
});

test('who takes none of the cards is back on his floor at once', async () => {
  const game = await play({ mainTasks: 99, tower: { floor: 3, offer: [1, 2, 3] } });
  await game.open(UITowerSecond);
  await game.tap('btnSelectGoods');
  game.server.trouble('PickCard', { slow: 1500 });
  await game.tap('btnGiveup');
  expect([game.panels.at(-1), game.isVisible('btnContinue')]).toEqual(['UITowerSecond', false]);
  await game.pass(3000);
  expect([slots(game), game.isVisible('btnContinue')]).toEqual([[], true]);
});

test('an answer that gets lost takes nothing from him: the offer is what the server says', async () => {
  const game = await play({ mainTasks: 99, tower: { floor: 3, offer: [1, 2, 3] } });
  await game.open(UITowerSecond);
  await game.tap('btnSelectGoods');
  game.server.trouble('PickCard', { refused: 'NOT_READY' });
  await game.tap('锋利剑刃');
  await game.tap('btnConfirm');
  game.expectError('NOT_READY');
  expect([game.panels.at(-1), game.text('labSelectItemName')]).toEqual(['UITowerSelectReward', '锋利剑刃']);

  game.server.trouble('PickCard', 'lost');
  await game.tap('btnConfirm');
  await game.until(() => game.app.rootModel.isInGame && !game.isOpen(UITowerSelectReward));
  game.takeComplaints();
  expect(slots(game)).toEqual([[0, 1, 1]]);
});

test('a fight that can’t be shown brings its awards all the same; above the last floor nobody waits', async () => {
  const game = await play({ mainTasks: 99, tower: { floor: 40 } });
  await game.open(UITowerSecond);
  const awards = new Map([[0, make(GDAward, { templateId: EMValueItemId.Gold, count: 5 })]]);
  const attack = vi
    .spyOn(GDRogueTowerInfo.prototype, 'requestAttack')
    .mockResolvedValue(make(RespAttackRogueTower, { awards }));
  await game.tap('btnContinue');
  attack.mockRestore();
  await change(game, { layer: 41 });
  expect(game.panels.at(-1)).toBe('UIShowGetItems');
  await game.tap('btnClosed');
  expect([game.text('labTowerLayer'), game.isVisible('objTongGuan'), game.isVisible('btnContinue')]).toEqual([
    '第40层',
    true,
    false,
  ]);
});

test('a card with two values names each of them, also where its text has one place for both', async () => {
  const { app } = await play();
  const row = app.staticConfig.getTowerLootConfigById(9)!;
  const describe = (desc: string) => app.towerManager.getTowerLootDesc({ ...row, desc }, 2);
  expect([row.desc, '攻击、击晕+{0}'].map(describe)).toEqual(['震耳欲聋，攻击+28，击晕+10%', '攻击、击晕+28,10%']);
});

test('where the operator’s tables name no price, the server says what a slot costs', async () => {
  const game = await play({ mainTasks: 99, items: { rogueTowerCoin: 100 }, tower: { floor: 3 } });
  const setting: { towerSlotCost?: number[] } = game.app.staticConfig.SettingConfig;
  const { towerSlotCost } = setting;
  await game.open(UITowerSecond);
  delete setting.towerSlotCost;
  await game.rows('UIItemsEx')[4].tap();
  expect(game.isVisible('cost')).toBe(false);
  setting.towerSlotCost = towerSlotCost;
  await game.tap('btnBuy');
  expect(coins(game)).toBe(60);
});
