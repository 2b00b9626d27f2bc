import { ClientUtil } from '../../../../app/ClientUtil';
import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { escapeRichText, Node, RichText } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { EMGuildBattleAlarmType as Alarm, type GDGuildBattleAlarm } from '../../../../generated/records';
import { View } from '../../../../ui/View';
import { GuildBattleMapEvent } from '../GuildBattleMapEvent';

const MOST = 20;
const HEIGHT = 64;

const TEXTS: Record<Alarm, keyof typeof UIText> = {
  [Alarm.Lost]: 'UIGuildBattleMap_alarm_lost',
  [Alarm.Broken]: 'UIGuildBattleMap_alarm_broken',
  [Alarm.Invalid]: 'UIGuildBattleMap_alarm_invalid',
  [Alarm.OppBuild]: 'UIGuildBattleMap_alarm_oppBuild',
  [Alarm.ActEnd]: 'UIGuildBattleMap_alarm_actEnd',
  [Alarm.SlotMsg]: 'UIGuildBattleMap_alarm_slot',
};

const highlight = (text: string) => `<size=24><color=#89F3FF>${escapeRichText(text)}</color></size>`;

enum Phase {
  Idle,
  Enter,
  Stay,
  Roll,
}

/** The strip with the guild's alarms: each fades in, stays, and rolls out when it is too long. */
export class GuildBattleMapMsgView extends View.with({ info: Node, rangeTransform: Node, labMsg: RichText }) {
  /** Ms. */
  enterTime = 200;
  stayTime = 3000;
  /** Units a second. */
  moveSpeed = 150;
  game!: GameApplication;
  private readonly pending: GDGuildBattleAlarm[] = [];
  /** The last one that was shown. */
  curShowMsg: GDGuildBattleAlarm | null = null;
  private phase = Phase.Idle;
  private stayed = 0;

  override start() {
    this.game = ClientUtil.game;
    this.leaveSet();
    // What is too long rolls through and doesn't break.
    this.labMsg.maxWidth = 0;
    this.game.gbMapManager.on(GuildBattleMapEvent.newMsg, this.onNewMsg, this);
  }

  override onDestroy() {
    this.game?.gbMapManager.offCtx(this);
  }

  onNewMsg(alarm: GDGuildBattleAlarm) {
    if (this.pending.length < MOST) this.pending.push(alarm);
  }

  /** To the news, at the alarm that shows. */
  onBtnGoClick() {
    const data = this.curShowMsg?.id ? { newsId: this.curShowMsg.id } : undefined;
    this.game.guiManager.pushPanel('UIGuildBattleNews', data);
  }

  // ---- One after the other

  override update(seconds: number) {
    const ms = seconds * 1000;
    const text = this.labMsg.node;
    if (this.phase === Phase.Enter) {
      text.opacity = Math.min(255, text.opacity + (255 * ms) / this.enterTime);
      if (text.opacity < 255) return;
      this.phase = Phase.Stay;
      this.stayed = 0;
    } else if (this.phase === Phase.Stay) {
      this.stayed += ms;
      if (this.stayed >= this.stayTime) this.phase = Phase.Roll;
    } else if (this.phase === Phase.Roll) {
      const isLong = text.width > this.rangeTransform.width;
      if (isLong && text.x > this.textStart - text.width) text.x -= this.moveSpeed * seconds;
      else this.leaveSet();
    }
    // Newer ones don't wait for those that have been read.
    if (this.pending.length > 0) this.showEnter(this.pending.shift()!);
  }

  /** Where a text begins: at the left edge of the strip. */
  private get textStart() {
    return this.rangeTransform.rect.x;
  }

  private showEnter(alarm: GDGuildBattleAlarm) {
    this.phase = Phase.Enter;
    this.curShowMsg = alarm;
    this.info.active = true;
    this.node.height = HEIGHT;
    this.labMsg.string = this.getChatStr(alarm);
    this.labMsg.node.opacity = 0;
    this.labMsg.node.x = this.textStart;
    this.game.soundManager.palySound('gvg_alarm');
  }

  private leaveSet() {
    this.phase = Phase.Idle;
    this.info.active = false;
    this.node.height = 0;
  }

  // ---- What it says

  getChatStr({ alarmExt, alarmType, slotId }: GDGuildBattleAlarm) {
    const key = TEXTS[alarmType];
    if (!key) return '';
    const { gbMapManager: map, staticConfig, tesselManager } = this.game;
    const res = map.getMapResConf(slotId);
    const place = map.getGroundName(slotId);
    const guild = () => highlight(map.getGuildName(alarmExt));
    const member = () =>
      tesselManager.getEntity(map.getGuildMemberData(map.selfGuildId, alarmExt)?.userInfo)?.name ?? '';
    const { guildBattleEndNotifyTime } = staticConfig.GuildBattleBaseConfig;
    const parts: Record<Alarm, () => string[]> = {
      [Alarm.Lost]: () => [highlight(place), guild()],
      [Alarm.Broken]: () => [highlight(place), guild()],
      [Alarm.Invalid]: () => [highlight(place)],
      [Alarm.OppBuild]: () => [guild(), highlight(place)],
      [Alarm.ActEnd]: () => [ClientUtil.timeToText(guildBattleEndNotifyTime, '', true)],
      [Alarm.SlotMsg]: () => [
        highlight(StringUtil.subName(member())),
        highlight(res ? StringUtil.stringFormat(UIText.UIGuildBattleMap_alarm_place, res.level, place) : ''),
      ],
    };
    const text = StringUtil.stringFormat(UIText[key], ...parts[alarmType]());
    return `<size=24><color=#FFE189>${text}</color></size>`;
  }
}
