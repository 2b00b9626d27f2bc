import type { GDBattleCharacter, GDBattleReport } from '../../../generated/records';

/** Writes the steps of a fight into its report, and keeps count of the hit points. */
export class ReportWriter {
  private readonly left = new Map<string, number>();

  constructor(readonly report: GDBattleReport) {
    for (const { id, hpMax } of report.characters.values()) this.left.set(id, hpMax);
  }

  hp({ id }: GDBattleCharacter) {
    return this.left.get(id)!;
  }

  /** Takes a part of the full hit points, but never the last one. */
  take(fighter: GDBattleCharacter, part: number) {
    const lost = Math.min(Math.ceil(fighter.hpMax * part), this.hp(fighter) - 1);
    this.left.set(fighter.id, this.hp(fighter) - lost);
    return lost;
  }

  takeAll(fighter: GDBattleCharacter) {
    const lost = this.hp(fighter);
    this.left.set(fighter.id, 0);
    return lost;
  }

  /** Gives a part of the full hit points, as far as there is room. */
  give(fighter: GDBattleCharacter, part: number) {
    const gained = Math.min(Math.ceil(fighter.hpMax * part), fighter.hpMax - this.hp(fighter));
    this.left.set(fighter.id, this.hp(fighter) + gained);
    return gained;
  }
}
