import { errors, numbered, table, texts } from '../app/data';

declare global {
  interface GameTables {
    /** The player's levels. */
    RoleLevel: {
      id: number;
      /** Experience from this level to the next. */
      exp: number;
      /** What offers that grow with the player call one portion of gold. */
      levelGold: number;
      /** The chapter that must be cleared before a player of this level gains experience; 0: none. */
      requestChapter: number;
    };
    /** What players read when the server refuses a request. */
    ErrorCodeString: {
      /** The server's error code. */
      id: string;
      cn: string;
    };
  }
}

const TOP_LEVEL = 200;

export default [
  table(
    'RoleLevel',
    numbered(1, TOP_LEVEL, (level) => ({
      id: level,
      exp: 20 + 10 * level + 2 * level ** 2,
      levelGold: 100 + 20 * level,
      requestChapter: level % 10 === 0 ? level / 10 : 0,
    })),
  ),

  texts({ playerServer: ['{0}服', 'Server {0}'] }),

  errors({
    SERVER_ERROR: ['服务器开小差了，请稍后再试', 'Something went wrong. Please try again in a moment.'],
    UNKNOWN_REQUEST: ['该功能暂未开放', 'This isn’t open yet'],
    UNKNOWN_ENTITY: ['目标已经不在了', 'It’s no longer there'],
    NOT_LOGGED_IN: ['请先登录', 'Please log in first'],
    TOKEN_INVALID: ['登录已过期，请重新登录', 'Your login has expired. Please log in again.'],

    // What the rules of many features have in common.
    ITEM_NOT_ENOUGH: ['所需物品不足', 'You don’t have enough for this'],
    TIMES_USED_UP: ['今日次数已用完', 'No tries left today'],
    ALREADY_RECEIVED: ['奖励已经领取过了', 'You have already claimed this'],
    NOT_READY: ['条件尚未达成', 'You can’t do this yet'],
    NOT_UNLOCKED: ['尚未解锁', 'This is still locked'],
    LEVEL_NOT_ENOUGH: ['等级不足', 'Your level is too low'],
    BAG_FULL: ['背包已满', 'Your bag is full'],
    NAME_TAKEN: ['这个名字已经有人用了', 'This name is taken'],
    NAME_INVALID: ['这个名字不能使用', 'You can’t use this name'],
    TOO_OFTEN: ['操作太频繁，请稍后再试', 'Not so fast. Please try again in a moment.'],

    AIDE_GIFT_EXPIRED: ['这份礼物已经过期了', 'This gift has expired'],
    AIDE_GIFT_NOT_EXISTS: ['这份礼物不存在', 'This gift doesn’t exist'],
    AIDE_GIFT_ALREADY_GOT: ['这份礼物已经被领取了', 'Someone has already taken this gift'],
    AIDE_EVENT_HELP_FAIL_NEED_CNT: ['这次调查已经不需要帮忙了', 'They don’t need any more help'],
    AIDE_EVENT_HELP_FAIL_DAILY_CNT: ['今天的帮忙次数已用完', 'You can’t help any more today'],
  }),
];
