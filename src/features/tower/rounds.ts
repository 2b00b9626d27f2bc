/*
 * Runs the weekly round of the tower on the server's Round. The first enterRound begins it;
 * beginRound sets its times and two alarms, one that closes it and one that begins the next and
 * enters the players again. closeRound also works before its time. It pays a round once, because
 * the timer that it clears is what tells that a round is running.
 */
import { make, type Player, type Server, type Timer } from '../../../server';
import { EMRankType, EMRogueTowerStatus, GDRankPlayer, GDRogueTowerInfo } from '../../generated/records';
import { listed } from '../../items/items.server';
import { placeOf } from '../arena/ranking/ranks.server';
import { sendAward } from '../mail/mail.server';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const WEEK = 7 * DAY;
/** From Monday's midnight: a round begins at 5:00, and ends on Sunday at 22:00. */
const OPENS = 5 * HOUR;
const CLOSES = 6 * DAY + 22 * HOUR;

const FREE_SLOTS = 4;
const SLOTS = 8;

/** The round that all players climb in; or the last one, until the next begins. */
class Round {
  closeAt = 0;
  nextOpenAt = 0;
  timer: Timer | undefined;
}

/** Puts a player into the round: he has climbed nowhere yet. */
export function enterRound(player: Player) {
  const { server } = player;
  const round = server.get(Round);
  if (round.nextOpenAt === 0) beginRound(server);
  const ranked = player.get(GDRankPlayer);
  if (!player.account) {
    // Gives layers 1 to 24: uid 10 makes 70 % 24 = 22, so layer 23.
    ranked.rogueTowerLayer = 1 + ((player.uid * 7) % 24);
    return;
  }
  ranked.rogueTowerLayer = 0;
  const { closeAt, nextOpenAt } = round;
  const { id, retryCoin } = player.get(GDRogueTowerInfo);
  // A fresh record goes over the old run; retry coins outlast the round.
  Object.assign(player.get(GDRogueTowerInfo), make(GDRogueTowerInfo), {
    id,
    retryCoin,
    layer: 1,
    monsterId: server.config.getTowerConfigById(1)!.monster[0],
    status: closeAt > server.clock.now() ? EMRogueTowerStatus.Open : EMRogueTowerStatus.Closed,
    currentRoundCloseAt: closeAt,
    nextRoundOpenAt: nextOpenAt,
    joinCntExpireAt: nextOpenAt,
    cardSlotCount: FREE_SLOTS,
    freeCardSlotCount: FREE_SLOTS,
    maxCardSlotCount: SLOTS,
  });
}

/** The round of this week. */
function beginRound(server: Server) {
  const { clock } = server;
  const round = server.get(Round);
  // Five hours back, so that Monday at 3:00 still belongs to the week before.
  const today = clock.dayStart(clock.now() - OPENS);
  // Eight hours turn a UTC+8 midnight into the UTC midnight of the same date. Sunday's 0 becomes 6
  // days back, Monday's 1 becomes 0.
  const monday = today - ((new Date(today + 8 * HOUR).getUTCDay() + 6) % 7) * DAY;
  round.closeAt = monday + CLOSES;
  round.nextOpenAt = monday + WEEK + OPENS;
  round.timer = clock.at(round.closeAt, () => closeRound(server));
  // beginRound goes first, as enterRound copies the new times from the round.
  clock.at(round.nextOpenAt, () => {
    beginRound(server);
    for (const player of server.players) enterRound(player);
  });
}

/** Ends the round, and sends what the places in its ranking bring. False: none runs. */
export function closeRound(server: Server): boolean {
  const { clock, config, players } = server;
  const round = server.get(Round);
  if (!round.timer) return false;
  clock.cancel(round.timer);
  round.timer = undefined;
  // After an early end this time must have passed, or enterRound would still hand out Open.
  round.closeAt = Math.min(round.closeAt, clock.now());
  for (const player of players.filter(({ account }) => account)) {
    const info = player.get(GDRogueTowerInfo);
    info.status = EMRogueTowerStatus.Closed;
    info.currentRoundCloseAt = round.closeAt;
    const place = placeOf(player, EMRankType.RogueTower) + 1;
    // Needs rows in ascending order: place 7 takes the row from 4, not the one from 11.
    const row = config.TowerRankRewardConfigList.findLast(({ rankRange }) => rankRange <= place);
    if (!row) continue;
    sendAward(player, listed(row.reward, row.rewardCount), {
      title: ['试炼之塔排名奖励', 'Tower Reward', '試煉之塔排名獎勵'],
      content: [
        `本轮试炼已经结束，你的排名是第${place}名。\n\n这是你的奖励，下周一再会！`,
        `The tower has closed for this week, and you ranked #${place}.\n\nHere’s your reward. See you on Monday!`,
        `本輪試煉已經結束，你的排名是第${place}名。\n\n這是你的獎勵，下週一再會！`,
      ],
    });
  }
  return true;
}
