import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { UITools } from '../../../ui/UITools';
import { EMUIGuildRaceTaskState as State } from './EMUIGuildRaceTaskState';
import { UIGuildRaceTaskMyItem } from './UIGuildRaceTaskMyItem';

/** Where members take tasks for the race and hand them in. */
export class UIGuildRaceTask extends Panel.with({
  labTaskValue: Label,
  objTask: UIGuildRaceTaskMyItem,
  objTaskIsMax: Node,
  objTaskIsMaxBuy: Node,
  /** The guild's board, and the members who have a task. */
  taskUIItemsEx: UIItemsEx,
  playerUIItemsEx: UIItemsEx,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication) {
    const { guildRaidManager } = game;
    const { scope } = this;
    scope.bind(this.labTaskValue, 'string', () =>
      StringUtil.stringFormat(UIText.UIGuildRaceTask_text_leftTimes, guildRaidManager.getLeftTime()),
    );
    scope.follow(
      () => this.state,
      (state) => {
        this.objTask.node.active = state === State.Task;
        this.objTaskIsMax.active = state === State.TaskIsMax;
        this.objTaskIsMaxBuy.active = state === State.TaskIsMax_Buy;
      },
    );
    this.objTask.updateItem(game, null);
    UITools.AddButtonEvent(this.objTask.btnTaskFnished, this.onBtnTaskFnishedClick, this, true, game);
    UITools.AddButtonEvent(this.objTask.btnTaskFangQi, this.onBtnTaskFangQiClick, this, true, game);
    scope.follow(
      () => guildRaidManager.getTaskList(),
      (slots) => this.taskUIItemsEx.setDataNoDestoryItems(game, slots),
    );
    scope.follow(
      () => guildRaidManager.getGuildMemberTaskRankList(),
      (members) => this.playerUIItemsEx.setDataNoDestoryItems(game, members),
    );
  }

  private get state() {
    const { guildRaidManager } = this.game;
    if (guildRaidManager.getCurrentTask() || guildRaidManager.getLeftTime() > 0) return State.Task;
    return guildRaidManager.isCanBuyMaxTimes() ? State.TaskIsMax_Buy : State.TaskIsMax;
  }

  async onBtnTaskFnishedClick() {
    const { guildRaidManager, guiTipsManager } = this.game;
    await guildRaidManager.getInfo()!.requestCommitTask();
    guiTipsManager.showTips('tips_UIGuildRaceTask_taskFinishedSucc');
  }

  async onBtnTaskFangQiClick() {
    const { guildRaidManager, guiManager, guiTipsManager } = this.game;
    const isSure = await guiManager.showConfirm({
      strContent: UIText.UIGuildRaceTask_text_taskFangQi,
      showTwoBtns: true,
      showBtnClsoed: true,
      about: () => guildRaidManager.getCurrentTask()?.id,
    });
    if (!isSure) return;
    await guildRaidManager.getInfo()!.requestCancelTask();
    guiTipsManager.showTips('tips_UIGuildRaceTask_taskFangQiSucc');
  }

  async onBtnBuyClick() {
    const { guildRaidManager, guiManager, guiTipsManager, rootModel, staticConfig } = this.game;
    const cost = staticConfig.SettingConfig.guildRaceExtraTaskCost;
    const isSure = await guiManager.showConfirm({
      strContent: StringUtil.stringFormat(UIText.UIGuildRaceTask_text_buyTImes, cost),
      strBtnComfirml: UIText.comfirml,
      showTwoBtns: true,
      showBtnClsoed: true,
      about: () => guildRaidManager.getAddBuyTimes(),
    });
    if (!isSure || !rootModel.IsEnough(EMValueItemId.Diamond, cost, true)) return;
    await guildRaidManager.getInfo()!.requestBuyTaskAmount();
    guiTipsManager.showTips('buySucc');
  }
}
