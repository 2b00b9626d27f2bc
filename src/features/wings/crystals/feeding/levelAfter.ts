import type { Row } from '../../../../app/data';
import type { WingCrystalManager } from '../WingCrystalManager';

interface Standing {
  level: number;
  exp: number;
}

/** Where a crystal stands when it has got so much more experience; `need` is 0 at its top level. */
export function levelAfter(
  manager: Pick<WingCrystalManager, 'getNeedExp'>,
  conf: Row<'Crystal'>,
  { level, exp }: Standing,
  more: number,
): Standing & { need: number } {
  const need = level < conf.maxLevel ? manager.getNeedExp(conf, level) : 0;
  // A level that the table doesn't know takes nothing, and leads nowhere.
  if (need <= 0 || exp + more < need) return { level, exp: exp + more, need };
  return levelAfter(manager, conf, { level: level + 1, exp: 0 }, exp + more - need);
}
