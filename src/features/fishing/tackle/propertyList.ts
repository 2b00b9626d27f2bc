import { AttributeItemData } from '../../../app/AttributeItemData';
import type { Row } from '../../../app/data';
import type { GameApplication } from '../../../game/GameApplication';

type Rows = ReadonlyMap<number, { type: number; value: number }>;

/** What lists show of attributes: those that do something, in the order of the table. */
export function propertyList({ staticConfig }: GameApplication, properties: Rows): AttributeItemData[] {
  const placeOf = (id: number) =>
    (staticConfig.getAttributeConfigById(id) as Row<'Attribute'> | undefined)?.showOrder ?? 0;
  return [...properties]
    .filter(([, { value }]) => value !== 0)
    .map(([type, { value }]) => new AttributeItemData(type, value))
    .sort((a, b) => placeOf(a.attributeId) - placeOf(b.attributeId) || a.attributeId - b.attributeId);
}

/** The same with whole numbers before percentages. */
export function groupedList(game: GameApplication, properties: Rows): AttributeItemData[] {
  const isNumber = ({ attributeId }: AttributeItemData) =>
    (game.staticConfig.getAttributeConfigById(attributeId) as Row<'Attribute'> | undefined)?.type === 1;
  const rows = propertyList(game, properties);
  return [...rows.filter(isNumber), ...rows.filter((row) => !isNumber(row))];
}

/** For watches. */
export const valuesOf = (properties: Rows) => [...properties.values()].map((one) => Object.values(one));
