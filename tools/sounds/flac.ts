/** Twelve bits are enough for phones, and a third smaller than the usual sixteen. */
const BITS = 12;
const BLOCK = 4096;
/** Each block is cut into up to 2^4 parts, each with its own code length. */
const PARTITION_ORDER = 4;

/** Writes samples (-1 to 1) as a FLAC file with one channel: every browser decodes it, at a quarter of a WAV's size. */
export function toFlac(samples: Float32Array, sampleRate: number): Buffer {
  const values = Int32Array.from(samples, (sample) =>
    Math.round(Math.max(-1, Math.min(1, sample)) * (2 ** (BITS - 1) - 1)),
  );
  const out = new BitWriter();
  out.bytes(Buffer.from('fLaC'));
  // The one block of information on the whole stream; sizes of frames and the checksum may stay unknown.
  out.put(0x80, 8).put(34, 24).put(BLOCK, 16).put(BLOCK, 16).put(0, 24).put(0, 24);
  out
    .put(sampleRate, 20)
    .put(0, 3)
    .put(BITS - 1, 5)
    .put(0, 4)
    .put(values.length, 32);
  out.bytes(Buffer.alloc(16));
  for (let start = 0, frame = 0; start < values.length; start += BLOCK, frame++) {
    writeFrame(out, values.subarray(start, start + BLOCK), frame);
  }
  return out.finish();
}

function writeFrame(out: BitWriter, values: Int32Array, frame: number) {
  const start = out.length;
  out
    .put(0xfff8, 16)
    .put(0x70, 8)
    .put(0, 8)
    .bytes(Buffer.from(String.fromCodePoint(frame)));
  out.put(values.length - 1, 16).put(out.checksum(start, 0x07, 8), 8);
  const { order, residual, size } = predict(values);
  if (size < values.length * BITS) {
    out.put(8 + order, 7).put(0, 1);
    for (let i = 0; i < order; i++) out.put(values[i] & (2 ** BITS - 1), BITS);
    writeResidual(out, residual, order);
  } else {
    out.put(1, 7).put(0, 1);
    for (const value of values) out.put(value & (2 ** BITS - 1), BITS);
  }
  out.align().put(out.checksum(start, 0x8005, 16), 16);
}

/** Takes each sample as the continuation of the last 0 to 4, whichever leaves the smallest error. */
function predict(values: Int32Array) {
  let residual = Int32Array.from(values);
  let best = { order: 0, residual, size: Number.POSITIVE_INFINITY };
  for (let order = 0; order <= Math.min(4, values.length - 1); order++) {
    if (order) residual = residual.map((value, i) => (i >= order ? value - residual[i - 1] : value));
    const size = riceSize(residual.subarray(order)).size;
    if (size < best.size) best = { order, residual, size };
  }
  return best;
}

const fold = (value: number) => (value < 0 ? -2 * value - 1 : 2 * value);

/** The code length that writes these values with the fewest bits. */
function riceSize(values: Int32Array) {
  let sum = 0;
  for (const value of values) sum += fold(value);
  const guess = Math.max(0, Math.floor(Math.log2(sum / Math.max(1, values.length) + 1)));
  let best = { length: 0, size: Number.POSITIVE_INFINITY };
  for (let length = Math.max(0, guess - 1); length <= Math.min(14, guess + 1); length++) {
    let size = 4;
    for (const value of values) size += (fold(value) >> length) + 1 + length;
    if (size < best.size) best = { length, size };
  }
  return best;
}

function writeResidual(out: BitWriter, residual: Int32Array, order: number) {
  const partitions =
    residual.length % (1 << PARTITION_ORDER) === 0 && residual.length >> PARTITION_ORDER > order ? PARTITION_ORDER : 0;
  const size = residual.length >> partitions;
  out.put(0, 2).put(partitions, 4);
  for (let start = 0; start < residual.length; start += size) {
    const part = residual.subarray(Math.max(start, order), start + size);
    const { length } = riceSize(part);
    out.put(length, 4);
    for (const value of part) {
      const folded = fold(value);
      for (let zeros = folded >> length; zeros > 0; zeros -= 24) out.put(0, Math.min(24, zeros));
      out.put(1, 1).put(folded & ((1 << length) - 1), length);
    }
  }
}

/** Collects bits, the highest first. */
class BitWriter {
  private data = Buffer.alloc(1 << 16);
  private used = 0;
  private pending = 0;
  private count = 0;

  /** Whole bytes so far. */
  get length() {
    return this.used;
  }

  put(value: number, bits: number): this {
    for (let left = bits; left > 0; ) {
      const take = Math.min(left, 8 - this.count);
      left -= take;
      this.pending = (this.pending << take) | (Math.floor(value / 2 ** left) & ((1 << take) - 1));
      this.count += take;
      if (this.count === 8) this.push();
    }
    return this;
  }

  private push() {
    if (this.used === this.data.length) this.data = Buffer.concat([this.data, Buffer.alloc(this.data.length)]);
    this.data[this.used++] = this.pending;
    this.pending = this.count = 0;
  }

  bytes(bytes: Buffer): this {
    for (const byte of bytes) this.put(byte, 8);
    return this;
  }

  align(): this {
    return this.count ? this.put(0, 8 - this.count) : this;
  }

  /** Cyclic checksum of everything from a byte on. */
  checksum(from: number, polynomial: number, bits: 8 | 16): number {
    const top = 1 << (bits - 1);
    const mask = 2 ** bits - 1;
    let sum = 0;
    for (let i = from; i < this.used; i++) {
      sum ^= this.data[i] << (bits - 8);
      for (let bit = 0; bit < 8; bit++) sum = ((sum << 1) ^ (sum & top ? polynomial : 0)) & mask;
    }
    return sum;
  }

  finish(): Buffer {
    return this.data.subarray(0, this.used);
  }
}
