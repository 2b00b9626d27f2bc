import { errors, type Text, table, texts, type WrittenRow } from '../../../app/data';
import { EMTaskType } from '../../../generated/records';
import { EMValueItemId as Value } from '../../../items/enums';
import { FISH_KINDS } from '../kinds';

declare global {
  interface GameTables {
    /** What fish orders ask for, and what they bring. */
    FishOrderTask: {
      id: number;
      name: string;
      /** {0}: how many, {1}: of what. */
      desc: string;
      /** From 1; from 4 on nobody gives one back without being asked twice. */
      star: number;
      /** {@link EMTaskType}, and what it names. */
      taskType: number;
      needValue: number;
      needCount: number;
      /** Item ids, and how many of each. */
      awardType: number[];
      awardCount: number[];
    };
  }
}

const { FishingCustom, FishingLength, FishingQuality, FishingType } = EMTaskType;
const BY_KIND: Text = ['提交{0}条{1}', 'Deliver {0} {1}'];
const BY_LENGTH: Text = ['钓到{0}条{1}厘米以上的鱼', 'Catch {0} fish of {1} cm or more'];
const BY_QUALITY: Text = ['钓到{0}条{1}以上的鱼', 'Catch {0} {1}+ fish'];

/** Fish of the first ground, which every player can catch. */
const pond = FISH_KINDS.filter(({ grounds, type }) => grounds.includes(1) && type < 5);
const kind = (quality: number, index = 0) =>
  pond.filter((fish) => fish.quality === quality).at(index)?.id ?? pond[0].id;

type Order = [name: Text, desc: Text, taskType: EMTaskType, needValue: number, needCount: number, star: number];

const ORDERS: Order[] = [
  [['渔家小炒', 'Fried Small Fry'], BY_KIND, FishingType, 1, 2, 1],
  [['猫咪的午餐', 'The Cat’s Lunch'], BY_KIND, FishingType, 1, 3, 2],
  [['清晨鱼市', 'Morning Market'], BY_KIND, FishingType, 2, 1, 2],
  [['村宴主菜', 'Village Feast'], BY_KIND, FishingType, 2, 2, 3],
  [['老渔夫的心愿', 'Old Fisher’s Wish'], BY_KIND, FishingCustom, kind(1), 1, 1],
  [['画家的模特', 'Painter’s Model'], BY_KIND, FishingCustom, kind(2), 1, 3],
  [['量一量', 'Measure Up'], BY_LENGTH, FishingLength, 20, 2, 2],
  [['大鱼照片', 'Big Fish Photo'], BY_LENGTH, FishingLength, 40, 1, 4],
  [['好彩头', 'A Bit of Luck'], BY_QUALITY, FishingQuality, 2, 2, 3],
  [['收藏家来信', 'Collector’s Wish'], BY_QUALITY, FishingQuality, 3, 1, 5],
];

export default [
  table(
    'FishOrderTask',
    ORDERS.map(
      ([name, desc, taskType, needValue, needCount, star], index): WrittenRow<'FishOrderTask'> => ({
        id: index + 1,
        name,
        desc,
        star,
        taskType,
        needValue,
        needCount,
        awardType: [Value.Silver, Value.Pearl, ...(star > 3 ? [Value.FishOrderResetCoin] : [])],
        awardCount: [60 * star, 2 + 3 * star, ...(star > 3 ? [1] : [])],
      }),
    ),
  ),

  texts({
    UIFishMain_daily_order: ['每日订单', 'Daily Orders'],
    UIFishOrder_refresh: ['{0}后自动刷新订单', 'New orders in {0}'],
    UIFishOrder_reset: ['订单重置', 'Replace All'],
    UIFishOrder_none: ['今日没有订单', 'No orders today'],
    isXiaoHao: ['是否消耗', 'Do you want to spend'],
    UIFishOrder_tips_refresh: ['刷新订单', 'to replace it'],
    UIFishOrderItem_refresh_tips: [
      '这是一张高星订单，确定要更换吗？',
      'This order has a lot of stars. Replace it anyway?',
    ],
    haveNoCompletedOrder: ['还有未完成的订单', 'You still have orders to fill'],
    haveNoGetOrder: ['还有未领取的奖励', 'Claim your reward first'],
  }),

  errors({ FISH_ORDERS_OPEN: ['还有未完成的订单', 'You still have orders to fill'] }),
];
