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

/** For watches: changes with every value. */
export const propertyText = (properties: Rows) =>
  JSON.stringify([...properties].map(([type, { value }]) => [type, value]));
