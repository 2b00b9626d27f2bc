import { Button, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDGuildTaskActivityFreeTask } from '../../../generated/records';
import { countdown } from '../../../ui/helpers/countdown';
import { placeNear } from '../../../ui/helpers/placeNear';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UIGuildRaceTaskItemTemp } from './UIGuildRaceTaskItemTemp';

/** Beside a task on the board: takes it, or makes the next one come sooner. */
export class UIGuildRaceTaskItemTips extends Panel.with({
  objAnchorPanel: Node,
  // The task can be taken
  task: Node,
  taskTemp: UIGuildRaceTaskItemTemp,
  labSlider: Label,
  btnTaskGet: Button,
  // It is on its way
  taskResh: Node,
  labReshTime: Label,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelThree;
  private data!: GDGuildTaskActivityFreeTask;

  override onShow(game: GameApplication, { data, target }: { data: GDGuildTaskActivityFreeTask; target: Node }) {
    const { guildRaidManager, staticConfig, timerManager } = game;
    const { scope } = this;
    this.data = data;
    const isComing = () => data.refreshEndAt > 0 && !timerManager.hasCome(data.refreshEndAt);
    scope.bind(this.taskResh, 'active', isComing);
    scope.bind(this.task, 'active', () => !isComing());
    scope.follow(
      () => data.taskTemplateId,
      (id) => {
        this.taskTemp.updateItem(game, id);
        this.labSlider.string = `0/${staticConfig.getGuildRaceTaskConfigById(id)?.targetValue1 ?? 0}`;
      },
    );
    scope.bind(
      this.btnTaskGet.node,
      'active',
      () => !guildRaidManager.getCurrentTask() && guildRaidManager.getLeftTime() > 0,
    );
    countdown(game, scope, this.labReshTime, () => data.refreshEndAt);
    placeNear(this.objAnchorPanel, target);
  }

  async onBtnTaskGetClick() {
    const { guildRaidManager, guiTipsManager } = this.game;
    await guildRaidManager.getInfo()!.requestClaimTask(this.data.index, false);
    guiTipsManager.showTips('tips_UIGuildRaceTask_taskGetSucc');
    this.onBtnClosedClick();
  }

  onBtnTaskReshClick() {
    const slot = this.data;
    this.game.guiManager.pushPanelFrom(this, 'UIAddSpeed', {
      get endAt() {
        return slot.refreshEndAt;
      },
      func: (count: number) => this.hasten(count),
    });
  }

  private async hasten(count: number) {
    const { guildRaidManager, guiTipsManager } = this.game;
    const { index } = this.data;
    if (!(await send(() => guildRaidManager.getInfo()!.requestRefreshTask(index, count)))) return null;
    guiTipsManager.showTips('tips_UIGuildRaceTask_taskUpdateSucc');
    if (this.isValid) this.onBtnClosedClick();
  }
}
