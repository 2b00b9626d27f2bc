import { Button, Label, Node, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDMail } from '../../generated/records';
import { claim } from '../../items/rewards/claim';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { hasGift, isDone } from './mailState';

/** As many attachments as have room side by side; more can be moved. */
const ROOM = 4;

/** An open letter. It closes when it leaves the player's box. */
export class UIMailboxSecond extends Panel.with({
  btn_closed: Button,
  /** What unfolds. */
  paper: Node,

  obj_rewardPanel: Node,
  reward_lab_title: Label,
  reward_lab_content: Label,
  reward_lab_sendTime: Label,
  reward_centerUIItems: UIItemsEx,
  reward_scrollviewUIItems: UIItemsEx,
  /** The player has the attachments. */
  reward_stamp: Node,

  obj_noReward_panel: Node,
  noReward_lab_title: Label,
  noReward_lab_content: Label,
  noReward_lab_sendTime: Label,

  btn_getReward: Button,
  btn_confrim: Button,
  btn_delete: Button,
}) {
  static override prefabUrl = 'prefabs/panels_new/UIMailboxSecond';
  override closesOutside = true;
  data!: GDMail;

  override onShow({ mailManager }: GameApplication, data: GDMail) {
    this.data = data;
    this.write();
    this.showAttachments();
    this.unfold();
    this.scope.bind(this.btn_getReward.node, 'active', () => hasGift(data));
    this.scope.bind(this.btn_confrim.node, 'active', () => !hasGift(data));
    this.scope.bind(this.btn_delete.node, 'active', () => isDone(data));
    this.scope.bind(this.reward_stamp, 'active', () => data.attachmentGot);
    this.closeOnChange(() => mailManager.mails.includes(data), true);
  }

  private write() {
    const { data, scope } = this;
    const { mailManager } = this.game;
    const sent = mailManager.showSendTimeStr(data);
    this.reward_lab_sendTime.string = sent;
    this.noReward_lab_sendTime.string = sent;
    for (const label of [this.reward_lab_title, this.noReward_lab_title]) {
      scope.bind(label, 'string', () => mailManager.getText(data, 'title'));
    }
    for (const label of [this.reward_lab_content, this.noReward_lab_content]) {
      scope.bind(label, 'string', () => mailManager.getText(data, 'content'));
    }
  }

  private showAttachments() {
    const rewards = this.game.mailManager.getRewardItems(this.data);
    this.obj_rewardPanel.active = rewards.length > 0;
    this.obj_noReward_panel.active = rewards.length === 0;
    const isMany = rewards.length > ROOM;
    this.reward_centerUIItems.node.active = !isMany;
    this.reward_scrollviewUIItems.node.active = isMany;
    (isMany ? this.reward_scrollviewUIItems : this.reward_centerUIItems).setData(this.game, rewards);
  }

  private unfold() {
    this.paper.scaleY = 0.3;
    tween(this.paper).to(0.3, { scaleY: 1 }, 'backOut').start();
  }

  async onBtnGetRewardClick() {
    if (!(await claim(this.game, () => this.data.requestReceiveAttachments())) || !this.isValid) return;
    this.game.soundManager.palySound('mail_stamp');
    this.reward_stamp.setScale(2, 2);
    tween(this.reward_stamp).to(0.2, { scale: 1 }, 'quadIn').start();
  }

  onBtnDeleteClick() {
    return this.data.requestDelete();
  }
}
