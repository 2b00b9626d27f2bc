import { expect, test } from 'vitest';
import {
  GDGuildBattleGroundSlot,
  GDGuildBattleUnlockSlot,
  EMGuildBattleSlotType as Type,
} from '../../../generated/records';
import { GBMapBottomPbState as Work } from './GBMapBottomPbState';
import { GBMapGroundState as State } from './GBMapGroundState';
import { type Field, groundState, isUsedUp, workAt } from './groundRules';

const [GROUND, STRONGHOLD, FOG] = [1, 2, 3];
const NOW = 1000;
const me = { id: 'me', guildId: 'ours' };

type Slot = Partial<GDGuildBattleGroundSlot> & { monsters?: number; worker?: string };

/** A ground of this kind beside a stronghold that guards it, out of the fog, and one that nobody has explored. */
function fieldWith(
  type: Type,
  ground: Slot,
  stronghold: Slot = {},
  exploring?: Partial<GDGuildBattleUnlockSlot>,
): Field {
  const slots = new Map(
    [ground, stronghold, {} as Slot].map(({ monsters, worker, ...fields }, index) => {
      const slot = Object.assign(new GDGuildBattleGroundSlot(), { curStore: 5, ...fields });
      if (monsters) slot.monsterIds.set(0, monsters);
      return [index + 1, { slot, worker }];
    }),
  );
  const masterSlot = type <= Type.Guard ? [] : [STRONGHOLD];
  const rows = new Map([
    [GROUND, { masterSlot, sideSlots: [STRONGHOLD] }],
    [STRONGHOLD, { masterSlot: [], sideSlots: [GROUND] }],
    [FOG, { masterSlot: [], sideSlots: [GROUND] }],
  ]);
  const getGroundInfo = (id: number) => slots.get(id)?.slot ?? null;
  const getMapResConf = (id: number) =>
    ({ type: id === STRONGHOLD ? Type.Stronghold : type, lootTime: 15, unlockTime: 10 }) as never;
  return {
    getMapConf: (id) => (rows.get(id) ?? null) as never,
    getMapResConf,
    getGroundInfo,
    getGroundPlayerInfo: (id) => (slots.get(id)?.worker ? { id: slots.get(id)!.worker! } : null),
    getIsDenseFog: (id) => id === FOG,
    getGroundUnlockData: () => exploring && Object.assign(new GDGuildBattleUnlockSlot(), exploring),
    isResEmpty: (id) => isUsedUp(getMapResConf(id), getGroundInfo(id)),
    hasCome: (time) => time <= NOW,
  } as Field;
}

const ours = { ownerGuildId: 'ours', guildId: 'ours' };
const theirs = { ownerGuildId: 'theirs', guildId: 'theirs' };

test.each<[string, State, Type, Slot, Slot?]>([
  ['is guarded by monsters', State.resOwnMonter, Type.Tree, {}, { monsters: 7 }],
  [
    'goes on being gathered when they come back',
    State.resCollectingBySelf,
    Type.Tree,
    { worker: 'me' },
    { monsters: 7 },
  ],
  ['is open to the mates of who holds its stronghold', State.resOwnMyGuild, Type.Tree, {}, { ...ours, worker: 'mate' }],
  [
    'is open to them also after a fight',
    State.resOwnMyGuild,
    Type.Tree,
    {},
    { ...ours, worker: 'mate', attackProtectEndAt: 9000 },
  ],
  ['is used up, whoever is there', State.resEmpty, Type.Tree, { curStore: 0, worker: 'me' }],
  [
    'is wrecked by a rival',
    State.buildBeBreaking,
    Type.Hall,
    { ownerGuildId: 'ours', guildId: 'theirs', worker: 'rival' },
  ],
  [
    'is repaired by its owners, whose it is not',
    State.otherBuildRepairing,
    Type.Hall,
    { ...theirs, isBroken: true, worker: 'rival' },
  ],
  ['lies in ruins', State.buildBroken, Type.Hall, { ...ours, isBroken: true }],
])('a ground %s', (_, state, type, ground, stronghold) => {
  expect(State[groundState(fieldWith(type, ground, stronghold), GROUND, me)]).toBe(State[state]);
});

test('nobody attacks a stronghold for a while after a fight, until that very second has passed', () => {
  const stateUntil = (attackProtectEndAt: number) =>
    groundState(fieldWith(Type.Tree, {}, { ...theirs, worker: 'rival', attackProtectEndAt }), STRONGHOLD, me);
  expect([stateUntil(NOW), stateUntil(NOW - 1)]).toEqual([State.strongholdAtkProtect, State.strongholdOwnOtherGuild]);
});

test('gathering comes before other work, and exploring has the colours of who looks', () => {
  const field = fieldWith(Type.Tree, { ...theirs, collectEndAt: 5000, repairEndAt: 4000 }, {}, { unlockAt: 6000 });
  expect(workAt(field, GROUND, 'ours', 20)).toEqual({ state: Work.collect, end: 5000, seconds: 15, guildId: 'theirs' });
  expect(workAt(field, FOG, 'ours', 20)).toEqual({ state: Work.explore, end: 6000, seconds: 10, guildId: 'ours' });
});
