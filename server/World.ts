import { type Address, typeOfAddress } from '../src/net/addresses';
import type { TesselEntity, TesselRecord } from '../src/net/tesselCodecUtils';
import type { Random } from './Random';

export type EntityType<T extends TesselEntity = TesselEntity> = new () => T;

/** An entity as it was when somebody last looked. */
interface Entry {
  entity: TesselEntity;
  bytes: Uint8Array;
  /** Another one after every change; 0 when nobody has looked yet. */
  revision: number;
  /** Addresses that its texts name. */
  references: string[];
}

const addresses = new WeakMap<object, string>();

/** Where the entity lives: what other entities and messages name it by. */
export function addressOf<E extends TesselEntity>(entity: E): Address<E> {
  const address = addresses.get(entity);
  if (!address) throw new Error(`This ${entity.constructor.name} was not made by \`create\` or \`get\``);
  return address;
}

/** Every entity that clients can come to see. */
export class World {
  private readonly entries = new Map<string, Entry>();
  private lastId = 0;
  private lastRevision = 0;

  /** One of many: an item, a guild, an order. Name it to the client by its `addressOf` or its id. */
  create<T extends TesselEntity>(type: EntityType<T>, values: Partial<T> = {}): T {
    return this.add(Object.assign(new type(), values), values.id ?? String(++this.lastId));
  }

  add<T extends TesselEntity>(entity: T, id: string): T {
    const address = toAddress(entity.constructor.name, id);
    if (this.entries.has(address)) throw new Error(`There is a ${address} already`);
    entity.id = id;
    addresses.set(entity, address);
    this.entries.set(address, { entity, bytes: new Uint8Array(), revision: 0, references: [] });
    return entity;
  }

  remove(entity: TesselEntity) {
    this.entries.delete(addressOf(entity));
  }

  /** The entity that an address names; nothing for one that was left out. */
  at<E extends TesselEntity>(address: Address<E> | undefined): E | undefined {
    return this.entries.get(address ?? '')?.entity as E | undefined;
  }

  /** All that a list names: `world.all(garden.beds.values())`. */
  all<E extends TesselEntity>(addresses: Iterable<Address<E>>): E[] {
    return [...addresses].flatMap((address) => this.at(address) ?? []);
  }

  /** For what a client says: by its id or its address, if it is one of these. */
  find<T extends TesselEntity>(type: EntityType<T>, addressOrId: string): T | undefined {
    const entity = this.at(typeOfAddress(addressOrId) ? addressOrId : toAddress(type.name, addressOrId));
    return entity instanceof type ? entity : undefined;
  }

  /** The entity's state at this moment. */
  look(address: string): Entry | undefined {
    const entry = this.entries.get(address);
    if (!entry) return undefined;
    const bytes = entry.entity.__marshal();
    if (!entry.revision || Buffer.compare(bytes, entry.bytes)) {
      entry.bytes = bytes;
      entry.revision = ++this.lastRevision;
      entry.references = referencesIn(entry.entity);
    }
    return entry;
  }
}

export function toAddress(type: string, id: string) {
  return `${type}#${id}@GameSpace#1`;
}

/** The addresses that a record names, in itself or in the records and maps within. */
export function referencesIn(value: unknown): string[] {
  if (typeof value === 'string') return typeOfAddress(value) ? [value] : [];
  if (value instanceof Map) return [...value.values()].flatMap(referencesIn);
  if (isRecord(value)) return Object.values(value).flatMap(referencesIn);
  return [];
}

/**
 * Encodes a record so that its maps arrive in the order in which they were filled (the codec puts last entries first), or
 * in any order.
 */
export function encode(record: TesselRecord, luck?: Random): Uint8Array {
  return reordered(record, (entries) => (luck ? luck.sample(entries, entries.length) : entries.reverse())).__marshal();
}

function reordered<T>(value: T, order: <E>(entries: E[]) => E[]): T {
  if (value instanceof Map) {
    return new Map(order([...value]).map(([key, entry]) => [key, reordered(entry, order)])) as T;
  }
  if (!isRecord(value)) return value;
  const copy = Object.create(Object.getPrototypeOf(value));
  for (const [name, field] of Object.entries(value)) copy[name] = reordered(field, order);
  return copy;
}

export function isRecord(value: unknown): value is TesselRecord {
  return typeof value === 'object' && value !== null && '__marshal' in value;
}
