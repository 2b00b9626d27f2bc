import { Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { MythicTips } from './MythicTips';

/** The mythic that the player wears, and the way to all others. */
export class UIMythicTips extends MythicTips.with({
  /** He wears one, or none. */
  objOpen: Node,
  objNoOpen: Node,
}) {
  override onShow({ mythicsManager }: GameApplication) {
    const { worn } = mythicsManager;
    this.objOpen.active = worn !== null;
    this.objNoOpen.active = worn === null;
    if (worn) this.showMythic(worn.templateId, () => mythicsManager.getLevel(worn.templateId));
    this.showSuits(mythicsManager.getLevelPro());
  }

  onBtnJinRu() {
    const { guiManager } = this.game;
    guiManager.pushPanel('UIMythic');
    guiManager.closePanel(this, false);
  }
}
