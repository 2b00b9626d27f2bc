import { Label, Node, ProgressBar } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDGuildTaskActivityMember } from '../../../generated/records';
import { placeNear } from '../../../ui/helpers/placeNear';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { showPlayer } from '../../profile/showPlayer';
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
  override showMask = false;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, { data, target }: { data: GDGuildTaskActivityMember; target: Node }) {
    const { guiTipsManager, staticConfig, tesselManager } = game;
    const { scope } = this;
    const task = () => tesselManager.getEntity(data.currentTask);
    scope.follow(
      () => staticConfig.getGuildRaceTaskConfigById(task()?.taskTemplateId ?? 0)?.id,
      (id) => {
        if (id) return this.taskTemp.updateItem(game, id);
        guiTipsManager.showTips('UIGuildRaceTask_text_playerIsNoTask');
        return this.onBtnClosedClick();
      },
    );
    if (!this.isValid) return;
    showTaskProgress(scope, this, task);
    showPlayer(this, () => data.userInfo, {
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
      name: this.labPlayerName,
      level: this.labPlayerLevel,
    });
    scope.bind(this.labWanCheng, 'string', () => String(data.completeTaskCount));
    scope.bind(this.labFangQi, 'string', () => String(data.failureTaskCount));
    placeNear(this.objAnchorPanel, target);
  }
}
