import { Label, Sprite, tween } from '../../engine';
import type { GDFishGroupMember } from '../../generated/records';
import { placeParts, showPlace } from '../../ui/helpers/showPlace';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UIAnimLab } from '../../ui/widgets/UIAnimLab';
import { showPlayer } from '../profile/showPlayer';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';

/** Seconds in which a row gets to its new place. */
const MOVE_TIME = 0.5;

/** One of the group at the edge of the water. A tap shows what he fishes with. */
export class UIActHIsLandMapRankItem extends UIItemTemplate.with({
  ...placeParts,
  plank: Sprite,
  UIPlayerIcon,
  labPlayerName: Label,
  labScore: UIAnimLab,
}) {
  declare data: GDFishGroupMember;

  override dataChanged() {
    const { data, game, scope } = this;
    this.plank.image = data.id === game.rootModel.player?.id ? 'island_plank_me' : 'island_plank';
    showPlayer(this, () => data.userInfo, { icon: this.UIPlayerIcon, name: this.labPlayerName });
    scope.follow(
      () => data.score,
      (score, before) => this.labScore.setData(score, before !== undefined),
    );
  }

  /** From the edge of the screen. */
  comeTo(rank: number, y: number) {
    showPlace(this, rank);
    const { node } = this;
    const { x } = node;
    node.setPosition(x - node.width, y);
    tween(node).to(MOVE_TIME, { x }, 'backOut').start();
  }

  /** Whoever climbs passes in front of the others. */
  moveTo(rank: number, y: number) {
    showPlace(this, rank);
    const { node } = this;
    if (y > node.y) node.siblingIndex = node.parent!.children.length - 1;
    tween(node).to(MOVE_TIME, { y }, 'quadInOut').start();
  }

  onBtnLook() {
    return this.game.holidayIslandManager.openTeanmateDetails(this.data.id, this);
  }
}
