import { make } from '../../../server';
import type { Text } from '../../app/data';
import { GDTurntableTile, EMTurntableTileType as Type } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { toAwards } from '../../items/items.server';

type Reward = readonly [itemId: number, count: number];

interface Written {
  type: Type;
  icon: string;
  name: Text;
  desc: Text;
  rewards?: readonly Reward[];
  /** What a `Multiple` tile raises another one to. */
  target?: number;
}

const NAMES = new Map<number, readonly [icon: string, chinese: string, english: string]>([
  [Value.Gold, ['icon_gold', '金币', 'Gold']],
  [Value.Diamond, ['icon_diamond', '钻石', 'Diamonds']],
  [Value.Box, ['icon_chest', '宝箱', 'Chests']],
  [Value.BoostTicket, ['item_boostTicket', '加速券', 'Boost tickets']],
  [Value.WingTicket, ['item_feather', '羽翼之羽', 'Wing feathers']],
  [Value.Ticket, ['icon_ticket', '挑战券', 'Arena tickets']],
  [Value.TurntableBossCoin, ['item_expeditionCoin', '探险币', 'Expedition coins']],
]);

function pays(itemId: number, count: number, type: Type = Type.Item): Written {
  const [icon, chinese, english] = NAMES.get(itemId)!;
  const desc: Text = [`停在这里可获得${chinese}。`, `Stop here for ${english.toLowerCase()}.`];
  return { type, icon, name: [chinese, english], desc, rewards: [[itemId, count]] };
}

const START: Written = {
  type: Type.None,
  icon: 'turntable_start',
  name: ['起点', 'Start'],
  desc: ['走完一圈回到这里，可获得一圈奖励。', 'You get an extra reward for every lap.'],
};
const FREE: Written = {
  type: Type.Free,
  icon: 'turntable_free',
  name: ['好运骰子', 'Lucky Dice'],
  desc: ['停在这里可获得一次免费次数。', 'Stop here for a free roll.'],
};

const surprise = (...rewards: Reward[]): Written => ({
  type: Type.Random,
  icon: 'turntable_surprise',
  name: ['神秘宝藏', 'Surprise'],
  desc: ['停在这里可获得一份意想不到的奖励。', 'Stop here and see what you get.'],
  rewards,
});

const doubling = (target: number): Written => ({
  type: Type.Multiple,
  icon: `turntable_times${target}`,
  name: [`${target}倍祝福`, `Blessing ×${target}`],
  desc: [
    `使另一格的奖励变为${target}倍，直到你走到那里。`,
    `Multiplies the reward on another tile by ${target} until you land on it.`,
  ],
  target,
});

/** Clockwise from the start, as many on both boards. */
const TILES = [
  START,
  pays(Value.Gold, 80),
  pays(Value.BoostTicket, 1),
  pays(Value.Gold, 120),
  doubling(2),
  surprise([Value.Diamond, 10], [Value.Gold, 300], [Value.Box, 3], [Value.WingTicket, 2]),
  pays(Value.Box, 1),
  pays(Value.Gold, 100),
  FREE,
  pays(Value.WingTicket, 1),
  pays(Value.Diamond, 5),
  pays(Value.Gold, 150),
  pays(Value.Box, 2),
  doubling(3),
  pays(Value.Gold, 100),
  surprise([Value.Diamond, 20], [Value.Gold, 500], [Value.Ticket, 2], [Value.BoostTicket, 3]),
  pays(Value.Ticket, 1),
  pays(Value.Gold, 200),
  FREE,
  pays(Value.BoostTicket, 2),
];

const coins = (count: number) => pays(Value.TurntableBossCoin, count, Type.Boss);

const BOSS_TILES = [
  START,
  ...[4, 6, 5, 8].map(coins),
  surprise([Value.TurntableBossCoin, 5], [Value.TurntableBossCoin, 15], [Value.TurntableBossCoin, 25]),
  ...[5, 7].map(coins),
  FREE,
  ...[6, 10].map(coins),
  ...[5, 8, 6, 9].map(coins),
  surprise([Value.TurntableBossCoin, 8], [Value.TurntableBossCoin, 20], [Value.TurntableBossCoin, 30]),
  ...[7, 5].map(coins),
  FREE,
  coins(12),
];

export const LAP_REWARD: readonly Reward[] = [
  [Value.Gold, 300],
  [Value.Diamond, 5],
];

const layOut = (tiles: readonly Written[]) =>
  new Map(
    tiles.map(({ type, icon, name, desc, rewards = [], target = 0 }, position) => [
      position,
      make(GDTurntableTile, {
        position,
        icon,
        type,
        bg: `turntable_tile${type}`,
        name: name[0],
        name_c: name[1],
        desc: desc[0],
        desc_c: desc[1],
        multiple: 1,
        targetMultiple: target,
        itemRewards: toAwards(rewards),
      }),
    ]),
  );

export const makeBoard = () => layOut(TILES);
export const makeBossBoard = () => layOut(BOSS_TILES);
