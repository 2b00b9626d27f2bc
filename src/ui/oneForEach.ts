/** For `Panel.with`: the same kind of widget under each name of a list. */
export function oneForEach<K extends string, T>(names: Readonly<Record<K, unknown>>, kind: T) {
  return Object.fromEntries(Object.keys(names).map((name) => [name, kind])) as Record<K, T>;
}
