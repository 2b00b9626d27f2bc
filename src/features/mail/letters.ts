import { EMValueItemId } from '../../items/enums';
import type { Items } from '../../items/items.server';

/** Simplified Chinese, English, Traditional Chinese. Whoever reads a language that is missing gets the first. */
type Texts = string | readonly [chinese: string, english?: string, traditional?: string];

export interface Letter {
  title: Texts;
  content: Texts;
  attachments?: Items;
  /** How long it stays in the box: a month when left out. */
  days?: number;
}

/** What a new player finds in his box. */
export const firstLetters: readonly Letter[] = [
  {
    title: ['村长的问候', 'A note from the mayor', '村長的問候'],
    content: [
      '亲爱的冒险者：\n\n听说你踏上了冒险之路，全村人都在为你高兴。路上累了，就回来坐坐，炉子上永远有一锅热汤。\n\n一路平安。',
      'Dear adventurer,\n\nWe hear you’ve set out on an adventure, and the whole village is cheering! Whenever you need a rest, come and sit with us. There’s always soup on the stove.\n\nSafe travels!',
      '親愛的冒險者：\n\n聽說你踏上了冒險之路，全村人都在為你高興。路上累了，就回來坐坐，爐子上永遠有一鍋熱湯。\n\n一路平安。',
    ],
  },
  {
    title: ['铁匠铺的见面礼', 'A gift from the smithy', '鐵匠鋪的見面禮'],
    content: [
      '新来的朋友：\n\n炉火正旺，随时欢迎。先拿着这些，换一身像样的装备吧！',
      'Hello, new friend!\n\nThe fire is hot and the door is open. Take these and get yourself some decent gear!',
      '新來的朋友：\n\n爐火正旺，隨時歡迎。先拿著這些，換一身像樣的裝備吧！',
    ],
    attachments: [
      [EMValueItemId.Gold, 500],
      [EMValueItemId.Box, 20],
    ],
  },
  {
    title: ['冒险者公会的行囊', 'Your pack from the guild hall', '冒險者公會的行囊'],
    content: [
      '每位登记在册的冒险者都会得到一只行囊。请清点其中的物品，遗失不补。',
      'Every new adventurer gets a pack like this, just once. Have a look inside!',
      '每位登記在冊的冒險者都會得到一隻行囊。請清點其中的物品，遺失不補。',
    ],
    attachments: [
      [EMValueItemId.Diamond, 50],
      [EMValueItemId.Gold, 300],
      [EMValueItemId.Ticket, 5],
      [EMValueItemId.Box, 10],
      [EMValueItemId.BoostTicket, 3],
    ],
    days: 60,
  },
];

/** Comes while he plays. */
export const lateLetter: Letter = {
  title: ['来自远方的明信片', 'A postcard from afar', '來自遠方的明信片'],
  content: [
    '海边的日落真美。给你寄了点小东西，就当我们一起看过了。\n\n——一位老朋友',
    'The sunsets by the sea are lovely. I wish you could see them! Here’s a little something for you.\n\nAn old friend',
    '海邊的日落真美。給你寄了點小東西，就當我們一起看過了。\n\n——一位老朋友',
  ],
  attachments: [[EMValueItemId.Diamond, 20]],
  days: 7,
};

/** For two minutes. */
export const fleetingLetter: Letter = {
  title: ['会融化的信', 'A letter that melts', '會融化的信'],
  content: [
    '这封信写在冰上，两分钟后就会化掉。快把里面的东西拿走！',
    'This letter is written on ice and will melt in two minutes. Quick, take what’s inside!',
    '這封信寫在冰上，兩分鐘後就會化掉。快把裡面的東西拿走！',
  ],
  attachments: [[EMValueItemId.Gold, 200]],
  days: 2 / (24 * 60),
};
