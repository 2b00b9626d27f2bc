import { StringUtil } from '../../app/StringUtil';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { ContentSwitch } from '../../ui/widgets/ContentSwitch';
import { UIRankRewardPreviewData } from '../arena/ranking/UIRankRewardPreviewData';
import { ActHolidayIsLandType as State } from './HolidayIslandManager';

/** The way to the holiday island: what happens there, whether the player can join, and all that belongs to it. */
export class UIActivityHolidayIsland extends Panel.with({
  actDesc: Label,
  openTime: Label,
  /** Until when one can join. */
  actDescT: Label,
  /** Entries that are left today. */
  actCnt: Label,
  /** "join", "unopened" (no entries left), "starttime" (not open). */
  stataCon: ContentSwitch,
  startTime: Label,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { fishIslandText, fishActStartTimeText } = game.staticConfig.FishActBaseConfig;
    const { manager, scope } = this;
    this.actDesc.string = fishIslandText;
    this.openTime.string = UIText.activityTimeCD_maohao + fishActStartTimeText;
    this.actDescT.string = this.deadline;
    scope.follow(
      () => manager.getActStata,
      (state) => this.stataCon.setName(manager.getStataValue(state)),
    );
    scope.bind(this.startTime, 'string', () => {
      const seconds = Math.floor(manager.getStartTime() / 1000);
      if (seconds === 0) return UIText.TheEventIsNotYetOpen;
      return UIText.activityStartCD_maohao + game.gameDataManager.getSecondTime(seconds);
    });
    scope.bind(this.actCnt.node, 'active', () => [State.canJoin, State.noJoinCnt].includes(manager.getActStata));
    scope.bind(this.actCnt, 'string', () =>
      StringUtil.stringFormat(UIText.UIActivityHolidayIsland_Cnt_Desc, manager.getJoinActiveCnt()),
    );
    scope.watch(
      () => manager.canGetAward(),
      () => this.claimAward(),
    );
  }

  /** Also when he comes back from the island, or from the shop. */
  override onEnable() {
    this.claimAward();
  }

  /** Under a page he would miss it: the island tells him itself how his match has ended. */
  private claimAward() {
    if (this.node.activeInHierarchy) this.manager.checkAndOpenAward();
  }

  private get manager() {
    return this.game.holidayIslandManager;
  }

  private get deadline() {
    const { fishActJoinEndTime } = this.game.staticConfig.FishActBaseConfig;
    const time = TimeUtil.formatTimeWithStrConvert(fishActJoinEndTime, UIText.mmMinute);
    return StringUtil.stringFormat(UIText.island_BeforeTheEventEnds, time);
  }

  // ---- Joining

  async joinActiveClick() {
    const { manager } = this;
    await manager.checkAndOpenAward();
    // Another match would take the place of the one whose award he hasn't got.
    if (manager.canGetAward() || !this.isValid) return;
    if (manager.getIsTeamExistIn() || (await this.join())) await manager.enterFishMain();
  }

  /** False when he isn't in a match, and knows why. */
  private async join() {
    const { game, manager } = this;
    if (manager.isActEndBeforeOneRoundTimeInside()) {
      game.guiManager.showTips(this.deadline);
      return false;
    }
    const isSure = await game.guiManager.showConfirmWithTitle({
      textTitle: UIText.UIActivityHolidayIsland_joinActivity,
      richTextDesc: StringUtil.translationDesc(game.staticConfig.FishActBaseConfig.fishIslandTipText),
      useDefalutStyleDesc: true,
      richTextOpt: { horizontalAlign: 'center' },
      hideCloseBtn: true,
    });
    if (!isSure || !this.isValid) return false;
    await manager.sendJoinActFish();
    return true;
  }

  unOpenedActiveClick() {
    const { game, manager } = this;
    // It was refused before, and there is no other button left to ask with.
    if (manager.canGetAward()) manager.checkAndOpenAward();
    else if (!manager.isActHolidayIn()) game.guiTipsManager.showTips('TheEventIsNotYetOpen');
    else if (manager.getJoinActiveCnt() <= 0) game.guiTipsManager.showTips('ThereAreNoEntriesToday');
  }

  // ---- What belongs to it

  onClickReward() {
    const { guiManager, rankManager, staticConfig } = this.game;
    const rewards = rankManager.calculationRankReward(staticConfig.FishActRewardConfigList);
    const preview = new UIRankRewardPreviewData(rewards, this.manager.getSelfGroundRank());
    guiManager.pushPanelFrom(this, 'UIRankRewardPreview', preview);
  }

  openShop() {
    this.game.guiManager.pushPanelFrom(this, 'UIActHolidayIsLandShop');
  }

  openAchieve() {
    this.game.guiManager.pushPanelFrom(this, 'UIActHolidayIsLandTask');
  }

  helpClick() {
    this.game.guiManager.pushPanelFrom(this, 'UIHelpSpecial', '假日岛');
  }
}
