import { boolean, entity, enumeration, float32, int32, int64, map, message, record, text } from '../../src/net/records';

// A bag as the benchmark reads and writes it.

export const SampleProperty = record({ type: int32, value: float32 });
export const SampleEquip = record({
  properties: map(int32, SampleProperty),
  level: int32,
  mythicsProperties: map(int32, SampleProperty),
  openBoxMulti: int32,
});
export const SampleGem = record({ shape: text, colors: map(int32, int32) });
export const SampleMythic = record({ level: int32, progress: int32 });
export const SampleItem = record({
  id: text,
  templateId: int32,
  count: int32,
  equipInfo: SampleEquip,
  gemInfo: SampleGem,
  mythicInfo: SampleMythic,
});
export const SampleBag = message({ items: map(int32, SampleItem) });

// Single fields, for the tests of the bytes.

export const SampleLong = record({ value: [2, int64] });
export const SampleText = record({ value: text });
export const SampleNumbers = record({ values: [3, map(int32, int32)] });
export const SampleNested = record({ child: [10, SampleMythic] });

// One of every kind.

/** Two moods. */
export const SampleMood = enumeration({
  Calm: 1,
  Wild: 300, // takes two bytes
});

export const SampleKinds = record({
  id: text,
  small: int32,
  big: int64,
  title: text,
  isOpen: boolean,
  ratio: float32,
  /** Refers to itself. */
  child: () => SampleKinds,
  late: [20, SampleMood],
  after: int32,
  numbers: map(int32, int32),
  names: map(int64, text),
  flags: map(text, boolean),
  ratios: map(SampleMood, float32),
  children: map(text, () => SampleKinds),
  byNumber: map(int32, () => SampleKinds),
});

export const ReqSampleFeed = message({ food: text, package: int32 });
export const RespSampleFeed = message({ isHappy: boolean });
export const EvtSampleGrown = message({ size: int32 });

export const SamplePet = entity(
  { size: int32, foods: map(int32, text), mood: () => SampleKinds },
  { requests: { Feed: [ReqSampleFeed, RespSampleFeed] }, notifies: { grown: EvtSampleGrown } },
);
