import { StringUtil } from '../../../app/StringUtil';
import { TimeUtil } from '../../../app/TimeUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { SharePoint } from '../../../platform/IPlatform';
import { read } from '../../../ui/helpers/send';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { EMUITurntableGameMyTeamType } from '../EMUITurntableGameMyTeamType';

/** The camp of the player's team: who sits there, and the way into the hunt. */
export class UITurntableGameMyTeam extends Panel.with({
  lab_desc: Label,
  /** A row for each seat. */
  UIItemsEx,

  // For the leader
  btn_share: Button,
  btn_app: Button,
  btn_set: Button,
  /** While the team isn't on the list of those who look for players. */
  btn_zhaomu: Button,

  // One of these
  btn_enter: Button,
  btn_enter_gray: Node,
  obj_endCD: Node,
  obj_lengqueCD: Node,
  lab_endCD: Label,
  lab_lengqueCD: Label,
}) {
  override onShow(game: GameApplication) {
    const { turntableGameManager: manager, timerManager } = game;
    const { scope } = this;
    this.noteMembers();
    const { UITurntableGameMyTeam_number } = UIText;
    scope.bind(this.lab_desc, 'string', () =>
      StringUtil.stringFormat(UITurntableGameMyTeam_number, manager.getTeamId()),
    );
    this.UIItemsEx.setData(game, manager.getTeamIndexList());
    for (const button of [this.btn_share, this.btn_app, this.btn_set]) {
      scope.bind(button.node, 'active', () => manager.selfIsLeader());
    }
    scope.bind(
      this.btn_zhaomu.node,
      'active',
      () => manager.selfIsLeader() && timerManager.hasCome(manager.getGDTurntableTeam()?.matchEntTime ?? 0),
    );
    this.showState();
  }

  override onHide() {
    this.noteMembers();
  }

  /** Only who comes or goes while nobody looks is news. */
  private noteMembers() {
    const { turntableGameManager: manager } = this.game;
    const team = manager.getGDTurntableTeam();
    if (team) manager.saveTurntableTeamMemberSaveData(manager.getMembers(team).list);
  }

  // ---- The hunt

  private showState() {
    const { ShowBtnEnterGame, ShowBtnEnterGameGray, ShowEndCD, ShowLengQueCD } = EMUITurntableGameMyTeamType;
    this.scope.follow(
      () => this.game.turntableGameManager.shoEMUITurntableGameMyTeamType(),
      ([type, seconds = 0]) => {
        this.btn_enter.node.active = type === ShowBtnEnterGame;
        this.btn_enter_gray.active = type === ShowBtnEnterGameGray;
        this.obj_endCD.active = type === ShowEndCD;
        this.obj_lengqueCD.active = type === ShowLengQueCD;
        const time = TimeUtil.formatTimeFenAndMiao(seconds);
        this.lab_endCD.string = UIText.UITurntableGameMyTeam_ends + time;
        this.lab_lengqueCD.string = UIText.UITurntableGameMyTeam_rests + time;
      },
    );
  }

  onBtnEnterClick() {
    const { guiManager, turntableGameManager: manager } = this.game;
    return manager.isGameIng() ? guiManager.pushPanelFrom(this, 'UITurntableGame') : manager.toEnterGame();
  }

  // ---- Members

  async onBtnTuiChuClick() {
    const { guiManager, turntableGameManager: manager } = this.game;
    if (!manager.canCaoZuo()) return;
    const about = () => manager.getTeamId();
    const question = {
      strContent: UIText.UITurntableGameMyTeam_isSure,
      strBtnComfirml: UIText.comfirml,
      showTwoBtns: true,
      showBtnClsoed: true,
      about,
    };
    if (await guiManager.showConfirm(question)) await manager.getInfo().requestQuitTeam();
  }

  onBtnShareClick() {
    const { platform, turntableGameManager: manager } = this.game;
    platform.share(SharePoint.Turntable, `&teamId=${manager.getTeamId()}`);
  }

  async onBtnAppClick() {
    const { guiManager, turntableGameManager: manager } = this.game;
    const applications = await read(async () => manager.getGDTurntableTeamPlayer()?.requestListApprove());
    if (applications) await guiManager.pushPanelFrom(this, 'UITurntableGameMyTeamAppList', applications);
  }

  async onBtnZhaoMuClick() {
    const { guiTipsManager, turntableGameManager: manager } = this.game;
    if (await manager.getGDTurntableTeamPlayer()?.requestMatchIn()) {
      guiTipsManager.showTips(UIText.UITurntableGameMyTeam_recruited, false);
    }
  }

  onBtnSetClick() {
    return this.game.guiManager.pushPanelFrom(this, 'UITurntableGameTeamSet');
  }
}
