import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { GDFinalProperties, GDPlayer, GDUserInfo } from '../../generated/records';
import { EMPropertyType } from '../../items/enums';
import { give } from '../../items/items.server';
import { others } from '../../net/player.server';
import { UIPlayerInfo } from '../profile/UIPlayerInfo';
import { titleOfChapter } from './titles.data';
import { UIShowGetTitle } from './UIShowGetTitle';
import { UITitle } from './UITitle';
import { UITitleTips } from './UITitleTips';

const [FIRST, SECOND, THIRD] = [1, 2, 4].map((chapter) => titleOfChapter(chapter)!);
const MINUTE = 60_000;
const WEEK = 7 * 24 * 60 * MINUTE;

const badge = (game: Game) => game.texts('labTitleName').at(-1);
const strength = (game: Game) => game.server.players[0].get(GDFinalProperties).properties.get(EMPropertyType.Atk)!;

test('a title presents itself, and is worn at once', async () => {
  const game = await play({ chapters: 2, mainTasks: 3 });
  expect(badge(game)).toBe('暂无称号');
  const before = strength(game);
  for (const name of ['初出茅庐', '林间行者']) {
    await game.tap('btnMap');
    await game.until(() => game.isVisible('btnGet'));
    await game.tap('btnGet');
    await game.until(() => game.panels.at(-1) === 'UIShowGetItems');
    await game.tap('btnClosed');
    await game.until(() => game.isOpen(UIShowGetTitle));
    expect([game.text('labTitleName'), game.text('labTime')]).toEqual([name, '10秒后自动关闭']);
    await game.pass(11_500, 50);
    expect(game.isOpen(UIShowGetTitle)).toBe(false);
    await game.tap('btnClose');
  }
  expect(badge(game)).toBe('初出茅庐');
  expect(game.isVisible('objTitleRed')).toBe(true);
  expect(strength(game) - before).toBe(8 + 25 + 16);
});

test('titles that are shown together follow each other', async () => {
  const game = await play();
  const target = [FIRST, SECOND].map((templateId) => ({ templateId }));
  await game.open(UIShowGetTitle, { target, showEffect: false });
  expect(game.isVisible('点击任意位置关闭')).toBe(true);
  await game.tap('btnClosed');
  await game.until(() => game.isOpen(UIShowGetTitle));
  expect(game.text('labTitleName')).toBe('林间行者');
  await game.tap('btnClosed');
  await game.pass(500);
  expect(game.panels).toEqual(['UIMain']);
});

test('a title makes way for the next one when it ends', async () => {
  const game = await play({ titles: { [FIRST]: 60, [SECOND]: -1 } });
  await game.until(() => badge(game) === '初出茅庐');
  const before = strength(game);
  game.server.clock.advance(MINUTE);
  await game.until(() => badge(game) === '林间行者');
  expect(strength(game) - before).toBe(50 - 8 - 25);
  expect(game.server.players[0].get(GDUserInfo).title).toBe(SECOND);
});

test('the list tells what is new and what is over, and wears another one', async () => {
  const game = await play({ titles: { [FIRST]: 90, [SECOND]: -1, [THIRD]: -1 } });
  await game.until(() => badge(game) === '初出茅庐');
  await game.tap('btnTitle');
  expect([game.text('labTitleName'), game.text('lab_sxTime')]).toEqual(['初出茅庐', expect.stringContaining('00:01:')]);
  await game.tap('我的称号');
  await game.until(() => game.isOpen(UITitle));
  const rows = () => game.rows('titleUIItemsEx');
  const isNew = () => rows().map((row) => row.isVisible('obj_Red'));
  expect(game.text('labCount')).toBe('当前拥有称号数：3/12');
  expect(isNew().slice(0, 5)).toEqual([false, true, true, true, false]);

  await rows()[3].tap('btn');
  expect([game.text('labTitleName'), game.text('lab_sxTime'), isNew()[3]]).toEqual(['孤狼克星', '永久生效', false]);
  await game.tap('佩戴');
  await game.until(() => rows()[3].isVisible('objWearSucc'));
  expect(game.tips.at(-1)).toBe('佩戴成功');
  await rows()[5].tap('btn');
  expect(game.text('labNoCanWearDesc')).toBe('通关冒险第8章获得。');

  await game.tap('btnType');
  await game.rows('UIItemsEx')[1].tap('btn');
  expect(rows()).toHaveLength(3);
  await game.pass(95_000, 500);
  expect([rows().length, game.text('labCount')]).toEqual([2, '当前拥有称号数：2/12']);
  await game.tap('btnType');
  await game.rows('UIItemsEx')[2].tap('btn');
  expect(rows()[1].isVisible('未拥有')).toBe(true);
  await rows()[1].tap('btn');
  expect(game.text('labNoCanWearDesc')).toBe('通关冒险第1章获得。');

  await game.tap('btnClosed');
  await game.pass(100);
  expect(game.isVisible('objTitleRed')).toBe(false);
});

test('a title that is worn by itself is no piece of equipment for the main task', async () => {
  const game = await play({ mainTasks: 1, titles: { [SECOND]: -1 } });
  await game.until(() => badge(game) === '林间行者');
  expect([game.text('lab_taskname'), game.text('lab_taskprogress')]).toEqual(['穿戴1件装备', '(0/1)']);
});

test('won again, a title that would end stays for good; damaged notes of what was seen count as none', async () => {
  const game = await play({ titles: { [FIRST]: 60 } });
  const { rootModel, titleManager } = game.app;
  const [player] = game.server.players;
  game.server.change(() => {
    give(player, [[FIRST, 1]]);
    player.get(GDPlayer).clientSave.set(`${player.get(GDPlayer).id}/${titleManager.getKey()}`, '{"chenghaoIds":');
  });
  await game.pass(100);
  expect(game.app.playerManager.getItems(FIRST)).toHaveLength(1);
  expect(rootModel.getGDItemByItemId(FIRST)!.titleInfo!.activateEndTime).toBe(-1);
  expect(titleManager.showRed()).toBe(true);
  await game.pass(2 * MINUTE, 500);
  expect(titleManager.wearTitleItem()?.templateId).toBe(FIRST);
});

test("another player's title shows with all that his titles give him", async () => {
  const game = await play();
  const strong = game.server
    .change(() => others(game.server.players[0], 8))!
    .find((player) => player.get(GDUserInfo).level > 30)!;
  const { info } = await game.app.rootModel.player!.requestGetPlayerDetailsByUid(strong.uid);
  await game.open(UIPlayerInfo, game.app.tesselManager.getEntity(info)!);
  const name = game.text('labTitleName');
  await game.tap('btnUIPlayerTitleAndGlory');
  await game.until(() => game.isOpen(UITitleTips));
  expect([game.text('labTitleName'), game.text('lab_sxTime')]).toEqual([name, '永久生效']);
  expect(game.rows('allJiHuoPro').map((row) => row.text('lab_proName'))).toEqual(['生命:', '攻击:']);
  expect(game.isVisible('btnTitles')).toBe(false);
});

test('whoever comes back after a week reads which title has ended', async () => {
  const game = await play({ titles: { [FIRST]: 3600 }, mails: 0 });
  await game.app.rootModel.backToLogin();
  game.server.clock.advance(WEEK);
  await game.login();
  await game.app.functionManager.openEntry('UIMailbox');
  await game.until(() => game.isVisible('称号「初出茅庐」已到期'));
});
