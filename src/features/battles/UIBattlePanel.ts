/*
 * Plays a battle report one action at a time. The fighters are brought in first, then the actions
 * run in the order of their keys with a pause between them, and a cheer with a level-up or a last
 * wait closes the fight. For each action both fighters are looked up by id, and playAction gets a
 * callback that adds the shaking and the damage count. The show data must be stored before begin
 * is called, since the playback getter reads it.
 */
import { Debuger } from '../../app/Debuger';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { Point } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMBattleActionType, EMBattleTeamSide, type GDBattleAction } from '../../generated/records';
import { PlatformType } from '../../platform/IPlatform';
import { BattlePlayback } from './BattlePlayback';
import { FirstKindFighter } from './figures/FirstKindFighter';
import { playAction } from './figures/playAction';
import type { UIBattlePanelShowData } from './UIBattlePanelShowData';

/** Where fighters stand, from the top. */
const STANDS: Record<number, Point[]> = {
  [EMBattleTeamSide.Left]: [
    { x: -148, y: 48 },
    { x: -181, y: -74 },
    { x: -214, y: -197 },
  ],
  [EMBattleTeamSide.Right]: [
    { x: 245, y: 43 },
    { x: 212, y: -80 },
    { x: 179, y: -203 },
  ],
};

/** Waits in ms. */
const BEFORE_FIRST = 1500;
const BETWEEN = 500;
const AFTER_LAST = 1350;

/** Plays back battles whose steps say who strikes whom. */
export class UIBattlePanel extends BattlePlayback<FirstKindFighter> {
  protected readonly fighter = FirstKindFighter;
  showData!: UIBattlePanelShowData;

  protected get playback() {
    return this.showData;
  }

  override onShow(game: GameApplication, showData: { data: UIBattlePanelShowData; damage?: number }) {
    this.showData = showData.data;
    this.allDamage = showData.damage ?? 0;
    this.btn_jump.node.active = false;
    if (game.platform.type === PlatformType.WEB) this.printLog();
    this.begin(0);
  }

  private printLog() {
    const { report, levelUpgraded, awards } = this.showData;
    for (const { str } of this.game.gameDataManager.getBattleReportList(report, levelUpgraded, awards))
      Debuger.LogContent(str);
  }

  protected onClosed() {
    this.game.battleManager.closedUIBattlePanelFunc?.();
  }

  // ---- The fight

  protected async play() {
    // Sorted by key, so the map's own order doesn't matter, and empty entries drop out. Keys 3, 7
    // and 9 would show as rounds 1, 2 and 3: the label counts places, while battleBoutIndex keeps
    // the key.
    const steps = [...this.report.actions].filter(([, action]) => action).sort(([a], [b]) => a - b);
    if (steps.length === 0) return;
    await this.prePlayAttack();
    for (const [place, [key, action]] of steps.entries()) {
      if (place > 0) await this.nextBattleReport();
      // The playback may have ended during the pause; without this check one more step would
      // begin.
      if (this.isOver) return;
      this.battleBoutIndex = key;
      this.lab_bout.string = StringUtil.stringFormat(UIText.UIBattle_round, place + 1);
      await this.playStep(() => this.playStepOf(action));
    }
    // nextBattleReport runs just between steps, so the source of the last one is let go here.
    this.setSource(null);
    this.cheer();
    const { playerNode, showData } = this;
    // The level-up takes the place of the closing wait and lasts until the figure calls back.
    if (showData.levelUpgraded && playerNode) await this.playStep(() => this.playLevelUp(playerNode));
    else await this.wait(AFTER_LAST);
  }

  /** Ends a step, and pauses before the next. */
  private async nextBattleReport(timers = BETWEEN) {
    this.setSource(null);
    await this.wait(timers);
  }

  /** The fighters run in, one after the other. */
  async prePlayAttack() {
    this.comeClose(Object.values(STANDS).flat());
    for (const side of [EMBattleTeamSide.Left, EMBattleTeamSide.Right]) {
      // Sorted by position, so that a fighter's rank among his team picks his stand.
      const ids = [...(this.report.teams.get(side)?.characters ?? [])].sort(([a], [b]) => a - b);
      const places = this.getPos(side, ids.length);
      for (const [place, [, id]] of ids.entries()) {
        // An id without a character is passed over, and its stand stays empty.
        const character = this.report.characters.get(id);
        if (character) await this.playStep(() => this.addFighter(character, side, place, places[place]));
      }
    }
    await this.wait(BEFORE_FIRST);
  }

  /** Stand points for so many fighters. */
  getPos(side: EMBattleTeamSide, count: number): Point[] {
    const stands = STANDS[side];
    // A fighter alone takes the middle stand, not the top one.
    if (count === 1) return [stands[1]];
    // Beyond three the stands are used again from the top: five fighters get stands 0, 1, 2, 0, 1.
    return Array.from({ length: count }, (_, place) => stands[place % stands.length]);
  }

  private playLevelUp(figure: FirstKindFighter) {
    return new Promise<void>((resolve) => figure.upgrade(resolve));
  }

  private playStepOf(action: GDBattleAction) {
    const source = this.battleTeamMap.get(action.source);
    const target = this.battleTeamMap.get(action.target);
    // Other types of action set no source here.
    if (action.type === EMBattleActionType.Attack && source && target) this.setSource(source);
    return playAction(action, source, target, () => this.showHit(action, target!));
  }

  /** What a blow does to the field, beside those whom it concerns. */
  private showHit(action: GDBattleAction, target: FirstKindFighter) {
    if (this.sourceItem) this.bringForward(target);
    if (action.isDodge) return;
    // A beheading that is also critical shakes once, with 14. A dodged blow has returned before
    // this, so it neither shakes nor counts.
    if (action.type === EMBattleActionType.Behead) this.shake(14);
    else if (action.isCrit) this.shake(10);
    // Just blows against the right side count; what the left side loses stays out.
    if (this.rightTeamMap.has(action.target)) this.countDamage(action.damage);
  }

  battleOver() {
    this.openResult(this.showData.awards, true);
  }
}
