import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import type { Label, Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { countdown } from '../../ui/helpers/countdown';

/** What stands around the time: "Ends in: …", nothing, "… left". */
const FORMS = {
  prefix: (time: string) => UIText.activityEndCD_maohao + time,
  bare: (time: string) => time,
  suffix: (time: string) => `${time} ${UIText.houEnd.trim()}`,
};

export type TimeForm = keyof typeof FORMS;

interface TimeLeftOptions {
  form?: TimeForm;
  /** Called at the end, also when that is over from the start: for panels that close then. */
  onEnd?: () => void;
}

/**
 * Tells on a label how long an activity still runs, in days, hours, minutes and seconds:
 *
 *     showTimeLeft(this, this.labTime, () => manager.getActiveEndAt(), { onEnd: () => this.close() });
 */
export function showTimeLeft(
  { game, scope }: { game: GameApplication; scope: Scope },
  label: Label,
  end: () => number,
  { form = 'prefix', onEnd }: TimeLeftOptions = {},
) {
  const format = (seconds: number) => FORMS[form](TimeUtil.formatTime(seconds, true));
  countdown(game, scope, label, end, { format, onEnd, evenIfOver: true });
}
