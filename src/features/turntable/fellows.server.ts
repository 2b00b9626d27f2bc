// Others who hunt: teams that look for players, applicants, companions who gather coins.
import { on, type Player, veteran } from '../../../server';
import {
  GDPlayerBaseInfo,
  GDTurntable,
  type GDTurntableTeam,
  GDTurntableTeamMember,
  GDTurntableTeamPlayer,
  EMTurntableGameTeamApplyType as Joins,
} from '../../generated/records';
import { attack } from './attack';
import { HuntTeams, stageOf } from './HuntTeams';
import { spin } from './spin';

declare global {
  interface PlayerStart {
    /** He leads a team of three or is a member, the hunt is on, or it is over and the team rests. */
    treasureHunt?: 'leader' | 'member' | 'run' | 'coolDown';
  }
  interface PlayerEvents {
    joinHuntTeam: [team: GDTurntableTeam];
    /** He is about to be in no team any more. */
    leaveHuntTeam: [team: GDTurntableTeam];
    applyToHuntTeam: [team: GDTurntableTeam];
    /** His team looks for players. */
    recruitHunters: [team: GDTurntableTeam];
    /** He has looked at the teams that look for players, or is about to. */
    lookForHuntTeam: [];
    /** His team hunts, since now. */
    startHunt: [team: GDTurntableTeam];
  }
}

const SECOND = 1000;
/** When strangers come after a call, the last of them within five seconds. */
const ARRIVALS = [1.5 * SECOND, 3 * SECOND, 4.5 * SECOND];
/** Strangers who might come. */
const CROWD = 12;
/** Between two throws of a companion. */
const THROWS = [4 * SECOND, 8 * SECOND] as const;

/** Until a leader whom nobody plays hunts with a player, and hunts again. */
const HUNT_WAIT = 20 * SECOND;

/** What comes of joining the teams of others, and how many they are. All but the last hunt. */
const PLANS = [
  { plan: 'takes', members: 2, applyType: Joins.ZiDong, wait: 0 },
  { plan: 'admits', members: 2, applyType: Joins.ShouDong, wait: 5 * SECOND },
  { plan: 'full', members: 3, applyType: Joins.ZiDong, wait: 0 },
  { plan: 'removes', members: 1, applyType: Joins.ZiDong, wait: 30 * SECOND },
] as const;

/** The teams of others, and what they are up to. */
class Plans {
  readonly byTeam = new Map<GDTurntableTeam, (typeof PLANS)[number]>();
}

const teamsOf = (player: Player) => player.server.get(HuntTeams);
const planOf = (player: Player, team: GDTurntableTeam) => player.server.get(Plans).byTeam.get(team);
const handleOf = (player: Player) => player.get(GDTurntableTeamPlayer);

export default [
  veteran({ treasureHunt: 'leader' }),

  on('begun', (player, { treasureHunt }) => {
    if (!treasureHunt || !player.account) return;
    const { clock } = player.server;
    const teams = teamsOf(player);
    const fellows = teams.strangers(player, 2);
    const [leader, ...members] = treasureHunt === 'member' ? [fellows[0], player, fellows[1]] : [player, ...fellows];
    const team = teams.found(leader);
    for (const member of members) teams.enter(member, team);
    if (treasureHunt !== 'run' && treasureHunt !== 'coolDown') return;
    teams.start(team);
    teams.bossOf(team).coin = 200;
    if (treasureHunt === 'run') return;
    attack(player.server, team, 1);
    attack(player.server, team, 10);
    team.bossCdTime -= team.bossEndTime - clock.now();
    team.bossEndTime = clock.now() - 1;
  }),

  on('lookForHuntTeam', (player) => {
    const { byTeam } = player.server.get(Plans);
    const teams = teamsOf(player);
    for (const [team] of byTeam) if (!teams.all.includes(team)) byTeam.delete(team);
    const missing = PLANS.filter((one) => ![...byTeam.values()].includes(one));
    for (const one of missing) {
      const [leader, ...members] = teams.strangers(player, one.members);
      const team = teams.found(leader, one.applyType);
      for (const member of members) teams.enter(member, team);
      byTeam.set(team, one);
    }
  }),

  on('joinHuntTeam', (player, team) => {
    const plan = planOf(player, team);
    if (plan?.plan === 'removes') {
      later(player, team, plan.wait, (leader) => leader.attempt(handleOf(leader), 'Kick', { playerId: player.id }));
    } else if (plan) keepHunting(player, team);
  }),

  on('applyToHuntTeam', (player, team) => {
    const plan = planOf(player, team);
    if (!player.account || !plan) return;
    player.server.clock.after(plan.wait, () => {
      const leader = teamsOf(player).leaderOf(team);
      if (!leader.account) leader.attempt(handleOf(leader), 'DoApprove', { playerId: player.id, allow: true });
    });
  }),

  on('recruitHunters', (player, team) => {
    const { clock } = player.server;
    const teams = teamsOf(player);
    for (const ms of ARRIVALS) {
      clock.after(ms, () => {
        if (team.matchEntTime <= clock.now()) return;
        const isWanted = (other: Player) =>
          other.get(GDPlayerBaseInfo).level >= team.levelLimit && !teams.applicationsTo(team).has(other);
        const stranger = teams.strangers(player, CROWD).find(isWanted);
        stranger?.attempt(stranger.get(GDTurntable), 'JoinTeam', { teamId: team.teamId });
      });
    }
  }),

  on('startHunt', (leader, team) => {
    for (const member of teamsOf(leader).membersOf(team)) if (!member.account) keepThrowing(member, team);
  }),
];

/** What the leader of a team of others does about a player, if both are still there. */
function later(player: Player, team: GDTurntableTeam, ms: number, act: (leader: Player) => void) {
  const teams = teamsOf(player);
  if (!player.account) return;
  player.server.clock.after(ms, () => {
    if (teams.of(player) === team && !teams.leaderOf(team).account) act(teams.leaderOf(team));
  });
}

/** The team hunts whenever it has rested, as long as that pays for the player. */
function keepHunting(player: Player, team: GDTurntableTeam) {
  const rest = Math.max(0, team.bossCdTime - player.server.clock.now());
  later(player, team, rest + HUNT_WAIT, (leader) => {
    const { TreasureHuntDailyCount } = player.server.config.TreasureHunterBaseConfig;
    if (stageOf(player).dailyEnterCnt < TreasureHuntDailyCount) leader.attempt(handleOf(leader), 'EnterBoss');
    keepHunting(player, team);
  });
}

/** He gathers coins until the hunt ends; who leads spends them. */
function keepThrowing(player: Player, team: GDTurntableTeam) {
  const { clock, random } = player.server;
  const teams = teamsOf(player);
  clock.after(random.int(...THROWS), () => {
    if (!teams.isHunting(team) || teams.of(player) !== team) return;
    spin(player, true);
    const me = player.get(GDTurntableTeamMember);
    if (me.isLeader) player.attempt(handleOf(player), 'Attack', { specId: nextStage(teams, team) });
    keepThrowing(player, team);
  });
}

/** After a lost fight the one before it is tried again. */
function nextStage(teams: HuntTeams, team: GDTurntableTeam) {
  const { openBossId } = teams.bossOf(team);
  return teams.recordsOf(team).at(-1)?.isWin === false ? Math.max(1, openBossId - 1) : openBossId;
}
