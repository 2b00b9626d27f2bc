import { GDPlayer } from '../../src/generated/records';
import type { Game } from '../play';

/** What the client believes of its player's entities that isn't so on the server. */
export function differences({ app, server }: Game): string[] {
  const found: string[] = [];
  const sessions = server.players.flatMap((player) => server.sessionsOf(player));
  for (const [address, entity] of app.tesselManager.entities) {
    // The client never forgets, also what the server has removed, or told on a former connection alone.
    const real = sessions.some((session) => session.knows(address)) && server.world.at(address);
    if (real) compare(entity, real, real instanceof GDPlayer ? 'GDPlayer' : address.split('@')[0], found);
  }
  return found;
}

function compare(seen: unknown, real: unknown, path: string, found: string[]) {
  if (found.length > 10) return;
  if (real instanceof Map && seen instanceof Map) {
    for (const key of new Set([...real.keys(), ...seen.keys()])) {
      compare(seen.get(key), real.get(key), `${path}[${key}]`, found);
    }
  } else if (typeof real === 'object' && real !== null && typeof seen === 'object' && seen !== null) {
    for (const key of Object.keys(real)) {
      if (isField(key)) compare((seen as any)[key], (real as any)[key], `${path}.${key}`, found);
    }
  } else if (typeof real === 'number' && typeof seen === 'number') {
    if (Math.abs(real - seen) > Math.abs(real) * 1e-6) found.push(`${path}: ${seen}, really ${real}`);
  } else if (seen !== real) found.push(`${path}: ${seen}, really ${real}`);
}

/** Every entity has listeners of its own. */
const isField = (key: string) => key !== 'listeners';
