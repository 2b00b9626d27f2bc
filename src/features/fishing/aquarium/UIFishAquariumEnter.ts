import { levelText } from '../../../app/amounts';
import { Label } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { showProperties } from '../tackle/propertyList';

/** The aquarium in short: its level, and what the fish in it do for the player. */
export class UIFishAquariumEnter extends Panel.with({ labLevel: Label, proList: UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { fishManager } = game;
    this.scope.bind(this.labLevel, 'string', () => levelText(fishManager.getFishBoxData()?.fishBoxLevel ?? 1));
    showProperties(this, this.proList, () => fishManager.getFishAttribute());
  }

  onBtnClick() {
    const { guiManager } = this.game;
    guiManager.pushPanel('UIFishAquariumMain');
    // A guide that leads further keeps its hand.
    guiManager.closePanel(this, false);
  }
}
