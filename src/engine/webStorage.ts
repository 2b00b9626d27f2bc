import type { HostStorage } from './host';
import { MemoryStorage } from './MemoryStorage';

/**
 * The browser's storage, which may be forbidden or full at any moment.
 * What it refuses is kept for this run, so that the game at least agrees with itself.
 */
export function webStorage(open: () => HostStorage): HostStorage {
  const refused = new MemoryStorage();
  return {
    getItem(key) {
      const kept = refused.getItem(key);
      if (kept !== null) return kept;
      try {
        return open().getItem(key);
      } catch {
        return null;
      }
    },
    setItem(key, value) {
      try {
        open().setItem(key, value);
        refused.removeItem(key);
      } catch {
        refused.setItem(key, value);
      }
    },
    removeItem(key) {
      refused.removeItem(key);
      try {
        open().removeItem(key);
      } catch {
        // Nothing is there to remove.
      }
    },
  };
}
