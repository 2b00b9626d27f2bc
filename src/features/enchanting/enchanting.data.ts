import { errors, numbered, table, texts } from '../../app/data';
import { EMEquipSlot as Slot } from '../../generated/records';
import { EMItemType, EMPropertyType, EMQuality, EMResourceItemSubType } from '../../items/enums';
import { GEAR } from '../equipment/gear';
import { EMEnchantItemId } from './EMEnchantItemId';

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
    /** The slots that can be enchanted, by their numbers. */
    EnchantsIndex: { id: number; name: string };
  }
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

  table(
    'EnchantsIndex',
    slots.map(([id]) => ({ id, name: GEAR[id]! })),
  ),

  table('Item', { type: EMItemType.Resource, subtype: EMResourceItemSubType.Enchant, resBundle: '' }, [
    {
      id: EMEnchantItemId.Dust,
      quality: EMQuality.Green_2,
      name: ['附魔之尘', 'Enchanting Dust'],
      desc: [
        '分解装备得到的闪光粉末，附魔时使用。',
        'Glittering powder from recycled gear. You need it for every enchantment.',
      ],
      icon: 'item_enchantDust',
    },
    {
      id: EMEnchantItemId.LifeCrystal,
      quality: EMQuality.Blue_3,
      name: ['生命晶体', 'Life Crystal'],
      desc: ['用附魔之尘转化而成，强化守护类附魔。', 'Made from dust. For enchantments that protect you.'],
      icon: 'item_enchantLife',
    },
    {
      id: EMEnchantItemId.ManaCrystal,
      quality: EMQuality.Blue_3,
      name: ['魔力晶体', 'Mana Crystal'],
      desc: ['用附魔之尘转化而成，强化攻击类附魔。', 'Made from dust. For enchantments that help you attack.'],
      icon: 'item_enchantMana',
    },
    {
      id: EMEnchantItemId.Core,
      quality: EMQuality.Purple_4,
      name: ['附魔核心', 'Enchanting Core'],
      desc: ['高等级附魔不可缺少的核心。', 'You need it for the strongest enchantments.'],
      icon: 'item_enchantCore',
    },
  ]),

  texts({
    UIEnchanting_title: ['装备附魔', 'Enchanting'],
    UIEnchanting_text_fumoCaiLiao: ['附魔材料', 'Materials'],
    UIEnchanting_text_xiaohaoCaiLiao: ['消耗材料', 'You Need'],
    UIEnchanting_fumo: ['附魔', 'Enchant'],
    UIEnchanting_maxLevel: ['附魔已达最高等级', 'Max level'],
    UIEnchanting_maxLevelTip: ['延长激活时间，属性持续生效', 'Keep it active to keep its bonus'],
    UIEnchanting_activeSlots: ['激活部位 {0}/{1}', 'Active slots {0}/{1}'],
    jiHuoIng: ['激活中', 'Active'],
    UIEnchanting_text_jixuFuMo_time: [
      '该部位的激活时间将达到上限，超出的部分不会保留。是否继续？',
      'This slot has almost reached its time limit, so part of the time will be lost. Continue?',
    ],
    UIEnchanting_text_jixuFuMo: [
      '激活的附魔已达上限，该部位暂时不会增加属性。是否继续？',
      'You already have the most enchantments that can work at once, so this one won’t make you stronger yet. Continue?',
    ],
    UIEnchanting_text_noBonus: [
      '该部位还没有附魔等级，激活后不会增加属性。是否继续？',
      'This slot isn’t enchanted yet, so activating it won’t make you stronger. Continue?',
    ],
    UIEnchanting_text_quxiaoFuMo: [
      '放弃剩余的激活时间？已消耗的材料不会返还。',
      'Stop this enchantment? You won’t get the materials back.',
    ],
    tips_UIEnchanting_quxiaoFuMoSucc: ['附魔效果已取消', 'The enchantment is no longer active'],

    UIEnchantingBuyJiHuo_title: ['激活附魔', 'Keep It Active'],
    UIEnchantingBuyJiHuo_desc: ['激活时间增加{0}小时', 'Active for {0} more hours'],

    UIEnchantingConvert_title: ['材料转化', 'Convert Materials'],
    UIEnchantingConvert_btnZhuanHua: ['转化', 'Convert'],
    UIEnchantingConfirmChange_title: ['确认转化', 'Convert These?'],
  }),

  errors({ ENCHANT_TOP_LEVEL: ['附魔已达到最高等级', 'This enchantment is at max level'] }),
];
