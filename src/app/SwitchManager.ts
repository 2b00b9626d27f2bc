import { reactive } from '@vue/reactivity';
import { reportError } from '../engine';
import type { GameApplication } from '../game/GameApplication';
import { SwitchKeys } from './SwitchKeys';

const KEYS = Object.values(SwitchKeys);
const OFF_BY_DEFAULT: readonly SwitchKeys[] = [
  SwitchKeys.Chatfunction,
  SwitchKeys.DronePlan,
  SwitchKeys.TimeAdjust,
  SwitchKeys.DtTimeCheck,
];
const isOnByDefault = (key: SwitchKeys) => !OFF_BY_DEFAULT.includes(key);

/** The operator's feature switches. */
export class SwitchManager {
  private readonly values = reactive(new Map(KEYS.map((key) => [key, isOnByDefault(key)])));

  constructor(private readonly game: GameApplication) {}

  start() {
    return this.reload();
  }

  /** Asks the platform again; the last values stay when it doesn't answer. */
  async reload() {
    try {
      const answers = await this.game.platform.checkSwitchs(KEYS, {}, KEYS.map(isOnByDefault));
      KEYS.forEach((key, index) => {
        this.values.set(key, answers[index]);
      });
    } catch (error) {
      reportError(error, 'The switches were not loaded:');
    }
  }

  get(key: SwitchKeys): boolean {
    return this.values.get(key)!;
  }
}
