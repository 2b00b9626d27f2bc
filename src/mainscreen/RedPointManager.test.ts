import { expect, test } from 'vitest';
import type { GameApplication } from '../game/GameApplication';
import { GDChapterInfo, GDPlayer } from '../generated/records';
import { EMItemType, EMSpecialItemType, EMValueItemId } from '../items/enums';
import { RedPointManager } from './RedPointManager';

const VIDEO = 50100000;
const DAY = 86_400_000;
const NOW = 100 * DAY;

/** Everything is unlocked and nothing there; a case adds what its flag looks at. */
function world() {
  const player = new GDPlayer();
  const held = new Map<number, number>();
  const entities = new Map<string, object>();
  const box = { boxLevel: 1, boxUpgrading: false, boxUpgradeOrder: 0 };
  const aquarium = { fishBoxLevel: 1, fishBoxUpgrading: false, fishBoxUpgradeUpgradeOrder: 0 };
  const fish = { grounds: 1, groundsSeen: '', order: 0, slot: 0, atlas: 0, isShopFree: false };
  const guild = { isMember: true, post: 100, chatPanel: null as object | null };
  const wing = { state: 1 };
  const goods = { shop: 6, soldOut: false, price: new Map([[VIDEO, 1]]) };
  const locked = new Set<number>();
  const game = {
    rootModel: { player, IsEnough: (id: number, count: number) => (held.get(id) ?? 0) >= count },
    tesselManager: { getEntity: (address: string) => entities.get(address) ?? null },
    functionManager: { IsOpen: (type: number) => !locked.has(type) },
    playerManager: box,
    localStorageManager: { readServerData: () => fish.groundsSeen },
    timerManager: {
      timestamps: { second: NOW },
      isSameDayByPoint: (a: number, b: number) => Math.floor(a / DAY) === Math.floor(b / DAY),
    },
    staticConfig: {
      SettingConfig: { MythicFreeCount: 3, addTurntableTimeLimit: 5, addTurntableLimitRefreshTime: '0 0 0' },
      getChapterConfigById: (id: number) => ({ contain: [1, 2, 3], rewardType: id === 1 ? [EMValueItemId.Box] : [] }),
      getItemConfigById: (id: number) =>
        id === VIDEO ? { type: EMItemType.Special, subtype: EMSpecialItemType.Ad } : undefined,
      ChestConfigList: [1, 2, 3],
      getChestConfigById: () => ({ orderGoldCost: [100, 0], orderStoneCost: [0, 7] }),
      FishBoxConfigList: [1, 2, 3],
      getFishBoxConfigById: () => ({ orderSilverCost: [40, 50] }),
      FishAtlasConfigList: [{ id: 1 }, { id: 2 }],
    },
    wingDataManager: {
      getLevelUpState: (material: { id: number }, button: { id: number; num: number }) => {
        if (wing.state === 0) return 0;
        material.id = EMValueItemId.WingTicket;
        Object.assign(button, { id: EMValueItemId.Gold, num: 500 });
        return wing.state;
      },
    },
    shopManager: {
      getShoopGoods: (shop: number) => (shop === goods.shop ? [{ info: { price: goods.price } }] : []),
      isSellOut: () => goods.soldOut,
      getShopGoodsPrice: (price: Map<number, number>) => (price.size > 0 ? { costId: [...price.keys()][0] } : null),
    },
    guildManager: {
      isHaveUnion: () => guild.isMember,
      getMyPost: () => guild.post,
      getMyGuildInfo: () => ({ joinRequests: new Map([[1, 'request']]), chatSession: 'chat' }),
      get UIGuildChat() {
        return guild.chatPanel;
      },
    },
    fishManager: {
      orderTaskRed: (order: number) => order === fish.order,
      fishAtlasItemRed: (id: number) => id === fish.atlas,
      fishShopRed: () => fish.isShopFree,
      equipCanBreak: (slot: number) => slot === fish.slot,
      getGDFishSceneDataList: () => Array(fish.grounds).fill({}),
      getFishBoxData: () => aquarium,
    },
  };
  entities.set('chat', { messages: new Map([[1, 'message']]) });
  player.fishOrders.set(3, 'order');
  player.fishEquips.set(4, 'rod');
  const flags = new RedPointManager(game as unknown as GameApplication);
  return { player, held, entities, box, aquarium, fish, guild, wing, goods, locked, flags };
}

type World = ReturnType<typeof world>;
type Flag = Exclude<keyof RedPointManager, `last${string}`>;

const mail = (mail: object) => (w: World) => {
  w.player.mailBox = 'mails';
  w.entities.set('mails', {
    mails: new Map([
      ['1', 'late'],
      ['2', 'mail'],
    ]),
  });
  w.entities.set('mail', { read: false, attachments: new Map(), attachmentGot: false, ...mail });
};
const hold =
  (...items: [id: number, count: number][]) =>
  (w: World) => {
    for (const [id, count] of items) w.held.set(id, count);
  };
const chapter =
  (defeatedMonster: number, rewardGot: boolean, chapterId = 1) =>
  (w: World) => {
    w.player.chapters.set(1, Object.assign(new GDChapterInfo(), { chapterId, defeatedMonster, rewardGot }));
  };
const sent = (address: string, marker: string, seen?: string) => (w: World) => {
  w.entities.set(address, { createdAt: 2000 });
  if (seen !== undefined) w.player.clientSave.set(marker, seen);
};
const homeLog = (seen?: string) => (w: World) => {
  w.player.home = 'home';
  w.entities.set('home', { logs: new Map([[1, 'log']]) });
  sent('log', 'homeLogRed', seen)(w);
};
const turntable = (lastBuyDailyFreeSpinAt: number, dailyFreeSpinBuyTimes: number) => (w: World) => {
  w.player.turntable = 'dice';
  w.entities.set('dice', { lastBuyDailyFreeSpinAt, lastAdBuyDailyFreeSpinAt: 0, dailyFreeSpinBuyTimes });
};
const all =
  (...steps: ((w: World) => void)[]) =>
  (w: World) => {
    for (const step of steps) step(w);
  };
const nothing = () => {};

test.each<[Flag, boolean, string, (w: World) => void]>([
  ['wingRedPoint', true, 'both costs held', hold([EMValueItemId.WingTicket, 1], [EMValueItemId.Gold, 500])],
  ['wingRedPoint', false, 'gold short', hold([EMValueItemId.WingTicket, 1], [EMValueItemId.Gold, 499])],
  [
    'wingRedPoint',
    false,
    'highest stage',
    (w) => {
      w.wing.state = 0;
      hold([EMValueItemId.WingTicket, 1], [EMValueItemId.Gold, 500])(w);
    },
  ],
  ['mythicRedPoint', false, 'no mythics yet', nothing],
  [
    'mythicRedPoint',
    true,
    'a free draw left',
    (w) => {
      w.player.mythicInfo = 'mythics';
      w.entities.set('mythics', { free: 2 });
    },
  ],
  ['mailRedPoint', false, 'no mailbox', nothing],
  ['mailRedPoint', true, 'unread', mail({})],
  ['mailRedPoint', false, 'read and empty', mail({ read: true })],
  ['mailRedPoint', true, 'not taken', mail({ read: true, attachments: new Map([[1, 1]]) })],
  ['mailRedPoint', false, 'taken', mail({ read: true, attachments: new Map([[1, 1]]), attachmentGot: true })],
  ['shopRedPoint', true, 'a video offer', nothing],
  ['shopRedPoint', true, 'in the second shop', (w) => (w.goods.shop = 2)],
  ['shopRedPoint', false, 'sold out', (w) => (w.goods.soldOut = true)],
  ['shopRedPoint', false, 'free goods', (w) => w.goods.price.clear()],
  ['shopRedPoint', false, 'locked', (w) => w.locked.add(25)],
  ['mapRedPoint', true, 'cleared', chapter(3, false)],
  ['mapRedPoint', false, 'rewarded', chapter(3, true)],
  ['mapRedPoint', false, 'under way', chapter(2, false)],
  ['mapRedPoint', false, 'cleared, but without a reward', chapter(3, false, 2)],
  ['addNewGuildApp', true, 'new request', sent('request', 'newGuildApp', '1999')],
  ['addNewGuildApp', false, 'seen', sent('request', 'newGuildApp', '2000')],
  ['addNewGuildApp', false, 'not the leader', all(sent('request', 'newGuildApp'), (w) => (w.guild.post = 1))],
  ['addNewGuildChat', true, 'never seen', sent('message', 'newGuildChat')],
  ['addNewGuildChat', false, 'chat open', all(sent('message', 'newGuildChat'), (w) => (w.guild.chatPanel = {}))],
  ['addNewGuildChat', false, 'unreadable marker', sent('message', 'newGuildChat', 'x')],
  ['homeLogRedPoint', true, 'new log', homeLog('')],
  ['homeLogRedPoint', false, 'seen', homeLog('2000')],
  ['homeLogRedPoint', false, 'no home', nothing],
  ['boxCanLevelUpRedPoint', false, 'nothing held', nothing],
  ['boxCanLevelUpRedPoint', true, 'orders held', hold([EMValueItemId.BoxOrder, 2])],
  ['boxCanLevelUpRedPoint', true, 'next for gold', hold([EMValueItemId.Gold, 100])],
  [
    'boxCanLevelUpRedPoint',
    true,
    'next for stones',
    all(hold([EMValueItemId.BoxLevelStone, 7]), (w) => (w.box.boxUpgradeOrder = 1)),
  ],
  ['boxCanLevelUpRedPoint', true, 'all orders bought', (w) => (w.box.boxUpgradeOrder = 2)],
  ['boxCanLevelUpRedPoint', false, 'highest', all(hold([EMValueItemId.BoxOrder, 2]), (w) => (w.box.boxLevel = 3))],
  ['boxCanJiaSuRed', false, 'not growing', hold([EMValueItemId.BoostTicket, 1])],
  ['boxCanJiaSuRed', true, 'growing', all(hold([EMValueItemId.BoostTicket, 1]), (w) => (w.box.boxUpgrading = true))],
  ['UITurntableRed', true, 'used up yesterday', turntable(NOW - DAY, 5)],
  ['UITurntableRed', true, 'some left today', turntable(NOW, 4)],
  ['UITurntableRed', false, 'used up today', turntable(NOW, 5)],
  ['fishRed', false, 'nothing to do', nothing],
  ['fishRed', true, 'an order', (w) => (w.fish.order = 3)],
  ['fishRed', true, 'an atlas entry', (w) => (w.fish.atlas = 2)],
  ['fishRed', true, 'free goods', (w) => (w.fish.isShopFree = true)],
  ['fishRed', true, 'a piece to break through', (w) => (w.fish.slot = 4)],
  [
    'fishRed',
    false,
    'locked',
    all(
      (w) => (w.fish.slot = 4),
      (w) => w.locked.add(14),
    ),
  ],
  ['fishBoxRed', true, 'next order for silver', hold([EMValueItemId.Silver, 40])],
  ['fishBoxRed', false, 'highest', all(hold([EMValueItemId.Silver, 40]), (w) => (w.aquarium.fishBoxLevel = 3))],
  [
    'fishBoxCanLevelUpRedPoint',
    false,
    'growing',
    all(hold([EMValueItemId.Silver, 40]), (w) => (w.aquarium.fishBoxUpgrading = true)),
  ],
  [
    'fishBoxJiaSuRed',
    true,
    'growing',
    all(hold([EMValueItemId.BoostTicket, 1]), (w) => (w.aquarium.fishBoxUpgrading = true)),
  ],
  ['fishSceneUnLock', false, 'never looked', nothing],
  ['fishSceneUnLock', true, 'one more since', (w) => Object.assign(w.fish, { grounds: 2, groundsSeen: '1' })],
])('%s is %s: %s', (flag, expected, _case, prepare) => {
  const w = world();
  prepare(w);
  expect(w.flags[flag]).toBe(expected);
});

test('what the chat panel stores as seen is the newest that was found', () => {
  const w = world();
  sent('message', 'newGuildChat')(w);
  expect(w.flags.addNewGuildChat).toBe(true);
  w.player.clientSave.set('newGuildChat', String(w.flags.lastGuildChatCreatedAt));
  expect(w.flags.addNewGuildChat).toBe(false);
});
