import { GDAward } from '../../items/items.records';
import { ReqPlatformLogin } from '../../net/global.records';
import { addRequests, int32, map, message, text } from '../../net/records';
import { GDPlayerAide } from './helpers.records';

/** Sends helpers; their ids are keys and values. */
export const ReqExploreBegin = message({ workerIds: map(text, text), areaId: int32 });
export const RespExploreBegin = message();

/** Asks what they have found. */
export const ReqExploreEventInit = message({ areaId: int32 });
export const RespExploreEventInit = message();

/** Decides what they do about it: the option's place, from 0. */
export const ReqExploreEvent = message({ areaId: int32, opt: int32 });
export const RespExploreEvent = message({ awards: map(int32, GDAward), awardsLog: map(int32, int32) });

export const ReqExploreStop = message({ areaId: int32 });
export const RespExploreStop = message();

/** Helps the player who has asked for it by a link. */
export const ReqExploreEventHelp = message({ ...ReqPlatformLogin.fields, targetPlayerId: text });
export const RespExploreEventHelp = message();

addRequests(GDPlayerAide, {
  ExploreBegin: [ReqExploreBegin, RespExploreBegin],
  ExploreEventInit: [ReqExploreEventInit, RespExploreEventInit],
  ExploreEvent: [ReqExploreEvent, RespExploreEvent],
  ExploreStop: [ReqExploreStop, RespExploreStop],
  ExploreEventHelp: [ReqExploreEventHelp, RespExploreEventHelp],
});
