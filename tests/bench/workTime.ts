import { openSync, readSync } from 'node:fs';

const buffer = Buffer.alloc(64);
let file: number | null = null;
try {
  file = openSync(`/proc/self/task/${process.pid}/schedstat`, 'r');
} catch {}

/** Milliseconds that this thread has worked, whoever else keeps the machine busy; elsewhere than on Linux, the time. */
export function workTime() {
  if (file === null) return performance.now();
  // Brings the kernel's figure up to date.
  process.cpuUsage();
  return Number(buffer.toString('latin1', 0, readSync(file, buffer, 0, buffer.length, 0)).split(' ')[0]) / 1e6;
}
