import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, Skeleton } from '../../engine';
import { EMValueItemId } from '../../items/enums';
import { send } from '../../ui/helpers/send';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { showPrizesWon } from '../activities/showPrizesWon';
import type { EMSpringTreeType } from './EMSpringTreeType';

/** The tree, its height, and the can that waters it. */
export class UIActivityHolidaySpringWheel extends UIItemTemplate.with({
  sp_tree_stand: Skeleton,
  labHeight: Label,
  /** How far it is to the next reward. */
  labHeight2: Label,
  btn: Button,
  btn_lable: Label,
  /** Lies over everything while the player waters. */
  mask_nocanclick: Node,
}) {
  /** What the tree shows; null while it moves. */
  private shown: EMSpringTreeType | null = null;

  override dataChanged() {
    const { scope, source } = this;
    scope.follow(
      () => source.getTreeType(),
      () => this.mask_nocanclick.active || this.showTree(),
    );
    scope.bind(this.labHeight, 'string', () => StringUtil.stringFormat(UIText.spring_height, source.getHeight()));
    scope.bind(this.labHeight2, 'string', () => {
      const left = source.getWayToReward();
      return left ? StringUtil.stringFormat(UIText.spring_next, left) : UIText.spring_grown;
    });
    scope.bind(this.btn_lable, 'string', () => (this.count === 10 ? UIText.spring_waterTen : UIText.spring_waterOne));
  }

  private get source() {
    return this.game.activityHolidaySpringManager;
  }

  /** Waterings at once: as many as the player has cans for. */
  private get count() {
    return this.game.rootModel.getItemCount(EMValueItemId.PlantKettle) >= 10 ? 10 : 1;
  }

  private showTree() {
    this.shown = this.source.getTreeType();
    this.sp_tree_stand.play(`${this.shown}stand`, true);
  }

  async onBtnClick() {
    const { count, game, mask_nocanclick, source } = this;
    if (!game.rootModel.IsEnough(EMValueItemId.PlantKettle, 1, true)) return;
    mask_nocanclick.active = true;
    const response = await send(() => source.getWheelInfo()!.requestWheelBuy(count));
    if (response && this.isValid) await this.playWatering();
    if (this.isValid) this.showTree();
    if (response) await showPrizesWon(game, response, source.getWheelKey());
    if (this.isValid) mask_nocanclick.active = false;
  }

  /** The tree drinks, and then grows to what it has become. */
  private async playWatering() {
    const { game, source, sp_tree_stand: tree } = this;
    const grown = source.getTreeType();
    let stage = this.shown ?? grown;
    game.soundManager.palySound('spring_water');
    await tree.play(`${stage}water`);
    for (; stage < grown && this.isValid; stage++) {
      game.soundManager.palySound('spring_grow');
      await tree.play(`${stage}to${stage + 1}`);
    }
  }
}
