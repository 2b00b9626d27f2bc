import { numbered, table } from '../../app/data';
import { EMEquipSlot } from '../../generated/records';
import { EMItemType, EMPropertyType as Type, EMValueItemId as Value } from '../../items/enums';
import { gearId } from '../equipment/gear';
import { EMUIShopType } from '../shops/EMUIShopType';
import { WINGS } from './kinds';

declare global {
  interface GameTables {
    /** Wings; a wing's row has the id of its item. */
    Wings: {
      id: number;
      /** Name of its skeleton; empty for wings that are a picture. */
      animation: string;
      /** Players see it before they own it. */
      show: boolean;
      /** What sells it; 0: nothing does. */
      shopId: number;
      /** How to come by one that isn't sold. */
      desc: string;
      /** Attributes that all wings raise ({@link Type}): their values at first, and what each stage adds. */
      type: number[];
      value: number[];
      levelupValue: number[];
      /** The same for the attribute of its own. */
      typeWings: number[];
      valueWings: number[];
      levelupValueWings: number[];
    };
    /** The stages of the player's wing, from 0 on. */
    WingsRank: {
      id: number;
      /** Levels until the next stage. */
      level: number;
      /** What the next stage costs: item ids, and how many of each. */
      upgradeItem: number[];
      upgradeCount: number[];
    };
    /** What raising the wing costs, by the level that it has. */
    WingsLevelUp: {
      id: number;
      /** Item ids, and how many of each. */
      costType: number[];
      costCount: number[];
    };
  }
}

const TOP_STAGE = 12;
/** Their goods are numbered from here on. */
const GOODS = 5000;

/** What a wing of the first quality gives, and what each stage adds. Each quality adds a quarter of it. */
const BASE: [type: Type, value: number, perStage: number][] = [
  [Type.Hp, 120, 90],
  [Type.Atk, 18, 12],
  [Type.Def, 10, 7],
  [Type.Speed, 4, 2],
];
const grown = (quality: number, value: number) => Math.round(value * (1 + (quality - 1) / 4));

export const wingId = (number: number) => gearId(EMEquipSlot.Wing, number);

export default [
  table(
    'Item',
    { type: EMItemType.Equip, subtype: EMEquipSlot.Wing, resBundle: '' },
    WINGS.map(({ look, quality, name, desc }, index) => ({
      id: wingId(index + 1),
      quality,
      name,
      desc,
      icon: `wing_${look}`,
    })),
  ),
  table(
    'Wings',
    WINGS.map(({ look, quality, own: [type, value, perStage], price }, index) => ({
      id: wingId(index + 1),
      animation: look,
      show: true,
      shopId: price ? GOODS + index + 1 : 0,
      desc: ['开启翅膀时获得', 'You get these with your first wings'],
      type: BASE.map(([base]) => base),
      value: BASE.map(([, first]) => grown(quality, first)),
      levelupValue: BASE.map(([, , step]) => grown(quality, step)),
      typeWings: [type],
      valueWings: [value],
      levelupValueWings: [perStage],
    })),
  ),
  table(
    'WingsRank',
    numbered(0, TOP_STAGE, (id) => ({
      id,
      level: id === TOP_STAGE ? 0 : 5 + Math.floor(id / 2),
      upgradeItem: id === TOP_STAGE ? [] : [Value.WingGoldenTicket, Value.Gold],
      upgradeCount: id === TOP_STAGE ? [] : [3 + 2 * id, 2000 * (id + 1)],
    })),
  ),
  table('WingsLevelUp', []),

  table('Shop', [{ id: EMUIShopType.BuyWing, name: ['羽翼阁', 'Wing Loft'] }]),
  table(
    'ShopGoods',
    { shop: EMUIShopType.BuyWing, showAwardCount: 1, limit: 1 },
    WINGS.flatMap(({ price }, index) =>
      price ? [{ id: GOODS + index + 1, showAwardType: wingId(index + 1), price }] : [],
    ),
  ),
];
