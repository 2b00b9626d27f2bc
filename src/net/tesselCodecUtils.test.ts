import { effect, reactive } from '@vue/reactivity';
import { expect, test } from 'vitest';
import {
  EvtSampleGrown,
  ReqSampleFeed,
  RespSampleFeed,
  SampleBag,
  SampleItem,
  SampleKinds,
  SampleLong,
  SampleMood,
  SampleMythic,
  SampleNested,
  SampleNumbers,
  SamplePet,
  SampleText,
} from '../generated/testRecords';
import { getManager, setManager, type TesselRecord } from './tesselCodecUtils';

const hex = (bytes: Uint8Array) =>
  Buffer.from(bytes)
    .toString('hex')
    .replace(/..(?=.)/g, '$& ');
const fromHex = (text: string) => new Uint8Array(Buffer.from(text.replaceAll(' ', ''), 'hex'));

/** Reads into a new record, or into the given one. */
function read<T extends TesselRecord>(target: T, bytes: string, clean = false): T {
  target.__unmarshal(fromHex(bytes), clean);
  return target;
}

const mythic = (level: number, progress = 0) => Object.assign(new SampleMythic(), { level, progress });

test.each<[new () => TesselRecord, object, string]>([
  [EvtSampleGrown, { size: 5 }, '08 00 05'],
  [EvtSampleGrown, { size: 300 }, '09 00 2c 01'],
  [EvtSampleGrown, { size: -129 }, '09 00 7f ff'],
  [EvtSampleGrown, { size: 40000 }, '0a 00 40 9c 00 00'],
  [SampleLong, { value: 2 ** 32 }, '13 00 00 00 00 00 01 00 00 00'],
  [SampleLong, { value: 2 ** 31 }, '13 00 00 00 00 80 00 00 00 00'],
  [SampleLong, { value: -4294967297 }, '13 00 ff ff ff ff fe ff ff ff'],
  [SampleLong, { value: Number.MIN_SAFE_INTEGER }, '13 00 01 00 00 00 00 00 e0 ff'],
  [SampleText, { value: 'abc' }, '0c 00 03 61 62 63'],
  [SampleText, { value: '' }, '0c 00 00'],
  [SampleText, { value: '二阶🐟' }, '0c 00 0a e4 ba 8c e9 98 b6 f0 9f 90 9f'],
  [SampleText, { value: 'x'.repeat(127) }, `0c 00 7f${' 78'.repeat(127)}`],
  [SampleText, { value: 'x'.repeat(128) }, `0d 00 80 00${' 78'.repeat(128)}`],
  [SampleText, { value: 'x'.repeat(32768) }, `0e 00 00 80 00 00${' 78'.repeat(32768)}`],
  [SampleNumbers, { values: new Map([[7, 9]]) }, '1c 00 09 00 00 01 08 00 07 08 00 09'],
  [
    SampleNumbers,
    { values: new Map([[7, 9]]).set(8, 10) },
    '1c 00 0f 00 00 02 08 00 08 08 00 0a 08 00 07 08 00 09', // entries backwards
  ],
  [SampleBag, { items: new Map() }, '0c 00 03 00 00 00'],
  [SampleNested, { child: null }, '54 00 00'],
  [SampleNested, { child: mythic(1, 2) }, '54 00 06 08 00 01 10 00 02'],
  [RespSampleFeed, { isHappy: true }, '08 00 01'],
])('%o with %o is written and read as the protocol says', (Record, values, bytes) => {
  const record = Object.assign(new Record(), values);
  expect(hex(record.__marshal())).toBe(bytes);
  expect(record.__size()).toBe(fromHex(bytes).length);
  expect(read(new Record(), bytes)).toEqual(record);
});

test('a map that was set to absent is not written', () => {
  expect(new SampleNumbers().__size()).toBe(6);
  const record = new SampleNumbers();
  record.values = null as never;
  expect(record.__marshal()).toHaveLength(0);
});

function makeKinds(): SampleKinds {
  const child = Object.assign(new SampleKinds(), { title: '\ufeff标题', small: -1 });
  return Object.assign(new SampleKinds(), {
    id: 'a'.repeat(33),
    small: -32769,
    big: 1_700_000_000_123,
    title: `${'é'.repeat(200)}\u0000`,
    isOpen: true,
    ratio: -0.5,
    child,
    late: SampleMood.Wild,
    after: 2 ** 31 - 1,
    numbers: new Map([[-5, 128]]).set(70000, -(2 ** 31)),
    names: new Map([[2 ** 40, 'later']]).set(1, ''),
    flags: new Map([['on', true]]).set('关', false),
    ratios: new Map([[SampleMood.Calm, 1.5]]),
    children: new Map([['first', Object.assign(new SampleKinds(), { big: -(2 ** 33) })]]),
    byNumber: new Map([[3, new SampleKinds()]]).set(-3, child).set(9, null as never),
  });
}

test('a record of every kind comes back as it was', () => {
  const bytes = makeKinds().__marshal();
  expect(read(new SampleKinds(), hex(bytes))).toEqual(makeKinds());
  // The bytes of a received frame rarely begin where their buffer does.
  const frame = new Uint8Array(bytes.length + 20);
  frame.set(bytes, 7);
  const copy = new SampleKinds();
  copy.__unmarshal(frame.subarray(7, 7 + bytes.length));
  expect(copy).toEqual(makeKinds());
});

test('broken UTF-8 and halves of surrogate pairs become replacement characters', () => {
  expect(read(new SampleText(), '0c 00 03 61 ff 62').value).toBe('a\ufffdb');
  const bytes = Object.assign(new SampleText(), { value: 'a\ud83d' }).__marshal();
  expect(hex(bytes)).toBe('0c 00 04 61 ef bf bd');
});

test.each([
  ['sets, deletes and spares entries', '1c 00 0c 00 00 02 08 00 03 08 00 1e 10 00 01', { 2: 2, 3: 30 }, { 3: 30 }],
  ['leaves all or nothing', '1c 00 03 00 00 00', { 1: 1, 2: 2, 3: 3 }, {}],
  ['leaves a map that it does not mention', '', { 1: 1, 2: 2, 3: 3 }, { 1: 1, 2: 2, 3: 3 }],
])('an update of a map %s', (_, bytes, afterPartial, afterFull) => {
  for (const [clean, expected] of [
    [false, afterPartial],
    [true, afterFull],
  ] as const) {
    const record = new SampleNumbers();
    for (const key of [1, 2, 3]) record.values.set(key, key);
    read(record, bytes, clean);
    expect(Object.fromEntries(record.values)).toEqual(expected);
  }
});

test('an update changes nested records in place, and only the fields that it carries', () => {
  const record = Object.assign(new SampleNested(), { child: mythic(1, 7) });
  const { child } = record;
  read(record, '54 00 03 08 00 02');
  expect(record.child).toBe(child);
  expect(child).toEqual(mythic(2, 7));
  expect(read(record, '54 00 00').child).toBeNull();

  const bag = new SampleBag();
  const item = Object.assign(new SampleItem(), { templateId: 1, count: 5 });
  bag.items.set(4, item);
  read(bag, '0c 00 0c 00 00 01 08 00 04 0c 00 03 08 00 09');
  expect(bag.items.get(4)).toBe(item);
  expect(item).toMatchObject({ templateId: 9, count: 5 });
});

test('an entry that one update lists twice is put together from both', () => {
  const twice = '0c 00 15 00 00 02 08 00 04 0c 00 03 08 00 09 08 00 04 0c 00 03 10 00 02';
  expect(read(new SampleBag(), twice).items.get(4)).toMatchObject({ templateId: 9, count: 2 });
});

test('unknown fields are skipped, whatever their wire', () => {
  const unknown = ['c8 00 01', 'c9 00 01 02', 'ca 00 01 02 03 04', 'cb 00 01 02 03 04 05 06 07 08'];
  unknown.push('cc 00 02 01 02', 'cd 00 01 00 01', 'ce 00 01 00 00 00 01');
  for (const field of unknown) expect(read(new EvtSampleGrown(), `${field} 08 00 05`).size, field).toBe(5);
});

test.each<[new () => TesselRecord, string, string | RegExp | ErrorConstructor]>([
  [EvtSampleGrown, '0b 00 01 00 00 00 00 00 00 00', 'Invalid wire of int32 field 3'],
  [EvtSampleGrown, '0f 00 01 00 00 00 00 00 00 00', 'Invalid wire of int32 field 7'],
  [EvtSampleGrown, 'cf 00 01 00 00 00 00 00 00 00', 'Invalid wire of int32 field 3'], // the length of an unknown field
  [EvtSampleGrown, 'cc 00 ff 08 00 05', RangeError], // a negative one
  [SampleLong, '14 00 01 00', /int64.*4/],
  [SampleText, '09 00 01 00', 'Invalid String wire1'],
  [SampleNested, '53 00 08 00 01 00 00 00 00 00', /wire/],
  [EvtSampleGrown, '08', RangeError], // ends in the header,
  [EvtSampleGrown, '0a 00 01 00', RangeError], // in a value,
  [SampleText, '0c 00 05 61', RangeError], // in a text,
  [SampleNested, '54 00 04 08 00 01 10', RangeError], // in a nested header,
  [SampleNested, '54 00 04 0a 00 01 00 10 00 02 00', RangeError], // behind its own record
  [SampleText, '0c 00 ff 61 62 63', RangeError], // a negative length
  [SampleNumbers, '1c 00 09 00 00 01 18 00 07 08 00 09', Error], // neither set nor delete
  [SampleNumbers, '1c 00 0c 02 00 ff ff ff 7f 08 00 07 08 00 09', RangeError], // 2 billion entries
  [SampleNumbers, '1c 00 03 00 00 ff', RangeError], // minus one entry
])('%o refuses %s', (Record, bytes, error) => {
  expect(() => read(new Record(), bytes)).toThrow(error);
});

test('a field that fails leaves those before it read, and itself as it was', () => {
  const record = mythic(1, 1);
  expect(() => read(record, '08 00 05 12 00 07')).toThrow();
  expect(record).toEqual(mythic(5, 1));
});

test('damaged bytes are read or refused, and never take long', () => {
  const bytes = makeKinds().__marshal();
  let seed = 1;
  const random = (below: number) => {
    seed = (seed * 48271) % 0x7fffffff;
    return seed % below;
  };
  const start = performance.now();
  let refused = 0;
  for (let i = 0; i < 5000; i++) {
    const damaged = bytes.slice(0, random(4) ? bytes.length : random(bytes.length));
    for (let n = random(4); n >= 0; n--) damaged[random(damaged.length || 1)] = random(256);
    try {
      new SampleKinds().__unmarshal(damaged, random(2) === 0);
    } catch {
      refused++;
    }
  }
  expect(refused).toBeGreaterThan(1000);
  expect(performance.now() - start).toBeLessThan(3000);
});

test.each<[new () => TesselRecord, unknown, string]>([
  [EvtSampleGrown, 2 ** 31, 'Invalid value of Int32 field: 2147483648'],
  [EvtSampleGrown, Number.NaN, 'Invalid value of Int32 field: NaN'],
  [SampleLong, 2 ** 53, 'Invalid value of Int64 field: 9007199254740992'],
])('%o refuses to write %d', (Record, value, message) => {
  const record = Object.assign(new Record(), { value, size: value });
  expect(() => record.__marshal()).toThrow(message);
});

test('a notify is read only when somebody listens', () => {
  const pet = new SamplePet();
  const broken = fromHex('0f');
  pet.__dispatchNotify('grown', broken);
  pet.__dispatchNotify('toString', broken);
  const sizes: number[] = [];
  pet.on('grown', (payload) => sizes.push(payload.size));
  pet.__dispatchNotify('grown', fromHex('08 00 05'));
  pet.__dispatchNotify('shrunk', broken);
  expect(sizes).toEqual([5]);
  expect(() => pet.__dispatchNotify('grown', broken)).toThrow();
});

test('a request goes to the method at the address of its entity', async () => {
  const before = getManager();
  const pet = new SamplePet();
  setManager({
    getAddress: (entity) => (entity === pet ? 'SamplePet#1@Space#1' : undefined),
    request: async (route, message, createResponse) => {
      expect(route).toBe('SamplePet#1@Space#1.Feed');
      expect(message).toEqual(Object.assign(new ReqSampleFeed(), { food: 'fish', package: 3 }));
      return createResponse();
    },
  });
  try {
    expect(await pet.requestFeed('fish', 3)).toBeInstanceOf(RespSampleFeed);
  } finally {
    setManager(before);
  }
});

test('an update through a reactive view wakes only the watchers of what changed', () => {
  const pet = new SamplePet();
  pet.size = 5;
  pet.foods.set(1, 'fish').set(2, 'leaf');
  pet.mood = Object.assign(new SampleKinds(), { small: 1, big: 2 });
  const view = reactive(pet) as SamplePet;
  const woken: string[] = [];
  const reads = {
    size: () => view.size,
    id: () => view.id,
    'food 1': () => view.foods.get(1),
    'food 2': () => view.foods.get(2),
    small: () => view.mood?.small,
    big: () => view.mood?.big,
  };
  for (const [name, look] of Object.entries(reads)) {
    effect(() => {
      look();
      woken.push(name);
    });
  }
  woken.length = 0;

  const update = new SamplePet();
  Object.assign(update, { id: 'p', size: 5, mood: Object.assign(new SampleKinds(), { small: 1, big: 3 }) });
  update.foods.set(1, 'fish').set(2, 'bone');
  view.__unmarshal(update.__marshal(), true);
  expect(woken.sort()).toEqual(['big', 'food 2', 'id']);
  expect(pet).toEqual(update);
});
