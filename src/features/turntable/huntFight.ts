import type { Player } from '../../../server';
import { GDFinalProperties, GDTurntableTeamMember } from '../../generated/records';
import { EMPropertyType as Type } from '../../items/enums';
import { playerSide } from '../battles/battles.server';
import { wins } from '../battles/chapters/beats';
import type { Side } from '../battles/reports/beginReport';

/** All members with their pets, each in the row of his seat: the pet in front of him. */
export function teamSide(members: readonly Player[]): Side {
  return members.flatMap((player) => {
    const front = 2 * (player.get(GDTurntableTeamMember).teamPos - 1);
    return playerSide(player).map((fighter) => Object.assign(fighter, { pos: fighter.isPet ? front : front + 1 }));
  });
}

/** Whether they are strong enough together: they share their health and their blows, not their armour. */
export function hasStrength(members: readonly Player[], groupId: number): boolean {
  const [{ server }] = members;
  const sum = (type: Type) =>
    members.reduce((total, player) => total + (player.get(GDFinalProperties).properties.get(type) ?? 0), 0);
  const together = new Map([
    [Type.Hp, sum(Type.Hp)],
    [Type.Atk, sum(Type.Atk)],
    [Type.Def, sum(Type.Def) / members.length],
  ]);
  const { mosters } = server.config.getMonsterGroupConfigById(groupId)!;
  return wins(
    together,
    mosters.map((id) => server.config.getMonsterConfigById(id)!),
  );
}
