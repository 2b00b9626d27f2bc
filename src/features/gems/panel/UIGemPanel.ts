import { ref } from '@vue/reactivity';
import { EMFunctionType } from '../../../app/EMFunctionType';
import { UIText } from '../../../app/UIText';
import { Label, Node, type Point, type Touch } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { EMGemRule, GDItem } from '../../../generated/records';
import { UIHelp } from '../../../ui/dialogs/UIHelp';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { UIPopListCtr } from '../../../ui/lists/UIPopListCtr';
import { Panel } from '../../../ui/Panel';
import { PLANS } from '../gemRules';
import { UIGemPanelType } from '../UIGemPanelType';
import { DragGemIcon } from './DragGemIcon';
import { GemBoard } from './GemBoard';
import { GemCombining } from './GemCombining';
import { UIGemstoneItems } from './UIGemstoneItems';

/** The workshop: the player lays gems on his blueprint, or makes better ones of them. */
export class UIGemPanel extends Panel.with({
  drag: DragGemIcon,

  // Laying gems
  objXQ: Node,
  board: GemBoard,
  labTuZhiName: Label,
  tuItemBasePros: UIItemsEx,
  /** Which gems the blueprint counts. */
  mapRuleTipNode: Node,
  mapRuleTip: Label,
  UIPopListCtr_FangAn: UIPopListCtr,
  btnChangeTuzhi: Node,
  btnBackHome: Node,

  // Combining them
  objHC: GemCombining,
  /** Over everything while they melt. */
  maskNoCanClick: Node,

  // The bag, or what there is to do before it is opened
  objGemItems: UIGemstoneItems,
  /** Over the bag while a gem can be dropped there. */
  UIItems_Mask: Node,
  objStartBtns: Node,
  btnGemHecheng: Node,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelOne;
  /** The player lays gems; before, he only looks at the board. */
  private readonly isEditing = ref(false);

  override onShow(game: GameApplication) {
    const { functionManager, gemstoneManager } = game;
    const { drag, scope } = this;
    drag.setData(game, this.node);
    this.setUIType(UIGemPanelType.XiangQian);
    const isOverBag = (place: Point) => this.isOverBag(place);
    this.board.updateItem(game, { drag, isEditing: () => this.isEditing.value, isOverBag });
    this.objHC.updateItem(game, { drag, isOverBag });
    this.objGemItems.updateItem(game, {
      color: gemstoneManager.selectIndex_UIGemPaneGemColorPopListItem,
      toRow: (gem: GDItem) => ({ gem, take: (taken: GDItem, touch: Touch) => this.takeGem(taken, touch) }),
      isFrozen: () => this.objHC.isMelting.value,
    });
    this.watchBlueprint();
    this.watchPlan();

    const isCombining = () => this.isCombining;
    const hasBag = () => this.isEditing.value || this.isCombining;
    // What was taken on one tab would be dropped on the other, unseen.
    scope.watch(isCombining, () => drag.cancel());
    scope.bind(this.objXQ, 'active', () => !isCombining());
    scope.bind(this.objHC.node, 'active', isCombining);
    scope.bind(this.objGemItems.node, 'active', hasBag);
    scope.bind(this.UIItems_Mask, 'active', () => this.canPutBack);
    scope.bind(this.maskNoCanClick, 'active', () => this.objHC.isMelting.value);
    scope.bind(this.objStartBtns, 'active', () => !hasBag());
    scope.bind(this.btnBackHome, 'active', () => this.isEditing.value);
    scope.bind(this.btnChangeTuzhi, 'active', () => this.isEditing.value);
    scope.bind(this.btnGemHecheng, 'active', () => functionManager.IsOpen(EMFunctionType.GemHeCheng));
  }

  /** A finger may still hold a gem: nothing would ever let go of it. */
  override onHide() {
    this.drag.cancel();
  }

  private get isCombining() {
    return this.game.gemstoneManager.curUIGemPanelType.value === UIGemPanelType.HeCheng;
  }

  private setUIType(type: UIGemPanelType) {
    this.game.gemstoneManager.curUIGemPanelType.value = type;
  }

  // ---- The blueprint

  private watchBlueprint() {
    const { board, game, scope } = this;
    const { gemstoneManager } = game;
    scope.follow(
      () => gemstoneManager.getCurBlueprintData(),
      (worn) => {
        const templateId = worn?.templateId ?? 0;
        this.labTuZhiName.string = worn ? gemstoneManager.getBlueprintName(worn) : '';
        const units = (rule: EMGemRule) => board.units(rule);
        const lines = gemstoneManager.getBlueprintBaseProRules(templateId);
        this.tuItemBasePros.setData(
          game,
          lines.map((line) => ({ ...line, units })),
        );
        this.mapRuleTip.string = gemstoneManager.getBluePrintQualityPro(templateId);
        this.mapRuleTipNode.active = this.mapRuleTip.string !== '';
      },
    );
  }

  /** The list follows the plan, also when changing to another one has failed. */
  private watchPlan() {
    const { game } = this;
    const plans = Array.from({ length: PLANS }, (_, index) => index);
    const names = new Map(plans.map((index) => [index, `${UIText.UIGemPanel_fanganType}${index + 1}`]));
    const show = () => {
      const current = game.playerManager.currentGemPlanIndex;
      this.UIPopListCtr_FangAn.setData(game, names, current, async (index) => {
        await this.board.switchPlan(index);
        if (this.isValid && game.playerManager.currentGemPlanIndex !== index) show();
      });
    };
    this.scope.follow(() => game.playerManager.currentGemPlanIndex, show);
  }

  // ---- The bag

  private takeGem(gem: GDItem, touch: Touch) {
    const { board, drag, objHC } = this;
    if (this.isCombining) drag.take(gem, touch, false, (drop) => objHC.onDragGemItemEnd(drop));
    else drag.take(gem, touch, true, (drop) => board.onDragGemItemEnd(drop));
  }

  private isOverBag({ y }: Point) {
    const { node } = this.objGemItems;
    return y < node.worldBox().y + node.worldBox().height;
  }

  /** A gem is held that lay on the board or in a slot. */
  private get canPutBack() {
    const { heldGem, usedHCGems } = this.game.gemstoneManager;
    const held = heldGem.value;
    return !!held && (this.isCombining ? usedHCGems.includes(held) : this.board.has(held));
  }

  // ---- Buttons

  onStartXiangQianClick() {
    this.isEditing.value = true;
  }

  onBackHomeClick() {
    this.isEditing.value = false;
  }

  onGemHecheng() {
    this.objHC.restHC();
    this.setUIType(UIGemPanelType.HeCheng);
  }

  onChangeTuzhiClick() {
    this.game.guiManager.pushPanel('UIGemstoneBlueprintChanged');
  }

  onBuyTuzhiClick() {
    this.game.guiManager.pushPanel('UIGemstoneBlueprintUIShop');
  }

  onBuyGem() {
    this.game.guiManager.pushPanel('UIGemstoneShop');
  }

  onBtnHelpClick() {
    const { guiManager, helpManager } = this.game;
    const imageAlats = ['icon_gemRuleBlue', 'icon_gemRuleGem', 'icon_gemRuleFull'];
    guiManager.pushPanel(UIHelp, { ...helpManager.getHelpConf('宝石2'), imageAlats });
  }
}
