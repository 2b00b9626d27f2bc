import { expect, test } from 'vitest';
import { type Game, play } from '../../../tests/play';
import { EMPropertyType, EMValueItemId } from '../../items/enums';
import { give } from '../../items/items.server';
import { totalExp } from './levels';
import { PetId } from './PetId';
import { type PetEvent, PetManagerEvents } from './PetManagerEvents';
import { petAt } from './pets.server';

const { Chick, Hedgehog, HoneyBee, Ladybird, LittleDragon, Mystery, NestingDoll, NightOwl } = PetId;
/** As many as unlock the pets. */
const mainTasks = 99;
const MINUTE = 60_000;

/** What stands where: kinds by client slot ids. */
function standing({ app: { petManager } }: Game) {
  const places = [0, ...Array.from({ length: 16 }, (_, index) => index + 1), 1001, 1002, 1003];
  const found = places.map((place) => [place, petManager.getPetDataBySlot(place)?.templateId] as const);
  return Object.fromEntries(found.filter(([, kind]) => kind));
}

/** Listens like the board does. */
function listen({ app: { petManager } }: Game) {
  const events: PetEvent[] = [];
  for (const name of Object.values(PetManagerEvents)) petManager.on(name, (event: PetEvent) => events.push(event));
  petManager.bindEvent();
  petManager.bindEvent();
  return events;
}

test('pets change places between board, battle and help, and the board hears of each change once', async () => {
  const pets = { 0: LittleDragon, 5: Chick, 6: Hedgehog, 1001: NightOwl };
  const game = await play({ mainTasks, pets });
  const events = listen(game);
  const { petManager } = game.app;

  await petManager.petSetBattle(5, true);
  await petManager.petSetHelp(6, 1002);
  await petManager.petUnSetHelp(1001, 6);
  await petManager.petHelpToBattle(1002);
  await petManager.petSetBattle(8, false);
  await expect(petManager.petBattleToHelp(1002)).rejects.toThrow('PET_NOT_FOUND');
  await petManager.reqPetMove(5, 1);
  expect(standing(game)).toEqual({ 1: LittleDragon, 6: NightOwl, 8: Hedgehog, 1002: Chick });
  expect(events.map(({ eventName, ...places }) => [eventName, Object.values(places).join()])).toEqual([
    ['petInBattle', '5'],
    ['petInHelp', '6,1002'],
    ['petDownHelp', '1001,6'],
    ['petDownHelp', '1002,0'],
    ['petDownBattle', '8'],
    ['movePet', '5,1'],
  ]);

  petManager.clearEvent();
  await petManager.reqPetMove(1, 2);
  expect(events).toHaveLength(6);
});

test('two of a quality become a better one, which keeps what both have learnt', async () => {
  const game = await play({ mainTasks, pets: { 1: Chick, 2: NestingDoll, 3: HoneyBee, 4: Ladybird, 5: Chick } });
  const events = listen(game);
  const { petManager, rootModel, staticConfig } = game.app;
  await petManager.reqPetLvUp(3, 1);
  await petManager.reqPetLvUp(4, 2);
  const [fed] = events as PetEvent<PetManagerEvents.upgradePet>[];
  expect([fed.eventName, fed.oldLevel, fed.newLevel]).toEqual(['upgradePet', 1, petManager.getLvByExp(1500)]);
  const before = petManager.getPetDataBySlot(2)!.id;

  game.server.random.script(0, 0);
  await petManager.reqPetFuse(1, 2);
  const merged = petManager.getPetDataBySlot(2)!;
  expect(merged).toMatchObject({ templateId: Hedgehog, quality: 2, level: petManager.getLvByExp(1800) });
  expect(merged.id).not.toBe(before);
  const debris = staticConfig.PetDebrisConfigList.at(-1)!.needItemId;
  expect([...(events[2] as PetEvent<PetManagerEvents.mergePet>).awards.values()]).toMatchObject([
    { templateId: debris, count: 1 },
  ]);
  expect(rootModel.getItemCount(debris)).toBe(1);

  // Different qualities, and a locked one.
  await expect(petManager.reqPetFuse(5, 2)).rejects.toThrow('PET_NO_MATCH');
  expect(standing(game)).toEqual({ 2: Hedgehog, 5: Chick });
});

test('a pet that reaches the top level gains no more than it is fed', async () => {
  const game = await play({ mainTasks, pets: { 1: Ladybird, 2: Chick } });
  const { petManager, staticConfig } = game.app;
  game.server.change(() => {
    const pet = petAt(game.server.players[0], 2)!;
    pet.level = petManager.getPetMaxLevel() - 1;
    pet.curExp = staticConfig.getPetLevelConfigById(pet.level)!.upExp - 10;
  });
  await game.pass(100);
  const before = totalExp(staticConfig, petManager.getPetDataBySlot(2)!);
  await petManager.reqPetLvUp(1, 2);
  const grown = petManager.getPetDataBySlot(2)!;
  expect([grown.level, totalExp(staticConfig, grown) - before]).toEqual([petManager.getPetMaxLevel(), 10]);
});

test('a mystery pet turns another into something else of its quality', async () => {
  const game = await play({ mainTasks, pets: { 1: NightOwl, 2: Mystery } });
  const { petManager } = game.app;
  await petManager.petMysteryUse(1, 2);
  const [kind] = Object.entries(standing(game));
  expect(kind[0]).toBe('2');
  expect(petManager.getPetConfBySlot(2)).toMatchObject({ quality: 3 });
  expect(petManager.getPetDataBySlot(2)!.level).toBe(petManager.getLvByExp(500));
});

test('free eggs come back with time, up to as many as one can hold', async () => {
  const game = await play({ mainTasks, items: { freeEgg: 48 } });
  const { petManager, rootModel } = game.app;
  expect(petManager.nextRecoverEggInterval).toBeGreaterThan(590);
  const { freeSlot } = await petManager.requestPetEggFreeGet();
  expect(petManager.getPetDataBySlot(freeSlot)?.templateId).toBe(Chick);
  expect([petManager.freeEggCnt, rootModel.getItemCount(EMValueItemId.FreeEgg)]).toEqual([47, 47]);
  game.server.clock.advance(10 * MINUTE);
  await game.pass(100);
  expect(rootModel.getItemCount(EMValueItemId.FreeEgg)).toBe(48);
  game.server.clock.advance(60 * MINUTE);
  await game.pass(100);
  expect([petManager.freeEggCnt, petManager.nextRecoverEggInterval]).toEqual([50, 0]);
});

test('a pet for which there is no room waits in the bag', async () => {
  const full = Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8].map((cell) => [cell, Chick]));
  const game = await play({ mainTasks, level: 1, pets: full });
  const { petManager } = game.app;
  const [me] = game.server.players;
  game.server.change(() => give(me, [[LittleDragon, 2]]));
  await game.pass(50);
  expect(game.app.rootModel.getItemCount(LittleDragon)).toBe(2);
  await petManager.petSetBattle(3, true);
  expect([petManager.getPetDataBySlot(3)?.templateId, game.app.rootModel.getItemCount(LittleDragon)]).toEqual([
    LittleDragon,
    1,
  ]);
});

test('helping pets make the player stronger, and what he is told about it is true', async () => {
  const game = await play({ mainTasks, pets: { 1: NightOwl } });
  const { petManager, rootModel, tesselManager } = game.app;
  const attack = () =>
    tesselManager.getEntity(rootModel.player!.finalProperties)!.properties.get(EMPropertyType.Atk) ?? 0;
  const before = attack();
  await petManager.petSetHelp(1, 1001);
  const bonus = petManager.getPetHelpAttributeList().get(EMPropertyType.Atk)!.value;
  expect(bonus).toBeGreaterThan(0);
  expect(attack()).toBe(before + bonus);
});
