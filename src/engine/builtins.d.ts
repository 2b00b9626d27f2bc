/** What the oldest browsers that play the game have beyond ES2022. */
interface ReadonlyArray<T> {
  findLast<S extends T>(isIt: (value: T, index: number, all: readonly T[]) => value is S): S | undefined;
  findLast(isIt: (value: T, index: number, all: readonly T[]) => unknown): T | undefined;
  findLastIndex(isIt: (value: T, index: number, all: readonly T[]) => unknown): number;
}

interface Array<T> {
  findLast<S extends T>(isIt: (value: T, index: number, all: T[]) => value is S): S | undefined;
  findLast(isIt: (value: T, index: number, all: T[]) => unknown): T | undefined;
  findLastIndex(isIt: (value: T, index: number, all: T[]) => unknown): number;
}
