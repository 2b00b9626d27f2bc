import { levelText } from '../../app/amounts';
import type { Row } from '../../app/data';
import { Label, Node, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { View } from '../../ui/View';
import type { Awards } from './openBattleResult';

/** Seconds in which the bar grows: within a level, and over the end of one. */
const GROW = 0.4;
const PASS = 0.2;

export interface GuildBossFight {
  game: GameApplication;
  awards: Awards;
  /** With fewer awards than this, levels are only passed one at a time. */
  fewestAwards: number;
  /** The last level is passed. */
  onFinished(): void;
}

/** How far the damage of a fight against the guild's boss has come: levels, each with its award. */
export class GuildBossBar extends View.with({
  lab_level: Label,
  lab_accacknum: Label,
  /** Jumps to the new width; the upper one grows after it. */
  img_accackDown: Node,
  img_accackUp: Node,
}) {
  /** The level reached, from 1. */
  attackGuildBossIndex = 0;
  /** Dealt in this fight so far. */
  playerAccackDamage = 0;
  guildBossData: Row<'GuildBoss'> | null = null;
  /** Damage at which the current level began. */
  damageMax = 0;
  imgAccackWidth = 400;
  private fight!: GuildBossFight;
  private isFinished = false;
  private shown = Promise.resolve();

  begin(fight: GuildBossFight) {
    this.fight = fight;
    this.node.active = true;
    this.img_accackDown.width = this.img_accackUp.width = 0;
    return this.changeBoosData();
  }

  /** Goes on to the next level. False when there is none: the boss is finished. */
  async changeBoosData(): Promise<boolean> {
    const { game, awards, fewestAwards, onFinished } = this.fight;
    this.attackGuildBossIndex += 1;
    const next = game.staticConfig.getGuildBossConfigById(this.attackGuildBossIndex);
    if (this.guildBossData) this.damageMax = this.guildBossData.damage;
    if (!next) {
      this.isFinished = true;
      this.showLevel();
      onFinished();
      return false;
    }
    this.guildBossData = next;
    if (this.playerAccackDamage >= next.damage && awards.size >= fewestAwards) {
      this.showAward();
      return this.changeBoosData();
    }
    this.showLevel();
    return true;
  }

  /** Shows that damage was added to `playerAccackDamage`, as soon as what came before it has been shown. */
  showAttackDamageImgPro(): Promise<void> {
    this.shown = this.shown.then(() => this.grow());
    return this.shown;
  }

  private async grow() {
    const { img_accackDown, img_accackUp, guildBossData, imgAccackWidth } = this;
    if (this.isFinished || !guildBossData) return;
    if (this.playerAccackDamage < guildBossData.damage) {
      this.showLevel();
      img_accackDown.width = this.fill;
      await tween(img_accackUp).to(GROW, { width: this.fill }, 'quadOut').start();
      return;
    }
    img_accackDown.width = imgAccackWidth;
    if (!(await tween(img_accackUp).to(PASS, { width: imgAccackWidth }).start())) return;
    const goesOn = await this.changeBoosData();
    this.showAward();
    if (!goesOn) return;
    img_accackDown.width = this.fill;
    img_accackUp.width = 0;
    await tween(img_accackUp).to(PASS, { width: this.fill }).start();
  }

  private get fill() {
    const part = (this.playerAccackDamage - this.damageMax) / (this.guildBossData!.damage - this.damageMax);
    return Math.max(0, Math.min(part, 1)) * this.imgAccackWidth;
  }

  private showLevel() {
    this.lab_level.string = levelText(this.attackGuildBossIndex);
    this.lab_accacknum.string = `${this.playerAccackDamage}/${this.guildBossData?.damage ?? 0}`;
  }

  /** That of the level just passed flies out of the bar. */
  private showAward() {
    const { x, y } = this.node.toWorld();
    const { game, awards } = this.fight;
    game.propInit.showBossReward(x, y, awards.get(this.attackGuildBossIndex - 2));
  }
}
