import { expect, test, vi } from 'vitest';
import { EMFunctionType } from '../src/app/EMFunctionType';
import { UIFishEntrustment } from '../src/features/fishing/UIFishEntrustment';
import { UIFishMain } from '../src/features/fishing/UIFishMain';
import { GDPlayer, GDPlayerBaseInfo, GDPlayerTrade } from '../src/generated/records';
import { UIMain } from '../src/mainscreen/UIMain';
import { others } from '../src/net/player.server';
import { FakeMiniGame } from '../src/platform/fakes';
import { PlatformType } from '../src/platform/IPlatform';
import { comeBackLate } from './late';
import { type Game, play } from './play';
import { whatItShows } from './restless/whatItShows';

/** The player starts the game once more, and is told what he has so many ms after his login. */
async function startAgain(game: Game, late: number) {
  await game.app.rootModel.backToLogin();
  await game.pass(1000);
  game.server.disconnect();
  await game.pass(1000);
  game.app.tesselManager.entities.clear();
  game.server.habits = { late };
  await game.login();
}

/** Gives what has been told as news since. */
function collectNews({ app: { messagePromptManager: prompts } }: Game) {
  const news = Object.getOwnPropertyNames(Object.getPrototypeOf(prompts))
    .filter((name) => /^on[A-Z]/.test(name))
    .map((name) => vi.spyOn(prompts, name as 'onBoxlevelupSucc'));
  return () => news.flatMap(({ mock }) => mock.calls);
}

/** Where he plays who follows an invitation. */
const phone = new FakeMiniGame(PlatformType.WECHAT);

interface Case {
  start?: Parameters<typeof play>[0];
  /** Done while everything was on time. */
  before?(game: Game): unknown;
  /** Done right after the late login. */
  deed?(game: Game): unknown;
  result(game: Game): unknown;
  expected: unknown;
}

const CASES: Record<string, Case> = {
  'automatic fishing stays on': {
    start: { fishing: { card: true, grounds: 2, energy: 90 } },
    async before(game) {
      await game.tap('btnFish');
      await game.until(() => game.isOpen(UIFishMain));
      await game.pass(5000);
      // The fish card, offered once.
      await game.tap('btnClosed');
      await game.tap('btnEntrust');
      await game.until(() => game.isOpen(UIFishEntrustment));
      await game.tap('btnConfrim');
      await game.pass(1000);
    },
    result: ({ app }) => app.fishEntrustManager.isEntrustIng.value,
    expected: true,
  },
  'the page of the chest fills': {
    start: { counters: { boxLevel: 5 } },
    deed: (game) => game.tap('btnGaiLv'),
    result: (game) => game.text('level_labCurLevel'),
    expected: '当前等级：5',
  },
  'a friend’s invitation is kept': {
    start: { platform: phone },
    before({ app, server: { players } }) {
      players[0].get(GDPlayer).authed = true;
      const [friend] = others(players[0], 1);
      phone.launch = { uid: String(friend.uid), id: friend.id, shareType: 'trade' };
      app.rootModel.delTokenItem();
    },
    result: ({ server: { players } }) => others(players[0], 1)[0].get(GDPlayerTrade).invite.size,
    expected: 1,
  },
  'the guild battle asks whether to return': {
    start: { guildBattle: 'holding' },
    result: ({ panels }) => panels,
    expected: ['UIMain', 'UIGuildBattleResume'],
  },
  'who leads a hunt isn’t told that his leader has started it': {
    start: { treasureHunt: 'run' },
    result: ({ panels }) => panels,
    expected: ['UIMain'],
  },
};

test.each(Object.keys(CASES).flatMap((what) => [200, 5000].map((late) => [what, late] as const)))(
  '%s when all he has comes %i ms after the login',
  async (what, late) => {
    const { start, before, deed, result, expected } = CASES[what];
    const game = await play({ mainTasks: 99, ...start });
    await before?.(game);
    await startAgain(game, late);
    await deed?.(game);
    await game.pass(late + 3000, 50);
    expect(result(game)).toEqual(expected);
  },
);

const { Enchants, FireWorks, Gem, Home, Mythic, PeakArenaBtn, Shop, Tower, Turntable, Wet, WildBoss, Wing } =
  EMFunctionType;
const FUNCTIONS = [Enchants, FireWorks, Gem, Home, Mythic, PeakArenaBtn, Shop, Tower, Turntable, Wet, WildBoss, Wing];
const WAYS_IN = [...FUNCTIONS, 'UIActivityAnchorEnter', 'UIFishShop'];

test.each(WAYS_IN.map((key) => [typeof key === 'string' ? key : EMFunctionType[key], key] as const))(
  '%s shows the same to who enters before what he has is here',
  async (_, key) => {
    const game = await play({ isVeteran: true, mainTasks: 99, fireworks: [3600, 1800] });
    const visit = async (late: number) => {
      await startAgain(game, late);
      if (typeof key === 'string') game.app.functionManager.openEntry(key);
      else game.app.functionManager.enter(key);
      await game.pass(8000, 50);
      const panel = game.app.guiManager.getPanels().at(-1)!;
      return [game.panels, ...whatItShows(panel.node)];
    };
    await visit(0);
    const onTime = await visit(0);
    expect(onTime[0]).not.toEqual(['UIMain']);
    expect(await visit(3500)).toEqual(onTime);
  },
);

test.each([
  ['UIGemPanel', Gem, 'playerItems'],
  ['UIGemPanel', Gem, 'playerEquips'],
  ['UIFishAquariumEnter', 'UIFishAquariumEnter', 'fishBox'],
] as const)('%s opens as soon as what it shows has come', async (panel, key, part) => {
  const game = await play({ mainTasks: 99, gems: { owned: [] } });
  const me = game.server.players[0].get(GDPlayer);
  const address = me[part];
  game.server.change(() => Object.assign(me, { [part]: '' }));
  await game.pass(100);
  game.app.functionManager.openEntry(key);
  await game.pass(500);
  expect(game.panels).toEqual(['UIMain', 'UIWait']);
  game.server.change(() => Object.assign(me, { [part]: address }));
  await game.pass(500);
  expect(game.panels).toEqual(['UIMain', panel]);
});

test('the main screen shows the same, red dots too, and nothing that he has long had is news', async () => {
  const game = await play({ isVeteran: true, mainTasks: 99, activities: 'all' });
  const getNews = collectNews(game);
  const show = async (late: number) => {
    await startAgain(game, late);
    await game.pass(6000, 50);
    return whatItShows(game.panel(UIMain).node);
  };
  const onTime = await show(0);
  expect(onTime.filter((line) => line.includes('ui_dot')).length).toBeGreaterThan(5);
  for (const late of [200, 1500, 5000]) expect(await show(late)).toEqual(onTime);
  expect(getNews()).toEqual([]);
});

test.each<[string, (game: Game) => Promise<void>]>([
  [
    'his line breaks for long',
    async (game) => {
      game.server.maintenance = true;
      game.server.disconnect();
      await game.pass(12_000, 50);
      game.server.maintenance = false;
      await game.tap('确定');
      await game.until(() => game.app.rootModel.isInGame);
    },
  ],
  [
    'he logs in anew',
    async (game) => {
      await game.app.rootModel.backToLogin();
      await game.pass(500);
      game.server.disconnect();
      await game.pass(4300, 50);
      await game.login();
      await game.pass(1300, 50);
    },
  ],
])('%s before all he has is here: it is awaited again, and no news', async (_, leave) => {
  const game = await play({ isVeteran: true, mainTasks: 99 });
  const getNews = collectNews(game);
  await startAgain(game, 5000);
  await game.pass(1000);
  await leave(game);
  game.app.functionManager.enter(Tower);
  await game.pass(6000, 50);
  game.takeComplaints();
  expect([game.panels, getNews()]).toEqual([['UIMain', 'UITower'], []]);
});

test.each([0, 1000, 5000])('what a player has long had is no news when it comes %i ms after the login', async (ms) => {
  const game = await play({ isVeteran: true, mainTasks: 99 });
  const getNews = collectNews(game);
  await comeBackLate(game, ms);
  expect(game.text('labBoxLevel')).toBe('Lv.1');
  expect(getNews()).toEqual([]);
  expect(game.app.functionManager.fristOpenFishing.value).toBe(false);
});

test('a player whose server keeps something back plays, and hears his news', async () => {
  const game = await play({ mainTasks: 99 });
  const succeeded = vi.spyOn(game.app.messagePromptManager, 'onBoxlevelupSucc');
  await game.app.rootModel.backToLogin();
  const [me] = game.server.players;
  game.server.change(() => Object.assign(me.get(GDPlayer), { playerEquips: '' }));
  await game.login();
  await game.pass(31_000, 100);
  game.server.change(() => me.get(GDPlayerBaseInfo).boxLevel++);
  await game.pass(1000);
  expect(succeeded).toHaveBeenCalledOnce();
});
