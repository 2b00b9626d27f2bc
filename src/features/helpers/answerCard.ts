import { ClientUtil } from '../../app/ClientUtil';
import type { GameApplication } from '../../game/GameApplication';
import type { GDPlayerAide } from '../../generated/records';
import { signLogin } from '../../platform/signLogin';

export type CardRequest = (aide: GDPlayerAide, login: Awaited<ReturnType<typeof signLogin>>) => Promise<unknown>;

/**
 * Asks the server for what a friend's card offers, which takes a login of its own. False: it was refused, and the player
 * knows why, or the host didn't log him in, or he has left.
 */
export async function answerCard(
  game: GameApplication,
  friendUid: number,
  request: CardRequest,
  onRefusal?: (code?: string) => void,
): Promise<boolean> {
  const { player } = game.rootModel;
  const isHere = () => player === game.rootModel.player;
  const loginData = await game.platform.login().catch(() => null);
  if (loginData === null) return false;
  const login = await signLogin(game, loginData, friendUid);
  const aide = game.helperManager.getInfo();
  if (!aide || !isHere()) return false;
  let isDone = false;
  await ClientUtil.sendMessage(
    async () => {
      await request(aide, login);
      isDone = true;
    },
    (code) => isHere() && onRefusal?.(code),
  );
  return isDone && isHere();
}
