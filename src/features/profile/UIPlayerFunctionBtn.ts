import type { EMFunctionType } from '../../app/EMFunctionType';
import { Button, Node } from '../../engine';
import type { GDBattleTarget } from '../../generated/records';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** Whether another player has taken up a function. Its owner says what a tap does. */
export class UIPlayerFunctionBtn extends UIItemTemplate.with({ btn: Button, objOpen: Node, objNoOpen: Node }) {
  declare data: { data: GDBattleTarget; type: EMFunctionType };

  override dataChanged() {
    this.scope.bind(this.objOpen, 'active', () => this.isOpen);
    this.scope.bind(this.objNoOpen, 'active', () => !this.isOpen);
  }

  get isOpen() {
    return this.game.playerManager.functionIsOpenByGDBattleTarget(this.data.type, this.data.data);
  }
}
