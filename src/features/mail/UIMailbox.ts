import { Button, Node, Skeleton } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { ask } from '../../ui/helpers/ask';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIList } from '../../ui/lists/UIList';
import { Panel } from '../../ui/Panel';

/** The player's letters, the newest first, sorted by an owl. */
export class UIMailbox extends Panel.with({
  btn_closed: Button,
  btn_delAll: Button,
  btn_getAllReward: Button,
  obj_panel: Node,
  UIItemsEx: UIList,
  obj_nullPanel: Node,
  owl: Skeleton,
}) {
  static override prefabUrl = 'prefabs/panels_new/UIMailbox';
  override depth = IPanelDepth.PanelOne;

  override onShow({ mailManager }: GameApplication) {
    // What has changed arrives by itself.
    ask(() => mailManager.getInfo()?.requestRefresh());
    this.scope.follow(
      () => mailManager.mails.sort((a, b) => b.createdAt - a.createdAt),
      (mails, before) => {
        this.obj_panel.active = mails.length > 0;
        this.obj_nullPanel.active = mails.length === 0;
        this.UIItemsEx.setDataInPlace(this.game, mails);
        if (before && mails.length > before.length) this.greetLetter();
      },
    );
  }

  /** The owl has brought a new one. */
  private async greetLetter() {
    this.game.soundManager.palySound('mail_owl');
    await this.owl.play('bring');
    if (this.isValid) this.owl.play('stand', true);
  }

  async onBtnGetRewardAllClick() {
    const { guiTipsManager, mailManager, showRewardManager } = this.game;
    if (mailManager.mails.every(({ attachmentGot }) => attachmentGot)) {
      guiTipsManager.showTips('tips_UIMailbox_getAlllSucc');
      return;
    }
    const { awards } = await mailManager.getInfo()!.requestReceiveAll();
    showRewardManager.showUIShowGetItems(awards, true);
  }

  async onBtnDelAllClick() {
    const { guiManager, guiTipsManager, languageManager, mailManager } = this.game;
    if (mailManager.mails.length === 0) return;
    const strContent = languageManager.getText('UIMailbox_text_toDellAll');
    if (!(await guiManager.showConfirm({ strContent, showTwoBtns: true, showBtnClsoed: true }))) return;
    await mailManager.getInfo()!.requestDeleteAll();
    guiTipsManager.showTips('delSucc');
  }
}
