import { Node } from '../../../engine';
import type { GDAcctAideWorker } from '../../../generated/records';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIHelperPlayerIconNameLevelItem } from './UIHelperPlayerIconNameLevelItem';

/** All about a helper: who he is, what he is good at, and what he can do. */
export class UIHelperInfo extends UIItemTemplate.with({
  UIHelperPlayerIconItem: UIHelperPlayerIconNameLevelItem,
  pro: UIItemsEx,
  skill: UIItemsEx,
  /** Above the skills. */
  obj_skillLine: Node,
}) {
  declare data: GDAcctAideWorker;
  /** Skills that help where somebody is wanted stand first, and the others are dimmed. */
  needSortBuShuShengXiaoSkill = false;

  override dataChanged() {
    const { data: helper, game, scope } = this;
    const { helperManager } = game;
    this.UIHelperPlayerIconItem.updateItem(game, helper);
    scope.follow(
      () => helperManager.getProListByGDAcctAideWorker(helper),
      (attributes) => this.pro.setDataNoDestoryItems(game, attributes),
    );
    scope.follow(
      () => helperManager.getSkillDescListByHelperInfo(helper, this.needSortBuShuShengXiaoSkill),
      (lines) => {
        this.skill.setDataNoDestoryItems(game, lines);
        this.obj_skillLine.active = lines.length > 0;
      },
    );
  }
}
