import { Button, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

/** For which age the game is meant. */
export class UIPromptBoxAgeTips extends Panel.with({
  btnMask: Button,
  objMask: Node,
}) {
  override showMask = true;
  override closesOutside = true;
  override depth = IPanelDepth.PanelTwo;

  override onShow(_game: GameApplication, { isShowMask }: { isShowMask: boolean }) {
    this.objMask.active = isShowMask;
  }
}
