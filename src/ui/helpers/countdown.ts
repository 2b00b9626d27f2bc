import { TimeUtil } from '../../app/TimeUtil';
import type { Label, Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';

interface CountdownOptions {
  /** Writes the seconds that are left; 01:02:05 unless given. */
  format?: (seconds: number) => string;
  /** Called when the time runs out while somebody watches. */
  onEnd?: () => void;
  /** Calls `onEnd` also when the time is over from the start; for panels that close with it. */
  evenIfOver?: boolean;
}

/**
 * Shows on a label how long it is until a moment in epoch ms, read anew whenever it changes:
 *
 *     countdown(game, this.scope, this.labTime, () => shop.refreshAt, { onEnd: () => this.refresh() });
 */
export function countdown(
  game: GameApplication,
  scope: Scope,
  label: Label,
  end: () => number,
  { format = TimeUtil.formatTime, onEnd, evenIfOver }: CountdownOptions = {},
) {
  const left = () => Math.max(0, game.timerManager.secondsLeft(end()));
  scope.follow(left, (seconds, before) => {
    label.string = format(seconds);
    const isFirst = before === undefined;
    if (seconds === 0 && (!isFirst || evenIfOver)) onEnd?.();
  });
}
