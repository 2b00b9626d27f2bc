import { EMFunctionType } from '../app/EMFunctionType';
import type { GameApplication } from '../game/GameApplication';

/** They take turns in one place of the main screen. */
const ROTATING = [EMFunctionType.Hunting, EMFunctionType.Trade, EMFunctionType.HolidayIsland];

/** Chooses the activity that the main screen shows in its rotating place. */
export class RotationActManager {
  constructor(private readonly game: GameApplication) {}

  /** The running one, else the next to start; null when none is planned. */
  get mainUIShowFunctionType(): EMFunctionType | null {
    const { functionManager, timerManager } = this.game;
    const planned = ROTATING.flatMap((type) => {
      const times = functionManager.timesOf(type);
      if (!times || timerManager.hasCome(times.endAt)) return [];
      return [{ type, startAt: timerManager.hasCome(times.startAt) ? 0 : times.startAt }];
    });
    planned.sort((a, b) => a.startAt - b.startAt);
    return planned[0]?.type ?? null;
  }
}
