/** A request was refused, or nobody answered. That happens, and is no fault of the client. */
export class RequestFailure extends Error {}

let writeDown = (error: unknown, doing?: string) => console.error(...(doing ? [doing, error] : [error]));
const listeners = new Set<(error: Error) => void>();

/** Tests collect what would be written to the console; whoever has listened so far hears no more. */
export function setErrorReporter(reporter: (error: unknown, doing?: string) => void) {
  writeDown = reporter;
  listeners.clear();
}

/** Hears of every fault of the client, for the rest of the run. */
export function onError(listener: (error: Error) => void) {
  listeners.add(listener);
}

/** Where everything goes that was caught and that nobody else can deal with. `doing` says what went wrong. */
export function reportError(error: unknown, doing?: string) {
  writeDown(error, doing);
  tellError(error);
}

/** For errors that the host has written to the console already. */
export function tellError(error: unknown) {
  // Hosts and servers that refuse something often do so with a text or a record.
  if (!(error instanceof Error) || error instanceof RequestFailure) return;
  for (const listener of listeners) listener(error);
}

/** Runs a callback of somebody else; its error is reported and ends only this one call. */
export function guarded(run: () => void) {
  try {
    run();
  } catch (error) {
    reportError(error);
  }
}
