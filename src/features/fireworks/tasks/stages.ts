import type { Row } from '../../../app/data';
import { LanguageType } from '../../../app/LanguageType';
import { MathUtil } from '../../../app/MathUtil';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDFireworksTask } from '../../../generated/records';

// Stages count from 0, but the server's `awardStatus` from 1.

type TaskRow = Row<'FireworksTask'>;

export interface StageReward {
  id: number;
  count: number;
  /** Picture of its frame. */
  quality: string;
}

/** The first stage that isn't reached; the last one when all are. */
export function getStep({ stepCount }: TaskRow, count: number) {
  const next = stepCount.findIndex((needed) => needed > count);
  return next < 0 ? stepCount.length - 1 : next;
}

const isReached = ({ stepCount }: TaskRow, task: GDFireworksTask, step: number) => task.count >= stepCount[step];
const isReceived = (task: GDFireworksTask, step: number) => !!task.awardStatus.get(step + 1);

/** All stages are reached, and all their rewards received. */
export function isTaskFinishAll(row: TaskRow, task: GDFireworksTask | null) {
  return !!task && row.stepCount.every((_, step) => isReached(row, task, step) && isReceived(task, step));
}

export function getPreShowTaskGoods({ quality, stepAwards }: TaskRow, step: number): StageReward[] {
  const numbers = (stepAwards[step] ?? '').split(',').map(Number);
  return Array.from({ length: Math.floor(numbers.length / 2) }, (_, index) => ({
    id: numbers[2 * index],
    count: numbers[2 * index + 1],
    quality: quality[step],
  }));
}

/**
 * What the row of a task shows: what waits there for the player; else what the present stage brings. Of a task that must
 * be bought first, the main reward of each stage.
 */
export function shownRewards(row: TaskRow, task: GDFireworksTask | null, isUnlocked: boolean): StageReward[] {
  const stages = row.stepCount.map((_, step) => getPreShowTaskGoods(row, step));
  if (!isUnlocked)
    return merge(
      stages.flatMap(([first]) => first ?? []),
      'last',
    );
  const due = stages.filter((_, step) => task && isReached(row, task, step) && !isReceived(task, step));
  return due.length ? merge(due.flat()) : (stages[getStep(row, task?.count ?? 0)] ?? []);
}

/** One entry for each item, in the frame of the first or the last stage that has it. */
function merge(rewards: readonly StageReward[], frame: 'first' | 'last' = 'first') {
  const merged = new Map<number, StageReward>();
  for (const reward of rewards) {
    const known = merged.get(reward.id);
    const quality = frame === 'first' && known ? known.quality : reward.quality;
    merged.set(reward.id, { ...reward, quality, count: reward.count + (known?.count ?? 0) });
  }
  return [...merged.values()];
}

export function stageName({ languageManager }: GameApplication, step: number) {
  const isEnglish = languageManager.language === LanguageType.english;
  return StringUtil.stringFormat(UIText.fireworksTaskStage, isEnglish ? step + 1 : MathUtil.numTransCh(step + 1));
}
