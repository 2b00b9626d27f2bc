/** The same has been asked already, and the answer is on its way: whoever asked first gets it. */
export class AskedAlready<T = unknown> extends Error {
  constructor(readonly answer: Promise<T>) {
    super('Asked already');
  }
}

/**
 * For what changes nothing, or is wanted as often as it is asked for: whoever asks while another does waits for that one's
 * answer, and then gets one of his own.
 */
export async function inTurn<T>(ask: () => Promise<T>): Promise<T> {
  try {
    return await ask();
  } catch (error) {
    if (!(error instanceof AskedAlready)) throw error;
    await error.answer.catch(() => {});
    return inTurn(ask);
  }
}

/** For the rare one that has to have the answer of whoever asked first: `player.requestAttack().catch(sameAnswer)`. */
export function sameAnswer(error: unknown): Promise<any> {
  return error instanceof AskedAlready ? error.answer : Promise.reject(error);
}
