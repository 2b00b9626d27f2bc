import { EMEquipSlot } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import { addRequests, int32, map, message } from '../../net/records';

/** Works on the next level of a slot's enchantment and makes it last longer. */
export const ReqUpgradeEnchants = message({ slot: EMEquipSlot });
export const RespUpgradeEnchants = message();

/** Gives up the time that the enchantment has left. */
export const ReqResetEnchants = message({ slot: EMEquipSlot });
export const RespResetEnchants = message();

/** Makes the enchantment active for diamonds. */
export const ReqActiveEnchants = message({ slot: EMEquipSlot });
export const RespActiveEnchants = message();

/** Turns enchanting dust into other materials. */
export const ReqExchangeEnchantsResources = message({
  targets: map(int32, int32), // how many of each, by row of ItemConfig
});
export const RespExchangeEnchantsResources = message();

addRequests(GDPlayer, {
  UpgradeEnchants: [ReqUpgradeEnchants, RespUpgradeEnchants],
  ResetEnchants: [ReqResetEnchants, RespResetEnchants],
  ActiveEnchants: [ReqActiveEnchants, RespActiveEnchants],
  ExchangeEnchantsResources: [ReqExchangeEnchantsResources, RespExchangeEnchantsResources],
});
