import { effect, reactive, ref } from '@vue/reactivity';
import { expect, test, vi } from 'vitest';
import type { GameApplication } from '../game/GameApplication';
import {
  EMEquipSlot,
  GDItem,
  GDPlayer,
  GDPlayerBaseInfo,
  GDPlayerEquips,
  GDPlayerItems,
  GDUserInfo,
} from '../generated/records';
import { PlayerManager } from './PlayerManager';

const HELMET = 20100001;
const CROWN = 70100001;
const WING = 21500001;
const MOUNT = 21700001;
/** An item of the mount slot that is no mount. */
const STICK = 21700002;
const NOW = 10_000;

const items = [HELMET, CROWN, WING, MOUNT, STICK].map((id) => ({ id, quality: 5 }));
const byId = (rows: { id: number }[]) => (id: number) => rows.find((row) => row.id === id);

const make = <T extends object>(type: new () => T, values: Partial<T>) =>
  reactive(Object.assign(new type(), values)) as T;

/** A player who wears a helmet that looks like a crown, a wing and a mount. */
function makeGame() {
  const worn = { [EMEquipSlot.Helmet]: HELMET, [EMEquipSlot.Wing]: WING, [EMEquipSlot.Mounts]: MOUNT };
  const entities = reactive(
    new Map<string, unknown>([
      ['info', make(GDPlayerBaseInfo, { level: 12, wingLevel: 4 })],
      ['bag', make(GDPlayerItems, { items: new Map(Object.values(worn).map((id) => [`${id}`, `item ${id}`])) })],
      ['equips', make(GDPlayerEquips, { equips: new Map(Object.entries(worn).map(([slot, id]) => [+slot, `${id}`])) })],
      ['me', make(GDUserInfo, { name: '一二三四五六七八', guildInfo: 'guild', guildMember: 'member' })],
      ['guild', { name: '晨曦' }],
      ['member', { post: 2 }],
      ['home', { banHomeTo: NOW + 1 }],
      ['other helmet', { templateId: HELMET, level: 30 }],
      ['other mount', { templateId: MOUNT, level: 1 }],
      ['other stick', { templateId: STICK, level: 1 }],
    ]),
  );
  for (const id of Object.values(worn)) entities.set(`item ${id}`, make(GDItem, { id: `${id}`, templateId: id }));
  const openFunctions = ref([7, 12]);
  const traceLog = vi.fn();
  const game = {
    tesselManager: { getEntity: (address: string) => entities.get(address) ?? null },
    rootModel: {
      player: make(GDPlayer, { playerBaseInfo: 'info', playerItems: 'bag', playerEquips: 'equips', home: 'home' }),
    },
    staticConfig: {
      getItemConfigById: byId(items),
      getMountsConfigById: byId([{ id: MOUNT }]),
      getTitleConfigById: byId([{ id: 1 }]),
    },
    functionManager: { IsOpen: (type: number) => openFunctions.value.includes(type) },
    guildManager: { getPostIconByEMGuildPost: (post: number) => `post_${post}` },
    timerManager: { timestamps: { second: NOW } },
    platform: { traceLog },
  };
  const players = new PlayerManager(game as unknown as GameApplication);
  return { players, game, entities, openFunctions, traceLog };
}

test.each<[string, (players: PlayerManager) => unknown, unknown]>([
  ['a counter', (p) => p.level, 12],
  ['the own wing has its own level', (p) => p.getEquipLevel(EMEquipSlot.Wing), 4],
  ['an empty slot', (p) => [p.getEquipByEMEquipSlot(EMEquipSlot.Boot), p.getEquipLevel(EMEquipSlot.Boot)], [null, 0]],
  ['a piece by itself', (p) => p.getEquipHuanHuaItemConf(EMEquipSlot.Helmet)?.id, HELMET],
  ['slots to enchant', (p) => [1, 12, 13].map((slot) => p.canFuMo(slot)), [true, true, false]],
  ['frames', (p) => [HELMET, 5].map((id) => p.getEquipQuality(EMEquipSlot.Weapon, id)), ['icon_quality_05', '']],
  ['a long name by its address', (p) => p.getPlayerName('me'), '一二三四五六..'],
  ['a plain name', (p) => [p.getPlayerName('Ursula'), p.getPlayerName('Ursula', 2)], ['Ursula', 'Ur..']],
  ['the guild', (p) => [p.getPlayerGuildName('me'), p.getPlayerJobIcon('me')], ['晨曦', 'post_2']],
  ['nobody', (p) => [p.getPlayerName(null), p.getPlayerGuildName('x'), p.getPlayerJobIcon(null)], ['', '', '']],
  ['a title for good', (p) => p.getTitleShengXiaoType(1, -1), { type: 1, value: 0 }],
  ['a title for a time', (p) => p.getTitleShengXiaoType(1, 99), { type: 2, value: 99 }],
  ['a title that is over', (p) => p.getTitleShengXiaoType(1, 0), { type: 0, value: 0 }],
  ['a title that there is not', (p) => p.getTitleShengXiaoType(2, -1), { type: 0, value: 0 }],
  ['the rest of today', (p) => [p.getLeftTimes(2, NOW + 1, 5), p.getLeftTimes(7, NOW + 1, 5)], [3, 0]],
  ['a new day', (p) => p.getLeftTimes(5, NOW, 5), 5],
  ['bans', (p) => [p.HomeIsOpen(), p.getBanHomeTo(), p.AideIsOpen()], [false, NOW + 1, true]],
])('%s', (_what, read, expected) => {
  expect(read(makeGame().players)).toEqual(expected);
});

test('a locked slot is empty, for the own player only', () => {
  const { players, openFunctions } = makeGame();
  const seen: (number | undefined)[] = [];
  effect(() => void seen.push(players.getEquipByEMEquipSlot(EMEquipSlot.Mounts)?.templateId));
  openFunctions.value = [];
  expect(seen).toEqual([MOUNT, undefined]);
  const other = { equips: new Map([[EMEquipSlot.Mounts, 'other mount']]) };
  expect(players.getEquipByOtherPlayerEMEquipSlot(EMEquipSlot.Mounts, other)?.templateId).toBe(MOUNT);
});

test('what is no mount is not ridden, wherever it comes from', () => {
  const { players, game, entities } = makeGame();
  const slot = EMEquipSlot.Mounts;
  const equips = new Map([[slot, 'other stick']]);
  expect(players.getEquipsEquipSlot(slot, equips)).toBeNull();
  expect(players.getEquipByBattleDataCharacterEMEquipSlot(slot, { equips })).toBeNull();
  expect(
    players.getEquipByBattlePlayerEMEquipSlot(slot, { playerEquipTemplateIds: new Map([[slot, STICK]]) }),
  ).toBeNull();
  entities.set(`item ${MOUNT}`, make(GDItem, { templateId: STICK }));
  expect(players.getEquipByEMEquipSlot(slot)).toBeNull();
  expect(game.staticConfig.getItemConfigById(STICK)).toBeDefined();
});

test('a chosen appearance hides the worn piece, unless the piece itself is asked for', () => {
  const { players } = makeGame();
  players.appearances.set(EMEquipSlot.Helmet, CROWN);
  expect(players.getEquipHuanHuaItemConf(EMEquipSlot.Helmet)?.id).toBe(CROWN);
  expect(players.getEquipHuanHuaItemConf(EMEquipSlot.Helmet, false)?.id).toBe(HELMET);
  players.appearances.set(EMEquipSlot.Helmet, 1);
  expect(players.getEquipHuanHuaItemConf(EMEquipSlot.Helmet)?.id).toBe(HELMET);
});

test("another player's panel offers fishing when he fishes, and never the atlas", () => {
  const { players } = makeGame();
  const [fish, atlas, home] = [14, 15, 10];
  const offers = (value: number) =>
    [fish, atlas, home].map((type) =>
      players.functionIsOpenByGDBattleTarget(type, {
        fishFinalProperties: new Map([
          [301, 0],
          [302, value],
        ]),
      }),
    );
  expect(offers(0)).toEqual([false, false, true]);
  expect(offers(1)).toEqual([true, false, true]);
});

test('items that never arrived are left out of the bag, and reported', () => {
  const { players, entities, traceLog } = makeGame();
  entities.delete(`item ${WING}`);
  expect([...players.itemsMap.keys()]).toEqual([`${HELMET}`, `${MOUNT}`]);
  expect(traceLog.mock.calls).toEqual([['addr_error_gdplayeritems', { c_addr: `item ${WING}` }]]);
});

test('all who ask share one bag, which follows what comes, changes and goes', () => {
  const { players, entities } = makeGame();
  const seen: string[] = [];
  const read = () => players.getItems(HELMET).map(({ id, count }) => `${id}x${count}`);
  effect(() => void seen.push(read().join(' ')));
  const before = players.itemsMap;
  expect(players.itemsMap).toBe(before);

  const helmet = make(GDItem, { id: 'new', templateId: HELMET, count: 1 });
  entities.set('item new', helmet);
  players.playerItems.items.set('new', 'item new');
  helmet.count = 2;
  players.playerItems.items.delete(`${HELMET}`);
  expect(seen).toEqual([`${HELMET}x0`, `${HELMET}x0 newx1`, `${HELMET}x0 newx2`, 'newx2']);
  expect([...players.itemsMap.keys()]).toEqual([`${WING}`, `${MOUNT}`, 'new']);
});

test('a player who has not arrived yet reads as empty', () => {
  const { players, game } = makeGame();
  Object.assign(game.rootModel, { player: null });
  expect([players.level, players.equips.size, players.tempEquipId, players.HomeIsOpen()]).toEqual([0, 0, '', true]);
});
