import { errors, type ItemCount, table } from '../../app/data';
import { EMEquipSlot, EMGemRule } from '../../generated/records';
import { EMGemItemSubType, EMItemType, EMQuality as Quality, EMValueItemId as Value } from '../../items/enums';
import { cellsOf } from '../../items/gemShape';
import { EMUIShopType } from '../shops/EMUIShopType';
import { ALL_TIERS, BLUEPRINTS, blueprintId } from './blueprints';
import { GEM_KINDS, gemsOf, RAINBOW_GEM } from './shapes';

declare global {
  interface GameTables {
    /** The gems, by their items' ids. */
    Gem: {
      id: number;
      /** Rows from top to bottom, one a line; `1` is a cell, `0` none. */
      shape: string;
      /** For each cell, the strokes where the gem ends: "1" at its right, "2" below. */
      outline: string[];
    };
    /** What the lines of blueprints count ({@link EMGemRule}). */
    GemRule: {
      id: number;
      icon: string;
      name: string;
    };
    /** The blueprints, by their items' ids. Their lines stand in three lists side by side. */
    BluePrint: {
      id: number;
      name: string;
      rules: EMGemRule[];
      /** Rows of Attribute. */
      properties: number[];
      /** For one unit of the rule. */
      values: number[];
      /** Tiers of the gems that count. */
      allowGemQuality: number[];
    };
  }
}

function outlineOf(shape: string) {
  const cells = cellsOf(shape);
  const has = (x: number, y: number) => cells.some((cell) => cell.x === x && cell.y === y);
  return cells.map(({ x, y }) => [!has(x + 1, y) && '1', !has(x, y + 1) && '2'].filter(Boolean).join(','));
}

/** The last of a shop's gems are the rarest. */
const goods: [quality: number, price: ItemCount, limit: number][] = [
  [Quality.White_1, [Value.Gold, 800], 5],
  [Quality.Green_2, [Value.Gold, 2000], 5],
  [Quality.Blue_3, [Value.Diamond, 20], 5],
  [Quality.Purple_4, [Value.Diamond, 50], 3],
  [Quality.Yellow_5, [Value.Diamond, 120], 2],
  [Quality.Orange_6, [Value.Diamond, 280], 1],
];

const blueprintGoods = (shop: number, numbers: [number: number, price: ItemCount][]) =>
  table(
    'ShopGoods',
    { shop, showAwardCount: 1, limit: 1, limitReset: 'never' },
    numbers.map(([number, price]) => ({ id: 2100 + number, showAwardType: blueprintId(number), price })),
  );

export default [
  table(
    'Item',
    { type: EMItemType.Gem, subtype: EMGemItemSubType.Gem, resBundle: '' },
    GEM_KINDS.map(({ id, quality, name }) => ({
      id,
      quality,
      name,
      desc: [
        '镶嵌在图纸上，按图纸的规则提升属性。每颗宝石的颜色各不相同。',
        'Drag it onto your gem board to get stronger. Every gem has its own colours.',
      ],
      icon: `gem_${id}`,
    })),
  ),
  table(
    'Gem',
    GEM_KINDS.map(({ id, shape }) => ({ id, shape, outline: outlineOf(shape) })),
  ),

  table('GemRule', [
    { id: EMGemRule.Red, icon: 'icon_gemRuleRed', name: ['红色格', 'Red cells'] },
    { id: EMGemRule.Yellow, icon: 'icon_gemRuleYellow', name: ['黄色格', 'Yellow cells'] },
    { id: EMGemRule.Blue, icon: 'icon_gemRuleBlue', name: ['蓝色格', 'Blue cells'] },
    { id: EMGemRule.Green, icon: 'icon_gemRuleGreen', name: ['绿色格', 'Green cells'] },
    { id: EMGemRule.Empty, icon: 'icon_gemRuleEmpty', name: ['空格', 'Empty cells'] },
    { id: EMGemRule.Gem, icon: 'icon_gemRuleGem', name: ['宝石', 'Gems'] },
    { id: EMGemRule.Tile, icon: 'icon_gemRuleTile', name: ['任意格', 'Filled cells'] },
    { id: EMGemRule.Fill, icon: 'icon_gemRuleFull', name: ['填满图纸', 'A full board'] },
    { id: EMGemRule.Rainbow, icon: 'icon_gemRuleRainbow', name: ['虹光格', 'Rainbow cells'] },
  ]),

  table(
    'Item',
    { type: EMItemType.Equip, subtype: EMEquipSlot.GemSlot, resBundle: '' },
    BLUEPRINTS.map(({ quality, name }, index) => ({
      id: blueprintId(index + 1),
      quality,
      name,
      desc: ['宝石镶嵌在图纸上才能生效。', 'Fit gems into it like puzzle pieces. They make you stronger.'],
      icon: `blueprint_${index + 1}`,
    })),
  ),
  table(
    'BluePrint',
    BLUEPRINTS.map(({ name, lines, allowed = ALL_TIERS }, index) => ({
      id: blueprintId(index + 1),
      name,
      rules: lines.map(([rule]) => rule),
      properties: lines.map(([, attribute]) => attribute),
      values: lines.map(([, , value]) => value),
      allowGemQuality: allowed,
    })),
  ),

  table('Shop', [
    { id: EMUIShopType.BuyGemShop, name: ['宝石', 'Gems'] },
    { id: EMUIShopType.BuyTuZhiShop, name: ['图纸', 'Gem Boards'] },
    { id: EMUIShopType.BlueprintOrdinaryShop, name: ['普通图纸', 'Common Boards'] },
    { id: EMUIShopType.BlueprintRareShop, name: ['稀有图纸', 'Rare Boards'] },
  ]),
  table('ShopGoods', { shop: EMUIShopType.BuyGemShop, showAwardCount: 1, limitReset: 'day' }, [
    ...goods.map(([quality, price, limit], index) => ({
      id: 2001 + index,
      showAwardType: gemsOf(quality)[0].id,
      price,
      limit,
    })),
    { id: 2007, showAwardType: RAINBOW_GEM, price: [Value.Diamond, 480], limit: 1, limitReset: 'week' },
  ]),
  blueprintGoods(EMUIShopType.BuyTuZhiShop, [[2, [Value.Gold, 10_000]]]),
  blueprintGoods(EMUIShopType.BlueprintOrdinaryShop, [
    [3, [Value.Gold, 12_000]],
    [4, [Value.Diamond, 200]],
    [5, [Value.Diamond, 240]],
  ]),
  blueprintGoods(EMUIShopType.BlueprintRareShop, [
    [6, [Value.Diamond, 600]],
    [7, [Value.Diamond, 1200]],
    [8, [Value.Diamond, 2400]],
  ]),

  errors({
    GEM_INLAID: ['镶嵌中的宝石不能合成', 'One of these gems is on a gem board'],
    GEM_NO_ROOM: ['宝石放不下', 'The gems don’t fit'],
  }),
];
