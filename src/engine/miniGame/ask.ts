/** How a host answers: one of the two is called, later. */
export interface Callbacks<T = unknown> {
  success(result: T): void;
  fail(error?: unknown): void;
}

/** Awaits an operation that answers by callbacks. */
export function ask<T>(operation: (callbacks: Callbacks<T>) => void): Promise<T> {
  return new Promise((success, fail) => operation({ success, fail }));
}
