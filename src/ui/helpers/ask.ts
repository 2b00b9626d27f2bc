import { ClientUtil } from '../../app/ClientUtil';
import { inTurn } from '../../net/AskedAlready';

/**
 * Asks the server for what the player hasn't asked for himself: he reads of no refusal. Gives the answer; null when there
 * is none, or when he has left the game meanwhile.
 *
 *     await ask(() => mailBox.requestRefresh());
 */
export async function ask<T>(request: () => Promise<T> | undefined): Promise<T | null> {
  const { rootModel } = ClientUtil.game;
  const { player } = rootModel;
  try {
    const answer = await inTurn(async () => request());
    return player === rootModel.player ? (answer ?? null) : null;
  } catch (error) {
    console.warn('Asked in vain:', error);
    return null;
  }
}
