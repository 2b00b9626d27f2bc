import { shallowReactive } from '@vue/reactivity';
import type { GameApplication } from '../game/GameApplication';
import { deliver } from './deliver';
import { ofPlayer } from './PlayerScope';
import { fromText, toText } from './remembered';

type Value = string | number | boolean;
type Entries = ReadonlyMap<string, string>;

/** Keeps on the server what is remembered for the player. Features use `remembered`, which says what it gives. */
export class ClientSaveManager {
  /** By key, what it was last saved with and is still on its way: that holds until the server has answered. */
  private readonly saved = ofPlayer(() => shallowReactive(new Map<string, Entries>()));

  constructor(private readonly game: GameApplication) {}

  getkey(key: string) {
    return `${this.game.rootModel.player?.id}/${key}`;
  }

  read(fullKey: string): string | undefined {
    return this.saved.value.get(fullKey)?.get(fullKey) ?? this.game.rootModel.player?.clientSave.get(fullKey);
  }

  /** `callback` runs when the server has stored it all. Resolves when it has answered, also when it refuses. */
  async save(entries: Entries, callback?: () => void) {
    const { player } = this.game.rootModel;
    if (!player) return;
    const saved = this.saved.value;
    for (const key of entries.keys()) saved.set(key, entries);
    /** Never over what was saved later. */
    const current = () => new Map([...entries].filter(([key]) => saved.get(key) === entries));
    const isStored = await deliver(
      () => player.requestUpdateClientSave(current()),
      () => current().size > 0,
    );
    for (const key of current().keys()) saved.delete(key);
    if (isStored) callback?.();
  }

  // ---- One by one, for keys that are put together

  readServerData<T extends Value>(key: string, defaultValue: T) {
    return fromText(this.read(this.getkey(key)), defaultValue);
  }

  saveServerData(key: string, value: Value, callback?: () => void) {
    return this.savaServerDataMap(new Map([[key, value]]), callback);
  }

  /** Many with one request. */
  savaServerDataMap(map: ReadonlyMap<string, Value>, callback?: () => void) {
    return this.save(new Map([...map].map(([key, value]) => [this.getkey(key), toText(value)])), callback);
  }
}
