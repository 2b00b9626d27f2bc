import type { Label, ProgressBar, Scope } from '../../../engine';
import type { GDGuildTaskActivityTask } from '../../../generated/records';

/** Shows how far a member has come with his task. Without one, all stays as it was. */
export function showTaskProgress(
  scope: Scope,
  { labSlider, slider }: { labSlider: Label; slider: ProgressBar },
  find: () => GDGuildTaskActivityTask | null,
) {
  scope.follow(
    () => {
      const task = find();
      return task && [task.progress, task.request];
    },
    (task) => {
      if (!task) return;
      const [progress, request] = task;
      labSlider.string = `${progress}/${request}`;
      slider.progress = request > 0 ? Math.min(Math.max(progress / request, 0), 1) : 1;
    },
  );
}
