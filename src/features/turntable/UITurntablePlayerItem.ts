import { delay } from '../../app/time';
import { Node, stopTweens, tween } from '../../engine';
import type { GDTurntableTeamMember } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';

/** Seconds that a hop takes, and how high it is. */
const HOP = 0.2;
const HEIGHT = 34;
/** Milliseconds that a companion rests between two hops, after he has landed. */
const REST = 280;

interface Piece {
  /** The seat of whom it stands for; -1: the player himself. */
  positon: number;
  /** The tiles, in their order. */
  places: readonly Node[];
}

/** A player's piece on the board. */
export class UITurntablePlayerItem extends UIItemTemplate.with({ UIPlayerIcon, figure: Node }) {
  declare data: Piece;
  /** The tile that it stands on. */
  private index = 0;
  /** Who it stands for, if that is a companion. */
  private member: GDTurntableTeamMember | null = null;
  private isWalking = false;
  /** Where the figure stands over the place. */
  private ground = 0;

  override onLayout() {
    super.onLayout();
    this.ground = this.figure.y;
  }

  override dataChanged() {
    const { rootModel } = this.game;
    if (this.data.positon < 0) {
      this.showFace(rootModel.player?.userInfo);
      return;
    }
    const { turntableGameManager: manager } = this.game;
    const findMember = () => manager.getGDTeamMemberByIndex(manager.getGDTurntableTeam(), this.data.positon);
    this.scope.follow(findMember, (member) => this.showMember(member));
    this.scope.watch(
      () => findMember()?.mapPos,
      () => this.catchUp(),
    );
  }

  /** The own piece stands for the player. */
  private showMember(member: GDTurntableTeamMember | null) {
    const isOther = member !== null && member.playerId !== this.game.rootModel.player?.id;
    this.member = isOther ? member : null;
    this.node.active = isOther;
    if (!isOther) return;
    this.showFace(member.userInfo);
    this.stand(member.mapPos);
  }

  /** The hunt is over: companions leave the board. */
  leave() {
    this.scope.dispose();
    this.member = null;
    this.node.active = false;
  }

  private showFace(userInfo: string | undefined) {
    this.UIPlayerIcon.setIcon(this.game, this.game.tesselManager.getEntity<any>(userInfo)?.avatar ?? '');
  }

  /** Puts it there without a walk. */
  stand(index: number) {
    stopTweens(this.node);
    stopTweens(this.figure);
    this.figure.y = this.ground;
    this.index = index;
    const { x, y } = this.data.places[index];
    this.node.setPosition(x, y);
  }

  /** One walk at a time, always to where he is now, whoever has the seat by then. */
  private async catchUp() {
    if (this.isWalking) return;
    this.isWalking = true;
    while (this.isBehind()) {
      await this.hop();
      if (this.isBehind()) await delay(REST);
    }
    this.isWalking = false;
  }

  private isBehind() {
    return this.isValid && this.member !== null && this.index !== this.member.mapPos;
  }

  /** Goes on round the board until it is there. False when the board has closed meanwhile. */
  async walkTo(index: number) {
    while (this.isValid && this.index !== index) await this.hop();
    return this.isValid;
  }

  private async hop() {
    const { game, figure, ground, node } = this;
    const { places } = this.data;
    game.soundManager.palySound(game.staticConfig.SoundConfig.movePiece);
    this.index = (this.index + 1) % places.length;
    const { x, y } = places[this.index];
    tween(figure)
      .to(HOP / 2, { y: ground + HEIGHT }, 'quadOut')
      .to(HOP / 2, { y: ground }, 'quadIn')
      .start();
    await tween(node).to(HOP, { x, y }).start();
    if (!this.isValid) return;
    const size = figure.scaleX;
    await tween(figure)
      .to(0.05, { scaleY: size * 0.84 })
      .to(0.07, { scaleY: size })
      .start();
  }
}
