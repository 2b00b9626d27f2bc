type Operation = (...args: any[]) => unknown;

/**
 * Stands in for an object of a host. It offers what `answers` names: values, or functions of the arguments.
 * Whoever passes callbacks gets the answer by them, later; a thrown error arrives as a failure.
 */
export class FakeApi {
  readonly calls: { name: string; args: any[] }[] = [];
  private readonly listeners = new Map<string, Operation[]>();
  /** What the client sees. */
  readonly api: any;

  constructor(
    private readonly answers: Record<string, unknown>,
    constants: object = {},
  ) {
    const operations = Object.keys(answers).map((name) => [name, (...args: any[]) => this.call(name, args)]);
    this.api = { ...Object.fromEntries(operations), ...constants };
  }

  private call(name: string, args: any[]) {
    this.calls.push({ name, args });
    const [options] = args;
    const listener = typeof options === 'function' ? options : options?.listener;
    if (name.startsWith('on') && listener) this.listeners.set(name, [...(this.listeners.get(name) ?? []), listener]);

    const answer = this.answers[name];
    const give = () => (typeof answer === 'function' ? answer(...args) : answer);
    if (!options?.success) return give();
    Promise.resolve().then(give).then(options.success, options.fail);
  }

  /** Calls all who listen. */
  fire(event: string, ...args: unknown[]) {
    for (const listener of this.listeners.get(event) ?? []) listener(...args);
  }

  count(name: string) {
    return this.calls.filter((call) => call.name === name).length;
  }

  /** What the last call of this name was given. */
  last(name: string) {
    return this.calls.findLast((call) => call.name === name)?.args[0];
  }
}
