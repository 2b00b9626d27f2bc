import { afterEach, expect, test, vi } from 'vitest';
import { comeBackLate } from '../../../tests/late';
import { type Game, play } from '../../../tests/play';
import { GDPlayer } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { others } from '../../net/player.server';
import { raid } from './Neighbours';
import { Ropes } from './Ropes';

const MINUTE = 60_000;
/** What the owner throws, who notices a while later that somebody pulls at his load. */
const STAYS_AWAY = 0.1;
const PULLS_BACK = 0.9;

const WON = '1级钻石采集完成';
const FOUGHT = '1级钻石正在被夺回';

afterEach(() => void vi.restoreAllMocks());

function listen(game: Game) {
  const read: string[] = [];
  const manager = game.app.messagePromptManager as unknown as { show(text: string): Promise<void> };
  vi.spyOn(manager, 'show').mockImplementation(async (text) => void read.push(text.replace(/<.*?>/g, '')));
  return read;
}

/** The player's only worker pulls at 20 diamonds in another's home, and the player goes elsewhere. */
async function pullAndLeave(owner: number) {
  const game = await play({ mainTasks: 99, home: { fields: [101] }, items: { diamond: 0 } });
  const told = listen(game);
  const { guiManager, homeManager } = game.app;
  const stranger = others(game.server.players[0], 20).at(-1)!;
  homeManager.visit(stranger.id);
  await game.until(() => game.panels.at(-1) === 'UIHomeOtherPlayer');
  const ropes = game.server.get(Ropes);
  game.server.change(() => {
    for (const field of ropes.fieldsOf(stranger)) if (!field.enemyGroup && !field.ownerGroup) ropes.removeField(field);
    ropes.addField(stranger, 301);
  });
  await game.pass(1000);
  await game
    .rows('homeResourceItems')
    .find((row) => row.isVisible('labCount'))!
    .tap('btnItem');
  game.server.random.script(owner);
  await game.tap('派出工人');
  guiManager.closePanels('UIHomeOtherPlayer');
  return { game, told };
}

test.each([
  { end: 'the owner stays away', owner: STAYS_AWAY, told: [WON], diamonds: 20 },
  { end: 'the owner pulls back', owner: PULLS_BACK, told: [FOUGHT], diamonds: 0 },
])('a pull in another’s home ends: $end', async ({ owner, told: expected, diamonds }) => {
  const { game, told } = await pullAndLeave(owner);
  await game.pass(7 * MINUTE, 200);
  await game.tap('btnHomeEX');
  await game.pass(3000);
  expect([game.app.rootModel.getItemCount(EMValueItemId.Diamond), told]).toEqual([diamonds, expected]);
});

/** The server tells him again where his home is, three seconds after he has come back. */
async function loseHome(game: Game) {
  const me = game.server.players[0].get(GDPlayer);
  for (const home of ['', me.home]) {
    game.server.change(() => Object.assign(me, { home }));
    await game.pass(3000);
  }
}

test('where he pulls is no news when his home arrives once more', async () => {
  const { game, told } = await pullAndLeave(PULLS_BACK);
  await game.pass(MINUTE / 4, 200);
  expect(told).toEqual([FOUGHT]);
  await loseHome(game);
  expect(told).toEqual([FOUGHT]);
});

test('his home arrives after the main screen, and once more: he hears what happens there, and hears it once', async () => {
  const game = await play({ mainTasks: 99, home: { fields: [105] } });
  const [player] = game.server.players;
  await game.app.homeManager.getPlayerHome()!.requestVisitHome(player.id);
  await comeBackLate(game, 10_000, ['home']);
  const told = listen(game);
  await loseHome(game);
  game.server.change(() => raid(player));
  await game.pass(500);
  expect(told).toEqual(['5级金币正在被抢夺']);
});
