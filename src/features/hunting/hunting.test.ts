import { expect, test, vi } from 'vitest';
import { broughtByLetter } from '../../../tests/letters';
import { type Game, play } from '../../../tests/play';
import { stage } from '../../engine';
import { GDHunter, RespHunterAttack } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { UIHunting } from './UIHunting';
import { UIHuntingGame } from './UIHuntingGame';
import { UIHuntingHelpCard } from './UIHuntingHelpCard';
import { UIHuntingResult } from './UIHuntingResult';

/** Until the next answer of the woods, in coarse frames. */
async function waitFor(game: Game, isSo: () => boolean, seconds = 40) {
  for (let waited = 0; !isSo(); waited++) {
    if (waited > 2 * seconds) throw new Error(`Still not so: ${isSo}`);
    await game.pass(500, 50);
  }
}

const hunterOf = (game: Game) => game.app.huntingManager.getGDHunter()!;

test('a hunter fights by himself, and wears what his boxes bring', async () => {
  const game = await play({ mainTasks: 99 });
  await game.open(UIHunting);
  expect(game.text('labPlayTime')).toBe('剩余进入次数 3');
  await game.tap('btnActiveJoin');
  await game.tap('btnConfirm');
  const names = game.rows('UIItemsEx').map((row) => row.text('labProName'));
  expect(names.slice(0, 4)).toEqual(['生命:', '攻击:', '防御:', '速度:']);
  await game.tap('btnOK');
  expect(game.panels).toEqual(['UIMain', 'UIHunting', 'UIHuntingGame']);

  await waitFor(game, () => hunterOf(game).progress === 1);
  expect(game.text('lab_level')).toBe('第1关');
  await waitFor(game, () => hunterOf(game).progress === 2);
  expect(game.text('lab_huntingScore')).toBe('狩猎积分：+30/5秒');

  const before = hunterOf(game).totalAttributes.get(2)!;
  await game.tap('btnOpenBox');
  // Who taps on while it opens sees it open, and decides about the piece once.
  await game.pass(400);
  await game.tap('btnOpenBox');
  await game.until(() => game.panels.at(-1) === 'UIHuntingShowEquip');
  expect(stage.root.findByName('btnOpenBox')!.findByName('waiting')).toBeNull();
  await game.tap('btnWear');
  expect(game.panels.at(-1)).toBe('UIHuntingGame');
  expect(hunterOf(game).equips.size).toBe(1);
  expect(hunterOf(game).totalAttributes.get(2)).toBeGreaterThan(before);
});

test('who loses a stage turns over cards, and wins it', async () => {
  const game = await play({ mainTasks: 99, hunting: { progress: 3, cards: 3 }, items: { diamond: 400 } });
  await game.open(UIHuntingGame);
  await waitFor(game, () => game.isVisible('btn_Attack'));
  expect([game.text('lab_level'), hunterOf(game).progress]).toEqual(['第4关', 3]);
  // Though he may not attack yet: once he wants to, he does as soon as he may.
  expect(hunterOf(game).nextAttackAt).toBeGreaterThan(game.app.timerManager.timestamps.frame);

  await game.tap('btnHelpCard');
  expect([game.text('labMoney'), game.isVisible('btn1UICostIdNum'), game.text('btn10UICostIdNum')]).toEqual([
    '3',
    false,
    '210',
  ]);
  for (let card = 0; card < 3; card++) {
    await game.tap('btn1');
    await game.pass(500);
    expect(game.rows('UIItemsEx')).toHaveLength(1);
    await game.tap('btnClosed');
  }
  await game.tap('btn10');
  await game.pass(1500);
  expect(game.rows('UIItemsEx')).toHaveLength(10);
  await game.tap('btnClosed');
  expect(game.app.rootModel.getItemCount(EMValueItemId.Diamond)).toBe(100);
  await game.tap('btn10');
  expect(game.tips).toEqual(['钻石不足']);
  await game.tap('btnClosed');

  await game.tap('btn_Attack');
  await waitFor(game, () => hunterOf(game).progress === 4);
});

test('a fellow is the first to reach a target: the second gets three times the coins', async () => {
  const game = await play({ mainTasks: 99, hunting: {}, items: { hunterTicket: 0 } });
  await game.open(UIHuntingGame);
  await waitFor(game, () => hunterOf(game).targetsRank.size > 1, 90);
  await game.tap('btnTarget');
  const [first, second] = game.rows('targets');
  expect([first.text('labTitle'), first.text('labBei')]).toEqual(['个人积分达到60', '3倍猎人券']);
  await first.tap('btnGetReward');
  expect(game.app.rootModel.getItemCount(EMValueItemId.HunterTicket)).toBe(15);
  await game.tap('btnClosed');
  expect([first.isVisible('objGetRewardSucc'), second.isVisible('btnGetReward')]).toEqual([true, true]);
  await game.tap('全部领取');
  await game.tap('btnClosed');
  expect(game.isVisible('全部领取')).toBe(false);
  await game.tap('btnClosed');

  await game.tap('btnTeam');
  expect(game.rows('UIItemsEx')).toHaveLength(5);
  await game.tap('btnLog');
  const newest = () => game.rows('entries')[0].text('labText');
  const before = newest();
  await waitFor(game, () => newest() !== before, 60);
});

test('the hunt ends during a fight: everything closes, and the award brings a new level', async () => {
  const game = await play({ mainTasks: 99, hunting: { progress: 3, endsIn: 15 }, items: { hunterTicket: 0 } });
  await game.open(UIHunting);
  await game.tap('btnActiveEnter');
  await game.pass(8000, 50);
  await game.tap('btnOtherPro');
  await waitFor(game, () => game.panels.at(-1) === 'UIHuntingResult');
  expect(game.panels).toEqual(['UIMain', 'UIHunting', 'UIHuntingResult']);
  expect([game.text('labJinDu'), game.text('labExp')]).toEqual(['3', '65']);
  await game.tap('btnOK');
  expect(game.panels.at(-1)).toBe('UIShowGetItems');
  await game.tap('btnClosed');
  await game.pass(3000);
  expect([game.text('labLevel'), game.text('labExp')]).toEqual(['2', '5/80']);

  await game.tap('btnShop');
  expect(game.text('labTitle')).toBe('狩猎商店');
});

test('who has closed the camp before the award came reads all the same what he got', async () => {
  const game = await play({ mainTasks: 99, hunting: { progress: 3, endsIn: 5 } });
  await game.open(UIHunting);
  game.server.trouble('GetFinalAward', { late: 5000 });
  await game.pass(6000, 50);
  await game.tap('btnClosed');
  await waitFor(game, () => game.isOpen(UIHuntingResult));
  await game.tap('btnOK');
  expect(game.panels).toEqual(['UIMain', 'UIShowGetItems']);
});

test('an answer gets lost: the woods close, and when he comes back the hunt goes on', async () => {
  const game = await play({ mainTasks: 99, hunting: {} });
  await game.open(UIHunting);
  await game.tap('btnActiveEnter');
  game.server.trouble('Attack', 'lost');
  await waitFor(game, () => !game.isOpen(UIHuntingGame));
  game.takeComplaints();
  await game.until(() => game.app.rootModel.isInGame);
  expect(hunterOf(game).progress).toBe(1);
  await game.tap('btnActiveEnter');
  await waitFor(game, () => hunterOf(game).progress === 2, 60);
});

test('who leaves the woods and comes back while his first attack is on its way sees that fight', async () => {
  const game = await play({ mainTasks: 99, hunting: {} });
  await game.open(UIHunting);
  game.server.trouble('Attack', { slow: 7000 });
  await game.tap('btnActiveEnter');
  await game.pass(4500, 50);
  await game.tap('btnClosed');
  await game.tap('btnActiveEnter');
  await game.pass(8000, 50);
  expect(game.isOpen(UIHuntingGame)).toBe(true);
});

test('ten cards cost what their button says, also when a free one is still being turned over', async () => {
  const game = await play({ mainTasks: 99, hunting: { cards: 3 }, items: { diamond: 1000 } });
  await game.open(UIHuntingHelpCard);
  game.server.trouble('OpenCard', { slow: 1500 });
  await game.tap('btn1');
  await game.tap('btn10');
  await game.pass(3000);
  expect([game.text('labMoney'), game.app.rootModel.getItemCount(EMValueItemId.Diamond)]).toEqual(['2', 1000]);
});

test('when the hunt is over, its group stands in the order of the scores that are shown', async () => {
  const game = await play({ mainTasks: 99, hunting: { score: 5000, endsIn: 40 } });
  await game.open(UIHunting);
  await waitFor(game, () => game.isOpen(UIHuntingResult), 60);
  await game.tap('btnOK');
  await game.tap('btnClosed');
  await game.pass(25 * 60_000, 5000);
  await game.tap('btnTeamInfo');
  const scores = game.rows('UIItemsEx').map((row) => Number(row.text('labScore').replace(/\D/g, '')));
  expect(scores).toEqual([...scores].sort((a, b) => b - a));
});

test('after an award whose answer was lost the new level shows', async () => {
  const game = await play({ mainTasks: 99, hunting: { progress: 3, endsIn: 5 } });
  game.server.trouble('GetFinalAward', 'lost');
  await game.open(UIHunting);
  await waitFor(game, () => game.text('labLevel') === '2');
  game.expectError('NETWORK_ERROR');
});

test('a hunt brings no more to who asks for its award later', async () => {
  const game = await play({ mainTasks: 99, hunting: { progress: 3, endsIn: 5 }, items: { hunterTicket: 0 } });
  await game.pass(20 * 60_000, 5000);
  await game.app.huntingManager.getInfo()!.requestGetFinalAward();
  expect(game.app.rootModel.getItemCount(EMValueItemId.HunterTicket)).toBe(14);
});

test('an award that he hasn’t claimed before the next hunt comes by letter', async () => {
  const game = await play({ mainTasks: 99, hunting: { progress: 2, endsIn: 1 } });
  await game.pass(2000, 50);
  await game.app.huntingManager.getInfo()!.requestJoin();
  expect(broughtByLetter(game, '狩猎奖励')).toEqual([[[EMValueItemId.HunterTicket, 11]]]);
});

test('a refused award is asked for again before the next hunt takes its place', async () => {
  const game = await play({ mainTasks: 99, hunting: { progress: 2, endsIn: 5 } });
  game.server.trouble('GetFinalAward', { refused: 'NOT_READY' });
  await game.open(UIHunting);
  await game.pass(7000);
  game.expectError('NOT_READY');
  expect(game.panels.at(-1)).toBe('UIHunting');

  await game.tap('btnActiveJoin');
  expect(game.panels.at(-1)).toBe('UIHuntingResult');
  await game.tap('btnOK');
  await game.tap('btnClosed');
  await game.until(() => game.panels.at(-1) === 'UIConfirm');
  await game.tap('btnConfirm');
  expect(game.panels.at(-1)).toBe('UIHuntingAttributeConversion');
});

test.each([
  ['the first attack', 0, 1000],
  ['an attack', 1, 17_000],
])('%s that falls due while the connection is lost waits for it', async (_, progress, untilLost) => {
  const game = await play({ mainTasks: 99, hunting: {} });
  await game.open(UIHuntingGame);
  await waitFor(game, () => hunterOf(game).progress === progress);
  await game.pass(untilLost, 50);
  game.server.maintenance = true;
  game.server.disconnect();
  await game.pass(5000, 50);
  expect(game.isOpen(UIHuntingGame)).toBe(true);
  game.server.maintenance = false;
  const request = vi.spyOn(GDHunter.prototype, 'requestAttack');
  await game.tap('btnConfirm');
  await waitFor(game, () => hunterOf(game).progress === progress + 1);
  expect(request.mock.calls[0]).toEqual([progress === 0]);
  request.mockRestore();
  game.takeComplaints();
});

test('an answer without a report is like a lost fight; with all stages cleared nothing is asked for', async () => {
  const game = await play({ mainTasks: 99, hunting: { progress: 19 } });
  const request = vi.spyOn(GDHunter.prototype, 'requestAttack').mockResolvedValue(new RespHunterAttack());
  await game.open(UIHuntingGame);
  await waitFor(game, () => game.isVisible('btn_Attack'));
  game.server.change(() => {
    game.server.world.find(GDHunter, hunterOf(game).id)!.progress = 20;
  });
  await game.pass(100);
  await game.tap('btn_Attack');
  expect([game.isVisible('img_all'), request.mock.calls.length]).toEqual([true, 1]);
  request.mockRestore();
});

test('nobody gets from the attributes into a hunt that is over', async () => {
  const game = await play({ mainTasks: 99 });
  await game.open(UIHunting);
  await game.tap('btnActiveJoin');
  await game.tap('btnConfirm');
  expect(game.panels.at(-1)).toBe('UIHuntingAttributeConversion');
  game.server.hear('hunt');
  await waitFor(game, () => game.isOpen(UIHuntingResult));
  await game.pass(1000);
  expect(game.panels).toEqual(['UIMain', 'UIHunting', 'UIHuntingResult']);
});

test('who leaves the camp before he has joined finds the way into the woods when he comes back', async () => {
  const game = await play({ mainTasks: 99 });
  await game.open(UIHunting);
  await game.tap('btnActiveJoin');
  expect(game.panels).toEqual(['UIMain', 'UIHunting', 'UIConfirm']);
  game.server.trouble('Join', { late: 2000 });
  await game.tap('btnConfirm');
  await game.pass(300);
  await game.tap('btnClosed');
  await game.pass(3000);
  expect(game.panels).toEqual(['UIMain']);
  await game.open(UIHunting);
  expect(game.isVisible('btnActiveEnter')).toBe(true);
});

test('whose hunter comes late finds him in the woods', async () => {
  const game = await play({ mainTasks: 99, hunting: {} });
  const { entities } = game.app.tesselManager;
  const address = game.app.huntingManager.getInfo()!.currentRount;
  const hunter = entities.get(address)!;
  entities.delete(address);
  await game.open(UIHunting);
  await game.tap('btnActiveEnter');
  await game.pass(500);
  expect(game.panels).toEqual(['UIMain', 'UIHunting', 'UIWait']);
  entities.set(address, hunter);
  await waitFor(game, () => hunterOf(game).progress === 1);
  expect(game.panels).toEqual(['UIMain', 'UIHunting', 'UIHuntingGame']);
});

test('cards whose answer is late are paid once, also when their panel is opened anew', async () => {
  const game = await play({ mainTasks: 99, hunting: {}, items: { diamond: 1000 } });
  game.server.trouble('OpenCard', { late: 2000 });
  for (let time = 0; time < 2; time++) {
    await game.open(UIHuntingHelpCard);
    await game.tap('btn10');
    await game.pass(300);
    await game.tap('btnClosed');
  }
  await game.pass(3000);
  expect(game.app.rootModel.getItemCount(EMValueItemId.Diamond)).toBe(700);
});

test('a hunt that has ended while the connection was lost brings its award when it is back', async () => {
  const game = await play({ mainTasks: 99, hunting: { progress: 2, endsIn: 5 } });
  await game.open(UIHunting);
  game.server.maintenance = true;
  game.server.disconnect();
  await game.pass(8000, 50);
  game.takeComplaints();
  game.server.maintenance = false;
  await game.tap('btnConfirm');
  await game.until(() => game.isOpen(UIHuntingResult));
});

test('a fight that can’t be shown doesn’t end the hunt', async () => {
  const game = await play({ mainTasks: 99, hunting: {} });
  await game.open(UIHuntingGame);
  vi.spyOn(game.app.itemIconTemplateManager, 'addView').mockRejectedValueOnce(new Error('no figure'));
  await waitFor(game, () => hunterOf(game).progress === 2, 60);
  game.expectError('no figure');
});
