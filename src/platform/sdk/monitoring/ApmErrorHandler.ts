import { onError } from '../../../engine';
import { ApmHandler } from './ApmHandler';
import { ApmLog } from './ApmLog';

/** Where an error was thrown: the end of the first line of its stack that names a place. */
const PLACE = /([^\s()@]+):(\d+):(\d+)\)?$/m;

/** Reports the client's errors, soon. */
export class ApmErrorHandler extends ApmHandler {
  handle() {
    if (!this.config.EnabledAppOnErr) return;
    onError((error) => {
      const [, url = '', line = 0, column = 0] = PLACE.exec(error.stack ?? '') ?? [];
      this.report(url, Number(line), Number(column), String(error), error.stack);
    });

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
    console.warn('[APM] onerror: ', msg, url, line, column, JSON.stringify(details));
    new ApmLog(this.collector, 'unc-err', details).tryReport();
  }
}
