import { UIText } from '../../../../app/UIText';
import type { GameApplication } from '../../../../game/GameApplication';
import type { FindRow } from '../GuildBattleMapModel';
import { UIGuildBattleMapFindType as Find } from '../UIGuildBattleMapFindType';

/** A place to look up, in a picture and words. */
export function describePlace(game: GameApplication, { slotData, type }: FindRow) {
  const { gbMapManager, staticConfig } = game;
  const { slotId } = slotData;
  const camp = staticConfig.getGuildBattleCampConfigById(gbMapManager.getGroundOwnCamp(slotId));
  const holder = gbMapManager.getGroundPlayerInfo(slotId)?.name ?? camp?.name ?? '';
  const isLocked = type === Find.stronghold && gbMapManager.getIsDenseFog(slotId, gbMapManager.selfGuildId);
  if (isLocked) {
    return { title: UIText.UIGuildBattleMapFind_lock, icon: 'ui_lock', banner: '', holder: '', isLocked, isRed: false };
  }
  const isWaiting = {
    [Find.selfPos]: () => !!gbMapManager.getMyTakePointApplyMap()?.size,
    [Find.guild]: () => gbMapManager.getCanUpgardeArchIds().length > 0,
    [Find.stronghold]: () => false,
  };
  const titles = {
    [Find.selfPos]: UIText.UIGuildBattleMapFind_cur_pos,
    [Find.guild]: UIText.UIGuildBattleMapFind_build,
    [Find.stronghold]: gbMapManager.getMapConf(slotId)?.name ?? '',
  };
  const picture =
    type === Find.selfPos
      ? { icon: gbMapManager.getMapResConf(slotId)?.icon ?? '', banner: '' }
      : { icon: camp ? '' : 'gvg_flag', banner: camp?.icon_b ?? '' };
  return { title: titles[type], ...picture, holder, isLocked, isRed: isWaiting[type]() };
}
