import { GDAward } from '../../items/items.records';
import { GDPlayer, GDUserInfo } from '../../net/player.records';
import { addFields, addRequests, address, boolean, entity, int32, int64, map, message, text } from '../../net/records';
import { GDBattleReport } from '../battles/battles.records';

/** An attack of somebody else on the player. */
export const GDRobbedLog = entity({
  createdAt: int64,
  userInfo: address(GDUserInfo), // the attacker
  score: int32, // by how much it changed the player's score
  result: boolean, // the attacker has won
  isRevenge: boolean, // it was the answer to an attack of the player
  revenged: boolean, // the player has struck back
});

addFields(GDPlayer, { robbedLog: map(int32, address(GDRobbedLog)) }); // by place in the list, from 0

/** Attacks one of the current opponents. */
export const ReqAttackPlayer = message({
  playerId: text,
  newBattle: boolean, // asks for a report of the second kind
});
export const RespAttackPlayer = message({
  awards: map(int32, GDAward),
  report: GDBattleReport,
  gotBattleScore: int32, // by how much the fight changed the own score
  enemyGotBattleScore: int32,
  battleScore: int32, // after the fight
  enemyBattleScore: int32,
});

/** Strikes back at somebody who robbed the player. */
export const ReqRevenge = message({
  robbedLogId: text, // the entry of the robbery log
  newBattle: boolean, // asks for a report of the second kind
});
export const RespRevenge = message(RespAttackPlayer.fields);

/** Asks for new opponents. They come as an update of the player's `battleTargets`. */
export const ReqRefreshPvpTargets = message();
export const RespRefreshPvpTargets = message();

addRequests(GDPlayer, {
  AttackPlayer: [ReqAttackPlayer, RespAttackPlayer],
  Revenge: [ReqRevenge, RespRevenge],
  RefreshPvpTargets: [ReqRefreshPvpTargets, RespRefreshPvpTargets],
});
