import { ref } from '@vue/reactivity';
import type { GDUserInfo } from '../generated/records';
import type { GameApplication } from './GameApplication';
import { StringUtil } from './StringUtil';

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Hours, minutes and seconds of a duration in seconds. */
function split(num: number) {
  const hours = Math.floor(num / 3600);
  const minutes = Math.floor((num - 3600 * hours) / 60);
  return [hours, minutes, num - 3600 * hours - 60 * minutes];
}

/** What the text log reads of a battle report. */
interface BattleReport {
  characters: ReadonlyMap<string, BattleCharacter>;
  /** By side: the character ids by their place. */
  teams: ReadonlyMap<number, { characters: ReadonlyMap<number, string> }>;
  actions: ReadonlyMap<number, BattleAction>;
  /** The side that won. */
  winner: number;
}
interface BattleCharacter {
  isMonster: boolean;
  monsterTemplateId: number;
  /** Address of the player's `GDUserInfo`. */
  playerUserInfo: string;
}
interface BattleAction {
  source: string;
  target: string;
  damage: number;
  isDodge: boolean;
}
interface Award {
  templateId: number;
  count: number;
}

/** Sides of a battle; the left one started it. */
const UNKNOWN = 0;
const LEFT = 1;
const RIGHT = 2;

/** View state that panels of different features share, and the texts of most countdowns. */
export class GameDataManager {
  /** The automatic opening of boxes has stopped and something is to be seen there. */
  readonly boxAutoTips = ref(false);
  /** Runs when the log button of the arena's fight list is pressed. */
  clickBtnFightLogFunc: (() => void) | null = null;
  /** Red dots on the speed-up of box and aquarium. */
  showBoxCanJiaSuRed = false;
  showFishBoxCanJiaSuRed = false;
  /** The aquarium level that the player has seen. */
  fishCurBoxLevel = 0;
  /** The open tab of the gem panel. */
  curUIGemPanelType?: number;
  /** The blueprint that is chosen there. */
  usedTuZhi?: { id: string };

  constructor(private readonly game: GameApplication) {}

  // ---- Countdowns

  /** 01:02:05, or 62:05 without hours. `num` in seconds. */
  getSecondTime(num: number, isShowHour = true) {
    const [hours, minutes, seconds] = split(num);
    const parts = isShowHour ? [hours, minutes, seconds] : [60 * hours + minutes, seconds];
    return parts.map(twoDigits).join(':');
  }

  /** With the words for days, hours, minutes and seconds. */
  getSecondTimeChinese(num: number) {
    const [hours, minutes, seconds] = split(num);
    const { dataText } = this.game.multilingualManager;
    return StringUtil.stringFormat(dataText, Math.floor(hours / 24), hours % 24, minutes, seconds);
  }

  getSecondTimeChineseNoDay(num: number) {
    return StringUtil.stringFormat(this.game.multilingualManager.dataText_noday, ...split(num));
  }

  /** 1:02:05, or 02:05 below an hour. `timestamp` is a duration in ms. */
  formatTime(timestamp: number) {
    const [hours, minutes, seconds] = split(Math.floor(timestamp / 1000));
    const clock = `${twoDigits(minutes)}:${twoDigits(seconds)}`;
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
  getBattlePlayerInfo<C extends BattleCharacter>(
    report: Pick<BattleReport, 'teams'> & { characters: ReadonlyMap<string, C> },
    type: number,
  ) {
    const player = report.characters.get(report.teams.get(type)?.characters.get(0) ?? '');
    return player ? { playerName: this.getBattleName(player), player } : null;
  }

  getBattleName(character: BattleCharacter) {
    if (character.isMonster) {
      return this.game.staticConfig.getMonsterConfigById(character.monsterTemplateId)?.name ?? '';
    }
    const info = this.game.tesselManager.getEntity<GDUserInfo>(character.playerUserInfo);
    return StringUtil.subName(info?.name ?? '');
  }

  /** The side of a character. */
  getEMBattleTeamSide(report: Pick<BattleReport, 'teams'>, id: string) {
    const isIn = (side: number) => [...(report.teams.get(side)?.characters.values() ?? [])].includes(id);
    if (isIn(LEFT)) return LEFT;
    return isIn(RIGHT) ? RIGHT : UNKNOWN;
  }

  /** The course of a battle in words, for the console. */
  getBattleReportList(report: BattleReport, levelUpgraded: boolean, awards: ReadonlyMap<unknown, Award> | null) {
    const nameOf = (id: string) => {
      const character = report.characters.get(id);
      return character ? this.getBattleName(character) : id;
    };
    const lines = [...report.actions]
      .sort(([a], [b]) => a - b)
      .map(([, { source, target, damage, isDodge }]) =>
        isDodge
          ? `${nameOf(target)} 躲开了 ${nameOf(source)} 的攻击`
          : `${nameOf(source)} 攻击 ${nameOf(target)}，造成 ${damage} 点伤害`,
      );
    lines.push(report.winner === LEFT ? '你胜利了' : '你失败了');
    if (levelUpgraded) lines.push('你升级了');
    for (const { templateId, count } of awards?.values() ?? []) {
      lines.push(`${this.game.staticConfig.getItemConfigById(templateId)?.name}+${count}`);
    }
    return lines.map((str) => ({ str }));
  }
}
