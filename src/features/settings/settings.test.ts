import { expect, test, vi } from 'vitest';
import { type Game, launch, play } from '../../../tests/play';
import { LanguageType } from '../../app/LanguageType';
import { Defer, EditBox, Sprite, stage } from '../../engine';
import { nodeHost } from '../../engine/nodeHost';
import {
  EMHomeResourceGroups,
  EMNotificationPoint,
  EMNotificationStatus,
  GDNotificationSettings,
} from '../../generated/records';
import { PlatformType } from '../../platform/IPlatform';
import { SentNotices } from './notices.server';
import { SettingManager } from './SettingManager';
import { UIPromptBoxRealNameSystem } from './UIPromptBoxRealNameSystem';
import { UISetting } from './UISetting';
import { UISetting2 } from './UISetting2';

const { Disabled, Enabled } = EMNotificationStatus;

/** The settings, opened by the player's own face, on one of their pages. */
async function openSettings(game: Game, page = '角色') {
  await game.tap('btnHead');
  await game.until(() => game.isOpen(UISetting));
  if (page !== '角色') await game.tap(page);
}

const faceOf = (game: Game) => game.app.guiManager.uimain!.node.findByName('head')!.getComponent(Sprite)!.frame?.name;

test('music, saver mode and language are kept on the device', async () => {
  const game = await launch();
  const { languageManager, rootModel, soundManager, staticConfig } = game.app;
  languageManager.isUsed = true;
  languageManager.polyfillConfigs(staticConfig);
  await game.login();
  const setMusicState = vi.spyOn(soundManager, 'setMusicState');
  await openSettings(game, 'btn2Setting');
  const tapSwitch = (name: string) => game.tap(game.panel(UISetting).UISettingSet[name as 'btnMusic'].btn.node);
  await tapSwitch('btnMusic');
  await tapSwitch('btnLowerQuality');
  await game.tap('切换成英文');
  await game.until(() => languageManager.language === LanguageType.english);
  expect(game.isVisible('Battery Saver')).toBe(true);
  expect(game.text('labVersion')).toMatch(/^Version/);
  expect(game.panel(UISetting).labPlayerUid.string).toMatch(/^ID /);
  await game.tap('btnClosed');
  expect(['Health', 'No title yet', 'Open'].filter((text) => !game.isVisible(text))).toEqual([]);
  await game.app.functionManager.openEntry('UIPromptBoxRealNameSystem');
  expect(game.panel(UIPromptBoxRealNameSystem).inputName.placeholder).toBe('Name');
  await game.tap('btnClosed');

  await rootModel.backToLogin();
  await game.login();
  const { musicSatte, soundSatte, lowerQualityState } = new SettingManager(game.app);
  expect([musicSatte, soundSatte, lowerQualityState]).toEqual([false, true, true]);
  expect([languageManager.language, setMusicState.mock.calls]).toEqual([LanguageType.english, [[false]]]);

  const frames = vi.fn();
  stage.on('frame', frames);
  await game.pass(1000);
  stage.off('frame', frames);
  expect(frames).toHaveBeenCalledTimes(30);
});

test('damaged settings are as at first', async () => {
  const game = await play();
  nodeHost.storage.setItem('__VEL_DORN_SETTINGS__', '{"music":0,"sou');
  const { musicSatte, soundSatte, lowerQualityState } = new SettingManager(game.app);
  expect([musicSatte, soundSatte, lowerQualityState]).toEqual([true, true, false]);
});

test('a new picture shows at once everywhere, and can’t be changed again for some time', async () => {
  const game = await play();
  const before = faceOf(game);
  await openSettings(game);
  await game.tap('btnChange');
  await game.until(() => !game.isVisible('btnChange'));
  await game.pass(100);
  expect(faceOf(game)).not.toBe(before);
  expect(game.panel(UISetting).playerIcon.getComponent(Sprite)!.frame?.name).toBe(faceOf(game));
  await game.tap('btnClosed');
  await openSettings(game);
  expect(game.isVisible('btnChange')).toBe(false);
});

test('a notice is kept away, and a level chosen, when the server has agreed', async () => {
  const game = await play();
  const settings = game.server.players[0].get(GDNotificationSettings);
  await openSettings(game, '通知设置');
  const { btn6 } = game.panel(UISetting).UISettingNotice;
  await game.tap(btn6.btn.node);
  await game.pass(100);
  expect(btn6.objOpen.active).toBe(false);
  const { BeforePvpSettlement, BeforePvpSettlementWeekly } = EMNotificationPoint;
  expect([...settings.normalPoints]).toEqual([
    [BeforePvpSettlement, Disabled],
    [BeforePvpSettlementWeekly, Disabled],
  ]);

  await game.tap('btn1All');
  await game.until(() => game.isOpen(UISetting2));
  const { UISetting2Item1: food, UISetting2Item7: lost } = game.panel(UISetting2);
  expect([food.labBtnPop!.string, lost.btnPop]).toEqual(['任意', null]);
  game.server.trouble('UpdateHomeSetting', { late: 500 });
  await game.tap(food.btnPop!.node);
  await game.tap('3级及以上');
  // Its answer is still under way: the switch would send the old level back.
  await game.tap(food.btnSelect.node);
  await game.pass(600);
  const stateOf = (group: EMHomeResourceGroups) => [
    settings.homePoints.get(group),
    settings.homeTargetLevel.get(group),
  ];
  expect([stateOf(EMHomeResourceGroups.HomeFood), food.labBtnPop!.string]).toEqual([[Enabled, 3], '3级及以上']);
  expect(game.isVisible('objPop')).toBe(false);

  game.server.trouble('UpdateHomeSetting', { refused: 'TOO_OFTEN' });
  await game.tap(food.btnSelect.node);
  await game.pass(100);
  expect([game.tips.length, food.objSelect.active]).toEqual([1, true]);
  game.expectError('TOO_OFTEN');
  await game.tap(food.btnSelect.node);
  await game.tap(lost.btnSelect.node);
  await game.pass(100);
  expect([food.objSelect.active, stateOf(EMHomeResourceGroups.HomeFood)]).toEqual([false, [Disabled, 3]]);
  expect(stateOf(EMHomeResourceGroups.RandomResource)).toEqual([Disabled, 0]);
});

test('while one kind of resources waits for its answer, the others can be chosen and the list closed', async () => {
  const game = await play();
  const { homePoints } = game.server.players[0].get(GDNotificationSettings);
  const { UISetting2Item0: gold, UISetting2Item1: food } = await game.open(UISetting2);
  game.server.trouble('UpdateHomeSetting', { late: 1000 });
  for (const { btnSelect } of [gold, food]) await game.tap(btnSelect.node);
  await game.tap('btnClosed');
  expect(game.isOpen(UISetting2)).toBe(false);
  await game.pass(2000);
  const { Gold, HomeFood } = EMHomeResourceGroups;
  expect([Gold, HomeFood].map((group) => homePoints.get(group))).toEqual([Disabled, Disabled]);
});

test('a notice can be tried while the game is made', async () => {
  const game = await play();
  await openSettings(game, '通知设置');
  game.panel(UISetting).edit1.getComponent(EditBox)!.string = '5';
  await game.tap('普通推送');
  game.panel(UISetting).edit2.getComponent(EditBox)!.string = '30';
  await game.tap('家园推送');
  const { kinds, resources } = game.server.players[0].get(SentNotices);
  expect([kinds, resources]).toEqual([[5], [{ group: 30, resourceLevel: 1 }]]);
});

test('the player goes to another server; without its list he stays where he is', async () => {
  const game = await play({ servers: [3, 6] });
  await openSettings(game);
  vi.spyOn(console, 'warn').mockReturnValueOnce();
  game.server.trouble('ListServers', { refused: 'SERVER_NOT_EXISTS' });
  await game.tap('选择服务器');
  await game.pass(300);
  expect([game.tips, game.isOpen(UISetting)]).toEqual([['服务器列表请求失败'], true]);
  await game.tap('选择服务器');
  await game.until(() => !game.isOpen(UISetting));
  await game.tap('6  金麦镇');
  await game.tap('btnConfirm');
  await game.until(() => game.panels.join() === 'UILogin');
  await game.login();
  expect(game.app.rollServerManager.nowServerId).toBe(6);
});

test('an account is deleted only when its player is sure, and the next login makes a new one', async () => {
  const game = await play();
  const { platform, rootModel } = game.app;
  const { uid } = rootModel.player!;
  await openSettings(game, 'btn2Setting');
  expect([game.isVisible('btnDelete'), game.isVisible('btnLogout')]).toEqual([false, false]);
  await game.tap('btnClosed');
  Object.assign(platform, { type: PlatformType.IOS, isAudit: true });
  const deleteAccount = vi.spyOn(platform, 'deleteAccount');
  await openSettings(game, 'btn2Setting');

  await game.tap('btnDelete');
  await game.tap('btnCancel');
  expect(deleteAccount).not.toHaveBeenCalled();

  vi.spyOn(console, 'warn').mockReturnValueOnce();
  deleteAccount.mockRejectedValueOnce(new Error('busy'));
  for (const tip of ['账号删除失败', '账号删除成功']) {
    await game.tap('btnDelete');
    await game.tap('btnConfirm');
    await game.pass(200);
    expect(game.tips.at(-1)).toBe(tip);
  }
  expect([game.panels, rootModel.getTokenItem()]).toEqual([['UILogin'], undefined]);
  await game.login();
  expect(rootModel.player!.uid).not.toBe(uid);
});

test('while an account is being deleted nobody logs out: whoever logged in then would be thrown out', async () => {
  const game = await play();
  Object.assign(game.app.platform, { type: PlatformType.IOS, isAudit: true });
  const deleted = new Defer();
  vi.spyOn(game.app.platform, 'deleteAccount').mockReturnValueOnce(deleted.promise);
  await openSettings(game, 'btn2Setting');
  await game.tap('btnDelete');
  await game.tap('btnConfirm');
  await game.tap('btnLogout');
  expect(game.panels).toEqual(['UIMain', 'UISetting']);
  deleted.resolve();
  await game.until(() => game.panels.join() === 'UILogin');
});
