import { EMFunctionType } from '../../app/EMFunctionType';
import { UIText } from '../../app/UIText';
import type { Panel } from '../../ui/Panel';

/** The slots of the main screen announce these themselves. */
const SLOTS: readonly EMFunctionType[] = [
  EMFunctionType.Gem,
  EMFunctionType.Wing,
  EMFunctionType.Mythic,
  EMFunctionType.Mount,
  EMFunctionType.Wet,
];

/** Tells the player which functions the task that he has just completed has unlocked, and marks them as new. */
export function watchUnlocks({ game, scope }: Panel) {
  const { functionManager, messagePromptManager } = game;
  const getCompleted = () =>
    [...(functionManager.mainTask?.completedMainTasks ?? [])].flatMap(([task, isCompleted]) =>
      isCompleted ? task : [],
    );
  let completed = getCompleted();
  scope.watch(
    () => getCompleted().join(),
    () => {
      const before = completed;
      completed = getCompleted();
      for (const task of completed) if (!before.includes(task)) announce(task);
    },
  );

  function announce(task: number) {
    for (const type of functionManager.unlockedBy(task)) {
      if (!functionManager.isThere(type)) continue;
      functionManager.markNew(type);
      const name = UIText[`function_${EMFunctionType[type]}` as keyof typeof UIText];
      if (name && !SLOTS.includes(type)) messagePromptManager.onNewFunctionOpen(name);
    }
  }
}
