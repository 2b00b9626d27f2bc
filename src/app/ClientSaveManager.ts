import type { GameApplication } from '../game/GameApplication';
import { isLost } from '../net/Transport';
import { ClientUtil } from './ClientUtil';
import { ofPlayer } from './PlayerScope';

type Value = string | number | boolean;

/** The player's own values under keys, kept on the server so that they follow the player to every device. */
export class ClientSaveManager {
  /** The request that last saved each key. */
  private readonly latest = ofPlayer(() => new Map<string, object>());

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

  /**
   * `callback` runs when the server has stored the value, and never when it refuses. What is lost with the connection
   * is sent again when the player is back.
   */
  saveServerData(key: string, value: string | boolean, callback?: () => void) {
    this.savaServerDataMap(new Map([[key, value]]), callback);
  }

  /** Saves many values with one request. Resolves when the server has answered, also when it refuses. */
  savaServerDataMap(map: ReadonlyMap<string, Value>, callback?: () => void) {
    return ClientUtil.sendMessage(async () => {
      await this.store(new Map([...map].map(([key, value]) => [this.getkey(key), String(value)])));
      callback?.();
    });
  }

  private async store(entries: Map<string, string>) {
    const latest = this.latest.value;
    for (const key of entries.keys()) latest.set(key, entries);
    // While the client brings the player back, the server doesn't know yet who asks.
    if (this.game.rootModel.reconnecting) await ClientUtil.waitConnect();
    while (entries.size > 0) {
      try {
        await this.game.rootModel.player!.requestUpdateClientSave(entries);
        return;
      } catch (error) {
        if (!isLost(error) || this.latest.value !== latest) throw error;
      }
      await ClientUtil.waitConnect();
      // Never over what was saved later.
      for (const key of entries.keys()) if (latest.get(key) !== entries) entries.delete(key);
    }
  }
}
