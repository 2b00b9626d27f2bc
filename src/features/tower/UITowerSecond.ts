import { ref } from '@vue/reactivity';
import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { UIHelp } from '../../ui/dialogs/UIHelp';
import { send } from '../../ui/helpers/send';
import { Panel } from '../../ui/Panel';
import { EMBattleType } from '../battles/EMBattleType';
import { UIBattlePanelShowData } from '../battles/UIBattlePanelShowData';
import { EMTowerSecondShowBtnType as Kind } from './TowerManager';
import { TowerView } from './TowerView';
import { UITowerBuyItem } from './UITowerBuyItem';
import { UITowerMonsterTips } from './UITowerMonsterTips';
import { UITowerRewardItems } from './UITowerRewardItems';
import { UITowerSelectReward } from './UITowerSelectReward';

/** Retry coins for another try. */
const RETRY = 1;

/** A run: the floor that the player has come to, who waits there, and the cards that he has for the fight. */
export class UITowerSecond extends Panel.with({
  view: TowerView,
  labTowerLayer: Label,
  labMonsterName: Label,
  UITowerRewardItems,
  /** While no card waits. */
  objPanel: Node,
  /** One of these three begins the next fight, until all floors are cleared. */
  objNoTongGuanBtns: Node,
  btnStart: Button,
  btnContinue: Button,
  btnAgainFight: Button,
  btnAgainFightCostObj: UICostIdNumTemplate,
  objTongGuan: Node,
  /** While he can choose a card. */
  btnSelectGoods: Button,
}) {
  /** Nobody ends the run, or leaves and comes back, between a press and its fight. */
  override isAboutOne = true;
  /** From the press until he has seen the fight: nothing tells him the outcome before. */
  private readonly isFighting = ref(false);
  /** The floor, whether all are cleared, whether cards wait, the button. */
  private state: [number, boolean, boolean, Kind] | null = null;

  override onShow(game: GameApplication) {
    game.battleManager.closedUIBattlePanelFunc = () => this.afterFight();
    this.btnAgainFightCostObj.setData(game, EMValueItemId.TowerToken, RETRY, true);
    this.UITowerRewardItems.setData(game, true);
    this.scope.follow(
      () => (this.isFighting.value && this.state) || this.readState(),
      (state) => this.showState(state),
    );
  }

  override onHide() {
    this.game.battleManager.closedUIBattlePanelFunc = null;
  }

  private get hasCards() {
    return (this.game.towerManager.getInfo()?.pendingCards.size ?? 0) > 0;
  }

  private readState(): [number, boolean, boolean, Kind] {
    const { towerManager } = this.game;
    return [towerManager.getLayer(), towerManager.isTongGuan(), this.hasCards, towerManager.getShowBtnType()];
  }

  private showState(state: [number, boolean, boolean, Kind]) {
    const { staticConfig, towerManager } = this.game;
    const [floor, isCleared, hasCards, kind] = state;
    this.state = state;
    const [monsterId] = staticConfig.getTowerConfigById(floor)?.monster ?? [];
    const monster = staticConfig.getMonsterConfigById(monsterId) ?? null;
    this.view.show(this.game, floor, isCleared ? null : monster);
    this.labTowerLayer.string = towerManager.getLayerName(floor);
    this.labMonsterName.string = monster?.name ?? '';
    this.objPanel.active = !hasCards;
    this.btnSelectGoods.node.active = hasCards;
    this.objNoTongGuanBtns.active = !isCleared;
    this.objTongGuan.active = isCleared;
    this.btnStart.node.active = kind === Kind.showBtnStart;
    this.btnContinue.node.active = kind === Kind.showBtnContinue;
    this.btnAgainFight.node.active = kind === Kind.showBtnAgainFight;
  }

  // ---- Fights

  async onBtnContinueClick() {
    const { guiManager, showRewardManager, towerManager } = this.game;
    this.isFighting.value = true;
    const isShown = await send(async () => {
      const { report, awards } = await towerManager.getInfo()!.requestAttack(1, false);
      if (!report) {
        showRewardManager.showUIShowGetItems(awards, true);
        return false;
      }
      const data = new UIBattlePanelShowData(null, EMBattleType.Tower, report, false, awards);
      return (await guiManager.pushPanel('UIBattlePanel', { data })) !== null;
    });
    if (!isShown) this.afterFight();
  }

  onBtnAgainFightClick() {
    const { guiTipsManager, towerManager } = this.game;
    if (towerManager.getFuHuoBiCount() >= RETRY) return this.onBtnContinueClick();
    guiTipsManager.showTips('tips_UITowerSecond_itemIsNoEnough');
  }

  private afterFight() {
    if (!this.isValid) return;
    this.isFighting.value = false;
    if (this.hasCards) this.onBtnSelectGoodsClick();
  }

  onBtnSelectGoodsClick() {
    return this.game.guiManager.pushPanelFrom(this, UITowerSelectReward);
  }

  // ---- The other buttons

  async onBtnEndTowerClick() {
    const { guiManager, guiTipsManager, towerManager } = this.game;
    if (towerManager.getPlayTimes() >= towerManager.getPlayMaxTimes()) {
      guiTipsManager.showTips('tips_UITowerSecond_noCanEndTowerTheLaskWeekFight');
      return;
    }
    const question = { strContent: UIText.UITowerSecond_text_toEnd, showTwoBtns: true, showBtnClsoed: true };
    if (!(await guiManager.showConfirm(question))) return;
    await towerManager.getInfo()!.requestReset();
    guiTipsManager.showTips('tips_UITowerSecond_endSucc');
    if (this.isValid) this.onBtnClosedClick();
  }

  onBtnBuyFuhuoBiClick() {
    const { guiManager, guiTipsManager, towerManager } = this.game;
    if (towerManager.getBuyFuHuoBiTimes() < towerManager.getBuyFuHuoBiMaxTimes()) {
      // Agreed with the operator: it stays when the run ends.
      guiManager.pushPanel(UITowerBuyItem);
    } else guiTipsManager.showTips('tips_UITowerSecond_timesIsMax');
  }

  onBtnDetailClick() {
    const { guiManager, towerManager } = this.game;
    const { monsterId } = towerManager.getInfo()!;
    guiManager.pushPanelFrom(this, UITowerMonsterTips, { towerId: towerManager.getLayer(), monsterId });
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel(UIHelp, this.game.helpManager.getHelpConf('试炼之塔'));
  }
}
