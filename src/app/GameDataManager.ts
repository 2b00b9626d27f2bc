import type { GameApplication } from '../game/GameApplication';
import { EMBattleTeamSide, type GDAward, type GDBattleCharacter, type GDBattleReport } from '../generated/records';
import { unitsStandApart } from './amounts';
import { ofPlayer } from './PlayerScope';
import { StringUtil } from './StringUtil';
import { splitDuration } from './splitDuration';
import { TimeUtil } from './TimeUtil';

/** View state that panels of different features share, and the texts of most countdowns. */
export class GameDataManager {
  /** The automatic opening of boxes has stopped and something is to be seen there. */
  readonly boxAutoTips = ofPlayer(() => false);
  /** Runs when the log button of the arena's fight list is pressed. */
  clickBtnFightLogFunc: (() => void) | null = null;
  /** Red dots on the speed-up of box and aquarium. */
  readonly showBoxCanJiaSuRed = ofPlayer(() => false);
  readonly showFishBoxCanJiaSuRed = ofPlayer(() => false);
  /** The aquarium level that the player has seen. */
  readonly fishCurBoxLevel = ofPlayer(() => 0);

  constructor(private readonly game: GameApplication) {}

  // ---- Countdowns

  /** 01:02:05, or 62:05 without hours. `num` in seconds. */
  getSecondTime(num: number, isShowHour = true) {
    return isShowHour ? TimeUtil.formatTime(num) : TimeUtil.formatTimeFenAndMiao(num);
  }

  /** With the words for days, hours, minutes and seconds. */
  getSecondTimeChinese(num: number) {
    if (unitsStandApart()) return TimeUtil.formatTime(num);
    const { days, hoursOfDay, minutes, seconds } = splitDuration(num);
    return StringUtil.stringFormat(this.game.multilingualManager.dataText, days, hoursOfDay, minutes, seconds);
  }

  getSecondTimeChineseNoDay(num: number) {
    if (unitsStandApart()) return TimeUtil.formatTime(num);
    const { hours, minutes, seconds } = splitDuration(num);
    return StringUtil.stringFormat(this.game.multilingualManager.dataText_noday, hours, minutes, seconds);
  }

  /** 1:02:05, or 02:05 below an hour. `timestamp` is a duration in ms. */
  formatTime(timestamp: number) {
    const seconds = timestamp / 1000;
    const { hours } = splitDuration(seconds);
    const clock = TimeUtil.formatTimeFenAndMiao(seconds - 3600 * hours);
    return hours === 0 ? clock : `${hours}:${clock}`;
  }

  // ---- Battles

  /** The monster that the last chapter puts up next. */
  getMaxMonsterId() {
    const chapters = this.game.staticConfig.ChapterConfigList;
    const last = chapters.reduce((a, b) => (b.id > a.id ? b : a));
    return this.game.rootModel.getCurMonsterIdByChapterId(last);
  }

  /** The first fighter of a side, or null when the report lacks that side. */
  getBattlePlayerInfo(report: GDBattleReport, type: EMBattleTeamSide) {
    const player = report.characters.get(report.teams.get(type)?.characters.get(0) ?? '');
    return player ? { playerName: this.getBattleName(player), player } : null;
  }

  getBattleName(character: GDBattleCharacter) {
    if (character.isMonster) {
      return this.game.staticConfig.getMonsterConfigById(character.monsterTemplateId)?.name ?? '';
    }
    const info = this.game.tesselManager.getEntity(character.playerUserInfo);
    return StringUtil.subName(info?.name ?? '');
  }

  /** The side of a character. */
  getEMBattleTeamSide(report: GDBattleReport, id: string) {
    const { Left, Right, Unknown } = EMBattleTeamSide;
    const isIn = (side: EMBattleTeamSide) => [...(report.teams.get(side)?.characters.values() ?? [])].includes(id);
    return [Left, Right].find(isIn) ?? Unknown;
  }

  /** The course of a battle in words, for the console. */
  getBattleReportList(report: GDBattleReport, levelUpgraded: boolean, awards: ReadonlyMap<unknown, GDAward> | null) {
    const nameOf = (id: string) => {
      const character = report.characters.get(id);
      return (character && this.getBattleName(character)) || id;
    };
    const blows = inOrder(report.actions).map(({ source, target, damage, isDodge }) =>
      isDodge
        ? `${nameOf(target)} 躲开了 ${nameOf(source)} 的攻击`
        : `${nameOf(source)} 攻击 ${nameOf(target)}，造成 ${damage} 点伤害`,
    );
    const changes = inOrder(report.actions2).flatMap(({ damageHealInfo: change }) => {
      if (!change) return [];
      if (change.isDodge) return `${nameOf(change.characterId)} 躲开了攻击`;
      return `${nameOf(change.characterId)} ${change.isHeal ? '恢复' : '失去'} ${change.damageValue} 点生命`;
    });
    const lines = [...blows, ...changes, report.winner === EMBattleTeamSide.Left ? '你胜利了' : '你失败了'];
    if (levelUpgraded) lines.push('你升级了');
    for (const { templateId, count } of awards?.values() ?? []) {
      lines.push(`${this.game.staticConfig.getItemConfigById(templateId)?.name}+${count}`);
    }
    return lines.map((str) => ({ str }));
  }
}

const inOrder = <T>(steps: ReadonlyMap<number, T>) => [...steps].sort(([a], [b]) => a - b).map(([, step]) => step);
