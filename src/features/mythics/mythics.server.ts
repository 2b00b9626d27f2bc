import { addressOf, make, on, onNewDay, onNewPlayer, type Player, refuse, serve, veteran } from '../../../server';
import {
  EMEquipSlot,
  GDEquipInfo,
  GDEquipProperty,
  GDExtractMythicResult,
  type GDItem,
  GDMythicInfo,
  GDMythicItemInfo,
  GDMythicLog,
  GDMythicLogItem,
  GDMythicMapTile,
  GDPlayer,
  GDPlayerBaseInfo,
} from '../../generated/records';
import { EMItemType, EMValueItemId as Value } from '../../items/enums';
import { addItem, give, itemOf, itemsOf, pay, removeItem, wear } from '../../items/items.server';
import { updateProperties } from '../../net/player.server';
import { MYTHICS } from './kinds';
import { mythicId } from './mythics.data';
import { SUITS, suitBonus, suitSums } from './suits';

declare global {
  interface PlayerEvents {
    /** He has drawn on the board of mythics. */
    drawMythic: [];
  }
  interface PlayerStart {
    /** Mythics that he has, by their numbers: level, and fragments towards the next one. */
    mythics?: Partial<Record<number, readonly [level: number, fragments?: number]>>;
    /** The number of the one that he wears. */
    wornMythic?: number;
  }
}

const GOLD_PRICE = 5000;
/** Draws that are kept in the log. */
const LOGGED = 50;
/** How many mythics the spring puts tickets on, and how many at most on each. */
const SPRINKLED = 4;
const MOST_TICKETS = 3;
/** From these levels on, those whom nobody plays have the first suit, and the second. */
const SUIT_LEVELS = [15, 40];

export default [
  onNewPlayer((player) => {
    const info = player.get(GDMythicInfo);
    player.get(GDPlayer).mythicInfo = addressOf(info);
    info.costGold = GOLD_PRICE;
    for (const { id: tileId, position, itemId, times, universalFragment } of player.server.config
      .MythicsMapConfigList) {
      info.mapTiles.set(tileId, make(GDMythicMapTile, { tileId, position, itemId, times, universalFragment }));
    }
  }),

  onNewDay((player) => {
    const { clock } = player.server;
    const info = player.get(GDMythicInfo);
    info.free = 0;
    info.refreshAt = clock.now();
    info.nextRefreshAt = clock.nextDay();
  }),

  veteran({
    items: { mythicTicket: 200, mythicUniversalFragment: 300 },
    mythics: { 1: [9, 5], 2: [4, 3], 3: [3], 4: [6, 9], 5: [2], 6: [2], 7: [1], 8: [0, 3], 13: [2, 1] },
    wornMythic: 1,
  }),

  on('begun', (player, start) => {
    const { mythics, wornMythic } = player.account ? start : usualMythics(player);
    for (const [number, state] of Object.entries(mythics ?? {})) {
      const [level, progress = 0] = state!;
      const item = addItem(player, mythicId(Number(number)));
      item.mythicInfo!.progress = progress;
      setLevel(player, item, level);
    }
    const [worn] = wornMythic ? itemsOf(player, mythicId(wornMythic)) : [];
    if (worn) wear(player, worn);
  }),

  // Further ones are fragments of the first.
  on('newItem', (player, item, { type, subtype }) => {
    if (type !== EMItemType.Equip || subtype !== EMEquipSlot.Mythic) return;
    const first = itemsOf(player, item.templateId).find((other) => other !== item);
    if (first) {
      first.mythicInfo!.progress += item.count;
      removeItem(player, item);
      return;
    }
    item.mythicInfo = make(GDMythicItemInfo, { progress: 1 });
    setLevel(player, item, 0);
  }),

  on('putOn', (_player, { mythicInfo }) => {
    if (mythicInfo?.level === 0) refuse('NOT_READY');
  }),

  on('propertyShares', (player, add) => {
    const { SettingConfig } = player.server.config;
    const sums = suitsOf(player);
    SUITS.forEach((quality, index) => {
      add(SettingConfig.mythicsStageLevelAttributeType[index], suitBonus(SettingConfig, index, sums.get(quality)!));
    });
  }),

  on('lookedAt', (player, shown) => {
    shown.mythicsQualityLv = suitsOf(player);
  }),

  serve(GDPlayer, {
    ExtractMythics(player, { costType }, response) {
      const info = player.get(GDMythicInfo);
      payDraw(player, info, costType);
      const landings = draw(player, info);
      response.result = new Map(landings.entries());
      keepLog(player, info, landings);
      player.emit('drawMythic');
    },

    UpgradeMythic(player, { mythicId }) {
      const { config } = player.server;
      const item = itemOf(player, mythicId);
      const state = item?.mythicInfo ?? refuse('ITEM_NOT_ENOUGH');
      const { group } = config.getMythicsGroupConfigById(item!.templateId)!;
      if (state.level >= group.length - 1) refuse('MYTHIC_MAX_LEVEL');
      const { cost } = config.getMythicsConfigById(group[state.level])!;
      const missing = Math.max(0, cost - state.progress);
      // Universal fragments raise a mythic, but don't wake it.
      if (missing > 0 && state.level === 0) refuse('ITEM_NOT_ENOUGH');
      pay(player, [[Value.MythicUniversalFragment, missing]]);
      state.progress -= cost - missing;
      setLevel(player, item!, state.level + 1);
      updateProperties(player);
    },
  }),
];

/** What those whom nobody plays have by their levels. */
function usualMythics(player: Player): Pick<PlayerStart, 'mythics' | 'wornMythic'> {
  const { level } = player.get(GDPlayerBaseInfo);
  const qualities = SUITS.filter((_quality, index) => level >= SUIT_LEVELS[index]);
  const numbers = MYTHICS.flatMap(({ quality }, index) => (qualities.includes(quality) ? [index + 1] : []));
  if (numbers.length === 0) return {};
  const state = (number: number) => [1 + ((level + 5 * number) % 12)] as const;
  return {
    mythics: Object.fromEntries(numbers.map((number) => [number, state(number)])),
    wornMythic: numbers[player.uid % numbers.length],
  };
}

/** Writes the level where rules read it, and where the slot and other players do. */
function setLevel(player: Player, item: GDItem, level: number) {
  const { config } = player.server;
  const { group } = config.getMythicsGroupConfigById(item.templateId)!;
  const { attribute: type, value } = config.getMythicsConfigById(group[level])!;
  item.mythicInfo!.level = level;
  item.equipInfo = make(GDEquipInfo, { level, properties: new Map([[type, make(GDEquipProperty, { type, value })]]) });
}

function suitsOf(player: Player): Map<number, number> {
  const levels = new Map(
    itemsOf(player).flatMap((item) => (item.mythicInfo ? [[item.templateId, item.mythicInfo.level]] : [])),
  );
  const onBoard = player.server.config.MythicsMapConfigList.filter(({ itemId }) => itemId !== 0);
  return suitSums(
    onBoard.map(({ itemId }) => ({
      quality: player.server.config.getItemConfigById(itemId)!.quality,
      level: levels.get(itemId) ?? 0,
    })),
  );
}

// ---- Drawing

function payDraw(player: Player, info: GDMythicInfo, costType: number) {
  if (costType === -1) {
    if (info.free >= player.server.config.SettingConfig.MythicFreeCount) refuse('TIMES_USED_UP');
    info.free++;
  } else if (costType === 0) pay(player, [[Value.MythicTicket, 1]]);
  else pay(player, [[Value.Gold, info.costGold]]);
}

/** Where the light stops: once, or as often again as the tile says, each time elsewhere. */
function draw(player: Player, info: GDMythicInfo): GDExtractMythicResult[] {
  const { random } = player.server;
  const tiles = [...info.mapTiles.values()].sort((a, b) => a.position - b.position);
  const first = random.pick(tiles);
  const more = random.sample(
    tiles.filter(({ times }) => times === 0),
    first.times,
  );
  return [first, ...more].map((tile) => land(player, info, tile));
}

function land(player: Player, info: GDMythicInfo, tile: GDMythicMapTile): GDExtractMythicResult {
  const { tileId: templateId, itemId, universalFragment } = tile;
  const stored = info.productMythicTicket;
  if (universalFragment > 0) {
    give(player, [[Value.MythicUniversalFragment, universalFragment]]);
    return make(GDExtractMythicResult, { templateId, universalFragment });
  }
  if (itemId !== 0) {
    const productMythicTicket = stored.get(templateId) ?? 0;
    stored.delete(templateId);
    give(player, [
      [itemId, 1],
      [Value.MythicTicket, productMythicTicket],
    ]);
    const { id: mythicId } = itemsOf(player, itemId)[0];
    return make(GDExtractMythicResult, { templateId, mythicId, productMythicTicket });
  }
  const changedMythicTicketProduct = tile.times > 0 ? new Map<number, number>() : sprinkle(player, info);
  for (const [tileId, tickets] of changedMythicTicketProduct) stored.set(tileId, tickets);
  return make(GDExtractMythicResult, { templateId, changedMythicTicketProduct });
}

/** The spring puts tickets on some mythics: what lies there then, by tile. */
function sprinkle(player: Player, { mapTiles, productMythicTicket }: GDMythicInfo): Map<number, number> {
  const { random } = player.server;
  const mythics = [...mapTiles.values()].filter(({ itemId }) => itemId !== 0);
  return new Map(
    random
      .sample(mythics, SPRINKLED)
      .map(({ tileId }) => [tileId, (productMythicTicket.get(tileId) ?? 0) + random.int(1, MOST_TICKETS)]),
  );
}

function keepLog(player: Player, info: GDMythicInfo, landings: GDExtractMythicResult[]) {
  const { clock, world } = player.server;
  // What only sends the light on isn't worth a line.
  const lines = landings
    .filter(({ templateId }) => info.mapTiles.get(templateId)!.times === 0)
    .map(({ templateId, productMythicTicket, changedMythicTicketProduct, universalFragment }) => {
      const { itemId } = info.mapTiles.get(templateId)!;
      return make(GDMythicLogItem, {
        itemId,
        count: itemId && 1,
        gotMythicTicket: productMythicTicket,
        gotUniversalFragment: universalFragment,
        isRefresh: changedMythicTicketProduct.size > 0,
      });
    });
  const log = world.create(GDMythicLog, {
    createdAt: clock.now(),
    multi: lines.length,
    items: new Map(lines.entries()),
  });
  const [oldest = 0] = info.logs.keys();
  info.logs.set(oldest + info.logs.size, addressOf(log));
  if (info.logs.size <= LOGGED) return;
  const gone = world.at(info.logs.get(oldest));
  info.logs.delete(oldest);
  if (gone) world.remove(gone);
}
