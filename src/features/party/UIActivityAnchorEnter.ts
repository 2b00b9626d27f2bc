import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { EditBox, Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMAnchorMode } from '../../generated/records';
import { UIPopList } from '../../ui/lists/UIPopList';
import { Panel } from '../../ui/Panel';
import { UITools } from '../../ui/UITools';
import { ContentSwitch } from '../../ui/widgets/ContentSwitch';
import { UIEntrustFunctionButton } from '../boxes/UIEntrustFunctionButton';
import { TradeBaseType } from '../trade/TradeBaseType';
import { ActivityAnchorManagerEvent } from './ActivityAnchorManager';
import { EMAncherType } from './EMAncherType';

const MAX_LEVEL = 100;
/** Units between the button and the list that it drops down. */
const GAP = 4;

/** The door of the parties: guests go to a room by its number, hosts open one. */
export class UIActivityAnchorEnter extends Panel.with({
  /** "anchor" for hosts, "player" for guests. */
  obj_schema: ContentSwitch,

  // For hosts
  roomIdNum: EditBox,
  inputLvLimt: EditBox,
  btnSchema: UIEntrustFunctionButton,
  UIPopList,
  labCreateCount: Label,

  // For guests
  editBoxCnt: EditBox,
}) {
  private isHost = false;

  override onShow(game: GameApplication, type: EMAncherType) {
    const { activityAnchorManager } = game;
    this.isHost = type === EMAncherType.Ancher;
    this.obj_schema.setName(this.isHost ? 'anchor' : 'player');
    if (this.isHost) this.showHosting();
    else if (activityAnchorManager.news) activityAnchorManager.tell(activityAnchorManager.news);
    this.playerLastResult();
    // Also when the answer that let him in got lost.
    this.scope.watch(
      () => activityAnchorManager.place,
      (place) => place && this.goIn(),
    );
    // Hosts and guests have doors of their own.
    this.scope.listen(activityAnchorManager, ActivityAnchorManagerEvent.statusChange, () => this.onBtnClosedClick());
  }

  override onHide() {
    this.game.activityAnchorManager.gameType.value = 0;
  }

  private async goIn() {
    await this.game.activityAnchorManager.openPlace();
    if (this.isValid) this.onBtnClosedClick();
  }

  /** How the last game has ended for the player, once. */
  private playerLastResult() {
    const { activityAnchorManager, guiManager } = this.game;
    if (!activityAnchorManager.hasResult) return;
    const rank = activityAnchorManager.makeAnchorTradeMapData().getBestRank();
    guiManager.pushPanel('UITradeGameResult', { rank, list: [], needSend: false, type: TradeBaseType.anchorTrade });
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelpSpecial', '派对');
  }

  // ---- Guests

  onInputEndble() {
    tidy(this.editBoxCnt);
  }

  onBtnEnterRoomClick() {
    const { activityAnchorManager, guiTipsManager, rootModel } = this.game;
    const roomId = readNumber(this.editBoxCnt);
    if (!rootModel.isZvoZero()) return;
    if (roomId === 0) guiTipsManager.showTips('UIAnchor_roomID_error');
    else return this.ask(() => activityAnchorManager.requestEnterRoom(roomId, rootModel.player!.uid));
  }

  /** When the server agrees, the panel follows `place`. */
  private async ask(request: () => Promise<unknown>) {
    if (await request()) await this.game.activityAnchorManager.reqGetAnchorRoom();
  }

  // ---- Hosts

  private showHosting() {
    const { activityAnchorManager } = this.game;
    const { btnSchema, labCreateCount, scope } = this;
    btnSchema.setCommom();
    UITools.AddButtonEvent(btnSchema.btn, this.onBtnSelectSchemaClick, this, true, this.game);
    scope.bind(labCreateCount, 'string', () =>
      StringUtil.stringFormat(UIText.UIAnchor_roomSurplusTimes, activityAnchorManager.gamesLeft),
    );
    scope.bind(btnSchema.lab, 'string', () =>
      activityAnchorManager.getProPopBtnName(activityAnchorManager.gameType.value),
    );
  }

  onInputAnchorEndble() {
    tidy(this.roomIdNum);
  }

  onInputLvEndble() {
    this.inputLvLimt.string = String(this.level);
  }

  private get level() {
    return Math.min(MAX_LEVEL, readNumber(this.inputLvLimt));
  }

  onBtnSelectSchemaClick() {
    const { btnSchema, game, UIPopList } = this;
    const { activityAnchorManager } = game;
    const { gameType } = activityAnchorManager;
    gameType.value ||= EMAnchorMode.Trade;
    btnSchema.setPress();
    const close = () => btnSchema.setCommom();
    const onChosen = ({ id }: { id: number }) => {
      gameType.value = id;
      close();
    };
    UIPopList.setData(game, activityAnchorManager.getGameList(), onChosen, close);
    const { x, y } = btnSchema.node.toWorld(0, -btnSchema.node.height / 2 - GAP);
    UIPopList.showPanel(gameType.value, UIPopList.node.toLocal(x, y));
  }

  onBtnCreateRoomClick() {
    const { activityAnchorManager, guiTipsManager, rootModel } = this.game;
    const { gamesLeft, gameType } = activityAnchorManager;
    const roomId = readNumber(this.roomIdNum);
    if (String(roomId).length !== 4) guiTipsManager.showTips('UIAnchor_roomID_error');
    else if (gamesLeft === 0) guiTipsManager.showTips('UIAnchor_createRoom_error');
    else if (gameType.value === 0) guiTipsManager.showTips('UIAnchor_selectRoom_error');
    else {
      const { uid } = rootModel.player!;
      return this.ask(() => activityAnchorManager.requestCreateRoom(gameType.value, uid, this.level, roomId));
    }
  }
}

/** 0 for whatever is no whole number above 0. */
function readNumber({ string }: EditBox) {
  const text = string.trim();
  return /^\d+$/.test(text) ? Number(text) : 0;
}

/** Leaves the number that was understood, or nothing. */
function tidy(box: EditBox) {
  box.string = String(readNumber(box) || '');
}
