import { GDPlayer } from '../../net/player.records';
import { addFields, address, entity, enumeration, int32, map, message } from '../../net/records';
import { EMHomeResourceGroups } from '../home/resourceGroups.records';

/** What the server can tell a player about who isn't in the game. */
export const EMNotificationPoint = enumeration({
  /** The only kind that is also set for each group of resources. */
  HomeResourceRefresh: 1,
  HomeResourceRob: 2,
  HomeResourceFull: 3,
  AdVideoReady: 4,
  BoxUpgradeFinish: 5,
  BeforePvpSettlement: 6,
  BeforePvpSettlementWeekly: 7,
  BeforeRogueTowerSettlement: 8,
  GuildMemberRequestBoxUpgradeHelp: 9,
  GuildMemberRequestHomeCollectHelp: 10,
  MountsGrainFull: 11,
});

/** Only `Disabled` keeps a notice away. */
export const EMNotificationStatus = enumeration({ None: 0, Enabled: 1, Disabled: 2 });

export const ReqNotificationUpdateNormalSetting = message({
  point: EMNotificationPoint,
  status: EMNotificationStatus,
});
export const RespNotificationUpdateNormalSetting = message();

export const ReqNotificationUpdateHomeSetting = message({
  point: EMNotificationPoint, // always HomeResourceRefresh
  status: EMNotificationStatus,
  group: EMHomeResourceGroups,
  targetLevel: int32, // -1: none chosen
});
export const RespNotificationUpdateHomeSetting = message();

/** Has the server send a notice, to try it. */
export const ReqTestNotification = message({ point: EMNotificationPoint });
export const RespTestNotification = message();

export const ReqTestHomeNotification = message({ group: EMHomeResourceGroups, resourceLevel: int32 });
export const RespTestHomeNotification = message();

/** Which notices the player wants to get. */
export const GDNotificationSettings = entity(
  {
    normalPoints: map(EMNotificationPoint, EMNotificationStatus),
    /** Of `HomeResourceRefresh`, for each group of resources. */
    homePoints: map(EMHomeResourceGroups, EMNotificationStatus),
    /** The lowest level of a resource that is worth a notice; -1: none chosen. */
    homeTargetLevel: map(EMHomeResourceGroups, int32),
  },
  {
    requests: {
      UpdateNormalSetting: [ReqNotificationUpdateNormalSetting, RespNotificationUpdateNormalSetting],
      UpdateHomeSetting: [ReqNotificationUpdateHomeSetting, RespNotificationUpdateHomeSetting],
      TestNotification: [ReqTestNotification, RespTestNotification],
      TestHomeNotification: [ReqTestHomeNotification, RespTestHomeNotification],
    },
  },
);

addFields(GDPlayer, { notificationSettings: address(GDNotificationSettings) });
