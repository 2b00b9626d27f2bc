import { beforeAll, expect, test } from 'vitest';
import { openItemScreen } from '../../../tests/itemScreen';
import { AttributeItemData } from '../../app/AttributeItemData';
import { instantiate, Label, registerComponents } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { GDEquipProperty } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { EMPropertyType as Type } from '../enums';
import {
  summaryEquipProperties,
  summaryEquipPropertiesList,
  summaryMonsterProperties,
  summaryMountProperties,
  summaryPlayerAllProperties,
  summaryProperties,
} from './attributeSummaries';
import { getFishAttributeDesc } from './attributeTexts';
import { UIAttributeAndLineItem } from './UIAttributeAndLineItem';

const property = (type: number, value: number) => Object.assign(new GDEquipProperty(), { type, value });
const shown = (list: AttributeItemData[]) => list.map(({ attributeId, num }) => [attributeId, num]);

let game: GameApplication;

beforeAll(async () => {
  ({ game } = await openItemScreen());
  const totals = {
    properties: new Map<number, number>([
      [Type.MountHp, 7],
      [Type.Crit, 0.5],
    ]),
  };
  Object.assign(game, {
    rootModel: { player: { finalProperties: 'mine' } },
    tesselManager: { getEntity: (address: string) => (address === 'mine' ? totals : null) },
  });
});

test('the totals of a player: all that he has, or the same list for everybody', () => {
  expect([...summaryPlayerAllProperties(game)]).toEqual([
    [Type.MountHp, 7],
    [Type.Crit, 0.5],
  ]);
  expect(summaryPlayerAllProperties(game, { finalProperties: 'gone' }).size).toBe(0);
  const listed = summaryProperties(game, game.rootModel.player);
  expect([listed.get(Type.Crit), listed.get(Type.Stun), listed.has(Type.MountHp)]).toEqual([0.5, 0, false]);
  expect([...summaryProperties(game, { finalProperties: 'gone' }).values()].every((value) => value === 0)).toBe(true);
});

test('equipment: base attributes apart, each group in its order, zeros too', () => {
  const properties = new Map<number, GDEquipProperty | number>([
    [0, property(Type.Crit, 0.1)],
    [1, property(Type.Speed, 3)],
    [2, property(Type.Hp, 0)],
    [Type.Suck, 0.2],
  ]);
  const { base, special } = summaryEquipProperties(game, properties);
  expect(shown(base)).toEqual([
    [Type.Hp, 0],
    [Type.Speed, 3],
  ]);
  expect(shown(special)).toEqual([
    [Type.Suck, 0.2],
    [Type.Crit, 0.1],
  ]);
  expect(summaryEquipPropertiesList(game, properties)).toEqual([...base, ...special]);
});

test('mounts: only what they have, with the key of each', () => {
  const { base, special } = summaryMountProperties(
    game,
    new Map([
      [4, property(Type.Crit, 0.1)],
      [5, property(Type.MountAtk, 9)],
      [6, property(Type.MountHp, 0)],
    ]),
  );
  expect(base).toMatchObject([{ attributeId: Type.MountAtk, index: 5 }]);
  expect(special).toMatchObject([{ attributeId: Type.Crit, index: 4 }]);
});

test('monsters: all twenty', () => {
  const row = new Proxy({} as Parameters<typeof summaryMonsterProperties>[1], {
    get: (_, column) => (column === 'critDamageIncrease' ? 2 : 0),
  });
  const { list, map } = summaryMonsterProperties(game, row);
  expect([list.length, [...map.keys()]]).toEqual([20, list.map(({ attributeId }) => attributeId)]);
  expect(map.get(Type.Dagger)).toEqual(property(Type.Dagger, 2));
});

test('descriptions of island attributes that pack two numbers', () => {
  expect(getFishAttributeDesc(game, Type.SuperBait, 150_002)).toContain('150%，但每次消耗2个');
  expect(getFishAttributeDesc(game, Type.FishFriend, 0.2)).toContain('20%');
});

// No layout uses it yet.
registerComponents({ UIAttributeAndLineItem });

/** A row with these parts; all are labels, and as high as they say. Tells what a player reads, and the row's height. */
function row(kind: string, parts: Record<string, number>) {
  const children = Object.entries(parts).map(([name, height]) => ({ name, height, components: [{ kind: 'Label' }] }));
  const node = instantiate({ components: [{ kind }], children });
  return (data: AttributeItemData | null) => {
    node.getComponent(UIItemTemplate)!.updateItem(game, data);
    const shown = node.children.filter((child) => child.active);
    return [...shown.map((child) => child.getComponent(Label)!.string || child.name), node.height];
  };
}

const crit = (values: Partial<AttributeItemData> = {}) =>
  Object.assign(new AttributeItemData(Type.Crit, 0.042), { valueAddStr: '+' }, values);

test('rows read name and value; every second one has a stripe', () => {
  const inOne = row('UIAttributeItem', { labProNameAndPro: 0, bgNode: 0 });
  expect([inOne(crit()), inOne(crit({ index: 3 }))]).toEqual([
    ['暴击:4.2%', 0],
    ['暴击:4.2%', 'bgNode', 0],
  ]);
  const inTwo = row('UIAttributeItem', { labProName: 0, labProValue: 0 });
  expect(inTwo(crit())).toEqual(['暴击:', '+4.2%', 0]);
});

test('a row turns into a line between two groups and back', () => {
  const show = row('UIAttributeAndLineItem', { obj_line: 8, obj_item: 40, lab_proName: 0, lab_proValue: 0 });
  expect([crit(), null, crit()].map(show)).toEqual([
    ['obj_item', '暴击:', '+4.2%', 40],
    ['obj_line', '暴击:', '+4.2%', 8],
    ['obj_item', '暴击:', '+4.2%', 40],
  ]);
});

test('the next level stands beside the present one while there is one', () => {
  const parts = { lab_proName: 0, lab_curlevel_pro: 0, lab_nextlevel_pro: 0, lab_curlevel_noNextLevel_pro: 0 };
  const show = row('UIAttributeUpLevelItem', parts);
  expect(show(crit({ nextLevelNum: '5%' }))).toEqual(['暴击', '+4.2%', '5%', 0]);
  expect(show(crit())).toEqual(['暴击', '+4.2%', 0]);
});
