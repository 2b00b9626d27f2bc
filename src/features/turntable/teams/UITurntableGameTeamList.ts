import { ref } from '@vue/reactivity';
import { TimeUtil } from '../../../app/TimeUtil';
import { UIText } from '../../../app/UIText';
import { Button, EditBox, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDTurntableTeam, RespListTeamMatch } from '../../../generated/records';
import { countdown } from '../../../ui/helpers/countdown';
import { read } from '../../../ui/helpers/send';
import { UIListView } from '../../../ui/lists/UIListView';
import { Panel } from '../../../ui/Panel';
import { namedTeams } from './namedTeams';
import { writeNumber } from './writeNumber';

/** For players without a team: joins one, or founds one. */
export class UITurntableGameTeamList extends Panel.with({
  UIListView: UIListView<GDTurntableTeam>,
  objNullPanel: Node,
  input: EditBox,
  // One of these.
  btn_updateList: Button,
  btn_updateList_gray: Node,
  lab_btn_updateList_gray: Label,
}) {
  /** Until then the server gives no other list, in epoch ms. */
  private readonly teamMatchListCD = ref(0);

  override onShow(game: GameApplication, teams: RespListTeamMatch) {
    this.updateUIListView(teams);
    const canUpdate = () => game.timerManager.hasCome(this.teamMatchListCD.value);
    this.scope.bind(this.btn_updateList.node, 'active', canUpdate);
    this.scope.bind(this.btn_updateList_gray, 'active', () => !canUpdate());
    countdown(game, this.scope, this.lab_btn_updateList_gray, () => this.teamMatchListCD.value, {
      format: TimeUtil.formatTimeFenAndMiao,
    });
  }

  /** The newest team first. */
  updateUIListView(response: RespListTeamMatch) {
    const { game } = this;
    game.turntableGameManager.lastRespListTeamMatch.value = response;
    this.teamMatchListCD.value = response.cdEndAt;
    const teams = namedTeams(game, response).sort((a, b) => b.order - a.order);
    this.UIListView.setData(
      game,
      teams.map(({ team }) => team),
    );
    this.objNullPanel.active = teams.length === 0;
  }

  async onBtnUpdateListClick() {
    const { guiTipsManager, turntableGameManager: manager } = this.game;
    const response = await read(() => manager.getInfo().requestListTeamMatch());
    if (!response || !this.isValid) return;
    guiTipsManager.showTips(UIText.UITurntableGameTeamList_updated, false);
    this.updateUIListView(response);
  }

  // ---- By its number

  updateInputValue() {
    writeNumber(this.input);
  }

  async onBtnSearchClick() {
    const { game } = this;
    const { guiManager, guiTipsManager, turntableGameManager: manager } = game;
    const teamId = writeNumber(this.input);
    if (teamId === 0) {
      guiTipsManager.showTips(UIText.UITurntableGameTeamList_id, false);
      return;
    }
    const response = await read(() => manager.getInfo().requestSpecTeamMatch(teamId));
    if (!response || !this.isValid) return;
    const [found] = namedTeams(game, response);
    if (found) await guiManager.pushPanelFrom(this, 'UITurntableGameTeamSearch', found.team);
    else guiTipsManager.showTips(UIText.UITurntableGameTeamList_notFound, false);
  }

  // ---- A team of his own

  async onBtnCreateTeamClick() {
    const { guiManager, turntableGameManager: manager } = this.game;
    if (manager.getTodayCreateTeamLeftTimes() > 0) await manager.getInfo().requestCreateTeam();
    else await guiManager.showConfirm({ strContent: UIText.UITurntableGameTeamList_usedUp, showBtnClsoed: true });
  }
}
