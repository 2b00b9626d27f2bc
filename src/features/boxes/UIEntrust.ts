import type { Ref } from '@vue/reactivity';
import { levelText } from '../../app/amounts';
import { EMFunctionType } from '../../app/EMFunctionType';
import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { PopListItemData } from '../../ui/lists/PopListItemData';
import { UIPopList } from '../../ui/lists/UIPopList';
import { Panel } from '../../ui/Panel';
import { UITools } from '../../ui/UITools';
import { EMEquipSellOrFenJieType } from '../equipment/EMEquipSellOrFenJieType';
import { UIEntrustFunctionButton } from './UIEntrustFunctionButton';
import { UIEntrustQualityPopListItem } from './UIEntrustQualityPopListItem';

const GAP = 4;

/** The settings of automatic opening. Each change is saved at once. */
export class UIEntrust extends Panel.with({
  btnQuality: UIEntrustFunctionButton,
  objQualityPopListPanel: Node,
  UIDelegeteQualityPopListItemList: [UIEntrustQualityPopListItem],
  btnBoxNum: UIEntrustFunctionButton,
  objBoxNumPopListPanel: Node,
  UIBoxNumItem: [UIEntrustQualityPopListItem],

  // The two conditions: each has a tick, and two attributes once it is ticked.
  labCondition1: Label,
  labCondition2: Label,
  /** Only beside a first one. */
  objCondition2: Node,
  btnPro1: UIEntrustFunctionButton,
  btnPro2: UIEntrustFunctionButton,
  btnPro3: UIEntrustFunctionButton,
  btnPro4: UIEntrustFunctionButton,
  UIPopList,
  objBtnPanelPro1Pro2DuiHao: Node,
  objBtnPanelPro3Pro4DuiHao: Node,

  /** Keeps all pieces of the best qualities. */
  objBtnPanel5DuiHao: Node,
  /** For those who can fight in the arena. */
  btnFightItemIsFullToStop: Button,
  objBtnFightItemIsFullToStopDuiHao: Node,

  // What becomes of the others; a tap on one button changes to the other.
  /** What he gets for the gear that it doesn't keep. */
  labBrings: Label,
  btnSell: Button,
  btnFenJie: Button,
}) {
  override closesOutside = true;
  private showData!: { btnConfrim: () => void };

  override onShow(game: GameApplication, showData: { btnConfrim: () => void }) {
    this.showData = showData;
    const { entrustManager } = game;
    entrustManager.initData();
    this.initLists();
    this.initAttributes();

    const { scope } = this;
    const { usedPro1AndPro2: first, usedPro3AndPro4: second } = entrustManager;
    this.showCondition(first, this.objBtnPanelPro1Pro2DuiHao, [this.btnPro1, this.btnPro2], this.labCondition1, [
      UIText.UIEntrust_noCondition_1,
      UIText.UIEntrust_condition_1,
    ]);
    this.showCondition(second, this.objBtnPanelPro3Pro4DuiHao, [this.btnPro3, this.btnPro4], this.labCondition2, [
      UIText.UIEntrust_noCondition_2,
      UIText.UIEntrust_condition_2,
    ]);
    scope.bind(this.objCondition2, 'active', () => first.value || second.value);
    scope.bind(this.objBtnPanel5DuiHao, 'active', () => entrustManager.usedPro5.value);
    const stopsWhenFull = () => entrustManager.isFightItemIsFullToStop.value;
    scope.bind(this.objBtnFightItemIsFullToStopDuiHao, 'active', stopsWhenFull);
    this.btnFightItemIsFullToStop.node.active = game.functionManager.IsOpen(EMFunctionType.ModuleArena);
    const isSold = () => entrustManager.sellorfenjie.value === EMEquipSellOrFenJieType.Sell;
    scope.bind(this.btnSell.node, 'active', isSold);
    scope.bind(this.labBrings, 'string', () => (isSold() ? UIText.UIEntrust_soldNote : UIText.UIEntrust_fenJieNote));
    scope.bind(this.btnFenJie.node, 'active', () => !isSold());
  }

  /** Changes a setting for good. */
  private set<T>(setting: Ref<T>, value: T) {
    setting.value = value;
    this.game.entrustManager.onSaveEntrustData();
  }

  private showCondition(
    isUsed: Ref<boolean>,
    tick: Node,
    choices: UIEntrustFunctionButton[],
    label: Label,
    [unused, used]: [string, string],
  ) {
    const { scope } = this;
    for (const node of [tick, ...choices.map((choice) => choice.node)]) scope.bind(node, 'active', () => isUsed.value);
    scope.bind(label, 'string', () => (isUsed.value ? used : unused));
  }

  // ---- Quality and number of boxes

  private initLists() {
    const { entrustManager } = this.game;
    const { quality, boxNum } = entrustManager;
    const { UIDelegeteQualityPopListItemList: qualities, UIBoxNumItem: numbers } = this;
    this.showChoice(quality, this.btnQuality, qualities, (value) => entrustManager.getQualityPopBtnName(value));
    this.showChoice(boxNum, this.btnBoxNum, numbers, String);
    for (const row of qualities) row.onShow((value) => this.chooseQuality(value));
    for (const row of numbers) {
      row.onShow((value) => this.chooseBoxNum(value));
      if (row.lock) row.lock.active = this.isLocked(row.index);
    }
    UITools.AddButtonEvent(this.btnQuality.btn, this.onBtnQualityClick, this, true);
    UITools.AddButtonEvent(this.btnBoxNum.btn, this.onBoxNumClick, this, true);
  }

  private showChoice(
    setting: Ref<number>,
    button: UIEntrustFunctionButton,
    rows: UIEntrustQualityPopListItem[],
    name: (value: number) => string,
  ) {
    button.setCommom();
    this.scope.follow(
      () => setting.value,
      (value) => {
        button.lab.string = name(value);
        for (const row of rows) row.showSelect(row.index === value);
      },
    );
  }

  /** Shows a list below its button. */
  private hang(list: Node, { node }: UIEntrustFunctionButton) {
    const { x, y } = this.below(node, list.parent!);
    list.setPosition(x, y);
    list.active = true;
  }

  private below(button: Node, parent: Node) {
    const { x, y } = button.toWorld(0, -button.height / 2 - GAP);
    return parent.toLocal(x, y);
  }

  onBtnQualityClick() {
    this.hang(this.objQualityPopListPanel, this.btnQuality);
    this.btnQuality.setPress();
  }

  onBtnClsoedQualityPopListClick() {
    this.objQualityPopListPanel.active = false;
    this.btnQuality.setCommom();
  }

  private chooseQuality(value: number) {
    this.set(this.game.entrustManager.quality, value);
    this.onBtnClsoedQualityPopListClick();
  }

  onBoxNumClick() {
    this.hang(this.objBoxNumPopListPanel, this.btnBoxNum);
    this.btnBoxNum.setPress();
  }

  onBtnClsoedBoxNumListClick() {
    this.objBoxNumPopListPanel.active = false;
    this.btnBoxNum.setCommom();
  }

  /** Higher box levels open more at once. */
  private chooseBoxNum(value: number) {
    const { entrustManager, guiManager } = this.game;
    const level = levelText(this.levelFor(value), '');
    if (this.isLocked(value)) guiManager.showTips(UIText.box + level + UIText.levelUnlock);
    else this.set(entrustManager.boxNum, value);
    this.onBtnClsoedBoxNumListClick();
  }

  private isLocked(count: number) {
    return this.game.playerManager.boxLevel < this.levelFor(count);
  }

  /** The box level that it takes to open so many at once. */
  private levelFor(count: number) {
    const { entrustDoubleSpeedBoxLevel, entrustTripleSpeedBoxLevel } = this.game.staticConfig.SettingConfig;
    return [0, entrustDoubleSpeedBoxLevel, entrustTripleSpeedBoxLevel][count - 1];
  }

  // ---- Attributes

  private initAttributes() {
    const { entrustManager } = this.game;
    const { pro1, pro2, pro3, pro4 } = entrustManager;
    const choices = [
      [this.btnPro1, pro1, this.onBtnPro1Click],
      [this.btnPro2, pro2, this.onBtnPro2Click],
      [this.btnPro3, pro3, this.onBtnPro3Click],
      [this.btnPro4, pro4, this.onBtnPro4Click],
    ] as const;
    for (const [button, setting, onClick] of choices) {
      this.showChoice(setting, button, [], (value) => entrustManager.getProPopBtnName(value));
      UITools.AddButtonEvent(button.btn, onClick, this, true);
    }
  }

  onBtnPro1Click() {
    const { entrustManager } = this.game;
    this.dropDown(this.btnPro1, entrustManager.pro1, entrustManager.getPro1PopList());
  }

  onBtnPro2Click() {
    const { entrustManager } = this.game;
    this.dropDown(this.btnPro2, entrustManager.pro2, entrustManager.getPro2PopList());
  }

  onBtnPro3Click() {
    const { entrustManager } = this.game;
    this.dropDown(this.btnPro3, entrustManager.pro3, entrustManager.getPro1PopList());
  }

  onBtnPro4Click() {
    const { entrustManager } = this.game;
    this.dropDown(this.btnPro4, entrustManager.pro4, entrustManager.getPro2PopList());
  }

  /** Lets the player choose from a list below the button. */
  private dropDown(button: UIEntrustFunctionButton, setting: Ref<number>, list: PopListItemData[]) {
    const { UIPopList, game } = this;
    const onChosen = ({ id }: PopListItemData) => {
      this.set(setting, id);
      button.setCommom();
    };
    button.setPress();
    UIPopList.setData(game, list, onChosen, () => button.setCommom());
    UIPopList.showPanel(setting.value, this.below(button.node, UIPopList.node));
  }

  // ---- Ticks and switches

  onBtnPanelPro1Pro2Select() {
    this.flip(this.game.entrustManager.usedPro1AndPro2);
  }

  onBtnPanelPro3Pro4Select() {
    this.flip(this.game.entrustManager.usedPro3AndPro4);
  }

  onBtnPanelPro5() {
    this.flip(this.game.entrustManager.usedPro5);
  }

  onBtnFightItemIsFullToStopClick() {
    this.flip(this.game.entrustManager.isFightItemIsFullToStop);
  }

  private flip(setting: Ref<boolean>) {
    this.set(setting, !setting.value);
  }

  onBtnSellClick() {
    const { entrustManager, functionManager } = this.game;
    // Agreed with the operator: until gear can be recycled the button is there and does nothing.
    if (functionManager.IsOpen(EMFunctionType.Resolution)) {
      this.set(entrustManager.sellorfenjie, EMEquipSellOrFenJieType.FenJie);
    }
  }

  onBtnFenJieClick() {
    this.set(this.game.entrustManager.sellorfenjie, EMEquipSellOrFenJieType.Sell);
  }

  // ---- Start

  onBtnConfrimClick() {
    const { entrustManager, guiTipsManager, playerManager } = this.game;
    if (entrustManager.stopsForTickets()) guiTipsManager.showTips('ticketIsFull');
    else if (playerManager.boxCount <= 0) guiTipsManager.showTips('noHaveBox');
    else {
      this.showData.btnConfrim();
      entrustManager.onEntrustStart();
      this.onBtnClosedClick();
    }
  }
}
