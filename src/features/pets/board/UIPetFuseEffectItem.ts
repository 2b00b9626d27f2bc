import { Label, Node, Skeleton, tween } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { View } from '../../../ui/View';
import { totalExp } from '../levels';
import type { PetEvent, PetManagerEvents } from '../PetManagerEvents';

interface Feeding {
  eventData: PetEvent<PetManagerEvents.upgradePet>;
  /** Once, at the end. */
  completeCallback: () => void;
}

/** Seconds in which a whole bar fills. */
const FILL_TIME = 2;

/** Over a pet that has eaten: its bar fills, and it may rise. */
export class UIPetFuseEffectItem extends View.with({
  spine: Skeleton,
  labExp: Label,
  pbNode: Node,
  /** What it had, and over it what it gains. */
  pbOld: Node,
  pbNew: Node,
}) {
  readonly pbTotalWidth = 124;

  async setData(game: GameApplication, { eventData, completeCallback }: Feeding) {
    if (game.petManager.getPetDataBySlot(eventData.toSlot)) await this.play(game, eventData);
    completeCallback();
  }

  private async play(game: GameApplication, { oldLevel, oldExp, newLevel, newExp }: Feeding['eventData']) {
    const { spine, labExp, pbNode, pbOld, pbNew, pbTotalWidth } = this;
    const { staticConfig } = game;
    const gained =
      totalExp(staticConfig, { level: newLevel, curExp: newExp }) -
      totalExp(staticConfig, { level: oldLevel, curExp: oldExp });
    const upExp = staticConfig.getPetLevelConfigById(oldLevel)?.upExp;
    const hasRisen = newLevel !== oldLevel;
    pbNode.active = !!upExp;
    labExp.string = `${gained}`;
    if (gained >= 0) {
      const from = upExp ? oldExp / upExp : 0;
      pbOld.width = pbTotalWidth * Math.min(1, from);
      const filling = this.playPbAction(pbNew, from, hasRisen || !upExp ? 1 : newExp / upExp);
      game.soundManager.palySound('pet_eat');
      await spine.play('expup');
      await filling;
    }
    if (!hasRisen || !this.isValid) return;
    for (const node of [labExp.node, pbNode]) node.active = false;
    game.soundManager.palySound('pet_rise');
    await spine.play('lvup');
  }

  /** From one part of the bar to another. */
  async playPbAction(fill: Node, oldPb: number, curPb: number) {
    const widthOf = (part: number) => this.pbTotalWidth * Math.min(1, part);
    fill.width = widthOf(oldPb);
    await tween(fill)
      .to(Math.max(0, curPb - oldPb) * FILL_TIME, { width: widthOf(curPb) })
      .start();
  }
}
