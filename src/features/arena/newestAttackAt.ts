import type { GameApplication } from '../../game/GameApplication';
import type { GDRobbedLog } from '../../generated/records';
import type { Address } from '../../net/addresses';

/** When the last attack of a log took place; 0 without any. */
export function newestAttackAt(
  { tesselManager }: GameApplication,
  log: ReadonlyMap<number, Address<GDRobbedLog>> | undefined,
) {
  const times = [...(log?.values() ?? [])].map((address) => tesselManager.getEntity(address)?.createdAt ?? 0);
  return Math.max(0, ...times);
}
