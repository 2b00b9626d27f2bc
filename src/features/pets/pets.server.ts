import { addressOf, make, on, onLogin, onNewPlayer, type Player, refuse, serve, veteran } from '../../../server';
import type { Row } from '../../app/data';
import {
  EMEquipSlot,
  EMPetBattleLocation,
  EMPetBattlePos,
  EvtPetFuseNotify,
  EvtPetMoveBattleToHelpNotify,
  EvtPetMoveHelpToBattleNotify,
  EvtPetMoveInHelpNotify,
  EvtPetMoveNotify,
  EvtPetMysteryUseNotify,
  EvtPetSetBattleNotify,
  EvtPetSetHelpNotify,
  EvtPetUnsetBattleNotify,
  EvtPetUnsetHelpNotify,
  GDAward,
  GDBattleTargetEquip,
  GDFinalProperties,
  GDPetAtlas,
  GDPetBaseData,
  GDPetData,
  GDPetInBattle,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPlayerPet,
} from '../../generated/records';
import { EMItemType, EMValueItemId } from '../../items/enums';
import { give, held, itemsOf, listed, pay, removeItem } from '../../items/items.server';
import { updateProperties } from '../../net/player.server';
import { eggPrice } from './eggPrice';
import { type Growth, growthOf, totalExp } from './levels';
import { decideOnCells, findFuse, MergeState } from './mergeRules';
import { PetId } from './PetId';
import { allAttributes, helpSkills, ownSkills } from './petAttributes';

declare global {
  interface PlayerEvents {
    /** One of his eggs has hatched. */
    hatch: [];
    /** He has put a pet at his side. */
    companion: [];
  }
  interface PlayerStart {
    /** Kinds of pets by where they stand: 0 in battle, 1 to 16 on the board, 1001 to 1003 helping. */
    pets?: Record<number, number>;
  }
}

const BATTLE = 0;
/** Help places count from here. */
const HELP = 1000;
const CELLS = 8;

/** What the first common eggs hold, so that everything can be tried at once. */
const FIRST_EGGS = [PetId.Chick, PetId.NestingDoll, PetId.Ladybird, PetId.Mystery];
/** How often each quality hatches from a free egg, from white on. */
const FREE_ODDS = [70, 25, 5];
const FOOD_CHANCE = 0.15;
const MYSTERY_CHANCE = 0.05;
const DEBRIS_CHANCE = 0.5;

class Eggs {
  opened = 0;
  /** The next free one. */
  timer?: ReturnType<Player['server']['clock']['at']>;
}

export default [
  onNewPlayer((player, { pets = {} }) => {
    const all = player.get(GDPlayerPet);
    player.get(GDPlayer).playerPet = addressOf(all);
    all.petBase = addressOf(player.get(GDPetBaseData));
    all.petInBattle = addressOf(player.get(GDPetInBattle));
    for (const [place, kind] of Object.entries(pets)) put(player, Number(place), newPet(player, kind));
    give(player, [
      [EMValueItemId.FreeEgg, 10],
      [EMValueItemId.PetTicket, 5],
    ]);
  }),

  veteran({
    pets: {
      ...{ [BATTLE]: PetId.LittleDragon, [HELP + 1]: PetId.NightOwl, [HELP + 2]: PetId.Hedgehog },
      ...{ 1: PetId.Chick, 2: PetId.Chick, 3: PetId.Ladybird, 4: PetId.Mystery, 6: PetId.NightOwl, 7: PetId.HoneyBee },
    },
    items: { petTicket: 50, freeEgg: 40, 30500001: 30, 30500002: 70, 30500003: 12 },
  }),

  on('begun', (player) => {
    openCells(player);
    // Those whom nobody plays have chosen one by themselves.
    if (!player.account) put(player, BATTLE, newPet(player, companionKind(player), companionGrowth(player)));
  }),

  onLogin(recoverEggs),
  on('levelUp', openCells),

  /** Pets can be won anywhere. Those for whom there is no room wait in the bag. */
  on('newItem', (player, _item, { type }) => {
    if (type === EMItemType.Pet) seatWaiting(player);
  }),

  on('properties', (player, add) => {
    const { config } = player.server;
    for (const place of player.get(GDPlayerPet).petInHelp.keys()) {
      const { templateId, level } = petAt(player, HELP + place)!;
      const row = config.getPetConfigById(templateId)!;
      const bonus = helpSkills(config, level, row.helpSkills, row.helpSkillsUnlockLevel);
      for (const { type, value } of bonus.values()) add(type, value);
    }
  }),

  on('lookedAt', (player, shown) => {
    const pet = companionOf(player);
    if (!pet) return;
    const { battlePos, templateId, level, properties } = pet;
    shown.petBattleGroundPos = battlePos === EMPetBattlePos.Front ? 0 : 1;
    const piece = Object.assign(player.get(GDBattleTargetEquip), { templateId, level, properties });
    shown.equips.set(EMEquipSlot.Pet, addressOf(piece));
  }),

  serve(GDPlayerPet, {
    // ---- The board

    PetMove(player, { fromSlot, toSlot }, _response, all) {
      if (petAt(player, toSlot)) refuse('PET_NO_MATCH');
      exchange(player, fromSlot, toSlot);
      player.notify(all, 'PetMoveNotify', make(EvtPetMoveNotify, { fromSlot, toSlot }));
    },

    PetFuse(player, { fromSlot, toSlot }, _response, all) {
      const [from, to] = pair(player, fromSlot, toSlot);
      const { mergeState } = decideOnCells(player.server.config, from, to);
      const event = make(EvtPetFuseNotify, { fromSlot, toSlot });
      if (mergeState === MergeState.lvUp) feed(player, from, to, event);
      else if (mergeState === MergeState.merge) merge(player, from, to, event);
      else refuse('PET_NO_MATCH');
      player.notify(all, 'PetFuseNotify', event);
      seatWaiting(player);
    },

    PetMysteryUse(player, { fromSlot, toSlot }, _response, all) {
      const { config } = player.server;
      const [from, to] = pair(player, fromSlot, toSlot);
      if (decideOnCells(config, from, to).mergeState !== MergeState.toExp) refuse('PET_NO_MATCH');
      const rowOf = (pet: GDPetData) => config.getPetConfigById(pet.templateId)!;
      const [mystery, target] = rowOf(from).mysteryQualityMonster.length ? [from, to] : [to, from];
      const { exp, mysteryQualityMonster: kinds } = rowOf(mystery);
      const kind = kinds[rowOf(target).quality - 1] || kinds.at(-1)!;
      remove(player, fromSlot);
      remove(player, toSlot);
      put(player, toSlot, newPet(player, kind, growthOf(config, totalExp(config, target) + exp)));
      player.notify(all, 'PetMysteryUseNotify', make(EvtPetMysteryUseNotify, { fromSlot, toSlot }));
      seatWaiting(player);
    },

    // ---- In and out of battle and help: whoever stands there takes the other's place

    PetSetBattle(player, { slot }, _response, all) {
      exchange(player, slot, BATTLE);
      player.emit('companion');
      player.notify(all, 'PetSetBattleNotify', make(EvtPetSetBattleNotify, { slot }));
    },
    PetUnsetBattle(player, { slot }, _response, all) {
      exchange(player, BATTLE, slot);
      player.notify(all, 'PetUnsetBattleNotify', make(EvtPetUnsetBattleNotify, { slot }));
    },
    PetSetHelp(player, { slot, helpSlot }, _response, all) {
      exchange(player, slot, HELP + helpSlot);
      player.notify(all, 'PetSetHelpNotify', make(EvtPetSetHelpNotify, { slot, helpSlot }));
    },
    PetUnsetHelp(player, { slot, helpSlot }, _response, all) {
      exchange(player, HELP + helpSlot, slot);
      player.notify(all, 'PetUnsetHelpNotify', make(EvtPetUnsetHelpNotify, { slot, helpSlot }));
    },
    PetMoveInHelp(player, { fromSlot, toSlot }, _response, all) {
      exchange(player, HELP + fromSlot, HELP + toSlot);
      player.notify(all, 'PetMoveInHelpNotify', make(EvtPetMoveInHelpNotify, { fromSlot, toSlot }));
    },
    PetMoveHelpToBattle(player, { fromSlot }, _response, all) {
      exchange(player, HELP + fromSlot, BATTLE);
      player.emit('companion');
      player.notify(all, 'PetMoveHelpToBattleNotify', make(EvtPetMoveHelpToBattleNotify, { fromSlot }));
    },
    PetMoveBattleToHelp(player, { toSlot }, _response, all) {
      exchange(player, BATTLE, HELP + toSlot);
      player.notify(all, 'PetMoveBattleToHelpNotify', make(EvtPetMoveBattleToHelpNotify, { toSlot }));
    },

    // ---- One pet

    PetLock(player, place) {
      named(player, place).locked = true;
    },
    PetUnlock(player, place) {
      named(player, place).locked = false;
    },
    PetBattlePosSwitch(player, { pos, ...place }) {
      const pet = named(player, place);
      const { battleLocation } = player.server.config.getPetConfigById(pet.templateId)!;
      if (battleLocation !== EMPetBattleLocation.BalancedType) refuse('NOT_READY');
      pet.battlePos = pos === EMPetBattlePos.Front ? EMPetBattlePos.Front : EMPetBattlePos.Back;
    },

    // ---- New pets

    FreeEggOpen(player, _request, response) {
      const slot = freeCell(player) ?? refuse('PET_BOARD_FULL');
      const { PetEggItemId } = player.server.config.SettingConfig;
      if (held(player, PetEggItemId) < 1) refuse('NO_FREE_EGG');
      pay(player, [[PetEggItemId, 1]]);
      recoverEggs(player);
      response.awards = hatch(player, slot, FREE_ODDS);
      response.freeSlot = slot;
    },

    PetEggBuy(player, { id }, response) {
      const slot = freeCell(player) ?? refuse('PET_BOARD_FULL');
      const row = player.server.config.getPetEggConfigById(id) ?? refuse('UNKNOWN_ENTITY');
      const price = eggPrice(row, held(player, EMValueItemId.PetTicket)) ?? refuse('NOT_READY');
      pay(player, [price]);
      response.awards = hatch(player, slot, row.odds);
      response.freeSlot = slot;
    },

    PetDebrisExchange(player, { index }, response) {
      const slot = freeCell(player) ?? refuse('PET_BOARD_FULL');
      const row = player.server.config.getPetDebrisConfigById(index) ?? refuse('UNKNOWN_ENTITY');
      pay(player, [[row.needItemId, row.needCount]]);
      response.awards = welcome(player, slot, row.petId);
      response.resSlot = slot;
    },

    FreeEggExchange(player, { num }, response) {
      const { PetEggItemId, PetEggsExchangedForPetCoupons: price } = player.server.config.SettingConfig;
      if (num < 1 || price < 1) refuse('NOT_READY');
      pay(player, [[PetEggItemId, num * price]]);
      recoverEggs(player);
      response.awards = give(player, [[EMValueItemId.PetTicket, num]]);
    },

    GetAwards(player, { templateId }, response, { petAtlases }) {
      const page = player.server.world.at(petAtlases.get(templateId)) ?? refuse('NOT_READY');
      if (page.gotAward) refuse('ALREADY_RECEIVED');
      page.gotAward = true;
      const { awardType, awardCount } = player.server.config.getPetAtlasConfigById(templateId)!;
      response.awards = give(player, listed(awardType, awardCount));
    },
  }),
];

/** The pet at a player's side as others meet it; null when he fights alone. */
export function companionOf(player: Player) {
  const { config } = player.server;
  const pet = petAt(player, BATTLE);
  const row = pet && config.getPetConfigById(pet.templateId);
  if (!row) return null;
  const skills = ownSkills(config, pet.level, row.skills, row.skillsUnlockLevel);
  const properties = allAttributes(row, pet.level, skills, player.get(GDFinalProperties).properties);
  const battlePos: EMPetBattlePos = pet.battlePos || row.battlePos;
  return { templateId: pet.templateId, level: pet.level, properties, battlePos };
}

/** Better ones for stronger players. */
function companionKind(player: Player): number {
  const { config } = player.server;
  const quality = Math.min(7, 1 + Math.floor(player.get(GDPlayerBaseInfo).level / 10));
  const kinds = config.PetConfigList.filter((row) => row.exp === 0 && row.quality === quality);
  return kinds[player.uid % kinds.length].id;
}

function companionGrowth(player: Player): Growth {
  const { config } = player.server;
  const { level } = player.get(GDPlayerBaseInfo);
  return growthOf(config, config.getPetLevelConfigById(level)?.accExp ?? 0);
}

// ---- Where pets stand

export function petAt(player: Player, place: number): GDPetData | undefined {
  if (place === BATTLE) return player.get(GDPetInBattle).petData ?? undefined;
  const { petSlots, petInHelp } = player.get(GDPlayerPet);
  const address = place > HELP ? petInHelp.get(place - HELP) : petSlots.get(place);
  return player.server.world.at(address);
}

function put(player: Player, place: number, pet: GDPetData | undefined) {
  const { petSlots, petInHelp } = player.get(GDPlayerPet);
  if (place === BATTLE) {
    player.get(GDPetInBattle).petData = pet ?? null;
    return;
  }
  const [map, key] = place > HELP ? [petInHelp, place - HELP] : [petSlots, place];
  if (pet) map.set(key, addressOf(pet));
  else map.delete(key);
}

function remove(player: Player, place: number) {
  const pet = petAt(player, place);
  put(player, place, undefined);
  if (pet) player.server.world.remove(pet);
}

/** A pet goes to another place, and whoever stands there to its own. */
function exchange(player: Player, from: number, to: number) {
  const pet = petAt(player, from) ?? refuse('PET_NOT_FOUND');
  if (!isPlace(player, to)) refuse('NOT_UNLOCKED');
  put(player, from, petAt(player, to));
  put(player, to, pet);
  if (from > HELP || to > HELP) updateProperties(player);
  seatWaiting(player);
}

function isPlace(player: Player, place: number) {
  if (place === BATTLE) return true;
  const { petHelpSlotMax } = player.server.config.SettingConfig;
  if (place > HELP) return place <= HELP + petHelpSlotMax;
  return place > 0 && place <= player.get(GDPetBaseData).petSlotMax;
}

/** The pets of two different cells. */
function pair(player: Player, fromSlot: number, toSlot: number): [GDPetData, GDPetData] {
  const areCells = [fromSlot, toSlot].every((slot) => player.get(GDPlayerPet).petSlots.has(slot));
  if (!areCells || fromSlot === toSlot) refuse('PET_NOT_FOUND');
  return [petAt(player, fromSlot)!, petAt(player, toSlot)!];
}

function named(player: Player, place: { slot: number; inBattle: boolean; inHelp: boolean }): GDPetData {
  const slot = place.inBattle ? BATTLE : place.slot + (place.inHelp ? HELP : 0);
  return petAt(player, slot) ?? refuse('PET_NOT_FOUND');
}

function freeCell(player: Player): number | undefined {
  const { petSlots } = player.get(GDPlayerPet);
  const cells = Array.from({ length: player.get(GDPetBaseData).petSlotMax }, (_, index) => index + 1);
  return cells.find((cell) => !petSlots.has(cell));
}

/** The player's level opens the cells of the lower rows one by one. */
function openCells(player: Player) {
  const { level } = player.get(GDPlayerBaseInfo);
  const opened = player.server.config.SettingConfig.petSlotLevels.filter((needed) => needed <= level);
  player.get(GDPetBaseData).petSlotMax = CELLS + opened.length;
  seatWaiting(player);
}

function seatWaiting(player: Player) {
  const { config } = player.server;
  for (const item of itemsOf(player)) {
    if (config.getItemConfigById(item.templateId)?.type !== EMItemType.Pet) continue;
    const cell = freeCell(player);
    if (cell === undefined) return;
    welcome(player, cell, item.templateId);
    removeItem(player, item);
  }
}

// ---- What becomes of two

function feed(player: Player, food: GDPetData, pet: GDPetData, event: EvtPetFuseNotify) {
  const { config } = player.server;
  const gained = totalExp(config, food) + config.getPetConfigById(food.templateId)!.exp;
  const grown = growthOf(config, totalExp(config, pet) + gained);
  Object.assign(event, { eat: true, oldLevel: pet.level, oldExp: pet.curExp });
  Object.assign(event, { newLevel: grown.level, newExp: grown.curExp });
  Object.assign(pet, grown);
  remove(player, event.fromSlot);
}

function merge(player: Player, from: GDPetData, to: GDPetData, event: EvtPetFuseNotify) {
  const { config, random } = player.server;
  const kind = random.pick(findFuse(config, from.templateId, to.templateId)!.petOuts);
  const growth = growthOf(config, totalExp(config, from) + totalExp(config, to));
  const { type, quality } = config.getPetConfigById(to.templateId)!;
  remove(player, event.fromSlot);
  remove(player, event.toSlot);
  put(player, event.toSlot, newPet(player, kind, growth));
  const debris = config.PetDebrisConfigList.find(({ petId }) => config.getPetConfigById(petId)?.type === type);
  if (debris && random.chance(DEBRIS_CHANCE)) event.awards = give(player, [[debris.needItemId, quality]]);
}

// ---- New pets

function newPet(player: Player, templateId: number, growth: Growth = { level: 1, curExp: 0 }): GDPetData {
  const { world, config } = player.server;
  const { petAtlases } = player.get(GDPlayerPet);
  if (!petAtlases.has(templateId)) {
    petAtlases.set(templateId, addressOf(world.create(GDPetAtlas, { templateId, isNew: true })));
  }
  const { quality } = config.getPetConfigById(templateId)!;
  return world.create(GDPetData, { templateId, quality, ...growth });
}

/** Puts a new pet on a cell; gives it as an award. */
function welcome(player: Player, cell: number, templateId: number): Map<number, GDAward> {
  put(player, cell, newPet(player, templateId));
  return new Map([[1, make(GDAward, { templateId, count: 1 })]]);
}

function hatch(player: Player, cell: number, odds: readonly number[]) {
  const eggs = player.get(Eggs);
  player.emit('hatch');
  // Dear ones hold neither common pets nor food.
  const first = odds[0] > 0 ? FIRST_EGGS[eggs.opened++] : undefined;
  return welcome(player, cell, first ?? pickKind(player, odds).id);
}

function pickKind({ server: { config, random } }: Player, odds: readonly number[]): Row<'Pet'> {
  const isMystery = (row: Row<'Pet'>) => row.mysteryQualityMonster.length > 0;
  const kinds = config.PetConfigList;
  const luck = odds[0] > 0 ? random.next() : 1;
  if (luck < MYSTERY_CHANCE) return random.pick(kinds.filter(isMystery));
  if (luck < MYSTERY_CHANCE + FOOD_CHANCE) return random.pick(kinds.filter((row) => row.exp > 0 && !isMystery(row)));
  const quality = 1 + random.weighted([...odds.keys()], (index) => odds[index]);
  return random.pick(kinds.filter((row) => row.exp === 0 && row.quality === quality));
}

/** Books the free eggs that have come, and waits for the next one as long as there is room for it. */
function recoverEggs(player: Player) {
  const { clock, config } = player.server;
  const { PetEggItemId, PetEggMax, PetEggRecoverCount, PetEggRecoverInterval } = config.SettingConfig;
  const base = player.get(GDPetBaseData);
  const eggs = player.get(Eggs);
  const hasRoom = () => held(player, PetEggItemId) < PetEggMax;
  const next = () => base.petFreeEggRecoverLastTime + PetEggRecoverInterval * 1000;
  base.petFreeEggRecoverLastTime ||= clock.now();
  while (hasRoom() && next() <= clock.now()) {
    give(player, [[PetEggItemId, Math.min(PetEggRecoverCount, PetEggMax - held(player, PetEggItemId))]]);
    base.petFreeEggRecoverLastTime = next();
  }
  clock.cancel(eggs.timer);
  if (hasRoom()) eggs.timer = clock.at(next(), () => recoverEggs(player));
  else base.petFreeEggRecoverLastTime = 0;
}
