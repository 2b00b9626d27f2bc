// How fast records are read and written, next to a well-known library.

import protobufjs from 'protobufjs';
import { SampleBag, SampleEquip, SampleItem, SampleProperty } from '../../src/generated/testRecords';

const ITEMS = 200;
const ROUNDS = 150;
/** The first rounds warm the compiler up. */
const WARM_UP = 50;
const RUNS_PER_ROUND = 10;

/** The same records for protobufjs, whose field numbers begin at 1. */
const PROTO = `
syntax = "proto3";
message SampleProperty { int32 type = 1; float value = 2; }
message SampleEquip {
  map<int32, SampleProperty> properties = 1;
  int32 level = 2;
  map<int32, SampleProperty> mythicsProperties = 3;
  int32 openBoxMulti = 4;
}
message SampleGem { string shape = 1; map<int32, int32> colors = 2; }
message SampleMythic { int32 level = 1; int32 progress = 2; }
message SampleItem {
  int32 templateId = 1;
  int32 count = 2;
  SampleEquip equipInfo = 3;
  SampleGem gemInfo = 4;
  SampleMythic mythicInfo = 5;
  string id = 6;
}
message SampleBag { map<int32, SampleItem> items = 1; }
`;

/** How many times as fast as the other library we are, on a bag of 200 items. */
export async function benchCodec(): Promise<Record<string, number>> {
  const bag = makeBag();
  const bytes = bag.__marshal();

  const protobuf = compileProtobuf();
  const message = toPlain(bag);
  const protobufBytes = new Uint8Array(protobuf.encode(message).finish());

  const times = measure({
    decode: () => new SampleBag().__unmarshal(bytes),
    encode: () => bag.__marshal(),
    'decode vs protobufjs': () => protobuf.decode(protobufBytes),
    'encode vs protobufjs': () => protobuf.encode(message).finish(),
  });
  const ratios = Object.keys(times).filter((name) => name.includes(' vs '));
  return Object.fromEntries(ratios.map((name) => [name, times[name] / times[name.split(' vs ')[0]]]));
}

/** Median time of each in ms. They take turns, so that a busy machine slows all of them alike. */
function measure(runs: Record<string, () => unknown>): Record<string, number> {
  const times: Record<string, number[]> = Object.fromEntries(Object.keys(runs).map((name) => [name, []]));
  for (let round = 0; round < ROUNDS; round++) {
    for (const [name, run] of Object.entries(runs)) {
      const start = performance.now();
      for (let i = 0; i < RUNS_PER_ROUND; i++) run();
      if (round >= WARM_UP) times[name].push(performance.now() - start);
    }
  }
  const median = (list: number[]) => list.sort((a, b) => a - b)[list.length >> 1];
  return Object.fromEntries(Object.entries(times).map(([name, list]) => [name, median(list) / RUNS_PER_ROUND]));
}

/** 200 pieces of equipment, each with the four attributes that every piece has. */
function makeBag(): SampleBag {
  const bag = new SampleBag();
  for (let i = 0; i < ITEMS; i++) {
    const equipInfo = Object.assign(new SampleEquip(), { level: i });
    for (let type = 101; type <= 104; type++) {
      equipInfo.properties.set(type, Object.assign(new SampleProperty(), { type, value: i * 12.5 + type }));
    }
    const id = `${(0x5f3a11c0 + i * 977).toString(16)}${i}`;
    bag.items.set(i, Object.assign(new SampleItem(), { id, templateId: 20_100_000 + i * 13, count: 1, equipInfo }));
  }
  return bag;
}

function toPlain(value: unknown): any {
  if (typeof value !== 'object' || value === null) return value;
  const entries = value instanceof Map ? [...value] : Object.entries(value);
  return Object.fromEntries(entries.map(([key, one]) => [key, toPlain(one)]));
}

/** The library writes code for each message when it is first used. */
const compileProtobuf = () => protobufjs.parse(PROTO).root.lookupType('SampleBag');
