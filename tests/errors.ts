import { setErrorReporter } from '../src/engine/report';

let errors: unknown[] = [];

/** Collects what callbacks throw; a test that leaves one here has failed. */
export function collectErrors() {
  setErrorReporter((error, doing) => errors.push(doing ? new Error(`${doing} ${error}`, { cause: error }) : error));
}

/** The errors since the last call, for tests that expect them. */
export function takeErrors() {
  const taken = errors;
  errors = [];
  return taken;
}
