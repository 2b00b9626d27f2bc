import { EditBox, Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemTipsTemplate } from '../../items/icons/UIItemTipsTemplate';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { dustRates } from './dustRates';
import { EMEnchantItemId } from './EMEnchantItemId';
import { UIEnchantingConfirmChange } from './UIEnchantingConfirmChange';

const OUTPUTS = [1, 2, 3] as const;
type Output = (typeof OUTPUTS)[number];

/** Turns enchanting dust into other materials: the player chooses how many of each. */
export class UIEnchantingConvert extends Panel.with({
  moneyUIItemsEx: UIItemsEx,
  item1_icon: UIItemTipsTemplate,
  item2_icon: UIItemTipsTemplate,
  item3_icon: UIItemTipsTemplate,
  /** Dust for one of each. */
  rates: [Label],
  item1_level_input: EditBox,
  item2_level_input: EditBox,
  item3_level_input: EditBox,
  /** The dust that it all takes. */
  lab_expendMH: Label,
}) {
  override depth = IPanelDepth.PanelThree;
  item1Num = 0;
  item2Num = 0;
  item3Num = 0;
  private rateOf!: Map<number, number>;

  override onShow(game: GameApplication) {
    this.rateOf = dustRates(game.staticConfig.SettingConfig);
    this.moneyUIItemsEx.setData(game, [EMEnchantItemId.Dust, ...this.rateOf.keys()]);
    for (const [index, [itemId, rate]] of [...this.rateOf].entries()) {
      this[`item${OUTPUTS[index]}_icon`].setData(game, itemId);
      this.rates[index].string = String(rate);
    }
    this.expendMFChnge();
  }

  private get counts() {
    return OUTPUTS.map((output) => this[`item${output}Num`]);
  }

  private get expendMFNum() {
    const rates = [...this.rateOf.values()];
    return this.counts.reduce((sum, count, index) => sum + count * rates[index], 0);
  }

  private expendMFChnge() {
    for (const output of OUTPUTS) {
      const box = this[`item${output}_level_input`];
      box.string = box.placeholder = String(this[`item${output}Num`]);
    }
    this.lab_expendMH.string = String(this.expendMFNum);
  }

  private choose(output: Output, count: number) {
    this[`item${output}Num`] = Math.max(0, count);
    this.expendMFChnge();
  }

  /** Whole numbers only; whatever else he has written is none. */
  private read(output: Output) {
    this.choose(output, Math.floor(Number(this[`item${output}_level_input`].string)) || 0);
  }

  // ---- Its buttons

  onBtnItem1LevelLeftClick() {
    this.choose(1, this.item1Num - 1);
  }

  onBtnItem1LevelRightClick() {
    this.choose(1, this.item1Num + 1);
  }

  item1InputValue() {
    this.read(1);
  }

  onBtnItem2LevelLeftClick() {
    this.choose(2, this.item2Num - 1);
  }

  onBtnItem2LevelRightClick() {
    this.choose(2, this.item2Num + 1);
  }

  item2InputValue() {
    this.read(2);
  }

  onBtnItem3LevelLeftClick() {
    this.choose(3, this.item3Num - 1);
  }

  onBtnItem3LevelRightClick() {
    this.choose(3, this.item3Num + 1);
  }

  item3InputValue() {
    this.read(3);
  }

  onBtnConvertConfirm() {
    const { counts, expendMFNum, game } = this;
    const { guiManager, guiTipsManager, rootModel } = game;
    if (counts.every((count) => count === 0)) {
      guiTipsManager.showTips('noSelectAnyCaiLiao');
      return;
    }
    if (!rootModel.IsEnough(EMEnchantItemId.Dust, expendMFNum, true)) return;
    const targets = new Map([...this.rateOf.keys()].map((itemId, index) => [itemId, counts[index]]));
    guiManager.pushPanel(UIEnchantingConfirmChange, { targets, expendMFNum, clonse: () => this.onBtnClosedClick() });
  }
}
