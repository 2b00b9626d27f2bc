import { EMFunctionType } from '../../app/EMFunctionType';
import { UIText } from '../../app/UIText';
import type { Panel } from '../../ui/Panel';

/** The slots of the main screen announce these themselves. */
const SLOTS = [
  EMFunctionType.Gem,
  EMFunctionType.Wing,
  EMFunctionType.Mythic,
  EMFunctionType.Mount,
  EMFunctionType.Wet,
] as const;

/** Tells the player which functions the task that he has just completed has unlocked, and marks them as new. */
export function watchUnlocks({ game, scope }: Panel) {
  const { functionManager, messagePromptManager, staticConfig } = game;
  let completed = new Set(functionManager.mainTask?.completedMainTasks.keys());
  scope.watch(
    () => functionManager.mainTask?.completedMainTasks.size,
    () => {
      const before = completed;
      completed = new Set(functionManager.mainTask?.completedMainTasks.keys());
      for (const task of completed) if (!before.has(task)) announce(task);
    },
  );

  function announce(task: number) {
    for (const type of staticConfig.getMainTaskConfigById(task)?.unlock ?? []) {
      if (!functionManager.isThere(type)) continue;
      functionManager.markNew(type);
      const name = UIText[`function_${EMFunctionType[type]}` as keyof typeof UIText];
      if (name && !SLOTS.includes(type as (typeof SLOTS)[number])) messagePromptManager.onNewFunctionOpen(name);
    }
  }
}
