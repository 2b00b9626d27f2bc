import type { Row } from '../../../app/data';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import { getItemRow } from '../../../items/itemRows';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { getPreShowTaskGoods, stageName } from './stages';

/** A stage of a task, and what it brings. */
export class UIActFireworksTaskAwardDetailItem extends UIItemTemplate.with({
  tittle: Label,
  desc: Label,
  awardDesc: Label,
  received: Node,
}) {
  declare data: { row: Row<'FireworksTask'>; idx: number };

  override dataChanged() {
    const { game, scope } = this;
    const { idx, row } = this.data;
    const task = () => game.actFireworksManager.getTaskInfo(row.id);
    const needed = row.stepCount[idx];
    const goal = StringUtil.stringFormat(row.desc, needed);
    this.tittle.string = stageName(game, idx);
    scope.bind(this.desc, 'string', () => `${goal} (${task()?.count ?? 0}/${needed})`);
    scope.bind(this.received, 'active', () => !!task()?.awardStatus.get(idx + 1));
    const awards = getPreShowTaskGoods(row, idx).map(({ count, id }) => `${getItemRow(game, id).name} x${count}`);
    this.awardDesc.string = StringUtil.stringFormat(UIText.fireworksTaskReward, awards.join(', '));
  }
}
