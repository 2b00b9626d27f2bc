import { UIText } from '../../../app/UIText';
import { Button, Label, Node, ProgressBar } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { claim } from '../../../items/rewards/claim';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { MountStand } from '../MountStand';

/** Where mounts explore, and the grain that they have found. */
export class UIMountExplore extends Panel.with({
  /** Mounts on their way, as many as there can be. */
  runners: [MountStand],
  objNobody: Node,
  labFound: Label,
  barFound: ProgressBar,
  labSpeed: Label,
  objFull: Node,
  btnCollect: Button,
  positions: UIItemsEx,
  /** Another one can go with the month card. */
  objCard: Node,
}) {
  override closesOutside = true;

  override onShow(game: GameApplication) {
    const { mountManager } = game;
    const { scope } = this;
    const explorers = () =>
      mountManager
        .getMountExploreGridCountList()
        .flatMap((position) => mountManager.getExploringMountByIndex(position) ?? []);
    scope.follow(
      () => explorers().map(({ templateId }) => templateId),
      (kinds) => {
        this.objNobody.active = kinds.length === 0;
        for (const [index, runner] of this.runners.entries()) runner.setData(game, kinds[index] ?? 0, true);
      },
    );
    scope.follow(
      () => mountManager.getMountExploreGridCountList(),
      (positions) => this.positions.setData(game, positions),
    );
    scope.follow(
      () => [mountManager.grainFound, mountManager.exploreMaximum] as const,
      ([found, maximum]) => {
        this.labFound.string = `${found}/${maximum}`;
        this.barFound.progress = maximum ? found / maximum : 0;
        this.btnCollect.interactable = found > 0;
      },
    );
    scope.bind(
      this.labSpeed,
      'string',
      () => `+${mountManager.getExploringMountAllShouYi().moneyCount}/${UIText.hour}`,
    );
    scope.bind(this.objFull, 'active', () => mountManager.oflineGoldCurIsMax());
    scope.bind(this.objCard, 'active', () => game.timerManager.hasCome(game.packageManager.getCardMouthEndAt()));
  }

  async onBtnCollectClick() {
    const { mountsInfo } = this.game.mountManager;
    if (mountsInfo) await claim(this.game, () => mountsInfo.requestGetMountsExploreReward());
  }
}
