import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { UIHunting } from './UIHunting';

/** Until the next answer of the woods, in coarse frames. */
async function waitFor(game: Game, isSo: () => boolean, seconds = 40) {
  for (let waited = 0; !isSo(); waited++) {
    if (waited > 2 * seconds) throw new Error(`Still not so: ${isSo}`);
    await game.pass(500, 50);
  }
}

const hunterOf = (game: Game) => game.app.huntingManager.getGDHunter()!;

test('a hunter fights by himself, and wears what his boxes bring', async () => {
  const game = await play({ mainTasks: 99 });
  await game.open(UIHunting);
  expect(game.text('labPlayTime')).toBe('剩余进入次数 3');
  await game.tap('btnActiveJoin');
  await game.tap('btnConfirm');
  const names = game.rows('UIItemsEx').map((row) => row.text('labProName'));
  expect(names.slice(0, 4)).toEqual(['生命:', '攻击:', '防御:', '速度:']);
  await game.tap('btnOK');
  expect(game.panels).toEqual(['UIMain', 'UIHunting', 'UIHuntingGame']);

  await waitFor(game, () => hunterOf(game).progress === 1);
  expect(game.text('lab_level')).toBe('第1关');
  await waitFor(game, () => hunterOf(game).progress === 2);
  expect(game.text('lab_huntingScore')).toBe('狩猎积分：+30/5秒');

  const before = hunterOf(game).totalAttributes.get(2)!;
  await game.tap('btnOpenBox');
  await game.until(() => game.panels.at(-1) === 'UIHuntingShowEquip');
  await game.tap('btnWear');
  expect(game.panels.at(-1)).toBe('UIHuntingGame');
  expect(hunterOf(game).equips.size).toBe(1);
  expect(hunterOf(game).totalAttributes.get(2)).toBeGreaterThan(before);
});
