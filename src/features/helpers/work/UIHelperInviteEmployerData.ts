import { Button, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDBattleTarget } from '../../../generated/records';
import { read } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';

/** Shows whom the player has found by his number, and makes him his helper. */
export class UIHelperInviteEmployerData extends Panel.with({
  icon: UIPlayerIcon,
  lab_playerName: Label,
  objGuild: Node,
  lab_guildName: Label,
  btn_lookEmployer: Button,
  btn_adopt: Button,
}) {
  override depth = IPanelDepth.PanelFour;
  private uid = 0;
  private employer: GDBattleTarget | null = null;

  override onShow({ helperManager, rootModel }: GameApplication, uid: number) {
    this.uid = uid;
    this.lookUp();
    // Answers may get lost, also the one to the contract.
    this.scope.listen(rootModel, 'reconnect', () => this.lookUp());
    this.closeOnChange(() => helperManager.getMeHelperInfo()?.playerIdMaster);
  }

  private async lookUp() {
    const { rootModel, tesselManager } = this.game;
    const response = await read(() => rootModel.player!.requestGetPlayerDetailsByUid(this.uid));
    this.employer = tesselManager.getEntity(response?.info);
    if (this.isValid && this.employer) this.initData(this.employer);
  }

  private initData({ userInfo }: GDBattleTarget) {
    const { playerManager, tesselManager } = this.game;
    this.icon.setIcon(this.game, tesselManager.getEntity(userInfo)?.avatar ?? '');
    this.lab_playerName.string = playerManager.getPlayerName(userInfo);
    this.lab_guildName.string = playerManager.getPlayerGuildName(userInfo);
    this.objGuild.active = this.lab_guildName.string !== '';
  }

  onBtnLookEmployerClick() {
    const { employer, game } = this;
    if (!employer || employer.id === game.rootModel.player?.id) return;
    game.guiManager.pushPanelFrom(this, 'UIPlayerInfo', employer);
  }

  onBtnAdoptClick() {
    return this.game.helperManager.getInfo()?.requestActivateCode(this.uid);
  }
}
