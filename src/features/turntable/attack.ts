import type { Player, Server } from '../../../server';
import {
  EMBattleTeamSide,
  GDFinalProperties,
  type GDTurntableTeam,
  GDTurntableTeamMember,
} from '../../generated/records';
import { EMPropertyType as Type } from '../../items/enums';
import { keepReport, monsterSide, playerSide } from '../battles/battles.server';
import { wins } from '../battles/chapters/fightMonsters';
import { makeReport } from '../battles/reports/makeReport';
import { HuntTeams } from './HuntTeams';

/** Lets a team fight a stage, and gives how that went, with the path of its report. */
export function attack(server: Server, team: GDTurntableTeam, stage: number) {
  const teams = server.get(HuntTeams);
  const members = teams.membersOf(team);
  const { contain } = server.config.getTreasureHunterLevelConfigById(stage)!;
  const { mosters } = server.config.getMonsterGroupConfigById(contain)!;
  const monsters = mosters.map((id) => server.config.getMonsterConfigById(id)!);
  const isWin = wins(strengthOf(members), monsters);
  const winner = isWin ? EMBattleTeamSide.Left : EMBattleTeamSide.Right;
  const sides = [members.flatMap(placed), monsterSide(members[0], contain)] as const;
  const url = keepReport(server, makeReport(2, ...sides, winner));
  teams.record(team, stage, isWin, url);
  return { isWin, url };
}

/** They share their health and their blows, not their armour. */
function strengthOf(members: readonly Player[]) {
  const sum = (type: Type) =>
    members.reduce((total, player) => total + (player.get(GDFinalProperties).properties.get(type) ?? 0), 0);
  return new Map([
    [Type.Hp, sum(Type.Hp)],
    [Type.Atk, sum(Type.Atk)],
    [Type.Def, sum(Type.Def) / members.length],
  ]);
}

/** A member and his pet, in the row of his seat. Who fights alone stands at the back. */
export function placed(player: Player) {
  const front = 2 * (player.get(GDTurntableTeamMember).teamPos - 1);
  const side = playerSide(player);
  return side.map((fighter) => Object.assign(fighter, { pos: front + (side.length > 1 ? fighter.pos % 2 : 1) }));
}
