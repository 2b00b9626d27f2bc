/** The debug log. */
export class Debuger {
  static LogContent(...content: unknown[]) {
    // biome-ignore lint/suspicious/noConsole: This is where all such lines pass.
    console.log(...content);
  }

  static LogWorning(text: string) {
    console.warn(text);
  }

  static LogError(text: string) {
    console.error(text);
  }
}
