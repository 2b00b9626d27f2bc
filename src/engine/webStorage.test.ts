import { expect, test } from 'vitest';
import { MemoryStorage } from './MemoryStorage';
import { webStorage } from './webStorage';

test('what a full storage refuses is still read back, and stored once there is room', () => {
  const disk = new MemoryStorage();
  let full = false;
  const storage = webStorage(() => ({
    getItem: (key) => disk.getItem(key),
    removeItem: (key) => disk.removeItem(key),
    setItem(key, value) {
      if (full) throw new Error('QuotaExceededError');
      disk.setItem(key, value);
    },
  }));
  storage.setItem('volume', '1');
  full = true;
  storage.setItem('volume', '2');
  expect(storage.getItem('volume')).toBe('2');
  full = false;
  storage.setItem('volume', '3');
  expect([storage.getItem('volume'), disk.getItem('volume')]).toEqual(['3', '3']);
  storage.removeItem('volume');
  expect(storage.getItem('volume')).toBeNull();
});

test('a forbidden storage lasts for the run', () => {
  const storage = webStorage(() => {
    throw new Error('SecurityError');
  });
  storage.setItem('a', '1');
  expect(storage.getItem('a')).toBe('1');
  storage.removeItem('a');
  expect(storage.getItem('a')).toBeNull();
});
