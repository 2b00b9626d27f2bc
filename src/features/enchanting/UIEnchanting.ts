import { AttributeItemData } from '../../app/AttributeItemData';
import { ClientUtil } from '../../app/ClientUtil';
import { CostIdNumData } from '../../app/DataTypes';
import type { Row } from '../../app/data';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, ProgressBar } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { EMEquipSlot } from '../../generated/records';
import { UIAttributeItem } from '../../items/attributes/UIAttributeItem';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { UIHelp } from '../../ui/dialogs/UIHelp';
import { countdown } from '../../ui/helpers/countdown';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { activeSlots, ask, secondsActive, wantsTime } from './activeTime';
import { EMEnchantItemId } from './EMEnchantItemId';
import { EnchantingTable } from './EnchantingTable';
import { UIEnchantingBuyJiHuo } from './UIEnchantingBuyJiHuo';
import { UIEnchantingConvert } from './UIEnchantingConvert';

export interface EnchantingData {
  /** The slot. */
  equipTypeId: EMEquipSlot;
}

/** Seconds until the dust of a step has reached the piece. */
const POURING = 0.45;

/** Of a slot that was never enchanted. */
const NONE = { level: 0, endAt: 0, progress: 0, requestProgress: 0 };

/** Enchants a slot of the equipment, step by step, and keeps the enchantment active. */
export class UIEnchanting extends Panel.with({
  /** The enchanting materials that the player holds. */
  moneyUIItemsEx: UIItemsEx,
  // The slot
  table: EnchantingTable,
  labPosition: Label,
  labLevel: Label,
  // Its active time
  objJiHuo: Node,
  objNoJiHuo: Node,
  labCD: Label,
  btnQuXiao: Node,
  labFuMoJiHuoState: Label,
  // The way to the next level
  slider: ProgressBar,
  sliderLab: Label,
  sliderFull: Node,
  // What it raises, now and with the next level
  UIAttributeItem,
  objAttArrow: Node,
  labAttAdd: Label,
  /** What one step costs; at the highest level the other part shows. */
  objPanel: Node,
  objMaxLevelPanel: Node,
  costUIItemsEx: UIItemsEx,
  btnFuMoUICost: UICostIdNumTemplate,
  objBtnFuMoBg: Node,
  /** In its place while the player lacks something. */
  objBtnFuMoBgGray: Node,
}) {
  override goesOn = true;
  private slot!: EMEquipSlot;
  /** By levels, from 0 on. */
  private enchantsConfigList: Row<'Enchants'>[] = [];

  // ---- What it shows

  override onShow(game: GameApplication, { equipTypeId: slot }: EnchantingData) {
    const { staticConfig } = game;
    this.slot = slot;
    this.enchantsConfigList = staticConfig.EnchantsConfigList.filter(({ subType }) => subType === slot);
    this.labPosition.string = staticConfig.getEnchantsIndexConfigById(slot)?.name ?? '';
    this.table.showPiece(game, slot);
    const { Dust, LifeCrystal, ManaCrystal, Core } = EMEnchantItemId;
    this.moneyUIItemsEx.setData(game, [Dust, LifeCrystal, ManaCrystal, Core]);
    this.scope.follow(
      () => this.enchantment.level,
      (level, before) => {
        this.setData(level);
        if (before !== undefined && level > before) this.scheduleOnce(() => this.celebrate(), POURING);
      },
    );
    this.showProgress();
    this.showTime();
    this.scope.bind(this.objBtnFuMoBgGray, 'active', () => !this.canPay);
    this.scope.bind(this.objBtnFuMoBg, 'active', () => this.canPay);
  }

  setData(level: number) {
    const { game, enchantsConfigList } = this;
    const highest = enchantsConfigList.at(-1)!.level;
    const isMaxLevel = level >= highest;
    this.table.showLevel(level, highest);
    this.labLevel.string = StringUtil.stringFormat(`${UIText.fumoLevel} {0}/{1}`, level, highest);
    for (const node of [this.objPanel, this.objAttArrow, this.labAttAdd.node]) node.active = !isMaxLevel;
    for (const node of [this.objMaxLevelPanel, this.sliderFull]) node.active = isMaxLevel;

    const { attribute, value, goldCost } = this.row;
    this.UIAttributeItem.updateItem(game, new AttributeItemData(attribute, value));
    const next = this.rowOf(level + 1);
    if (next) this.labAttAdd.string = ClientUtil.formatPropertyValueById(attribute, next.value);
    this.costUIItemsEx.setData(game, this.costDataList);
    this.btnFuMoUICost.setData(game, EMValueItemId.Gold, goldCost, true);
  }

  private celebrate() {
    this.game.soundManager.palySound('enchant_level');
    this.table.celebrate();
  }

  private showProgress() {
    const isMaxLevel = () => !this.rowOf(this.enchantment.level + 1);
    this.scope.bind(this.slider, 'progress', () => {
      const { progress, requestProgress } = this.enchantment;
      if (isMaxLevel()) return 1;
      return requestProgress && progress / requestProgress;
    });
    this.scope.bind(this.sliderLab, 'string', () => {
      const { progress, requestProgress } = this.enchantment;
      return isMaxLevel() || !requestProgress ? '' : `${progress}/${requestProgress}`;
    });
  }

  private showTime() {
    const { game, scope, slot } = this;
    const { EnchantsMaxActiveTime, EnchantsMaxActiveType } = game.staticConfig.SettingConfig;
    const isActive = () => secondsActive(game, slot) > 0;
    scope.bind(this.objJiHuo, 'active', isActive);
    scope.bind(this.btnQuXiao, 'active', isActive);
    scope.bind(this.objNoJiHuo, 'active', () => !isActive());
    countdown(game, scope, this.labCD, () => this.enchantment.endAt);
    scope.follow(
      () => secondsActive(game, slot) / EnchantsMaxActiveTime,
      (part) => this.table.showTime(part),
    );
    scope.bind(this.labFuMoJiHuoState, 'string', () =>
      StringUtil.stringFormat(UIText.UIEnchanting_activeSlots, activeSlots(game).length, EnchantsMaxActiveType),
    );
  }

  private rowOf(level: number) {
    return this.enchantsConfigList.find((row) => row.level === level);
  }

  private get enchantment() {
    return this.game.playerManager.enchants.get(this.slot) ?? NONE;
  }

  /** Of its level. One that only a newer version of the game knows does what the highest does. */
  private get row() {
    return this.rowOf(this.enchantment.level) ?? this.enchantsConfigList.at(-1)!;
  }

  /** The items that one step costs. */
  private get costDataList(): CostIdNumData[] {
    const { itemCost, itemCostCount } = this.row;
    return itemCost.flatMap((id, index) =>
      itemCostCount[index] > 0 ? new CostIdNumData(id, itemCostCount[index]) : [],
    );
  }

  private get canPay() {
    const costs = [...this.costDataList, new CostIdNumData(EMValueItemId.Gold, this.row.goldCost)];
    return costs.every(({ costId, costNum }) => this.game.rootModel.getItemCount(costId) >= costNum);
  }

  // ---- Its buttons

  async onBtnFuMoClick() {
    const { canPay, game, slot } = this;
    if (!canPay) {
      game.guiTipsManager.showTips('itemNotEnough');
      return;
    }
    const { rootModel, staticConfig } = game;
    if (!(await wantsTime(game, slot, staticConfig.SettingConfig.EnchantsActiveTime))) return;
    await rootModel.player!.requestUpgradeEnchants(slot);
    if (!this.isValid) return;
    game.soundManager.palySound('enchant_dust');
    this.table.pour();
  }

  /** Gives up the time that is left. */
  async onBtnQuXiaoClick() {
    const { game, slot } = this;
    if (!(await ask(game, UIText.UIEnchanting_text_quxiaoFuMo))) return;
    await game.rootModel.player!.requestResetEnchants(slot);
    game.guiTipsManager.showTips('tips_UIEnchanting_quxiaoFuMoSucc');
  }

  onBtnBuyClick() {
    this.game.guiManager.pushPanel(UIEnchantingBuyJiHuo, { equipTypeId: this.slot });
  }

  onBtnZhuanHuaClick() {
    this.game.guiManager.pushPanel(UIEnchantingConvert);
  }

  onBtnHelpClick() {
    const { guiManager, helpManager } = this.game;
    guiManager.pushPanel(UIHelp, { ...helpManager.getHelpConf('附魔2'), imageAlats: ['showequip_fenjie_sell'] });
  }
}
