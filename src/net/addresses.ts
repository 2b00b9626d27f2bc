/** The address of an entity of this class. Any text will do, but not the address of another class. */
export type Address<E = unknown> = string & { readonly __entity?: E };

/** Where an entity lives: "<EntityType>#<EntityId>@<SpaceType>#<SpaceId>". */
const ADDRESS = /^([\w-]+)#[\w-]+@[\w-]+#[\w-]+$/;
/** A method of an entity: "<address>.<method>". */
const ROUTE = /^(([\w-]+)#[\w-]+@[\w-]+#[\w-]+)\.([\w$-]+)$/;

/** The type of the entity at the address; undefined when the text is no address. */
export function typeOfAddress(text: string): string | undefined {
  return ADDRESS.exec(text)?.[1];
}

export function parseRoute(route: string): { address: string; type: string; method: string } | null {
  const [, address, type, method] = ROUTE.exec(route) ?? [];
  return address ? { address, type, method } : null;
}

/** Methods of a route that carry an entity's state; all others are its own notifies. */
export const UPDATE = '$update$';
/** Everything: map entries that it doesn't list are gone. */
export const UPDATE_CLEAN = '$update_clean$';
