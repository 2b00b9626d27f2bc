import { ref } from '@vue/reactivity';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { type Game, play } from '../../tests/play';
import { EMFunctionType } from '../app/EMFunctionType';
import { LanguageType } from '../app/LanguageType';
import { SwitchKeys } from '../app/SwitchKeys';
import { Button, stage } from '../engine';
import { nodeHost } from '../engine/nodeHost';
import { UIExploreSecond } from '../features/battles/chapters/UIExploreSecond';
import entries from '../generated/entries';
import { EMBattleTeamSide, GDMainTaskInfo, GDPlayer, GDPlayerBaseInfo, GDPlayerPicVerify } from '../generated/records';
import { FakeMiniGame } from '../platform/fakes';
import { PlatformType } from '../platform/IPlatform';
import { entry, type FeatureEntry } from '../ui/entries/FeatureEntry';
import type { Panel } from '../ui/Panel';
import { EMUIAdapterType } from './menus/EMUIAdapterType';
import { UIAdapter } from './menus/UIAdapter';
import { UIMenu } from './menus/UIMenu';
import { UINoticeNew } from './notices/UINoticeNew';
import { UIMain } from './UIMain';

const HOUR = 3_600_000;
/** The features that this game has, in place of the real ones. */
const features: FeatureEntry[] = entries;
const real = [...entries];
const own = real.filter(({ parts }) => parts);

beforeEach(() => {
  features.splice(0, features.length, ...own);
});
afterAll(() => {
  features.splice(0, features.length, ...real);
});

const mainTask = (game: Game) => game.server.players[0].get(GDMainTaskInfo);
const complete = (game: Game, ...tasks: number[]) =>
  game.server.change(() => {
    for (const task of tasks) mainTask(game).completedMainTasks.set(task, true);
  });

/** The main tasks that unlock fishing, and decomposing. */
const FISHING = 4;
const DECOMPOSING = 25;

test('a function that the game does not have looks locked and says so; its activities leave no trace', async () => {
  const game = await play({ mainTasks: 50 });
  await game.tap('btnFish');
  await game.tap('btnFuBtn');
  expect(game.tips).toEqual(['该功能尚未上线，敬请期待', '该功能尚未上线，敬请期待']);
  expect(game.panels).toEqual(['UIMain']);
  expect(game.isVisible('btnActivityHarvest')).toBe(false);
});

test('a function unlocks while the player looks, and is marked as new until he visits it', async () => {
  const open = vi.fn();
  features.push(entry(EMFunctionType.Fish, { locked: 'toOpenFish', open }));
  const game = await play({ mainTasks: FISHING - 1 });
  const { fristOpenFishing } = game.app.functionManager;
  await game.tap('btnFish');
  expect(game.tips).toEqual(['完成前置任务,开启钓鱼']);
  expect([open.mock.calls.length, fristOpenFishing.value]).toEqual([0, false]);

  complete(game, FISHING);
  await game.until(() => game.isVisible('钓鱼已解锁'));
  const button = game.app.functionManager;
  expect([button.isRed(EMFunctionType.Fish), fristOpenFishing.value]).toEqual([true, true]);
  await game.tap('btnFish');
  expect([open.mock.calls.length, button.isRed(EMFunctionType.Fish)]).toEqual([1, false]);
});

test('also announced: what a setting ties to a task, and what has no screen of its own', async () => {
  features.push(entry(EMFunctionType.Helper, { open() {} }), entry(EMFunctionType.Resolution));
  const game = await play();
  complete(game, game.app.staticConfig.SettingConfig.UnlockAide);
  await game.until(() => game.isVisible('助手已解锁'));
  complete(game, DECOMPOSING);
  await game.until(() => game.isVisible('装备分解已解锁'));
});

test('an activity has a button while it runs and the player has unlocked it', async () => {
  const isRunning = ref(false);
  features.push(entry(EMFunctionType.FireWorks, { open() {}, isOpen: () => isRunning.value }));
  const game = await play();
  const told = vi.spyOn(game.app.messagePromptManager, 'onNewFunctionOpen');
  const isThere = () => game.isVisible('btnActivityFireworks');
  complete(game, game.app.staticConfig.SettingConfig.UnlockFireworks);
  await game.pass(20);
  // Nobody hears of what he can't find.
  expect([isThere(), told.mock.calls]).toEqual([false, []]);
  isRunning.value = true;
  await game.until(isThere);
  isRunning.value = false;
  await game.pass(20);
  expect(isThere()).toBe(false);
});

test('whatever a folder brings can be reached', async () => {
  const inOtherFeatures = ['Rank', 'GemHeCheng', 'Enchants', 'Resolution', 'PeakArena', 'ActivityFish'];
  const elsewhere = [...inOtherFeatures, 'ShowFishCardBtn', 'WingCrystal', 'BoxEntrus'];
  const types = Object.entries(EMFunctionType).flatMap(([name, type]) =>
    typeof type === 'string' || elsewhere.includes(name) ? [] : type,
  );
  const panels = [
    'UISetting',
    'UIPlayerOtherPros',
    'UITitleTips',
    'UIMailbox',
    'UIConvertibility',
    'UIActivityGallery',
  ];
  const keys = [...types, ...panels, 'UIActivityAnchorEnter'].filter((key) => !own.some((entry) => entry.key === key));
  const reached = new Set<unknown>();
  for (const key of keys) {
    const open = () => {
      reached.add(key);
      return false;
    };
    features.push(entry(key, { open }));
  }
  const game = await play({ mainTasks: 100 });
  const screens: Panel[] = [await game.open(UIMenu)];
  for (const group of [EMUIAdapterType.FuBen, EMUIAdapterType.Other, EMUIAdapterType.Battle]) {
    screens.push(await game.open(UIAdapter, group));
  }
  for (const { node } of [...screens, game.panel(UIMain)]) {
    // The notices are there, and the menu goes when they open.
    const buttons = node.getComponentsInChildren(Button).filter(({ node }) => node.name !== 'btn_affiche');
    for (const button of buttons) button.node.emit('click');
  }
  expect(keys.filter((key) => !reached.has(key))).toEqual([]);
});

test('a feature that cannot be fetched says so, and its menu stays', async () => {
  features.push(
    entry(EMFunctionType.TaskGlory, { open: ({ guiManager }) => guiManager.pushPanel('UIRollServer', []) }),
  );
  const game = await play({ mainTasks: 50 });
  const fetch = nodeHost.fetch.bind(nodeHost);
  vi.spyOn(nodeHost, 'fetch').mockImplementation((url, init) =>
    url.includes('servers') ? Promise.reject(new Error('offline')) : fetch(url, init),
  );
  await game.tap('btnOther');
  await game.pass(300);
  await game.tap('btnTaskGlory');
  await game.until(() => game.tips.length > 0);
  expect([game.tips, game.panels]).toEqual([['加载失败，请检查网络后重试'], ['UIMain', 'UIAdapter']]);
  game.takeComplaints();
});

test('what was unlocked before the login is no news', async () => {
  features.push(entry(EMFunctionType.Fish, { open() {} }));
  const game = await play({ mainTasks: FISHING });
  await game.pass(1000);
  expect(game.app.functionManager.fristOpenFishing.value).toBe(false);
  expect(game.isVisible('钓鱼已解锁')).toBe(false);
});

test('a sub-menu leads to what lies behind it, shows its dots, and stays when nothing opens', async () => {
  let answers = false;
  const shop = vi.fn(() => answers);
  features.push(
    entry(EMFunctionType.Shop, { open: shop, isRed: () => true }),
    entry(EMFunctionType.TaskGlory, { open: () => answers }),
  );
  const game = await play({ mainTasks: 50 });
  expect(game.app.functionManager.isRed(EMFunctionType.Other)).toBe(true);
  await game.tap('btnOther');
  await game.pass(300);
  await game.tap('btnTaskGlory');
  expect(game.isOpen(UIAdapter)).toBe(true);
  answers = true;
  await game.tap('btnShop');
  expect([shop.mock.calls.length, game.isOpen(UIAdapter)]).toEqual([1, true]);
  await game.tap('btnTaskGlory');
  expect(game.isOpen(UIAdapter)).toBe(false);
});

test('a second tap while a feature is on its way opens nothing more', async () => {
  let arrive = () => {};
  const open = vi.fn(() => new Promise<void>((resolve) => (arrive = resolve)));
  features.push(entry(EMFunctionType.Home, { open }));
  const game = await play({ mainTasks: 50 });
  await game.tap('btnHomeEX');
  await game.tap('btnHomeEX');
  expect(open).toHaveBeenCalledTimes(1);
  arrive();
  await game.tap('btnHomeEX');
  expect(open).toHaveBeenCalledTimes(2);
});

/** The times of an activity, in hours from the test's beginning. */
const hours = (from: number, to: number) => (game: Game['app']) => {
  const start = Math.floor(game.timerManager.timestamps.second / HOUR) * HOUR;
  return { startAt: start + from * HOUR, endAt: start + to * HOUR };
};

/** The operator switches a feature off. */
async function close({ app, pass }: Game, closed: SwitchKeys) {
  vi.spyOn(app.platform, 'checkSwitchs').mockImplementation(async (keys) => keys.map((key) => key !== closed));
  await app.switchManager.reload();
  await pass(100);
}

test('a sub-menu counts activities down; what the operator has closed looks locked', async () => {
  const hunt = vi.fn();
  features.push(
    entry(EMFunctionType.Hunting, {
      closed: [SwitchKeys.Hunt, 'noOpenTips_hunt'],
      open: hunt,
      times: hours(-1, 2),
    }),
    entry(EMFunctionType.HolidayIsland, { open() {}, times: hours(30, 54) }),
  );
  const game = await play({ mainTasks: 50 });
  await game.tap('btnFuBtn');
  await game.pass(300);
  expect([game.text('btnHuntCd'), game.text('btnIslandCd')]).toEqual(['2小时0分钟后结束', '1天6小时后开启']);

  const looksOpen = () => game.panel(UIAdapter).btnHunting.objOpen.some((node) => node.active);
  expect(looksOpen()).toBe(true);
  await close(game, SwitchKeys.Hunt);
  game.panel(UIAdapter).onBtnClosedClick();
  await game.tap('btnFuBtn');
  await game.pass(300);
  await game.tap('btnHunting');
  expect([game.text('btnHuntCd'), looksOpen(), ...game.tips]).toEqual(['', false, '狩猎系统维护中，暂缓开放']);
  expect(hunt).not.toHaveBeenCalled();
});

test('a player reads when the island comes before he has unlocked it', async () => {
  features.push(entry(EMFunctionType.HolidayIsland, { open() {}, times: hours(30, 54) }));
  const game = await play({ mainTasks: 20 });
  await game.tap('btnFuBtn');
  await game.until(() => game.text('btnIslandCd') === '1天6小时后开启');
});

test('the rotating place shows the running activity, else the next one', async () => {
  const trade = entry(EMFunctionType.Trade, {
    closed: [SwitchKeys.Trade, 'noOpenTips_trade'],
    open() {},
    times: hours(5, 6),
  });
  features.push(trade, entry(EMFunctionType.Hunting, { open() {}, times: hours(3, 4) }));
  const game = await play({ mainTasks: 50 });
  expect(game.isVisible('UIMainRotationActivityHuntingBtn')).toBe(true);
  trade.times = hours(-1, 2);
  await game.pass(1100);
  expect(game.isVisible('UIMainRotationActivityHuntingBtn')).toBe(false);
  expect(game.isVisible('UIMainRotationActivityTradeBtn')).toBe(true);
  await close(game, SwitchKeys.Trade);
  expect(game.isVisible('UIMainRotationActivityTradeBtn')).toBe(false);
});

test('the main task is claimed once, however often the player taps, and the next one follows', async () => {
  const game = await play();
  await game.pass(1000);
  expect([game.text('lab_taskname'), game.text('lab_taskprogress')]).toEqual(['开启宝箱1次', '(0/1)']);
  expect(game.isVisible('领取')).toBe(false);

  const [player] = game.server.players;
  game.server.change(() => player.emit('openBox', 1));
  await game.pass(0);
  const claims = vi.spyOn(game.app.functionManager.mainTask!, 'requestGetAward');
  const boxes = player.get(GDPlayerBaseInfo).boxCount;
  const { UITask } = game.panel(UIMain);
  UITask.onBtnClick();
  await game.tap('领取');
  expect(claims).toHaveBeenCalledTimes(1);
  expect(player.get(GDPlayerBaseInfo).boxCount).toBe(boxes + 3);
  expect(UITask.lab_taskname.string).toBe('开启宝箱1次');
  await game.until(() => game.panels.length > 1);
  game.app.guiManager.closePanel(game.app.guiManager.getPanels()[1]);
  await game.pass(2000);
  expect(game.text('lab_taskname')).toBe('穿戴1件装备');
});

test('chests that the player has opened before a task asks for them count', async () => {
  const game = await play({ mainTasks: 1 });
  const [player] = game.server.players;
  game.server.change(() => player.emit('openBox', 2));
  game.server.change(() => {
    player.get(GDMainTaskInfo).progress = player.get(GDMainTaskInfo).request;
  });
  await game.app.functionManager.mainTask!.requestGetAward();
  await game.pass(1000);
  expect([game.text('lab_taskname'), game.text('lab_taskprogress')]).toEqual(['开启宝箱4次', '(3/4)']);
});

test('the hand points at the button of the task until the player presses one', async () => {
  const game = await play();
  await game.pass(1000);
  const hand = () => game.node.findByName('guideLayer');
  await game.tap('lab_taskname');
  await game.pass(300);
  const box = game.find('btnOpenBox').toWorld();
  expect(hand()?.toWorld()).toEqual({ x: expect.closeTo(box.x), y: expect.closeTo(box.y) });

  await game.tap('btnFish');
  expect([hand()?.active, game.app.guideManager.guideData.value]).toEqual([false, null]);
});

test('the hand leads from the task over the main screen to the next fight', async () => {
  features.push(entry(EMFunctionType.Map, { open: ({ guiManager }) => guiManager.pushPanel('UIExploreSecond') }));
  // The next task asks for a first victory.
  const game = await play({ mainTasks: 3 });
  await game.pass(1000);
  const pointsAt = (name: string) => {
    const { x, y } = game.find(name).toWorld();
    const hand = game.node.findByName('guideLayer');
    expect([hand?.active, hand?.toWorld()]).toEqual([true, { x: expect.closeTo(x), y: expect.closeTo(y) }]);
  };
  await game.tap('lab_taskname');
  await game.pass(300);
  pointsAt('btnMap');
  await game.tap('btnMap');
  await game.until(() => game.isOpen(UIExploreSecond));
  await game.pass(300);
  pointsAt('btn');
});

test('whoever was beaten is sent to the chests, and back when he can win', async () => {
  // The task asks for five victories.
  const game = await play({ mainTasks: 10 });
  const [player] = game.server.players;
  game.server.change(() => {
    player.get(GDPlayer).chapters.get(1)!.defeatedMonster = 4;
  });
  const said: string[] = [];
  const won: boolean[] = [];
  while (won.length < 10 && !won.at(-1)) {
    await game.pass(100);
    said.push(game.text('lab_taskname'));
    const response = await game.app.rootModel.player!.requestAttackChapter(true);
    won.push(response.report!.winner === EMBattleTeamSide.Left);
  }
  expect(won.length).toBeGreaterThan(2);
  const [task, toChests] = ['冒险中获胜5次', '敌人太强？先开宝箱变强'];
  expect(said).toEqual(won.map((isWon, fight) => (isWon || fight === 0 ? task : toChests)));
});

test('notices stand in their order, cut into paragraphs', async () => {
  const game = await play();
  await game.tap('btnMenu');
  await game.pass(1000);
  await game.tap('公告');
  await game.until(() => game.isOpen(UINoticeNew) && !game.isOpen(UIMenu));
  expect(game.texts('labTitle')).toEqual(['欢迎来到维尔多恩', '文明游戏公约']);
  expect(game.texts('Label')).toEqual([
    '勇士们，旅途从一只宝箱开始。\n打开它，穿上最好的装备，去见识更大的世界。',
    '祝各位玩得开心！',
    '请友善对待其他玩家。',
    '使用外挂或修改时间的账号将被限制登录。',
  ]);
});

test('a player who is released during the pause sees no verification', async () => {
  const game = await play();
  const verify = (pKey: string) =>
    game.server.change(() => {
      game.server.players[0].get(GDPlayerPicVerify).pKey = pKey;
    });
  verify('key');
  await game.pass(300);
  verify('');
  await game.pass(1000);
  expect(game.panels).toEqual(['UIMain']);
});

test('a recording of more than three seconds can be shared', async () => {
  const host = new FakeMiniGame(PlatformType.BYTE);
  host.recorder.api.stop = () => host.recorder.fire('onStop', { videoPath: 'path' });
  const game = await play({ platform: host });
  const record = async (seconds: number) => {
    await game.tap('btnRecord');
    await game.pass(1000 * seconds);
    const time = game.text('time');
    await game.tap('btnRecord');
    await game.pass(300);
    return [time, ...game.tips, ...game.panels.slice(1)];
  };
  expect(await record(2)).toEqual(['00:02', '录屏时长必须大于3秒']);
  await game.pass(5000);
  expect(await record(65)).toEqual(['01:05', 'UIConfirm']);
});

test.each([
  [PlatformType.BYTE, 'contact button'],
  [PlatformType.WECHAT, 'game club'],
] as const)("%s's %s is there while nothing covers its place, whoever closes the menu", async (type, _button) => {
  const host = new FakeMiniGame(type);
  host.switches.WXClub = true;
  const game = await play({ platform: host });
  const isThere = () => host.buttons.some((button) => button.count('show') > button.count('destroy'));
  const menu = await game.open(UIMenu);
  await game.pass(1200);
  expect(isThere()).toBe(true);
  const cover = await game.open(UINoticeNew);
  await game.pass(50);
  expect(isThere()).toBe(false);
  game.app.guiManager.closePanel(cover);
  await game.pass(50);
  expect(isThere()).toBe(true);
  game.app.guiManager.closePanel(menu);
  await game.pass(50);
  expect(isThere()).toBe(false);
});

test('on a phone with a home bar, a group of functions stands above the button that opened it', async () => {
  features.push(entry(EMFunctionType.Tower, { open: () => {} }));
  const game = await play({ mainTasks: 50 });
  nodeHost.covered = { ...nodeHost.covered, top: 0.07, bottom: 0.05 };
  stage.emit('resize');
  await game.pass(50);
  const button = game.find('btnFuBtn').worldBox();
  await game.tap('btnFuBtn');
  await game.pass(500);
  expect(game.panel(UIAdapter).objFuBen.worldBox().y).toBeGreaterThanOrEqual(button.y + button.height);
});

test('what a task has unlocked is told over its reward', async () => {
  features.push(entry(EMFunctionType.Fish, { open() {} }));
  const game = await play({ mainTasks: FISHING - 1, chapters: 1 });
  await game.pass(1000);
  await game.tap('领取');
  await game.until(() => game.isVisible('钓鱼已解锁'));
  expect(game.panels.at(-1)).toBe('UIShowGetItems');
});

test('whoever changes the language finds the whole main screen in it', async () => {
  const game = await play({ wears: { 1: 5 }, mainTasks: 50 });
  const read = () => ['hideUid', 'itemLevel', 'labLevel'].map((name) => game.text(name));
  const [uid, gear, level] = read();
  game.app.languageManager.isUsed = true;
  await game.app.languageManager.changeLanguage(LanguageType.english);
  await game.pass(0);
  const spaced = (text: string) => text.replace('Lv.', 'Lv. ');
  expect(read()).toEqual([`ID ${uid}`, spaced(gear), spaced(level)]);
});
