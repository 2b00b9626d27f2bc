/*
 * Fills a panel with one won pet and closes it by countdown. Showing it sets picture, name and
 * quality icon at once, while the entrance motion, the title and the resting loop follow in an
 * unawaited sequence that checks after each wait whether the panel still exists.
 */
import { Debuger } from '../../app/Debuger';
import { StringUtil } from '../../app/StringUtil';
import { delay } from '../../app/time';
import { UIText } from '../../app/UIText';
import { Label, Node, Skeleton, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDAward } from '../../generated/records';
import { countdown } from '../../ui/helpers/countdown';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { showPetName, showPetPicture } from './showPet';
import { UIPetAni } from './UIPetAni';

/** Milliseconds until the panel closes by itself, and until the title comes. */
const SHOWN = 10_000;
const TITLE_PAUSE = 200;

/** Presents a pet that the player has won: the first of the list. */
export class UIGetPet extends Panel.with({
  effect: Skeleton,
  petAni: UIPetAni,
  titleNode: Node,
  labName: Label,
  imgQuality: Sprite,
  labTime: Label,
}) {
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, { target }: { target: Pick<GDAward, 'templateId'>[] }) {
    const { petManager, soundManager, staticConfig, timerManager } = game;
    const idx = target[0].templateId;
    const row = staticConfig.getPetConfigById(idx);
    soundManager.palySound('pet_won');
    this.petAni.data = { game, idx, showQuality: false };
    const end = timerManager.timestamps.frame + SHOWN;
    countdown(game, this.scope, this.labTime, () => end, {
      format: (seconds) => StringUtil.stringFormat(UIText.nSecondsHouCLosedUI, seconds),
      onEnd: () => this.onBtnClosedClick(),
    });
    this.titleNode.active = false;
    // Without a row the title stays hidden and no motion starts, but the countdown above still
    // closes the panel.
    if (!row) return;
    showPetName(game, this.labName, idx);
    showPetPicture(game, this.imgQuality, petManager.getQualityDesc(row.quality)?.icon);
    // Needs `petAni.data` set before: that setter gives the skeleton node its height
    // synchronously, ahead of any loading.
    this.placeTitle();
    this.appear();
  }

  /** Above the pet, however tall it is. */
  private placeTitle() {
    const { node } = this.petAni;
    // With a `posY` of 600 the node is 300 high; at a parent scale of 1, h is 200 and the title
    // sits at 300.
    const h = (2 / 3) * this.petAni.getSkeleton().node.height * node.parent!.scaleY;
    this.titleNode.y = h + 100;
    Debuger.LogContent('_onSizeChange, h', h);
  }

  private async appear() {
    // Not awaited yet, so the title's pause runs during the motion, not after it.
    const come = this.effect.play('come');
    await delay(TITLE_PAUSE);
    if (this.isValid) this.titleNode.active = true;
    await come;
    if (this.isValid) this.effect.play('stand', true);
  }
}
