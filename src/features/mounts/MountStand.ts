import { delay } from '../../app/time';
import { Node, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { showPicture } from '../../items/icons/showPicture';
import { optional, View } from '../../ui/View';
import type { UIMountIcon } from './UIMountIcon';

/** Seconds that a mount runs when it was tapped. */
const RUN = 1.1;

/** A place for a mount, in the light of its quality. A tap makes it run. */
export class MountStand extends View.with({ light: optional(Sprite), mountParent: Node }) {
  private game!: GameApplication;
  private templateId = 0;
  /** What it does by itself, and whether a tap has it running. */
  private habit = 'idel';
  private isRunning = false;
  private figure: Promise<UIMountIcon | null> | null = null;

  /** 0 leaves the place empty. With `runs` it never stands still. */
  async setData(game: GameApplication, templateId: number, runs = false) {
    this.game = game;
    this.node.active = templateId > 0;
    if (templateId === this.templateId) return;
    this.templateId = templateId;
    this.habit = runs ? 'run' : 'idel';
    if (!templateId) return;
    const quality = game.staticConfig.getMountsConfigById(templateId)?.quality ?? 1;
    if (this.light) showPicture(game, this.light, `mount_icon_quality_0${quality}`);
    this.figure ??= game.itemIconTemplateManager.addMountIcon(this.mountParent).catch(() => null);
    const figure = await this.figure;
    if (!figure?.isValid || templateId !== this.templateId) return;
    figure.setData(game, templateId);
    figure.effect.play(this.habit, true);
  }

  async onTap() {
    const figure = await this.figure;
    if (!figure?.isValid || this.isRunning) return;
    this.isRunning = true;
    this.game.soundManager.palySound('mount_neigh');
    figure.effect.play('run', true);
    await delay(1000 * RUN);
    this.isRunning = false;
    if (figure.isValid) figure.effect.play(this.habit, true);
  }
}
