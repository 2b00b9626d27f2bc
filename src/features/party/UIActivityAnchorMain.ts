import { Debuger } from '../../app/Debuger';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, Sprite, tween } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { send } from '../../ui/helpers/send';
import { UIList } from '../../ui/lists/UIList';
import { Panel } from '../../ui/Panel';
import { ContentSwitch } from '../../ui/widgets/ContentSwitch';
import { type ActivityAnchorManager, ActivityAnchorManagerEvent as Event } from './ActivityAnchorManager';
import { EMAncherType } from './EMAncherType';
import type { PartySeat } from './UIActivityPlayerItem';

const HIDDEN = '****';
/** How high the floor is. */
const FLOOR = { host: 634, guest: 808 };
/** Below so many seats the guests' floor has room for a word. */
const FEW_SEATS = 8;
/** Seconds in which a number of the countdown comes to rest. */
const COUNT_TIME = 0.4;

/** A party before its game: its host on the stage, and the guests who come and sit down. */
export class UIActivityAnchorMain extends Panel.with({
  labRoomName: Label,
  labRoomNum: Label,
  /** Lets the host show the number, which is hidden from those who look over his shoulder. */
  btnShow: Node,
  btnTurnIcon: ContentSwitch,
  labPeopleCount: Label,
  /** The seconds until the game starts, large on the stage. */
  labCountdown: Label,
  labGameType: Label,
  gameTypeIcon: Sprite,
  labLvlimit: Label,
  /** The floor with the seats. */
  anchorObj: Node,
  UIListView: UIList<PartySeat>,

  // What the host does, and what the others wait for.
  anchorNode: Node,
  labStartCount: Label,
  objWaiting: Node,
  obj_exitType: ContentSwitch,
}) {
  private data!: { type: EMAncherType; roomId: number };
  private isShow = false;

  override onShow(game: GameApplication, data: { type: EMAncherType; roomId: number }) {
    const { activityAnchorManager, rootModel } = game;
    const { scope } = this;
    this.data = data;
    this.refreshRoomInfo();
    this.showHosting();
    this.refreshList();
    this.countDown();
    activityAnchorManager.expectResult();

    scope.follow(
      () => activityAnchorManager.place === 'game',
      (hasStarted) => hasStarted && this.gameStart(),
    );
    scope.listen(activityAnchorManager, Event.kickUser, (event) =>
      this.onOut(activityAnchorManager.removal(event.roomId, event.lastKickedAt, event.anchorName)),
    );
    scope.listen(activityAnchorManager, Event.disbandRoom, ({ lastDisbandedAt, roomId }) =>
      this.onOut(activityAnchorManager.closing(roomId, lastDisbandedAt)),
    );
    scope.listen(activityAnchorManager, Event.statusChange, () => this.onBtnClosedClick());
    // It may have ended while this was loading, or the connection was lost.
    const checkIn = () => {
      if (activityAnchorManager.roomId !== data.roomId) this.onOut(activityAnchorManager.news);
    };
    scope.listen(rootModel, 'reconnect', checkIn);
    checkIn();
  }

  private get isHost() {
    return this.data.type === EMAncherType.Ancher;
  }

  // ---- The room

  private refreshRoomInfo() {
    const { activityAnchorManager, atlasManager, staticConfig } = this.game;
    const room = activityAnchorManager.roomGroup;
    if (room?.roomId !== this.data.roomId) Debuger.LogContent('get room info error');
    if (!room) return;
    this.labRoomName.string = StringUtil.subName(room.roomName) + UIText.UIAnchor_roomIdTitletips;
    this.labLvlimit.string = StringUtil.stringFormat(UIText.UIAnchor_roomLvlimit, room.playerLevelLimit);
    this.showNumber(!this.isHost);
    const mode = staticConfig.getAnchorModeConfigById(room.mode);
    if (!mode) return;
    this.labGameType.string = StringUtil.stringFormat(UIText.UIAnchor_roomMode, mode.name);
    atlasManager.AttachImage(this.gameTypeIcon, mode.icon);
  }

  private showNumber(isShown: boolean) {
    this.isShow = isShown;
    this.labRoomNum.string = isShown ? String(this.data.roomId) : HIDDEN;
    this.btnTurnIcon.setName(isShown ? 'on' : 'off');
  }

  onBtnShowRoomIdClick() {
    this.showNumber(!this.isShow);
  }

  private showHosting() {
    const { activityAnchorManager } = this.game;
    const { isHost } = this;
    this.btnShow.active = isHost;
    this.anchorNode.active = isHost;
    this.anchorObj.height = isHost ? FLOOR.host : FLOOR.guest;
    this.obj_exitType.setName(isHost ? 'btn_disband' : 'btn_exit');
    this.scope.bind(this.labStartCount, 'string', () =>
      StringUtil.stringFormat(UIText.UIAnchor_roomSurplusTimes, activityAnchorManager.gamesLeft),
    );
  }

  private refreshList() {
    const { game } = this;
    const { activityAnchorManager, staticConfig } = game;
    const seats = staticConfig.AnchorBaseConfig.anchorRoomSeatingCapacity;
    this.objWaiting.active = !this.isHost && seats <= FEW_SEATS;
    this.scope.follow(
      () => activityAnchorManager.getGroupTeamList(),
      (guests) => {
        this.labPeopleCount.string = StringUtil.stringFormat(UIText.UIAnchor_roomCount, `${guests.length}/${seats}`);
        const { type } = this.data;
        const rows = Array.from({ length: seats }, (_, seat) => ({ type, playerData: guests[seat] ?? null }));
        this.UIListView.setData(game, rows);
      },
    );
  }

  // ---- What becomes of it

  /** The same seconds for everybody who is there. */
  private countDown() {
    const { activityAnchorManager, soundManager, timerManager } = this.game;
    const { node } = this.labCountdown;
    this.scope.follow(
      () => Math.max(0, timerManager.secondsLeft(activityAnchorManager.roomGroup?.gameStartTime ?? 0)),
      (seconds) => {
        node.active = seconds > 0;
        if (seconds === 0) return;
        this.labCountdown.string = String(seconds);
        soundManager.palySound('party_count');
        node.setScale(2);
        tween(node).to(COUNT_TIME, { scale: 1 }, 'backOut').start();
      },
    );
  }

  private async gameStart() {
    this.scope.dispose();
    this.game.soundManager.palySound('party_start');
    await this.game.activityAnchorManager.openPlace();
    if (this.isValid) this.onBtnClosedClick();
  }

  /** He reads why; who has left by himself knows it. */
  private async onOut(news: ActivityAnchorManager['news']) {
    this.scope.dispose();
    if (news) await this.game.activityAnchorManager.tell(news);
    if (this.isValid) this.onBtnClosedClick();
  }

  // ---- Buttons

  onBtnHelpClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelpSpecial', '派对');
  }

  /** The panel follows `place`. Until then the button rests: a game is started once. */
  async onBtnStartClick() {
    await this.game.activityAnchorManager.requestStartGame();
    await this.closed.promise;
  }

  async onBtnExitClick() {
    const { activityAnchorManager, guiManager, rootModel } = this.game;
    const { uid } = rootModel.player!;
    const strContent = this.isHost ? UIText.UIAnchor_roomDisband : UIText.UIAnchor_roomExit;
    if (!(await guiManager.showConfirm({ strContent, showTwoBtns: true })) || !this.isValid) return;
    const answer = await send(() =>
      this.isHost ? activityAnchorManager.requestDisbandRoom(uid) : activityAnchorManager.requestLeaveRoom(uid),
    );
    // He may be out though the answer got lost.
    const isOut = answer || activityAnchorManager.roomId !== this.data.roomId;
    if (isOut && this.isValid) this.onBtnClosedClick();
  }
}
