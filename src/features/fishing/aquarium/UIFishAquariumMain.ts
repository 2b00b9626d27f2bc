import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UIFishBaseType } from '../../../generated/records';
import { UIHelp } from '../../../ui/dialogs/UIHelp';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { closeWhenOver } from '../closeWhenOver';
import type { UIFishBaseData } from '../UIFishBaseData';
import { UIFishAquariumInfo } from './UIFishAquariumInfo';
import { UIFishItemAni } from './UIFishItemAni';

/** The aquarium itself, with all fish that the player keeps. */
export class UIFishAquariumMain extends Panel.with({
  labTitle: Label,
  /** The water that they swim in. */
  area: Node,
  /** The template of a fish. */
  objItem: Node,
  objEmpty: Node,
  redPoint: Node,
}) {
  override depth = IPanelDepth.PanelOne;
  /** By the fish's id. */
  private readonly fishItemAniMap = new Map<string, Node>();
  private mode!: UIFishBaseData;

  /** `isHolidayAct`: that of the holiday island. */
  override onShow(game: GameApplication, { isHolidayAct = false }: { isHolidayAct?: boolean } = {}) {
    const mode = game.fishManager.getMode(isHolidayAct ? UIFishBaseType.holidayIsLand : UIFishBaseType.fish);
    this.mode = mode;
    this.labTitle.string = UIText[mode.aquariumTitle];
    this.objItem.active = false;
    this.scope.follow(
      () => [...(mode.getAquarium()?.showFishes.keys() ?? [])],
      () => this.updateFish(),
    );
    this.scope.follow(
      () => mode.canGrowAquarium,
      (isRed) => {
        this.redPoint.active = isRed;
        if (!isHolidayAct) game.gameDataManager.showFishBoxCanJiaSuRed.value = isRed;
      },
    );
    closeWhenOver(this, mode);
  }

  /** Whoever stays goes on swimming. */
  private updateFish() {
    const fishes = this.mode.getAquarium()?.showFishes ?? new Map();
    this.objEmpty.active = fishes.size === 0;
    for (const [id, node] of this.fishItemAniMap) {
      if (fishes.has(id)) continue;
      node.destroy();
      this.fishItemAniMap.delete(id);
    }
    for (const [id, { templateId }] of fishes) {
      const row = this.mode.getFishConf(templateId);
      if (!row || this.fishItemAniMap.has(id)) continue;
      const node = this.area.addChild(this.objItem.clone());
      node.getComponent(UIFishItemAni)!.setData(row, this.area);
      node.active = true;
      this.fishItemAniMap.set(id, node);
    }
  }

  private get isOfIsland() {
    return this.mode.type === UIFishBaseType.holidayIsLand;
  }

  onClickInfo() {
    this.game.guiManager.pushPanelFrom(this, UIFishAquariumInfo, { isAct: this.isOfIsland });
  }

  onClickGrade() {
    this.game.guiManager.pushPanelFrom(this, this.mode.growthPanel);
  }

  onClickHelp() {
    const { guiManager, helpManager } = this.game;
    guiManager.pushPanel(UIHelp, helpManager.getHelpConf('水族箱说明'));
  }
}
