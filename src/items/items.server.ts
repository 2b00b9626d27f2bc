import { addressOf, make, on, onNewPlayer, type Player, refuse, serve, veteran } from '../../server';
import type { Row } from '../app/data';
import {
  EMBounsType,
  type EMEquipSlot,
  GDAward,
  GDItem,
  GDPlayer,
  GDPlayerEquips,
  GDPlayerItems,
} from '../generated/records';
import { canGainExperience, gainExperience, updateProperties } from '../net/player.server';
import { findCounter } from './counters';
import { EMItemType, EMValueItemId } from './enums';

/** The names of the value items: gold, wingTicket … */
type ValueItemName = Uncapitalize<keyof typeof EMValueItemId>;

declare global {
  interface PlayerStart {
    /** How many he holds of items: value items by name, all others by id. */
    items?: Partial<Record<ValueItemName | number, number>>;
  }
  interface PlayerEvents {
    /**
     * Something new lies in his bag. The feature that it belongs to completes it (`item.gemInfo = …`),
     * or takes it out with `removeItem` and gives him what it stands for.
     */
    newItem: [item: GDItem, row: Row<'Item'>];
    /** He has got chests, wherever they come from. */
    newBoxes: [];
    /** He wants to put an item on. The feature that it belongs to refuses when it can't be worn now. */
    putOn: [item: GDItem];
    /** He has put an item on; its attributes count already. */
    wear: [slot: EMEquipSlot, item: GDItem];
  }
}

/** Item ids and counts: a list of pairs, or a map. */
export type Items = Iterable<readonly [itemId: number, count: number]>;

/** Of these every piece is an item of its own; all others lie in one stack. */
const SINGLE = [EMItemType.Equip, EMItemType.Gem, EMItemType.CustomEquip, EMItemType.Appearances, EMItemType.Pet];

export default [
  onNewPlayer((player) => {
    const entity = player.get(GDPlayer);
    entity.playerItems = addressOf(player.get(GDPlayerItems));
    entity.playerEquips = addressOf(player.get(GDPlayerEquips));
  }),

  veteran({
    items: { gold: 5_000_000, diamond: 100_000, ticket: 100, box: 5000, boostTicket: 200, boxLevelStone: 500 },
  }),

  on('begun', (player, { items = {} }) => {
    for (const [key, count = 0] of Object.entries(items)) {
      const itemId = Number(key) || EMValueItemId[(key[0].toUpperCase() + key.slice(1)) as keyof typeof EMValueItemId];
      take(player, itemId, held(player, itemId));
      give(player, [[itemId, count]]);
    }
  }),

  on('properties', (player, add) => {
    for (const itemId of player.get(GDPlayerEquips).equips.values()) {
      for (const { type, value } of itemOf(player, itemId)?.equipInfo?.properties.values() ?? []) add(type, value);
    }
  }),

  serve(GDPlayer, {
    WearEquip(player, { equipId }) {
      const item = itemOf(player, equipId) ?? refuse('ITEM_NOT_ENOUGH');
      wear(player, item);
    },
  }),
];

/** The item of this id, if it lies in the player's bag. */
export function itemOf(player: Player, itemId: string): GDItem | undefined {
  return player.server.world.at(player.get(GDPlayerItems).items.get(itemId));
}

/** All items of the bag, those of one template if one is named. */
export function itemsOf(player: Player, templateId?: number): GDItem[] {
  const { world } = player.server;
  const items = world.all(player.get(GDPlayerItems).items.values());
  return templateId === undefined ? items : items.filter((item) => item.templateId === templateId);
}

/** How many of an item the player holds, currencies included. */
export function held(player: Player, itemId: number): number {
  const counter = counterOf(player, itemId);
  if (counter) return counter.entity[counter.field];
  return itemsOf(player, itemId).reduce((sum, { count }) => sum + count, 0);
}

/**
 * Gives the player items and currencies. The result is what a response carries of it:
 * `response.awards = give(player, [[EMValueItemId.Gold, 100]])`.
 */
export function give(player: Player, items: Items): Map<number, GDAward> {
  const gained = [...items].filter(
    ([id, count]) => count > 0 && (id !== EMValueItemId.Exp || canGainExperience(player)),
  );
  return new Map(gained.map(([itemId, count]) => giveOne(player, itemId, count)).entries());
}

/** Items as records name them that promise something: `task.rewards = toAwards([[EMValueItemId.Gold, 100]])`. */
export function toAwards(items: Items): Map<number, GDAward> {
  return new Map([...items].map(([templateId, count]) => make(GDAward, { templateId, count })).entries());
}

/** What such a record promises. */
export function promised(awards: ReadonlyMap<number, GDAward>) {
  return [...awards.values()].map(({ templateId, count }) => [templateId, count] as const);
}

/** Each item once. */
export function summed(items: Items): Map<number, number> {
  const total = new Map<number, number>();
  for (const [itemId, count] of items) total.set(itemId, (total.get(itemId) ?? 0) + count);
  return total;
}

/** Takes what something costs; refuses when the player holds less of any of it. */
export function pay(player: Player, cost: Items) {
  const total = summed(cost);
  for (const [itemId, count] of total) if (held(player, itemId) < count) refuse('ITEM_NOT_ENOUGH');
  for (const [itemId, count] of total) take(player, itemId, count);
}

/** Takes what a bonus costs that players get for diamonds, or for a video. */
export function payBonus(
  player: Player,
  paidBy: EMBounsType,
  diamonds = player.server.config.SettingConfig.adSkipCost,
) {
  if (paidBy === EMBounsType.CostDiamond) pay(player, [[EMValueItemId.Diamond, diamonds]]);
  else if (paidBy !== EMBounsType.Video) refuse('NOT_READY');
}

/**
 * When a wait ends that the player shortens: by boost tickets, of which no more are taken than it still needs, or by
 * some seconds for a bonus.
 */
export function shorten(
  player: Player,
  endAt: number,
  { bonusType = EMBounsType.None, useBoostTicketCount }: { bonusType?: EMBounsType; useBoostTicketCount: number },
  bonusSeconds = 0,
): number {
  const { clock, config } = player.server;
  const { timeTicketReduceTime } = config.SettingConfig;
  let seconds = bonusSeconds;
  if (bonusType === EMBounsType.None) {
    const needed = Math.ceil((endAt - clock.now()) / 1000 / timeTicketReduceTime);
    const tickets = Math.min(useBoostTicketCount, needed);
    if (tickets < 1) refuse('NOT_READY');
    pay(player, [[EMValueItemId.BoostTicket, tickets]]);
    seconds = tickets * timeTicketReduceTime;
  } else payBonus(player, bonusType);
  return Math.max(clock.now(), endAt - 1000 * seconds);
}

/** The items of two columns of a table: the ids, and how many of each. */
export function listed(itemIds: readonly number[], counts: readonly number[]): Items {
  return itemIds.map((itemId, index) => [itemId, counts[index]] as const);
}

/** Puts a new item into the bag. */
export function addItem(player: Player, templateId: number, values: Partial<GDItem> = {}): GDItem {
  const item = player.server.world.create(GDItem, { templateId, count: 1, ...values });
  player.get(GDPlayerItems).items.set(item.id, addressOf(item));
  player.emit('newItem', item, rowOf(player, templateId));
  return item;
}

/** Takes some of an item, or all of it, out of the bag. */
export function removeItem(player: Player, item: GDItem, count = item.count) {
  item.count -= count;
  if (item.count > 0) return;
  player.get(GDPlayerItems).items.delete(item.id);
  player.server.world.remove(item);
}

/** Puts an item of the bag on, in its slot. */
export function wear(player: Player, item: GDItem) {
  const { type, subtype } = rowOf(player, item.templateId);
  if (type !== EMItemType.Equip) refuse('NOT_READY');
  player.emit('putOn', item);
  player.get(GDPlayerEquips).equips.set(subtype, item.id);
  updateProperties(player);
  player.emit('wear', subtype, item);
}

function giveOne(player: Player, templateId: number, count: number): GDAward {
  const award = make(GDAward, { templateId, count });
  if (templateId === EMValueItemId.Exp) {
    gainExperience(player, count);
    return award;
  }
  const counter = counterOf(player, templateId);
  if (counter) counter.entity[counter.field] += count;
  else award.itemId = fillBag(player, templateId, count);
  if (templateId === EMValueItemId.Box) player.emit('newBoxes');
  return award;
}

/** The id of the item that it lies in now. */
function fillBag(player: Player, templateId: number, count: number): string {
  const isSingle = SINGLE.includes(rowOf(player, templateId).type);
  const stack = isSingle ? undefined : itemsOf(player, templateId)[0];
  if (stack) {
    stack.count += count;
    return stack.id;
  }
  let item = addItem(player, templateId, { count: isSingle ? 1 : count });
  for (let more = 1; isSingle && more < count; more++) item = addItem(player, templateId);
  return itemOf(player, item.id) ? item.id : '';
}

function take(player: Player, itemId: number, count: number) {
  const counter = counterOf(player, itemId);
  if (counter) {
    counter.entity[counter.field] -= count;
    return;
  }
  let left = count;
  for (const item of itemsOf(player, itemId)) {
    if (left <= 0) return;
    const taken = Math.min(left, item.count);
    removeItem(player, item, taken);
    left -= taken;
  }
}

function counterOf(player: Player, itemId: number) {
  return findCounter(player.get(GDPlayer), itemId, (address) => player.server.world.at(address));
}

function rowOf(player: Player, templateId: number): Row<'Item'> {
  const row = player.server.config.getItemConfigById(templateId);
  if (!row) throw new Error(`There is no item ${templateId}`);
  return row;
}
