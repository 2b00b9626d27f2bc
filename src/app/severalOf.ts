/** What English doesn't count: some gold, but some diamonds. */
const UNCOUNTED = /(?:^Stone|Gold|Silver|Cash|Experience|Energy|Growth|Fodder|Dust|Powder|Food|Iron|Wood|Wheat|s)$/;

/** An item's name for several of them. Chinese ones stay as they are. */
export const severalOf = (name: string) => (/[a-z]$/.test(name) && !UNCOUNTED.test(name) ? `${name}s` : name);
