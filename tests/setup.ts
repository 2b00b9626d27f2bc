// Runs before every test file.
import '../src/engine/nodeCanvas';
import { afterEach, vi } from 'vitest';
import { bundles, DESIGN, setHost, stage } from '../src/engine';
import { nodeHost } from '../src/engine/nodeHost';
import { collectErrors, takeErrors } from './errors';

setHost(nodeHost);
// Files share what is loaded, and the one before may have left something.
vi.restoreAllMocks();
vi.unstubAllGlobals();
nodeHost.restart();
stage.root.destroyAllChildren();
stage.touches.guard = null;
stage.setPolicy('width');
stage.resize(DESIGN.width, DESIGN.height);
bundles.clear();
collectErrors();

afterEach(() => {
  const errors = takeErrors();
  if (errors.length === 1) throw errors[0];
  if (errors.length > 1) throw new AggregateError(errors, errors.join('\n'));
});
