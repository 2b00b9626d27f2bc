import { AttributeItemData } from '../../app/AttributeItemData';
import type { GameApplication } from '../../game/GameApplication';
import { GDEquipProperty, type GDFinalProperties } from '../../generated/records';
import type { Address } from '../../net/addresses';
import { EMPropertyType as Type } from '../enums';
import { inOrder, listAttributes } from './listAttributes';

/** Groups of the attribute table that the hunter has; what isn't given to him counts as 0. */
const LAST_HUNTER_POOL = 3;

const EQUIP_BASE = [Type.Speed, Type.Hp, Type.Atk, Type.Def];
const MOUNT_BASE = [Type.MountHp, Type.MountAtk, Type.MountDef];

/** A monster's attributes, and their columns in its row. */
const MONSTER_COLUMNS = [
  [Type.Speed, 'speed'],
  [Type.Atk, 'atk'],
  [Type.Def, 'def'],
  [Type.Hp, 'hp'],
  [Type.Suck, 'suck'],
  [Type.Back, 'back'],
  [Type.Combo, 'combo'],
  [Type.Dodge, 'dodge'],
  [Type.Crit, 'crit'],
  [Type.Stun, 'stun'],
  [Type.NeglectSuck, 'ignoreSuck'],
  [Type.NeglectBack, 'ignoreBack'],
  [Type.NeglectCombo, 'ignoreCombo'],
  [Type.NeglectDodge, 'ignoreDodge'],
  [Type.NeglectCrit, 'ignoreCrit'],
  [Type.NeglectStun, 'ignoreStun'],
  [Type.Behead, 'behead'],
  [Type.Dagger, 'critDamageIncrease'],
  [Type.Fragment, 'stunDamageIncrease'],
  [Type.Testament, 'damageLimit'],
] as const;

export type MonsterAttributes = Readonly<Record<(typeof MONSTER_COLUMNS)[number][1], number>>;

/** A player: the own one or one of a battle. */
interface Hunter {
  finalProperties: Address<GDFinalProperties>;
}

interface Summary {
  base: AttributeItemData[];
  special: AttributeItemData[];
}

/** All totals of a player, of the own one unless told otherwise. */
export function summaryPlayerAllProperties(game: GameApplication, target: Hunter | null = null): Map<number, number> {
  return new Map(totalsOf(game, target ?? game.rootModel.player));
}

/** The totals of the attributes that every hunter has, in the order of the table. */
export function summaryProperties(game: GameApplication, target: Hunter | null = null): Map<number, number> {
  const totals = totalsOf(game, target ?? game.rootModel.player);
  const rows = game.staticConfig.AttributeConfigList.filter(({ pool }) => pool >= 1 && pool <= LAST_HUNTER_POOL);
  return new Map(rows.map(({ id }) => [id, totals.get(id) ?? 0]));
}

/** The attributes of a piece of equipment, as records or as values by type. */
export function summaryEquipProperties(
  game: GameApplication,
  properties: ReadonlyMap<number, GDEquipProperty | number>,
): Summary {
  return split(listAttributes(game, properties), EQUIP_BASE);
}

export function summaryEquipPropertiesList(
  game: GameApplication,
  properties: ReadonlyMap<number, GDEquipProperty | number>,
) {
  const { base, special } = summaryEquipProperties(game, properties);
  return [...base, ...special];
}

/** The attributes that a mount has, each with its key as `index`. */
export function summaryMountProperties(
  game: GameApplication,
  properties: ReadonlyMap<number, GDEquipProperty>,
): Summary {
  const attributes = [...properties]
    .filter(([, { value }]) => value > 0)
    .map(([index, { type, value }]) => Object.assign(new AttributeItemData(type, value), { index }));
  return split(inOrder(game, attributes), MOUNT_BASE);
}

/** What a monster fights with, zeros included. */
export function summaryMonsterProperties(game: GameApplication, monsterConfig: MonsterAttributes) {
  const list = listAttributes(
    game,
    MONSTER_COLUMNS.map(([type, column]) => [type, monsterConfig[column]]),
  );
  const map = new Map(
    list.map(({ attributeId, num }) => [
      attributeId,
      Object.assign(new GDEquipProperty(), { type: attributeId, value: num }),
    ]),
  );
  return { list, map };
}

function totalsOf(game: GameApplication, hunter: Hunter | null): ReadonlyMap<number, number> {
  const entity = hunter && game.tesselManager.getEntity(hunter.finalProperties);
  return entity?.properties ?? new Map();
}

function split(attributes: AttributeItemData[], baseTypes: number[]): Summary {
  const isBase = ({ attributeId }: AttributeItemData) => baseTypes.includes(attributeId);
  return { base: attributes.filter(isBase), special: attributes.filter((one) => !isBase(one)) };
}
