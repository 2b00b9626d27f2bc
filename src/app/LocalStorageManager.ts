import { host } from '../engine';
import type { GameApplication } from '../game/GameApplication';

/** Values under names: on this device, or with the player on the server. */
export class LocalStorageManager {
  constructor(private readonly game: GameApplication) {}

  readServerData<T extends string | number | boolean>(key: string, defaultValue: T) {
    return this.game.clientSaveManager.readServerData(key, defaultValue);
  }

  saveServerData(key: string, value: string | number | boolean, callback?: () => void) {
    return this.game.clientSaveManager.saveServerData(key, value, callback);
  }

  /** Stored values come back as text. */
  readData<T>(key: string, defaultValue: T): string | T {
    return host.storage.getItem(key) ?? defaultValue;
  }

  saveData(key: string, value: string | number) {
    host.storage.setItem(key, String(value));
  }
}
