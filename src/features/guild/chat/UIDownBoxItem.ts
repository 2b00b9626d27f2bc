import { ref } from '@vue/reactivity';
import { Button, Label, Node, ProgressBar } from '../../../engine';
import type { GDChatMessage } from '../../../generated/records';
import { countdown } from '../../../ui/helpers/countdown';
import { UIListItem } from '../../../ui/lists/UIListItem';
import { showPlayer } from '../../profile/showPlayer';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../../profile/UIPlayerIconEx';
import { boxCallState, helpWithBox } from './boxHelp';

/** A call for help with a box: the player's own can be renewed, others can be answered. */
export class UIDownBoxItem extends UIListItem.with({
  labPlayerName: Label,
  UIPlayerIcon,
  UIPlayerIconEx,
  slider: ProgressBar,
  labSlider: Label,
  btnTips: Button,

  // One of these. His own: he asks again, or has asked a moment ago.
  btnQiuZhu: Button,
  btnQiuZhuGray: Button,
  btnQiuZhuGrayCD: Label,
  // Another's: he can help, or has helped.
  btnHelp: Button,
  btnHelpGray: Button,
  objIsFull: Node,
}) {
  declare data: GDChatMessage;
  /** When he can ask again, in epoch ms. Agreed with the operator: at once when he opens the chat anew. */
  private readonly endAt = ref(0);

  override dataChanged() {
    const { data, game, scope } = this;
    const { timerManager } = game;
    showPlayer(this, () => data.senderUserInfo, {
      name: this.labPlayerName,
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
    });
    const { helpers, needCount } = data.boxUpgradeHelpRequestInfo!;
    scope.bind(this.labSlider, 'string', () => `${helpers.size}/${needCount}`);
    scope.bind(this.slider, 'progress', () => helpers.size / needCount);

    const state = () => boxCallState(game, data);
    const canAsk = () => timerManager.hasCome(this.endAt.value);
    countdown(game, scope, this.btnQiuZhuGrayCD, () => this.endAt.value);
    scope.bind(this.btnQiuZhu.node, 'active', () => state() === 'own' && canAsk());
    scope.bind(this.btnQiuZhuGray.node, 'active', () => state() === 'own' && !canAsk());
    scope.bind(this.btnHelp.node, 'active', () => state() === 'open');
    scope.bind(this.btnHelpGray.node, 'active', () => state() === 'helped');
    scope.bind(this.objIsFull, 'active', () => state() === 'full');
  }

  async onBtnQiuZhuClick() {
    const { guildManager, timerManager } = this.game;
    await guildManager.getMyGuildPlayer()!.requestSendBoxUpgradeHelpRequest();
    this.endAt.value = timerManager.timestamps.second + ASK_PAUSE;
  }

  onBtnHelpClick() {
    return helpWithBox(this.game, this.data);
  }

  onBtnTipsClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIGuildChatBoxTips', { data: this.data, near: this.btnTips.node });
  }
}

/** Until he can ask again, in ms. */
const ASK_PAUSE = 60_000;
