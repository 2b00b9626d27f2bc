import { computed, type WritableComputedRef } from '@vue/reactivity';
import { ClientUtil } from './ClientUtil';

/** `true` stands for any boolean, and so on. */
type Kind<T> = T extends boolean ? boolean : T extends number ? number : T extends string ? string : T;

/**
 * A value that the game remembers for its player, on all of his devices:
 *
 *     readonly sells = remembered('UIShowEquipStatus', true); // true until he chooses
 *     sells.value = false;
 *
 * What is set holds at once. The server hears of it, after a lost connection too; when it refuses, the player reads why,
 * and the old value is back. The next player has his own. Booleans, numbers, texts, and plain data as JSON.
 *
 * `isBare`: the server knows the key as it stands, without the player's id before it.
 */
export function remembered<T extends boolean | number | string | object>(
  key: string | (() => string),
  initial: T,
  { isBare = false } = {},
): WritableComputedRef<Kind<T>> {
  const saves = () => ClientUtil.game.clientSaveManager;
  const fullKey = () => {
    const name = typeof key === 'string' ? key : key();
    return isBare ? name : saves().getkey(name);
  };
  return computed({
    get: () => fromText(saves().read(fullKey()), initial),
    set(value) {
      const text = toText(value);
      if (saves().read(fullKey()) !== text) saves().save(new Map([[fullKey(), text]]));
    },
  });
}

export const toText = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value));

/** As the kind of `initial`, which also stands for what is missing or damaged. */
export function fromText<T>(text: string | undefined, initial: T) {
  return (text === undefined ? initial : parse(text, initial)) as Kind<T>;
}

function parse(text: string, initial: unknown): unknown {
  if (typeof initial === 'string') return text;
  if (typeof initial === 'boolean') return text === 'true';
  if (typeof initial === 'number') return Number.isNaN(Number(text)) ? initial : Number(text);
  try {
    const data = JSON.parse(text);
    if (Array.isArray(initial)) return Array.isArray(data) ? data : initial;
    return { ...(initial as object), ...data };
  } catch {
    return initial;
  }
}
