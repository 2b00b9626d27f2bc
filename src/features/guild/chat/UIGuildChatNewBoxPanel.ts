import { Button, Node } from '../../../engine';
import type { GDChatMessage } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIListView } from '../../../ui/lists/UIListView';

/** Everybody's calls for help with a box, and their button. */
export class UIGuildChatNewBoxPanel extends UIItemTemplate.with({
  btnBox: Button,
  open: Node,
  btnMask: Button,
  calls: UIListView<GDChatMessage>,
  objEmpty: Node,
}) {
  override dataChanged() {
    const { game } = this;
    this.scope.follow(
      () => game.guildManager.getBoxCalls(),
      (calls) => {
        this.calls.setData(game, calls);
        this.objEmpty.active = calls.length === 0;
      },
    );
  }
}
