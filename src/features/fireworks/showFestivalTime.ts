import { StringUtil } from '../../app/StringUtil';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import type { Label, Scope } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { FireworksTimeState } from './FireworksTimeState';

interface FestivalPage {
  readonly game: GameApplication;
  readonly scope: Scope;
  onBtnClosedClick(): void;
}

const COLOURS = { running: '#e0bc84', closing: '#84e0b2' };

/**
 * Tells on a label how long the festival still runs; while it winds up, until it closes. Then the panel goes, and the
 * player reads why. It comes last in `onShow`, since it may be over already:
 *
 *     showFestivalTime(this, this.labTime);
 */
export function showFestivalTime(page: FestivalPage, label: Label) {
  const { game, scope } = page;
  const { actFireworksManager: manager } = game;
  const isClosing = () => manager.timeState === FireworksTimeState.dropEnd;
  scope.bind(label, 'color', () => (isClosing() ? COLOURS.closing : COLOURS.running));
  scope.bind(label, 'string', () => describeTime(game));
  scope.follow(
    () => manager.activeIsOpen(),
    (isOpen) => {
      if (isOpen) return;
      game.guiManager.showTips(UIText.fireworksIsEnd);
      page.onBtnClosedClick();
    },
  );
}

function describeTime({ actFireworksManager: manager, timerManager }: GameApplication) {
  const { dorpTime, endTime } = manager.actTimeObj.value;
  const left = (end: number) => Math.max(0, timerManager.secondsLeft(end));
  if (manager.timeState === FireworksTimeState.normal) {
    return StringUtil.stringFormat(UIText.fireworksEndsIn, TimeUtil.formatTimeChineseWithDay(left(dorpTime)));
  }
  const time = UIText.fireworksHours
    ? TimeUtil.formatTimeWithStr(1000 * left(endTime), UIText.fireworksHours, false)
    : TimeUtil.formatTimeChinese(left(endTime));
  return StringUtil.stringFormat(UIText.fireworksClosesIn, time);
}
