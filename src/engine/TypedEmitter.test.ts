import { effect, reactive } from '@vue/reactivity';
import { expect, test } from 'vitest';
import { TypedEmitter } from './TypedEmitter';

/** Calls `run` and returns the names of the listeners that it reached. */
function recorder() {
  const calls: string[] = [];
  const reached = (run: () => void) => {
    calls.length = 0;
    run();
    return calls.join(' ');
  };
  return { reached, listener: (name: string) => () => void calls.push(name) };
}

test('off drops the listeners of one context, or of all without a context', () => {
  const emitter = new TypedEmitter();
  const { reached, listener } = recorder();
  const [a, b] = [{}, {}];
  const f = listener('f');
  emitter.on('x', f, a);
  emitter.on('x', f, a);
  emitter.on('x', f, b);
  emitter.off('x', f, a);
  expect(reached(() => emitter.emit('x'))).toBe('f');
  emitter.on('x', f, a);
  emitter.off('x', f);
  expect(reached(() => emitter.emit('x'))).toBe('');
  expect(emitter.listenerCount('x')).toBe(0);
});

test('off can spare the persistent listeners', () => {
  const emitter = new TypedEmitter();
  const { reached, listener } = recorder();
  const f = listener('f');
  emitter.on('x', f);
  emitter.once('x', f);
  emitter.off('x', f, null, true);
  expect(reached(() => emitter.emit('x'))).toBe('f');
  expect(emitter.listenerCount('x')).toBe(1);
});

test.each([
  ['of the same context', true, true],
  ['of any context when it has none itself', false, true],
])('a once-listener takes along every registration of its function %s', (_, onceHasContext, onHasContext) => {
  const emitter = new TypedEmitter();
  const { reached, listener } = recorder();
  const f = listener('f');
  const ctx = {};
  emitter.once('x', f, onceHasContext ? ctx : null);
  emitter.on('x', f, onHasContext ? ctx : null);
  expect(reached(() => emitter.emit('x'))).toBe('f f');
  expect(reached(() => emitter.emit('x'))).toBe('');
});

test('a once-listener can register itself again while it is called', () => {
  const emitter = new TypedEmitter();
  let calls = 0;
  const f = () => {
    calls++;
    emitter.once('x', f);
  };
  emitter.once('x', f);
  emitter.emit('x');
  emitter.emit('x');
  expect(calls).toBe(2);
});

test('offCtx drops a context under every name, and keeps the names', () => {
  const emitter = new TypedEmitter();
  const { reached, listener } = recorder();
  const a = {};
  emitter.on('x', listener('ax'), a);
  emitter.on(1, listener('a1'), a);
  emitter.on('x', listener('x'));
  emitter.offCtx(a);
  expect(reached(() => emitter.emit('x'))).toBe('x');
  expect(reached(() => emitter.emit('1'))).toBe('');
  emitter.offCtx(null);
  expect(reached(() => emitter.emit('x'))).toBe('');
  expect(emitter.eventNames().sort()).toEqual(['1', 'x']);
  emitter.clear();
  expect(emitter.eventNames()).toEqual([]);
});

test('an emit reaches the listeners that there were when it began', () => {
  const emitter = new TypedEmitter();
  const { reached, listener } = recorder();
  const [second, third] = [listener('second'), listener('third')];
  emitter.on('x', () => {
    emitter.off('x', second);
    emitter.on('x', third);
  });
  emitter.on('x', second);
  expect(reached(() => emitter.emit('x'))).toBe('second');
  expect(reached(() => emitter.emit('x'))).toBe('third');
});

test('a failing listener ends the emit', () => {
  const emitter = new TypedEmitter();
  const { reached, listener } = recorder();
  emitter.on('x', () => {
    throw new Error('broken');
  });
  emitter.on('x', listener('next'));
  expect(reached(() => expect(() => emitter.emit('x')).toThrow('broken'))).toBe('');
});

test('listening through a reactive view wakes no watcher and wraps nothing', () => {
  const emitter = new TypedEmitter();
  const view = reactive(emitter) as TypedEmitter;
  let runs = 0;
  effect(() => {
    runs++;
    view.listenerCount('x');
    view.eventNames();
  });
  const ctx = { name: 'ctx' };
  let seen: unknown;
  view.on(
    'x',
    function (this: unknown) {
      seen = this;
    },
    ctx,
  );
  emitter.emit('x');
  expect(seen).toBe(ctx);
  view.offCtx(ctx);
  view.clear();
  expect(runs).toBe(1);
});
