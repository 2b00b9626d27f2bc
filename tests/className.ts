/** The name that a class has in the sources; `withoutNames` has taken it away. */
export const className = (type: { name: string; sourceName?: string } | undefined) =>
  type && Object.hasOwn(type, 'sourceName') ? type.sourceName : type?.name;
