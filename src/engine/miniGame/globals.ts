// Import this first on a mini-game host: libraries look at these while they load, or count on them later.
import { decodeUtf8, encodeUtf8 } from '../utf8';

const missing = {
  navigator: { userAgent: '', platform: '' },
  performance: { now: () => Date.now() },
  queueMicrotask: (run: () => void) => void Promise.resolve().then(run),
  TextEncoder: class {
    encode = encodeUtf8;
  },
  TextDecoder: class {
    decode = decodeUtf8;
  },
};

for (const [name, value] of Object.entries(missing)) (globalThis as any)[name] ??= value;
