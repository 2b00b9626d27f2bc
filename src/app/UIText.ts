import type { I18nUITextKeys } from '../generated/I18nUITextKeys';

let read: ((key: string) => string) | undefined;

/** Where the texts come from. */
export function setTextSource(getText: (key: string) => string) {
  read = getText;
}

/** The interface's texts as members under their keys, in the current language at each reading. */
export const UIText = new Proxy({} as Readonly<Record<keyof I18nUITextKeys, string>>, {
  get(target, key) {
    // Code that looks into objects asks for these; a text never has such a name.
    if (typeof key === 'symbol' || key in target) return Reflect.get(target, key);
    return read?.(key);
  },
});
