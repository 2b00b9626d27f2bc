import { Mp3Encoder } from '@breezystack/lamejs';

/** Kilobits a second, for one channel. */
const RATE = 64;

/** Writes samples (-1 to 1) as an MP3 with one channel, which everything plays: browsers, iPhones and mini-game hosts. */
export function toMp3(samples: Float32Array, sampleRate: number): Buffer {
  const encoder = new Mp3Encoder(1, sampleRate, RATE);
  const values = Int16Array.from(samples, (sample) => Math.round(Math.max(-1, Math.min(1, sample)) * 32767));
  return Buffer.concat([encoder.encodeBuffer(values), encoder.flush()].map((bytes) => Buffer.from(bytes)));
}
