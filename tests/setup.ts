// Runs before every test file.
import '../src/engine/nodeCanvas';
import { afterEach } from 'vitest';
import { setHost } from '../src/engine/host';
import { nodeHost } from '../src/engine/nodeHost';
import { collectErrors, takeErrors } from './errors';

setHost(nodeHost);
// The file before may have left something.
nodeHost.restart();
collectErrors();

afterEach(() => {
  const errors = takeErrors();
  if (errors.length === 1) throw errors[0];
  if (errors.length > 1) throw new AggregateError(errors, errors.join('\n'));
});
