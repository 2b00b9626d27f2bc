import { expect, test } from 'vitest';
import { play } from '../../../../tests/play';
import { EMValueItemId } from '../../../items/enums';
import { others } from '../../../net/player.server';
import { EMHelperStateType as State } from '../helperStates';
import { EMUIHelperItemListType as Purpose } from '../roster/EMUIHelperItemListType';
import { UIHelperManage } from './UIHelperManage';

type Start = Parameters<typeof play>[0];

async function manage(start: Start = {}) {
  const game = await play({ mainTasks: 99, ...start });
  let isClosed = false;
  const closedFunc = () => {
    isClosed = true;
  };
  await game.open(UIHelperManage, { type: Purpose.ToOpenUIManageHelper, closedFunc });
  await game.pass(500);
  const { helperManager, rootModel } = game.app;
  const buttons = () =>
    ['btn_jiegu', 'btn_bangding', 'btn_jiebang', 'btn_levelup'].filter((name) => game.isVisible(name));
  return { game, helperManager, rootModel, buttons, isClosed: () => isClosed };
}

test('helpers are trained, let loose, bound and dismissed; then the first one left is shown', async () => {
  const friends = [{ level: 30 }, { level: 9 }];
  const { game, helperManager, rootModel, buttons, isClosed } = await manage({
    items: { aideCoin: 100 },
    helpers: { friends },
  });
  const coins = () => rootModel.getItemCount(EMValueItemId.AideCoin);
  /** The buttons make room for each other with the next picture. */
  const tap = async (target: string) => {
    await game.pass(50);
    await game.tap(target);
  };
  const [first] = helperManager.getHelperAllList();
  const shown = () => game.text('lab_playername');
  expect([shown(), buttons()]).toEqual([first.accNickName, ['btn_levelup']]);
  await tap('btn_levelup');
  expect([first.level, coins(), game.tips]).toEqual([2, 90, ['升级成功']]);

  await tap('Lv.30');
  expect(buttons()).toEqual(['btn_jiegu', 'btn_jiebang']);
  await tap('Lv.9');
  const { accountId } = helperManager.getHelperAllList()[3];
  await tap('btn_jiebang');
  await tap('btnConfirm');
  expect([helperManager.getStateByAccountId(accountId), coins()]).toEqual([State.JieBangLe, 60]);
  expect(buttons()).toEqual(['btn_jiegu', 'btn_bangding', 'btn_levelup']);
  await tap('btn_bangding');
  await tap('btnConfirm');
  expect(helperManager.getStateByAccountId(accountId)).toBe(State.Unkonw);

  await tap('btn_jiegu');
  await tap('btnCancel');
  await tap('btn_jiegu');
  expect(game.panels.filter((name) => name === 'UIConfirmNew')).toHaveLength(1);
  await tap('btnConfirm');
  expect(helperManager.getHelperInfoById(accountId)).toBeNull();
  expect([shown(), buttons()]).toEqual([first.accNickName, ['btn_levelup']]);
  await tap('btn_closed');
  expect([isClosed(), game.panels]).toEqual([true, ['UIMain']]);
});

test('whoever was chosen stays so when the first one scrolls back into view', async () => {
  const friends = Array.from({ length: 16 }, (_, index) => ({ level: 20 - index }));
  const { game } = await manage({ helpers: { friends } });
  await game.tap('Lv.20');
  const chosen = game.text('lab_playername');
  const [first] = game.rows('UIItemsEx').map((row) => row.text('labName'));
  await game.drag('UIItemsEx', 0, 300);
  await game.pass(1000);
  expect(game.isVisible(first)).toBe(false);
  await game.drag('UIItemsEx', 0, -300);
  await game.pass(1000);
  expect(game.isVisible(first)).toBe(true);
  expect(game.text('lab_playername')).toBe(chosen);
});

test('a player finds an employer by his number, earns a wage, starts over and leaves', async () => {
  const start = { items: { aideCoin: 0, diamond: 250 }, helpers: { friends: [{}], level: 4 } };
  const { game, helperManager, rootModel } = await manage(start);
  const { server } = game;
  const me = helperManager.getMeHelperInfo()!;
  const employer = server.players.find(({ account }) => !account)!;
  await game.tap('tab_2');
  for (const [typed, tip] of [
    ['', '请输入雇主的编号'],
    [String(rootModel.player!.uid), '不能雇佣自己'],
  ]) {
    await game.type('input', typed);
    await game.tap('btn_star');
    expect(game.tips.at(-1)).toBe(tip);
  }
  await game.type('input', String(employer.uid));
  await game.tap('btn_star');
  await game.tap('btn_adopt');
  expect([me.playerIdMaster, game.panels.at(-1)]).toEqual([employer.id, 'UIHelperManage']);

  const wage = Number(game.text('lab_getAwardNum'));
  await game.tap('btn_getAward');
  expect([wage > 0, rootModel.getItemCount(EMValueItemId.AideCoin)]).toEqual([true, wage]);

  await game.tap('btn_reset');
  await game.tap('btnCancel');
  expect(me.level).toBe(4);
  for (const target of ['btn_reset', 'btnConfirm', 'btn_reset']) await game.tap(target);
  expect([me.level, rootModel.getItemCount(EMValueItemId.Diamond)]).toEqual([1, 150]);

  await game.tap('btn_lookEmployer');
  await game.tap('btnHelperJieChuGuanXi');
  await game.tap('btn_comfrin');
  expect([me.playerIdMaster, game.panels.at(-1)]).toEqual(['', 'UIHelperManage']);
  expect(game.isVisible('btn_star')).toBe(true);
});

test('a contract is signed, shown and ended also when the answers are lost', async () => {
  const { game, helperManager } = await manage({ helpers: {} });
  const { server } = game;
  const [employer] = others(server.players[0], 1);
  const me = helperManager.getMeHelperInfo()!;
  const lose = async (request: string, target: string) => {
    server.trouble(request, 'lost');
    await game.tap(target);
    await game.pass(8000);
    game.expectError('NETWORK_ERROR');
  };
  await game.tap('tab_2');
  await game.type('input', String(employer.uid));
  await game.tap('btn_star');
  await lose('ActivateCode', 'btn_adopt');
  expect([me.playerIdMaster, game.panels.at(-1)]).toEqual([employer.id, 'UIHelperManage']);
  await game.tap('btn_lookEmployer');
  await game.tap('btnHelperJieChuGuanXi');
  await lose('Fire', 'btn_comfrin');
  expect([me.playerIdMaster, game.panels.at(-1)]).toEqual(['', 'UIHelperManage']);

  server.trouble('GetPlayerDetails', 'lost');
  await helperManager.getInfo()!.requestActivateCode(employer.uid);
  await game.pass(8000);
  expect(game.text('lab_employerName')).not.toBe('');
  server.trouble('GetPlayerDetails', { slow: 3000 });
  await game.tap('btn_lookEmployer');
  await game.tap('btn_closed');
  await game.pass(4000);
  expect(game.panels).toEqual(['UIMain']);
});
