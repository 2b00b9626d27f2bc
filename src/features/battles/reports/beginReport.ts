import { make } from '../../../../server/rules';
import { EMBattleTeamSide, type GDBattleCharacter, GDBattleReport, GDBattleTeam } from '../../../generated/records';

/** The fighters of a side, the leader first. */
export type Side = GDBattleCharacter[];

/** The report of a fight that is still to be written. */
export function beginReport(left: Side, right: Side, winner: EMBattleTeamSide): GDBattleReport {
  const report = make(GDBattleReport, { winner });
  for (const [side, fighters] of [
    [EMBattleTeamSide.Left, left],
    [EMBattleTeamSide.Right, right],
  ] as const) {
    const team = make(GDBattleTeam);
    for (const [place, fighter] of fighters.entries()) {
      fighter.id = `${side}-${place}`;
      report.characters.set(fighter.id, fighter);
      team.characters.set(place, fighter.id);
    }
    report.teams.set(side, team);
  }
  return report;
}
