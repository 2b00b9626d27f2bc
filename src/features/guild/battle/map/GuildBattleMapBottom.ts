import { levelText } from '../../../../app/amounts';
import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Button, Label, Node, Scope, Sprite } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { type EMGuildBattleCampType as Camp, EMGuildBattleSlotType as Type } from '../../../../generated/records';
import { UITools } from '../../../../ui/UITools';
import { ContentSwitch } from '../../../../ui/widgets/ContentSwitch';
import { UIPlayerIcon } from '../../../profile/UIPlayerIcon';
import { GBMapBottomPbState as Work } from '../GBMapBottomPbState';
import { GBMapGroundState as State } from '../GBMapGroundState';
import { ALARM, GROUNDS } from '../grounds';
import { lookAtFighter } from '../lookAtFighter';
import { campIcon } from './campLook';
import { GroundActions } from './GroundActions';
import { GuildBattleMapBottomPb } from './GuildBattleMapBottomPb';

/** Of the bar, with another player's row and without it. */
const HEIGHTS = [220, 152];

/** Outlines of the state's words. Red ones would be lost on the dark bar. */
const [LIGHT, DARK] = ['#FFEAEA', '#4a2a14'];

/** Describes the selected ground, and offers the one thing to do there. */
export class GuildBattleMapBottom extends GroundActions.with({
  // Another player who is there
  playerNode: Node,
  playerCamp: Sprite,
  labGuildName: Label,
  labPlayerName: Label,
  playerAvatar: UIPlayerIcon,
  playerPbNode: Node,
  playerPb: GuildBattleMapBottomPb,
  btnLookPlayer: Button,
  // The ground
  bgContent: ContentSwitch,
  labEmptyName: Label,
  labEmptyDesc: Label,
  imgGroundCamp: Sprite,
  imgGroundIcon: Sprite,
  imgGroundNameBg: Sprite,
  labGroundName: Label,
  labGroundDesc: Label,
  labGroundLv: Label,
  labStatus: Label,
  groundPbNode: Node,
  groundPb: GuildBattleMapBottomPb,
  btnHelp: Button,
  btnSendPos: Button,
  // What to do there
  btnContent: ContentSwitch,
  labNoBtnText: Label,
  btnOpera: Button,
  imgBtn: Sprite,
  labBtnText: Label,
  redPoint: Node,
  energyNode: Node,
  labEnergy: Label,
  // Who would like to have his stronghold
  applyListNode: Node,
  btnApplyList: Button,
  applyRedPoint: Node,
}) {
  readonly scope = new Scope(this);

  onShow(game: GameApplication) {
    this.game = game;
    UITools.AddButtonEvent(this.btnHelp, this.onBtnHelpClick, this, true, game);
    UITools.AddButtonEvent(this.btnSendPos, this.onBtnSendPosClick, this, true, game);
    UITools.AddButtonEvent(this.btnApplyList, this.onBtnApplyListClick, this, true, game);
    UITools.AddButtonEvent(this.btnOpera, this.onBtnOperaClick, this, true, game);
    UITools.AddButtonEvent(this.btnLookPlayer, this.onBtnLookPlayer, this, true, game);
    this.refreshGroundInfo();
    this.refreshPlayerInfo();
    this.refreshProgressInfo();
    this.refreshBtnShow();
  }

  onHide() {
    this.scope.dispose();
    this.playerPb.dispose();
    this.groundPb.dispose();
  }

  // ---- The ground

  private refreshGroundInfo() {
    const { map, scope } = this;
    scope.follow(
      () => {
        const slot = map.getGroundInfo(this.curGroundId);
        return [
          this.curGroundId,
          map.getIsDenseFog(this.curGroundId, map.selfGuildId),
          map.isResEmpty(this.curGroundId),
          slot?.slotLevel,
          map.getGroundOwnCamp(this.curGroundId),
          slot?.isBroken,
        ] as const;
      },
      ([groundId, isFog, isEmpty, level, camp]) => {
        const res = this.resConf;
        if (!res) return;
        if (isFog) this.showFog();
        else if (isEmpty || res.type === Type.Empty) this.showEmpty();
        else this.showGround(groundId, level || 1, camp);
      },
    );
    scope.follow(
      () => this.stateConf,
      ([text, colour]) => {
        this.labStatus.string = text;
        if (!text) return;
        this.labStatus.color = colour;
        this.labStatus.outlineColor = colour === ALARM ? LIGHT : DARK;
      },
    );
  }

  private showFog() {
    this.bgContent.setName('normal');
    this.imgGroundIcon.image = 'gvg_map_icon_fog';
    this.imgGroundNameBg.image = 'gvg_fog_name_bg';
    this.labGroundName.string = UIText.UIGuildBattleMap_mw;
    this.labGroundDesc.string = UIText.UIGuildBattleMap_mw_desc;
    this.labGroundLv.string = '';
    this.imgGroundCamp.node.active = this.btnHelp.node.active = this.btnSendPos.node.active = false;
  }

  private showEmpty() {
    this.bgContent.setName('empty');
    this.labEmptyName.string = UIText.UIGuildBattleMap_hd;
    this.labEmptyDesc.string = UIText.UIGuildBattleMap_hd_desc;
    this.btnHelp.node.active = this.btnSendPos.node.active = false;
  }

  private showGround(groundId: number, level: number, camp: Camp) {
    const res = this.resConf!;
    this.bgContent.setName('normal');
    this.imgGroundIcon.image = res.icon;
    this.imgGroundNameBg.image = 'gvg_resource_name_bg';
    this.labGroundName.string = this.map.getGroundName(groundId);
    this.labGroundDesc.string = res.descO;
    this.labGroundLv.string = levelText(level);
    const icon = campIcon(this.game, camp);
    this.imgGroundCamp.node.active = icon !== '';
    this.imgGroundCamp.image = icon;
    this.btnHelp.node.active = !this.map.typeIsBuilding(res.type);
    this.btnSendPos.node.active = true;
  }

  /** What goes on there, and its colour. */
  private get stateConf(): [text: string, colour: string] {
    const { curGroundId, map, resConf } = this;
    const slot = map.getGroundInfo(curGroundId);
    const { status } = GROUNDS[map.getStateUnderProtection(curGroundId)];
    if (!resConf || !slot || !status) return ['', ''];
    const [text, colour] = status;
    const left = map.typeIsRes(resConf.type) ? `: ${slot.curStore}/${slot.maxStore}` : '';
    return [UIText[text] + left, colour];
  }

  // ---- Who is there

  /** Whose row the bar shows; null: nobody's but his own. */
  private get otherPlayerInfo() {
    const { curGroundId, groundState, map } = this;
    const { tesselManager } = this.game;
    if ([State.fogNormal, State.fogFar, State.fogUnlockingBySelf].includes(groundState)) return null;
    if (groundState === State.fogUnlockingByOther) {
      const playerId = map.getGroundUnlockData(curGroundId, map.selfGuildId)?.playerId ?? '';
      const mate = tesselManager.getEntity(map.getGuildMemberData(map.selfGuildId, playerId)?.userInfo);
      return mate && { user: mate, guildId: map.selfGuildId, guildName: map.getGuildName(map.selfGuildId) };
    }
    const user = map.getGroundPlayerInfo(curGroundId);
    if (!user || map.isSelf(user)) return null;
    const guild = tesselManager.getEntity(user.guildInfo);
    return { user, guildId: guild?.id ?? '', guildName: guild?.name ?? '' };
  }

  private refreshPlayerInfo() {
    this.scope.follow(
      () => {
        const other = this.otherPlayerInfo;
        return (
          other && [
            other.user.id,
            other.guildName,
            this.map.getGuildCamp(other.guildId),
            other.user.name,
            other.user.avatar,
          ]
        );
      },
      (other) => {
        this.node.height = HEIGHTS[other ? 0 : 1];
        this.playerNode.active = !!other;
        if (!other) return;
        const [, guildName, camp, name, avatar] = other as [string, string, Camp, string, string];
        this.labGuildName.string = guildName;
        this.playerCamp.image = campIcon(this.game, camp);
        this.labPlayerName.string = StringUtil.subName(name);
        this.playerAvatar.setIcon(this.game, avatar);
      },
    );
  }

  private refreshProgressInfo() {
    const { map, scope } = this;
    const progress = () => map.getProgressShowData(this.curGroundId, map.selfGuildId);
    const barIn = (hasPlayer: boolean) => (hasPlayer ? this.playerPb : this.groundPb);
    scope.follow(
      () => {
        const { camp, state, totalTime } = progress();
        return [!!this.otherPlayerInfo, camp, totalTime, state] as const;
      },
      ([hasPlayer, camp, totalTime, state]) => {
        this.playerPbNode.active = state !== Work.none && hasPlayer;
        this.groundPbNode.active = state !== Work.none && !hasPlayer;
        if (state !== Work.none) barIn(hasPlayer).setData(this.game, { camp, totalTime, state, lastTime: 0 });
      },
    );
    scope.follow(
      () => {
        const { camp, lastTime, state, totalTime } = progress();
        return [!!this.otherPlayerInfo, state, lastTime, camp, totalTime] as const;
      },
      ([hasPlayer, state, lastTime]) => {
        if (state !== Work.none) barIn(hasPlayer).lastTime = lastTime;
      },
    );
  }

  // ---- What to do there

  private get canOperaCurGround() {
    if (this.groundState === State.buildNormal) return true;
    return !this.map.isHurt && this.map.selfMember !== null;
  }

  private refreshBtnShow() {
    const { map, scope } = this;
    scope.follow(
      () => (this.canOperaCurGround ? this.costEneygy : 0),
      (cost) => {
        this.energyNode.active = cost > 0;
        this.labEnergy.string = String(cost);
      },
    );
    scope.follow(
      () => (this.canOperaCurGround ? GROUNDS[this.groundState] : null),
      (ground) => {
        const { action, hindrance } = ground ?? {};
        this.btnContent.setName(action ? 'btn' : hindrance ? 'lab' : '');
        if (action) {
          this.imgBtn.image = action.img;
          this.labBtnText.string = UIText[action.text];
        } else if (hindrance) this.labNoBtnText.string = UIText[hindrance];
      },
    );
    scope.bind(this.applyListNode, 'active', () => this.groundState === State.strongholdOwnSelf);
    scope.bind(this.applyRedPoint, 'active', () => !!map.getMyTakePointApplyMap()?.size);
    scope.bind(
      this.redPoint,
      'active',
      () => this.groundState === State.buildNormal && map.getCanUpgardeArchIds().includes(this.curGroundId),
    );
  }

  // ---- The small buttons

  onBtnHelpClick() {
    const type = this.resConf?.type ?? 0;
    const hasDetails = this.map.typeIsBuilding(type) || this.map.typeIsRes(type) || type === Type.Stronghold;
    if (this.isOn() && hasDetails) this.map.openResOrArchDetails(this.curGroundId);
  }

  /** Tells the guild of the ground that was selected when he pressed. */
  async onBtnSendPosClick() {
    const { curGroundId, game, map } = this;
    const pause = game.staticConfig.GuildBattleBaseConfig.guildBattleSendPosInterval * 1000;
    if (!this.isOn() || this.isTooSoon(map.selfMember?.SendSlotMsgLastTime, pause)) return;
    const agrees = await game.guiManager.showConfirmWithTitle({
      textTitle: UIText.UIGuildBattleTips_title,
      richTextDesc: UIText.UIGuildBattle_tips_send_pos,
      useDefalutStyleDesc: true,
      hideCloseBtn: true,
    });
    if (!agrees || !this.isValid) return;
    await map.reqSendPos(curGroundId);
  }

  onBtnApplyListClick() {
    if (this.isOn()) return this.game.guiManager.pushPanelFrom(this, 'UIGuildBattleTakePoint');
  }

  async onBtnLookPlayer() {
    const other = this.otherPlayerInfo;
    if (other && this.isOn()) await lookAtFighter(this, other.user.id, other.guildId);
  }
}
