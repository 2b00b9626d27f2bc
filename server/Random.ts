/** The server's luck. The same seed gives the same game, and a test can say what comes next. */
export class Random {
  private readonly scripted: number[] = [];

  constructor(private state: number) {}

  /** The next numbers that `next` gives, each from 0 up to but not 1. */
  script(...numbers: number[]) {
    this.scripted.push(...numbers);
  }

  /** From 0 up to but not 1. */
  next(): number {
    return this.scripted.shift() ?? this.roll();
  }

  /** A whole number, both ends included. */
  int(min: number, max: number): number {
    return min + Math.floor(this.next() * (max - min + 1));
  }

  chance(probability: number): boolean {
    return this.next() < probability;
  }

  pick<T>(list: readonly T[]): T {
    return list[this.int(0, list.length - 1)];
  }

  /** Picks more often what weighs more. */
  weighted<T>(list: readonly T[], weight: (entry: T) => number): T {
    let rest = this.next() * list.reduce((sum, entry) => sum + weight(entry), 0);
    return list.find((entry) => (rest -= weight(entry)) < 0) ?? list[list.length - 1];
  }

  /** Some of the list's entries, none twice, in random order. */
  sample<T>(list: readonly T[], count: number): T[] {
    const rest = [...list];
    return Array.from({ length: Math.min(count, rest.length) }, () => rest.splice(this.int(0, rest.length - 1), 1)[0]);
  }

  /** mulberry32 */
  private roll(): number {
    this.state = (this.state + 0x6d2b79f5) | 0;
    let t = Math.imul(this.state ^ (this.state >>> 15), 1 | this.state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  }
}
