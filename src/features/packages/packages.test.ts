import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { GDGrowthGiftInfo, GDMonthCardsInfo, GDPlayer } from '../../generated/records';
import { EMPackageFundState as State } from './EMPackageFundState';
import { EMPackageFundType as Fund } from './EMPackageFundType';

const DAY = 86_400_000;

/** Changes what the server knows of the player's cards. */
async function setCards(game: Game, cards: Partial<GDMonthCardsInfo>) {
  game.server.change(() => Object.assign(game.server.players[0].get(GDMonthCardsInfo), cards));
  await game.pass(1500);
}

test('a month card pops up once when it has run out, also over a damaged record', async () => {
  const game = await play({ mainTasks: 99 });
  const { packageManager } = game.app;
  const endAt = game.server.clock.now() + DAY;
  expect(packageManager.isPopUpUIMouthCard()).toBe(false);
  await setCards(game, { monthCardEndAt: endAt });
  expect([packageManager.usedMonthCard(), packageManager.showCardMouthRed()]).toEqual([true, true]);

  game.server.change(() => {
    const player = game.server.players[0].get(GDPlayer);
    player.clientSave.set(`${player.id}/PopUpUIMouthCard`, '{"monthCa');
  });
  await setCards(game, { monthCardEndAt: endAt - 2 * DAY });
  expect(packageManager.usedMonthCard()).toBe(false);
});

test('the steps of a fund follow the levels and the purchase', async () => {
  const game = await play({ level: 5 });
  const { packageManager } = game.app;
  const states = () =>
    packageManager
      .getPackageFundList(Fund.Old)
      .slice(0, 3)
      .map((step) => packageManager.getPackageFundState(Fund.Old, step));
  expect(states()).toEqual([State.mashangGet, State.mashangGet, State.noComplete]);

  await packageManager.funds!.requestGetAward(1);
  expect(states()[0]).toBe(State.continueGet);
  game.server.change(() => {
    game.server.players[0].get(GDGrowthGiftInfo).purchased = true;
  });
  await game.pass(200);
  expect(states()[0]).toBe(State.mashangGet);
  const { awards } = await packageManager.funds!.requestGetAward(1);
  expect([awards.size, states()[0]]).toEqual([1, State.yiget]);
});

test('the fish card is offered after twenty casts, which are kept with the player', async () => {
  const game = await play({ mainTasks: 99 });
  const { packageManager } = game.app;
  packageManager.goFishNum = 19;
  expect(packageManager.showBtnFishCard()).toBe(false);
  packageManager.goFishNum++;
  packageManager.onSaveGoFishtData();
  await game.pass(200);
  await game.app.rootModel.backToLogin();
  await game.login();
  expect([packageManager.goFishNum, packageManager.showFishCardRed()]).toEqual([20, false]);
});
