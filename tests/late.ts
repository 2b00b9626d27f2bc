import { GDPlayer } from '../src/generated/records';
import type { Game } from './play';

/** The player logs in again, and what his own entity names (these, or all but his profile) comes so many ms later. */
export async function comeBackLate(game: Game, ms: number, names?: (keyof GDPlayer)[]) {
  await game.app.rootModel.backToLogin();
  await game.pass(1000);
  const me = game.server.players[0].get(GDPlayer);
  const addresses = Object.entries(me).filter(([name, value]) =>
    names ? names.includes(name as keyof GDPlayer) : name !== 'userInfo' && String(value).includes('@'),
  );
  Object.assign(me, Object.fromEntries(addresses.map(([name]) => [name, ''])));
  game.server.clock.after(ms, () => Object.assign(me, Object.fromEntries(addresses)));
  await game.login();
  await game.pass(ms);
}
