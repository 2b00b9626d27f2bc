import type { GameApplication } from '../../../game/GameApplication';
import type { GDTurntableTeam, RespSpecTeamMatch } from '../../../generated/records';

/** The teams of an answer that are still there, with their numbers there. */
export function namedTeams({ tesselManager }: GameApplication, { teams }: Pick<RespSpecTeamMatch, 'teams'>) {
  return [...teams].flatMap(([order, address]): { order: number; team: GDTurntableTeam }[] => {
    const team = tesselManager.getEntity(address);
    return team && team.member.size > 0 ? [{ order, team }] : [];
  });
}
