import { afterEach, beforeEach, expect, test } from 'vitest';
import { make, on, type Player, type Server } from '../../server';
import { loadGameData } from '../../server/gameData';
import { startServer } from '../../server/start';
import { TestClient } from '../../server/testClient';
import { GDEquipInfo, GDEquipProperty, type GDPlayer, GDPlayerBaseInfo, GDPlayerEquips } from '../generated/records';
import serverRules from '../generated/serverRules';
import { findCounter } from './counters';
import { EMItemType, EMPropertyType, EMValueItemId as Id } from './enums';
import { addItem, give, held, itemsOf, pay, removeItem } from './items.server';

const BAIT = 30400001;
const HELMET = 20100001;
const HAT = 70100001;

const rows = [
  { id: BAIT, type: EMItemType.Resource, subtype: 4 },
  { id: HELMET, type: EMItemType.Equip, subtype: 1 },
  { id: HAT, type: EMItemType.Appearances, subtype: 1 },
];

/** A feature that keeps what it is given outside of the bag. */
const hats = on('newItem', (player, item, row) => {
  if (row.type !== EMItemType.Appearances) return;
  player.get(GDPlayerEquips).unlockedAppearances.set(row.id, true);
  removeItem(player, item);
});

let server: Server;
let client: TestClient;
let player: GDPlayer;
let me: Player;

beforeEach(async () => {
  const { staticConfig } = await loadGameData();
  const getItemConfigById = (id: number) => rows.find((row) => row.id === id) ?? staticConfig.getItemConfigById(id);
  const config = Object.assign(Object.create(staticConfig), { getItemConfigById });
  const start = { items: { gold: 100, wingTicket: 3, [BAIT]: 5 } };
  server = await startServer({ config, start, rules: [...serverRules, hats] });
  client = new TestClient();
  player = await client.play(server);
  [me] = server.players;
});
afterEach(() => server.close());

test('a player begins with exactly what the test says', () => {
  expect([Id.Gold, Id.WingTicket, BAIT, HELMET].map((itemId) => held(me, itemId))).toEqual([100, 3, 5, 0]);
});

test('gifts go where they belong, and the awards say so', () => {
  const [bait] = itemsOf(me, BAIT);
  const awards = give(me, [
    [Id.Gold, 50],
    [BAIT, 2],
    [HELMET, 2],
    [HAT, 1],
    [Id.AideCoin, 0],
  ]);
  const helmets = itemsOf(me, HELMET);
  expect([...awards]).toMatchObject([
    [0, { templateId: Id.Gold, count: 50, itemId: '' }],
    [1, { templateId: BAIT, count: 2, itemId: bait.id }],
    [2, { templateId: HELMET, count: 2, itemId: helmets[1].id }],
    [3, { templateId: HAT, count: 1, itemId: '' }],
  ]);
  expect(me.get(GDPlayerBaseInfo).gold).toBe(150);
  expect(bait.count).toBe(7);
  expect(helmets.map(({ count }) => count)).toEqual([1, 1]);
  expect(me.get(GDPlayerEquips).unlockedAppearances.get(HAT)).toBe(true);
});

test('a price is paid whole or not at all', () => {
  const total = () => [held(me, Id.Gold), held(me, BAIT)];
  const price = [
    [Id.Gold, 60],
    [BAIT, 5],
  ] as const;
  expect(() => pay(me, [...price, [Id.Gold, 60]])).toThrow('ITEM_NOT_ENOUGH');
  expect(total()).toEqual([100, 5]);
  pay(me, price);
  expect(total()).toEqual([40, 0]);
  expect(itemsOf(me, BAIT)).toEqual([]);
});

test('a worn piece is on, and makes the player stronger, when the request is answered', async () => {
  const speed = make(GDEquipProperty, { type: EMPropertyType.Speed, value: 7 });
  const equipInfo = make(GDEquipInfo, { properties: new Map([[0, speed]]) });
  const helmet = server.change(() => addItem(me, HELMET, { equipInfo }));
  const look = () => client.tesselManager.getEntity(player.finalProperties)!.properties.get(speed.type)!;
  const before = look();
  await player.requestWearEquip(helmet.id);
  expect(client.tesselManager.getEntity(player.playerEquips)!.equips.get(1)).toBe(helmet.id);
  expect(look()).toBe(before + 7);
  await expect(player.requestWearEquip('another')).rejects.toThrow('ITEM_NOT_ENOUGH');
});

test('features count some currencies themselves, from when the player names their entity', () => {
  const fishing = { silver: 9 };
  const find = (address: string) => (address === 'fishing' ? fishing : null);
  const counterOf = (fishBase: string) => findCounter({ fishBase } as GDPlayer, Id.Silver, find);
  expect([counterOf(''), counterOf('fishing')]).toEqual([null, { entity: fishing, field: 'silver' }]);
});
