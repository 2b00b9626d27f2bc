import type { GDGlobal } from '../generated/records';
import type { TesselManager } from './TesselManager';

/** The server answers logins at this many addresses; every caller takes one by chance. */
const SHARDS = 200;

/** The entity that needs no login. */
export function globalEntity(tesselManager: TesselManager): GDGlobal {
  const shard = Math.floor(Math.random() * SHARDS);
  return tesselManager.getStatelessEntity<GDGlobal>(`GDGlobal#global@GlobalSpace#global-${shard}`);
}
