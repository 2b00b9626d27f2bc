import { Button, Label, Node } from '../../engine';
import { type EMHomeResourceGroups, EMNotificationPoint, EMNotificationStatus } from '../../generated/records';
import { restWith } from '../../ui/helpers/presses';
import { send } from '../../ui/helpers/send';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { UITools } from '../../ui/UITools';
import { optional } from '../../ui/View';

const { Disabled, Enabled } = EMNotificationStatus;

/** Whether the player hears of new resources of one group, and from which level on. Shows what the server holds. */
export class UISetting2Item extends UIItemTemplate.with({
  btnSelect: Button,
  objSelect: Node,
  /** Lost goods have no level. */
  btnPop: optional(Button),
  labBtnPop: optional(Label),
}) {
  declare data: EMHomeResourceGroups;
  curState: EMNotificationStatus = Enabled;
  /** -1: none chosen; 0 where there is none to choose. */
  level = 0;

  override addListener() {
    UITools.AddButtonEvent(this.btnSelect, this.onBtnSelectClick, this, true, this.game);
    if (this.btnPop) UITools.AddButtonEvent(this.btnPop, this.onBtnPopClick, this, true, this.game);
  }

  override dataChanged() {
    const { data: group, scope } = this;
    scope.follow(
      () => this.settings?.homePoints.get(group) || Enabled,
      (status) => {
        this.curState = status;
        this.objSelect.active = status !== Disabled;
      },
    );
    if (!this.btnPop) return;
    scope.follow(
      () => this.settings?.homeTargetLevel.get(group) || -1,
      (level) => {
        this.level = level;
      },
    );
    scope.bind(this.labBtnPop!, 'string', () =>
      this.game.settingManager.getPopName(group, this.settings?.homeTargetLevel.get(group) || -1),
    );
  }

  private get settings() {
    const { rootModel, tesselManager } = this.game;
    return tesselManager.getEntity(rootModel.player?.notificationSettings);
  }

  onBtnSelectClick() {
    return this.request(this.curState === Disabled ? Enabled : Disabled, this.level);
  }

  onBtnPopClick() {
    const { settingManager } = this.game;
    const list = settingManager.getPopList(this.data);
    settingManager.UISetting2?.showPopList(this.btnPop!.node.toWorld(), list, (level) =>
      this.request(this.curState, level),
    );
  }

  /** Status and level always travel together: one request at a time, or the older one would bring back what it knew. */
  private request(status: EMNotificationStatus, level: number) {
    const { HomeResourceRefresh } = EMNotificationPoint;
    const change = () => this.settings!.requestUpdateHomeSetting(HomeResourceRefresh, status, this.data, level);
    return restWith([this.node], () => send(change));
  }
}
