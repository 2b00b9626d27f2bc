import type { GameApplication } from '../../game/GameApplication';
import type { ActivityHead } from './PlayerActivityManager';

/** An activity that has a beginning and an end. Its manager says which one it is. */
export abstract class Activity {
  constructor(protected readonly game: GameApplication) {}

  /** Null while the player has none. */
  abstract getInfo(): Pick<ActivityHead, 'openAt' | 'closeAt'> | null;

  activeIsOpen() {
    return this.game.playerActivityManager.isRunning(this.getInfo());
  }

  /** 0 while the player has none. */
  getActiveEndAt() {
    return this.getInfo()?.closeAt ?? 0;
  }
}
