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
  override depth = IPanelDepth.PanelThree;
  override closesOutside = true;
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
    const isDone = await send(() => guildRaidManager.getInfo()!.requestClaimTask(this.data.index, false));
    if (!isDone) return;
    guiTipsManager.showTips('tips_UIGuildRaceTask_taskGetSucc');
    this.onBtnClosedClick();
  }

  onBtnTaskReshClick() {
    const { guildRaidManager, guiManager, guiTipsManager } = this.game;
    const slot = this.data;
    guiManager.pushPanelFrom(this, 'UIAddSpeed', {
      get endAt() {
        return slot.refreshEndAt;
      },
      func: async (count: number) => {
        const isDone = await send(() => guildRaidManager.getInfo()!.requestRefreshTask(slot.index, count));
        if (!isDone) return null;
        guiTipsManager.showTips('tips_UIGuildRaceTask_taskUpdateSucc');
        if (this.isValid) this.onBtnClosedClick();
        return isDone;
      },
    });
  }
}
