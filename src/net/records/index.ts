/**
 * The language of the `*.records.ts` files: what travels between client and server.
 *
 * `tools/records.ts` reads the declarations and writes a class for each into `src/generated/records`.
 * Game code imports those classes, never the declarations.
 */

/** Whole number of 32 bits. */
export const int32 = 'int32';
/** Whole number of up to 53 bits; times are epoch milliseconds. */
export const int64 = 'int64';
export const text = 'text';
export const boolean = 'boolean';
export const float32 = 'float32';

export type Scalar = typeof int32 | typeof int64 | typeof text | typeof boolean | typeof float32;

export interface Enumeration {
  kind: 'enumeration';
  members: Record<string, number>;
}

export interface RecordDeclaration {
  kind: 'record' | 'entity';
  fields: Fields;
  requests: Requests;
  notifies: Notifies;
}

export interface MapType {
  kind: 'map';
  key: Scalar | Enumeration;
  value: ValueType;
}

/** A text that says where an entity lives. */
export interface AddressType {
  kind: 'address';
  entity: RecordDeclaration | (() => RecordDeclaration);
}

/** A text that a player has written: others can't trust it. */
export interface Words {
  kind: 'words';
  longest: number;
  lines: number;
}

/** A record may be named by a function, for one that is declared further down or refers to itself. */
export type ValueType = Scalar | Enumeration | AddressType | RecordDeclaration | (() => RecordDeclaration);
export type FieldType = ValueType | MapType | Words;
/** Fields are numbered from 1 in their order; `[7, int32]` gives a number, and the next field goes on from there. */
export type Fields = Record<string, FieldType | [number: number, type: FieldType]>;
/** Method name → request and response. */
export type Requests = Record<string, [request: RecordDeclaration, response: RecordDeclaration]>;
/** Method name → payload. */
export type Notifies = Record<string, RecordDeclaration>;

/** A value nested in messages, entities and other records. */
export function record(fields: Fields = {}): RecordDeclaration {
  return { kind: 'record', fields, requests: {}, notifies: {} };
}

/** A request, a response or the payload of a notify: sent once. */
export const message = record;

/** State that the server keeps up to date at an address. Its text field `id` needs no mention. */
export function entity(
  fields: Fields = {},
  { requests = {}, notifies = {} }: { requests?: Requests; notifies?: Notifies } = {},
): RecordDeclaration {
  return { kind: 'entity', fields: { id: text, ...fields }, requests: { ...requests }, notifies };
}

/** Gives an entity of a lower folder the requests of a feature. */
export function addRequests(target: RecordDeclaration, requests: Requests): void {
  for (const method of Object.keys(requests)) {
    if (method in target.requests) throw new Error(`The request ${method} is declared twice`);
  }
  Object.assign(target.requests, requests);
}

/**
 * Gives an entity of a lower folder the fields of a feature. One that is there already keeps its number, and learns whose
 * address it holds; a new one comes with its number: `{ wishes: [81, address(GDWishes)] }`.
 */
export function addFields(target: RecordDeclaration, fields: Fields): void {
  for (const [name, field] of Object.entries(fields)) {
    const known = target.fields[name];
    if (known ? Array.isArray(field) : !Array.isArray(field)) {
      throw new Error(`${name}: a new field needs a number, one that is there keeps its own`);
    }
    if (known && wireOf(typeOf(known)) !== wireOf(typeOf(field))) throw new Error(`${name} is a field of another kind`);
    target.fields[name] = Array.isArray(known) ? [known[0], typeOf(field)] : field;
  }
}

const typeOf = (field: Fields[string]) => (Array.isArray(field) ? field[1] : field);

/** Addresses travel as texts. */
function wireOf(type: FieldType): unknown {
  if (typeof type !== 'object') return type;
  if (type.kind === 'map') return `${wireOf(type.key)} to ${wireOf(type.value)}`;
  return type.kind === 'address' || type.kind === 'words' ? text : type;
}

/** The address of an entity: `home: address(GDHome)`, `members: map(int32, address(GDMember))`. */
export function address(entity: AddressType['entity']): AddressType {
  return { kind: 'address', entity };
}

/**
 * A text that players write, such as a name. Whoever reads it gets so many letters and lines at most, and no signs that
 * turn a sentence around.
 */
export function words(longest: number, lines = 1): Words {
  return { kind: 'words', longest, lines };
}

export function map(key: Scalar | Enumeration, value: ValueType): MapType {
  return { kind: 'map', key, value };
}

/** Named whole numbers; as a field, an int32. */
export function enumeration(members: Record<string, number>): Enumeration {
  return { kind: 'enumeration', members };
}
