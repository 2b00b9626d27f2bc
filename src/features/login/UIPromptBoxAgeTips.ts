import { Button, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { Panel } from '../../ui/Panel';

/** For which age the game is meant. */
export class UIPromptBoxAgeTips extends Panel.with({
  btnMask: Button,
  objMask: Node,
}) {
  override closesOutside = true;

  override onShow(_game: GameApplication, { isShowMask }: { isShowMask: boolean }) {
    this.objMask.active = isShowMask;
  }
}
