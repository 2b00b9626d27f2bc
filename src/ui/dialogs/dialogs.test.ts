import { beforeEach, expect, test, vi } from 'vitest';
import { takeErrors } from '../../../tests/errors';
import { drag, isVisible, pass, tap, textOf } from '../../../tests/player';
import { openScreen, seen } from '../../../tests/screen';
import type { GameApplication } from '../../game/GameApplication';
import { UIConfirm, type UIConfirmData } from './UIConfirm';
import { UIConfirmNew } from './UIConfirmNew';
import { UIHelp } from './UIHelp';
import { UIHelpSpecial } from './UIHelpSpecial';
import { UITipsConfirm } from './UITipsConfirm';
import { UIWait } from './UIWait';

let game: GameApplication;
beforeEach(async () => {
  game = await openScreen();
});

const isOpen = (name: string) => game.guiManager.getPanels().some((panel) => panel.node.name === name);

/** Opens a question and does what the player does; then the answer. */
async function answer(data: Partial<UIConfirmData>, act: () => unknown) {
  const asked = game.guiManager.showConfirm({ strContent: '?', showTwoBtns: true, showBtnClsoed: true, ...data });
  await pass(0);
  await act();
  return asked;
}

test('a question is answered by its buttons; a dialog closed by others means no', async () => {
  const confirmCallback = vi.fn();
  expect(await answer({ confirmCallback }, () => tap(seen('btnConfirm')))).toBe(true);
  expect(confirmCallback).toHaveBeenCalledOnce();
  expect(await answer({}, () => tap(seen('btnCancel')))).toBe(false);
  expect(await answer({}, () => tap(seen('btnClose')))).toBe(false);
  expect(await answer({}, () => game.guiManager.closeAllPanel())).toBe(false);
  expect(game.guiManager.getPanels()).toEqual([]);
});

test.each([
  ['btnConfirm', true],
  ['btnCancel', false],
] as const)('an error in what %s calls keeps neither the dialog nor the answer', async (button, agreed) => {
  const fail = () => {
    throw new Error('rotten');
  };
  expect(await answer({ confirmCallback: fail, cancelCallback: fail }, () => tap(seen(button)))).toBe(agreed);
  expect(game.guiManager.getPanels()).toEqual([]);
  expect(takeErrors()).toEqual([new Error('rotten')]);
});

test('every button clicks once, also those that the layout binds', async () => {
  const sounds = vi.spyOn(game.soundManager, 'palySound');
  await answer({}, () => tap(seen('btnConfirm')));
  expect(sounds.mock.calls).toEqual([['click'], ['panel_close']]);
});

test('a dialog that its buttons leave open is closed by the close button', async () => {
  const confirmCallback = vi.fn();
  const asked = await answer({ clickCanClose: false, confirmCallback }, async () => {
    for (let press = 0; press < 2; press++) await tap(seen('btnConfirm'));
  });
  expect([asked, confirmCallback.mock.calls.length, isOpen('UIConfirm')]).toEqual([true, 2, true]);
  await tap(seen('btnClose'));
  expect(isOpen('UIConfirm')).toBe(false);
});

test('one button stands in the middle, and words and texts are those asked for', async () => {
  await game.guiManager.pushPanel(UIConfirm, { strContent: '再见', strBtnComfirml: '好' });
  expect([textOf(seen('labBtnContent')), textOf(seen('btnConfirm'))]).toEqual(['再见', '好']);
  expect(seen('btnConfirm').toWorld().x).toBe(375);
  expect(() => seen('btnCancel')).toThrow();

  await game.guiManager.pushPanel(UIConfirm, { strContent: '<b>粗</b>体', isUseRichText: true, showTwoBtns: true });
  expect([textOf(seen('richTextContent')), textOf(seen('btnCancel'))]).toEqual(['粗体', '取消']);
  await game.guiManager.pushPanel(UIConfirmNew, { strTitle: '任命', strContent: '?' });
  expect(textOf(seen('labTitle'))).toBe('任命');
});

test.each([false, true])(
  'below a very long question the buttons can still be tapped (marked text: %s)',
  async (marked) => {
    const strContent = '确定要刷新商店吗？'.repeat(200);
    expect(await answer({ strContent, isUseRichText: marked }, () => tap(seen('btnConfirm')))).toBe(true);
  },
);

test('managers find the question shown last; when any of them closes they find none', async () => {
  const first = await game.guiManager.pushPanel(UIConfirm, { strContent: '1' });
  const second = await game.guiManager.pushPanel(UIConfirm, { strContent: '2' });
  const other = await game.guiManager.pushPanel(UIConfirmNew, { strTitle: '', strContent: '3' });
  expect([UIConfirm.shown, UIConfirmNew.shown]).toEqual([second, other]);
  game.guiManager.closePanel(first);
  expect([UIConfirm.shown, UIConfirmNew.shown]).toEqual([null, other]);
});

test('a titled question with a tick hands its state on', async () => {
  const confirmCallback = vi.fn();
  const asked = game.guiManager.showConfirmWithTitle({
    richTextDesc: 'abc',
    useDefalutStyleDesc: true,
    toggleOpt: { isSelect: true },
    confirmCallback,
  });
  await pass(0);
  expect(() => seen('titleNode')).toThrow();
  expect([textOf(seen('richTextDesc')), textOf(seen('toggle'))]).toEqual(['abc', '今日不再提醒']);
  await tap(seen('selectBtn'));
  await tap(seen('btnSure'));
  expect([await asked, confirmCallback.mock.calls]).toEqual([true, [[false]]]);
});

test('a purchase is answered once, whatever closes its dialog', async () => {
  const cb = vi.fn();
  const ask = () => game.guiManager.pushPanel(UITipsConfirm, { cb, descO: '?', descT: 'x3', sprite: 'icon_gold' });
  await ask();
  await tap(seen('labToggleDesc'));
  await tap(seen('btnConfirm'));
  await ask();
  game.guiManager.closeAllPanel();
  expect(cb.mock.calls).toEqual([
    [true, true],
    [false, false],
  ]);
});

test.each(['resolve', 'reject'] as const)('the wait ends when its target does: %s', async (end) => {
  const hidesHand = vi.fn();
  game.guiManager.on('hideHand', hidesHand);
  let settle!: () => void;
  const target = new Promise<void>((resolve, reject) => {
    settle = () => (end === 'resolve' ? resolve() : reject(new Error('lost')));
  });
  await game.guiManager.pushPanel(UIWait, { target });
  expect(isVisible(seen('lab_pleaseWait'))).toBe(false);
  await pass(700);
  expect([textOf(seen('lab_pleaseWait')), textOf(seen('labPoint'))]).toEqual(['请稍候', '...']);
  settle();
  await pass(0);
  expect(isOpen('UIWait')).toBe(false);
  expect(hidesHand).not.toHaveBeenCalled();
});

test('help shows the pages of its topic, under a title of its own if it has one', async () => {
  const rows = game.staticConfig.HelpConfigList;
  const topic = rows.find((row) => rows.filter((one) => one.interface === row.interface).length > 1)!.interface;
  const pages = game.helpManager.getHelpConfs(topic);
  const panel = await game.guiManager.pushPanel(UIHelpSpecial, { desc: topic, title: '航海' });
  expect(textOf(seen('labTitle'))).toBe('航海');
  expect(panel!.UIItemsEx.items.map((item) => textOf(item))).toEqual(pages.map((page) => page.name));
  await game.guiManager.pushPanel(UIHelp, { ...pages[0], imageAlats: ['icon_gold', 'icon_exp'] });
  expect(textOf(seen('labDesc'))).toBe(pages[0].desc);
  expect(seen('pictures').children.filter((node) => node.active)).toHaveLength(2);
});

test('help is as high as its text, and a long text is scrolled', async () => {
  const heightWith = async (lines: number) => {
    await game.guiManager.pushPanel(UIHelp, { desc: Array(lines).fill('宝箱').join('\n') });
    return seen('panel').height;
  };
  expect(await heightWith(3)).toBeLessThan(300);
  expect(await heightWith(100)).toBeLessThan(1000);
  await pass(300);
  const { y } = seen('labDesc').worldBox();
  await drag(seen('labDesc'), 0, 200);
  expect(seen('labDesc').worldBox().y).toBeCloseTo(y + 200);
});
