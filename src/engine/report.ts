/** Where errors of callbacks go that must not take others with them. */
export let reportError: (error: unknown) => void = (error) => console.error(error);

/** Tests collect such errors and fail on them. */
export function setErrorReporter(reporter: (error: unknown) => void) {
  reportError = reporter;
}

/** Runs a callback of somebody else; its error is reported and ends only this one call. */
export function guarded(run: () => void) {
  try {
    run();
  } catch (error) {
    reportError(error);
  }
}
