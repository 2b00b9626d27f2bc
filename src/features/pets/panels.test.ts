import { expect, test } from 'vitest';
import { addressOf } from '../../../server';
import { type Game, play } from '../../../tests/play';
import { EMFunctionType } from '../../app/EMFunctionType';
import { EMEquipSlot, GDPlayer } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { others } from '../../net/player.server';
import { battleTargetOf } from '../arena/battleTarget.server';
import { UIPetMain } from './board/UIPetMain';
import { UIPetAtlas } from './collection/UIPetAtlas';
import { UIPetAtlasDetailSecond } from './collection/UIPetAtlasDetailSecond';
import { UIPetTypeAtlas } from './collection/UIPetTypeAtlas';
import { UIPetEnterTips } from './details/UIPetEnterTips';
import { UIPetInfoPanel } from './details/UIPetInfoPanel';
import { UIPetQualifications } from './details/UIPetQualifications';
import { UIPetExchangePanel } from './exchange/UIPetExchangePanel';
import { UIPetGuide } from './guide/UIPetGuide';
import { PetId } from './PetId';
import { PetManagerEvents } from './PetManagerEvents';
import { QualificationsComposeTab } from './QualificationsComposeTab';

const { Chick, NestingDoll } = PetId;
const mainTasks = 99;
const FULL_BOARD = Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8].map((cell) => [cell, Chick]));
/** Debris of nature, and what it buys first. */
const DEBRIS = 30_500_001;
const STAG = 90_100_005;
/** The best of nature, and the one before. */
const PEACOCK = 90_100_007;
const MAMMOTH = 90_100_006;

/** The pet of a place, as a tap on the board shows it. */
const openPet = (game: Game, solt: number) =>
  game.open(UIPetInfoPanel, { data: game.app.petManager.getPetDataBySlot(solt)!, solt });

test('a new player finds his way to the pets, and sees the one that he sends into battle', async () => {
  const game = await play({ mainTasks, pets: { 1: Chick } });
  const { functionManager, petManager } = game.app;
  expect(functionManager.isRed(EMFunctionType.Wet)).toBe(true);
  await functionManager.enter(EMFunctionType.Wet, { target: null });
  expect(game.isVisible('objNoHave')).toBe(true);
  await game.tap('btnClosed');
  await petManager.petSetBattle(1, true);
  await functionManager.enter(EMFunctionType.Wet, { target: null });
  expect([game.text('labName'), game.text('labLevel')]).toEqual(['小黄鸡', 'Lv.1']);
  await game.tap('btnEnter');
  expect(game.isOpen(UIPetMain)).toBe(true);
});

test("another player's pet can be looked at, but leads nowhere", async () => {
  const game = await play({ mainTasks });
  const [me] = game.server.players;
  game.server.change(() => {
    me.get(GDPlayer).battleTargets.set(0, addressOf(battleTargetOf(others(me, 1)[0])));
  });
  await game.pass(100);
  const { playerManager, rootModel, tesselManager } = game.app;
  const rival = tesselManager.getEntity(rootModel.player!.battleTargets.get(0))!;
  const target = playerManager.getEquipByOtherPlayerEMEquipSlot(EMEquipSlot.Pet, rival);
  await game.open(UIPetEnterTips, { target });
  expect([game.isVisible('objHave'), game.isVisible('btnEnter')]).toEqual([true, false]);
  expect(game.rows('aquariumOParent')).toHaveLength(4);
});

test('a pet is locked, changes its row, and is gone from its panel when it is used up', async () => {
  const game = await play({ mainTasks, pets: { 1: Chick, 2: NestingDoll } });
  const { petManager } = game.app;
  await openPet(game, 1);
  game.server.trouble('PetLock', { late: 800 });
  await game.tap('btnLock');
  await game.tap('btnLock');
  await game.pass(1000);
  expect([game.tips, petManager.getPetDataBySlot(1)!.locked]).toEqual([['宠物已锁定'], true]);
  await game.tap('btnLock');
  await game.tap('btnPos');
  expect([petManager.getPetDataBySlot(1)!.battlePos, game.isVisible('off')]).toEqual([2, true]);

  await game.tap('btnAptitudes');
  await game.tap('生命');
  expect(game.text('title')).toBe('生命资质成长');
  expect(game.rows('showConternt').map((row) => row.isVisible('objNow'))).toEqual([true, false, false, false, false]);
  await game.tap('btnClosed');

  await game.tap('btnInfo');
  await petManager.reqPetFuse(1, 2);
  await game.pass(100);
  expect(game.panels).not.toContain('UIPetAttribute');
  expect(game.isOpen(UIPetInfoPanel)).toBe(false);
});

test('a pet that is only food promises no skills and no aptitudes', async () => {
  const game = await play({ mainTasks, pets: { 1: PetId.HoneyBee, 2: Chick } });
  await openPet(game, 1);
  expect([game.isVisible('objSkills'), game.isVisible('btnAptitudes')]).toEqual([false, false]);
  await game.tap('btnClosed');
  await openPet(game, 2);
  expect(game.rows('list').map((place) => place.isVisible('nodeLock'))).toEqual([false, true, true, true]);
});

test.each([
  [PetId.HoneyBee, '把它拖到草地上的其他宠物身上，让对方成长！'],
  [PetId.Mystery, '把它拖到其他宠物上，让对方变身'],
  [Chick, '助战技能'],
])('the collection tells what pet %i is good for', async (id, use) => {
  const game = await play({ mainTasks });
  await game.open(UIPetAtlasDetailSecond, game.app.staticConfig.getPetAtlasConfigById(id)!);
  await game.tap('storyTurnBtn');
  expect(game.isVisible(use)).toBe(true);
  await game.tap('storyTurnBtn');
  expect([game.isVisible(use), game.isVisible('labStory')]).toEqual([false, true]);
});

test('lists that are longer than usual can be seen whole', async () => {
  const game = await play({ mainTasks });
  const { getPetConfigById, PetConfigList, PetTypeConfigList } = game.app.staticConfig;
  const [config] = PetTypeConfigList;
  const peacock = getPetConfigById(PEACOCK)!;
  const others = PetConfigList.filter(({ type }) => type !== config.id).slice(0, 4);
  const before = [peacock, ...others].map((row) => [row, { ...row }] as const);
  for (const row of others) Object.assign(row, { type: config.id, quality: peacock.quality });
  const speedFlairs = Array.from({ length: 30 }, (_, step) => step);
  Object.assign(peacock, { speedFlairs, speedFlairUplevel: speedFlairs.map((step) => 2 * step) });

  await game.open(UIPetTypeAtlas, { type: config.id, config });
  const { x, width } = game.find('list').worldBox();
  const pages = game
    .rows('list')[0]
    .rows('list')
    .map(({ node }) => node.worldBox());
  expect(pages).toHaveLength(5);
  expect(pages.filter((page) => page.x < x || page.x + page.width > x + width)).toEqual([]);

  // It opens where the pet is.
  await game.open(UIPetQualifications, { tab: QualificationsComposeTab.speed, id: PEACOCK, lv: 50 });
  expect(game.rows('showConternt').filter((step) => step.isVisible('objNow'))).toHaveLength(1);
  for (const [row, values] of before) Object.assign(row, values);
});

test('each kind in the collection pays once, and tells which partner is missing', async () => {
  const game = await play({ mainTasks, pets: { 1: MAMMOTH, 2: PEACOCK }, items: { diamond: 0 } });
  await game.open(UIPetAtlas);
  expect(game.rows('list').map((row) => [row.text('labCount'), row.isVisible('redNode')])).toEqual([
    ['2/9', true],
    ['0/7', false],
    ['0/8', false],
    ['0/7', false],
  ]);
  await game.tap('自然');
  await game.tap('百羽孔雀');
  await game.tap('gotAwardBtn');
  await game.tap('btnClosed');
  expect(game.app.rootModel.getItemCount(EMValueItemId.Diamond)).toBe(140);
  expect([game.isVisible('noaward'), game.app.petManager.petAtlasRed(PEACOCK)]).toEqual([true, false]);
  const [self, other] = game.rows('synthesisList');
  expect([self.isVisible('maskT'), other.isVisible('maskT')]).toEqual([false, true]);
});

test('debris buys one pet, paid once, as soon as there is room for it', async () => {
  const game = await play({ mainTasks, level: 1, pets: FULL_BOARD, items: { [DEBRIS]: 45, freeEgg: 20 } });
  const { petManager, rootModel } = game.app;
  const arrived: number[] = [];
  petManager.on(PetManagerEvents.newPet, ({ slot }) => arrived.push(slot));
  await game.open(UIPetExchangePanel);
  const [eggs, stag] = game.rows('list');
  await stag.tap('exchangeBtn');
  expect([game.tips, rootModel.getItemCount(DEBRIS)]).toEqual([['宠物栏已满'], 45]);

  await petManager.petSetBattle(4, true);
  game.server.trouble('PetDebrisExchange', { late: 300 });
  await stag.tap('exchangeBtn');
  await stag.tap('exchangeBtn');
  await game.pass(600);
  expect([rootModel.getItemCount(DEBRIS), arrived, petManager.getPetDataBySlot(4)!.templateId]).toEqual([
    25,
    [4],
    STAG,
  ]);
  expect(game.text('labName')).toBe('林间灵鹿');
  await game.pass(11_000, 50);
  expect(game.isOpen(UIPetExchangePanel)).toBe(true);

  await eggs.tap('exchangeBtn');
  expect([petManager.freeEggCnt, rootModel.getItemCount(EMValueItemId.PetTicket)]).toEqual([0, 6]);
});

test('the guide is read page by page, and remembered when he closes it himself', async () => {
  const game = await play({ mainTasks });
  const isRead = () => game.app.petManager.knowsBoard.value;
  await game.open(UIPetGuide);
  await game.app.rootModel.backToLogin();
  await game.pass(500);
  await game.login();
  expect(isRead()).toBe(false);
  await game.open(UIPetGuide);
  for (let page = 0; page < 2; page++) {
    await game.tap('btnNext');
    await game.pass(500);
  }
  expect([game.isVisible('btnNext'), game.isVisible('btnPre')]).toEqual([false, true]);
  await game.tap('btnClosed');
  await game.pass(100);
  expect(isRead()).toBe(true);
});
