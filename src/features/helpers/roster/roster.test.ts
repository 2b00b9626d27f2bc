import { expect, test } from 'vitest';
import { play } from '../../../../tests/play';
import { UIText } from '../../../app/UIText';
import { GDAcctAideWorker } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { EMHelperStateType } from '../helperStates';
import { EMUIHelperItemListType as Purpose } from './EMUIHelperItemListType';
import { EMUIHelperItemSecoundType as Type } from './EMUIHelperItemSecoundType';
import { UIHelperDeploySecound } from './UIHelperDeploySecound';
import { UIHelperItemSecound } from './UIHelperItemSecound';
import { UIHelperItemSecoundData } from './UIHelperItemSecoundData';

/** A row of AideDeployment, and a skill that works there. */
const FISHING = 4;
const FISHMONGER = 401;
/** Helps only in the arena. */
const SPARRING = 501;

/** Besides two helpers of the first level: who is free, not bound, on sale, at a post and exploring, by their levels. */
async function crew() {
  const friends = [
    { level: 9, skills: [FISHMONGER] },
    { level: 8, skills: [SPARRING], isUnbound: true },
    { level: 7, skills: [SPARRING], isUnbound: true },
    { level: 6, skills: [FISHMONGER] },
    { level: 5, skills: [SPARRING] },
  ];
  const game = await play({ mainTasks: 99, items: { aideCoin: 500 }, helpers: { friends, areas: { 1: 100 } } });
  const { helperManager } = game.app;
  const helper = (level: number) => helperManager.getHelperAllList().find((one) => one.level === level)!;
  const aide = helperManager.getInfo()!;
  await aide.requestAuctionUp(helper(7).id, 100);
  await aide.requestDeployUp(helper(6).id, FISHING, 0);
  await aide.requestExploreBegin(new Map([[helper(5).id, helper(5).id]]), 2);
  return { game, aide, helper };
}

test('a list puts those first whom the player looks for, and says why others can’t be picked', async () => {
  const { game } = await crew();
  const { UIHelperItemList: list } = await game.open(UIHelperDeploySecound, { bushuId: FISHING, callback() {} });
  /** Whoever is picked at first, and what comes of a tap on each; "-" before those who are grey. */
  const look = async (tytpe: Purpose) => {
    const picked: number[] = [];
    const callback = ({ level }: GDAcctAideWorker) => picked.push(level);
    list.updateItem(game.app, { tytpe, callback, bushuId: FISHING });
    await game.pass(500);
    const answers: string[] = [`${picked.splice(0)}`];
    for (const row of game.rows('UIItemsEx').slice(0, 7)) {
      const before = game.tips.length;
      await row.tap('face');
      const answer = game.tips.slice(before).join() || `${picked.splice(0)}`;
      answers.push(`${row.isVisible('mask') ? '-' : ''}${row.text('labLevel').slice(3)}: ${answer}`);
    }
    return answers;
  };
  // The second tap on whoever is chosen already does nothing, but for those who plan an expedition.
  expect(await look(Purpose.ToBuShu)).toEqual([
    '1',
    '1: ',
    '9: 9',
    '-1: 1',
    '-8: 8',
    '-7: 助手正在寄售，无法部署',
    '-6: 该助手已在部署中',
    '-5: 助手正在调查，无法部署',
  ]);
  expect(await look(Purpose.ToSell)).toEqual([
    '',
    '8: 8',
    '-1: 请先解绑助手，再寄售',
    '-1: 请先解绑助手，再寄售',
    '-9: 请先解绑助手，再寄售',
    '-7: 7',
    '-6: 助手正在部署，无法寄售',
    '-5: 助手正在调查，无法寄售',
  ]);
  expect(await look(Purpose.ToDiaoCha)).toEqual([
    '',
    '1: 1',
    '1: 1',
    '9: 9',
    '8: 8',
    '7: 助手正在寄售，无法派遣',
    '6: 助手正在部署，无法派遣',
    '5: 助手正在调查，无法派遣',
  ]);
  const toUnbind = await look(Purpose.ToJieBangInUIManageHelper);
  expect(toUnbind[0]).toBe('9');
});

test('whoever isn’t bound is bound before he gets a post; the player is asked for each', async () => {
  const { game, helper } = await crew();
  const chosen: number[] = [];
  await game.open(UIHelperDeploySecound, { bushuId: FISHING, callback: ({ level }) => chosen.push(level) });
  await game.tap('Lv.8');
  await game.tap('btn_comfrin');
  expect(game.text('labBtnContent')).toContain('尚未绑定');
  await game.tap('btnConfirm');
  expect(game.text('labBtnContent')).toContain('部署后');
  await game.tap('btnCancel');
  expect(game.panels.at(-1)).toBe('UIHelperDeploySecound');
  expect(game.app.helperManager.getStateByAccountId(helper(8).id)).toBe(EMHelperStateType.Unkonw);

  await game.tap('btn_comfrin');
  await game.tap('btnConfirm');
  expect([chosen, game.panels]).toEqual([[8], ['UIMain']]);
});

test('the answer about a post gets lost: the player reads that he should look', async () => {
  const { game } = await crew();
  await game.app.guiManager.pushPanel('UIHelperDeploy');
  await game.tap('obj_add');
  await game.tap('Lv.9');
  game.server.trouble('DeployUp', 'lost');
  await game.tap('btn_comfrin');
  await game.tap('btnConfirm');
  await game.until(() => game.tips.includes(UIText.lostAnswer));
  game.expectError('NETWORK_ERROR');
});

test('what a helper can do at the post stands first, and the rest is dimmed', async () => {
  const { game } = await crew();
  game.app.helperManager.seledctBuShuId.value = FISHING;
  await game.open(UIHelperDeploySecound, { bushuId: FISHING, callback() {} });
  const skills = game.rows('skill').map((row) => {
    const line = row.find('richText');
    return [row.text('richText').slice(0, 4), line.opacity === 255];
  });
  expect(skills).toEqual([
    ['【耐心】', true],
    ['【堆货能', false],
  ]);
});

test('a helper stays at his post for a while: then his buttons come to life', async () => {
  const { game, helper } = await crew();
  const { helperManager } = game.app;
  const data = new UIHelperItemSecoundData(helper(6), Type.ToBuSHu);
  data.bushudata = helperManager.getDeployData(FISHING, 0);
  let isBack = false;
  data.callback_bushu_chehui = () => {
    isBack = true;
  };
  await game.open(UIHelperItemSecound, data);
  await game.tap('撤回');
  expect(game.tips).toEqual(['部署时间未到，无法撤回']);
  await game.pass(data.bushudata!.deployCdEndAt - game.server.clock.now() + 1000, 60_000);
  expect(game.isVisible('bushu_cd')).toBe(false);
  await game.tap('撤回');
  expect([isBack, game.panels]).toEqual([true, ['UIMain']]);
});

test('three letters of his name fit below a helper', async () => {
  const game = await play({ mainTasks: 99, helpers: {} });
  const [helper] = game.app.helperManager.getHelperAllList();
  game.server.change(() => {
    game.server.world.find(GDAcctAideWorker, helper.id)!.accNickName = 'Alexander';
  });
  await game.open(UIHelperItemSecound, new UIHelperItemSecoundData(helper, Type.LookDetail));
  await game.pass(100);
  expect(game.text('lab_playerName')).toBe('Ale..');
});

test('a helper costs what his seller asks now, and is bought once', async () => {
  const { game, aide } = await crew();
  const { rootModel, tesselManager } = game.app;
  const { list } = await aide.requestAuctionList(0, 0, 0);
  const onSale = [...list.values()].map((address) => tesselManager.getEntity(address)!);
  const { id } = onSale.find(({ playerIdMaster }) => playerIdMaster !== rootModel.player!.id)!;
  const ask = async (price: number) => {
    game.server.change(() => {
      game.server.world.find(GDAcctAideWorker, id)!.auctionPrice = price;
    });
    await game.pass(100);
  };
  const helper = onSale.find((one) => one.id === id)!;
  await game.open(UIHelperItemSecound, new UIHelperItemSecoundData(helper, Type.BuyHelperItem));
  await ask(9000);
  expect(game.text('labNeed')).toBe('9000');
  await game.tap('btn_buy');
  expect(game.tips).toEqual(['信物不足']);

  await ask(60);
  const coins = rootModel.getItemCount(EMValueItemId.AideCoin);
  game.server.random.script(0.9);
  game.server.trouble('AuctionBuy', { slow: 800 });
  await game.tap('btn_buy');
  await game.tap('btn_buy');
  await game.pass(2000);
  expect(game.panels).toEqual(['UIMain']);
  expect([aide.workerAcc.has(id), rootModel.getItemCount(EMValueItemId.AideCoin)]).toEqual([true, coins - 60]);
});
