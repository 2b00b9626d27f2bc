import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, loadRemotePicture, Node, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';

/** The leader publishes the code of the members' group, once a day. */
export class UIGuildWXGroup extends Panel.with({
  // One of these: a place to put today's code, that it is done, the code itself.
  canAdd: Button,
  nocanAdd: Node,
  code: Sprite,
  time: Label,
  btnLook: Button,
}) {
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { scope } = this;
    const { guildManager, timerManager } = game;
    const uploadedAt = () => guildManager.groupCode?.qrUpdateTime ?? 0;
    const isDone = () => timerManager.isToday(uploadedAt());
    scope.bind(this.canAdd.node, 'active', () => !isDone());
    scope.bind(this.nocanAdd, 'active', isDone);
    // By now it is another one.
    scope.watch(isDone, () => {
      this.code.node.active = false;
    });
    scope.bind(this.btnLook, 'interactable', () => !!guildManager.groupCode?.qrAddr);
    scope.bind(this.time, 'string', () =>
      uploadedAt()
        ? StringUtil.stringFormat(UIText.UIGuildWXGroup_time, StringUtil.formatDate(uploadedAt(), 'yy/MM/dd hh:mm:ss'))
        : '',
    );
  }

  async onCanAddClick() {
    const { guildManager, platform } = this.game;
    const picture = await platform.uploadFile({ count: 1 }).catch(() => '');
    if (picture && this.isValid) await guildManager.getMyGuildPlayer()!.requestUploadGuildQR(picture);
  }

  /** Shows the code, and with the next press again what it covers. */
  onBtnLookClick() {
    const { atlasManager, guildManager } = this.game;
    const { node } = this.code;
    node.active = !node.active;
    if (node.active)
      atlasManager.AttachImageRemote(guildManager.groupCode!.qrAddr, node, false, null, loadRemotePicture);
  }
}
