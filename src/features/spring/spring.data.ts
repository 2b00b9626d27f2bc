import { type ItemCount, table, texts } from '../../app/data';
import { EMValueItemId as Value } from '../../items/enums';
import { packShop } from '../shops/packShop';
import { EMSpringKey } from './EMSpringKey';

const REWARDS = 1330;
const PACKS = 1331;

const prize = (quality: number, item: ItemCount, weight: number, limit?: number) => ({ quality, item, weight, limit });

const openBoxes = (id: number, boxes: number, kettles: number) => ({
  id,
  activity: EMSpringKey.springTasks,
  counts: 'openBox' as const,
  request: boxes,
  desc: [`开启宝箱 ${boxes} 次`, `Open ${boxes} chests`] as [string, string],
  rewards: [[Value.PlantKettle, kettles]] as ItemCount[],
  group: 1,
});

const levelUps = (id: number, levels: number, kettles: number) => ({
  id,
  activity: EMSpringKey.springTasks,
  counts: 'levelUp' as const,
  request: levels,
  desc: [`升级 ${levels} 次`, `Gain ${levels} level${levels > 1 ? 's' : ''}`] as [string, string],
  rewards: [[Value.PlantKettle, kettles]] as ItemCount[],
  group: 2,
});

const reward = (metres: number, ...items: ItemCount[]) => ({
  name: [`${metres}米`, `${metres} m`] as const,
  items,
  check: [Value.SpringPlantValItemId, metres] as ItemCount,
});

export default [
  texts({
    spring_title: ['春日庆典', 'Spring Festival'],
    spring_desc: ['*浇水后会获得道具奖励', '*Each watering brings a present'],
    spring_levelup_title: ['成长奖励', 'Growth Rewards'],
    spring_growth: ['成长奖励', 'Growth'],
    spring_tasks: ['任务', 'Tasks'],
    spring_packages: ['礼包', 'Packs'],
    spring_prizes: ['奖励预览', 'Prizes'],
    spring_waterOne: ['浇水一次', 'Water Once'],
    spring_waterTen: ['浇水十次', 'Water Ten Times'],
    spring_height: ['{0}米', '{0} m'],
    spring_next: ['再长{0}米有奖励', '{0} m to the next reward'],
    spring_grown: ['参天大树！', 'Fully grown!'],
    spring_say1: ['我有点口渴……', 'I’m a little thirsty…'],
    spring_say2: ['今天的阳光真暖和！', 'What lovely sunshine!'],
    spring_say3: ['树上好像有礼物！', 'Presents in the tree!'],
  }),

  table('ActivityWheelConfig', [
    {
      id: EMSpringKey.springWheel,
      cost: [Value.PlantKettle, 1],
      // By quality 80, 18 and 2 of 100, as the settings tell the players.
      items: [
        prize(4, [Value.Box, 5], 25),
        prize(4, [Value.Gold, 1000], 20),
        prize(4, [Value.BoostTicket, 2], 20),
        prize(4, [Value.Ticket, 1], 15),
        prize(6, [Value.Diamond, 30], 8),
        prize(6, [Value.BoxLevelStone, 5], 5),
        prize(6, [Value.PetTicket, 1], 5),
        prize(7, [Value.Diamond, 300], 1, 5),
        prize(7, [Value.PetTicket, 10], 1, 3),
      ],
    },
  ]),

  // Two chains.
  table('ActivityTasks', [
    openBoxes(7301, 5, 3),
    openBoxes(7302, 20, 5),
    openBoxes(7303, 50, 8),
    openBoxes(7304, 100, 12),
    openBoxes(7305, 200, 16),
    openBoxes(7306, 400, 24),
    levelUps(7307, 1, 5),
    levelUps(7308, 2, 8),
    levelUps(7309, 4, 12),
  ]),

  table('ActivityShopConfig', [
    { id: EMSpringKey.springLevelUp, shopId: REWARDS },
    { id: EMSpringKey.springCashShop, shopId: PACKS },
  ]),

  ...packShop(REWARDS, ['成长奖励', 'Growth Rewards'], 100 * REWARDS, [
    reward(5, [Value.Box, 20], [Value.Gold, 2000]),
    reward(15, [Value.BoostTicket, 10], [Value.Box, 30]),
    reward(25, [Value.Diamond, 100], [Value.Ticket, 5]),
    reward(50, [Value.Diamond, 200], [Value.BoxLevelStone, 15]),
    reward(75, [Value.PetTicket, 5], [Value.WingTicket, 30]),
    reward(100, [Value.Diamond, 500], [Value.PetTicket, 10], [Value.MythicTicket, 10]),
  ]),

  ...packShop(PACKS, ['春日礼包', 'Spring Packs'], 100 * PACKS, [
    { name: ['每日晨露', 'Morning Dew'], items: [[Value.PlantKettle, 2]], limitReset: 'day' },
    {
      name: ['嫩芽礼包', 'Sprout Pack'],
      yuan: 6,
      items: [
        [Value.PlantKettle, 12],
        [Value.Box, 20],
      ],
      limit: 5,
    },
    {
      name: ['花开礼包', 'Blossom Pack'],
      yuan: 30,
      items: [
        [Value.PlantKettle, 60],
        [Value.Diamond, 300],
      ],
      limit: 2,
    },
  ]),
];
