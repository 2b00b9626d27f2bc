import type { Label } from '../../../../engine';

/** How a guild's grade score has changed: green, or red where it lost. */
export function showChange(label: Label, change: number) {
  label.string = change < 0 ? String(change) : `+${change}`;
  label.color = change < 0 ? '#F01200' : '#00CA00';
}
