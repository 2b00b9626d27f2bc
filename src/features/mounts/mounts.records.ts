import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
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

/** What a search for mounts is paid with. The free one is a search for gold. */
export const EMSearchMountsCostType = enumeration({ Gold: 0, Diamond: 1 });

/** A mount that a search has found. */
export const GDMountsSearchResult = record({
  index: int32, // what `BuyMounts` is told
  templateId: int32, // row of ItemConfig, and of MountsConfig
  bought: boolean,
});

export const ReqSearchMounts = message({ costType: EMSearchMountsCostType });
export const RespSearchMounts = message();

export const ReqBuyMounts = message({ index: int32 });
export const RespBuyMounts = message();

export const ReqUpgradeMounts = message({ mountsId: text });
export const RespUpgradeMounts = message();

/** An empty id clears the position. */
export const ReqUpdateExploreMounts = message({ index: int32, mountsId: text });
export const RespUpdateExploreMounts = message();

/** The second mount is used up; one of its attributes takes the place of one of the first. */
export const ReqCombine = message({
  mountsIdMain: text,
  mountsIdVice: text,
  idxMain: int32, // keys of their `mountsProperties`
  idxVice: int32,
});
export const RespCombine = message();

export const ReqReleaseMounts = message({ mountsId: text });
export const RespReleaseMounts = message({ awards: map(int32, GDAward) });

export const ReqBuyMountsSlot = message();
export const RespBuyMountsSlot = message();

export const ReqGetMountsExploreReward = message();
export const RespGetMountsExploreReward = message({ awards: map(int32, GDAward) });

/** All about a player's mounts but the mounts themselves, which lie in his bag. */
export const GDMountsInfo = entity(
  {
    reins: int32,
    grain: int32,
    searchResults: map(int32, GDMountsSearchResult), // shown by their keys
    /** In epoch milliseconds; 0: at once. */
    nextFreeGoldSearchAt: int64,
    goldSearchLimit: int32, // searches left today
    diamondSearchLimit: int32,
    slotCount: int32, // cells for mounts
    exploringMounts: map(int32, text), // item ids by position
    /** What exploring brings a second. Only the first entry counts, as in the next field. */
    exploreSpeed: map(int32, float32),
    pendingExploreReward: map(int32, int32),
    lastUpdateExploreRewardAt: int64, // since then the speed counts
    mountCombineTicket: int32,
    /** Searches that count towards a red mount. */
    pityQ7: int32,
  },
  {
    requests: {
      SearchMounts: [ReqSearchMounts, RespSearchMounts],
      BuyMounts: [ReqBuyMounts, RespBuyMounts],
      UpgradeMounts: [ReqUpgradeMounts, RespUpgradeMounts],
      UpdateExploreMounts: [ReqUpdateExploreMounts, RespUpdateExploreMounts],
      Combine: [ReqCombine, RespCombine],
      ReleaseMounts: [ReqReleaseMounts, RespReleaseMounts],
      BuyMountsSlot: [ReqBuyMountsSlot, RespBuyMountsSlot],
      GetMountsExploreReward: [ReqGetMountsExploreReward, RespGetMountsExploreReward],
    },
  },
);

addFields(GDPlayer, { mounts: address(GDMountsInfo) });
