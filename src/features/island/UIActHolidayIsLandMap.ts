import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, Skeleton, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIFishBaseType } from '../../generated/records';
import { EMBlurryType, GUIManagerEvents } from '../../ui/GUIManager';
import { behindCurtain } from '../../ui/helpers/behindCurtain';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { ContentSwitch } from '../../ui/widgets/ContentSwitch';
import { withDots } from '../../ui/withDots';
import { showSceneName } from '../fishing/showSceneName';
import { UIFishBaseView } from '../fishing/UIFishBaseView';
import { HolidayIslandManagerEvents, HolidayIsLandMapTimeState as State } from './HolidayIslandManager';
import { UIActHIsLandMapRankView } from './UIActHIsLandMapRankView';

/** Seconds from step to step of the dots behind "waiting". */
const DOT_TIME = 0.2;

/** The island during a match: the water, who fishes there, and what the player fishes with. */
export class UIActHolidayIsLandMap extends Panel.with({
  imgBg: Sprite,
  /** The water and what floats on it. */
  dbBg: Skeleton,
  fishView: UIFishBaseView,
  /** The island's name comes and goes. */
  sceneNameAni: Node,
  labSceneName: Label,
  rankView: UIActHIsLandMapRankView,

  /** Before and after the match: "prepare" or "result". */
  prepareNode: Node,
  prepareContent: ContentSwitch,
  labMemberCnt: Label,
  labCutDownTime: Label,
  /** Walks about until the others are there. */
  spriteAni: Skeleton,

  imgBait: Sprite,
  labBaitCnt: Label,
  /** The boxes on the main screen are through. */
  boxTipsNode: Node,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelOne;
  private dots = 0;
  private isLeaving = false;

  // ---- Show and hide

  override onShow(game: GameApplication) {
    const { fishManager, gameDataManager, guiManager, rootModel } = game;
    const { manager, scope } = this;
    guiManager.setUiMainBlurryImage(EMBlurryType.HolidayIsLand);
    this.fishView.onShow(game, fishManager.getMode(UIFishBaseType.holidayIsLand));
    this.rankView.updateItem(game, null);
    this.sceneNameAni.active = false;
    this.showScene();
    this.showWaiting();
    this.showBait();
    scope.bind(this.boxTipsNode, 'active', () => gameDataManager.boxAutoTips.value);
    scope.follow(
      () => manager.mapTimeState,
      (state, before) => this.showState(state, before),
    );
    if (guiManager.isCovered) scope.listen(guiManager, GUIManagerEvents.sceneChangedHide, () => this.onUncovered());
    else this.onUncovered();
    scope.listen(manager, HolidayIslandManagerEvents.showEnterAction, () => this.showEnterAni());
    scope.listen(rootModel, 'reconnect', () => manager.reqRefreshGroupTeamInfo());
  }

  override onHide() {
    this.fishView.onHide();
    this.game.guiManager.setUiMainBlurryImage(EMBlurryType.Main);
  }

  private get manager() {
    return this.game.holidayIslandManager;
  }

  /** The match may have ended behind the curtain, where nobody could leave. */
  private onUncovered() {
    if (this.manager.mapTimeState === State.end) this.onBtnBack();
    else if (!this.isLeaving) this.showEnterAni();
  }

  private showEnterAni() {
    showSceneName(this.sceneNameAni);
    this.fishView.showEnterAni();
  }

  // ---- The match

  private showState(state: State, before?: State) {
    const { soundManager } = this.game;
    const isPreparing = state === State.prepare;
    this.prepareNode.active = isPreparing || state === State.result;
    this.prepareContent.setName(isPreparing ? 'prepare' : 'result');
    this.spriteAni.play(isPreparing ? 'walk' : 'count', true);
    this.unschedule(this.moveDots);
    if (isPreparing) this.schedule(this.moveDots, DOT_TIME, Number.POSITIVE_INFINITY, 1);
    if (before === State.prepare && state === State.competition) soundManager.palySound('island_start');
    if (state === State.end) this.onBtnBack();
  }

  private showWaiting() {
    const { manager, scope } = this;
    scope.follow(
      () => this.memberText,
      () => this.drawMembers(),
    );
    scope.bind(this.labCutDownTime, 'string', () => {
      const seconds = this.game.timerManager.secondsLeft(manager.startAt);
      return seconds > 0 ? `${UIText.ActHolidayIsLandMap_wait_time}${UIText.colon}${TimeUtil.inSeconds(seconds)}` : '';
    });
  }

  private get memberText() {
    const { members, memberMax = 0 } = this.manager.fishGroup ?? {};
    return `${UIText.ActHolidayIsLandMap_prepare}(${members?.size ?? 0}/${memberMax})`;
  }

  private drawMembers() {
    this.labMemberCnt.string = withDots(this.memberText, this.dots);
  }

  private readonly moveDots = () => {
    this.dots++;
    this.drawMembers();
  };

  // ---- The place, and the bait

  private showScene() {
    const { getFishActSceneConfigById } = this.game.staticConfig;
    this.scope.follow(
      () => this.manager.fishBaseData?.actSceneInUse ?? 0,
      (sceneId) => {
        const row = getFishActSceneConfigById(sceneId) ?? getFishActSceneConfigById(1);
        this.imgBg.image = row?.bg ?? '';
        this.dbBg.skeleton = row?.skeleton ?? '';
        this.dbBg.play('stand', true);
        this.labSceneName.string = row?.name ?? '';
      },
    );
  }

  private showBait() {
    const { fishManager, staticConfig } = this.game;
    const { manager, scope } = this;
    scope.follow(
      () => manager.curUseBaitId,
      (baitId) => {
        const row = staticConfig.getItemConfigById(baitId);
        if (row) this.imgBait.image = row.icon;
      },
    );
    const mode = fishManager.getMode(UIFishBaseType.holidayIsLand);
    scope.bind(this.labBaitCnt, 'string', () => mode.baitText(manager.curUseBaitId));
  }

  // ---- What the buttons do

  onBtnInfo() {
    return this.manager.openTeanmateDetails(this.game.rootModel.player!.id, this);
  }

  onBtnBox() {
    this.game.guiManager.pushPanelFrom(this, 'UIFishAquariumMain', { isHolidayAct: true });
  }

  onBtnChangeBait() {
    this.game.guiManager.pushPanelFrom(this, 'UIActHolidayIsLandBait', { fishType: UIFishBaseType.holidayIsLand });
  }

  /** Also when the match is over: then he reads how it ended. */
  async onBtnBack() {
    if (this.isLeaving) return;
    this.isLeaving = true;
    this.game.gameDataManager.boxAutoTips.value = false;
    await behindCurtain(this.game, '', async () => {
      const isOver = this.manager.mapTimeState === State.end;
      if (this.isValid) this.onBtnClosedClick();
      if (isOver) this.tellEnd();
    });
    this.isLeaving = false;
  }

  private async tellEnd() {
    const { game, manager } = this;
    if (manager.canGetAward()) await manager.checkAndOpenAward();
    // It goes on, but nobody could say where.
    else game.guiTipsManager.showTips(manager.getIsTeamExistIn() ? 'UIActivityHolidayIsland_lost' : 'activityIsEnd');
  }
}
