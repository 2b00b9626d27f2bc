/** A promise together with the functions that settle it, so that its maker and its fulfiller can be apart. */
export class Defer<T = void> {
  readonly promise: Promise<T>;
  readonly resolve!: (value?: T | PromiseLike<T>) => void;
  readonly reject!: (reason?: unknown) => void;

  constructor() {
    this.promise = new Promise<T>((resolve, reject) => {
      Object.assign(this, { resolve, reject });
    });
  }
}
