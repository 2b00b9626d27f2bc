import { Node } from '../../engine';
import type { GDGloryTask } from '../../generated/records';
import { EMRewardState } from '../../items/enums';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';

/** A step towards the next level, with a check once its task is claimed. */
export class UIGloryStateItem extends UIItemTemplate.with({ objSelectList: [Node] }) {
  declare data: GDGloryTask;

  override dataChanged() {
    const { data, game, scope } = this;
    for (const node of this.objSelectList) {
      scope.bind(node, 'active', () => game.gloryManager.getState(data) === EMRewardState.GetRewardSucc);
    }
  }
}
