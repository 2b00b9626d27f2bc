import type { HostStorage } from './host';

/** Keeps texts for this run only. */
export class MemoryStorage implements HostStorage {
  private readonly texts = new Map<string, string>();

  getItem(key: string) {
    return this.texts.get(key) ?? null;
  }

  setItem(key: string, value: string) {
    this.texts.set(key, value);
  }

  removeItem(key: string) {
    this.texts.delete(key);
  }

  clear() {
    this.texts.clear();
  }
}
