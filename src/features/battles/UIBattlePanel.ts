import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { type Point, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMBattleActionType, EMBattleTeamSide, type GDBattleAction } from '../../generated/records';
import { PlatformType } from '../../platform/IPlatform';
import { BattlePlayback } from './BattlePlayback';
import type { UIBattleRoleItem } from './figures/UIBattleRoleItem';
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
const RETURN_SECONDS = 0.1;

/** Plays back battles whose steps say who strikes whom. */
export class UIBattlePanel extends BattlePlayback {
  showData!: UIBattlePanelShowData;

  protected get playback() {
    return this.showData;
  }

  override onShow(game: GameApplication, showData: { data: UIBattlePanelShowData; damage?: number }) {
    this.showData = showData.data;
    this.allDamage = showData.damage ?? 0;
    game.battleManager.uiBattlePanel = this;
    this.btn_jump.node.active = false;
    this.closed.promise.then(() => this.afterClose());
    if (game.platform.type === PlatformType.WEB) this.printLog();
    this.begin(0);
  }

  private printLog() {
    const { report, levelUpgraded, awards } = this.showData;
    for (const { str } of this.game.gameDataManager.getBattleReportList(report, levelUpgraded, awards))
      console.log(str);
  }

  private afterClose() {
    const { battleManager } = this.game;
    if (battleManager.uiBattlePanel === this) battleManager.uiBattlePanel = null;
    this.playMainMusic(this.game);
    battleManager.closedUIBattlePanelFunc?.();
  }

  // ---- The fight

  protected async play() {
    const steps = [...this.report.actions].sort(([a], [b]) => a - b);
    if (steps.length === 0) return;
    await this.prePlayAttack();
    for (const [place, [key, action]] of steps.entries()) {
      if (place > 0) await this.nextBattleReport();
      if (this.isOver) return;
      this.battleBoutIndex = key;
      this.lab_bout.string = StringUtil.stringFormat(UIText.UIBattle_round, place + 1);
      await this.playStep(() => this.playAction(action));
    }
    this.setSource(null);
    this.cheer();
    const { playerNode, showData } = this;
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
    for (const side of [EMBattleTeamSide.Left, EMBattleTeamSide.Right]) {
      const ids = [...(this.report.teams.get(side)?.characters ?? [])].sort(([a], [b]) => a - b);
      const places = this.getPos(side, ids.length);
      for (const [place, [, id]] of ids.entries()) {
        const character = this.report.characters.get(id);
        if (character) await this.playStep(() => this.addFighter(character, side, place, places[place]));
      }
    }
    await this.wait(BEFORE_FIRST);
  }

  /** Stand points for so many fighters. */
  getPos(side: EMBattleTeamSide, count: number): Point[] {
    const stands = STANDS[side];
    if (count === 1) return [stands[1]];
    return Array.from({ length: count }, (_, place) => stands[place % stands.length]);
  }

  private playLevelUp(figure: UIBattleRoleItem) {
    return new Promise<void>((resolve) => figure.upgrade(resolve));
  }

  private async playAction(action: GDBattleAction) {
    const source = this.battleTeamMap.get(action.source);
    const target = this.battleTeamMap.get(action.target);
    if (action.type === EMBattleActionType.Attack) {
      if (source && target) await this.playAttack(action, source, target);
    } else if (action.type === EMBattleActionType.Stunned) (target ?? source)?.stun();
    else if (action.type in EMBattleActionType) this.playEffect(action, source, target);
  }

  private async playAttack(action: GDBattleAction, source: UIBattleRoleItem, target: UIBattleRoleItem) {
    this.setSource(source);
    let isShown = false;
    const accomplish = () => {
      // A motion may have several blows; the damage is that of all together.
      if (isShown) target.playBattleAllType('hit1');
      else this.showHit(action, source, target);
      isShown = true;
    };
    const isShot = source.isShootAttack();
    const strike = action.suck
      ? isShot
        ? source._shootSuck
        : source._suck
      : isShot
        ? source._shootAttack
        : source._attack;
    const aim = isShot ? target.shootHitPos : target.battlePos;
    await new Promise<boolean>((resolve) => strike.call(source, aim, action, accomplish, resolve));
    await tween(source.node).to(RETURN_SECONDS, source.starPos, 'quadOut').start();
  }

  private showHit(action: GDBattleAction, source: UIBattleRoleItem, target: UIBattleRoleItem) {
    this.bringForward(target);
    if (action.suck) source.hp += action.suck;
    if (action.isDodge) {
      target.newDodge();
      return;
    }
    if (action.isCrit) this.shake(10);
    this.takeDamage(action, target, action.isCrit ? 'se_txt_criticalmark' : 'loseblood');
    if (action.isStun && target.hp > 0) target.stun();
  }

  /** What isn't an attack: damage or healing without a blow. */
  private playEffect(action: GDBattleAction, source?: UIBattleRoleItem, target?: UIBattleRoleItem) {
    if (action.effectHp > 0 && source) {
      source.hp += action.effectHp;
      source.playRecover(action);
    }
    if (action.damage <= 0 || !target) return;
    if (action.type === EMBattleActionType.Behead) this.shake(14);
    this.takeDamage(action, target, 'loseblood');
  }

  private takeDamage(action: GDBattleAction, target: UIBattleRoleItem, text: string) {
    this.game.soundManager.palySound(action.isCrit ? 'battle_crit' : 'battle_hit');
    target.playBattleAllType('hit1');
    target.playDesEffect(text, action);
    target.hp -= action.damage;
    target.hurt(action.isCrit);
    if (this.rightTeamMap.has(action.target)) this.countDamage(action.damage);
  }

  battleOver() {
    this.openResult(this.showData.awards, true);
  }
}
