import { EMFunctionType } from '../../app/EMFunctionType';
import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMRankType } from '../../generated/records';
import { UIHelp } from '../../ui/dialogs/UIHelp';
import { countdown } from '../../ui/helpers/countdown';
import { read } from '../../ui/helpers/send';
import { Panel } from '../../ui/Panel';
import { askRanking } from '../arena/ranking/askRanking';
import { UIRankRewardPreviewData } from '../arena/ranking/UIRankRewardPreviewData';
import { UIRankRewardPreviewTower } from './UIRankRewardPreviewTower';
import { UITowerRank } from './UITowerRank';
import { UITowerSecond } from './UITowerSecond';
import { UITowerShop } from './UITowerShop';

/** Units from the tower's foot to its top, in the picture of it. */
const HEIGHT = 290;

/** Before the tower: from here the player begins his runs and goes on with them. */
export class UITower extends Panel.with({
  /** Stands as high as the player has come. */
  flag: Node,
  labLayer: Label,
  labOpenTimeDesc: Label,
  /** Until the round begins, and while it runs. */
  objActiveNoOpen: Node,
  labCD: Label,
  objActiveOpen: Node,
  labPlayTime: Label,
  btnEnter: Button,
  btnEnterRed: Node,
  /** He is in no run; the grey button stands for none left. */
  objBtnJoin: Node,
  btnJoin: Button,
  btnJoinRed: Node,
  btnJoinGray: Button,
}) {
  override goesOn = true;

  override onShow(game: GameApplication) {
    const { functionManager, mapManager, towerManager } = game;
    const { scope } = this;
    this.labOpenTimeDesc.string = UIText.activityTimeCD_maohao + UIText.towerOpenTimeShowText;
    countdown(game, scope, this.labCD, () => towerManager.getInfo()!.nextRoundOpenAt);
    scope.bind(this.objActiveOpen, 'active', () => towerManager.activeIng());
    scope.bind(this.objActiveNoOpen, 'active', () => !towerManager.activeIng());
    scope.bind(this.btnEnter.node, 'active', () => towerManager.isJoin());
    scope.bind(this.objBtnJoin, 'active', () => !towerManager.isJoin());

    const runsLeft = () => towerManager.getPlayMaxTimes() - towerManager.getPlayTimes();
    scope.bind(this.labPlayTime, 'string', () => `${UIText.leftAdmissionTimes} ${runsLeft()}`);
    scope.bind(this.btnJoin.node, 'active', () => runsLeft() > 0);
    scope.bind(this.btnJoinGray.node, 'active', () => runsLeft() <= 0);
    const isRed = () => functionManager.IsOpen(EMFunctionType.Tower) && mapManager.showTowerRed();
    for (const dot of [this.btnEnterRed, this.btnJoinRed]) scope.bind(dot, 'active', isRed);

    scope.follow(
      () => towerManager.geMyMaxLayer(),
      (floor) => this.showBest(floor),
    );
    scope.follow(
      () => towerManager.isJoin(),
      (isJoined) => !isJoined && towerManager.closedAllUI(),
    );
  }

  private showBest(floor: number) {
    const { staticConfig, towerManager } = this.game;
    this.labLayer.string = floor > 0 ? towerManager.getLayerName(floor) : UIText.wu;
    this.flag.active = floor > 0;
    this.flag.y = (HEIGHT * floor) / staticConfig.TowerConfigList.length;
  }

  // ---- Buttons

  async onBtnJoinClick() {
    await this.game.towerManager.getInfo()!.requestJoin();
    // Who has left meanwhile finds the way to his run here.
    if (this.isValid) this.onBtnEnterClick();
  }

  onBtnJoinGrayClick() {
    this.game.guiTipsManager.showTips(UIText.UITower_noRuns, false);
  }

  onBtnEnterClick() {
    this.game.guiManager.pushPanelFrom(this, UITowerSecond);
  }

  onBtnShopClick() {
    this.game.guiManager.pushPanelFrom(this, UITowerShop);
  }

  async onBtnRankClick() {
    const { game } = this;
    const { rankListSecondRequestShow } = game.staticConfig.SettingConfig;
    const ranking = await askRanking(game, EMRankType.RogueTower, rankListSecondRequestShow);
    if (ranking) game.guiManager.pushPanelFrom(this, UITowerRank, ranking);
  }

  async onBtnRankRewardPeiwClick() {
    const { guiManager, rankManager, rootModel, staticConfig } = this.game;
    const response = await read(() => rootModel.player!.requestGetSelfRank(EMRankType.RogueTower));
    if (!response) return;
    const bands = rankManager.calculationRankReward(staticConfig.TowerRankRewardConfigList);
    const place = Math.max(0, response.selfRank + 1);
    guiManager.pushPanelFrom(this, UIRankRewardPreviewTower, new UIRankRewardPreviewData(bands, place));
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelp, this.game.helpManager.getHelpConf('试炼之塔'));
  }
}
