import { Node, Skeleton, stopTweens, tween } from '../../engine';
import { EMValueItemId } from '../../items/enums';
import { UIItemIconEx } from '../../items/icons/UIItemIconEx';
import { send } from '../../ui/helpers/send';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { prizeInfo } from '../activities/prizeInfo';
import { EMDigSpType } from './EMDigSpType';

/** A place on the board: a bush, or the hole where one was dug up, with what lay there. */
export class UIActivityHoliday51Item extends UIItemTemplate.with({
  se_hdqd_tree: Skeleton,
  btn_dig: Node,
  /** What was found; a tap describes it. */
  btn_itemTips: UIItemIconEx,
}) {
  /** The number of the place. */
  declare data: number;
  /** What the server says shows when it is over. */
  isMoving = false;
  /** Until the player has seen what he digs up. */
  digging: Promise<void> | null = null;
  private shownPrize = 0;

  override dataChanged() {
    // Nine bushes that sway as one look like a machine.
    this.se_hdqd_tree.timeScale = 0.9 + 0.05 * ((2 * this.data) % 5);
    this.scope.follow(
      () => this.confPoolId,
      () => this.isMoving || this.release(),
    );
  }

  private get source() {
    return this.game.activityHoliday51Manager;
  }

  /** What was found, by its number; 0: it is still hidden. */
  private get confPoolId() {
    return this.source.getdDigHoleList()[this.data]?.confPoolId ?? 0;
  }

  get isOpen() {
    return this.confPoolId > 0;
  }

  /** Nothing moves any more: shows what the server says. */
  release() {
    this.isMoving = false;
    if (!this.isValid) return;
    this.showPrize();
    this.btn_dig.active = !this.isOpen;
    this.se_hdqd_tree.play(this.isOpen ? EMDigSpType.hole : EMDigSpType.tree, true);
  }

  private get prize() {
    return this.source.geActivityDigConfig().items.get(this.confPoolId);
  }

  private showPrize() {
    const { btn_itemTips, confPoolId, game, prize } = this;
    btn_itemTips.node.active = !!prize;
    if (!this.isMoving) btn_itemTips.node.setScale(1);
    if (prize && confPoolId !== this.shownPrize) btn_itemTips.setData(game, prizeInfo(game, prize));
    this.shownPrize = confPoolId;
  }

  onBtnItemTipsClick() {
    const { btn_itemTips, prize, source } = this;
    if (prize) source.describePrize(this, prize, btn_itemTips.node);
  }

  // ---- Digging

  onBtnDigClick() {
    if (!this.game.rootModel.IsEnough(EMValueItemId.IslandActCoin, 1, true)) return;
    this.digging = this.dig();
    return this.digging;
  }

  private async dig() {
    const { data, game, source } = this;
    this.isMoving = true;
    const response = await send(() => source.getDig()!.requestOpenHole(data, false));
    if (response) {
      game.soundManager.palySound('mayDay_dig');
      await this.allOpen();
    }
    this.release();
    if (response) await source.showAwards(response.awards);
    this.digging = null;
  }

  /** The bush is dug up, and what lay under it leaps out. */
  async allOpen() {
    if (!this.isValid) return;
    this.showPrize();
    const { node } = this.btn_itemTips;
    stopTweens(node);
    node.setScale(0);
    tween(node).delay(0.8).to(0.1, { scale: 1.1 }).to(0.1, { scale: 1 }).start();
    await this.se_hdqd_tree.play(EMDigSpType.dig);
  }

  /** A bush grows, also where one stands. */
  async resetState() {
    if (!this.isValid) return;
    const { node } = this.btn_itemTips;
    // A tween on a hidden node would wait, and then take what is found next.
    if (node.active) tween(node).delay(0.1).to(0.1, { scale: 0 }).start();
    this.shownPrize = 0;
    await this.se_hdqd_tree.play(EMDigSpType.grow);
  }
}
