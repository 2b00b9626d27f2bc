/** Work that is put off until the running code is through. */
export interface Job {
  (): void;
  /** False: skip it. */
  active?: boolean;
  /** True: it may queue itself again while it runs. */
  allowRecurse?: boolean;
}

const queue: Job[] = [];
let flushIndex = 0;
let isFlushing = false;
let isFlushPending = false;

/** Runs the job with the next microtask, once, after those queued before it. */
export function queueJob(job: Job) {
  const searchFrom = isFlushing && job.allowRecurse ? flushIndex + 1 : flushIndex;
  if (!queue.includes(job, searchFrom)) queue.push(job);
  if (isFlushing || isFlushPending) return;
  isFlushPending = true;
  queueMicrotask(flush);
}

/** Jobs queued meanwhile run in the same flush. A job that throws ends it and drops the rest. */
function flush() {
  isFlushPending = false;
  isFlushing = true;
  try {
    for (; flushIndex < queue.length; flushIndex++) {
      const job = queue[flushIndex];
      if (job.active !== false) job();
    }
  } finally {
    flushIndex = 0;
    queue.length = 0;
    isFlushing = false;
  }
}
