import { expect, test } from 'vitest';
import { make } from '../../../../server';
import { play } from '../../../../tests/play';
import { GDBattleTarget, GDPlayer } from '../../../generated/records';
import { summaryPlayerAllProperties } from '../../../items/attributes/attributeSummaries';
import type { UIMain } from '../../../mainscreen/UIMain';
import { others } from '../../../net/player.server';
import { UIPlayerInfo } from '../../profile/UIPlayerInfo';
import { FISH_KINDS } from '../kinds';
import { UIFishDetailsSecond } from '../UIFishDetailsSecond';
import { UIFishAtlas } from './UIFishAtlas';
import { UIFishAtlasCollectRewards } from './UIFishAtlasCollectRewards';
import { UIFishAttributeTip } from './UIFishAttributeTip';
import { UIFishAttributeTipOtherPlayer } from './UIFishAttributeTipOtherPlayer';

test('a new fish is marked until the player looks at it; the others keep their secret', async () => {
  const game = await play({ fishing: { known: [80_100_001] } });
  const [player] = game.server.players;
  game.server.change(() => {
    const address = player.get(GDPlayer).fishAtlases.get(80_100_001)!;
    Object.assign(game.server.world.at(address)!, { isNew: true, maxLen: 12.346 });
  });
  await game.pass(100);
  await game.open(UIFishAtlas);
  const [page] = game.rows('list');
  expect(page.isVisible('newFishNode')).toBe(true);
  await page.tap();
  await game.until(() => game.isOpen(UIFishAtlasCollectRewards));
  const [fish, unknown] = game.rows('list')[0].rows('list');
  await unknown.tap();
  expect([unknown.text('labName'), game.isOpen(UIFishDetailsSecond)]).toEqual(['???', false]);
  expect(fish.isVisible('newNode')).toBe(true);
  await fish.tap();
  await game.until(() => game.isOpen(UIFishDetailsSecond));
  await game.pass(100);
  expect(game.text('recordDesc')).toContain(' 12.35cm');
  expect(game.app.fishManager.fishAtlasItemRed(1)).toBe(false);
});

test('the main screen tells what fishing does for the player, and a look at others what it does for them', async () => {
  const game = await play({ mainTasks: 999, fishing: { kept: [80_100_001] } });
  await game.tap('btnFishGrid');
  await game.until(() => game.isOpen(UIFishAttributeTip));
  expect(game.rows('aquariumList')).toHaveLength(1);
  await game.tap('btnClosed');

  const [other] = game.server.change(() => others(game.server.players[0], 1));
  await (game.app.guiManager.uimain as UIMain).testLookPlayer(other.get(GDPlayer).id);
  await game.pass(300);
  await game.tap('btnFishGrid');
  await game.until(() => game.isOpen(UIFishAttributeTipOtherPlayer));
  expect(game.rows('aquariumList').length).toBeGreaterThan(0);
  expect(game.panel(UIPlayerInfo).node.activeInHierarchy).toBe(true);
});

test('an attribute that this version does not know has no row', async () => {
  const game = await play({});
  const target = make(GDBattleTarget, { fishBoxLevel: 3, fishProperties: new Map([[999_999, 5]]) });
  await game.open(UIFishAttributeTipOtherPlayer, target);
  expect(game.rows('atlasList')).toEqual([]);
});

test('the last fish of a set makes the hunter stronger at once', async () => {
  const regulars = FISH_KINDS.filter(({ grounds, type, quality }) => grounds.includes(1) && type < 5 && quality < 3);
  const [last, ...known] = regulars.map(({ id }) => id);
  const game = await play({ fishing: { known, catches: [{ fish: last }] } });
  const { fishManager, staticConfig } = game.app;
  const [{ effects, effectValues }] = staticConfig.FishFetterConfigList;
  const total = () => summaryPlayerAllProperties(game.app).get(effects[0])!;
  const before = total();
  await fishManager.reqFish();
  await game.pass(9000);
  await fishManager.reqFishEnd();
  expect(total()).toBe(before + effectValues[0]);
  await game.open(UIFishAttributeTip);
  expect(game.rows('atlasList')[0].text('labProValue')).toBe(String(effectValues[0]));
});
