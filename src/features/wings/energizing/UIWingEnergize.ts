import { shallowRef } from '@vue/reactivity';
import { UIText } from '../../../app/UIText';
import { Button, Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMEquipSlot } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { playOnce } from '../../../ui/helpers/playOnce';
import { Repeater } from '../../../ui/helpers/Repeater';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { WingFigure } from '../WingFigure';
import { energizeChance, godTicketsFor } from '../wingRules';
import { UIWingEnergizeItem } from './UIWingEnergizeItem';

/** Seconds between two attempts of a run. */
const PAUSE = 0.1;

/** Gives power to the wing's attributes, to one of them or to each in turn. An attempt may fail. */
export class UIWingEnergize extends Panel.with({
  sp_wing: WingFigure,
  /** One for each attribute that can have power, in the order of the settings. */
  UIWingEnergizeItemList: [UIWingEnergizeItem],
  /** Where the wing lights up. */
  se_levelup: Node,
  lab_energizeSucceed: Label,
  consumeWingGodTicket: UICostIdNumTemplate,
  consumeGlod: UICostIdNumTemplate,
  btnEnergize: Button,
  btnAllEnergize: Button,
  /** Stops a run. */
  btnContinuousGetAward: Button,
  /** Keeps everything else from being tapped. */
  maskNoCanClick: Node,
}) {
  override depth = IPanelDepth.PanelOne;
  /** The attribute that gets power next. */
  private readonly selected = shallowRef(0);
  private readonly attempts = new Repeater(this);

  override onShow(game: GameApplication) {
    const { rootModel, wingDataManager } = game;
    const levels = this.attributes.map((type) => wingDataManager.getWingPowerLevels(type));
    this.selected.value = this.attributes[levels.indexOf(Math.max(...levels))];
    this.sp_wing.setData(game, rootModel.getWearEquip(EMEquipSlot.Wing)?.templateId ?? 0);
    // What an attempt brings shows when its light has gone. Whatever else changes the wing shows at once.
    this.scope.follow(
      () => [this.attempts.isBusy, ...this.attributes.map((type) => wingDataManager.getWingPowerLevels(type))],
      () => {
        if (!this.attempts.isBusy) this.updataData();
      },
    );
    this.scope.bind(this.maskNoCanClick, 'active', () => this.attempts.isBusy);
    this.scope.bind(this.btnContinuousGetAward.node, 'active', () => this.attempts.isRunning);
    for (const { node } of [this.btnAllEnergize, this.btnEnergize]) {
      this.scope.bind(node, 'active', () => !this.attempts.isRunning);
    }
  }

  private get attributes(): readonly number[] {
    return this.game.staticConfig.SettingConfig.peakArenaWingsAttribute;
  }

  /** Of the selected attribute. */
  private get level() {
    return this.game.wingDataManager.getWingPowerLevels(this.selected.value);
  }

  /** Shows the power of all attributes, and what the selected one asks for. */
  updataData() {
    const { game } = this;
    this.UIWingEnergizeItemList.forEach((item, serverWingIndex) => {
      const wingsAttribute = this.attributes[serverWingIndex];
      item.node.active = wingsAttribute !== undefined;
      if (wingsAttribute === undefined) return;
      const wingPowerLevel = game.wingDataManager.getWingPowerLevels(wingsAttribute);
      const clickCallback = (type: number) => this.showWingPowerPanelData(type);
      item.updateItem(game, { data: { wingsAttribute, wingPowerLevel, serverWingIndex }, clickCallback });
    });
    this.showWingPowerPanelData(this.selected.value);
  }

  /** Selects an attribute: its chance, and what an attempt costs. */
  showWingPowerPanelData(type: number) {
    const { game } = this;
    this.selected.value = type;
    for (const item of this.UIWingEnergizeItemList) if (item.node.active) item.updataItemData(type);
    this.lab_energizeSucceed.string = `${UIText.UIWingEnergize_succed}${this.getEnergizeSucceed()}%`;
    this.consumeWingGodTicket.setData(game, EMValueItemId.WingGodTicket, this.getWingGodTicket(), true);
    this.consumeGlod.setData(game, EMValueItemId.Gold, game.staticConfig.SettingConfig.peakArenaGoldCost, true);
  }

  getEnergizeSucceed(): number {
    return energizeChance(this.level, this.game.staticConfig.SettingConfig.peakArenaWingsLevelProbabilityParameter);
  }

  getWingGodTicket(): number {
    return godTicketsFor(this.level, this.game.staticConfig.SettingConfig.peakArenaWingsLevelCostParameter);
  }

  onBtnEnergizeClick() {
    return this.attempts.once(() => this.energize());
  }

  /** Each attribute in turn, once, from the selected one on. */
  onBtnAllEnergizeClick() {
    const { attributes } = this;
    const first = attributes.indexOf(this.selected.value);
    const turns = [...attributes.slice(first), ...attributes.slice(0, first)];
    return this.attempts.start(async () => {
      this.showWingPowerPanelData(turns.shift()!);
      if (!(await this.energize())) return false;
      if (turns.length === 0) this.showWingPowerPanelData(attributes[first]);
      return turns.length > 0;
    }, PAUSE);
  }

  /** One attempt. Resolves when it was seen; false when there was none. */
  private async energize(): Promise<boolean> {
    const { playerManager, rootModel, soundManager, staticConfig, wingDataManager } = this.game;
    const type = this.selected.value;
    const canPay =
      rootModel.IsEnough(EMValueItemId.WingGodTicket, this.getWingGodTicket(), true) &&
      rootModel.IsEnough(EMValueItemId.Gold, staticConfig.SettingConfig.peakArenaGoldCost, true);
    if (!canPay) return false;
    const slot = wingDataManager.getServerWingIndex(type);
    const response = await send(() => playerManager.playerEquips.requestUpgradeWingPowerLevel(slot));
    if (!response || !this.isValid) return false;
    const animation = response.success ? 'come' : 'fail';
    soundManager.palySound(`wing_power_${animation}`);
    // The tables may name more attributes than there are places around the wing.
    const place = this.UIWingEnergizeItemList[slot]?.node ?? this.se_levelup;
    await Promise.all([
      playOnce(place, 'effect/wing_power', { animation }),
      playOnce(this.se_levelup, 'effect/wing_grow', { animation: response.success ? 'come2' : 'fail' }),
    ]);
    if (response.success && this.isValid) this.updataData();
    return true;
  }

  onBtnHelpClick() {
    this.game.guiManager.pushPanel('UIHelpSpecial', '翅膀');
  }

  onBtnContinuousGetAwardClick() {
    this.attempts.stop();
  }
}
