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

/** A record may be named by a function, for one that is declared further down or refers to itself. */
export type ValueType = Scalar | Enumeration | RecordDeclaration | (() => RecordDeclaration);
export type FieldType = ValueType | MapType;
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

export function map(key: Scalar | Enumeration, value: ValueType): MapType {
  return { kind: 'map', key, value };
}

/** Named whole numbers; as a field, an int32. */
export function enumeration(members: Record<string, number>): Enumeration {
  return { kind: 'enumeration', members };
}
