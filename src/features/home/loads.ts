import type { ItemCount, Text } from '../../app/data';
import { EMHomeResourceGroups as Group } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { gemsOf } from '../gems/shapes';
import { EMHomeItemId } from './EMHomeItemId';

/** What can lie on a field. */
export interface Load {
  /** Id of its first level in HomeResource. */
  firstId: number;
  group: Group;
  name: Text;
  /** With "home_" before it, the name of its picture. */
  picture: string;
  /** What its first level holds; each further level holds as much again. */
  items: ItemCount[];
  /** How often it comes, beside the others. */
  weight: number;
}

export const LOAD_LEVELS = 5;

export const LOADS: readonly Load[] = [
  { firstId: 101, group: Group.Gold, name: ['金币', 'Gold'], picture: 'gold', items: [[Value.Gold, 2000]], weight: 5 },
  {
    firstId: 301,
    group: Group.Diamond,
    name: ['钻石', 'Diamonds'],
    picture: 'diamond',
    items: [[Value.Diamond, 20]],
    weight: 2,
  },
  { firstId: 401, group: Group.Box, name: ['宝箱', 'Chests'], picture: 'box', items: [[Value.Box, 15]], weight: 5 },
  {
    firstId: 701,
    group: Group.BoostTicket,
    name: ['加速券', 'Speed-Up Tickets'],
    picture: 'boost',
    items: [[Value.BoostTicket, 4]],
    weight: 2,
  },
  {
    firstId: 801,
    group: Group.GemTicket,
    name: ['宝石', 'Gems'],
    picture: 'gem',
    items: [[gemsOf(2)[0].id, 1]],
    weight: 1,
  },
  {
    firstId: 901,
    group: Group.MythicTicket,
    name: ['神器能量', 'Artefact Tickets'],
    picture: 'mythic',
    items: [[Value.MythicTicket, 1]],
    weight: 1,
  },
  {
    firstId: 1001,
    group: Group.MountsRein,
    name: ['长鞭', 'Lassos'],
    picture: 'reins',
    items: [[Value.Reins, 3]],
    weight: 2,
  },
  {
    firstId: 3001,
    group: Group.HomeFood,
    name: ['食物', 'Food'],
    picture: 'food',
    items: [[EMHomeItemId.Food, 20]],
    weight: 6,
  },
  {
    firstId: 3011,
    group: Group.HomeFood,
    name: ['木料', 'Wood'],
    picture: 'timber',
    items: [[EMHomeItemId.Timber, 20]],
    weight: 5,
  },
  {
    firstId: 3021,
    group: Group.HomeFood,
    name: ['石料', 'Stone'],
    picture: 'stone',
    items: [[EMHomeItemId.Stone, 20]],
    weight: 5,
  },
  {
    firstId: 9001,
    group: Group.RandomResource,
    name: ['遗失货物', 'Mystery Luggage'],
    picture: 'lost',
    items: [
      [Value.Gold, 1000],
      [EMHomeItemId.Food, 5],
      [EMHomeItemId.Timber, 5],
      [EMHomeItemId.Stone, 5],
    ],
    weight: 2,
  },
];
