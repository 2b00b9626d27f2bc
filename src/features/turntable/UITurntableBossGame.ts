import { StringUtil } from '../../app/StringUtil';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label, Node } from '../../engine';
import { EMRankType } from '../../generated/records';
import { UIConfirmNew } from '../../ui/dialogs/UIConfirmNew';
import { countdown } from '../../ui/helpers/countdown';
import { read } from '../../ui/helpers/send';
import { UIItemTemplate } from '../../ui/lists/UIItemTemplate';
import { askRanking } from '../arena/ranking/askRanking';

/** The treasure hunt on the board: the way to the player's team, to its hunt and its fights. */
export class UITurntableBossGame extends UIItemTemplate.with({
  /** The coins of the hunt. */
  money: Node,
  /** While the team hunts, and while it doesn't. */
  obj_gameIng: Node,
  obj_gameNoIn: Node,
  /** Until the hunt ends. */
  lab_cd: Label,
  /** Hunts that still bring something today. */
  lab_times: Label,
}) {
  override dataChanged() {
    const { game, scope } = this;
    const { turntableGameManager: manager } = game;
    countdown(game, scope, this.lab_cd, () => (manager.isGameIng() ? manager.getBossEndTime() : 0), {
      format: (seconds) => StringUtil.stringFormat(UIText.UITurntable_endsIn, TimeUtil.formatTimeFenAndMiao(seconds)),
    });
    scope.bind(this.lab_times, 'string', () =>
      StringUtil.stringFormat(UIText.UITurntable_huntsLeft, Math.max(0, manager.getTodayJoinLeftTimes())),
    );
    scope.watch(
      () => manager.isHaveTeam(),
      (hasTeam) => this.changeTeam(hasTeam),
    );
    scope.follow(
      () => manager.isGameIng(),
      (isHunting) => this.changeHunt(isHunting),
    );
  }

  /** He has joined or founded a team, or is in none any more. */
  private changeTeam(hasTeam: boolean) {
    const { guiManager, turntableGameManager: manager } = this.game;
    if (hasTeam) {
      manager.closedAllNoHaveTeamUI();
      guiManager.pushPanelFrom(this, 'UITurntableGameMyTeam');
    } else {
      manager.closedAllHaveTeamUI();
      manager.saveTurntableTeamMemberSaveData([]);
      manager.openUITurntableTeam(this);
    }
  }

  private changeHunt(isHunting: boolean) {
    const { guiManager, turntableGameManager: manager } = this.game;
    this.obj_gameIng.active = this.money.active = isHunting;
    this.obj_gameNoIn.active = !isHunting;
    if (isHunting) return;
    manager.closedAllGameUI();
    if (!manager.clientShowUIGameEnd()) return;
    manager.saveTurntableTeamUIShowGameEndSaveData();
    guiManager.pushPanel(UIConfirmNew, {
      strTitle: UIText.UITurntable_overTitle,
      strContent: UIText.UITurntable_over,
    });
  }

  // ---- Buttons

  /** To the stages; the leader starts the hunt. */
  async onBtnEnterGameClick() {
    const { guiManager, turntableGameManager: manager } = this.game;
    if (manager.isGameIng()) await guiManager.pushPanelFrom(this, 'UITurntableGame');
    else if (manager.selfIsLeader()) await manager.toEnterGame();
    else await guiManager.showConfirm({ strContent: UIText.UITurntable_onlyLeader });
  }

  onBtnTeamClick() {
    return this.game.turntableGameManager.openUITurntableTeam(this);
  }

  async onBtnRankClick() {
    const ranking = await askRanking(this.game, EMRankType.TurntableBoss);
    if (ranking) await this.game.guiManager.pushPanelFrom(this, 'UITurntableGameRank', ranking);
  }

  async onBtnLogClick() {
    const { guiManager, turntableGameManager } = this.game;
    const member = turntableGameManager.getGDTurntableTeamPlayer();
    const records = member && (await read(() => member.requestListRecord()));
    if (records || !member) await guiManager.pushPanelFrom(this, 'UITurntableGameLog', records);
  }
}
