import type { Text } from '../../app/data';
import { EMPetBattleLocation, EMPetType } from '../../generated/records';
import { PetId } from './PetId';

const { Nature, Element, Ghost, Human } = EMPetType;
const { Offensive, Defensive, BalancedType } = EMPetBattleLocation;

/** A kind of pet as it is written down: the game data and the art are made of this. */
export interface PetKind {
  id: number;
  type: EMPetType;
  /** 1 to 7 */
  quality: number;
  /** Names its pictures and its skeleton. */
  look: string;
  name: Text;
  location: EMPetBattleLocation;
  story: Text;
}

type Written = [look: string, location: EMPetBattleLocation, name: Text, story: Text];

/** The kinds of each type, from white to red. */
const FAMILIES: Record<EMPetType, Written[]> = {
  [Nature]: [
    [
      'chick',
      BalancedType,
      ['小黄鸡', 'Chick'],
      [
        '刚破壳就跟着你走了三里地。它坚信你是它的妈妈，谁劝都没用。',
        'It followed you for three miles straight out of the egg. You are its mother now, whatever anybody says.',
      ],
    ],
    [
      'hedgehog',
      Defensive,
      ['小刺猬', 'Hedgehog'],
      [
        '窝里总留着一颗苹果，从来不吃，说是留给朋友的。',
        'There is always an apple in its nest. It never eats it: the apple is for a friend.',
      ],
    ],
    [
      'rabbit',
      Offensive,
      ['白玉兔', 'Jade Rabbit'],
      [
        '跑起来像一阵风，停下来就打瞌睡。它说这叫节奏。',
        'It runs like the wind and sleeps like a stone. It calls that rhythm.',
      ],
    ],
    [
      'otter',
      BalancedType,
      ['小水獭', 'Otter'],
      [
        '睡觉也要牵着伙伴的手，生怕被水冲走。',
        'It holds a friend by the hand even when it sleeps, so that no river can take it away.',
      ],
    ],
    [
      'deer',
      Offensive,
      ['林间灵鹿', 'Forest Stag'],
      [
        '它走过的地方第二天会开花。园丁们常常偷偷给它指路。',
        'Flowers open where it has walked. Gardeners have been seen showing it the way.',
      ],
    ],
    [
      'mammoth',
      Defensive,
      ['远古猛犸', 'Ancient Mammoth'],
      [
        '记得一万年前的每一场雪，也记得是谁没还它那捆草。',
        'It remembers every snowfall of ten thousand years, and who still owes it a bundle of hay.',
      ],
    ],
    [
      'peacock',
      Offensive,
      ['百羽孔雀', 'Peacock King'],
      [
        '开屏的时候，森林里所有的花都假装没看见。',
        'When it fans its tail, all the flowers of the forest pretend to look elsewhere.',
      ],
    ],
  ],
  [Element]: [
    [
      'snail',
      Defensive,
      ['露珠蜗牛', 'Dew Snail'],
      [
        '壳里装着今天的第一滴露水。走得慢，是怕洒了。',
        'Its shell holds the first dewdrop of the day. It walks slowly so as not to spill it.',
      ],
    ],
    [
      'lizard',
      Offensive,
      ['火蜥蜴', 'Salamander'],
      [
        '冬天最受欢迎的室友，只是别让它靠近窗帘。',
        'The best of housemates in winter. Just keep it away from the curtains.',
      ],
    ],
    [
      'penguin',
      BalancedType,
      ['霜企鹅', 'Frost Penguin'],
      [
        '摇摇摆摆走过的地面都会结冰，然后它自己先滑一跤。',
        'The ground freezes wherever it waddles. It is always the first to slip.',
      ],
    ],
    [
      'dragon',
      Offensive,
      ['小青龙', 'Little Dragon'],
      [
        '离学会喷火只差一个喷嚏，大家都很紧张。',
        'It is one sneeze away from breathing fire. Everybody is a little nervous.',
      ],
    ],
    [
      'ram',
      Defensive,
      ['雷云羊', 'Thunder Ram'],
      [
        '羊毛里住着一小朵雷雨云。剪毛师傅已经请假三年了。',
        'A small storm cloud lives in its wool. The shearer has been on leave for three years.',
      ],
    ],
    [
      'whale',
      BalancedType,
      ['潮汐鲸', 'Tide Whale'],
      [
        '它一呼气是涨潮，一吸气是退潮。渔夫们靠它的鼾声看时间。',
        'It breathes out and the tide comes in. Fishermen tell the time by its snoring.',
      ],
    ],
    [
      'phoenix',
      Offensive,
      ['不灭凤凰', 'Phoenix'],
      [
        '每次重生都会忘记自己几岁，所以天天过生日。',
        'It forgets its age each time it is reborn, so every day is its birthday.',
      ],
    ],
  ],
  [Ghost]: [
    [
      'ghost',
      Offensive,
      ['小幽灵', 'Little Ghost'],
      [
        '最喜欢躲在门后吓人，可每次都先被自己的影子吓到。',
        'It loves to wait behind doors and jump out. Its own shadow usually gets it first.',
      ],
    ],
    [
      'pumpkin',
      Defensive,
      ['南瓜头', 'Pumpkin Head'],
      [
        '肚子里点着一支永远烧不完的蜡烛，夜里看书全靠它。',
        'The candle inside never burns down. It is the best company for reading at night.',
      ],
    ],
    [
      'owl',
      Offensive,
      ['夜枭', 'Night Owl'],
      [
        '知道所有的秘密，只在凌晨三点愿意说。',
        'It knows every secret there is, and will only talk at three in the morning.',
      ],
    ],
    [
      'bat',
      BalancedType,
      ['影蝠', 'Shadow Bat'],
      [
        '倒挂着看世界，觉得是大家都站反了。',
        'It sees the world upside down and thinks that everyone else is standing wrong.',
      ],
    ],
    [
      'cat',
      Offensive,
      ['幽冥猫', 'Spirit Cat'],
      ['有九条命，每条命都记得晚饭是几点。', 'It has nine lives, and remembers dinner time in all of them.'],
    ],
    [
      'void',
      BalancedType,
      ['虚空小怪', 'Void Imp'],
      ['来自另一个维度，为了这里的甜甜圈留了下来。', 'It came from another dimension and stayed for the doughnuts.'],
    ],
    [
      'ogre',
      Defensive,
      ['赤面鬼王', 'Ogre King'],
      ['长得凶是祖传的，私下里在学织毛衣。', 'The scowl runs in the family. In private it is learning to knit.'],
    ],
  ],
  [Human]: [
    [
      'doll',
      Defensive,
      ['套娃妹妹', 'Nesting Doll'],
      [
        '她说肚子里还有七个姐妹，轮流出来上班。',
        'She says that there are seven sisters inside. They take turns at work.',
      ],
    ],
    [
      'teddy',
      BalancedType,
      ['布偶熊', 'Teddy Bear'],
      ['抱过的孩子都不再怕黑。它的工钱是拥抱。', 'No child that has held it fears the dark. It is paid in hugs.'],
    ],
    [
      'snowman',
      Defensive,
      ['雪人先生', 'Mister Snow'],
      ['夏天也不肯摘围巾，说是怕着凉。', 'He keeps his scarf on all summer. One could catch a cold.'],
    ],
    [
      'robot',
      Offensive,
      ['发条卫士', 'Clockwork Guard'],
      ['每天早上给自己上发条，偶尔会上过头。', 'It winds itself up every morning, and sometimes a little too far.'],
    ],
    [
      'genie',
      BalancedType,
      ['灯神', 'Lamp Genie'],
      ['三个愿望早就用完了，现在提供的是建议。', 'The three wishes are long gone. These days he gives advice.'],
    ],
    [
      'mage',
      Offensive,
      ['星辰法师', 'Star Mage'],
      [
        '能叫出每颗星星的名字，却总找不到自己的眼镜。',
        'She calls every star by its name, and can never find her glasses.',
      ],
    ],
    [
      'fairy',
      BalancedType,
      ['晨光仙子', 'Dawn Fairy'],
      [
        '每天由她把太阳叫醒。太阳有起床气，她有魔法棒。',
        'She wakes the sun each day. The sun is grumpy, but she has the wand.',
      ],
    ],
  ],
};

/** The 28 kinds that can be merged. */
export const FIGHTERS: PetKind[] = Object.entries(FAMILIES).flatMap(([key, family]) =>
  family.map(([look, location, name, story], index) => {
    const type: EMPetType = Number(key);
    return { id: 90_000_000 + 100_000 * type + index + 1, type, quality: index + 1, look, name, location, story };
  }),
);

/** Those that are used up to make another one stronger, and the experience that they give. */
export const HELPERS: (PetKind & { exp: number })[] = [
  {
    id: PetId.Ladybird,
    type: Nature,
    quality: 2,
    look: 'ladybird',
    name: ['幸运瓢虫', 'Lucky Ladybird'],
    location: BalancedType,
    exp: 300,
    story: [
      '把攒下的好运分给伙伴，伙伴就长大一点点。',
      'It shares the luck it has saved up, and its friends grow a little.',
    ],
  },
  {
    id: PetId.HoneyBee,
    type: Nature,
    quality: 4,
    look: 'honeybee',
    name: ['采蜜蜂', 'Honey Bee'],
    location: BalancedType,
    exp: 1500,
    story: [
      '一勺蜂蜜顶十天苦练，这是它的独家配方。',
      'A spoonful of its honey is worth ten days of training. The recipe is secret.',
    ],
  },
];

/** Turns another pet into one of the same quality, and gives it experience. */
export const MYSTERY: PetKind & { exp: number } = {
  id: PetId.Mystery,
  type: Ghost,
  quality: 3,
  look: 'mystery',
  name: ['神秘蛋仔', 'Mystery Chick'],
  location: BalancedType,
  exp: 500,
  story: [
    '还没决定长大后要变成谁，所以想先替别人试试。',
    'It hasn’t decided who to be when it grows up, so it tries things out on others.',
  ],
};

export const ALL_KINDS: PetKind[] = [...FIGHTERS, ...HELPERS, MYSTERY];
