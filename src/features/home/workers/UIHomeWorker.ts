import { StringUtil } from '../../../app/StringUtil';
import { SwitchKeys } from '../../../app/SwitchKeys';
import { UIText } from '../../../app/UIText';
import { Label, ProgressBar } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMHomeWorkerState } from '../../../generated/records';
import { ask } from '../../../ui/helpers/ask';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { UITools } from '../../../ui/UITools';
import { HomeWorkerState } from './HomeWorkerState';
import { UIHomeWorkerBuyWorker } from './UIHomeWorkerBuyWorker';
import { UIHomeWorkerLevel } from './UIHomeWorkerLevel';

/** Players with so many workers have just begun, and supplies help them. */
const BEGINNERS = 2;

/** The player's house and the workers who live there: how many, how tired, and where they pull. */
export class UIHomeWorker extends Panel.with({
  UIHomeWorkerLevel,
  UIHomeWorkerBuyWorker,
  homeWorkerState0: HomeWorkerState,
  homeWorkerState1: HomeWorkerState,
  homeWorkerState2: HomeWorkerState,
  homeWorkerState3: HomeWorkerState,
  slider: ProgressBar,
  labSliderValue: Label,
  labStrength: Label,
  UIItemsEx,
}) {
  override goesOn = true;
  /** Supplies are offered when it closes. */
  private needOpenUIPackageHome = false;

  override onShow(game: GameApplication) {
    const { homeManager, staticConfig, timerManager } = game;
    const { scope } = this;
    this.settleFinished();
    this.UIHomeWorkerLevel.updateItem(game, 0);
    this.UIHomeWorkerBuyWorker.updateItem(game, 0);
    UITools.AddButtonEvent(this.UIHomeWorkerBuyWorker.btnBuyHomeWorker, this.onBtnBuyHomeWorkerClick, this, true, game);

    const { UnKnow, Normal, Fatigued, Overdraw } = EMHomeWorkerState;
    this.homeWorkerState0.updateItem(game, UnKnow);
    this.homeWorkerState1.updateItem(game, Normal);
    this.homeWorkerState2.updateItem(game, Fatigued);
    this.homeWorkerState3.updateItem(game, Overdraw);
    const most = staticConfig.SettingConfig.HomeOverdrawValue;
    const collected = () => homeManager.getPlayerHome()?.dailyCollectCount ?? 0;
    scope.bind(this.slider, 'progress', () => Math.min(1, collected() / most));
    scope.bind(this.labSliderValue, 'string', () => `${collected()}/${most}`);
    scope.bind(this.labStrength, 'string', () =>
      StringUtil.stringFormat(
        UIText.UIHomeWorker_strength,
        Math.round(100 * (homeManager.getPlayerHome()?.speedFactor ?? 1)),
      ),
    );

    scope.follow(
      () =>
        homeManager.groups.filter(({ resource }) => {
          const field = game.tesselManager.getEntity(resource);
          return field && (field.finishAt === 0 || !timerManager.hasCome(field.finishAt));
        }),
      (groups) => this.UIItemsEx.setDataNoDestoryItems(game, groups),
    );
  }

  /** Asks the server to let those go home whose load has arrived. */
  private settleFinished() {
    const { homeManager, tesselManager, timerManager } = this.game;
    for (const { resource, ownerPlayerId, resourceId, workers } of homeManager.groups) {
      const finishAt = tesselManager.getEntity(resource)?.finishAt ?? 0;
      if (!timerManager.hasCome(finishAt)) continue;
      const ids = tesselManager.getEntities(workers.values()).map(({ id }) => id);
      const numbered = new Map(ids.map((id, index) => [index + 1, id]));
      ask(async () => homeManager.getPlayerHome()?.requestCollectHomeResource(ownerPlayerId, resourceId, numbered, 0));
    }
  }

  async onBtnBuyHomeWorkerClick() {
    const { guiTipsManager, homeManager, packageManager, rootModel, switchManager } = this.game;
    const cost = homeManager.getBuyHomeWorkerCostData();
    if (!cost) return;
    if (!homeManager.canBuyHomeWorker()) return guiTipsManager.showTips('tips_UIHomeWorker_needHomeLevel');
    if (!rootModel.IsEnough(cost.costId, cost.costNum, true)) return;
    const answer = await homeManager.getPlayerHome()?.requestUpgradeHome(1);
    if (!answer) return;
    guiTipsManager.showTips('tips_UIHomeWorker_buyHomeWorkwerSucc');
    const isBeginner = homeManager.homeWorkerAllCount === BEGINNERS;
    const areOn = switchManager.get(SwitchKeys.PackagePopUp) && switchManager.get(SwitchKeys.PackageHome);
    if (isBeginner && areOn && packageManager.showBtnHome()) this.needOpenUIPackageHome = true;
    if (this.isValid) this.UIHomeWorkerBuyWorker.welcome();
  }

  override onBtnClosedClick() {
    const { functionManager } = this.game;
    super.onBtnClosedClick();
    if (this.needOpenUIPackageHome) functionManager.openEntry('UIPackagePopUpHomeNew');
  }
}
