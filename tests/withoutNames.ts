import type { Plugin } from 'vite';

/** What is shipped, aside from the records, by whose names the local server knows them. */
const SHIPPED = /\/src\/(?!generated\/(r|testR)ecords\/)[^?]*(?<!\.(test|server))\.ts$/;

/** A build shortens the names of classes. Tests run without them too, so that nothing relies on them. */
export const withoutNames: Plugin = {
  name: 'without-names',
  enforce: 'post',
  transform(code, id) {
    if (!SHIPPED.test(id)) return null;
    const classes = [...code.matchAll(/^export (?:default )?class (\w+)/gm)].map(([, name]) => name);
    const hide = (name: string) =>
      `Object.defineProperties(${name}, { name: { value: '_' }, sourceName: { value: '${name}' } });`;
    return { code: [code, ...classes.map(hide)].join('\n'), map: null };
  },
};
