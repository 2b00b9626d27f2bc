import { addressOf, on, type Player, veteran, word } from '../../../server';
import { EMActivityType, GDActivityHarvest, GDPlayerActivity, GDPlayerBaseInfo } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { give } from '../../items/items.server';
import { activity } from '../activities/calendar.server';
import { EMHarvestKey } from './EMHarvestKey';

declare global {
  interface PlayerEvents {
    /** At home he has gathered something of this level. */
    gather: [level: number];
  }
}

/** Comes with each capsule. */
const FEET = 10;
/** That gathering brings a fragment, for each level of what he gathers. */
const CHANCE = 0.1;

export default [
  activity('harvest', {
    days: 14,
    parts: {
      [EMHarvestKey.harvestWheel]: EMActivityType.Wheel,
      [EMHarvestKey.harvestSignIn]: EMActivityType.SignIn,
      [EMHarvestKey.harvestCashShop]: EMActivityType.Shop,
      [EMHarvestKey.harvestExchange]: EMActivityType.Shop,
      [EMHarvestKey.harvestShop]: EMActivityType.DailyShop,
    },
    begin(player, times) {
      const harvest = player.server.world.create(GDActivityHarvest, {
        ...times,
        dailyShopKey: EMHarvestKey.harvestShop,
        cashShopKey: EMHarvestKey.harvestCashShop,
        wheelKey: EMHarvestKey.harvestWheel,
        singInKey: EMHarvestKey.harvestSignIn,
        exchangeShopKey: EMHarvestKey.harvestExchange,
      });
      player.get(GDPlayerActivity).harvest = addressOf(harvest);
    },
    end(player) {
      player.get(GDPlayerActivity).harvest = '';
    },
  }),

  veteran({ items: { harvestTicket: 250, harvestTicketFragment: 35, luckRabbitFeet: 500 } }),

  on('draw', (player, wheel, count) => {
    if (wheel === EMHarvestKey.harvestWheel) give(player, [[EMValueItemId.LuckRabbitFeet, FEET * count]]);
  }),

  on('gather', (player, level) => {
    if (player.get(GDPlayerActivity).harvest && player.server.random.chance(CHANCE * level)) findFragment(player);
  }),

  word('gather', 'finds ten fragments for the harvest festival, as gathering at home does', (server) => {
    for (const player of server.players) for (let i = 0; i < 10; i++) findFragment(player);
    return 'Found.';
  }),
];

/** As many a day as the settings say. */
function findFragment(player: Player) {
  const { clock, config } = player.server;
  const info = player.get(GDPlayerBaseInfo);
  const found = info.lastGotHarvestTicketFragmentAt >= clock.dayStart() ? info.dailyGotHarvestTicketFragmentCount : 0;
  if (found >= config.SettingConfig.harvestTicketDailyLimit) return;
  info.dailyGotHarvestTicketFragmentCount = found + 1;
  info.lastGotHarvestTicketFragmentAt = clock.now();
  give(player, [[EMValueItemId.HarvestTicketFragment, 1]]);
}
