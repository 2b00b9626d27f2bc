import { Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIHelp } from '../../../ui/dialogs/UIHelp';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UIFishAquariumGreade } from './UIFishAquariumGreade';
import { UIFishAquariumInfo } from './UIFishAquariumInfo';
import { UIFishItemAni } from './UIFishItemAni';

/** The aquarium itself, with all fish that the player keeps. */
export class UIFishAquariumMain extends Panel.with({
  /** The water that they swim in. */
  area: Node,
  /** The template of a fish. */
  objItem: Node,
  objEmpty: Node,
  redPoint: Node,
}) {
  override showMask = true;
  override depth = IPanelDepth.PanelOne;
  /** By the fish's id. */
  private readonly fishItemAniMap = new Map<string, Node>();

  override onShow(game: GameApplication) {
    const { fishManager, gameDataManager } = game;
    this.objItem.active = false;
    this.scope.watch(
      () => [...(fishManager.getFishBoxData()?.showFishes.keys() ?? [])],
      () => this.updateFish(),
      { immediate: true },
    );
    this.scope.watch(
      () => this.canDoSomething,
      (isRed) => {
        this.redPoint.active = isRed;
        gameDataManager.showFishBoxCanJiaSuRed.value = isRed;
      },
      { immediate: true },
    );
  }

  /** For the next level. */
  private get canDoSomething() {
    const { fishManager, timerManager } = this.game;
    const box = fishManager.getFishBoxData();
    const isReady = !!box?.fishBoxUpgrading && timerManager.hasCome(box.fishBoxUpgradeFinishAt);
    return isReady || fishManager.canBoxLevelUp || fishManager.canSpeedBoxUp;
  }

  /** Whoever stays goes on swimming. */
  private updateFish() {
    const { fishManager, staticConfig } = this.game;
    const fishes = fishManager.getFishBoxData()?.showFishes ?? new Map();
    this.objEmpty.active = fishes.size === 0;
    for (const [id, node] of this.fishItemAniMap) {
      if (fishes.has(id)) continue;
      node.destroy();
      this.fishItemAniMap.delete(id);
    }
    for (const [id, { templateId }] of fishes) {
      const row = staticConfig.getFishConfigById(templateId);
      if (!row || this.fishItemAniMap.has(id)) continue;
      const node = this.area.addChild(this.objItem.clone());
      node.getComponent(UIFishItemAni)!.setData(row, this.area);
      node.active = true;
      this.fishItemAniMap.set(id, node);
    }
  }

  onClickInfo() {
    this.game.guiManager.pushPanel(UIFishAquariumInfo);
  }

  onClickGrade() {
    this.game.guiManager.pushPanel(UIFishAquariumGreade);
  }

  onClickHelp() {
    const { guiManager, helpManager } = this.game;
    guiManager.pushPanel(UIHelp, helpManager.getHelpConf('水族箱说明'));
  }
}
