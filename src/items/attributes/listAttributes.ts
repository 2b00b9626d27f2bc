import { AttributeItemData } from '../../app/AttributeItemData';
import type { GameApplication } from '../../game/GameApplication';

interface Property {
  type: number;
  value: number;
}

/**
 * Rows of attributes in the order in which they are always shown; they come as records, or as values by type. `sign` stands
 * before each value: "+" for what is added.
 */
export function listAttributes(
  game: GameApplication,
  attributes: Iterable<readonly [type: number, value: number | Property]>,
  sign = '',
): AttributeItemData[] {
  const rows = [...attributes].map(([key, one]) => {
    const { type, value } = typeof one === 'number' ? { type: key, value: one } : one;
    return new AttributeItemData(type, value || 0, sign);
  });
  return inOrder(game, rows);
}

/** By the place that the table gives them; what it doesn't know comes last. */
export function inOrder({ staticConfig }: GameApplication, rows: AttributeItemData[]): AttributeItemData[] {
  const place = ({ attributeId }: AttributeItemData) =>
    staticConfig.getAttributeConfigById(attributeId)?.showOrder ?? Number.MAX_VALUE;
  return rows.sort((a, b) => place(a) - place(b));
}
