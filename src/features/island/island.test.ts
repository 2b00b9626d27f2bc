import { expect, test } from 'vitest';
import { TestClient } from '../../../server/testClient';
import { type Game, play } from '../../../tests/play';
import { EMFunctionType } from '../../app/EMFunctionType';
import { GDFishActBaseData, GDPlayerFishAct } from '../../generated/records';
import { EMPropertyType, EMValueItemId as Value } from '../../items/enums';
import { setManager } from '../../net/tesselCodecUtils';
import { UIFishAquariumInfo } from '../fishing/aquarium/UIFishAquariumInfo';
import { UIFishGet } from '../fishing/UIFishGet';
import { UIActHIsLandMapRankItem } from './UIActHIsLandMapRankItem';
import { UIActHolidayIsLandMap } from './UIActHolidayIsLandMap';

/** Enough main tasks for the island. */
const START = { mainTasks: 999 };
const MINNOW = 80_100_001;
const KOI = 80_300_003;
/** Draws small fish to the hook. */
const SAILOR = 80_100_005;
const OTHER_SAILOR = 80_400_002;
const [DOUGH, WORM] = [30_400_001, 30_400_002];
/** From joining until all six are there and it begins. */
const UNTIL_START = 15_000;
const MATCH = 180_000;

async function openEntry(game: Game) {
  await game.app.functionManager.enter(EMFunctionType.HolidayIsland);
  await game.pass(500);
}

async function join(game: Game) {
  await openEntry(game);
  await game.tap('joinBtn');
  await game.tap('btnSure');
  await arrive(game);
}

async function arrive(game: Game) {
  await game.until(() => game.isOpen(UIActHolidayIsLandMap));
  await game.pass(3500);
}

async function startFishing(game: Game) {
  await join(game);
  await game.pass(UNTIL_START, 100);
}

/** Until the panel of the catch is open. */
async function cast(game: Game) {
  await game.tap('btnFishing');
  await game.pass(9000);
  await game.until(() => game.isOpen(UIFishGet));
  await game.pass(500);
}

/** To the end of the match, and back from the island. */
const endMatch = (game: Game) => game.pass(MATCH, 500);
const points = (game: Game) => game.app.rootModel.getItemCount(Value.FishGroupScore);
const manager = (game: Game) => game.app.holidayIslandManager;
const base = (game: Game) => game.server.players[0].get(GDFishActBaseData);

/** The names at the edge of the water, the first place first. */
function strip(game: Game) {
  const rows = game.panel(UIActHolidayIsLandMap).node.getComponentsInChildren(UIActHIsLandMapRankItem);
  const shown = rows.filter(({ node }) => node.active).sort((a, b) => b.node.y - a.node.y);
  return shown.map(({ labPlayerName }) => labPlayerName.string);
}

test('join, wait for the others, hand in a catch, and climb', async () => {
  const game = await play({ ...START, island: { catches: [{ fish: KOI, length: 90 }] } });
  await game.tap('btnFuBtn');
  await game.pass(600);
  await game.tap('btnIsland');
  await game.pass(500);
  expect(game.text('actCnt')).toBe('今日剩余参与次数：3');
  await game.tap('joinBtn');
  await game.tap('btnSure');
  await arrive(game);
  expect(game.text('labMemberCnt')).toMatch(/^等待其他玩家加入\([2-5]\/6\)/);
  await game.pass(UNTIL_START, 100);
  expect(game.isVisible('prepareNode')).toBe(false);
  await cast(game);
  const promised = Number(game.rows('priceList')[0].text('labCnt').replace('x', ''));
  await game.tap('btnDeliver');
  await game.tap('btnConfirm');
  await game.pass(1500);
  expect([points(game), manager(game).fishBaseData?.fishGroupScore]).toEqual([promised, promised]);
  const me = game.app.playerManager.getPlayerName(game.app.rootModel.getMyUserInfo());
  expect([strip(game)[0], strip(game).length]).toEqual([me, 6]);
});

test('look at a rival, change the bait, keep a fish that helps, and give it more room', async () => {
  const game = await play({
    ...START,
    items: { [Value.FishGroupScore]: 60 },
    fishing: { baits: 5 },
    island: { catches: [{ fish: SAILOR }, { fish: OTHER_SAILOR }] },
  });
  await startFishing(game);
  await game.tap('item', 1);
  expect(game.text('labProName')).toBe('渔夫:');
  await game.tap('btnClosed');

  await game.tap('btnChangeBait');
  await game.tap('x5');
  await game.tap('btnChange');
  await game.pass(500);
  expect([game.panels.at(-1), game.text('labBaitCnt')]).toEqual(['UIActHolidayIsLandMap', 'x5']);

  await cast(game);
  expect(game.text('labBaitCnt')).toBe('x4');
  await game.tap('btnAddBox');
  game.server.trouble('ActFishResultHandle', { slow: 1000 });
  await game.tap('btnPutIn');
  // Below, the fish could still be handed in.
  await game.tap('btnClosed');
  expect(game.panels.at(-1)).toBe('UIFishAquariumInfo');
  await game.pass(1500);
  await game.tap('btnClosed');
  expect(manager(game).mergeAllPropertyData().get(EMPropertyType.SmallSeaman)?.value).toBe(0.5);
  // One sailor is all that the aquarium takes.
  await cast(game);
  await game.tap('btnAddBox');
  await game.tap('btnPutIn');
  expect(game.tips.at(-1)).toContain('已有特殊属性的鱼');
  await game.tap('btnClosed');
  await game.tap('btnDeliver');
  await game.pass(1500);

  await game.tap('btnBox');
  await game.tap('btnGrade');
  await game.tap('btnLevelup');
  expect([game.text('labCurLevel'), game.isVisible('btnUpLevelGray')]).toEqual(['当前等级：2', true]);
});

test('time runs out over an open catch: it goes, then come the place and what it brings', async () => {
  const game = await play({ ...START, island: { catches: [{ fish: KOI }] } });
  await startFishing(game);
  await cast(game);
  await game.tap('btnAddBox');
  expect(game.isOpen(UIFishAquariumInfo)).toBe(true);
  await endMatch(game);
  expect(game.panels).toEqual(['UIMain', 'UIActivityHolidayIsland', 'UIActHolidayIsLandAward']);
  expect(game.text('labRank')).toBe('6');
  expect(game.app.rootModel.getItemCount(Value.IslandShopCoin)).toBe(30);
  await game.tap('btnRank');
  expect(game.rows('UIItemsEx').map((row) => row.isVisible('objMe'))).toEqual([...Array(5).fill(false), true]);
  await game.tap('btnClosed');
  await game.tap('btnOK');
  expect(game.panels.at(-1)).toBe('UIActivityHolidayIsland');
});

test('who doesn’t get his award can’t join another match, which would take its place', async () => {
  const game = await play(START);
  await startFishing(game);
  game.server.trouble('ActFishGroupEndRewards', { refused: 'NOT_READY' });
  await endMatch(game);
  expect(game.panels.at(-1)).toBe('UIActivityHolidayIsland');
  const { fishGroupId } = base(game);
  game.server.trouble('ActFishGroupEndRewards', { refused: 'NOT_READY' });
  await game.tap('joinBtn');
  game.expectError('NOT_READY');
  expect([game.panels.at(-1), base(game).fishGroupId]).toEqual(['UIActivityHolidayIsland', fishGroupId]);
  // The next press asks again, and goes on when he has seen it.
  await game.tap('joinBtn');
  await game.tap('btnOK');
  await game.tap('btnSure');
  await arrive(game);
  expect(base(game)).toMatchObject({ fishGroupAwardGot: fishGroupId, fishActJoinCount: 2 });
});

test('his last match ends while he looks at the shop: he gets his award afterwards, if need be with another press', async () => {
  const game = await play({ ...START, island: { joins: 2 } });
  await startFishing(game);
  await game.tap('btnBack');
  await game.pass(3000);
  await game.tap('商店');
  await endMatch(game);
  game.server.trouble('ActFishGroupEndRewards', { refused: 'NOT_READY' });
  await game.tap('btnClosed');
  await game.pass(500);
  game.expectError('NOT_READY');
  await game.tap('unopendBtn');
  expect(game.panels.at(-1)).toBe('UIActHolidayIsLandAward');
});

test('what the server says late about his last match doesn’t end the new one', async () => {
  const game = await play(START);
  await startFishing(game);
  await endMatch(game);
  await game.tap('btnOK');
  game.server.trouble('FishGroupInfo', { late: 8000 });
  manager(game).reqRefreshGroupTeamInfo();
  await game.tap('joinBtn');
  await game.tap('btnSure');
  await arrive(game);
  await game.pass(8000, 100);
  expect(game.panels.at(-1)).toBe('UIActHolidayIsLandMap');
});

test('a match that somebody else begins leaves the points of this one alone', async () => {
  const game = await play(START);
  await startFishing(game);
  await game.pass(60_000, 200);
  const best = () => manager(game).getGroupTeamList()![0].data.score;
  const before = best();
  expect(before).toBeGreaterThan(0);
  const friend = new TestClient();
  await friend.tesselManager.connect(game.server.url);
  const { token } = await friend.global.requestPlatformLogin('', 'friend', 0, '{}', -1, '', '', '', '');
  const { playerAddress } = await friend.global.requestSelectServer(game.server.players[0].serverId, token, '1.0');
  const { playerFishAct } = friend.tesselManager.getEntity(playerAddress)!;
  await friend.tesselManager.getEntity(playerFishAct)!.requestActJoinFishGroup();
  setManager(game.app.tesselManager);
  await game.pass(9500, 100);
  expect(best()).toBeGreaterThanOrEqual(before);
});

test('what bites while he leaves stays on the line, and its panel on the island', async () => {
  const game = await play({ ...START, island: { catches: [{ fish: KOI }] } });
  await startFishing(game);
  await game.tap('btnFishing');
  await game.pass(base(game).actFishingEndTime - game.server.clock.now());
  const { fishResultContent } = game.panel(UIActHolidayIsLandMap).fishView;
  await game.until(() => fishResultContent.node.opacity === 255);
  await game.tap('btnBack');
  await game.pass(4000);
  expect(game.panels).toEqual(['UIMain', 'UIActivityHolidayIsland']);
});

test('the bait runs out: the standard one takes over. The entries run out: the grey button says so', async () => {
  const game = await play({ ...START, fishing: { baits: 1 }, island: { joins: 2, catches: [{ fish: MINNOW }] } });
  await startFishing(game);
  game.server.change(() => {
    base(game).actBaitInUse = WORM;
  });
  await cast(game);
  await game.tap('btnDeliver');
  expect(base(game).actBaitInUse).toBe(WORM);
  await game.tap('btnFishing');
  await game.pass(1000);
  expect([base(game).actBaitInUse, game.tips.at(-1)]).toEqual([DOUGH, '鱼饵不足，已更换为默认鱼饵']);
  await endMatch(game);
  await game.tap('btnOK');
  expect(game.text('actCnt')).toBe('今日剩余参与次数：0');
  await game.tap('unopendBtn');
  expect(game.tips.at(-1)).toBe('今日参与次数已用完');
});

test('back to a running match: without another entry, after a lost connection, and when nobody could say where it is', async () => {
  const game = await play(START);
  await startFishing(game);
  game.server.disconnect();
  await game.pass(15_000, 100);
  expect(game.panels.at(-1)).toBe('UIActHolidayIsLandMap');
  await game.tap('btnBack');
  await game.pass(3000);
  expect(game.panels.at(-1)).toBe('UIActivityHolidayIsland');
  game.server.trouble('FishGroupInfo', { refused: 'NOT_READY' });
  await game.tap('joinBtn');
  game.expectError('NOT_READY');
  expect([game.panels.at(-1), game.tips.at(-1)]).toEqual(['UIActivityHolidayIsland', '暂时找不到你的比赛，请重试']);
  // He sees that it takes a moment.
  game.server.trouble('FishGroupInfo', { slow: 1000 });
  await game.tap('joinBtn');
  await game.pass(500);
  expect(game.panels.at(-1)).toBe('UIWait');
  await arrive(game);
  expect(base(game).fishActJoinCount).toBe(1);
});

test('achievements go on in steps, places promise rewards, and shells buy things', async () => {
  const game = await play({ ...START, items: { islandShopCoin: 10 } });
  await openEntry(game);
  await game.tap('成就');
  const task = () => game.rows('UIItemsEx')[0];
  expect([task().text('labDesc'), task().text('labSlider')]).toEqual(['累计交付3条渔获', '0/3']);
  const { server } = game;
  const [address] = server.players[0].get(GDPlayerFishAct).fishActTasks.values();
  server.change(() => {
    server.world.at(address)!.curCount = 5;
  });
  await game.pass(100);
  await game.tap('btnGetReward');
  expect(game.panels.at(-1)).toBe('UIShowGetItems');
  await game.tap('btnClosed');
  expect([task().text('labDesc'), task().text('labSlider')]).toEqual(['累计交付20条渔获', '5/20']);
  await game.tap('btnClosed');

  await game.tap('奖励预览');
  expect(game.rows('UIItemsEx')).toHaveLength(6);
  await game.tap('btnClosed');

  await game.tap('商店');
  await game.tap('宝箱');
  await game.tap('btnBuy');
  expect(game.app.rootModel.getItemCount(Value.IslandShopCoin)).toBe(5);
});
