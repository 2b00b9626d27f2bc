import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { Label, Node } from '../../../engine';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { getPreShowTaskGoods, stageName } from './stages';

/** A stage of a task, and what it brings. */
export class UIActFireworksTaskAwardDetailItem extends UIItemTemplate.with({
  tittle: Label,
  desc: Label,
  awards: UIItemsEx,
  received: Node,
}) {
  declare data: { row: Row<'FireworksTask'>; idx: number };

  override dataChanged() {
    const { game, scope } = this;
    const { idx, row } = this.data;
    const task = () => game.actFireworksManager.getTaskInfo(row.id);
    const needed = row.stepCount[idx];
    this.tittle.string = stageName(game, idx);
    scope.bind(this.desc, 'string', () => StringUtil.stringFormat(row.desc, `${task()?.count ?? 0}/${needed}`));
    scope.bind(this.received, 'active', () => !!task()?.awardStatus.get(idx + 1));
    this.awards.setData(game, getPreShowTaskGoods(row, idx));
  }
}
