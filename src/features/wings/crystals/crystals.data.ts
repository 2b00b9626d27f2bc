import { errors, numbered, type Row, type Text, table, texts } from '../../../app/data';
import { EMGemItemSubType, EMItemType, EMValueItemId as Value } from '../../../items/enums';
import { EMShopType } from '../../shops/EMShopType';
import { CrystalType } from './CrystalType';
import { type CrystalQuality, QUALITIES } from './growth';
import { HEARTS, heartId, STONES, stoneId } from './kinds';

declare global {
  interface GameTables {
    /** The crystals; a crystal's row has the id of its item. */
    Crystal: {
      id: number;
      name: string;
      /** {@link CrystalType} */
      crystalType: number;
      /** {@link EMQuality} */
      quality: number;
      maxLevel: number;
      /** Of a big one: its row of CystalSkill. */
      skil: number;
      /** The crystal that can't lie in another socket at the same time. */
      uniqueness: number;
      /** Of the others: attributes that grow, and by how much with each level. */
      levelUpAtribute: number[];
      levelUpAtributeMinValue: number[];
      levelUpAtributeMaxValue: number[];
    };
    CrystalSlot: {
      id: number;
      /** Which size it takes: {@link CrystalType}. */
      crystalType: number;
      /** The wing's stage that opens it. */
      unlockWingsRank: number;
    };
    CrystalLevel: {
      /** The level, from 0. */
      id: number;
      /** Experience from here to the next level. */
      expOfSmall: number;
      expOfMiddle: number;
      expOfLarge: number;
      /** All that it took to get here. */
      expAmountOfSmall: number;
      expAmountOfMiddle: number;
      expAmountOfLarge: number;
    };
    /** What big crystals do. Each list has one entry for each number of the skill. */
    CystalSkill: {
      id: number;
      /** With {0} to {4} for the numbers. */
      desc: string;
      /** 1: a number, 2: a fraction that is shown as a percentage. */
      typeParameter: number[];
      /** 0: stays as it is, 1: grows with every level, 2: grows by chance. */
      levelUpType: number[];
      /** What a level adds to what the number gathers, at least and at most. */
      levelUpRandomA: number[];
      levelUpRandomB: number[];
      /** Whenever so much has gathered, the number grows by `levelUpRandom`. */
      levelUpRandomC: number[];
      levelUpRandom: number[];
      /** Names of the numbers. */
      keyWord1: string;
      keyWord2: string;
      keyWord3: string;
      keyWord4: string;
      keyWord5: string;
    };
    CrystalBase: {
      /** The part of a crystal's experience that goes over when it is fed to another one. */
      crystalTransforRatio: number;
      /** What it gives besides, by size; and times how much, by quality from 1. */
      crystalTransforExp: number[];
      crystalTransforExpQualityRatio: number[];
      /** How many can be fed at once. */
      crystalOneClickSelection: number;
      /** Draws that bring a big crystal of quality 6 for certain. */
      crystalShopGuaranteeNumber: number;
      /** Chances of the sizes, and of the qualities from 3, if the operator tells them. */
      crystalShopTypeShow?: number[];
      crystalShopQualityShow?: number[];
    };
  }
}

const MAX_LEVEL: Record<CrystalQuality, number> = { 3: 10, 4: 15, 5: 20, 6: 30 };
/** How many attributes a small or medium crystal has, and how strong they are. */
const ATTRIBUTES: Record<CrystalQuality, number> = { 3: 1, 4: 2, 5: 2, 6: 3 };
const STRENGTH: Record<CrystalQuality, number> = { 3: 1, 4: 1.5, 5: 2, 6: 3 };
/** What one level adds to whole numbers such as health, at the lowest quality; all others are fractions. */
const GROWTH: Readonly<Record<number, [least: number, most: number]>> = { 1: [1, 1], 2: [6, 10], 3: [2, 3], 4: [1, 2] };
const FRACTION = [0.001, 0.002] as const;
/** What a number gathers with a level when it grows by chance. */
const GATHERED = { least: 2, most: 5, step: 5 };

const desc: Record<CrystalType, Text> = {
  [CrystalType.small]: [
    '镶入翅膀的小型插槽，提升基础属性。',
    'Goes in a small socket on your wings. Makes you stronger.',
  ],
  [CrystalType.zhong]: [
    '镶入翅膀的中型插槽，提升战斗属性。',
    'Goes in a medium socket on your wings. Helps you in fights.',
  ],
  [CrystalType.big]: [
    '镶入翅膀的大型插槽，获得独特的技能。',
    'Goes in a large socket on your wings. Gives you a skill.',
  ],
};

/** A crystal's row as all kinds have it. */
const plain = { skil: 0, uniqueness: 0, levelUpAtribute: [], levelUpAtributeMinValue: [], levelUpAtributeMaxValue: [] };

const stones = STONES.flatMap(({ look, name, type, attributes }, index) =>
  QUALITIES.map((quality) => {
    const levelUpAtribute = attributes.slice(0, ATTRIBUTES[quality]);
    const growth = (bound: 0 | 1) =>
      levelUpAtribute.map((attribute) => (GROWTH[attribute] ?? FRACTION)[bound] * STRENGTH[quality]);
    return {
      ...plain,
      look,
      id: stoneId(index, quality),
      name,
      crystalType: type as CrystalType,
      quality: quality as CrystalQuality,
      levelUpAtribute,
      levelUpAtributeMinValue: growth(0),
      levelUpAtributeMaxValue: growth(1),
    };
  }),
);
const hearts = HEARTS.map(({ look, name, quality }, index) => {
  const id = heartId(index);
  return { ...plain, look, id, name, crystalType: CrystalType.big, quality, skil: index + 1, uniqueness: id };
});
const crystals = [...stones, ...hearts];

const chinese = (text: Text) => (typeof text === 'string' ? text : text[0]);

function skill({ skill, numbers }: (typeof HEARTS)[number], index: number): Row<'CystalSkill'> {
  const word = (place: number) => chinese(numbers[place]?.word ?? '');
  const gathers = (amount: number) => numbers.map(({ growth }) => (growth === 'chance' ? amount : 1));
  return {
    id: index + 1,
    desc: chinese(skill),
    typeParameter: numbers.map(({ isPercent }) => (isPercent ? 2 : 1)),
    levelUpType: numbers.map(({ growth }) => ['none', 'steady', 'chance'].indexOf(growth)),
    levelUpRandomA: gathers(GATHERED.least),
    levelUpRandomB: gathers(GATHERED.most),
    levelUpRandomC: gathers(GATHERED.step),
    levelUpRandom: numbers.map(({ step = 0 }) => step),
    keyWord1: word(0),
    keyWord2: word(1),
    keyWord3: word(2),
    keyWord4: word(3),
    keyWord5: word(4),
  };
}

/** Small crystals need the least, and give the least when they are fed. */
const WEIGHT = { small: 1, middle: 2, large: 4 };

function level(id: number): Row<'CrystalLevel'> {
  const need = 10 + 5 * id;
  const amount = 10 * id + (5 * id * (id - 1)) / 2;
  return {
    id,
    expOfSmall: need * WEIGHT.small,
    expOfMiddle: need * WEIGHT.middle,
    expOfLarge: need * WEIGHT.large,
    expAmountOfSmall: amount * WEIGHT.small,
    expAmountOfMiddle: amount * WEIGHT.middle,
    expAmountOfLarge: amount * WEIGHT.large,
  };
}

const { small, zhong, big } = CrystalType;

export default [
  table(
    'Item',
    { type: EMItemType.Gem, subtype: EMGemItemSubType.Crystal, resBundle: '' },
    crystals.map(({ id, quality, name, look, crystalType }) => ({
      id,
      quality,
      name,
      desc: desc[crystalType],
      icon: `crystal_${look}`,
    })),
  ),
  table(
    'Crystal',
    crystals.map(({ look, name, ...row }) => ({ ...row, name: chinese(name), maxLevel: MAX_LEVEL[row.quality] })),
  ),
  table('CystalSkill', HEARTS.map(skill)),
  table('CrystalLevel', numbered(0, MAX_LEVEL[6], level)),
  table('CrystalSlot', [
    { id: 1, crystalType: small, unlockWingsRank: 0 },
    { id: 2, crystalType: small, unlockWingsRank: 1 },
    { id: 3, crystalType: zhong, unlockWingsRank: 1 },
    { id: 4, crystalType: big, unlockWingsRank: 2 },
    { id: 5, crystalType: zhong, unlockWingsRank: 2 },
    { id: 6, crystalType: small, unlockWingsRank: 3 },
    { id: 7, crystalType: small, unlockWingsRank: 4 },
    { id: 8, crystalType: big, unlockWingsRank: 4 },
    { id: 9, crystalType: zhong, unlockWingsRank: 5 },
    { id: 10, crystalType: zhong, unlockWingsRank: 6 },
  ]),
  table('CrystalBase', {
    crystalTransforRatio: 0.8,
    crystalTransforExp: [10, 20, 40],
    crystalTransforExpQualityRatio: [1, 1, 1, 2, 5, 12],
    crystalOneClickSelection: 10,
    crystalShopGuaranteeNumber: 60,
    crystalShopTypeShow: [0.6, 0.3, 0.1],
    crystalShopQualityShow: [0.65, 0.25, 0.08, 0.02],
  }),

  table('Shop', [{ id: EMShopType.WingCrytalShop, name: ['水晶宝匣', 'Crystal Box'] }]),
  table('ShopGoods', { shop: EMShopType.WingCrytalShop, showAwardType: stoneId(0, 3), showAwardCount: 1 }, [
    { id: 101101, price: [Value.CrystalCoin, 1] },
    { id: 101102, price: [Value.Diamond, 80], limit: 10, limitReset: 'day' },
  ]),

  texts({
    wingCrystal_small: ['小型水晶', 'Small Crystal'],
    wingCrystal_middle: ['中型水晶', 'Medium Crystal'],
    wingCrystal_big: ['大型水晶', 'Large Crystal'],

    UIWingInlayCrystal_title: ['翅膀水晶', 'Wing Crystals'],
    UIWingInlayCrystal_bag: ['水晶背包', 'Crystals'],
    UIWingInlayCrystal_get: ['获取水晶', 'Get Crystals'],
    UIWingInlayCrystal_all: ['属性总览', 'Effects'],
    UIWingCrystalItem_locked: ['翅膀等级突破{0}阶解锁', 'Unlocks at wing stage {0}'],
    UIWingCrystalAllPros_none: ['还没有镶嵌水晶', 'No crystals in use yet'],

    UIWingCrystalBag_lock: ['锁定', 'Lock'],
    UIWingCrystalBag_unlock: ['解锁', 'Unlock'],
    UIWingCrystalBag_feed: ['升级', 'Upgrade'],
    UIWingCrystalBag_wear: ['镶嵌', 'Put In'],
    UIWingCrystalBag_off: ['卸下', 'Take Out'],
    UIWingCrystalBag_elsewhere: ['已镶嵌在别处', 'In another socket'],
    UIWingCrystalBag_none: ['还没有水晶', 'You have no crystals yet'],

    UIWingCrystalLevelUp_title: ['水晶升级', 'Crystal Upgrade'],
    UIWingCrystalLevelUp_chosen: ['选择升级消耗：', 'Crystals to use:'],
    UIWingCrystalLevelUp_blue: ['蓝色水晶', 'Rare'],
    UIWingCrystalLevelUp_purple: ['紫色及以下水晶', 'Up to epic'],
    UIWingCrystalLevelUp_yellow: ['黄色及以下水晶', 'Up to legendary'],
    UIWingCrystalLevelUp_all: ['全选', 'All'],
    UIWingCrystalLevelUp_feed: ['升级', 'Upgrade'],
    UIWingCrystalLevelUp_nothing: ['没有同类型的其他水晶', 'You have no other crystals of this size'],
    UIWingCrystalLevelUp_full: ['已满级', 'Max Level'],
    UIWingCrystalLevelUp_most: ['选择数量达到上限', 'You can’t choose any more'],
    UIWingCrystalLevelUp_enough: ['不能继续选择，已达到满级经验', 'That’s enough for its max level'],
    UIWingCrystalLevelUp_none: ['没有可用于消耗的水晶', 'No crystals to use here'],
    UIWingCrystalLevelUp_precious: [
      '这是一颗橙色或更高品质的水晶，确定要消耗它吗？',
      'This crystal is mythic or better. Use it up anyway?',
    ],

    UIWingCrystalShopNew_title: ['水晶宝匣', 'Crystal Box'],
    UIWingCrystalShopNew_one: ['抽一次', 'Draw 1'],
    UIWingCrystalShopNew_ten: ['抽十次', 'Draw 10'],
    UIWingCrystalShopNew_left: ['今日剩余：{0}次', '{0} left today'],
    UIWingCrystalShopNew_certain: [
      '再抽{0}次，必出橙色品质大型水晶',
      'Guaranteed large mythic crystal within {0} draws',
    ],
    UIWingCrystalShopNew_random: ['抽取一次随机品质类型水晶', 'on a crystal of any size and quality?'],
    UIWingCrystalShopNew_bagFull: ['水晶储存容量达到上限', 'You can’t hold any more crystals'],
    UIWingCrystalShopNew_noneLeft: ['购买次数达到上限', 'No draws left today'],

    UIWingGetCrystalRan_title: ['宝匣说明', 'In the Box'],
    UIWingGetCrystalRan_types: ['水晶类型', 'Sizes'],
    UIWingGetCrystalRan_qualities: ['水晶品质', 'Qualities'],
    UIWingGetCrystalRan_certain: [
      '每抽{0}次，必出一颗橙色品质大型水晶。',
      'At least one in every {0} draws is a large mythic crystal.',
    ],
  }),

  table('Help', [
    {
      id: 221,
      interface: '水晶',
      name: ['镶嵌水晶', 'Crystals for Your Wings'],
      desc: [
        '翅膀突破到更高阶时，会开启更多插槽。每个插槽只能镶嵌对应类型的水晶。\n小型和中型水晶提升属性，大型水晶带来技能。同种大型水晶只能镶嵌一颗。',
        'Each new stage of your wings unlocks more sockets. Each socket takes one size of crystal.\nSmall and medium crystals make you stronger, and large ones give you a skill. You can only use one large crystal of each kind.',
      ],
    },
    {
      id: 222,
      interface: '水晶',
      name: ['水晶升级', 'Upgrading Crystals'],
      desc: [
        '消耗同类型的水晶可以提升等级。锁定或已镶嵌的水晶不会被消耗。',
        'Use up spare crystals to upgrade another one of the same size. Crystals that are locked or in use are safe.',
      ],
    },
    {
      id: 223,
      interface: '水晶',
      name: ['获取水晶', 'Getting Crystals'],
      desc: [
        '用水晶币或钻石开启水晶宝匣，随机获得水晶。',
        'Spend crystal coins or diamonds to open the Crystal Box. You never know what’s inside.',
      ],
    },
  ]),

  errors({
    WING_CRYSTAL_TWICE: ['同种大型水晶只能镶嵌一颗', 'You can only use one large crystal of each kind'],
    WING_CRYSTAL_IN_USE: ['锁定或已镶嵌的水晶无法消耗', 'Crystals that are locked or in use are safe'],
    WING_CRYSTAL_MAX_LEVEL: ['该水晶已满级', 'This crystal is at max level'],
  }),

  // The columns of these texts have no other languages.
  texts(
    Object.fromEntries(
      HEARTS.flatMap(({ skill, numbers }, index): [string, Text][] => [
        [`CystalSkill_desc_${index + 1}`, skill],
        ...numbers.map(({ word }, place): [string, Text] => [`CystalSkill_keyWord${place + 1}_${index + 1}`, word]),
      ]),
    ),
  ),
];
