import { numbered, table } from '../../app/data';
import { EMEquipSlot as Slot } from '../../generated/records';
import { EMItemType, EMPropertyType, EMQuality, EMResourceItemSubType } from '../../items/enums';

declare global {
  interface GameTables {
    /** What the enchantment of a slot does at each level, in the order of the levels; those of a slot stand together. */
    Enchants: {
      id: number;
      /** The slot. */
      subType: number;
      /** From 0 on. */
      level: number;
      /** What one step towards the next level costs: item ids, and how many of each. */
      itemCost: number[];
      itemCostCount: number[];
      goldCost: number;
      /** The attribute (row of Attribute) that it raises, and by how much. */
      attribute: number;
      value: number;
    };
  }
}

/** Items of enchanting. */
export enum EMEnchantItemId {
  Dust = 30100001,
  LifeCrystal = 30100002,
  ManaCrystal = 30100003,
  Core = 30100004,
}

const TOP_LEVEL = 20;

/** What each slot's enchantment raises, and the crystal that it takes. */
const slots: [slot: Slot, attribute: EMPropertyType, perLevel: number, crystal: EMEnchantItemId][] = [
  [Slot.Helmet, EMPropertyType.Hp, 120, EMEnchantItemId.LifeCrystal],
  [Slot.Armor, EMPropertyType.Def, 10, EMEnchantItemId.LifeCrystal],
  [Slot.Legs, EMPropertyType.Hp, 120, EMEnchantItemId.LifeCrystal],
  [Slot.Boot, EMPropertyType.Speed, 6, EMEnchantItemId.ManaCrystal],
  [Slot.Necklace, EMPropertyType.NeglectCrit, 0.005, EMEnchantItemId.ManaCrystal],
  [Slot.Belt, EMPropertyType.Hp, 120, EMEnchantItemId.LifeCrystal],
  [Slot.Bracer, EMPropertyType.Back, 0.005, EMEnchantItemId.ManaCrystal],
  [Slot.Weapon, EMPropertyType.Atk, 20, EMEnchantItemId.ManaCrystal],
  [Slot.Shoulders, EMPropertyType.Def, 10, EMEnchantItemId.LifeCrystal],
  [Slot.Glove, EMPropertyType.Crit, 0.005, EMEnchantItemId.ManaCrystal],
  [Slot.Artifact, EMPropertyType.Atk, 20, EMEnchantItemId.ManaCrystal],
  [Slot.Shield, EMPropertyType.Def, 10, EMEnchantItemId.LifeCrystal],
];

export default [
  table(
    'Enchants',
    slots.flatMap(([subType, attribute, perLevel, crystal]) =>
      numbered(0, TOP_LEVEL, (level) => ({
        id: subType * 100 + level,
        subType,
        level,
        itemCost: [EMEnchantItemId.Dust, crystal, EMEnchantItemId.Core],
        itemCostCount: [10 + 5 * level, 1 + Math.floor(level / 2), Math.floor(level / 5)],
        goldCost: 500 + 500 * level,
        attribute,
        value: Math.round(perLevel * level * 1000) / 1000,
      })),
    ),
  ),

  table('Item', { type: EMItemType.Resource, subtype: EMResourceItemSubType.Enchant, resBundle: '' }, [
    {
      id: EMEnchantItemId.Dust,
      quality: EMQuality.Green_2,
      name: ['附魔之尘', 'Enchanting Dust'],
      desc: [
        '分解装备得到的闪光粉末，附魔时使用。',
        'Glittering powder from broken-up equipment. Enchanting needs it.',
      ],
      icon: 'item_enchantDust',
    },
    {
      id: EMEnchantItemId.LifeCrystal,
      quality: EMQuality.Blue_3,
      name: ['生命晶体', 'Life Crystal'],
      desc: ['用附魔之尘转化而成，强化守护类附魔。', 'Made from dust. Strengthens what protects you.'],
      icon: 'item_enchantLife',
    },
    {
      id: EMEnchantItemId.ManaCrystal,
      quality: EMQuality.Blue_3,
      name: ['魔力晶体', 'Mana Crystal'],
      desc: ['用附魔之尘转化而成，强化攻击类附魔。', 'Made from dust. Strengthens what strikes.'],
      icon: 'item_enchantMana',
    },
    {
      id: EMEnchantItemId.Core,
      quality: EMQuality.Purple_4,
      name: ['附魔核心', 'Enchanting Core'],
      desc: ['高等级附魔不可缺少的核心。', 'High enchantments do not work without one.'],
      icon: 'item_enchantCore',
    },
  ]),
];
