import type { Skeleton } from '../../engine';

/** From this quality on a light turns behind a piece. */
const RARE = 10;

/** Lights up the rarest pieces. Some layouts have no light. */
export function showRareLight(light: Skeleton | null, quality: number) {
  if (!light) return;
  light.node.active = quality >= RARE;
  if (quality >= RARE) light.play(`stand${quality}`, true);
}
