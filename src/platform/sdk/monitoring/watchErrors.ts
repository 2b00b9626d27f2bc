import type { NewLog } from './Apm';

/** Reports errors that nobody catches, soon. */
export function watchErrors(newLog: NewLog) {
  const report = (url: string, line: number, column: number, msg: string, stack: unknown) => {
    const details = { url, line, column, msg, stack };
    console.log('[APM] onerror: ', msg, url, line, column, JSON.stringify(details));
    newLog('unc-err', details).tryReport();
  };

  globalThis.addEventListener?.('error', ({ filename, lineno, colno, message, error }) =>
    report(filename, lineno, colno, message, error?.stack),
  );

  // The native runtime repeats itself: each message counts once.
  const known = new Set<string>();
  globalThis.nativeRuntime?.onError?.((file, line, message, stack) => {
    if (known.has(message)) return;
    known.add(message);
    const lines = stack.split('\n').map((text) => text.slice(text.indexOf(']') + 1));
    report(file, line, 0, message, lines);
  });
}
