import { GDAward } from '../../items/items.records';
import { GDPlayer, GDUserInfo } from '../../net/player.records';
import {
  addFields,
  address,
  boolean,
  entity,
  enumeration,
  float32,
  int32,
  int64,
  map,
  message,
  record,
  text,
} from '../../net/records';
import { EMTaskType, GDFishData } from '../fishing/fishing.records';

/** What becomes of a catch. */
export const EMActFishResultHandle = enumeration({ Commit: 1, FishBox: 2 });

/** Those of ordinary fishing, and one more. */
export const EMFishActQuality = enumeration({ White: 1, Green: 2, Blue: 3, Purple: 4, Orange: 5, Red: 6 });

/** What hangs on the line. */
export const GDFishActResult = record({
  fishData: GDFishData, // none, or without an id: there is nothing to decide about
  triggerMutation: boolean,
  triggerBroken: boolean, // the line has given way
  fishPower: int32, // against the player's strength
});

/** The player's match, and his fishing in it. */
export const GDFishActBaseData = entity({
  fishCoin: int32,
  actSceneInUse: int32, // row of FishActScene
  actBaitInUse: int32,
  actFishingStartTime: int64, // 0: no cast is open
  actFishingEndTime: int64,
  actFishingResult: GDFishActResult,
  fishActStartTime: int64, // the period in which he has used up `fishActJoinCount` entries
  fishActJoinCount: int32,
  fishGroupId: text, // the group that he joined last
  fishGroupScore: int32,
  fishGroupEnd: int64,
  fishGroupAwardGot: text, // the last group whose award he has claimed
  fishGroupStart: int64,
  fishSilverCoin: int32,
});

/** The island's own aquarium. */
export const GDFishActBoxData = entity({
  actFishBoxLevel: int32, // row of FishActBox
  showFishes: map(text, GDFishData),
});

/** When the island is open. */
export const GDFishActivity = entity({ actStartAt: int64, actEndAt: int64 });

/** An achievement that goes on in steps. */
export const GDFishActTask = entity({
  taskId: int32, // row of FishTask
  curCount: int32,
  awardStatus: map(int32, boolean), // claimed steps, from 1
  taskType: EMTaskType,
  taskArgs: map(int32, int32),
  taskCounts: map(int32, int32), // what each step takes, from 0
  stepAwards: map(int32, text), // the same for rewards: "item,count,item,count"
  invalid: int32, // anything but 0: it isn't shown
});

/** One of a group; its id is the player's. */
export const GDFishGroupMember = entity({
  score: int32,
  scoreUpdateAt: int64,
  playerUId: int64,
  userInfo: address(GDUserInfo),
});

/** Those who fish against each other. */
export const GDFishGroup = entity({
  groupId: text,
  createAt: int64,
  endAt: int64,
  members: map(text, address(GDFishGroupMember)),
  specialFishes: map(int32, int32),
  leaderId: text,
  startAt: int64, // counts for a full group
  memberMax: int32,
  groupSceneId: int32,
  actStartAt: int64,
});

/** What the player's tackle does for him on the island. */
export const GDFishActLockProperties = entity({ properties: map(int32, float32) });

export const ReqFishGroupInfo = message({ groupId: text });
export const RespFishGroupInfo = message({ groupInfo: address(GDFishGroup) });

export const ReqActJoinFishGroup = message();
export const RespActJoinFishGroup = message();

export const ReqActFishStart = message();
export const RespActFishStart = message();

export const ReqActFishEnd = message();
export const RespActFishEnd = message({ awards: map(int32, GDAward) });

export const ReqActFishResultHandle = message({ handle: EMActFishResultHandle });
export const RespActFishResultHandle = message({ awards: map(int32, GDAward) });

export const ReqActFishBaitChoose = message({ templateId: int32 });
export const RespActFishBaitChoose = message();

export const ReqActFishUpgradeFishBoxLevel = message();
export const RespActFishUpgradeFishBoxLevel = message();

export const ReqActFishBoxSell = message({ fishId: text });
export const RespActFishBoxSell = message({ awards: map(int32, GDAward) });

export const ReqActFishGroupEndRewards = message({ groupId: text });
export const RespActFishGroupEndRewards = message({ selfRank: int32, awards: map(int32, GDAward) });

export const ReqActFishGroupOtherInfo = message({ playerId: text });
export const RespActFishGroupOtherInfo = message({ otherInfo: map(int32, float32) });

export const ReqActFishGetTaskAward = message({
  taskId: int32,
  step: int32, // from 1
});
export const RespActFishGetTaskAward = message({ awards: map(int32, GDAward) });

/** All that the player has on the island. */
export const GDPlayerFishAct = entity(
  {
    fishActBase: address(GDFishActBaseData),
    fishActLockProperties: address(GDFishActLockProperties),
    fishActBox: address(GDFishActBoxData),
    fishActivityGlobal: address(GDFishActivity),
    fishActTasks: map(int32, address(GDFishActTask)),
  },
  {
    requests: {
      FishGroupInfo: [ReqFishGroupInfo, RespFishGroupInfo],
      ActJoinFishGroup: [ReqActJoinFishGroup, RespActJoinFishGroup],
      ActFishStart: [ReqActFishStart, RespActFishStart],
      ActFishEnd: [ReqActFishEnd, RespActFishEnd],
      ActFishResultHandle: [ReqActFishResultHandle, RespActFishResultHandle],
      ActFishBaitChoose: [ReqActFishBaitChoose, RespActFishBaitChoose],
      ActFishUpgradeFishBoxLevel: [ReqActFishUpgradeFishBoxLevel, RespActFishUpgradeFishBoxLevel],
      ActFishBoxSell: [ReqActFishBoxSell, RespActFishBoxSell],
      ActFishGroupEndRewards: [ReqActFishGroupEndRewards, RespActFishGroupEndRewards],
      ActFishGroupOtherInfo: [ReqActFishGroupOtherInfo, RespActFishGroupOtherInfo],
      ActFishGetTaskAward: [ReqActFishGetTaskAward, RespActFishGetTaskAward],
    },
  },
);

addFields(GDPlayer, { playerFishAct: address(GDPlayerFishAct) });
