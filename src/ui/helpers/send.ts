import { ClientUtil } from '../../app/ClientUtil';
import { ofPlayer } from '../../app/PlayerScope';

/** What has a request under way. The next player doesn't wait for answers to the last one. */
const busy = ofPlayer(() => new WeakSet<object>());

/**
 * Asks the server for what a button stands for, and gives its answer; none when it refuses (the player reads why),
 * when he has left the game meanwhile, or while the asker's last request is still under way:
 *
 *     const response = await send(this.btnOpen, () => player.requestOpenBox(1));
 *     if (response) this.show(response.awards);
 *
 * What takes money asks in a manager's name instead: a panel that was closed and opened again has another button.
 */
export async function send<T>(asker: object, request: () => Promise<T>): Promise<T | null> {
  const askers = busy.value;
  if (askers.has(asker)) return null;
  askers.add(asker);
  const player = whoPlays();
  let answer: T | null = null;
  await ClientUtil.sendMessage(async () => {
    answer = await request();
  });
  askers.delete(asker);
  // The next player sees nothing of what the last one has asked for.
  return player && player !== whoPlays() ? null : answer;
}

const whoPlays = () => ClientUtil.game?.rootModel?.player;
