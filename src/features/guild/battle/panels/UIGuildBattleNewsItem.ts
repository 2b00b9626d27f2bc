import { TimeUtil } from '../../../../app/TimeUtil';
import { Label, Node, RichText, Sprite, stopTweens, tween } from '../../../../engine';
import { EMGuildBattleAlarmType as Alarm, type GDGuildBattleAlarm } from '../../../../generated/records';
import { UIListItem } from '../../../../ui/lists/UIListItem';
import { ContentSwitch } from '../../../../ui/widgets/ContentSwitch';
import { UIPlayerIcon } from '../../../profile/UIPlayerIcon';
import { GuildBattleMapEvent } from '../GuildBattleMapEvent';
import { lookAtFighter } from '../lookAtFighter';
import { newsTexts, senderOf } from './newsTexts';

/** Which picture goes with which news. */
const PICTURES: Record<Alarm, string> = {
  [Alarm.Lost]: 'archIcon',
  [Alarm.Broken]: 'archIcon',
  [Alarm.Invalid]: 'archIcon',
  [Alarm.OppBuild]: 'guildIcon',
  [Alarm.ActEnd]: 'actEnd',
  [Alarm.SlotMsg]: 'player',
};

/** Something that has happened to the guild; the map shows where. */
export class UIGuildBattleNewsItem extends UIListItem.with({
  conS: ContentSwitch,
  archIconS: Sprite,
  guildIconS: Sprite,
  avatar: UIPlayerIcon,
  newName: Label,
  newDesc: RichText,
  time: Label,
  lookOver: Node,
  /** Over the row that the player came for. */
  twinkle: Node,
}) {
  declare data: { conf: GDGuildBattleAlarm; isView: boolean; func?: () => void };

  override dataChanged() {
    const { game, scope } = this;
    const { gbMapManager, staticConfig, timerManager } = game;
    const { conf, isView } = this.data;
    const { newDesc, newName } = newsTexts(game, conf);
    this.newName.string = newName;
    this.newDesc.string = newDesc;
    this.conS.setName(PICTURES[conf.alarmType]);
    this.archIconS.image = gbMapManager.getMapResConf(conf.slotId)?.icon ?? '';
    const camp = gbMapManager.getGuildCamp(conf.alarmExt);
    this.guildIconS.image = staticConfig.getGuildBattleCampConfigById(camp)?.icon_b ?? '';
    if (conf.alarmType === Alarm.SlotMsg) this.avatar.setIcon(game, senderOf(game, conf)?.avatar ?? '');
    this.lookOver.active = conf.alarmType !== Alarm.ActEnd;
    scope.bind(this.time, 'string', () =>
      TimeUtil.getPassTimeDesc(game, timerManager.timestamps.second - conf.createAt),
    );
    stopTweens(this.twinkle);
    this.twinkle.active = isView;
    if (isView) this.blink();
  }

  private blink() {
    const { twinkle } = this;
    twinkle.opacity = 255;
    tween(twinkle).to(0.5, { opacity: 0 }).to(0.5, { opacity: 255 }).to(0.5, { opacity: 0 }).start();
  }

  lookOverClick() {
    const { conf, func } = this.data;
    this.game.gbMapManager.emit(GuildBattleMapEvent.moveTo, conf.slotId);
    func?.();
  }

  /** Who shares the place, or else is there now. */
  onBtnLookPlayer() {
    const { game } = this;
    const { gbMapManager } = game;
    const { conf } = this.data;
    const sender = conf.alarmType === Alarm.SlotMsg ? senderOf(game, conf) : null;
    const somebody = sender ?? gbMapManager.getGroundPlayerInfo(conf.slotId);
    const guildId = sender ? gbMapManager.selfGuildId : gbMapManager.getGroundInfo(conf.slotId)?.guildId;
    if (somebody) return lookAtFighter(this, somebody.id, guildId ?? '');
  }
}
