import { make, on, type Player, refuse, serve, veteran } from '../../../server';
import {
  GDEnchantsInfo,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPlayerEquips,
  EMEquipSlot as Slot,
} from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { give, listed, pay } from '../../items/items.server';
import { updateProperties } from '../../net/player.server';
import { dustRates } from './dustRates';
import { EMEnchantItemId as Item } from './EMEnchantItemId';

declare global {
  interface PlayerStart {
    /** His enchantments by slot: their levels, and the seconds for which they are still active. */
    enchants?: Partial<Record<Slot, readonly [level: number, secondsLeft?: number]>>;
  }
}

/** What the client isn't told: in which order the slots became active. */
class Activations {
  readonly slots = new Set<Slot>();
}

/** Those whom nobody plays have an enchantment for so many levels, up to all that can be active together. */
const LEVELS_PER_SLOT = 10;

export default [
  veteran({
    items: { [Item.Dust]: 20_000, [Item.LifeCrystal]: 300, [Item.ManaCrystal]: 300, [Item.Core]: 60 },
    enchants: {
      [Slot.Helmet]: [7, 9 * 3600],
      [Slot.Weapon]: [12, 40 * 3600],
      [Slot.Armor]: [3, 900],
      [Slot.Belt]: [20, 3600],
      [Slot.Boot]: [2],
    },
  }),

  on('begun', (player, start) => {
    const { enchants = {} } = player.account ? start : usualEnchantments(player);
    for (const [slot, [level, secondsLeft = 0]] of Object.entries(enchants)) {
      setLevel(player, enchantmentOf(player, Number(slot)), level);
      if (secondsLeft > 0) prolong(player, Number(slot), secondsLeft);
    }
  }),

  on('properties', (player, add) => {
    const { EnchantsMaxActiveType } = player.server.config.SettingConfig;
    // Those active longest give their bonus.
    for (const slot of [...player.get(Activations).slots].slice(0, EnchantsMaxActiveType)) {
      const { attribute, value } = rowOf(player, slot, enchantmentOf(player, slot).level)!;
      add(attribute, value);
    }
  }),

  serve(GDPlayer, {
    UpgradeEnchants(player, { slot }) {
      const level = player.get(GDPlayerEquips).enchants.get(slot)?.level ?? 0;
      const row = rowOf(player, slot, level) ?? refuse('NOT_READY');
      if (!rowOf(player, slot, level + 1)) refuse('ENCHANT_TOP_LEVEL');
      pay(player, [...listed(row.itemCost, row.itemCostCount), [EMValueItemId.Gold, row.goldCost]]);
      const enchantment = enchantmentOf(player, slot);
      enchantment.progress++;
      if (enchantment.progress >= enchantment.requestProgress) setLevel(player, enchantment, level + 1);
      prolong(player, slot, player.server.config.SettingConfig.EnchantsActiveTime);
    },

    ResetEnchants(player, { slot }) {
      const enchantment = player.get(GDPlayerEquips).enchants.get(slot) ?? refuse('NOT_READY');
      enchantment.endAt = 0;
      end(player, slot);
    },

    ActiveEnchants(player, { slot }) {
      const { EnchatsActiveCostByDiamond, EnchantsActiveTimeByDiamond } = player.server.config.SettingConfig;
      if (!rowOf(player, slot, 0)) refuse('NOT_READY');
      pay(player, [[EMValueItemId.Diamond, EnchatsActiveCostByDiamond]]);
      prolong(player, slot, EnchantsActiveTimeByDiamond);
    },

    ExchangeEnchantsResources(player, { targets }) {
      const rates = dustRates(player.server.config.SettingConfig);
      let dust = 0;
      for (const [itemId, count] of targets) {
        if (!rates.has(itemId) || count < 0) refuse('NOT_READY');
        dust += count * rates.get(itemId)!;
      }
      pay(player, [[Item.Dust, dust]]);
      give(player, targets);
    },
  }),
];

/** What the slot's enchantment does at a level; nothing beyond the highest one. */
function rowOf({ server }: Player, slot: Slot, level: number) {
  return server.config.EnchantsConfigList.find((row) => row.subType === slot && row.level === level);
}

/** Begun when he has none. */
function enchantmentOf(player: Player, slot: Slot): GDEnchantsInfo {
  const { enchants } = player.get(GDPlayerEquips);
  const known = enchants.get(slot);
  if (known) return known;
  const enchantment = make(GDEnchantsInfo, { slot });
  setLevel(player, enchantment, 0);
  enchants.set(slot, enchantment);
  return enchantment;
}

/** Each level takes one step more than the one before. */
function setLevel(player: Player, enchantment: GDEnchantsInfo, level: number) {
  const isHighest = !rowOf(player, enchantment.slot, level + 1);
  Object.assign(enchantment, { level, progress: 0, requestProgress: isHighest ? 0 : level + 1 });
}

/** Adds to the time that is left, as far as a slot can hold it. */
function prolong(player: Player, slot: Slot, seconds: number) {
  const { clock, config } = player.server;
  const latest = clock.now() + 1000 * config.SettingConfig.EnchantsMaxActiveTime;
  const enchantment = enchantmentOf(player, slot);
  enchantment.endAt = Math.min(Math.max(enchantment.endAt, clock.now()) + 1000 * seconds, latest);
  player.get(Activations).slots.add(slot);
  clock.at(enchantment.endAt, () => end(player, slot));
  updateProperties(player);
}

/** Its time has come, unless it was prolonged. Another slot may give its bonus now. */
function end(player: Player, slot: Slot) {
  if (enchantmentOf(player, slot).endAt > player.server.clock.now()) return;
  player.get(Activations).slots.delete(slot);
  updateProperties(player);
}

function usualEnchantments(player: Player): Pick<PlayerStart, 'enchants'> {
  const { EnchantsIndexConfigList, SettingConfig } = player.server.config;
  const { level } = player.get(GDPlayerBaseInfo);
  const count = Math.min(Math.floor(level / LEVELS_PER_SLOT), SettingConfig.EnchantsMaxActiveType);
  const slots = Array.from({ length: count }, (_, index) => {
    return EnchantsIndexConfigList[(player.uid + 5 * index) % EnchantsIndexConfigList.length].id;
  });
  const state = [Math.floor(level / 4), SettingConfig.EnchantsMaxActiveTime] as const;
  return { enchants: Object.fromEntries(slots.map((slot) => [slot, state])) };
}
