import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { Label, Node, Skeleton, stage } from '../engine';
import { nodeHost } from '../engine/nodeHost';
import type { GameApplication } from '../game/GameApplication';
import { ClientUtil } from './ClientUtil';
import { EMBundleName } from './EMBundleName';
import { LanguageManager } from './LanguageManager';
import { LanguageType } from './LanguageType';
import { LocalizedEffctEx } from './LocalizedEffctEx';
import { LocalizedLabelEx } from './LocalizedLabelEx';
import { StringDefine } from './StringDefine';

const { chinese, english, TraditionalChinese } = LanguageType;
const KEY = StringDefine.localStorageKey_SettingLangue;

const files: Record<string, Record<string, string>> = {
  'configLang/ui': { cancel: '取消', lines: '一\\n二\\n三', countInWan: '{0}万' },
  'configLang/data_ch': {
    cancel: 'Cancel',
    'Item.name_1': 'Gold',
    'AideEvent.optionsDescs_5_0': 'Look',
    'AideEvent.optionsDescs_5_1': 'Leave',
  },
  'configLang/data_tr': { cancel: '取消', 'Item.name_1': '金幣', countInWan: '{0}萬' },
  'effect/win_ch': {},
};

/** The parts of the application that the language needs, over two small stores. */
function makeGame() {
  const device = new Map<string, unknown>();
  const server = new Map<string, string>();
  const assetsManager = {
    isAssetExists: async (path: string) => path in files,
    imgNameMap: new Map([[EMBundleName.Atlas, new Map([['title_ch', 'altas/title_ch/spriteFrame']])]]),
    load: vi.fn(async (path: string): Promise<unknown> => files[path]),
  };
  const localStorageManager = {
    readData: (key: string, value: unknown) => device.get(key) ?? value,
    saveData: (key: string, value: unknown) => device.set(key, value),
    readServerData: (key: string, value: string) => server.get(key) ?? value,
    saveServerData: (key: string, value: string, done: () => void) => {
      server.set(key, value);
      done();
    },
  };
  const game = { assetsManager, localStorageManager } as unknown as GameApplication;
  const languageManager = new LanguageManager(game);
  Object.assign(game, { languageManager });
  ClientUtil.game = game;
  return { assetsManager, device, languageManager, server };
}

let game: ReturnType<typeof makeGame>;
let language: LanguageManager;
const text = (key: string) => language.getText(key);
beforeEach(() => {
  game = makeGame();
  language = game.languageManager;
});

test('a missing text reads as its key', async () => {
  expect(text('cancel')).toBe('cancel');
  await language.loadData();
  expect(text('cancel')).toBe('取消');
  expect(text('lines')).toBe('一\n二\n三');
  expect(text('unheard_of')).toBe('unheard_of');
  expect(text('constructor')).toBe('constructor');
});

test('everything stays Chinese while languages are not in use', async () => {
  const row = { id: 1, name: '金币' };
  await language.loadData();
  language.polyfillConfigs({ ItemConfigList: [row] });
  await language.changeLanguage(english);

  expect(language.language).toBe(chinese);
  expect(text('cancel')).toBe('取消');
  expect(row.name).toBe('金币');
  expect(game.device.get(KEY)).toBe(chinese);
});

test('rows of the game data and labels follow the language', async () => {
  language.isUsed = true;
  await language.loadData();
  const item = { id: 1, name: '金币', desc: '闪亮' };
  const event = { id: 5, desc: '', aideDesc: '', optionsDescs: ['看看', '走开'] };
  language.polyfillConfigs({ ItemConfigList: [item], AideEventConfigList: [event] });
  const node = new Node();
  const label = node.addComponent(Label);
  node.addComponent(LocalizedLabelEx)._key = 'cancel';
  stage.root.addChild(node);

  expect([item.name, event.optionsDescs, label.string]).toEqual(['金币', ['看看', '走开'], '取消']);
  await language.changeLanguage(english);
  expect([item.name, event.optionsDescs, label.string]).toEqual(['Gold', ['Look', 'Leave'], 'Cancel']);
  expect(item.desc).toBe('Item.desc_1');
  expect(language.getTextData({ title: '公告', title_ch: 'News' }, 'title')).toBe('News');
  await language.changeLanguage(TraditionalChinese);
  expect([item.name, event.optionsDescs]).toEqual(['金幣', []]);
  await language.changeLanguage(chinese);
  expect(item.name).toBe('金币');
  node.destroy();
});

test.each([
  ['en-GB', english, ['50.9K', '5M']],
  ['zh-CN', chinese, ['5万', '500万']],
  ['zh-Hant-HK', TraditionalChinese, ['5萬', '500萬']],
])('whoever never chose reads the game as his device speaks: %s', async (device, expected, counts) => {
  nodeHost.language = device;
  onTestFinished(() => {
    nodeHost.language = 'zh-CN';
  });
  language.isUsed = true;
  await language.loadData();
  await language.initData();
  expect(language.language).toBe(expected);
  expect([50_999, 5_000_000].map(ClientUtil.formatNum)).toEqual(counts);
});

test('a picture gives way to the one made for the language', async () => {
  language.isUsed = true;
  await language.loadData();
  const find = (name: string) => language.getAssetPath(name, 'frame', EMBundleName.Atlas);
  expect(await find('title')).toBe('title');
  await language.changeLanguage(english);
  expect([await find('title'), await find('logo')]).toEqual(['title_ch', 'logo']);
});

test('an effect gives way to the one made for the language, and comes back', async () => {
  language.isUsed = true;
  await language.loadData();
  const node = new Node();
  const effect = node.addComponent(Skeleton);
  effect.skeleton = 'effect/win';
  node.addComponent(LocalizedEffctEx);
  stage.root.addChild(node);
  for (const [choice, shown] of [
    [english, 'effect/win_ch'],
    [TraditionalChinese, 'effect/win'],
    [english, 'effect/win_ch'],
    [chinese, 'effect/win'],
  ] as const) {
    await language.changeLanguage(choice);
    await vi.waitFor(() => expect(effect.skeleton).toBe(shown));
  }
  node.destroy();
});

test('the last choice wins, whichever texts arrive first', async () => {
  language.isUsed = true;
  await language.loadData();
  let arrive = (_: unknown) => {};
  game.assetsManager.load.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));

  const slow = language.changeLanguage(english);
  await Promise.resolve();
  await language.changeLanguage(TraditionalChinese);
  arrive(files['configLang/data_ch']);
  await slow;
  expect([language.language, text('Item.name_1')]).toEqual([TraditionalChinese, '金幣']);
});

test.each([
  ['{"language":"ch"}', english, undefined],
  ['{"language":"en"}', chinese, 'invalid language cache'],
  ['{"language', chinese, 'parse language cache failed'],
  ['', chinese, undefined],
])('the choice kept on the server %j means %s', (stored, expected, warning) => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  game.server.set(KEY, stored);
  expect(language.getData().language).toBe(expected);
  if (warning) expect(warn.mock.calls[0][0]).toContain(warning);
  else expect(warn).not.toHaveBeenCalled();
  warn.mockRestore();
});
