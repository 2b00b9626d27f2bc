/** The debug log. */
export class Debuger {
  static LogContent(text: string) {
    console.log(text);
  }

  static LogWorning(text: string) {
    console.warn(text);
  }

  static LogError(text: string) {
    console.error(text);
  }
}
