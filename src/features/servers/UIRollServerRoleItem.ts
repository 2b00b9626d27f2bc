import { StringUtil } from '../../app/StringUtil';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label, Sprite } from '../../engine';
import { EMServerTag } from '../../generated/records';
import { UIListItem } from '../../ui/lists/UIListItem';
import type { ServerListEntry } from './RollServerManager';

const TAGS = {
  [EMServerTag.Normal]: null,
  [EMServerTag.New]: { text: 'UIRollServer_new', image: 'ui_tag_green' },
  [EMServerTag.Hot]: { text: 'UIRollServer_hot', image: 'ui_tag_red' },
} as const;
/** Of a server under maintenance, whatever else it has. */
const CLOSED = { text: 'UIRollServer_closed', image: 'ui_tag_grey' } as const;

/** One server: its number and name, its tag, and the account's role there. */
export class UIRollServerRoleItem extends UIListItem.with({
  title: Label,
  flagBg: Sprite,
  flagLabel: Label,
  /** Marks a server on which the account has a role. */
  severMeFlag: Sprite,
  labLevel: Label,
  labLastLoginAt: Label,
  /** Stands in the role's place where there is none. */
  noneTip: Label,
}) {
  declare data: ServerListEntry;

  override dataChanged() {
    const { serverInfo } = this.data;
    this.title.string = `${serverInfo.serverId}  ${serverInfo.name}`;
    this.scope.follow(
      () => this.isClosed,
      () => this.showState(),
    );
    this.showRole();
  }

  /** The player is on this server now. */
  private get isCurrent() {
    const { rootModel, rollServerManager } = this.game;
    return rootModel.player !== null && this.data.serverInfo.serverId === rollServerManager.nowServerId;
  }

  private get isClosed() {
    return this.data.serverGroup?.maintaining ?? false;
  }

  private showState() {
    const card = this.getComponent(Sprite)!;
    if (this.isClosed) card.image = 'ui_card_off';
    else card.image = this.isCurrent ? 'ui_card_on' : 'ui_card';
    const look = this.isClosed ? CLOSED : TAGS[this.data.serverInfo.tag];
    this.flagBg.node.active = !!look;
    if (!look) return;
    this.flagBg.image = look.image;
    this.flagLabel.string = this.game.languageManager.getText(look.text);
  }

  private showRole() {
    const { serverPlayer } = this.data;
    for (const { node } of [this.severMeFlag, this.labLevel, this.labLastLoginAt]) node.active = !!serverPlayer;
    this.noneTip.node.active = !serverPlayer;
    if (!serverPlayer) return;
    const { playerManager, tesselManager } = this.game;
    this.labLevel.string = playerManager.getPlayerLevel(serverPlayer.level);
    this.labLastLoginAt.string = TimeUtil.getPassTimeDesc(
      this.game,
      tesselManager.serverTime - serverPlayer.lastLoginAt,
    );
  }

  /** Selects the server for the next login, and leads there. */
  async onBtnClick() {
    const { serverInfo, target, callbackEnd } = this.data;
    const { rootModel, guiTipsManager } = this.game;
    if (this.isClosed) {
      guiTipsManager.showTips('UIRollServer_maintaining');
      return;
    }
    if (this.isCurrent) {
      callbackEnd?.call(target);
      return;
    }
    if (rootModel.player && !(await this.isSure())) return;
    if (await rootModel.waitFor(rootModel.selectServer(serverInfo.serverId))) await rootModel.backToLogin();
  }

  /** He leaves a game that is under way. */
  private isSure() {
    const { serverInfo, serverPlayer } = this.data;
    const question = serverPlayer ? UIText.UIRollServer_leave : UIText.UIRollServer_begin;
    const strContent = StringUtil.stringFormat(question, serverInfo.name);
    return this.game.guiManager.showConfirm({ strContent, showTwoBtns: true });
  }
}
