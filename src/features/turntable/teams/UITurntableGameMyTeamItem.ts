import { Button, Label, Node, Sprite } from '../../../engine';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';

/** A seat in the camp, and who has it. */
export class UITurntableGameMyTeamItem extends UIItemTemplate.with({
  tent: Sprite,
  lab_index: Label,
  obj_noplayer: Node,
  obj_player: Node,

  UIPlayerIcon,
  UIPlayerIconEx,
  lab_playername: Label,
  lab_server: Label,
  lab_level: Label,
  lab_job: Label,
  /** Marks the leader. */
  obj_isMe: Node,
  btn_detail: Button,
}) {
  /** 1 to 3 */
  declare data: number;

  override dataChanged() {
    const { data, game, scope } = this;
    const { turntableGameManager: manager } = game;
    const member = () => this.findMember();
    this.tent.image = `hunt_tent${data}`;
    this.lab_index.string = String(data);
    scope.bind(this.obj_player, 'active', () => member() !== null);
    scope.bind(this.obj_noplayer, 'active', () => member() === null);
    showPlayer(this, () => member()?.userInfo, {
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
      name: this.lab_playername,
      server: this.lab_server,
      level: this.lab_level,
    });
    scope.bind(this.lab_job, 'string', () => manager.getJobText(member()?.isLeader ?? false));
    scope.bind(this.obj_isMe, 'active', () => member()?.isLeader ?? false);
  }

  private findMember() {
    const { turntableGameManager: manager } = this.game;
    return manager.getGDTeamMemberByIndex(manager.getGDTurntableTeam(), this.data);
  }

  onBtnDetailClick() {
    const data = this.findMember();
    if (data)
      return this.game.guiManager.pushPanelFrom(this, 'UITurntableGameMenu', { data, near: this.btn_detail.node });
  }
}
