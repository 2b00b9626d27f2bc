import { make, type Server } from '../../../server';
import { GDEquipProperty, GDHunterEquip } from '../../generated/records';
import { EMPropertyType as Type } from '../../items/enums';
import { GEAR_SLOTS, gearId } from '../equipment/gear';

/** What a piece of the first quality adds. */
const BASE = [
  [Type.Hp, 30],
  [Type.Atk, 4],
  [Type.Def, 2],
  [Type.Speed, 2],
] as const;
const PER_QUALITY = 0.4;
const PER_STAGE = 0.06;

/** A hunter's piece, as likely of each quality as the stage says. */
export function pieceFromBox({ config, random, world }: Server, stage: number): GDHunterEquip {
  const rows = config.HunterStageConfigList;
  const { boxChances = [1] } = rows[Math.min(stage, rows.length) - 1];
  const quality = 1 + random.weighted([...boxChances.keys()], (index) => boxChances[index]);
  const factor = (1 + PER_QUALITY * (quality - 1)) * (1 + PER_STAGE * stage);
  return world.create(GDHunterEquip, {
    templateId: gearId(random.pick(GEAR_SLOTS), quality),
    level: stage,
    properties: new Map(
      BASE.map(([type, value]) => [type, make(GDEquipProperty, { type, value: Math.round(value * factor) })]),
    ),
  });
}
