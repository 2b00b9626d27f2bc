import { addressOf, onNewPlayer, type Player, refuse, serve } from '../../../server';
import type { ItemCount } from '../../app/data';
import { EMBounsType, GDDroneInfo, GDMonthCardsInfo, GDPlayer } from '../../generated/records';
import { EMValueItemId as Value } from '../../items/enums';
import { give, payBonus, promised, toAwards } from '../../items/items.server';
import { activity } from '../activities/calendar.server';

/** Presents a day, and what one costs without a video. */
const A_DAY = 5;
const PRICE = 30;

const PRESENTS: ItemCount[][] = [
  [[Value.Diamond, 60]],
  [
    [Value.Box, 30],
    [Value.BoostTicket, 3],
  ],
  [
    [Value.Gold, 5000],
    [Value.Ticket, 5],
    [Value.BoxLevelStone, 2],
  ],
  [
    [Value.Diamond, 40],
    [Value.Box, 20],
    [Value.BoostTicket, 2],
    [Value.PetTicket, 1],
  ],
];

export default [
  onNewPlayer((player) => {
    const drone = player.get(GDDroneInfo);
    drone.diamondCost = PRICE;
    player.get(GDPlayer).drone = addressOf(drone);
  }),

  activity('drone', {
    days: 365,
    begin: (player) => load(player, player.get(GDDroneInfo)),
    end: (player) => player.get(GDDroneInfo).nextAward.clear(),
  }),

  serve(GDDroneInfo, {
    ResetDailyRemainTimes(player, _request, _response, drone) {
      const { clock } = player.server;
      if (drone.dailyRemainTimeResetAt >= clock.dayStart()) return;
      drone.dailyRemainTimes = A_DAY;
      drone.dailyRemainTimeResetAt = clock.now();
    },

    GetAward(player, { bonusType }, response, drone) {
      const { clock, config } = player.server;
      const now = clock.now();
      if (drone.dailyRemainTimes < 1) refuse('TIMES_USED_UP');
      if (drone.lastGotAwardAt + config.SettingConfig.droneRefreshTime * 1000 > now) refuse('NOT_READY');
      const isFree = bonusType === EMBounsType.None && player.get(GDMonthCardsInfo).monthCardEndAt > now;
      if (!isFree) payBonus(player, bonusType, drone.diamondCost);
      const present = promised(drone.nextAward);
      drone.dailyRemainTimes--;
      drone.lastGotAwardAt = now;
      load(player, drone);
      response.awards = give(player, present);
    },
  }),
];

/** Another present, chosen by luck. */
function load(player: Player, drone: GDDroneInfo) {
  drone.nextAward = toAwards(player.server.random.pick(PRESENTS));
}
