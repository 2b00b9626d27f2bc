import { expect, test, vi } from 'vitest';
import { addressOf } from '../../../../server';
import { type Game, play } from '../../../../tests/play';
import { GDAideArea, GDPlayerAide, RespExploreEventInit } from '../../../generated/records';
import { Expedition } from '../helperStates';
import { UIInvestigate } from './UIInvestigate';

const SECOND = 1000;

async function begin(helpers: PlayerStart['helpers'] = {}) {
  const game = await play({ mainTasks: 99, helpers });
  await game.open(UIInvestigate);
  return game;
}

/** Sends the first helper to the first area. */
async function explore(game: Game) {
  await game.rows('UIListView')[0].tap('调查');
  await game.rows('UIItemsEx')[0].tap('script');
  await game.tap('btn_paiqian');
  await game.tap('btn_go');
  expect(game.panels.at(-1)).toBe('UIInvestigateIng');
}

const events = ({ panels }: Game) => panels.filter((name) => name === 'UIInvestigateEvent').length;

test('helpers explore an area, come upon something, and bring home what the player has chosen', async () => {
  const game = await begin();
  const { helperManager } = game.app;
  await game.rows('UIListView')[1].tap('调查');
  await game.tap('btn_go');
  expect(game.tips).toEqual(['至少派遣一名助手']);
  await game.tap('btn_return');

  await explore(game);
  await game.tap('btn_closed');
  await game.rows('UIListView')[0].tap();
  expect(game.panels.at(-1)).toBe('UIInvestigateIng');
  await game.pass(63 * SECOND, 200);
  expect([game.panels.at(-1), events(game)]).toEqual(['UIInvestigateEvent', 1]);

  const options = game.rows('UIItemsEx');
  await options[2].tap();
  expect(game.tips.at(-1)).toMatch(/^需要.位好友助力$/);
  await options[0].tap();
  await game.tap('btnClosed');
  expect([game.panels.at(-1), game.text('lab_progress')]).toEqual(['UIInvestigateFinish', '0%-50%']);
  expect(game.rows('rewardItems')).toHaveLength(1);
  expect(helperManager.getGDAideArea(1)!.percent).toBe(50);
  await game.tap('btn_closed');
  expect(game.rows('UIListView')[0].text('lab_progress')).toBe('已调查50%');
});

test.each([Expedition.None, Expedition.UnderWay])(
  'helpers can be seen wherever they are, and their event comes with the answer (status %i meanwhile)',
  async (eventStatus) => {
    const game = await play({ mainTasks: 99 });
    const { server } = game;
    const aide = server.players[0].get(GDPlayerAide);
    const [helper] = aide.workerAcc.values();
    const area = server.world.create(GDAideArea, { exploreFinishTime: server.clock.now() + 60 * SECOND, eventStatus });
    server.change(() => {
      area.exploreWorker.set(0, helper);
      aide.area.set(server.config.AideExploreConfigList.at(-1)!.id, addressOf(area));
    });
    await game.pass(100);
    await game.open(UIInvestigate);
    const there = game.rows('UIListView').find((row) => row.isVisible('objIng'));
    await there!.tap();
    expect(game.panels.at(-1)).toBe('UIInvestigateIng');
    // The server tells only what they have found, not that they have.
    const [{ id: eventId }] = server.config.AideEventConfigList;
    server.change(() => Object.assign(area, { eventStatus: Expedition.UnderWay, eventId }));
    const found = vi.spyOn(game.app.helperManager.getInfo()!, 'requestExploreEventInit');
    found.mockResolvedValue(new RespExploreEventInit());
    await game.pass(65 * SECOND, 200);
    expect([game.panels.at(-1), found.mock.calls.length]).toEqual(['UIInvestigateEvent', 1]);
    // A choice that is refused leaves him the others.
    server.trouble('ExploreEvent', { refused: 'NOT_READY' });
    await game.rows('UIItemsEx')[0].tap();
    game.expectError('NOT_READY');
    expect(game.panels.at(-1)).toBe('UIInvestigateEvent');
  },
);

test.each([
  ['lost', 'lost', 'NETWORK_ERROR'],
  ['late', { late: 5000 }, null],
] as const)('what they have found is shown once, also when the answer is %s', async (_what, trouble, error) => {
  const game = await begin();
  await explore(game);
  game.server.trouble('ExploreEventInit', trouble);
  await game.pass(90 * SECOND, 200);
  if (error) game.expectError(error);
  expect([game.panels.at(-1), events(game)]).toEqual(['UIInvestigateEvent', 1]);
});

test('what they have found is asked for until it is there, and a refusal is told once', async () => {
  const game = await begin();
  await explore(game);
  await game.pass(60 * SECOND, 200);
  let told = 0;
  for (let times = 0; times < 30; times++) {
    const before = game.tips.length;
    game.server.trouble('ExploreEventInit', { refused: 'NOT_READY' });
    await game.pass(SECOND / 10);
    told += Math.max(0, game.tips.length - before);
  }
  game.expectError('NOT_READY');
  expect(told).toBe(1);
  await game.pass(3 * SECOND);
  expect(events(game)).toBe(1);
});

test('the player can call them back; until he has decided they report nothing', async () => {
  const game = await begin();
  await explore(game);
  await game.tap('btn_stop');
  await game.pass(65 * SECOND, 200);
  expect(game.panels.at(-1)).toBe('UIConfirmNew');
  game.server.trouble('ExploreStop', { refused: 'NOT_READY' });
  await game.tap('btnConfirm');
  game.expectError('NOT_READY');
  await game.pass(3 * SECOND);
  expect(game.panels.at(-1)).toBe('UIInvestigateEvent');
});

test('whoever isn’t bound is bound first, and no more can go than there is room for', async () => {
  const game = await begin({ friends: [{ level: 9, isUnbound: true }] });
  const { helperManager } = game.app;
  await game.rows('UIListView')[0].tap('调查');
  const friend = helperManager.getHelperAllList()[2];
  const plan = async (index: number) => {
    await game.rows('UIItemsEx')[index].tap('script');
    await game.tap('btn_paiqian');
  };
  await plan(2);
  await game.tap('btnCancel');
  expect(helperManager.planDistributeHelperMap.value.size).toBe(0);
  await plan(2);
  await game.tap('btnConfirm');
  expect(helperManager.getGDPlayerAideWorker(friend.id)!.isBind).toBe(true);
  await plan(0);
  await plan(1);
  expect(game.tips.at(-1)).toBe('派遣的助手已达上限');
  await game.rows('UIHelperFigureItem')[0].tap();
  await game.tap('btn_chehui_paiqian');
  expect([...helperManager.planDistributeHelperMap.value.keys()]).toEqual([helperManager.getHelperAllList()[0].id]);
});

test('whoever resigns while the player plans with him leaves the plan, and the others go', async () => {
  const game = await begin({ friends: [{ level: 9 }] });
  await game.rows('UIListView')[0].tap('调查');
  const friend = game.app.helperManager.getHelperAllList()[2];
  for (const index of [2, 0]) {
    await game.rows('UIItemsEx')[index].tap('script');
    await game.tap('btn_paiqian');
  }
  const his = game.server.playerOf(friend.id)!;
  game.server.change(() => his.request(his.get(GDPlayerAide), 'Fire', { workerId: his.id }));
  await game.tap('btn_go');
  expect([game.panels.at(-1), game.tips]).toEqual(['UIInvestigateIng', ['调查开始']]);
});

test('helpers who come upon something that this client doesn’t know yet can be called back', async () => {
  const game = await begin();
  await explore(game);
  const [player] = game.server.players;
  const area = game.server.world.at(player.get(GDPlayerAide).area.get(1))!;
  game.server.change(() => Object.assign(area, { eventStatus: Expedition.HasFound, eventId: 999 }));
  await game.until(() => game.panels.at(-1) === 'UIInvestigateEvent');
  await game.tap('中止调查');
  expect([game.panels.at(-1), area.eventStatus]).toEqual(['UIInvestigate', Expedition.None]);
});
