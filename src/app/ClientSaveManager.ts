import type { GameApplication } from '../game/GameApplication';
import { ClientUtil } from './ClientUtil';

type Value = string | number | boolean;

/** The player's own values under keys, kept on the server so that they follow the player to every device. */
export class ClientSaveManager {
  constructor(private readonly game: GameApplication) {}

  getkey(key: string) {
    return `${this.game.rootModel.player!.id}/${key}`;
  }

  /** What the server holds; a value saved a moment ago shows when the server's update has arrived. */
  readServerData(key: string, defaultValue: boolean): boolean;
  readServerData<T>(key: string, defaultValue: T): string | T;
  readServerData<T>(key: string, defaultValue: T) {
    const stored = this.game.rootModel.player?.clientSave.get(this.getkey(key));
    if (stored === undefined) return defaultValue;
    return typeof defaultValue === 'boolean' ? stored === 'true' : stored;
  }

  /** `callback` runs when the server has stored the value, and never when it refuses. */
  saveServerData(key: string, value: string | boolean, callback?: () => void) {
    this.savaServerDataMap(new Map([[key, value]]), callback);
  }

  /** Saves many values with one request. */
  savaServerDataMap(map: ReadonlyMap<string, Value>, callback?: () => void) {
    ClientUtil.sendMessage(async () => {
      const entries = new Map([...map].map(([key, value]) => [this.getkey(key), String(value)]));
      await this.game.rootModel.player!.requestUpdateClientSave(entries);
      callback?.();
    });
  }
}
