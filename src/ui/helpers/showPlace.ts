import { Label, Sprite } from '../../engine';

/** What a `Place` of the layout has; for `View.with({ ...placeParts })`. */
export const placeParts = { spRank: Sprite, labRank: Label };

/** Shows a place in a ranking, counted from 1: a medal for the first three, "-" for none. */
export function showPlace({ spRank, labRank }: { spRank: Sprite; labRank: Label }, place: number) {
  const hasMedal = place >= 1 && place <= 3;
  spRank.node.active = hasMedal;
  labRank.node.active = !hasMedal;
  if (hasMedal) spRank.image = `ph_rank${place}`;
  else labRank.string = place > 0 ? String(place) : '-';
  // With its outline in another colour so short a stroke looks like a 0.
  labRank.color = place > 0 ? '#ffffff' : labRank.outlineColor;
}
