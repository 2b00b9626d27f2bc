import { expect, test } from 'vitest';
import { addressOf, make, onNewPlayer, serve } from '../../../server';
import { startServer } from '../../../server/start';
import { TestClient } from '../../../server/testClient';
import {
  GDAward,
  GDBattleReport,
  GDPlayer,
  GDWheelFestival,
  GDWheelFestivalSignInActivityDay,
  GDWheelFestivalSignInActivityInfo,
} from '../../generated/records';
import rules from '../../generated/serverRules';

test('the festival reaches the player with its days, and a battle on the wheel comes back with report and awards', async () => {
  const award = make(GDAward, { templateId: 7, count: 3 });
  const server = await startServer({
    rules: [
      ...rules,
      onNewPlayer((player) => {
        const signIn = player.get(GDWheelFestivalSignInActivityInfo);
        for (const dayIndex of [1, 2]) {
          const rewards = new Map([[1, award]]);
          signIn.days.set(dayIndex, make(GDWheelFestivalSignInActivityDay, { dayIndex, rewards }));
        }
        const festival = player.get(GDWheelFestival);
        Object.assign(festival, { actStart: 2 ** 41, festivalCoin: 5, festivalSignIn: addressOf(signIn) });
        player.get(GDPlayer).wheelFestival = addressOf(festival);
      }),
      serve(GDWheelFestival, {
        WheelFestivalBattle(_player, { index, newBattle }, response, festival) {
          festival.battleStatus.set(index, newBattle ? 2 : 1);
          response.report = make(GDBattleReport, { reportId: 'r1' });
          response.awards.set(1, award);
        },
      }),
    ],
  });
  const client = new TestClient();
  const player = await client.play(server);
  const festival = client.tesselManager.getEntity(player.wheelFestival)!;
  expect(festival).toMatchObject({ actStart: 2 ** 41, festivalCoin: 5 });
  const days = client.tesselManager.getEntity(festival.festivalSignIn)!.days;
  expect([...days.values()].map(({ dayIndex, rewards }) => [dayIndex, rewards.get(1)?.count])).toEqual([
    [1, 3],
    [2, 3],
  ]);

  const response = await festival.requestWheelFestivalBattle(4, true);
  expect([response.report?.reportId, response.awards.get(1)?.templateId]).toEqual(['r1', 7]);
  expect([...festival.battleStatus]).toEqual([[4, 2]]);

  server.change(() => server.players[0].get(GDWheelFestivalSignInActivityInfo).days.delete(1));
  await expect.poll(() => [...days.keys()]).toEqual([2]);
  await server.close();
});
