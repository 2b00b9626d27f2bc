// The renderer looks at it while it loads, and Node.js 20 has none.
(globalThis as any).navigator ??= { userAgent: 'node', platform: 'node' };
