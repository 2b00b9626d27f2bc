import { make, on, type Player, refuse, serve, veteran, word } from '../../../server';
import type { Row } from '../../app/data';
import { EMFunctionType } from '../../app/EMFunctionType';
import {
  EMEquipSlot,
  GDEquipInfo,
  GDEquipProperty,
  type GDItem,
  GDMonthCardsInfo,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPlayerEquips,
} from '../../generated/records';
import { EMItemType, EMPropertyType as Type, EMValueItemId as Value } from '../../items/enums';
import { addItem, give, type Items, itemsOf, listed, pay, wear } from '../../items/items.server';
import { updateProperties } from '../../net/player.server';
import { WINGS } from './kinds';
import { attributesAt, energizeChance, godTicketsFor, ownAttributeAt, usualExp } from './wingRules';
import { wingId } from './wings.data';

declare global {
  interface PlayerEvents {
    /** He has fed his wings, whether they have grown or not. */
    feedWings: [];
  }
  interface PlayerStart {
    wings?: WingsStart;
  }
  interface WingsStart {
    /** The numbers of wings that he owns; he wears the first one. */
    owned?: number[];
    /** How far each attribute is energised, in the order of the settings. */
    powers?: number[];
  }
}

/** What the first wing comes with: enough to see it grow once. */
const FIRST_FEATHERS: Items = [
  [Value.WingTicket, 50],
  [Value.WingGoldenTicket, 3],
];
/** An attempt that goes very well brings so many times the experience. */
const LUCKY = { chance: 0.12, times: 3 };
/** What a level of power gives. */
const POWER: Partial<Record<Type, number>> = { [Type.Hp]: 40, [Type.Atk]: 6, [Type.Def]: 3, [Type.Speed]: 1 };
/** Those whom nobody plays have a wing from this level on, and a better one every so many levels. */
const FIRST_LEVEL = 8;
const LEVELS_PER_WING = 6;
const LEVELS_PER_STAGE = 7;

export default [
  veteran({
    wings: { owned: [8, 1, 2, 4], powers: [9, 4, 6, 2] },
    counters: { wingStage: 4, wingStageLevel: 3, wingLevel: 27, wingExp: 4 },
    items: { wingTicket: 500, wingGoldenTicket: 200, wingGodTicket: 2000 },
  }),

  on('begun', (player, { wings = {} }) => {
    if (!player.account) growUp(player);
    const { wingPowerLevels } = player.get(GDPlayerEquips);
    for (const [slot, level] of (wings.powers ?? []).entries()) wingPowerLevels.set(slot, level);
    const [first] = (wings.owned ?? []).map((number) => addItem(player, wingId(number)));
    if (first) wear(player, first);
  }),

  /** The first wing comes worn. */
  on('unlocked', (player, type) => {
    if (type !== EMFunctionType.Wing || player.get(GDPlayerEquips).equips.has(EMEquipSlot.Wing)) return;
    player.get(GDPlayerBaseInfo).wingLevel ||= 1;
    wear(player, addItem(player, wingId(1)));
    give(player, FIRST_FEATHERS);
  }),

  on('newItem', (player, item, row) => {
    if (isWing(row)) feather(player, item);
  }),

  on('properties', (player, add) => {
    const slots = player.server.config.SettingConfig.peakArenaWingsAttribute;
    for (const [slot, level] of player.get(GDPlayerEquips).wingPowerLevels) {
      add(slots[slot], level * (POWER[slots[slot] as Type] ?? 0));
    }
  }),

  serve(GDPlayer, {
    UpgradeWingStageLevel(player, _request, response) {
      const { config, random } = player.server;
      const { WingsUpgradeExp, WingsUpgradeGoldParameter } = config.SettingConfig;
      const info = player.get(GDPlayerBaseInfo);
      const [gold, perStage] = WingsUpgradeGoldParameter;
      if (info.wingStageLevel >= stageOf(player).level) refuse('NOT_READY');
      pay(player, [
        [Value.WingTicket, 1],
        [Value.Gold, gold + perStage * info.wingStage],
      ]);
      const usual = usualExp(hasMonthCard(player));
      response.gotExp = random.next() < LUCKY.chance ? LUCKY.times * usual : usual;
      info.wingExp += response.gotExp;
      player.emit('feedWings');
      if (info.wingExp < WingsUpgradeExp) return;
      info.wingExp -= WingsUpgradeExp;
      info.wingStageLevel++;
      info.wingLevel++;
      featherAll(player);
    },

    UpgradeWingStage(player) {
      const info = player.get(GDPlayerBaseInfo);
      const { level, upgradeItem, upgradeCount } = stageOf(player);
      if (info.wingStageLevel < level || isTop(player)) refuse('NOT_READY');
      pay(player, listed(upgradeItem, upgradeCount));
      info.wingStage++;
      info.wingStageLevel = 0;
      featherAll(player);
    },
  }),

  serve(GDPlayerEquips, {
    UpgradeWingPowerLevel(player, { slot }, response, { equips, wingPowerLevels }) {
      const { config, random } = player.server;
      const setting = config.SettingConfig;
      if (!equips.has(EMEquipSlot.Wing)) refuse('NOT_READY');
      if (!(slot in setting.peakArenaWingsAttribute)) refuse('UNKNOWN_ENTITY');
      const level = wingPowerLevels.get(slot) ?? 0;
      pay(player, [
        [Value.WingGodTicket, godTicketsFor(level, setting.peakArenaWingsLevelCostParameter)],
        [Value.Gold, setting.peakArenaGoldCost],
      ]);
      const chance = energizeChance(level, setting.peakArenaWingsLevelProbabilityParameter);
      response.success = 100 * random.next() < chance;
      if (!response.success) return;
      wingPowerLevels.set(slot, level + 1);
      updateProperties(player);
    },
  }),

  word('feathers', 'gives everybody feathers of all kinds', (server) => {
    for (const player of server.players) {
      give(player, [
        [Value.WingTicket, 100],
        [Value.WingGoldenTicket, 20],
        [Value.WingGodTicket, 200],
      ]);
    }
    return 'It snows feathers.';
  }),
];

const isWing = ({ type, subtype }: Row<'Item'>) => type === EMItemType.Equip && subtype === EMEquipSlot.Wing;

function stageOf(player: Player) {
  return player.server.config.getWingsRankConfigById(player.get(GDPlayerBaseInfo).wingStage)!;
}

function isTop(player: Player) {
  return player.get(GDPlayerBaseInfo).wingStage >= player.server.config.WingsRankConfigList.length - 1;
}

function hasMonthCard(player: Player) {
  return player.get(GDMonthCardsInfo).monthCardEndAt > player.server.clock.now();
}

/** Level and stage are the player's: each of his wings has what they give. */
function feather(player: Player, wing: GDItem) {
  const { wingLevel: level, wingStage } = player.get(GDPlayerBaseInfo);
  const row = player.server.config.getWingsConfigById(wing.templateId)!;
  const values = [...attributesAt(row, wingStage), ...ownAttributeAt(row, wingStage)];
  const properties = new Map(values.map(([type, value]) => [type, make(GDEquipProperty, { type, value })]));
  wing.equipInfo = make(GDEquipInfo, { level, properties });
}

function featherAll(player: Player) {
  for (const item of itemsOf(player)) {
    if (isWing(player.server.config.getItemConfigById(item.templateId)!)) feather(player, item);
  }
  updateProperties(player);
}

/** What somebody whom nobody plays has by his level. */
function growUp(player: Player) {
  const info = player.get(GDPlayerBaseInfo);
  const age = info.level - FIRST_LEVEL;
  if (age < 0) return;
  info.wingStage ||= Math.min(Math.floor(age / LEVELS_PER_STAGE), player.server.config.WingsRankConfigList.length - 1);
  info.wingLevel ||= 1 + age;
  const best = Math.min(Math.floor(age / LEVELS_PER_WING), WINGS.length - 2);
  wear(player, addItem(player, wingId(1 + best + (player.uid % 2))));
}
