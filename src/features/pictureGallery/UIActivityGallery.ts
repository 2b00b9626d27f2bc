import { reactive } from '@vue/reactivity';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDGalleryImg } from '../../generated/records';
import { UIHelpSpecial } from '../../ui/dialogs/UIHelpSpecial';
import { playOnce } from '../../ui/helpers/playOnce';
import { read, send } from '../../ui/helpers/send';
import { Panel } from '../../ui/Panel';
import { UITools } from '../../ui/UITools';
import { showTimeLeft } from '../activities/showTimeLeft';
import { UIActivityGalleryTu } from './UIActivityGalleryTu';

/** Units between two pictures, and half the seconds that it takes to walk there. */
const STRIDE = 500;
const WALK = 0.32;
/** The wall repeats itself after so many units. */
const WALL = 1000;
/** Where a picture is out of sight. */
const AWAY = 650;

/** A hall with pictures by players: one walks from one to the next, and says which one likes. */
export class UIActivityGallery extends Panel.with({
  labTime: Label,
  /** Two lengths of it, side by side. */
  wall: Node,
  UIActivityGalleryTu,
  btn_left: Button,
  btn_right: Button,
  lab_leftTimes: Label,
}) {
  override closesOutside = true;
  /** Place of the picture before which the player stands. */
  private place = 0;
  /** Place of the one that he is on his way to. */
  private goal = 0;
  private isWalking = false;
  /** Settles when the server has answered about the picture that he is on his way to. */
  private answer: Promise<unknown> | undefined;
  private picture: GDGalleryImg | null = null;

  override onShow(game: GameApplication) {
    const { activityGalleryManager: manager } = game;
    const onEnd = () => this.onBtnClosedClick();
    showTimeLeft(this, this.labTime, () => manager.getActiveEndAt(), { onEnd });
    if (!this.isValid) return;
    const left = () => StringUtil.stringFormat(UIText.UIActivityGallery_left, manager.getLeftReviews());
    this.scope.bind(this.lab_leftTimes, 'string', left);
    const { btn_zan, btn_cai, node } = this.UIActivityGalleryTu;
    UITools.AddButtonEvent(btn_zan, () => this.review(true), this, true, game);
    UITools.AddButtonEvent(btn_cai, () => this.review(false), this, true, game);
    node.active = false;
    this.walkTo(0, 0);
  }

  // ---- Walking

  onBtnLeftClick() {
    return this.walk(-1);
  }

  onBtnRightClick() {
    return this.walk(1);
  }

  /** The arrow rests until the next picture is known to come: while he walks, each press counts. */
  private walk(step: -1 | 1) {
    this.goal += step;
    if (!this.isWalking) this.walkToGoal();
    return this.answer;
  }

  /** Picture by picture, to where all presses together lead. */
  private async walkToGoal() {
    this.isWalking = true;
    while (this.isValid && this.goal !== this.place) {
      const isAhead = this.goal > this.place;
      // Without an answer he stays where he is.
      if (!(await this.walkTo(this.place + (isAhead ? 1 : -1), isAhead ? -1 : 1))) this.goal = this.place;
    }
    this.isWalking = false;
  }

  /** After the last picture comes the first. The wall passes by: -1 to the left, 1 to the right, 0 not at all. */
  private async walkTo(place: number, way: -1 | 0 | 1): Promise<boolean> {
    const { game } = this;
    const pictures = game.activityGalleryManager.getPictures();
    const { length } = pictures;
    if (length === 0) return false;
    const response = await read(async () => {
      const answer = game.activityGalleryManager
        .getInfo()!
        .requestGalleryImageInfo(pictures[((place % length) + length) % length]);
      this.answer = answer.catch(() => {});
      if (way !== 0) await this.leave(way, answer);
      return answer;
    });
    if (!response || !this.isValid) return false;
    // He hasn't waited for the first one.
    if (way === 0 && this.picture) return true;
    if (response.galleryImage) this.hang(response.galleryImage);
    this.place = place;
    if (way !== 0) await this.arrive(way);
    return true;
  }

  /** The picture moves out of sight as soon as the next one is known to come. */
  private async leave(way: -1 | 1, answer: Promise<unknown>) {
    await answer;
    if (!this.isValid) return;
    this.game.soundManager.palySound('gallery_steps');
    this.pass(way);
    // Before the first picture has come, the place is empty.
    if (!this.picture) return;
    await tween(this.UIActivityGalleryTu.node)
      .to(WALK, { x: way * AWAY }, 'sineIn')
      .start();
  }

  private arrive(way: -1 | 1) {
    const { node } = this.UIActivityGalleryTu;
    node.x = -way * AWAY;
    return tween(node).to(WALK, { x: 0 }, 'sineOut').start();
  }

  private pass(way: -1 | 1) {
    const { wall } = this;
    // Where it stands it looks the same one length further.
    if (way > 0 && wall.x + STRIDE > WALL / 2) wall.x -= WALL;
    if (way < 0 && wall.x - STRIDE < -WALL / 2) wall.x += WALL;
    tween(wall)
      .by(2 * WALK, { x: way * STRIDE }, 'sineInOut')
      .start();
  }

  private hang(picture: GDGalleryImg) {
    this.picture = reactive(picture) as GDGalleryImg;
    this.UIActivityGalleryTu.node.active = true;
    this.UIActivityGalleryTu.updateItem(this.game, this.picture);
  }

  // ---- Votes

  private async review(isLiked: boolean) {
    const { picture } = this;
    const { activityGalleryManager: manager, guiTipsManager, soundManager } = this.game;
    if (!picture) return;
    if (manager.getLeftReviews() === 0) {
      guiTipsManager.showTips('UIActivityGallery_noneLeft');
      return;
    }
    const response = await send(() => manager.review(picture.imgId, isLiked));
    if (!response) return;
    const { galleryImage } = response;
    if (galleryImage) Object.assign(picture, { likeNum: galleryImage.likeNum, unlikeNum: galleryImage.unlikeNum });
    if (!isLiked || !this.isValid) return;
    soundManager.palySound('gallery_like');
    playOnce(this.UIActivityGalleryTu.btn_zan.node, 'effect/gallery_hearts', { bundle: '', y: 30 });
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanelFrom(this, UIHelpSpecial, '画廊');
  }
}
