import type { Sprite } from '../../../engine';

/** Places there are; behind the last one they come again, by night. */
const PLACES = 10;
const NIGHT = '#8f9be0';

/** Shows where a stage lies. */
export function showStagePlace(picture: Sprite, stage: number) {
  const index = Math.max(0, stage - 1);
  picture.image = `hunt_place${(index % PLACES) + 1}`;
  picture.color = index % (2 * PLACES) < PLACES ? '#ffffff' : NIGHT;
}
