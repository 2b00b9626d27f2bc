import { host } from '../engine';
import type { GameApplication } from '../game/GameApplication';

/** Values under names: on this device, or with the player on the server. */
export class LocalStorageManager {
  constructor(private readonly game: GameApplication) {}

  /** Stored values come back as text. */
  readData<T>(key: string, defaultValue: T): string | T {
    return host.storage.getItem(key) ?? defaultValue;
  }

  saveData(key: string, value: string | number) {
    host.storage.setItem(key, String(value));
  }

  /** The player's value, as the default's kind: text, number or boolean. */
  readServerData(key: string, defaultValue: boolean): boolean;
  readServerData(key: string, defaultValue: number): number;
  readServerData(key: string, defaultValue: string): string;
  readServerData(key: string, defaultValue: string | number | boolean) {
    const stored = this.game.clientSaveManager.readServerData(key, defaultValue);
    if (typeof defaultValue !== 'number') return stored;
    const number = Number(stored);
    return Number.isNaN(number) ? defaultValue : number;
  }

  /** `callback` runs when the server has stored the value. */
  saveServerData(key: string, value: string | number | boolean, callback?: () => void) {
    this.game.clientSaveManager.saveServerData(key, typeof value === 'number' ? String(value) : value, callback);
  }
}
