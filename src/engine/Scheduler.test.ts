import { expect, it, vi } from 'vitest';
import { type Job, queueJob } from './Scheduler';

/** Queues jobs that write their names down, and gives what was written in one flush. */
async function runAll(queue: (log: string[], job: (name: string, more?: () => void) => Job) => void) {
  const log: string[] = [];
  queue(log, (name, more) => () => {
    log.push(name);
    more?.();
  });
  await Promise.resolve();
  return log.join(' ');
}

it('runs each queued job once, in order, after the running code', async () => {
  const ran = await runAll((log, job) => {
    const [a, b] = [job('a'), job('b')];
    for (const one of [a, b, a, a]) queueJob(one);
    log.push('first');
  });
  expect(ran).toBe('first a b');
});

it('runs a job again when another one asks for it later in the same flush', async () => {
  const ran = await runAll((_, job) => {
    const a = job('a');
    queueJob(a);
    queueJob(job('b', () => queueJob(a)));
    queueJob(job('c'));
  });
  expect(ran).toBe('a b c a');
});

it.each([
  [false, 'a'],
  [true, 'a a'],
])('with allowRecurse %s a job that queues itself once runs as "%s"', async (allowRecurse, expected) => {
  const ran = await runAll((log, job) => {
    const a = job('a', () => log.length === 1 && queueJob(a));
    a.allowRecurse = allowRecurse;
    queueJob(a);
  });
  expect(ran).toBe(expected);
});

it('skips jobs that are no longer active', async () => {
  const ran = await runAll((_, job) => {
    const ended = job('ended');
    queueJob(ended);
    queueJob(job('other'));
    ended.active = false;
  });
  expect(ran).toBe('other');
});

it('drops the rest of a flush whose job throws, and starts afresh', async () => {
  const flushes: (() => void)[] = [];
  vi.stubGlobal('queueMicrotask', (flush: () => void) => flushes.push(flush));
  const dropped = vi.fn();
  queueJob(() => {
    throw new Error('broken');
  });
  queueJob(dropped);
  expect(flushes).toHaveLength(1);
  expect(flushes[0]).toThrow('broken');
  vi.unstubAllGlobals();

  expect(await runAll((_, job) => queueJob(job('next')))).toBe('next');
  expect(dropped).not.toHaveBeenCalled();
});
