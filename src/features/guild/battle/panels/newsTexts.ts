import { ClientUtil } from '../../../../app/ClientUtil';
import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import type { GameApplication } from '../../../../game/GameApplication';
import { EMGuildBattleAlarmType as Alarm, type GDGuildBattleAlarm } from '../../../../generated/records';

/** The member who shares a place. */
export function senderOf({ gbMapManager, tesselManager }: GameApplication, { alarmExt }: GDGuildBattleAlarm) {
  return tesselManager.getEntity(gbMapManager.getGuildMemberData(gbMapManager.selfGuildId, alarmExt)?.userInfo);
}

/** An alarm in words: its title, and what happened, with the other guild's banner. */
export function newsTexts(game: GameApplication, alarm: GDGuildBattleAlarm): { newName: string; newDesc: string } {
  const { gbMapManager, staticConfig } = game;
  const { alarmExt, alarmType, slotId } = alarm;
  const place = gbMapManager.getMapResConf(slotId)?.name ?? '';
  const guild = gbMapManager.getGuildName(alarmExt);
  const camp = staticConfig.getGuildBattleCampConfigById(gbMapManager.getGuildCamp(alarmExt));
  const banner = camp ? `<img src='${camp.icon}' height=36 offset=2,-4/>` : '';
  const format = StringUtil.stringFormat;
  switch (alarmType) {
    case Alarm.Lost:
      return { newName: place, newDesc: format(UIText.UIGuildBattle_news_lost, place, banner) };
    case Alarm.Broken:
      return { newName: place, newDesc: format(UIText.UIGuildBattle_news_broken, place, banner) };
    case Alarm.Invalid:
      return { newName: place, newDesc: format(UIText.UIGuildBattle_news_invalid, place) };
    case Alarm.OppBuild:
      return {
        newName: format(UIText.UIGuildBattle_news_oppbuild_name, guild),
        newDesc: format(UIText.UIGuildBattle_news_oppbuild_desc, banner),
      };
    case Alarm.ActEnd: {
      const left = ClientUtil.timeToText(staticConfig.GuildBattleBaseConfig.guildBattleEndNotifyTime, '', true);
      return {
        newName: UIText.UIGuildBattle_news_actEnd_name,
        newDesc: format(UIText.UIGuildBattle_news_actEnd_desc, left),
      };
    }
    case Alarm.SlotMsg:
      return {
        newName: StringUtil.subName(senderOf(game, alarm)?.name ?? ''),
        newDesc: format(UIText.UIGuildBattle_news_slotMsg, gbMapManager.getMapResConf(slotId)?.level ?? '', place),
      };
    default:
      return { newName: '', newDesc: '' };
  }
}
