import { ClientUtil } from '../../app/ClientUtil';
import { Defer } from '../../engine';
import { inTurn } from '../../net/AskedAlready';
import { isLost } from '../../net/Transport';

/**
 * Resolves when the server hears the player, and all that it has done for him so far is here: it answers in order. For
 * whoever has lost an answer, or can't ask again for what he is about to ask for. Also when he leaves the game meanwhile.
 */
export async function catchUp() {
  const { playerScope, rootModel } = ClientUtil.game;
  const { player } = rootModel;
  const left = new Defer();
  playerScope.onEnd(() => left.resolve());
  for (;;) {
    await Promise.race([ClientUtil.waitConnect(), left.promise]);
    if (!player || player !== rootModel.player) return;
    try {
      await inTurn(() => player.requestGetServerTime());
      return;
    } catch (error) {
      if (!isLost(error)) return;
    }
  }
}
