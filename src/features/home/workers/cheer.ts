import type { Skeleton } from '../../../engine';

/** A worker jumps for joy, and calms down again. */
export function cheer(worker: Skeleton) {
  worker.play('cheer', true);
  worker.scheduleOnce(() => worker.play('stand', true), 1.2);
}
