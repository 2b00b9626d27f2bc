/**
 * Lets only so many go on at once:
 *
 *     const inTurn = takeTurns(2);
 *     await inTurn(() => download(url));
 */
export function takeTurns(atOnce: number) {
  let running = 0;
  const waiting: (() => void)[] = [];
  return async <T>(work: () => Promise<T>): Promise<T> => {
    if (running >= atOnce) await new Promise<void>((resolve) => waiting.push(resolve));
    else running += 1;
    try {
      return await work();
    } finally {
      // What was asked for last is on the screen; the others may have left it.
      const next = waiting.pop();
      if (next) next();
      else running -= 1;
    }
  };
}

export type Turns = ReturnType<typeof takeTurns>;
