import { Label, Node } from '../../engine';
import type { GDMail } from '../../generated/records';
import { send } from '../../ui/helpers/send';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { UIListItem } from '../../ui/lists/UIListItem';
import { isDone } from './mailState';

/** How many attachments a letter shows. */
const ICONS = 3;

/** A letter in the box: sealed until the player is done with it, then opened and lower. */
export class UIMailboxItem extends UIListItem.with({
  obj_common: Node,
  common_lab_title: Label,
  common_lab_sendTime: Label,
  common_lab_guoQiTime: Label,
  common_obj_reward: Node,
  common_reward_UIItems: UIItemsEx,
  /** There are more attachments than shown. */
  common_reward_point: Node,

  obj_getsucc: Node,
  getsuc_lab_title: Label,
  getsuc_lab_sendTime: Label,
  getsuc_lab_guoQiTime: Label,

  obj_red: Node,
}) {
  declare data: GDMail;

  override dataChanged() {
    const { data, scope } = this;
    const { mailManager } = this.game;
    this.setSendTime(mailManager.showSendTimeStr(data));
    scope.follow(
      () => mailManager.getText(data, 'title'),
      (text) => this.setTitle(text),
    );
    scope.follow(
      () => mailManager.showSendTimeStrOrGetSuccStr(data),
      (text) => this.setGuoQiTime(text),
    );
    scope.bind(this.obj_red, 'active', () => mailManager.isNew(data));
    scope.follow(
      () => isDone(data),
      (showSucc) => this.setLook(showSucc),
    );
  }

  private setLook(showSucc: boolean) {
    this.obj_common.active = !showSucc;
    this.obj_getsucc.active = showSucc;
    this.node.height = (showSucc ? this.obj_getsucc : this.obj_common).height;
    if (!showSucc) this.initRewardItems();
  }

  initRewardItems() {
    const rewards = this.game.mailManager.getRewardItems(this.data);
    this.common_obj_reward.active = rewards.length > 0;
    this.common_reward_point.active = rewards.length > ICONS;
    const shown = rewards.slice(0, ICONS).sort((a, b) => a.id - b.id);
    this.common_reward_UIItems.setDataNoDestoryItems(this.game, shown);
  }

  setTitle(text: string) {
    this.common_lab_title.string = text;
    this.getsuc_lab_title.string = text;
  }

  setSendTime(text: string) {
    this.common_lab_sendTime.string = text;
    this.getsuc_lab_sendTime.string = text;
  }

  setGuoQiTime(text: string) {
    this.common_lab_guoQiTime.string = text;
    this.getsuc_lab_guoQiTime.string = text;
  }

  onBtnClick() {
    const { data, game } = this;
    // The letter doesn't wait for it.
    if (!data.read) send(() => data.requestRead());
    game.guiManager.pushPanel('UIMailboxSecond', data);
  }
}
