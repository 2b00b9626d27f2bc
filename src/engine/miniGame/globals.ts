// Import this first on a mini-game host: the renderer looks at these while it loads.
const all = globalThis as any;
all.navigator ??= { userAgent: '', platform: '' };
all.performance ??= { now: () => Date.now() };
all.queueMicrotask ??= (run: () => void) => {
  Promise.resolve().then(run);
};

export {};
