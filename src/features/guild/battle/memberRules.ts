import type { Row } from '../../../app/data';
import { type GDGuildBattleGroundPlayer, EMGuildBattlePlayerStatusType as Status } from '../../../generated/records';
import type { Field } from './groundRules';

// What members do on the battlefield, and where.

/** Ground 0: nowhere. */
export interface MemberPlace {
  status: Status;
  slotId: number;
}

/** When he gets his next point of energy, in epoch ms. */
export function nextEnergyAt(
  { energyRecoverLastTime }: Pick<GDGuildBattleGroundPlayer, 'energyRecoverLastTime'>,
  { energyRecoverInterval }: Pick<Row<'GuildBattleBase'>, 'energyRecoverInterval'>,
) {
  return energyRecoverLastTime + energyRecoverInterval * 1000;
}

/** Who holds a stronghold and gathers beside it counts as gathering. */
export function placeOf(field: Field, { status, statusValue }: GDGuildBattleGroundPlayer, playerId: string) {
  const place: MemberPlace = { status, slotId: status === Status.Injured ? 0 : Number(statusValue) || 0 };
  if (status !== Status.Attack) return place;
  const guarded = field.getMapConf(place.slotId)?.ownSlots ?? [];
  const gathered = guarded.findLast((id) => field.getGroundPlayerInfo(id)?.id === playerId);
  return gathered ? { status: Status.Collect, slotId: gathered } : place;
}

/** The stronghold that he holds, unless it guards this ground. */
export function strongholdElsewhere(field: Field, groundId: number, member: GDGuildBattleGroundPlayer) {
  if (member.status !== Status.Attack) return null;
  const slotId = Number(member.statusValue);
  return field.getMapConf(slotId)?.ownSlots.includes(groundId) ? null : { status: Status.Attack, slotId };
}
