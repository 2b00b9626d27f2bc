/** All that hosts have besides the language itself. */
const HOST = ['console', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'];
const FRAMES = ['requestAnimationFrame', 'cancelAnimationFrame'];

/** The language's own names. Hosts have WebAssembly under another name, text tools not at all, and `Intl` not everywhere. */
const LANGUAGE =
  `Object Function Array Number parseFloat parseInt Infinity NaN undefined Boolean String Symbol Date Promise
  RegExp Error AggregateError EvalError RangeError ReferenceError SyntaxError TypeError URIError globalThis JSON Math
  ArrayBuffer Atomics Uint8Array Int8Array Uint16Array Int16Array Uint32Array Int32Array Float32Array Float64Array
  Uint8ClampedArray BigUint64Array BigInt64Array DataView Map BigInt Set WeakMap WeakSet WeakRef Proxy Reflect
  FinalizationRegistry decodeURI decodeURIComponent encodeURI encodeURIComponent escape unescape eval isFinite isNaN
  Iterator`.split(/\s+/);

/** Leaves the worker's global object with what a mini-game host has, and these. */
export function takeAway(additions: Record<string, unknown>) {
  const kept = new Set([...LANGUAGE, ...HOST, ...FRAMES]);
  const all = globalThis as any;
  const names = new Set<string>();
  for (let level = all; level && level !== Object.prototype; level = Object.getPrototypeOf(level)) {
    for (const name of Object.getOwnPropertyNames(level)) names.add(name);
  }
  for (const name of names) {
    if (kept.has(name) || name === 'constructor') continue;
    for (let level = all; level && level !== Object.prototype; level = Object.getPrototypeOf(level)) {
      if (Object.hasOwn(level, name)) delete level[name];
    }
    // What can't be deleted.
    if (name in all) Object.defineProperty(all, name, { value: undefined, configurable: true });
  }
  Object.assign(all, additions);
}
