import { AttributeItemData } from '../../../app/AttributeItemData';
import type { Row } from '../../../app/data';
import type { GameApplication } from '../../../game/GameApplication';
import type { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import type { Panel } from '../../../ui/Panel';

type Rows = ReadonlyMap<number, { type: number; value: number }>;

/** What lists show of bonuses: those that do something, in the order of the table. */
export function propertyList(game: GameApplication, properties: Rows): AttributeItemData[] {
  const rows = [...properties].filter(([, { value }]) => value !== 0);
  return inOrder(
    game,
    rows.map(([type, { value }]) => new AttributeItemData(type, value)),
  );
}

/** In the order of the table. */
export function inOrder({ staticConfig }: GameApplication, rows: readonly AttributeItemData[]): AttributeItemData[] {
  const placeOf = (id: number) =>
    (staticConfig.getAttributeConfigById(id) as Row<'Attribute'> | undefined)?.showOrder ?? 0;
  return [...rows].sort((a, b) => placeOf(a.attributeId) - placeOf(b.attributeId) || a.attributeId - b.attributeId);
}

/** Whole numbers before percentages, without those that the table doesn't know. */
export function grouped({ staticConfig }: GameApplication, rows: readonly AttributeItemData[]): AttributeItemData[] {
  const known = rows.filter(({ attributeId }) => staticConfig.getAttributeConfigById(attributeId));
  const isNumber = ({ attributeId }: AttributeItemData) => staticConfig.getAttributeConfigById(attributeId)?.type === 1;
  return [...known.filter(isNumber), ...known.filter((row) => !isNumber(row))];
}

/** Keeps a list of a panel equal to these. */
export function showProperties({ game, scope }: Panel, list: UIItemsEx, properties: () => Rows) {
  scope.follow(
    () => valuesOf(properties()),
    () => list.setDataNoDestoryItems(game, propertyList(game, properties())),
  );
}

/** For watches. */
export const valuesOf = (properties: Rows) => [...properties.values()].map((one) => Object.values(one));
