import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMEquipSlot } from '../../../generated/records';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { playOnce } from '../../../ui/helpers/playOnce';
import { send } from '../../../ui/helpers/send';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';
import { EMWingState, noCost, type WingCost } from '../WingDataManager';
import { WingFigure } from '../WingFigure';
import { stageRows } from './stageRows';

/** Takes the wing to its next stage. */
export class UIWingAdvance extends Panel.with({
  figure: WingFigure,
  labStage: Label,
  labNextStage: Label,
  mainPros: UIItemsEx,
  defaulPros: UIItemsEx,
  cailiaoUICost: UICostIdNumTemplate,
  btnLevelUpUICost: UICostIdNumTemplate,
  btnWingJinJie: Button,
  /** Where the wing's light bursts out. */
  wingAdvanceEffect: Node,
}) {
  override closesOutside = true;
  private costs: WingCost[] = [];
  /** The stage that it leads away from. */
  private stage = 0;
  private isAdvancing = false;

  override onShow(game: GameApplication) {
    this.stage = game.playerManager.wingStage;
    this.figure.setData(game, game.rootModel.getWearEquip(EMEquipSlot.Wing)?.templateId ?? 0);
    this.flushAddInfo();
    this.scope.watch(
      () => game.playerManager.wingStage,
      () => this.closeWhenReached(),
    );
  }

  /** The answer may have been lost, but not the new stage. */
  private closeWhenReached() {
    if (this.isValid && !this.isAdvancing && this.game.playerManager.wingStage > this.stage) this.onBtnClosedClick();
  }

  flushAddInfo() {
    const { game } = this;
    const { wingStage } = game.playerManager;
    const [material, button] = [noCost(), noCost()];
    const isReady = game.wingDataManager.getLevelUpState(material, button) === EMWingState.StageUp;
    this.costs = isReady ? [button, material] : [];
    this.btnWingJinJie.node.active = isReady;
    this.showCost(this.btnLevelUpUICost, this.costs[0]);
    this.showCost(this.cailiaoUICost, this.costs[1]);
    this.labStage.string = StringUtil.stringFormat(UIText.UIWingAdvance_stage, wingStage);
    this.labNextStage.string = StringUtil.stringFormat(UIText.UIWingAdvance_stage, wingStage + 1);
    const { base, own } = stageRows(game);
    this.mainPros.setData(game, own);
    this.defaulPros.setData(game, base);
  }

  private showCost(cost: UICostIdNumTemplate, { id, num } = noCost()) {
    cost.node.active = id !== 0;
    if (id !== 0) cost.setData(this.game, id, num, true);
  }

  async onBtnLevelUpClick() {
    const { rootModel, soundManager, wingDataManager } = this.game;
    if (!wingDataManager.canPay(this.costs, true)) return;
    this.isAdvancing = true;
    const response = await send(() => rootModel.player!.requestUpgradeWingStage());
    if (response && this.isValid) {
      soundManager.palySound('wing_stage');
      await playOnce(this.wingAdvanceEffect, 'effect/wing_grow', { animation: 'come' });
      wingDataManager.flushWingLUINfo();
    }
    this.isAdvancing = false;
    this.closeWhenReached();
  }
}
