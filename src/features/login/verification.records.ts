import { GDAward } from '../../items/items.records';
import { GDGlobal } from '../../net/global.records';
import { GDPlayer } from '../../net/player.records';
import {
  addFields,
  addRequests,
  address,
  boolean,
  entity,
  float32,
  int32,
  int64,
  map,
  message,
  text,
} from '../../net/records';

/** A picture to turn upright. This client doesn't ask for it. */
export const ReqPicVerify = message({ pKey: text });
export const RespPicVerify = message({
  picData: text, // Base64
  expireAt: int64,
  gKey: text,
});

/** A puzzle: two pictures that one slider turns at different speeds until they fit. */
export const ReqPicVerifyV2 = message({ pKey: text });
export const RespPicVerifyV2 = message({
  picData1: text, // Base64 of a JPEG
  picData2: text,
  /** Turns over the whole way of the slider. */
  speed1: float32,
  speed2: float32,
  expireAt: int64,
  gKey: text, // names the puzzle in the answer
});

export const ReqRelease = message({
  gKey: text,
  angle: float32, // of the first picture, in degrees
});
export const RespRelease = message({ awards: map(int32, GDAward) });

export const ReqReleaseQuessel = message({ isSucc: boolean });
export const RespReleaseQuessel = message();

/** Whether the player has to prove that he is human. */
export const GDPlayerPicVerify = entity(
  {
    /** Empty: nothing to prove. */
    pKey: text,
    /** End of the pause after wrong answers. */
    failBanAt: int64,
    /** Rewarded answers of the day. */
    dailyAwardCnt: int32,
    dailyExpireAt: int64,
    /** Above 0: the platform's own tool shall check him. */
    quesselVerify: int32,
  },
  {
    requests: {
      Release: [ReqRelease, RespRelease],
      ReleaseQuessel: [ReqReleaseQuessel, RespReleaseQuessel],
    },
  },
);

addRequests(GDGlobal, {
  PicVerify: [ReqPicVerify, RespPicVerify],
  PicVerifyV2: [ReqPicVerifyV2, RespPicVerifyV2],
});

addFields(GDPlayer, { picVerifyPlayerKey: address(GDPlayerPicVerify) });
