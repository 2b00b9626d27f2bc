import { GDAward } from '../../items/items.records';
import { GDPlayer } from '../../net/player.records';
import { addRequests, boolean, int32, map, message } from '../../net/records';

/** Wears the piece that waits. The one worn before in its slot waits next. */
export const ReqWrapTempEquip = message();
export const RespWrapTempEquip = message();

/** Gets rid of the piece that waits. */
export const ReqDestroyTempEquip = message({
  disassemble: boolean, // for materials; false: sells it
});
export const RespDestroyTempEquip = message({ awards: map(int32, GDAward) });

export const ReqSwitchAppearance = message({
  slot: int32,
  appearanceId: int32, // row of ItemConfig; 0: the worn piece shows itself
});
export const RespSwitchAppearance = message();

addRequests(GDPlayer, {
  WrapTempEquip: [ReqWrapTempEquip, RespWrapTempEquip],
  DestroyTempEquip: [ReqDestroyTempEquip, RespDestroyTempEquip],
  SwitchAppearance: [ReqSwitchAppearance, RespSwitchAppearance],
});
