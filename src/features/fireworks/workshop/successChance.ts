import type { Row } from '../../../app/data';

/** How likely a great success is, from 0 up, by the practice of the player and that of his helper. */
export function successChance(base: Row<'FireworksBase'>, own: number, helper: number) {
  const { baseComposeCoeA, baseComposeCoeB, helpComposeCoeA, helpComposeCoeB } = base;
  const share = (practice: number, most: number, half: number) =>
    (practice && (most * practice) / (practice + half)) || 0;
  return share(own, baseComposeCoeA, baseComposeCoeB) + share(helper, helpComposeCoeA, helpComposeCoeB);
}
