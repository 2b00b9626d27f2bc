import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, tween } from '../../engine';
import type { GDAnchorPlayerData } from '../../generated/records';
import { UIListItem } from '../../ui/lists/UIListItem';
import { showPlayer } from '../profile/showPlayer';
import { UIPlayerIcon } from '../profile/UIPlayerIcon';
import { UIPlayerIconEx } from '../profile/UIPlayerIconEx';
import { EmUIPlayerInfoShowBtnProType, EmUIPlayerInfoShowScoreType } from '../profile/UIPlayerInfoData';
import { UIPlayerTitleAndGlory } from '../titles/UIPlayerTitleAndGlory';
import { EMAncherType } from './EMAncherType';

export interface PartySeat {
  /** Who looks at it. */
  type: EMAncherType;
  /** Null: the seat is free. */
  playerData: GDAnchorPlayerData | null;
}

/** Seconds in which a guest sits down. */
const SIT_TIME = 0.35;

/** A seat at a party, and the guest on it. */
export class UIActivityPlayerItem extends UIListItem.with({
  objNull: Node,
  objItem: Node,
  UIPlayerIcon,
  UIPlayerIconEx,
  labPlayerName: Label,
  labPlayerLv: Label,
  labServerName: Label,
  UIPlayerTitleAndGlory,
  objGuild: Node,
  labGuildName: Label,
  /** Lets the host remove him. */
  btnExit: Node,
}) {
  declare data: PartySeat;
  private wasFree = false;

  override dataChanged() {
    const { data, game, scope } = this;
    const { playerManager } = game;
    const { playerData, type } = data;
    this.objNull.active = !playerData;
    this.objItem.active = !!playerData;
    this.btnExit.active = !!playerData && type === EMAncherType.Ancher;
    if (playerData && this.wasFree) this.sitDown();
    this.wasFree = !playerData;
    if (!playerData) return;

    const info = () => this.userInfo;
    this.UIPlayerIcon.isCache = true;
    const parts = {
      icon: this.UIPlayerIcon,
      button: this.UIPlayerIconEx,
      name: this.labPlayerName,
      level: this.labPlayerLv,
      server: this.labServerName,
    };
    const { BtnProDetail } = EmUIPlayerInfoShowBtnProType;
    showPlayer(this, () => playerData.player, parts, BtnProDetail, EmUIPlayerInfoShowScoreType.PeakArenaScore);
    scope.bind(this.labGuildName, 'string', () => playerManager.getPlayerGuildName(info()));
    scope.bind(this.objGuild, 'active', () => playerManager.getPlayerGuildName(info()) !== '');
    scope.follow(info, (somebody) => this.UIPlayerTitleAndGlory.updateItem(game, somebody));
  }

  private get userInfo() {
    return this.game.tesselManager.getEntity(this.data.playerData?.player);
  }

  private sitDown() {
    this.game.soundManager.palySound('party_come');
    this.objItem.setScale(0.6);
    tween(this.objItem).to(SIT_TIME, { scale: 1 }, 'backOut').start();
  }

  async onExit() {
    const { data, game, userInfo } = this;
    const { activityAnchorManager, guiManager, playerManager, rootModel } = game;
    const { playerData } = data;
    if (!playerData || !userInfo) return;
    const strContent = StringUtil.stringFormat(UIText.UIAnchor_roomKick, playerManager.getPlayerName(userInfo));
    // He may leave by himself meanwhile, and another one take the seat.
    const about = () => activityAnchorManager.getGroupTeamList().includes(playerData);
    if (!(await guiManager.showConfirm({ strContent, showTwoBtns: true, about }))) return;
    await activityAnchorManager.requestKickUser(playerData.playerUid, rootModel.player!.uid);
  }
}
