import { addressOf, make, on, onNewPlayer, type Player, refuse, serve, veteran, word } from '../../../server';
import {
  EMFishResultHandle,
  EMFishType,
  GDFishAtlas,
  GDFishBaseData,
  GDFishBoxData,
  type GDFishData,
  GDFishEquip,
  GDFishSceneData,
  GDFishTask,
  GDMonthCardsInfo,
  GDPlayer,
  GDPropertyData,
} from '../../generated/records';
import { EMPropertyType as Type, EMValueItemId as Value } from '../../items/enums';
import { give, held, type Items, pay } from '../../items/items.server';
import { updateProperties } from '../../net/player.server';
import { countsFor } from './countsFor';
import { drawCatch, NextCatches, type WishedCatch } from './drawCatch';
import {
  addProperty,
  amountOf,
  baitProperties,
  currentEnergy,
  equipProperties,
  type Properties,
  sellAwards,
  wantsFish,
} from './fishRules';

declare global {
  /** What a player has for fishing at the start. */
  interface FishingStart {
    energy?: number;
    /** Held of every bait that runs out. */
    baits?: number;
    /** Grounds that are open, from the first one on. */
    grounds?: number;
    /** The fish card is in force. */
    card?: boolean;
    /** What bites next. */
    catches?: WishedCatch[];
  }
  interface PlayerStart {
    fishing?: FishingStart;
  }
  interface PlayerEvents {
    /** He has pulled a fish or some rubbish out of the water. */
    fish: [fish: GDFishData];
    /** The same for tasks that only count fish; rubbish is none. */
    catchFish: [count: number];
    /** What his energy grows to is being summed up; helpers add to it. */
    fishEnergyMax: [add: (points: number) => void];
  }
}

const DAY = 86_400_000;
/** From the cast to the bite, in ms. */
const WAIT = { least: 4000, most: 8000 };

export default [
  onNewPlayer((player) => {
    const { config } = player.server;
    const { FishEnergyMax, fishBaitInitId } = config.SettingConfig;
    const entity = player.get(GDPlayer);
    const base = player.get(GDFishBaseData);
    Object.assign(base, { pearl: 20, sceneInUse: 1, baitInUse: fishBaitInitId, fishEnergy: FishEnergyMax });
    entity.fishBase = addressOf(base);
    const box = player.get(GDFishBoxData);
    box.fishBoxLevel = 1;
    entity.fishBox = addressOf(box);
    for (const row of config.FishEquipConfigList) {
      const properties = row.baseTypes.map((type, i) => make(GDPropertyData, { type, value: row.baseValues[i] }));
      const equip = player.server.world.create(GDFishEquip, { templateId: row.id, level: 1, quality: 1 });
      equip.baseProperties = new Map(properties.map((property, i) => [i + 1, property]));
      entity.fishEquips.set(row.slot, addressOf(equip));
    }
    openGround(player, 1);
  }),

  on('begun', (player, { fishing = {} }) => {
    const base = player.get(GDFishBaseData);
    const { energy = base.fishEnergy, baits = 0, grounds = 1, card, catches = [] } = fishing;
    base.fishEnergy = energy;
    const { fishBaitInitId } = player.server.config.SettingConfig;
    for (const { id } of player.server.config.FishBaitConfigList)
      if (id !== fishBaitInitId) give(player, [[id, baits]]);
    for (let ground = 2; ground <= grounds; ground++) openGround(player, ground);
    if (card) player.get(GDMonthCardsInfo).fishCardEndAt = player.server.clock.now() + 30 * DAY;
    player.get(NextCatches).wished = [...catches];
  }),

  veteran({ fishing: { baits: 50, grounds: 3, card: true }, items: { silver: 50_000, pearl: 5000 } }),

  on('posts', settleEnergy),

  on('fish', (player, fish) => {
    const { config } = player.server;
    for (const ground of groundsOf(player)) {
      if (ground.isUnlock) continue;
      const tasks = [...ground.unlockTasks.values()];
      for (const task of tasks) if (countsFor(config, task, fish)) task.curCount++;
      if (tasks.every(({ curCount, needCount }) => curCount >= needCount)) openGround(player, ground.sceneId);
    }
  }),

  serve(GDFishBaseData, {
    FishStart(player, _request, _response, base) {
      const { clock, config, random } = player.server;
      const { FishCostBait, FishCostEnergy, fishBaitInitId } = config.SettingConfig;
      const now = clock.now();
      if (base.fishingStartTime > 0 && base.fishingEndTime > now) refuse('FISH_RUNNING');
      if (catchOf(base)) refuse('FISH_WAITS');
      if (!base.baitInUse) refuse('NOT_READY');
      const properties = propertiesOf(player);
      const saves = (type: Type) => random.chance(amountOf(properties, type));
      const bait: Items = base.baitInUse === fishBaitInitId ? [] : [[base.baitInUse, FishCostBait]];
      settleEnergy(player);
      // Both have to be there, also for those who are lucky enough to keep them.
      for (const [itemId, count] of [[Value.FishEnergy, FishCostEnergy] as const, ...bait]) {
        if (held(player, itemId) < count) refuse('ITEM_NOT_ENOUGH');
      }
      if (!amountOf(properties, Type.UnlimitedBait)) pay(player, bait);
      if (!amountOf(properties, Type.Vitality) || !saves(Type.Vitality)) {
        pay(player, [[Value.FishEnergy, FishCostEnergy]]);
        settleEnergy(player);
      }
      const wait = WAIT.least + random.next() * (WAIT.most - WAIT.least);
      base.fishingStartTime = now;
      base.fishingEndTime = now + Math.round(wait / (1 + amountOf(properties, Type.FishingSpeed)));
      base.fishingResult = drawCatch(player, properties);
    },

    FishEnd(player, _request, response, base) {
      const { clock, random } = player.server;
      if (base.fishingStartTime === 0) return;
      if (base.fishingEndTime > clock.now()) refuse('FISH_RUNNING');
      base.fishingStartTime = 0;
      const fish = catchOf(base);
      if (!fish) return;
      noteInAtlas(player, fish);
      if (random.chance(amountOf(propertiesOf(player), Type.MoneyFisher)))
        response.awards = give(player, [[Value.Pearl, 1]]);
      player.emit('fish', fish);
      if (fish.type !== EMFishType.Rubbish) player.emit('catchFish', 1);
    },

    FishResultHandle(player, { handle }, response, base) {
      const fish = takeCatch(base);
      const { config } = player.server;
      if (handle === EMFishResultHandle.FishBox) {
        const box = player.get(GDFishBoxData);
        const room = config.getFishBoxConfigById(box.fishBoxLevel)?.fishTypeLimit[fish.type - 1] ?? 0;
        if ([...box.showFishes.values()].filter(({ type }) => type === fish.type).length >= room)
          refuse('FISH_BOX_FULL');
        box.showFishes.set(fish.id, fish);
        updateProperties(player);
      } else {
        const awards = sellAwards(config, fish.templateId, fish.length, equipPropertiesOf(player));
        response.awards = give(
          player,
          awards.map(({ itemId, price }) => [itemId, price]),
        );
      }
      base.fishingResult = null;
    },

    FishOrderCommit(player, _request, _response, base) {
      const fish = takeCatch(base);
      const { config, world } = player.server;
      const orders = world.all(player.get(GDPlayer).fishOrders.values());
      const order = orders.find((one) => wantsFish(config, one, fish.templateId)) ?? refuse('FISH_NO_ORDER');
      order.curCount++;
      base.fishingResult = null;
    },

    FishBaitChoose(player, { templateId }, _response, base) {
      const { config } = player.server;
      if (!config.getFishBaitConfigById(templateId)) refuse('UNKNOWN_ENTITY');
      if (templateId !== config.SettingConfig.fishBaitInitId && held(player, templateId) < 1) refuse('ITEM_NOT_ENOUGH');
      base.baitInUse = templateId;
    },

    FishSceneChoose(player, { sceneId }, _response, base) {
      if (base.fishingStartTime > 0 && base.fishingEndTime > player.server.clock.now()) refuse('FISH_RUNNING');
      if (!groundsOf(player).some((ground) => ground.sceneId === sceneId && ground.isUnlock)) refuse('NOT_UNLOCKED');
      base.sceneInUse = sceneId;
    },

    FishSysRefresh: settleEnergy,

    FishAtlasNewClear(player, { templateId }) {
      const known = atlasOf(player, templateId) ?? refuse('UNKNOWN_ENTITY');
      known.isNew = false;
    },
  }),

  word('bite', 'lets a fish of this row bite next, or a rare one', ({ players, config }, fish = '') => {
    for (const player of players) {
      const { fishes } = config.getFishSceneConfigById(player.get(GDFishBaseData).sceneInUse)!;
      const rarest = Math.max(...fishes.map((id) => config.getFishConfigById(id)!.quality));
      const rare = fishes.find((id) => config.getFishConfigById(id)!.quality === rarest);
      player.get(NextCatches).wished.push({ fish: Number(fish) || rare });
    }
    return 'It is on its way.';
  }),
];

// ---- Grounds

/** Those that the player has: the open ones, and the next. */
function groundsOf(player: Player): GDFishSceneData[] {
  return player.server.world.all(player.get(GDPlayer).fishScenes.values());
}

/** Now he can fish there, and sees what the next one takes. */
function openGround(player: Player, sceneId: number) {
  groundOf(player, sceneId).isUnlock = true;
  const next = player.server.config.getFishSceneConfigById(sceneId + 1);
  if (next?.inOpen) groundOf(player, next.id);
}

function groundOf(player: Player, sceneId: number): GDFishSceneData {
  const { config, world } = player.server;
  const { fishScenes } = player.get(GDPlayer);
  const known = world.at(fishScenes.get(sceneId));
  if (known) return known;
  const ground = world.create(GDFishSceneData, { sceneId });
  for (const id of config.getFishSceneConfigById(sceneId)?.unlockTasks ?? []) {
    ground.unlockTasks.set(String(id), taskOf(player, id));
  }
  fishScenes.set(sceneId, addressOf(ground));
  return ground;
}

/** A task at its beginning, from its row. */
export function taskOf(player: Player, taskId: number): GDFishTask {
  const { taskType, needValue, needCount } = player.server.config.getFishTaskConfigById(taskId)!;
  return make(GDFishTask, { id: String(taskId), taskId, taskType, needValue, needCount });
}

// ---- Attributes and energy

/** Those of the tackle. */
export function equipPropertiesOf(player: Player): Properties {
  const { config, world } = player.server;
  return equipProperties(config, world.all(player.get(GDPlayer).fishEquips.values()));
}

/** Those of the tackle and the bait. */
function propertiesOf(player: Player): Properties {
  const sum = equipPropertiesOf(player);
  const { baitInUse } = player.get(GDFishBaseData);
  const bait = baitProperties(player.server.config, baitInUse, amountOf(sum, Type.Efficiently));
  for (const { type, value } of bait.values()) addProperty(sum, type, value);
  return sum;
}

/** Writes down what has come back, and from when the rest counts. */
function settleEnergy(player: Player) {
  const { clock, config } = player.server;
  const { FishEnergyMax, FishEnergyRecoverInterval } = config.SettingConfig;
  const base = player.get(GDFishBaseData);
  const now = clock.now();
  let most = FishEnergyMax;
  player.emit('fishEnergyMax', (points) => {
    most += points;
  });
  base.fishEnergy = currentEnergy(config, base, now, most);
  if (base.fishEnergy >= most) base.energyRecoverLastTime = 0;
  else if (base.energyRecoverLastTime === 0) base.energyRecoverLastTime = now;
  else base.energyRecoverLastTime = now - ((now - base.energyRecoverLastTime) % (1000 * FishEnergyRecoverInterval));
}

// ---- The catch

/** The fish that waits for a decision. */
function catchOf({ fishingResult }: GDFishBaseData): GDFishData | null {
  return fishingResult?.fishData?.id ? fishingResult.fishData : null;
}

/** The same, once it is out of the water. */
function takeCatch(base: GDFishBaseData): GDFishData {
  if (base.fishingStartTime > 0) refuse('FISH_RUNNING');
  return catchOf(base) ?? refuse('FISH_NO_CATCH');
}

function atlasOf(player: Player, templateId: number): GDFishAtlas | undefined {
  return player.server.world.at(player.get(GDPlayer).fishAtlases.get(templateId));
}

function noteInAtlas(player: Player, { templateId, type, length }: GDFishData) {
  if (type === EMFishType.Rubbish) return;
  const known = atlasOf(player, templateId);
  if (known) {
    known.maxLen = Math.max(known.maxLen, length);
    return;
  }
  const entry = player.server.world.create(GDFishAtlas, { templateId, maxLen: length, isNew: true });
  player.get(GDPlayer).fishAtlases.set(templateId, addressOf(entry));
  // It may complete a set.
  updateProperties(player);
}
