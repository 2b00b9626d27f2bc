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
import { effectOf } from './figures/FighterBuffs';
import { SecondKindFighter } from './figures/SecondKindFighter';

/** Stand points of the right side by their numbers; those of the left side mirror them. */
const STANDS: readonly Point[] = [
  { x: 128, y: 135 },
  { x: 280, y: 115 },
  { x: 128, y: -65 },
  { x: 280, y: -75 },
  { x: 128, y: -265 },
  { x: 280, y: -275 },
];

/** The steps with which somebody else's turn begins, or nobody's. */
const TURN_ENDS: readonly Step[] = [Step.End, Step.NewRound, Step.Skill];

/** Waits in ms. */
const BEFORE_FIRST = 1500;
const NEW_ROUND = 350;
const REBORN = 700;
const AFTER_EFFECT = 600;
const AFTER_LAST = 700;

/** Plays a battle that is told as a script of small steps. */
export abstract class ScriptPlayback extends BattlePlayback<SecondKindFighter> {
  protected readonly fighter = SecondKindFighter;
  sourceCharacterId = '';
  /** What the acting fighter has still to do for his skill: a blow at these, a mere gesture, or nothing more. */
  private due: { blowAt: number; targets: Map<number, string> } | 'gesture' | null = null;
  /** What is shown comes from an effect or a buff, not from a blow. */
  istruePKFrontEffect = false;
  /** An effect has announced the blow. */
  private isEffect = false;
  /** On the way home from a blow, or what else must be over before somebody new acts. */
  private returning: Promise<void> | null = null;
  /** The last shot: who fired it at whom. */
  private lastShot = { from: '', at: '' };
  /** Who has acted in this round. */
  private readonly acted = new Set<string>();
  /** Whom each buff of the report is laid on. */
  private readonly holders = new Map<string, string>();

  // ---- The script

  protected async play() {
    const steps = [...this.report.actions2].sort(([a], [b]) => a - b);
    if (steps.length === 0) return;
    for (const [, step] of steps) {
      if (step?.buffAttachInfo) this.holders.set(step.buffAttachInfo.buffId, step.buffAttachInfo.characterId);
    }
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
    this.comeClose([...this.report.characters.values()].map((character) => STANDS[character?.pos ?? 0] ?? STANDS[0]));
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
        return this.battleTeamMap.get(buffAttachInfo.characterId)?.buffs.attach(buffAttachInfo);
      }
      case Step.BuffTrigger: {
        const { buffId = '' } = step.buffTriggerInfo ?? {};
        this.istruePKFrontEffect = true;
        return this.holderOf(buffId)?.buffs.trigger(buffId);
      }
      case Step.BuffDetach: {
        const { buffId = '' } = step.buffDetachInfo ?? {};
        return this.holderOf(buffId)?.buffs.detach(buffId);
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

  private holderOf(buffId: string) {
    return [...this.battleTeamMap.values()].find(({ buffs }) => buffs.has(buffId));
  }

  private async startRound(round: number) {
    await this.goHome();
    this.acted.clear();
    this.lab_bout.string = StringUtil.stringFormat(UIText.UIBattle_round, round);
    for (const { buffs } of this.battleTeamMap.values()) buffs.countRound();
    await this.wait(NEW_ROUND);
  }

  private async startSkill(sourceId: string) {
    await this.goHome();
    this.sourceCharacterId = sourceId;
    const source = this.battleTeamMap.get(sourceId) ?? null;
    this.setSource(source);
    this.isEffect = this.istruePKFrontEffect = false;
    if (source && !source.isDie) this.due = this.findBlow() ?? 'gesture';
  }

  /** Whoever struck goes back to his place. */
  private async goHome() {
    await this.returning;
    this.returning = null;
    this.due = null;
    this.setSource(null);
  }

  // ---- Blows

  /**
   * Reads on to where the skill strikes an enemy. Before that it may heal, bring buffs, or set some off. When it has done
   * such work, what a buff does to its holder is no blow any more; and a spell cast upon an enemy strikes by itself.
   */
  private findBlow() {
    let hasHelped = false;
    let bitten = '';
    for (let key = this.battleBoutIndex + 1; ; key++) {
      const step = this.report.actions2.get(key);
      if (!step || TURN_ENDS.includes(step.type)) return null;
      const { buffAttachInfo, buffTriggerInfo, damageHealInfo, effectInfo } = step;
      if (buffTriggerInfo) bitten = this.holders.get(buffTriggerInfo.buffId) ?? '';
      else if (effectInfo && this.isSpellUponEnemy(effectInfo)) return null;
      else if (damageHealInfo && this.isHitOnEnemy(damageHealInfo)) {
        if (!hasHelped || damageHealInfo.characterId !== bitten) return { blowAt: key, targets: this.hitsFrom(key) };
        bitten = '';
      } else if (buffAttachInfo || damageHealInfo?.isHeal) hasHelped = true;
    }
  }

  private isHitOnEnemy({ characterId, isHeal }: GDBattleActionDamageHeal) {
    const target = this.battleTeamMap.get(characterId);
    return !isHeal && target !== undefined && target.isLeft !== this.sourceItem!.isLeft;
  }

  private isSpellUponEnemy({ effectTemplateId, targetIds }: GDBattleActionEffect) {
    const row = this.game.staticConfig.getEffectConfigById(effectTemplateId);
    const target = this.battleTeamMap.get(targetIds.get(0) ?? '');
    return row && !row.effectScreen && row.effectTarget && target && target.isLeft !== this.sourceItem!.isLeft;
  }

  /** The enemies who are hit by the attack that begins with this step, each once. */
  private hitsFrom(first: number) {
    const ids = new Set<string>();
    for (let key = first; ; key++) {
      const record = this.report.actions2.get(key)?.damageHealInfo;
      if (!record) return new Map([...ids].entries());
      if (this.isHitOnEnemy(record)) ids.add(record.characterId);
    }
  }

  private async playDamageHeal(record: GDBattleActionDamageHeal) {
    const target = this.battleTeamMap.get(record.characterId);
    if (!target) return;
    const { due } = this;
    if (due === 'gesture' && record.isHeal) await this.cast();
    else if (due && due !== 'gesture' && due.blowAt === this.battleBoutIndex) await this.strike(record, due.targets);
    if (this.isOver) return;
    const isHitAgain = this.findSameTarget(record.characterId);
    const lost = target.hp - record.newHp;
    const isHit = !record.isHeal && !record.isDodge;
    if (isHit && (record.isCrit || record.isViolence)) this.shake(record.isCrit ? 10 : 7);
    if (this.sourceItem) this.bringForward(target);
    const shown = target.neShowDamageHealInfo(record, this.istruePKFrontEffect, isHitAgain);
    if (isHit && this.rightTeamMap.has(record.characterId)) this.countDamage(lost);
    await shown;
    // What no blow has brought about needs its time to be seen.
    this.returning ??= this.wait(AFTER_EFFECT);
  }

  private async strike(record: GDBattleActionDamageHeal, targets: ReadonlyMap<number, string>) {
    const { sourceCharacterId, lastShot } = this;
    const source = this.sourceItem!;
    this.due = null;
    this.istruePKFrontEffect = false;
    // What came before the blow may have killed him.
    if (source.isDie) return;
    const mainId = this.specificTarget(sourceCharacterId, targets)!;
    const target = this.battleTeamMap.get(mainId)!;

    const isShot = source.isShootAttack();
    // Whoever acts out of turn, against who has just shot at him, throws the shot back.
    const isAnswer = this.acted.has(sourceCharacterId) && lastShot.at === sourceCharacterId && lastShot.from === mainId;
    const isShootAttackBack = isAnswer && !isShot;
    this.lastShot = isShot ? { from: sourceCharacterId, at: mainId } : { from: '', at: '' };
    this.acted.add(sourceCharacterId);
    if (!isShootAttackBack) await source.newStarMovePos(target.battlePos);
    if (isShot && targets.size > 1) {
      const figures = [...targets].map(([key, id]) => [key, this.battleTeamMap.get(id)!] as const);
      await source.continuousAttackMultiTarget(new Map(figures));
    } else await source.newAttack(record, target, isShootAttackBack, this.isEffect);
    this.returning = source.newEesetPos();
  }

  /** A skill without a blow at somebody: the fighter only raises his weapon. */
  private async cast() {
    if (this.due !== 'gesture') return;
    this.due = null;
    this.acted.add(this.sourceCharacterId);
    await this.sourceItem!.cast();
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
    else if (row.effectTarget) {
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
