import { levelText } from '../../../app/amounts';
import { Label, Node, ProgressBar } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDGuildTaskActivityMember } from '../../../generated/records';
import { placeNear } from '../../../ui/helpers/placeNear';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';
import { showTaskProgress } from './showTaskProgress';
import { UIGuildRaceTaskItemTemp } from './UIGuildRaceTaskItemTemp';

/** Beside a member's face: his task, and what he has done so far. */
export class UIGuildRaceTaskPlayerTips extends Panel.with({
  objAnchorPanel: Node,
  taskTemp: UIGuildRaceTaskItemTemp,
  slider: ProgressBar,
  labSlider: Label,
  UIPlayerIcon,
  UIPlayerIconEx,
  labPlayerLevel: Label,
  labPlayerName: Label,
  labWanCheng: Label,
  labFangQi: Label,
}) {
  override depth = IPanelDepth.PanelThree;
  override closesOutside = true;
  override showMask = true;

  override onShow(game: GameApplication, { data, target }: { data: GDGuildTaskActivityMember; target: Node }) {
    const { guiTipsManager, playerManager, staticConfig, tesselManager } = game;
    const { scope } = this;
    const task = () => tesselManager.getEntity(data.currentTask);
    scope.watch(
      () => staticConfig.getGuildRaceTaskConfigById(task()?.taskTemplateId ?? 0)?.id,
      (id) => {
        if (id) return this.taskTemp.updateItem(game, id);
        guiTipsManager.showTips('UIGuildRaceTask_text_playerIsNoTask');
        return this.onBtnClosedClick();
      },
      { immediate: true },
    );
    if (!this.isValid) return;
    showTaskProgress(scope, this, task);
    scope.watch(
      () => tesselManager.getEntity(data.userInfo),
      (user) => {
        this.UIPlayerIcon.setIcon(game, user?.avatar ?? '');
        this.UIPlayerIconEx.setData(game, user);
        this.labPlayerName.string = playerManager.getPlayerName(user);
        this.labPlayerLevel.string = levelText(user?.level ?? 0);
      },
      { immediate: true },
    );
    scope.bind(this.labWanCheng, 'string', () => String(data.completeTaskCount));
    scope.bind(this.labFangQi, 'string', () => String(data.failureTaskCount));
    placeNear(this.objAnchorPanel, target);
  }
}
