import type { Label, ProgressBar, Scope } from '../../../engine';
import type { GDGuildTaskActivityTask } from '../../../generated/records';

/** Keeps a bar at how far a member has come with his task; never beyond its ends. */
export function showTaskProgress(
  scope: Scope,
  { labSlider, slider }: { labSlider: Label; slider: ProgressBar },
  find: () => GDGuildTaskActivityTask | null,
) {
  const goal = () => find()?.request ?? 0;
  const done = () => Math.min(find()?.progress ?? 0, goal());
  scope.bind(labSlider, 'string', () => `${done()}/${goal()}`);
  scope.bind(slider, 'progress', () => (goal() > 0 ? Math.max(0, done() / goal()) : 1));
}
