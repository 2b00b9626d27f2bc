import { Button, Label, ProgressBar } from '../../../engine';
import type { GDChatMessage } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';
import { boxCallState, helpWithBox } from './boxHelp';

/** A member's call for help with the level-up of his box, among the messages. */
export class UIUnionItemHelpBox extends UIItemTemplate.with({
  lab_playername: Label,
  uiPlayerIcon: UIPlayerIcon,
  UIPlayerIconEx,
  /** How many have helped. */
  fm_sliderbg: ProgressBar,
  slider_value: Label,
  btnTip: Button,
  // One of these
  btn_help: Button,
  btn_help_gray: Button,
}) {
  declare data: GDChatMessage;

  override dataChanged() {
    const { data, game, scope } = this;
    showPlayer(this, () => data.senderUserInfo, {
      name: this.lab_playername,
      icon: this.uiPlayerIcon,
      button: this.UIPlayerIconEx,
    });
    const { helpers, needCount } = data.boxUpgradeHelpRequestInfo!;
    scope.bind(this.slider_value, 'string', () => `${helpers.size}/${needCount}`);
    scope.bind(this.fm_sliderbg, 'progress', () => helpers.size / needCount);
    const canHelp = () => boxCallState(game, data) === 'open';
    scope.bind(this.btn_help.node, 'active', canHelp);
    scope.bind(this.btn_help_gray.node, 'active', () => !canHelp());
  }

  onBtnZhuliClick() {
    return helpWithBox(this.game, this.data);
  }

  onBtnTipClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildChatBoxTips', { data: this.data, near: this.btnTip.node });
  }
}
