import { Debuger } from '../../app/Debuger';
import { ofPlayer } from '../../app/PlayerScope';
import { remembered } from '../../app/remembered';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { TypedEmitter } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import {
  type EvtAnchorDisbandRoomNotify as Closed,
  EMAnchorMode,
  type GDAnchorPlayerData,
  type GDAnchorRoom,
  type GDAnchorSelf,
  type EvtAnchorKickUserNotify as Removed,
  type EvtAnchorGameStartNotify as Started,
} from '../../generated/records';
import type { Address } from '../../net/addresses';
import { read } from '../../ui/helpers/send';
import { PopListItemData } from '../../ui/lists/PopListItemData';
import { TradeBaseType } from '../trade/TradeBaseType';
import { ActAnchorTradeData } from './ActAnchorTradeData';
import { EMAncherType } from './EMAncherType';

/** The time of a room's game. */
export enum AnchorState {
  none,
  competition,
  /** Also before a start is planned. */
  end,
}

export enum ActivityAnchorManagerEvent {
  gameStart = 'gameStart',
  disbandRoom = 'disbandRoom',
  /** The player was removed from his room. */
  kickUser = 'kickUser',
  /** He has become a host, or is none any more. */
  statusChange = 'statusChange',
}
const Event = ActivityAnchorManagerEvent;

/** What listeners get; each event carries its own name too. */
interface AnchorEvents {
  [Event.gameStart]: [event: { eventName: string } & Pick<Started, 'roomId' | 'anchorUid' | 'startTime'>];
  [Event.disbandRoom]: [event: { eventName: string } & Pick<Closed, 'roomId' | 'anchorUid' | 'lastDisbandedAt'>];
  [Event.kickUser]: [
    event: { eventName: string; kickPlayerUid: number } & Pick<
      Removed,
      'roomId' | 'anchorUid' | 'anchorName' | 'lastKickedAt'
    >,
  ];
  [Event.statusChange]: [event: { eventName: string }];
}

/** A guest's party has ended for him. */
interface News {
  text: string;
  roomId: number;
  at: number;
  /** Where it is remembered that he knows. */
  seen: { value: string };
}

/** Reads the parties: the player's room, who is there, and the time of its game. Asks for what hosts and guests do. */
export class ActivityAnchorManager extends TypedEmitter<AnchorEvents> {
  /** Address of the player's room, or of his last one. */
  readonly roomInfoStr = ofPlayer(() => '');
  /** He was removed, or his room was closed, and he hasn't looked yet. */
  readonly isShowRed = ofPlayer(() => false);
  /** The game that a host has chosen for his next room; 0: none. */
  readonly gameType = ofPlayer(() => 0);
  private readonly trade: ActAnchorTradeData;

  /** The game whose result he has seen: its room's number and its end, added up. */
  private readonly seenResult = remembered('UIAnchor_RoomID', '0');
  // When that happened of which he has read last.
  private readonly seenKick = remembered('UIAnchor_KickRoomID', '0');
  private readonly seenDisband = remembered('UIAnchor_DisandRoomID', '0');

  constructor(private readonly game: GameApplication) {
    super();
    this.trade = new ActAnchorTradeData(game);
  }

  /** From now on it knows where the player's room is, and tells what becomes of it. */
  init() {
    const { playerScope, rootModel } = this.game;
    const refresh = () => this.reqGetAnchorRoom();
    playerScope.follow(() => [this.roomId, this.gameTimeState], refresh);
    playerScope.listen(rootModel, 'reconnect', refresh);
    playerScope.watch(
      () => this.gameTimeState,
      (state) => Debuger.LogContent('[ActivityAnchorManager]init: ', state),
    );
    playerScope.follow(
      () => this.getAnchorGameSelfData,
      (self) => self && this.bindNotify(self),
    );
  }

  private bindNotify(self: GDAnchorSelf) {
    const { playerScope } = this.game;
    playerScope.listen(self, 'AnchorGameStartNotify', (told) => {
      Debuger.LogContent(Event.gameStart, told);
      const { anchorUid, roomId, startTime } = told;
      this.emit(Event.gameStart, { eventName: Event.gameStart, roomId, anchorUid, startTime });
    });
    playerScope.listen(self, 'AnchorDisbandRoomNotify', (told) => {
      Debuger.LogContent(Event.disbandRoom, told);
      const { anchorUid, lastDisbandedAt, roomId } = told;
      this.emit(Event.disbandRoom, { eventName: Event.disbandRoom, roomId, anchorUid, lastDisbandedAt });
      this.isShowRed.value = !self.isAnchor;
    });
    playerScope.listen(self, 'AnchorKickUserNotify', (told) => {
      Debuger.LogContent(Event.kickUser, told);
      const { anchorName, anchorUid, kickedPlayerUid: kickPlayerUid, lastKickedAt, roomId } = told;
      const event = { eventName: Event.kickUser, roomId, anchorUid, kickPlayerUid, anchorName, lastKickedAt };
      this.emit(Event.kickUser, event);
      this.isShowRed.value = !self.isAnchor;
    });
    playerScope.listen(self, 'AnchorIdentityChange', () =>
      this.emit(Event.statusChange, { eventName: Event.statusChange }),
    );
  }

  // ---- The player's party

  get getAnchorGameSelfData(): GDAnchorSelf | null {
    return this.game.tesselManager.getEntity(this.game.rootModel.player?.anchorSelf);
  }

  /** 0: he is in none. After a game it stays until the next one. */
  get roomId() {
    return this.getAnchorGameSelfData?.currentRoomId ?? 0;
  }

  get roomGroup() {
    return this.game.tesselManager.getEntity(this.roomInfoStr.value as Address<GDAnchorRoom>);
  }

  get gameTimeState(): AnchorState {
    const { roomGroup: room } = this;
    const { timerManager } = this.game;
    if (!room || !timerManager.hasCome(room.gameStartTime)) return AnchorState.none;
    return timerManager.hasCome(room.gameEndTime) ? AnchorState.end : AnchorState.competition;
  }

  /** Where his party needs him: in its room, at its game, or nowhere. */
  get place(): 'room' | 'game' | null {
    const { getAnchorGameSelfData: self, roomGroup: room } = this;
    const { rootModel, timerManager } = this.game;
    if (!self?.currentRoomId || room?.roomId !== self.currentRoomId || room.isRemove) return null;
    if (!self.isAnchor && !room.members.has(rootModel.player!.id)) return null;
    if (room.gameStartTime === 0 || !timerManager.hasCome(room.gameStartTime)) return 'room';
    return room.mode === EMAnchorMode.Trade && !timerManager.hasCome(self.endTime) ? 'game' : null;
  }

  /** Leads him there, or to the door of all parties. */
  openPlace() {
    const { guiManager } = this.game;
    const type = this.getAnchorGameSelfData?.isAnchor ? EMAncherType.Ancher : EMAncherType.Players;
    switch (this.place) {
      case 'game':
        return guiManager.pushPanel('UITradeGame', { isPlayEffect: false, type: TradeBaseType.anchorTrade });
      case 'room':
        return guiManager.pushPanel('UIActivityAnchorMain', { type, roomId: this.roomId });
      default:
        return guiManager.pushPanel('UIActivityAnchorEnter', type);
    }
  }

  /** The guests in their seats: who has come first sits first. */
  getGroupTeamList(): GDAnchorPlayerData[] {
    return this.game.tesselManager
      .getEntities(this.roomGroup?.members.values())
      .sort((a, b) => a.enterRoomTime - b.enterRoomTime || a.playerUid - b.playerUid);
  }

  makeAnchorTradeMapData() {
    return this.trade;
  }

  // ---- The games to choose from

  getProPopBtnName(proId: number): string {
    return this.game.staticConfig.getAnchorModeConfigById(proId)?.name ?? UIText.UIAnchor_selectMode;
  }

  getGameList(): PopListItemData[] {
    return this.game.staticConfig.AnchorModeConfigList.map(({ id, name }) => new PopListItemData(id, name));
  }

  /** That a host can still hold today. */
  get gamesLeft() {
    const { anchorDailyNumberOfGames } = this.game.staticConfig.AnchorBaseConfig;
    return Math.max(0, anchorDailyNumberOfGames - (this.getAnchorGameSelfData?.useNumberOfGames ?? 0));
  }

  // ---- What he hasn't seen yet

  /** The last game is over, and the player has a place in it, or was its host. */
  get hasResult() {
    const { getAnchorGameSelfData: self } = this;
    if (!self?.currentRoomId || self.endTime === 0 || !this.game.timerManager.hasCome(self.endTime)) return false;
    return (
      this.seenResult.value !== mark(self.currentRoomId, self.endTime) &&
      (self.isAnchor || this.trade.getBestRank() > 0)
    );
  }

  rememberResult() {
    const { currentRoomId, endTime } = this.getAnchorGameSelfData!;
    this.seenResult.value = mark(currentRoomId, endTime);
  }

  /** The next game's result will be shown. */
  expectResult() {
    this.seenResult.value = '0';
  }

  /** What a guest hasn't read yet of the end of his parties, the latest first. */
  get news(): News | null {
    const { getAnchorGameSelfData: self } = this;
    if (!self || self.isAnchor) return null;
    const { lastDisbandedAt, lastKickedAt, lastRoomId } = self;
    const news = [this.removal(lastRoomId, lastKickedAt), this.closing(lastRoomId, lastDisbandedAt)];
    return news.filter(isNew).sort((a, b) => b.at - a.at)[0] ?? null;
  }

  /** `hostName`: who has removed him, where that is known. */
  removal(roomId: number, at: number, hostName = ''): News {
    const text = hostName
      ? StringUtil.stringFormat(UIText.UIAnchor_kickPlayer, hostName)
      : UIText.UIAnchor_kickPlayerError;
    return { text, roomId, at, seen: this.seenKick };
  }

  closing(roomId: number, at: number): News {
    return { text: UIText.UIAnchor_disbandRoom, roomId, at, seen: this.seenDisband };
  }

  /** Until he has confirmed it, he will be told again. */
  async tell({ at, seen, text }: News) {
    if (!(await this.game.guiManager.showConfirm({ strContent: text }))) return;
    seen.value = String(at);
    this.isShowRed.value = false;
  }

  /** His party waits for him, or there is news of it. */
  isShowRedPoint(): boolean {
    const { getAnchorGameSelfData: self } = this;
    if (!self) return false;
    const isWaiting = self.currentRoomId > 0 ? this.isGoingOn(self) : this.news !== null;
    return isWaiting || this.isShowRed.value || this.hasResult;
  }

  private isGoingOn({ endTime, startTime }: GDAnchorSelf) {
    const { timerManager } = this.game;
    if (startTime > 0) return !timerManager.hasCome(endTime);
    const gameEndTime = this.roomGroup?.gameEndTime ?? 0;
    return gameEndTime === 0 || !timerManager.hasCome(gameEndTime);
  }

  // ---- Requests; without one of the numbers that they need they give null, and nothing is sent

  /** Asks where the player's room is. False: nobody knows. */
  async reqGetAnchorRoom(): Promise<boolean> {
    const { getAnchorGameSelfData: self, roomId } = this;
    if (!self || roomId === 0) return true;
    const answer = await read(() => self.requestRoomInfo(roomId));
    if (self !== this.getAnchorGameSelfData) return false;
    this.roomInfoStr.value = answer?.roomInfo ?? '';
    return answer !== null;
  }

  requestCreateRoom(mode: number, anchorUid: number, levelLimit: number, roomUid: number) {
    return this.request([mode, anchorUid], (self) => self.requestCreateRoom(mode, anchorUid, levelLimit, roomUid));
  }

  requestEnterRoom(roomId: number, userUid: number) {
    return this.request([roomId, userUid], (self) => self.requestEnterRoom(roomId, userUid));
  }

  requestKickUser(userUid: number, anchorUid: number) {
    return this.request([userUid, anchorUid], (self) => self.requestKickUser(userUid, anchorUid));
  }

  requestDisbandRoom(anchorUid: number) {
    return this.request([anchorUid], (self) => self.requestDisbandRoom(anchorUid));
  }

  requestLeaveRoom(userUid: number) {
    return this.request([userUid], (self) => self.requestLeaveRoom(userUid));
  }

  requestStartGame() {
    return this.request([], (self) => self.requestStartGame());
  }

  private async request<T>(needed: readonly number[], request: (self: GDAnchorSelf) => Promise<T>) {
    const self = this.getAnchorGameSelfData;
    return self && !needed.includes(0) ? request(self) : null;
  }
}

const mark = (roomId: number, at: number) => String(roomId + at);

/** Older clients have remembered the room's number with the time. */
const isNew = ({ at, roomId, seen }: News) => at > 0 && ![String(at), mark(roomId, at)].includes(seen.value);
