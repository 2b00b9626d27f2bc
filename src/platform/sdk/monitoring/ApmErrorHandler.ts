import { ApmHandler } from './ApmHandler';
import { ApmLog } from './ApmLog';

/** Reports errors that nobody catches, soon. */
export class ApmErrorHandler extends ApmHandler {
  handle() {
    if (!this.config.EnabledAppOnErr) return;
    globalThis.addEventListener?.('error', ({ filename, lineno, colno, message, error }) =>
      this.report(filename, lineno, colno, message, error?.stack),
    );

    // The native runtime repeats itself: each message counts once.
    const known = new Set<string>();
    globalThis.nativeRuntime?.onError?.((file, line, message, stack) => {
      if (known.has(message)) return;
      known.add(message);
      const lines = stack.split('\n').map((text) => text.slice(text.indexOf(']') + 1));
      this.report(file, line, 0, message, lines);
    });
  }

  private report(url: string, line: number, column: number, msg: string, stack: unknown) {
    const details = { url, line, column, msg, stack };
    console.log('[APM] onerror: ', msg, url, line, column, JSON.stringify(details));
    new ApmLog(this.collector, 'unc-err', details).tryReport();
  }
}
