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
import { effectOf } from './figures/BuffedFighter';
import { Enum_PlayerSpType } from './figures/FighterBody';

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

/** Plays a battle that is told as a script of small steps. */
export abstract class ScriptPlayback extends BattlePlayback {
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
    this.cheer();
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
    const source = this.battleTeamMap.get(sourceId) ?? null;
    this.setSource(source);
    this.isBlowDue = source !== null && !source.isDie;
    this.isEffect = this.istruePKFrontEffect = false;
  }

  /** Whoever struck goes back to his place. */
  private async goHome() {
    await this.returning;
    this.returning = null;
    this.isBlowDue = false;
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
    const { sourceCharacterId, lastShot } = this;
    const source = this.sourceItem!;
    if (source.isDie) return;
    const ids = this.hitsFromHere();
    const mainId = this.specificTarget(sourceCharacterId, ids) ?? record.characterId;
    const target = this.battleTeamMap.get(mainId)!;
    if (target.isLeft === source.isLeft) return this.cast();

    const isShot = source.newIsShootAttack();
    // Whoever acts out of turn, against who has just shot at him, strikes back.
    const isAnswer = this.acted.has(sourceCharacterId) && lastShot.at === sourceCharacterId && lastShot.from === mainId;
    this.isShootAttackBack = isAnswer && !isShot;
    this.lastShot = isShot ? { from: sourceCharacterId, at: mainId } : { from: '', at: '' };
    this.acted.add(sourceCharacterId);
    this.isBlowDue = false;
    if (!this.isShootAttackBack) await source.newStarMovePos(target.battlePos);
    if (isShot && ids.size > 1) {
      const targets = [...ids].map(([key, id]) => [key, this.battleTeamMap.get(id)!] as const);
      await source.continuousAttackMultiTarget(new Map(targets));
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

  /** A skill without a blow at somebody: the fighter only raises his weapon. */
  private async cast() {
    if (!this.isBlowDue) return;
    this.isBlowDue = false;
    this.acted.add(this.sourceCharacterId);
    await this.sourceItem!.beat(Enum_PlayerSpType.critical, ['hit', 'fire']);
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

  protected override effects() {
    const { staticConfig } = this.game;
    const ofSteps = [...this.report.actions2.values()].flatMap((step) => {
      const buff = staticConfig.getBuffConfigById(step?.buffAttachInfo?.buffTemplateId ?? 0);
      const effect = staticConfig.getEffectConfigById(step?.effectInfo?.effectTemplateId ?? 0);
      return [
        ...(buff ? [effectOf(buff)] : []),
        ...(effect ? [{ effect: effect.effectScreen || effect.effectTarget }] : []),
      ];
    });
    return [...super.effects(), ...ofSteps];
  }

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
    if (effect) await this.se_screenEffect.playOnce(this.game, effect, { x: 0, y: 0 });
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
    const target = this.battleTeamMap.get(first);
    if (row?.effectTarget && target) await this.se_screenEffect.playOnce(this.game, row.effectTarget, target.node);
  }
}
