import { reactive, ref, shallowRef } from '@vue/reactivity';
import { expect, it, vi } from 'vitest';
import { takeErrors } from '../../tests/errors';
import { Scope } from './Scope';

it('shows an update only when it is complete', async () => {
  const entity = reactive({ level: 1, exp: 90 });
  const seen: string[] = [];
  new Scope({}).follow(
    () => `${entity.level}/${entity.exp}`,
    (now, old) => seen.push(`${old} → ${now}`),
  );
  expect(seen).toEqual(['undefined → 1/90']);

  entity.level = 2;
  entity.exp = 5;
  expect(seen).toHaveLength(1);
  await Promise.resolve();
  expect(seen[1]).toBe('1/90 → 2/5');
});

it('calls back for other values only, lists by their elements, other objects by identity', async () => {
  const clock = ref(10);
  const wing = reactive({ id: 'w', level: 1 });
  const worn = shallowRef(wing);
  const pairs = ref([[1, 'a']]);
  const [onText, onObject, onList] = [vi.fn(), vi.fn(), vi.fn()];
  const scope = new Scope({});
  scope.watch(() => (clock.value > 15 ? 'late' : 'early'), onText);
  scope.watch(() => worn.value, onObject);
  scope.watch(() => [clock.value > 0, ...pairs.value.map(([id, name]) => [id, name])], onList);

  clock.value = 12;
  wing.level = 2;
  await Promise.resolve();
  expect([onText, onObject, onList].map((one) => one.mock.calls.length)).toEqual([0, 0, 0]);

  clock.value = 16;
  worn.value = reactive({ id: 'w', level: 2 });
  pairs.value[0][1] = 'b';
  await Promise.resolve();
  expect(onText).toHaveBeenCalledWith('late', 'early');
  expect(onObject).toHaveBeenCalledOnce();
  expect(onList).toHaveBeenCalledWith([true, [1, 'b']], [true, [1, 'a']]);
});

it('hears what a callback itself changes, and what it changes for others', async () => {
  const count = ref(0);
  const sum = ref(0);
  const onSum = vi.fn();
  const scope = new Scope({});
  scope.watch(
    () => count.value,
    (now) => {
      sum.value += now;
      if (now < 3) count.value += 1;
    },
  );
  scope.watch(() => sum.value, onSum);
  count.value = 1;
  await Promise.resolve();
  expect(sum.value).toBe(6);
  expect(onSum).toHaveBeenLastCalledWith(6, expect.anything());
});

it('reports a callback or getter that throws and still runs the others', async () => {
  const player = shallowRef<{ level: number } | null>({ level: 1 });
  const levels: (number | undefined)[] = [];
  const scope = new Scope({});
  const fails = () => {
    throw new Error('callback');
  };
  scope.watch(() => player.value, fails);
  scope.follow(
    () => player.value!.level,
    (level) => levels.push(level),
  );

  player.value = null;
  await Promise.resolve();
  player.value = { level: 2 };
  await Promise.resolve();
  expect(levels).toEqual([1, 2]);
  expect(takeErrors().map((error) => (error as Error).message.slice(0, 11))).toEqual([
    'callback',
    'Cannot read',
    'callback',
  ]);
});

it('ends all watches on dispose, those already queued too, and can be used again', async () => {
  const level = ref(1);
  const label = { string: '' };
  const scope = new Scope({});
  scope.bind(label, 'string', () => `Lv.${level.value}`);
  expect(label.string).toBe('Lv.1');

  level.value = 2;
  scope.dispose();
  scope.dispose();
  await Promise.resolve();
  expect(label.string).toBe('Lv.1');

  scope.bind(label, 'string', () => String(level.value));
  level.value = 3;
  await Promise.resolve();
  expect(label.string).toBe('3');
});

it('runs only the watchers of the field that changed', async () => {
  const items = reactive(new Map(Array.from({ length: 1000 }, (_, id) => [id, { count: 0 }])));
  const getter = vi.fn((id: number) => items.get(id)!.count);
  const scope = new Scope({});
  for (const id of items.keys())
    scope.watch(
      () => getter(id),
      () => {},
    );
  getter.mockClear();

  items.get(500)!.count = 7;
  await Promise.resolve();
  expect(getter.mock.calls).toEqual([[500]]);
});
