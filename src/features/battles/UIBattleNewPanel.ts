import type { GameApplication } from '../../app/GameApplication';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import type { Point } from '../../engine';
import {
  EMBattleTeamSide,
  type GDBattleAction2,
  type GDBattleActionDamageHeal,
  type GDBattleActionEffect,
  EMBattleActionType2 as Step,
} from '../../generated/records';
import { BattlePlayback } from './BattlePlayback';
import { EMBattleType } from './EMBattleType';
import type { UIBattleNewPanelShowData } from './UIBattleNewPanelShowData';
import type { UIBattleRoleItem } from './UIBattleRoleItem';

export interface UIBattleNewPanelData {
  data: UIBattleNewPanelShowData;
  /** Dealt to the guild's boss. */
  damage?: number;
  /** Runs when the panel has closed. */
  closedFunc?: () => void;
}

/** Stand points of the right side by their numbers; those of the left side mirror them. */
const STANDS: readonly Point[] = [
  { x: 128, y: 135 },
  { x: 280, y: 115 },
  { x: 128, y: -65 },
  { x: 280, y: -75 },
  { x: 128, y: -265 },
  { x: 280, y: -275 },
];

/** Waits in ms. */
const BEFORE_FIRST = 1500;
const NEW_ROUND = 350;
const REBORN = 700;
const AFTER_EFFECT = 600;
const AFTER_LAST = 700;
const TURNTABLE_JUMP = 2000;

/** Plays back battles that are told as a script of small steps. */
export class UIBattleNewPanel extends BattlePlayback {
  uiBattleNewPanelData!: UIBattleNewPanelData;
  sourceCharacterId = '';
  /** The acting fighter hasn't struck yet. */
  private isBlowDue = false;
  /** The blow throws a shot back at who has fired it. */
  isShootAttackBack = false;
  /** What is shown comes from an effect or a buff, not from a blow. */
  istruePKFrontEffect = false;
  /** The same fighter is hit again by the same attack. */
  sameDamageTarget = false;
  /** An effect has announced the blow. */
  private isEffect = false;
  /** On the way home from a blow, or what else must be over before somebody new acts. */
  private returning: Promise<void> | null = null;
  /** The last shot: who fired it at whom. */
  private lastShot = { from: '', at: '' };
  /** Who has acted in this round. */
  private readonly acted = new Set<string>();

  get showData() {
    return this.uiBattleNewPanelData.data;
  }

  protected get playback() {
    return this.showData;
  }

  override onShow(game: GameApplication, showData: UIBattleNewPanelData) {
    this.uiBattleNewPanelData = showData;
    this.allDamage = showData.damage ?? 0;
    game.battleManager.uiBattleNewPanel = this;
    const { isLookPlayback, type } = this.showData;
    this.btn_jump.node.active = this.img_playback.active = isLookPlayback;
    if (type === EMBattleType.Turntable) {
      this.scheduleOnce(() => {
        this.btn_jump.node.active = true;
      }, TURNTABLE_JUMP / 1000);
    }
    this.begin(2);
  }

  override onHide() {
    super.onHide();
    const { battleManager } = this.game;
    if (battleManager.uiBattleNewPanel === this) battleManager.uiBattleNewPanel = null;
  }

  override onBtnClosedClick() {
    this.playMainMusic(this.game);
    super.onBtnClosedClick();
    this.uiBattleNewPanelData.closedFunc?.();
  }

  battleOver() {
    const { awards, isLookPlayback } = this.showData;
    if (!awards || isLookPlayback) this.onBtnClosedClick();
    else this.openResult(awards, this.showData.type === EMBattleType.GuildBoos);
  }

  // ---- The script

  protected async play() {
    const steps = [...this.report.actions2].sort(([a], [b]) => a - b);
    if (steps.length === 0) return;
    await this.setUp();
    for (const [key, step] of steps) {
      if (this.isOver) return;
      if (!step) continue;
      if (step.type === Step.End) break;
      this.battleBoutIndex = key;
      await this.playStep(() => this.playAction(step));
    }
    await this.playStep(() => this.goHome());
    await this.wait(AFTER_LAST);
  }

  private async setUp() {
    for (const side of [EMBattleTeamSide.Left, EMBattleTeamSide.Right]) {
      for (const id of this.report.teams.get(side)?.characters.values() ?? []) {
        const character = this.report.characters.get(id);
        if (!character) continue;
        const place = this.standPoint(side, character.pos);
        await this.playStep(() => this.addFighter(character, side, character.pos, place));
      }
    }
    await this.wait(BEFORE_FIRST);
  }

  private standPoint(side: EMBattleTeamSide, pos: number): Point {
    const { x, y } = STANDS[pos] ?? STANDS[0];
    return { x: side === EMBattleTeamSide.Left ? -x : x, y };
  }

  private async playAction(step: GDBattleAction2) {
    switch (step.type) {
      case Step.NewRound:
        return step.newRoundInfo && this.startRound(step.newRoundInfo.roundId);
      case Step.Skill:
        return step.skillInfo && this.startSkill(step.skillInfo.sourceId);
      case Step.Effect:
        return step.effectInfo && this.playEffect(step.effectInfo);
      case Step.DamageHeal:
        return step.damageHealInfo && this.playDamageHeal(step.damageHealInfo);
      case Step.BuffAttach: {
        const { buffAttachInfo } = step;
        if (!buffAttachInfo) return;
        await this.cast();
        return this.battleTeamMap.get(buffAttachInfo.characterId)?.buffAttachInfo(buffAttachInfo);
      }
      case Step.BuffTrigger: {
        const { buffId } = step.buffTriggerInfo ?? {};
        const holder = this.holderOf(buffId);
        // What comes of it isn't the work of a blow.
        this.isBlowDue = false;
        this.istruePKFrontEffect = true;
        return holder?.buffTriggerInfo(holder.buffMap.get(buffId!)!.gdBattleActionBuffAttach);
      }
      case Step.BuffDetach: {
        const { buffId } = step.buffDetachInfo ?? {};
        return this.holderOf(buffId)?.buffDetachInfo(buffId!);
      }
      case Step.Dead:
        return this.battleTeamMap.get(step.deadInfo?.characterId ?? '')?.newDie();
      case Step.Reborn: {
        const figure = this.battleTeamMap.get(step.rebornInfo?.characterId ?? '');
        figure?.newPlayRecover();
        return figure && this.wait(REBORN);
      }
    }
  }

  private holderOf(buffId = '') {
    return [...this.battleTeamMap.values()].find(({ buffMap }) => buffMap.has(buffId));
  }

  private async startRound(round: number) {
    await this.goHome();
    this.acted.clear();
    this.lab_bout.string = StringUtil.stringFormat(UIText.UIBattle_round, round);
    await Promise.all([...this.battleTeamMap.values()].map((figure) => figure.changeShowBout()));
    await this.wait(NEW_ROUND);
  }

  private async startSkill(sourceId: string) {
    await this.goHome();
    this.sourceCharacterId = sourceId;
    this.setSource(this.battleTeamMap.get(sourceId) ?? null);
    this.isBlowDue = this.sourceItem !== null;
    this.isEffect = this.istruePKFrontEffect = false;
  }

  /** Whoever struck goes back to his place. */
  private async goHome() {
    await this.returning;
    this.returning = null;
    this.setSource(null);
  }

  // ---- Blows

  private async playDamageHeal(record: GDBattleActionDamageHeal) {
    const target = this.battleTeamMap.get(record.characterId);
    if (!target) return;
    if (this.isBlowDue) await this.strike(record);
    if (this.isOver) return;
    this.sameDamageTarget = this.findSameTarget(record.characterId);
    const lost = target.hp - record.newHp;
    const isHit = !record.isHeal && !record.isDodge;
    if (isHit && (record.isCrit || record.isViolence)) this.shake(record.isCrit ? 10 : 7);
    if (this.sourceItem) this.bringForward(target);
    const shown = target.neShowDamageHealInfo(record, this.istruePKFrontEffect, this.sameDamageTarget);
    if (isHit && this.rightTeamMap.has(record.characterId)) this.countDamage(lost);
    await shown;
    // What no blow has brought about needs its time to be seen.
    this.returning ??= this.wait(AFTER_EFFECT);
  }

  /** The acting fighter brings about the hits that follow each other from this one on. */
  private async strike(record: GDBattleActionDamageHeal) {
    const { sourceItem: source, sourceCharacterId } = this;
    this.isBlowDue = false;
    if (!source || source.isDie) return;
    const ids = this.hitsFromHere();
    const mainId = this.specificTarget(sourceCharacterId, ids) ?? record.characterId;
    const target = this.battleTeamMap.get(mainId)!;
    if (target.isLeft === source.isLeft) {
      await source.beat('critical', ['hit', 'fire']);
      return;
    }
    const isShot = source.newIsShootAttack();
    // Whoever acts out of turn, against who has just shot at him, strikes back.
    this.isShootAttackBack =
      !isShot &&
      this.acted.has(sourceCharacterId) &&
      this.lastShot.at === sourceCharacterId &&
      this.lastShot.from === mainId;
    this.acted.add(sourceCharacterId);
    this.lastShot = isShot ? { from: sourceCharacterId, at: mainId } : { from: '', at: '' };
    if (!this.isShootAttackBack) await source.newStarMovePos(target.battlePos);
    if (isShot && ids.size > 1) {
      await source.continuousAttackMultiTarget(
        new Map([...ids].map(([key, id]) => [key, this.battleTeamMap.get(id)!])),
      );
    } else await source.newAttack(record, target, this.isShootAttackBack, this.isEffect);
    this.returning = source.newEesetPos();
  }

  /** Those who are hit by the attack that begins with the current step, each once. */
  private hitsFromHere() {
    const ids = new Set<string>();
    for (let key = this.battleBoutIndex; ; key++) {
      const record = this.report.actions2.get(key)?.damageHealInfo;
      if (!record) break;
      if (this.battleTeamMap.has(record.characterId)) ids.add(record.characterId);
    }
    return new Map([...ids].entries());
  }

  /** A skill without a blow: the fighter only raises his weapon. */
  private async cast() {
    if (!this.isBlowDue || !this.sourceItem) return;
    this.isBlowDue = false;
    this.acted.add(this.sourceCharacterId);
    await this.sourceItem.beat('critical', ['hit', 'fire']);
  }

  // ---- Whom it hits

  /** Whether the same fighter is hit again right after this step. */
  findSameTarget(characterId: string) {
    const team = this.leftTeamMap.has(characterId) ? this.leftTeamMap : this.rightTeamMap;
    for (let ahead = 1; ahead <= team.size; ahead++) {
      const record = this.report.actions2.get(this.battleBoutIndex + ahead)?.damageHealInfo;
      if (!record) return false;
      if (record.characterId === characterId) return true;
    }
    return false;
  }

  /** Targets by their stand points. All stand on one side. */
  findSideTeam(targetIds: ReadonlyMap<number, string>): Map<number, string> {
    const team = this.leftTeamMap.has(targetIds.get(0) ?? '') ? this.leftTeamMap : this.rightTeamMap;
    const stands = new Map<number, string>();
    for (const id of targetIds.values()) {
      const member = team.get(id);
      if (member) stands.set(member.index, id);
    }
    return stands;
  }

  /** The target that stands nearest to a fighter. */
  specificTarget(characterId: string, targetIds: ReadonlyMap<number, string>): string | undefined {
    const own = this.battleTeamMap.get(characterId);
    if (!own) return undefined;
    const distance = (id: string) => {
      const { starPos } = this.battleTeamMap.get(id)!;
      return Math.hypot(starPos.x - own.starPos.x, starPos.y - own.starPos.y);
    };
    return [...this.findSideTeam(targetIds).values()].sort((a, b) => distance(a) - distance(b))[0];
  }

  // ---- Effects

  private async playEffect(info: GDBattleActionEffect) {
    const row = this.game.staticConfig.getEffectConfigById(info.effectTemplateId);
    if (!row) return;
    if (row.effectScreen) this.isEffect = true;
    else {
      await this.cast();
      this.istruePKFrontEffect = true;
    }
    await this.playCrystalEffect(info);
  }

  /** Over the whole screen. */
  async playFullEffect(effectTemplateId: number) {
    const effect = this.game.staticConfig.getEffectConfigById(effectTemplateId)?.effectScreen;
    if (effect) await this.showEffect(effect, { x: 0, y: 0 });
  }

  /** Over the whole screen, towards the side of the first target, or on that target. */
  async playCrystalEffect({ effectTemplateId, targetIds }: GDBattleActionEffect) {
    const row = this.game.staticConfig.getEffectConfigById(effectTemplateId);
    const first = targetIds.get(0) ?? '';
    if (row?.effectScreen) {
      const { node } = this.se_screenEffect;
      if (this.leftTeamMap.has(first)) node.setScale(-1, 1);
      await this.playFullEffect(effectTemplateId);
      node.setScale(1, 1);
      return;
    }
    const target: UIBattleRoleItem | undefined = this.battleTeamMap.get(first);
    if (row?.effectTarget && target) await this.showEffect(row.effectTarget, target.node);
  }

  private async showEffect(effect: string, { x, y }: Point) {
    const { se_screenEffect, game } = this;
    se_screenEffect.node.setPosition(x, y);
    se_screenEffect.node.active = true;
    game.soundManager.palySound('battle_crit');
    await new Promise<void>((resolve) => {
      se_screenEffect.setDataByEffectName(game, effect, 'come', false, false, { completeCallback: resolve });
    });
    se_screenEffect.node.active = false;
  }
}
