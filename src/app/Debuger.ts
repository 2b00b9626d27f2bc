import { IS_LOGGING } from './settings';

/** The debug log. What the game tells of its work stays out of players' consoles; what goes wrong doesn't. */
export class Debuger {
  static LogContent(...content: unknown[]) {
    // biome-ignore lint/suspicious/noConsole: This is where all such lines pass.
    if (IS_LOGGING) console.log(...content);
  }

  static LogWorning(text: string) {
    console.warn(text);
  }

  static LogError(text: string) {
    console.error(text);
  }
}
