import { sameAnswer } from '../net/AskedAlready';
import { isLost } from '../net/Transport';
import { ClientUtil } from './ClientUtil';

/**
 * Makes a request until the server has answered it: after a lost connection once more, while it `isWanted`. For what the
 * player has set or laid, and sees so already. False: it was refused, and he has read why.
 *
 *     await deliver(() => player.requestSaveGems(x, y), () => latest === own);
 */
export async function deliver(request: () => Promise<unknown>, isWanted: () => boolean) {
  let isDone = false;
  await ClientUtil.sendMessage(async () => {
    await insist(request, isWanted);
    isDone = true;
  });
  return isDone;
}

async function insist(request: () => Promise<unknown>, isWanted: () => boolean) {
  const { rootModel } = ClientUtil.game;
  const { player } = rootModel;
  // While the client brings the player back, the server doesn't know yet who asks.
  if (rootModel.reconnecting) await ClientUtil.waitConnect();
  while (isWanted()) {
    try {
      // What was set twice is sent once, and again when that was lost.
      await request().catch(sameAnswer);
      return;
    } catch (error) {
      if (!isLost(error) || player !== rootModel.player) throw error;
    }
    await ClientUtil.waitConnect();
  }
}
