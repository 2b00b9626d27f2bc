import { setTimeout as pause } from 'node:timers/promises';

/** What a mobile network hands over at a time. */
const PIECE = 16_000;

/** The one line of a phone, which all answers share. */
export class Line {
  private free = 0;

  /** `latency` in ms, `speed` in bytes a second. */
  constructor(
    private readonly latency: number,
    private readonly speed: number,
  ) {}

  /** Gives out the pieces of an answer as they would arrive. */
  async *carry(body: Buffer) {
    await pause(this.latency);
    for (let at = 0; at < body.length; at += PIECE) {
      const piece = body.subarray(at, at + PIECE);
      this.free = Math.max(this.free, performance.now()) + (piece.length / this.speed) * 1000;
      await pause(this.free - performance.now());
      yield piece;
    }
  }
}
