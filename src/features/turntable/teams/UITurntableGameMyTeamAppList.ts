import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDTurntableTeamApply, RespListApprove } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';

/** Who wants to join, for the leader to decide. */
export class UITurntableGameMyTeamAppList extends Panel.with({
  lab_desc: Label,
  UIListView: UIListView<GDTurntableTeamApply>,
  objNullPanel: Node,
}) {
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, applications: RespListApprove) {
    const { staticConfig, turntableGameManager: manager } = game;
    const { RequestMaxCount } = staticConfig.TreasureHunterBaseConfig;
    manager.appList.value = manager.getAppList(applications);
    this.scope.follow(
      () => manager.appList.value,
      (list) => {
        this.UIListView.setData(game, list);
        this.objNullPanel.active = list.length === 0;
        const { UITurntableGameMyTeamAppList_count } = UIText;
        this.lab_desc.string = StringUtil.stringFormat(
          UITurntableGameMyTeamAppList_count,
          list.length,
          RequestMaxCount,
        );
      },
    );
  }

  async onBtnRefuseClick() {
    const { guiTipsManager, turntableGameManager: manager } = this.game;
    if (!manager.canCaoZuo()) return;
    if (!(await manager.getGDTurntableTeamPlayer()?.requestCancelAllApprove())) return;
    guiTipsManager.showTips(UIText.UITurntableGameMyTeamAppList_ignored, false);
    manager.appList.value = [];
  }
}
