// The code of the classes in `src/generated/records`.

import type {
  AddressType,
  Enumeration,
  Fields,
  FieldType,
  MapType,
  Notifies,
  RecordDeclaration,
  Requests,
  Scalar,
  ValueType,
  Words,
} from '../src/net/records';

type Declaration = RecordDeclaration | Enumeration;

/** What one `*.records.ts` file declares. */
export interface RecordsFile {
  /** Below the folder that was searched. */
  path: string;
  source: string;
  declarations: Record<string, Declaration>;
}

interface NumberedField {
  name: string;
  number: number;
  type: FieldType;
}

const MAX_FIELD_NUMBER = 8191;
/** Longer texts are as quick with the platform's decoder. */
const LONGEST_SHORT_TEXT = 32;

/** How the codec's functions call the scalars: `readInt32`, `writeInt32Field`, `sizeOfInt32Field`. */
const CODEC_NAMES: Record<Scalar, string> = {
  int32: 'Int32',
  int64: 'Int64',
  text: 'String',
  boolean: 'Boolean',
  float32: 'Float32',
};

/** What generated code may use of the codec. */
const CODEC_IMPORTS =
  /\b(TesselEntity|TesselRecord|dropUnseen|emitNotify|failNested|failOverrun|marshal|readSkip|sendRequest|unmarshal|(read|write|sizeOf)(Int32|Int64|String|Boolean|Float32|Content)(Field)?|writeFieldHeaderWithLength)\b/g;

/** Nothing of the class itself is needed there. */
const ADDRESS_OF = /\bAddress<(\w+)>/g;

/** Words that can't name an argument. */
const RESERVED =
  /^(arguments|await|break|case|catch|class|const|continue|debugger|default|delete|do|else|enum|eval|export|extends|false|finally|for|function|if|implements|import|in|instanceof|interface|let|new|null|package|private|protected|public|return|static|super|switch|this|throw|true|try|typeof|var|void|while|with|yield)$/;

/** File name → code. */
export function renderRecords(files: RecordsFile[]): Map<string, string> {
  return new Renderer(files).render();
}

class Renderer {
  private readonly names = new Map<Declaration, string>();
  /** Name of a class, enumeration or function → the module that has it. */
  private readonly modules = new Map<string, string>();
  /** The functions for each kind of map, shared by all records that have such a map. */
  private readonly maps = new Map<string, string>();

  constructor(private readonly files: RecordsFile[]) {
    for (const { path, declarations } of files) {
      for (const [name, declaration] of Object.entries(declarations)) {
        if (this.modules.has(name)) throw new Error(`${path}: ${name} is declared in another file too`);
        this.names.set(declaration, name);
        this.modules.set(name, moduleName(path));
      }
    }
  }

  render(): Map<string, string> {
    const bodies = new Map<string, string>();
    for (const { path, source, declarations } of this.files) {
      const docs = readDocs(source);
      const parts = Object.entries(declarations).map(([name, declaration]) => {
        try {
          return declaration.kind === 'enumeration'
            ? renderEnum(name, declaration, docs)
            : this.renderClass(name, declaration, docs);
        } catch (error) {
          throw new Error(`${path}: ${name}: ${(error as Error).message}`);
        }
      });
      bodies.set(moduleName(path), parts.join('\n'));
    }
    bodies.set('maps', [...this.maps.values()].join('\n'));
    bodies.set('entityClasses', this.renderEntityClasses());
    bodies.set('entityRequests', this.renderEntityRequests());

    const index = this.files.map(({ path }) => `export * from './${moduleName(path)}';\n`).join('');
    return new Map([
      ...[...bodies].map(([module, body]): [string, string] => [`${module}.ts`, this.withImports(module, body)]),
      ['index.ts', index],
    ]);
  }

  private withImports(self: string, body: string): string {
    const code = body.replace(/\/\*[\s\S]*?\*\/|'.*?'/g, ''); // without comments and texts
    const imports = new Map<string, Set<string>>();
    const add = (module: string, name: string) => {
      if (!imports.has(module)) imports.set(module, new Set());
      imports.get(module)!.add(name);
    };
    if (code.includes('TypedEmitter')) add('../../engine/TypedEmitter', 'TypedEmitter');
    for (const [name] of code.matchAll(CODEC_IMPORTS)) {
      add('../../net/tesselCodecUtils', name.startsWith('Tessel') ? `type ${name}` : name);
    }
    if (code.includes('tidyWords')) add('../../net/tidyWords', 'tidyWords');
    if (code.includes('Address<')) add('../../net/addresses', 'type Address');
    for (const [name] of code.replace(ADDRESS_OF, '').matchAll(/\b[A-Za-z]\w*\b/g)) {
      const module = this.modules.get(name);
      if (module && module !== self) add(`./${module}`, name);
    }
    for (const [, name] of code.matchAll(ADDRESS_OF)) {
      const module = this.modules.get(name)!;
      if (module !== self && !imports.get(`./${module}`)?.has(name)) add(`./${module}`, `type ${name}`);
    }
    const lines = [...imports].map(([module, names]) => `import { ${[...names].join(', ')} } from '${module}';\n`);
    return `// Generated by tools/records.ts.\n${lines.join('')}\n${body}`;
  }

  private renderClass(name: string, { kind, fields, requests, notifies }: RecordDeclaration, docs: Docs): string {
    const list = numberFields(fields);
    const isEntity = kind === 'entity';
    const members = list.map((field) => docs.comment(`${name}.${field.name}`) + this.renderMember(field));
    const sizes = list.map((field) => this.renderSize(field));
    const writes = [...list].reverse().map((field) => this.renderWrite(field));
    const contracts = isEntity ? this.renderContracts(name, requests, notifies) : '';
    const base = isEntity ? ` extends TypedEmitter<${name}Notifies>` : '';
    const phantoms = `declare readonly __requests: ${name}Requests;\ndeclare readonly __notifies: ${name}Notifies;\n`;

    return `${contracts}${docs.comment(name)}export class ${name}${base} {
${indent(1, (isEntity ? phantoms : '') + members.join('\n'))}

  __size(): number {
    return ${sizes.join(' +\n      ') || 0};
  }

  __marshal(): Uint8Array {
    return marshal(this);
  }

  __marshalTo(${list.length ? 'view' : '_view'}: DataView, at: number): number {
${indent(2, [...(list.some(({ type }) => isRecord(type)) ? ['let end: number;'] : []), ...writes].join('\n'))}
    return at;
  }

  __unmarshal(bytes: Uint8Array, clean = false): void {
    unmarshal(this, bytes, clean);
  }

${indent(1, this.renderReader(list))}
${isEntity ? indent(1, this.renderDispatch(notifies) + this.renderRequests(requests)) : ''}}
`;
  }

  /** The types of an entity's requests and notifies, for those who answer and send them. */
  private renderContracts(name: string, requests: Requests, notifies: Notifies): string {
    const pairs = Object.entries(requests).map(([method, [request, response]]) => {
      return `  ${method}: [request: ${this.nameOf(request)}, response: ${this.nameOf(response)}];\n`;
    });
    const payloads = Object.entries(notifies).map(([method, payload]) => {
      return `  ${method}: [payload: ${this.nameOf(payload)}];\n`;
    });
    return `export interface ${name}Requests {\n${pairs.join('')}}

export interface ${name}Notifies {\n${payloads.join('')}}\n\n`;
  }

  private renderMember({ name, type }: NumberedField): string {
    if (isMap(type)) return `${name} = new ${this.typeName(type)}();`;
    if (isRecord(type)) return `${name}: ${this.typeName(type)} | null = null;`;
    if (isAddress(type)) return `${name}: ${this.typeName(type)} = '';`;
    if (type === 'text' || isWords(type)) return `${name} = '';`;
    if (type === 'boolean') return `${name} = false;`;
    if (typeof type === 'string') return `${name} = 0;`;
    return `${name}: ${this.typeName(type)} = 0 as number;`; // the enumeration may have no 0
  }

  private renderSize({ name, type }: NumberedField): string {
    if (isMap(type)) return `(this.${name} ? sizeOf${this.mapFunctions(type)}(this.${name}) : 0)`;
    return this.sizeOf(type, `this.${name}`);
  }

  private sizeOf(type: ValueType | Words, value: string): string {
    if (isRecord(type)) return `sizeOfContentField(${value} ? ${value}.__size() : 0)`;
    const isFixed = type === 'boolean' || type === 'float32';
    return `sizeOf${codecName(type)}Field(${isFixed ? '' : value})`;
  }

  private renderWrite({ name, number, type }: NumberedField): string {
    if (isMap(type)) {
      return `if (this.${name}) at = write${this.mapFunctions(type)}(view, at, ${number}, this.${name});`;
    }
    return this.write(type, number, `this.${name}`);
  }

  private write(type: ValueType | Words, number: number, value: string): string {
    if (!isRecord(type)) return `at = write${codecName(type)}Field(view, at, ${number}, ${value});`;
    return `end = at;
if (${value}) at = ${value}.__marshalTo(view, at);
at = writeFieldHeaderWithLength(view, at, ${number}, end - at);`;
  }

  /** Writers send the fields in ascending order, so this looks for each where the one before has ended. */
  private renderReader(fields: NumberedField[]): string {
    const usesClean = fields.some(({ type }) => isMap(type) || isRecord(type));
    const reads = fields.map(({ name, number, type }) => {
      const read = this.renderRead(type, `this.${name}`, (value) => `this.${name} = ${value};`);
      return `if (header >> 3 === ${number}) {
${indent(1, read)}
  if (at >= end) break;
  header = view.getUint16(at, true);
}`;
    });
    return `__unmarshalFrom(view: DataView, at: number, size: number, ${usesClean ? 'clean' : '_clean'}: boolean): void {
  const end = at + size;
  while (at < end) {
    const start = at;
    let header = view.getUint16(at, true);
${indent(2, reads.join('\n'))}
    if (at === start) at += 2 + readSkip(view, at + 2, header & 7);
  }
  if (at > end) failOverrun();
}`;
  }

  /** Reads the field at `at`, whose header is known, and goes on behind it. */
  private renderRead(type: FieldType, current: string, store: (value: string) => string): string {
    const start = 'const wire = header & 7;\nat += 2;';
    if (codecName(type) !== 'String' && !isMap(type) && !isRecord(type)) {
      const name = codecName(type);
      // Most numbers take one byte. Reading those, and floats, right here is worth a tenth of the time.
      const usual = { Int32: 'wire === 0 ? view.getInt8(at) : ', Float32: 'wire === 2 ? view.getFloat32(at, true) : ' };
      const value = `${usual[name as keyof typeof usual] ?? ''}read${name}(view, at, wire)`;
      return `${start}\n${store(value)}\nat += 1 << wire;`;
    }
    return `${start}
const size = wire === 4 ? view.getInt8(at++) : readInt32(view, at, wire & 3);
if (wire !== 4) at += 1 << (wire & 3);
${codecName(type) === 'String' ? store(this.renderReadText(type)) : this.renderReadNested(type as MapType | ValueType, current, store)}
at += size;`;
  }

  private renderReadText(type: FieldType): string {
    const text = 'readString(view, at, wire, size)';
    return isWords(type) ? `tidyWords(${text}, ${type.longest}, ${type.lines})` : text;
  }

  /** Reads into the map or record that is there already. A new record is stored once it's complete. */
  private renderReadNested(type: MapType | ValueType, current: string, store: (value: string) => string): string {
    const check = 'if (wire < 4 || size >>> 0 > end - at) failNested(wire); // a negative size too';
    if (isMap(type)) {
      return `${check}\nread${this.mapFunctions(type)}(view, at, at + size, (${current} ??= new Map()), clean);`;
    }
    return `${check}
const current = size > 0 ? ${current} : null;
if (current) current.__unmarshalFrom(view, at, size, clean);
else if (size > 0) {
  const value = new ${this.typeName(type)}();
  value.__unmarshalFrom(view, at, size, clean);
  ${store('value')}
} else ${store('null')}`;
  }

  /** Writes the functions for this kind of map, once. Returns their names' common part. */
  private mapFunctions({ key, value }: MapType): string {
    const name = `Map_${codecName(key)}_${isRecord(value) ? this.typeName(value) : codecName(value)}`;
    if (!this.maps.has(name)) {
      for (const operation of ['read', 'write', 'sizeOf']) this.modules.set(operation + name, 'maps');
      this.maps.set(name, this.renderMapFunctions(name, key, value));
    }
    return name;
  }

  private renderMapFunctions(name: string, key: MapType['key'], value: ValueType): string {
    const keyType = key === 'text' ? 'string' : 'number';
    const valueType = isRecord(value) ? this.typeName(value) : this.typeName(asScalar(value));
    const size = `${this.sizeOf(asScalar(key), 'key')} + ${this.sizeOf(value, 'value')}`;
    const readKey = this.renderRead(asScalar(key), '', (read) => `key = ${read};`);
    // Writers list a map backwards, so that numbers mostly fall. In a map that was empty, those can't be there yet.
    const canFall = isRecord(value) && key !== 'text';
    const current = canFall ? '(key >= lowest ? map.get(key) : null)' : 'map.get(key)';
    const readValue = this.renderRead(value, current, (stored) => {
      return `map.set(key, ${stored}${stored === 'null' ? ' as never' : ''});`;
    });

    return `export function sizeOf${name}(map: Map<${keyType}, ${valueType}>): number {
  let size = sizeOfInt32Field(map.size);
  for (const ${size.includes('value') ? '[key, value] of map' : 'key of map.keys()'}) size += ${size};
  return sizeOfContentField(size);
}

export function write${name}(view: DataView, at: number, field: number, map: Map<${keyType}, ${valueType}>): number {
  const mapEnd = at;
  for (const [key, value] of map) {
${indent(2, `${isRecord(value) ? 'let end: number;\n' : ''}${this.write(value, 1, 'value')}`)}
    ${this.write(asScalar(key), 1, 'key')}
  }
  at = writeInt32Field(view, at, 0, map.size);
  return writeFieldHeaderWithLength(view, at, field, mapEnd - at);
}

export function read${name}(view: DataView, at: number, end: number, map: Map<${keyType}, ${valueType}>, clean: boolean): void {
  const seen = clean && map.size > 0 ? new Set<${keyType}>() : null;
${canFall ? '  let lowest = map.size > 0 ? -Infinity : Infinity;\n' : ''}  const countWire = view.getUint16(at, true) & 3;
  const count = readInt32(view, at + 2, countWire);
  at += 2 + (1 << countWire);
  if (count < 0) failOverrun();
  if (count === 0 && !seen) return;
  for (let i = 0; i < count; i++) {
    let header = view.getUint16(at, true);
    let key: ${keyType};
    {
${indent(3, readKey)}
    }
    seen?.add(key);
    if (header >> 3 === 2) {
      map.delete(key);
      continue;
    }
    if (header >> 3 !== 1) throw new Error();
    header = view.getUint16(at, true);
${indent(2, readValue)}
${canFall ? '    if (key < lowest) lowest = key;\n' : ''}  }
  if (at > end) failOverrun();
  if (seen) dropUnseen(map, seen);
}
`;
  }

  private renderDispatch(notifies: Notifies): string {
    const cases = Object.entries(notifies).map(([method, payload]) => {
      return `  if (method === '${method}') emitNotify(this, method, data, ${this.nameOf(payload)});\n`;
    });
    const parameters = cases.length ? 'method: string, data: Uint8Array' : '_method: string, _data: Uint8Array';
    return `\n__dispatchNotify(${parameters}): void {\n${cases.join('')}}\n`;
  }

  private renderRequests(requests: Requests): string {
    const methods = Object.entries(requests).map(([method, [request, response]]) => {
      const fields = numberFields(request.fields).map(({ name, type }) => ({
        name,
        argument: RESERVED.test(name) ? `${name}_` : name,
        type: `${this.typeName(type)}${isRecord(type) ? ' | null' : ''}`,
      }));
      const parameters = fields.map(({ argument, type }) => `${argument}: ${type}`).join(', ');
      const values = fields.map(({ name, argument }) => (name === argument ? name : `${name}: ${argument}`)).join(', ');
      const empty = `new ${this.nameOf(request)}()`;
      const message = values ? `Object.assign(${empty}, { ${values} })` : empty;
      return `\nrequest${method}(${parameters}): Promise<${this.nameOf(response)}> {
  return sendRequest(this, '${method}', ${message}, ${this.nameOf(response)});
}\n`;
    });
    return methods.join('');
  }

  private renderEntityClasses(): string {
    const lines = this.entities().map(([name]) => `  ['${name}', ${name}],\n`);
    return `/** The classes of all entities, by the type name in their addresses. */
export const entityClasses: ReadonlyMap<string, new () => TesselEntity> = new Map<string, new () => TesselEntity>([
${lines.join('')}]);
`;
  }

  private renderEntityRequests(): string {
    const lines = this.entities().map(([name, { requests }]) => {
      const pairs = Object.entries(requests).map(([method, [request, response]]) => {
        return `    ['${method}', [${this.nameOf(request)}, ${this.nameOf(response)}]],\n`;
      });
      return `  ['${name}', new Map<string, RequestClasses>([\n${pairs.join('')}  ])],\n`;
    });
    return `export type RequestClasses = readonly [request: new () => TesselRecord, response: new () => TesselRecord];

/** For the local server: the request and response class of each method, by entity class and method name. */
export const entityRequests: ReadonlyMap<string, ReadonlyMap<string, RequestClasses>> = new Map([
${lines.join('')}]);
`;
  }

  private entities(): [name: string, declaration: RecordDeclaration][] {
    const all = this.files.flatMap(({ declarations }) => Object.entries(declarations));
    return all.filter((one): one is [string, RecordDeclaration] => one[1].kind === 'entity');
  }

  private typeName(type: FieldType): string {
    if (type === 'text' || isWords(type)) return 'string';
    if (type === 'boolean') return 'boolean';
    if (typeof type === 'string') return 'number';
    if (isMap(type)) return `Map<${this.typeName(type.key)}, ${this.typeName(type.value)}>`;
    if (isAddress(type)) return `Address<${this.typeName(type.entity)}>`;
    return this.nameOf(typeof type === 'function' ? type() : type);
  }

  private nameOf(declaration: Declaration): string {
    const name = this.names.get(declaration);
    if (!name) throw new Error('uses a record that no *.records.ts file exports');
    return name;
  }
}

/** `String.fromCharCode` beats a text decoder on short texts, if one call gets all letters: so each length has its own. */
export function renderReadShortAscii(): string {
  const cases = Array.from({ length: LONGEST_SHORT_TEXT }, (_, index) => {
    const letters = Array.from({ length: index + 1 }, (_, i) => `c${i}`);
    return `    case ${letters.length}: {
      const ${letters.map((letter, i) => `${letter} = view.getUint8(at + ${i})`).join(', ')};
      return (${letters.join(' | ')}) > 127 ? null : String.fromCharCode(${letters.join(', ')});
    }\n`;
  });
  return `// Generated by tools/records.ts.

/** The text, or null when it's long or has other letters than ASCII. */
export function readShortAscii(view: DataView, at: number, length: number): string | null {
  switch (length) {
    case 0:
      return '';
${cases.join('')}    default:
      return null;
  }
}
`;
}

/** In ascending order. A text `id` is field 0, the others count from 1. */
function numberFields(fields: Fields): NumberedField[] {
  let last = 0;
  const list = Object.entries(fields).map(([name, field]): NumberedField => {
    if (!Array.isArray(field)) return { name, number: name === 'id' && field === 'text' ? 0 : ++last, type: field };
    last = field[0];
    return { name, number: last, type: field[1] };
  });
  list.sort((a, b) => a.number - b.number);
  list.forEach(({ name, number, type }, i) => {
    if (!type) throw new Error(`${name} names a record that is declared further down: write () => TheRecord`);
    if (number === list[i - 1]?.number) throw new Error(`${name} and ${list[i - 1].name} have the same field number`);
    if (!(number >= 0 && number <= MAX_FIELD_NUMBER)) throw new Error(`${name} can't have the field number ${number}`);
  });
  return list;
}

function renderEnum(name: string, { members }: Enumeration, docs: Docs): string {
  const lines = Object.entries(members).map(([member, value]) => {
    return indent(1, `${docs.comment(`${name}.${member}`)}${member} = ${value},\n`);
  });
  return `${docs.comment(name)}export enum ${name} {\n${lines.join('')}}\n`;
}

function codecName(type: FieldType): string {
  return CODEC_NAMES[asScalar(type)];
}

function asScalar(type: FieldType): Scalar {
  if (typeof type === 'string') return type;
  return isAddress(type) || isWords(type) ? 'text' : 'int32';
}

function isMap(type: FieldType): type is MapType {
  return typeof type === 'object' && type.kind === 'map';
}

function isAddress(type: FieldType): type is AddressType {
  return typeof type === 'object' && type.kind === 'address';
}

function isWords(type: FieldType): type is Words {
  return typeof type === 'object' && type.kind === 'words';
}

function isEnumeration(type: FieldType): type is Enumeration {
  return typeof type === 'object' && type.kind === 'enumeration';
}

function isRecord(type: FieldType): type is RecordDeclaration | (() => RecordDeclaration) {
  return typeof type !== 'string' && !isMap(type) && !isEnumeration(type) && !isAddress(type) && !isWords(type);
}

function moduleName(path: string): string {
  return path.replace(/\.records\.ts$/, '').replace(/[\\/]/g, '-');
}

function indent(levels: number, code: string): string {
  return code.replace(/^(?=.)/gm, '  '.repeat(levels));
}

interface Docs {
  /** The doc comment of `Record` or `Record.field`, with its line's end; empty when there is none. */
  comment(name: string): string;
}

/** Takes the doc comment above a declaration or field, or the comment behind it in its line. */
function readDocs(source: string): Docs {
  const texts = new Map<string, string>();
  let owner = '';
  const lines = /(?:\/\*\*((?:(?!\*\/)[\s\S])*)\*\/\s*\n)?^(export const |[ \t]+)(\w+)(?: =|: )(?:.*?\/\/ (.*))?/gm;
  for (const [, above, start, name, behind] of source.matchAll(lines)) {
    const isDeclaration = start.startsWith('export');
    if (isDeclaration) owner = name;
    const text = (above ?? behind ?? '').replace(/^\s*\* ?/gm, '').trim();
    if (text) texts.set(isDeclaration ? name : `${owner}.${name}`, text);
  }
  return {
    comment(name) {
      const text = texts.get(name);
      if (!text) return '';
      return text.includes('\n') ? `/**\n${text.replace(/^/gm, ' * ')}\n */\n` : `/** ${text} */\n`;
    },
  };
}
