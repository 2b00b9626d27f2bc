import { expect, test, vi } from 'vitest';
import { play } from '../../../tests/play';
import { remembered } from '../../app/remembered';
import { StringDefine } from '../../app/StringDefine';
import { identityService } from '../../app/settings';
import { RequestFailure } from '../../engine';
import { NodeHost, nodeHost } from '../../engine/nodeHost';
import { UIPromptBoxRealNameSystem } from './UIPromptBoxRealNameSystem';

/** Cards of somebody born on this day; the last digit tells the service's stand-in what to answer. */
const card = (birthday: string, last: string) => `110101${birthday}000${last}`;
const GROWN_UP = '19900101';

async function openForm() {
  const game = await play();
  const fetch = vi.spyOn(nodeHost, 'fetch').mockImplementation((url, init) => {
    const address = url === '/verification' ? `${game.server.httpUrl}verification` : url;
    return NodeHost.prototype.fetch.call(nodeHost, address, init);
  });
  await game.app.functionManager.openEntry('UIPromptBoxRealNameSystem');
  const check = async (number: string, name = '小麦') => {
    const form = game.panel(UIPromptBoxRealNameSystem);
    form.inputName.string = name;
    form.inputCard.string = number;
    await game.tap('btnComfrin');
    await game.pass(100);
    const [tip] = game.tips;
    await game.pass(3000);
    return tip;
  };
  const asked = () => fetch.mock.calls.filter(([url]) => url === '/verification').length;
  return { game, check, asked, fetch };
}

test('a player proves who he is', async () => {
  const { game, check, asked } = await openForm();
  expect([await check('', ''), await check(`${card(GROWN_UP, '2')}3`), await check(card('1990O101', '2'))]).toEqual([
    '请输入账号和密码',
    '信息有误，请重新输入',
    '信息有误，请重新输入',
  ]);
  // The day on which all tests begin is the fifth of January, 2026.
  await check(card('20080106', '2'));
  expect([game.panels.at(-1), asked()]).toEqual(['UIPromptBoxRealNameSystemComfrim', 0]);
  await game.tap('btnClosed');

  const refused = card('20080105', '1');
  expect([await check(refused), await check(refused), asked()]).toEqual(['验证失败，请重试', '验证失败，请重试', 1]);
  await check(card(GROWN_UP, 'X'));
  expect(game.panels).toEqual(['UIMain']);
  expect(remembered(StringDefine.localStorageKey_RealNameSystem, false).value).toBe(true);
  vi.restoreAllMocks();
});

test('what goes wrong on the way is told, and the same card can be tried again', async () => {
  const { game, check, asked, fetch } = await openForm();
  vi.spyOn(console, 'warn').mockReturnValue();
  const number = card(GROWN_UP, '2');
  const { confirmCallback } = game.panel(UIPromptBoxRealNameSystem) as any;
  expect(confirmCallback).toBeTypeOf('function');
  const answers: [string, () => Promise<Response>][] = [
    ['验证失败，请重试', async () => new Response('', { status: 500 })],
    ['验证失败，请重试', async () => new Response('<html>')],
    ['error', () => Promise.reject(new RequestFailure('offline'))],
  ];
  for (const [tip, answer] of answers) {
    fetch.mockImplementationOnce(answer);
    expect(await check(number)).toBe(tip);
  }
  // Nobody answers, and a second press asks nobody else.
  fetch.mockImplementationOnce(() => new Promise(() => {}));
  const before = asked();
  await check(number);
  await game.tap('btnComfrin');
  await game.pass(2000);
  expect([game.tips, asked() - before]).toEqual([['timeout'], 1]);
  await check(number);
  expect(game.panels).toEqual(['UIMain']);
  vi.restoreAllMocks();
});

test.each([
  ['https://id.example', true, 'https://id.example'],
  ['http://id.example', true, null],
  [undefined, true, null],
  [undefined, false, ''],
])('names go to %s from a build (%s): %s', (address, isBuild, expected) => {
  expect(identityService(address, isBuild)).toBe(expected);
});
