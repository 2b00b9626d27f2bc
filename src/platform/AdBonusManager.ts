import type { GameApplication } from '../game/GameApplication';
import { EMBounsType } from '../generated/records';

/** Bonuses for videos that belong to no feature. There are none: each feature gives its own. */
export class AdBonusManager {
  constructor(readonly game: GameApplication) {}

  async init() {}

  async check() {
    return EMBounsType.None;
  }

  async play() {}
}
