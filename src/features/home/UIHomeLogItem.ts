import { ClientUtil } from '../../app/ClientUtil';
import { getHomeResourceTitle } from '../../app/configTexts';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node, Sprite } from '../../engine';
import { EMHomeLogType, type GDHomeLog, type GDUserInfo } from '../../generated/records';
import { UIListItem } from '../../ui/lists/UIListItem';
import { UIPlayerIconWitchKuang } from '../profile/UIPlayerIconWitchKuang';

const { Drop, Self, Enemy } = EMHomeLogType;

/** What each kind of entry looks like. */
const SIGNS = { [Drop]: 'home_log_new', [Self]: 'home_log_won', [Enemy]: 'home_log_lost' };

/** How wide the description is with the button for revenge beside it, and without. */
const BESIDE_BUTTON = 321;
const ALONE = 455;

/** An entry of the log: a load has turned up, was won, or was carried off; then its robber can be visited. */
export class UIHomeLogItem extends UIListItem.with({
  UIHomePlayerIcon: UIPlayerIconWitchKuang,
  sign: Sprite,
  itemIcon: Sprite,
  labName: Label,
  labDesc: Label,
  labTime: Label,
  btnGo: Button,
  /** The line before the button. */
  objXian: Node,
}) {
  declare data: GDHomeLog;

  override dataChanged() {
    const { data, game, scope } = this;
    const { staticConfig, tesselManager, timerManager } = game;
    const row = staticConfig.getHomeResourceConfigById(data.resourceTemplateId);
    const load = row ? StringUtil.stringFormat(UIText.HomeLog_load, getHomeResourceTitle(row)) : '';
    this.sign.image = SIGNS[data.type];
    this.itemIcon.image = row?.icon ?? '';
    const isRobbed = data.type === Enemy;
    this.btnGo.node.active = isRobbed;
    this.objXian.active = isRobbed;
    this.labDesc.node.width = isRobbed ? BESIDE_BUTTON : ALONE;
    // Agreed with the operator: it stands still while the log is open.
    this.labTime.string = ClientUtil.timeToText(Math.max(0, -timerManager.secondsLeft(data.createdAt)));
    scope.follow(
      () => tesselManager.getEntity(this.somebody),
      (user) => {
        this.UIHomePlayerIcon.node.active = user !== null;
        if (user) this.UIHomePlayerIcon.updateItem(game, user);
        this.describe(user, load);
      },
    );
  }

  /** Whom it is about. */
  private get somebody() {
    const { type, ownerUserInfo, enemyUserInfo } = this.data;
    if (type === Enemy) return enemyUserInfo;
    return type === Self ? ownerUserInfo : this.game.rootModel.player?.userInfo;
  }

  private describe(user: GDUserInfo | null, load: string) {
    const { type } = this.data;
    const player = this.game.playerManager.getPlayerName(user);
    this.labName.string = type === Self ? player + UIText.deHome : UIText.yoursHome;
    if (type === Drop) this.labDesc.string = StringUtil.stringFormat(UIText.HomeLog_text_chuxianle, load);
    else {
      const text = type === Self ? UIText.HomeLog_text_qiangle : UIText.HomeLog_text_beiqiang;
      this.labDesc.string = StringUtil.stringFormat(text, player, load);
    }
  }

  /** Takes the player to the robber's home, where he can get even. */
  onBtnGoClick() {
    const robber = this.game.tesselManager.getEntity(this.data.enemyUserInfo);
    if (robber) return this.game.homeManager.visit(robber.id, this);
  }
}
