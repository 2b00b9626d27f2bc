import { ClientUtil } from '../../app/ClientUtil';
import { isLost } from '../../net/Transport';

/**
 * Resolves when the server hears the player, and all that it has done for him so far is here: it answers in order. For
 * whoever has lost an answer, or can't ask again for what he is about to ask for.
 */
export async function catchUp() {
  const { rootModel } = ClientUtil.game;
  const { player } = rootModel;
  for (;;) {
    await ClientUtil.waitConnect();
    if (!player || player !== rootModel.player) return;
    try {
      await player.requestGetServerTime();
      return;
    } catch (error) {
      if (!isLost(error)) return;
    }
  }
}
