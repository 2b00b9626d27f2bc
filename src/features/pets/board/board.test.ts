import { expect, test } from 'vitest';
import { make } from '../../../../server';
import { type Game, play } from '../../../../tests/play';
import { stage } from '../../../engine';
import { EvtPetFuseNotify, GDPlayerPet } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { UIPetInfoPanel } from '../details/UIPetInfoPanel';
import { UIPetGuide } from '../guide/UIPetGuide';
import { PetId } from '../PetId';
import { PetManagerEvents } from '../PetManagerEvents';
import { petAt } from '../pets.server';
import { FuseLayerType } from './FuseLayerType';
import type { UIPetFuse } from './UIPetFuse';
import type { UIPetFuseGridCenter } from './UIPetFuseGridCenter';
import { UIPetFuseSlotState } from './UIPetFuseSlotState';
import { UIPetMain } from './UIPetMain';
import { UIPetMysteryUseConfirm } from './UIPetMysteryUseConfirm';

const { Chick, Hedgehog, HoneyBee, Ladybird, LittleDragon, Mystery, NestingDoll, NightOwl } = PetId;
const mainTasks = 99;
const FULL = Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8].map((cell) => [cell, Chick]));

/** The board is open, and the guide that comes with the first visit is read. */
async function openBoard(start: PlayerStart = {}) {
  const game = await play({ mainTasks, ...start });
  const { fuseNode } = await game.open(UIPetMain);
  await game.until(() => game.isOpen(UIPetGuide));
  await game.tap('btnClosed');
  await game.pass(300);
  return { game, board: fuseNode, petManager: game.app.petManager };
}

const figureAt = (board: UIPetFuse, slot: number) =>
  board.getItem(slot, FuseLayerType.Center) as UIPetFuseGridCenter | null;

/** Who is seen where. Fails when somebody stands beside his place. */
function seen(board: UIPetFuse) {
  const found: Record<number, number> = {};
  for (const slot of board.slotMap.keys()) {
    const figure = figureAt(board, slot);
    if (!figure) continue;
    const { x, y } = board.getPosBySlot(slot);
    expect([slot, figure.node.x, figure.node.y]).toEqual([slot, x, y]);
    found[slot] = figure.petAni.data!.idx;
  }
  return found;
}

/** Drags a pet from one place to another. */
async function carry(game: Game, board: UIPetFuse, from: number, to: number) {
  const [a, b] = [from, to].map((slot) => board.getPosBySlot(slot));
  await game.drag(figureAt(board, from)!.node, b.x - a.x, b.y - a.y);
  await game.pass(700);
}

test('two eggs hatch, merge, and the new pet is fed', async () => {
  const { game, board, petManager } = await openBoard({ items: { petTicket: 5 } });
  for (let egg = 0; egg < 3; egg++) {
    await game.tap('dbEgg');
    await game.pass(2000);
  }
  expect(seen(board)).toEqual({ 1: Chick, 2: NestingDoll, 3: Ladybird });
  game.server.random.script(0, 0);
  await carry(game, board, 1, 2);
  expect(seen(board)).toEqual({ 2: Hedgehog, 3: Ladybird });
  await carry(game, board, 3, 2);
  expect(seen(board)).toEqual({ 2: Hedgehog });
  expect(game.texts('labLv')).toEqual([String(petManager.getPetDataBySlot(2)!.level)]);
});

test('every drop ends in its place, with whoever stood there in exchange', async () => {
  const { game, board, petManager } = await openBoard({
    pets: { 0: LittleDragon, 1: Chick, 2: Hedgehog, 1001: NightOwl },
  });
  await game.tap('btnHelpFold');
  const drops: [from: number, to: number, then: Record<number, number>][] = [
    [1, 8, { 0: LittleDragon, 8: Chick, 2: Hedgehog, 1001: NightOwl }],
    [8, 0, { 0: Chick, 8: LittleDragon, 2: Hedgehog, 1001: NightOwl }],
    [0, 5, { 5: Chick, 8: LittleDragon, 2: Hedgehog, 1001: NightOwl }],
    [2, 1001, { 5: Chick, 8: LittleDragon, 2: NightOwl, 1001: Hedgehog }],
    [1001, 0, { 0: Hedgehog, 5: Chick, 8: LittleDragon, 2: NightOwl }],
    [5, 1003, { 0: Hedgehog, 1003: Chick, 8: LittleDragon, 2: NightOwl }],
    [1003, 1002, { 0: Hedgehog, 1002: Chick, 8: LittleDragon, 2: NightOwl }],
    [0, 1002, { 0: Chick, 1002: Hedgehog, 8: LittleDragon, 2: NightOwl }],
    [0, 8, { 0: LittleDragon, 1002: Hedgehog, 8: Chick, 2: NightOwl }],
    [1002, 4, { 0: LittleDragon, 4: Hedgehog, 8: Chick, 2: NightOwl }],
    // A closed cell, and two of different quality.
    [4, 16, { 0: LittleDragon, 4: Hedgehog, 8: Chick, 2: NightOwl }],
    [4, 2, { 0: LittleDragon, 4: Hedgehog, 8: Chick, 2: NightOwl }],
  ];
  for (const [from, to, then] of drops) {
    await carry(game, board, from, to);
    expect([from, to, seen(board)]).toEqual([from, to, then]);
  }
  expect(game.tips).toEqual(['这两只宠物不能合成']);

  await carry(game, board, 2, 1001);
  await game.tap('btnHelpPro');
  const [[, { value }]] = [...petManager.getPetHelpAttributeList()];
  expect(game.rows('proList')[0].text('labProValue')).toBe(String(value));
  await game.tap('btnClosed');
  await game.tap('btnHelpFold');
  expect([seen(board)[1001], game.rows('helpAvatarList').map((row) => row.isVisible('info'))]).toEqual([
    undefined,
    [true, false, false],
  ]);
});

test.each([
  ['on the platform', 0],
  ['that helps', 1001],
])('a ladybird that takes the place of the pet %s comes with an explanation', async (_, place) => {
  const { game, board } = await openBoard({ pets: { 1: Ladybird, [place]: LittleDragon } });
  if (place > 0) await game.tap('btnHelpFold');
  await carry(game, board, 1, place);
  expect(seen(board)).toEqual({ [place]: Ladybird, 1: LittleDragon });
  expect(game.tips).toEqual(['宠物只在草地上进食']);
});

test('pets change places even when nobody tells the board of it', async () => {
  const { game, board, petManager } = await openBoard({ pets: { 0: LittleDragon, 1: Chick } });
  petManager.playerPet!.offCtx(petManager);
  await carry(game, board, 1, 0);
  expect(seen(board)).toEqual({ 0: Chick, 1: LittleDragon });
});

test('a pet that becomes another one in its place looks like that one', async () => {
  const { game, board } = await openBoard({ pets: { 1: Chick, 2: NestingDoll } });
  const { server } = game;
  server.change(() => {
    const [player] = server.players;
    const all = player.get(GDPlayerPet);
    petAt(player, 2)!.templateId = Hedgehog;
    all.petSlots.delete(1);
    player.notify(all, 'PetFuseNotify', make(EvtPetFuseNotify, { fromSlot: 1, toSlot: 2 }));
  });
  await game.pass(500);
  expect(seen(board)).toEqual({ 2: Hedgehog });
});

test('a short way is a tap, and a second finger takes nothing', async () => {
  const { game, board } = await openBoard({ pets: { 1: Chick, 2: Hedgehog } });
  const [first, second] = [1, 2].map((slot) => figureAt(board, slot)!.node.toWorld());
  stage.touches.start(1, first.x, first.y);
  stage.touches.move(1, first.x, first.y - 300);
  stage.touches.start(2, second.x, second.y);
  stage.touches.move(2, second.x, second.y - 300);
  stage.touches.end(2, second.x, second.y - 300);
  expect(figureAt(board, 2)!.node.toWorld()).toEqual(second);
  stage.touches.cancel(1);
  await game.pass(500);
  expect(seen(board)).toEqual({ 1: Chick, 2: Hedgehog });
  await game.drag(figureAt(board, 1)!.node, 19, 0);
  await game.pass(300);
  expect([game.isOpen(UIPetInfoPanel), seen(board)]).toEqual([true, { 1: Chick, 2: Hedgehog }]);
});

test('folding the helpers away while a finger drags one of them leaves no marks on the board', async () => {
  const { game, board } = await openBoard({ pets: { 1: Chick, 2: Hedgehog, 1001: NightOwl } });
  await game.tap('btnHelpFold');
  await game.pass(300);
  const [from, to] = [1001, 1].map((slot) => figureAt(board, slot)!.node.toWorld());
  stage.touches.start(7, from.x, from.y);
  stage.touches.move(7, from.x, from.y - 100);
  stage.touches.move(7, to.x, to.y);
  expect([board.aimNode.active, figureAt(board, 2)!.state]).toEqual([true, UIPetFuseSlotState.grey]);
  await game.tap('btnHelpFold');
  stage.touches.end(7, to.x, to.y);
  expect([board.aimNode.active, figureAt(board, 2)!.state]).toEqual([false, UIPetFuseSlotState.stand]);
});

test('a mystery pet changes another only after a second yes', async () => {
  const { game, board, petManager } = await openBoard({ pets: { 1: Mystery, 2: NightOwl } });
  await carry(game, board, 1, 2);
  await game.tap('btnCancel');
  await game.pass(300);
  expect(seen(board)).toEqual({ 1: Mystery, 2: NightOwl });
  await carry(game, board, 1, 2);
  await game.tap('btnSure');
  expect([game.tips, game.isOpen(UIPetMysteryUseConfirm)]).toEqual([['请先勾选确认'], true]);
  await game.tap('btnMyConfirm');
  const promised = game.text('labDesc');
  await game.tap('btnSure');
  await game.pass(700);
  const { name } = petManager.getPetConfBySlot(2)!;
  expect(promised).toContain(`${petManager.getPetDataBySlot(2)!.level}级的${name}`);
  expect(Object.keys(seen(board))).toEqual(['2']);
});

test('the question about a mystery pet closes when automatic merging takes the pet that it names', async () => {
  const { game, board, petManager } = await openBoard({
    pets: { 1: Mystery, 2: Chick, 4: NestingDoll },
    items: { diamond: 0, petTicket: 0 },
  });
  petManager.entrustStart.value = true;
  await carry(game, board, 1, 4);
  expect(game.isOpen(UIPetMysteryUseConfirm)).toBe(true);
  // After a reconnection the board goes on.
  game.server.disconnect();
  await game.pass(6000, 50);
  expect([game.isOpen(UIPetMysteryUseConfirm), seen(board)]).toEqual([false, { 1: Mystery, 4: Hedgehog }]);
});

test('automatic merging merges, feeds and buys until it can no more, and says why', async () => {
  const { game, board, petManager } = await openBoard({
    pets: { 1: Chick, 2: NestingDoll, 3: Ladybird, 4: HoneyBee },
    items: { diamond: 1000 },
  });
  const { rootModel } = game.app;
  await game.tap('btnEntrust');
  await game.tap('btnStart');
  expect(game.isVisible('entrustNode')).toBe(true);
  for (let waited = 0; petManager.entrustStart.value && waited < 20_000; waited += 300) await game.pass(300);
  expect(game.tips).toEqual(['宠物券不足']);
  expect([rootModel.getItemCount(EMValueItemId.PetTicket), game.isVisible('entrustNode')]).toEqual([0, false]);
  // It never spends what nobody has allowed it.
  expect(rootModel.getItemCount(EMValueItemId.Diamond)).toBe(1000);
  expect(Object.keys(seen(board))).toHaveLength(petManager.playerPet!.petSlots.size);
});

test('a refusal ends automatic merging', async () => {
  const { game, petManager } = await openBoard({ pets: { 1: Chick, 2: NestingDoll } });
  game.server.trouble('PetFuse', { refused: 'PET_LOCKED' });
  petManager.entrustStart.value = true;
  await game.pass(1500);
  game.expectError('PET_LOCKED');
  expect([petManager.entrustStart.value, petManager.playerPet!.petSlots.size]).toEqual([false, 2]);
});

test('automatic merging goes on after the connection was lost for a moment', async () => {
  const { game, petManager } = await openBoard({
    pets: { 1: Chick, 2: NestingDoll, 3: Chick, 4: Chick },
    items: { petTicket: 0 },
  });
  game.server.trouble('PetFuse', 'lost');
  petManager.entrustStart.value = true;
  await game.pass(8000, 50);
  game.expectError('NETWORK_ERROR');
  expect(petManager.playerPet!.petSlots.size).toBe(1);
});

test('automatic merging goes on when an egg of the player takes the last free place', async () => {
  const { game, petManager } = await openBoard({
    level: 1,
    pets: { 1: Chick, 2: Hedgehog, 3: NightOwl, 4: LittleDragon, 5: LittleDragon, 6: LittleDragon, 7: LittleDragon },
    items: { petTicket: 1 },
  });
  game.server.trouble('FreeEggOpen', { slow: 400 });
  await game.tap('dbEgg');
  await game.pass(300);
  petManager.entrustStart.value = true;
  await game.until(() => petManager.playerPet!.petSlots.size === 8);
  await game.until(() => petManager.playerPet!.petSlots.size === 7);
});

test('a pet that is let go while an egg hatches flies back', async () => {
  const { game, board, petManager } = await openBoard({ pets: { 1: Chick, 2: NestingDoll } });
  const { x, y } = figureAt(board, 1)!.node.toWorld();
  stage.touches.start(1, x, y);
  stage.touches.move(1, x + 140, y);
  petManager.requestPetEggFreeGet().then(({ freeSlot: slot }) => {
    const eventName = PetManagerEvents.playSpine;
    petManager.emit(eventName, { eventName, slot, resName: 'se_pet_upgrade', actionName: 'mix', loop: false });
  });
  await game.until(() => board.inEvent);
  stage.touches.end(1, x + 140, y);
  await game.pass(1000);
  expect(seen(board)).toEqual({ 1: Chick, 2: NestingDoll, 3: Chick });
});

test('after a lost answer and a lost connection the board shows what the server has, and goes on', async () => {
  const { game, board, petManager } = await openBoard({ pets: { 1: Chick, 2: Chick, 3: Hedgehog } });
  game.server.trouble('PetFuse', 'lost');
  await carry(game, board, 1, 2);
  game.server.disconnect();
  await game.pass(15_000, 50);
  game.expectError('NETWORK_ERROR');
  expect(seen(board)).toEqual({ 2: petManager.getPetDataBySlot(2)!.templateId, 3: Hedgehog });
  await carry(game, board, 3, 5);
  expect(seen(board)[5]).toBe(Hedgehog);
});

test('automatic merging rests while the garden is closed', async () => {
  const { game, petManager } = await openBoard({ pets: { 1: Chick, 2: Chick, 3: Chick, 4: Chick } });
  const pets = petManager.playerPet!.petSlots;
  petManager.entrustStart.value = true;
  await game.until(() => pets.size === 3);
  await game.tap('btnBack');
  await game.pass(3000);
  expect(pets.size).toBe(3);
  await game.open(UIPetMain);
  await game.until(() => pets.size === 2);
});

test.each(['PetFuse', 'PetEggBuy'] as const)(
  'automatic merging goes on when the garden closes and opens during %s',
  async (method) => {
    const { game, petManager } = await openBoard({ pets: method === 'PetFuse' ? { 1: Chick, 2: NestingDoll } : {} });
    game.server.trouble(method, { slow: 3000 });
    petManager.entrustStart.value = true;
    await game.pass(700);
    await game.tap('btnBack');
    await game.open(UIPetMain);
    await game.pass(2000);
    expect(petManager.entrustStart.value).toBe(true);
  },
);

test('eggs are opened one after the other, for what the player has agreed to', async () => {
  const { game, petManager } = await openBoard({ items: { petTicket: 5, diamond: 500 } });
  const { rootModel } = game.app;
  game.server.trouble('FreeEggOpen', { late: 2500 });
  await game.tap('dbEgg');
  await game.tap('dbEgg', 1);
  await game.tap('btnConfirm');
  await game.tap('dbEgg', 2);
  expect(game.text('labAmount')).toBe('x5');
  await game.tap('btnConfirm');
  await game.until(() => game.tips.length > 0);
  expect(game.tips).toEqual(['宠物券不足']);
  expect([rootModel.getItemCount(EMValueItemId.Diamond), petManager.playerPet!.petSlots.size]).toEqual([500, 2]);
});

test('an egg costs no diamonds when automatic merging takes a ticket for it meanwhile', async () => {
  const { game, petManager } = await openBoard({ items: { petTicket: 5, diamond: 500 } });
  const { rootModel } = game.app;
  game.server.trouble('PetEggBuy', { slow: 3000 });
  petManager.entrustStart.value = true;
  await game.tap('dbEgg', 2);
  await game.pass(600);
  expect(game.text('labAmount')).toBe('x5');
  await game.tap('btnConfirm');
  await game.pass(6000);
  expect(rootModel.getItemCount(EMValueItemId.Diamond)).toBe(500);
});

test('he gets his egg while automatic merging still waits for one of the same kind', async () => {
  const { game, petManager } = await openBoard({ items: { petTicket: 6 } });
  game.server.trouble('PetEggBuy', { late: 3000 });
  petManager.entrustStart.value = true;
  await game.pass(700);
  await game.tap('dbEgg', 1);
  await game.tap('btnConfirm');
  await game.tap('btnStop');
  await game.pass(6000);
  expect(petManager.playerPet!.petSlots.size).toBe(2);
});

test('an egg for diamonds holds no common pet, also when it is the first one', async () => {
  const { game, petManager } = await openBoard({ items: { diamond: 600 } });
  await game.tap('dbEgg', 3);
  await game.tap('btnConfirm');
  await game.pass(3000);
  expect(petManager.getPetConfBySlot(1)!.quality).toBeGreaterThan(1);
});

test('on a full board an egg costs nothing', async () => {
  const { game } = await openBoard({ level: 1, pets: FULL });
  const { rootModel } = game.app;
  await game.tap('dbEgg', 1);
  await game.tap('btnConfirm');
  expect([game.tips, rootModel.getItemCount(EMValueItemId.PetTicket)]).toEqual([['宠物栏已满'], 5]);
});

test('while an egg is being opened, the buttons of the garden do nothing', async () => {
  const { game } = await openBoard();
  game.server.trouble('FreeEggOpen', { late: 1500 });
  await game.tap('dbEgg');
  for (const button of ['btnAtlas', 'btnHelpFold', 'btnBack']) await game.tap(button);
  await game.pass(4000);
  expect([game.panels.at(-1), game.isVisible('helpAvatarList')]).toEqual(['UIPetMain', true]);
  await game.tap('btnBack');
  expect(game.isOpen(UIPetMain)).toBe(false);
});

test('the garden opens with tables that don’t say which level opens which cell', async () => {
  const game = await play({ mainTasks, level: 1 });
  const settings = game.app.staticConfig.SettingConfig as { petSlotLevels?: number[] };
  const { petSlotLevels } = settings;
  delete settings.petSlotLevels;
  try {
    await game.open(UIPetMain);
    await game.pass(500);
    expect(game.isOpen(UIPetMain)).toBe(true);
  } finally {
    settings.petSlotLevels = petSlotLevels;
  }
});
