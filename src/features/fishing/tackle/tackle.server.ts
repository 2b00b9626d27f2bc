import { make, on, onNewPlayer, type Player, refuse, serve, veteran } from '../../../../server';
import {
  type EMFishRecoinQuality,
  type EMFishSlot,
  GDFishBaseData,
  type GDFishEquip,
  GDPlayer,
  GDPropertyData,
} from '../../../generated/records';
import { EMPropertyType as Type, EMValueItemId as Value } from '../../../items/enums';
import { pay } from '../../../items/items.server';
import { updateProperties } from '../../../net/player.server';
import { countsFor } from '../countsFor';
import { taskOf } from '../fishing.server';
import { levelPrice, rollPrice } from '../fishRules';
import { breakTasks } from './breakTasks';

declare global {
  interface FishingStart {
    /** Level and quality of all pieces of tackle. */
    tackle?: { level?: number; quality?: number };
    /** A roll that waits for his decision: the slot, and each attribute with its value and how good that is. */
    roll?: { slot: EMFishSlot; properties: [type: Type, value: number, quality: EMFishRecoinQuality][] };
  }
}

/** What a roll can bring, and how much of it for each step of its quality. */
const COMMON: [type: Type, value: number][] = [
  [Type.Fisher, 0.02],
  [Type.BigFish, 0.02],
  [Type.Focus, 0.02],
  [Type.Efficiently, 0.02],
  [Type.FishingSpeed, 0.02],
  [Type.Strength, 3],
];
const SPECIAL: [type: Type, value: number][] = [
  [Type.Sweeper, 1],
  [Type.Feeder, 0.1],
  [Type.MoneyFisher, 0.05],
  [Type.Vitality, 0.1],
];
const SPECIAL_CHANCE = 0.08;

export default [
  onNewPlayer((player) => {
    for (const equip of equipsOf(player)) giveTasks(player, equip);
  }),

  on('begun', (player, { fishing: { roll, tackle } = {} }) => {
    if (roll) {
      const rolled = roll.properties.map(([type, value, recoinQuality]) =>
        make(GDPropertyData, { type, value, recoinQuality }),
      );
      keepRoll(player, roll.slot, rolled);
    }
    if (!tackle) return;
    for (const equip of equipsOf(player)) {
      Object.assign(equip, tackle);
      giveTasks(player, equip);
    }
  }),

  veteran({ fishing: { tackle: { level: 4, quality: 1 } } }),

  on('fish', (player, fish) => {
    const { config } = player.server;
    for (const task of equipsOf(player).flatMap(({ breakTasks }) => [...breakTasks.values()])) {
      if (task.curCount < task.needCount && countsFor(config, task, fish)) task.curCount++;
    }
  }),

  serve(GDFishBaseData, {
    FishEquipUpgrade(player, { slot }) {
      const equip = equipIn(player, slot);
      if (equip.level >= lastLevel(player, equip)) refuse('FISH_EQUIP_MAX');
      pay(player, [[Value.Pearl, levelPrice(rowOf(player, equip), equip)]]);
      equip.level++;
    },

    FishEquipBreak(player, { slot }) {
      const equip = equipIn(player, slot);
      const isReady = [...equip.breakTasks.values()].every(({ curCount, needCount }) => curCount >= needCount);
      const isBest = equip.quality >= rowOf(player, equip).maxLevels.length;
      if (isBest || !isReady || equip.level < lastLevel(player, equip)) refuse('FISH_EQUIP_TASKS');
      equip.quality++;
      equip.level = 1;
      giveTasks(player, equip);
    },

    FishEquipRecoin(player, { slot, useDiamond }) {
      const equip = equipIn(player, slot);
      const price = rollPrice(rowOf(player, equip), equip.quality, useDiamond);
      pay(player, [[useDiamond ? Value.Diamond : Value.Pearl, price]]);
      keepRoll(player, slot, rollFor(player, equip.quality));
    },

    FishEquipRecoinHandle(player, { useRecoin }, _response, base) {
      if (!base.recoinLastSlot) refuse('NOT_READY');
      if (useRecoin) equipIn(player, base.recoinLastSlot).randProperties = new Map(base.recoinProperties);
      base.recoinLastSlot = 0;
      base.recoinProperties = new Map();
      // A keeper's fish do more for him.
      updateProperties(player);
    },
  }),
];

function equipsOf(player: Player): GDFishEquip[] {
  return player.server.world.all(player.get(GDPlayer).fishEquips.values());
}

function equipIn(player: Player, slot: number): GDFishEquip {
  return player.server.world.at(player.get(GDPlayer).fishEquips.get(slot)) ?? refuse('UNKNOWN_ENTITY');
}

const rowOf = (player: Player, { templateId }: GDFishEquip) => player.server.config.getFishEquipConfigById(templateId)!;
const lastLevel = (player: Player, equip: GDFishEquip) => rowOf(player, equip).maxLevels[equip.quality - 1];

/** Those of the next break-through; none for the best there is. */
function giveTasks(player: Player, equip: GDFishEquip) {
  const isBest = equip.quality >= rowOf(player, equip).maxLevels.length;
  const ids = isBest ? [] : breakTasks(equip.quality);
  equip.breakTasks = new Map(ids.map((id) => [String(id), taskOf(player, id)]));
}

/** Waits beside the piece until he takes it or rolls again. */
function keepRoll(player: Player, slot: EMFishSlot, rolled: GDPropertyData[]) {
  const base = player.get(GDFishBaseData);
  base.recoinLastSlot = slot;
  base.recoinProperties = new Map(rolled.map((property, index) => [index + 1, property]));
}

/** Better pieces get more attributes, and better ones. */
function rollFor(player: Player, quality: number): GDPropertyData[] {
  const { random } = player.server;
  const count = 2 + Math.floor(quality / 3);
  return Array.from({ length: count }, () => {
    if (random.chance(SPECIAL_CHANCE)) {
      const [type, value] = random.pick(SPECIAL);
      return make(GDPropertyData, { type, value, recoinQuality: 6 });
    }
    const [type, value] = random.pick(COMMON);
    const recoinQuality = random.int(1, Math.min(6, quality + 2)) as EMFishRecoinQuality;
    return make(GDPropertyData, { type, value: value * recoinQuality, recoinQuality });
  });
}
