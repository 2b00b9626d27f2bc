import { ref } from '@vue/reactivity';
import { levelText } from '../../../../app/amounts';
import { UIText } from '../../../../app/UIText';
import { Button, Label, Node, ProgressBar, Skeleton } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { EMQuality } from '../../../../items/enums';
import { send } from '../../../../ui/helpers/send';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { UIList } from '../../../../ui/lists/UIList';
import { UIPopListCtr } from '../../../../ui/lists/UIPopListCtr';
import { Panel } from '../../../../ui/Panel';
import { UIWingCrystalBagItemInfo } from '../bag/UIWingCrystalBagItemInfo';
import type { WingCrystalItemData } from '../WingCrystalItemData';
import { levelAfter } from './levelAfter';

type Chosen = ReadonlyMap<string, WingCrystalItemData>;

/** Raises a crystal, which takes others of its size for it. */
export class UIWingCrystalLevelUp extends Panel.with({
  itemInfo: UIWingCrystalBagItemInfo,
  labLevel: Label,
  labGain: Label,
  labExp: Label,
  barExp: ProgressBar,
  proItems: UIItemsEx,
  effect: Skeleton,
  /** What can be taken. */
  list: UIList<WingCrystalItemData>,
  objHave: Node,
  objNoHave: Node,
  labCount: Label,
  /** Up to which quality "select all" takes them. */
  filter: UIPopListCtr,
  btnLevelUp: Button,
}) {
  override goesOn = true;
  private data!: WingCrystalItemData;
  private curList: WingCrystalItemData[] = [];
  private quality = EMQuality.Blue_3;
  /** While a request is under way and while its effect plays, everything stays as it was planned. */
  private readonly isFeeding = ref(false);

  override onShow(game: GameApplication, showData: { data: WingCrystalItemData }) {
    const { wingCrystalManager } = game;
    this.data = showData.data;
    wingCrystalManager.clearLevelUpData();
    wingCrystalManager.clickLevelUpBagItemFunc = (data) => this.onItemClick(data);
    this.itemInfo.updateItem(game, this.data);
    this.effect.node.active = false;
    this.showFilter();
    this.scope.follow(
      () => wingCrystalManager.getCanLevelUpDatas(this.data),
      (datas) => this.showDatas(datas),
    );
    this.scope.follow(
      () => (this.isFeeding.value ? null : this.plan()),
      (plan) => {
        if (plan) this.showPlan(plan);
      },
    );
    this.scope.bind(this.btnLevelUp, 'interactable', () => this.chosen.size > 0 && !this.isFeeding.value);
    this.scope.bind(
      this.labCount,
      'string',
      () => `${UIText.UIWingCrystalLevelUp_chosen}\n${this.chosen.size}/${this.maxSelectCount}`,
    );
  }

  override onHide() {
    const { wingCrystalManager } = this.game;
    wingCrystalManager.clearLevelUpData();
    wingCrystalManager.clickLevelUpBagItemFunc = null;
  }

  private get maxSelectCount() {
    return this.game.staticConfig.CrystalBaseConfig.crystalOneClickSelection;
  }

  private get isMaxLevel() {
    return this.data.info.level >= this.data.conf.maxLevel;
  }

  private get chosen(): Chosen {
    return this.game.wingCrystalManager.selectLevelUpBagItemData.value;
  }

  private set chosen(chosen: Chosen) {
    this.game.wingCrystalManager.selectLevelUpBagItemData.value = chosen;
  }

  private showFilter() {
    const entries = new Map<number, string>([
      [EMQuality.Blue_3, UIText.UIWingCrystalLevelUp_blue],
      [EMQuality.Purple_4, UIText.UIWingCrystalLevelUp_purple],
      [EMQuality.Yellow_5, UIText.UIWingCrystalLevelUp_yellow],
    ]);
    this.filter.setData(this.game, entries, EMQuality.Blue_3, (quality) => {
      this.quality = quality;
    });
  }

  /** What has gone, or can't be taken any more, is no longer chosen. */
  private showDatas(datas: WingCrystalItemData[]) {
    this.curList = datas;
    this.list.setData(this.game, datas);
    this.objHave.active = datas.length > 0;
    this.objNoHave.active = datas.length === 0;
    const free = new Set(datas.filter(isFree).map(({ info }) => info.id));
    const rest = [...this.chosen].filter(([id]) => free.has(id));
    if (rest.length < this.chosen.size) this.chosen = new Map(rest);
  }

  // ---- What it becomes

  private plan() {
    const { chosen, data, game } = this;
    const { level, exp } = data.info;
    const food = [...chosen.values()].reduce((sum, one) => sum + one.getUsedExp(game), 0);
    const after = levelAfter(game.wingCrystalManager, data.conf, { level, exp }, food);
    return { ...after, level, gain: after.level - level };
  }

  private showPlan({ level, exp, need, gain }: ReturnType<UIWingCrystalLevelUp['plan']>) {
    const { data, game } = this;
    this.labLevel.string = levelText(level, 'lv.');
    this.labGain.string = gain > 0 ? `+${gain}` : '';
    this.labExp.string = need > 0 ? `${exp}/${need}` : UIText.UIWingCrystalLevelUp_full;
    this.barExp.progress = need > 0 ? exp / need : 1;
    this.proItems.setDataNoDestoryItems(game, game.wingCrystalManager.getNextLevelAttributeList(data, gain));
  }

  // ---- Choosing

  /** There is room for more experience. */
  private canAddData(chosen: Chosen): boolean {
    const { data, game } = this;
    const { wingCrystalManager } = game;
    const { level, exp } = data.info;
    const food = [...chosen.values()].reduce((sum, one) => sum + one.getUsedExp(game), 0);
    return wingCrystalManager.getLeftAllExp(data.conf) > wingCrystalManager.getAllExp(data.conf, level, exp) + food;
  }

  private tell(text: string) {
    this.game.guiManager.showTips(text);
  }

  private async onItemClick(data: WingCrystalItemData) {
    const { chosen, game } = this;
    const { info, conf } = data;
    if (this.isMaxLevel) return this.tell(UIText.UIWingCrystalLevelUp_full);
    if (info.lock) return this.tell(UIText.wingCrystal_isLock);
    if (info.inlay > 0) return this.tell(UIText.wingCrystal_isWearing);
    if (chosen.has(info.id)) {
      this.chosen = new Map([...chosen].filter(([id]) => id !== info.id));
      return;
    }
    if (chosen.size >= this.maxSelectCount) return this.tell(UIText.UIWingCrystalLevelUp_most);
    if (!this.canAddData(chosen)) return this.tell(UIText.UIWingCrystalLevelUp_enough);
    const isPrecious = conf.quality >= EMQuality.Orange_6;
    if (isPrecious && !game.wingCrystalManager.todayYiSelect() && !(await this.mayTakePrecious())) return;
    if (this.isValid && this.curList.some((one) => one.info.id === info.id)) this.choose([data]);
  }

  private choose(datas: readonly WingCrystalItemData[]) {
    this.chosen = new Map([...this.chosen, ...datas.map((data) => [data.info.id, data] as const)]);
  }

  /** Asks, unless he has ticked today that he needn't be asked. */
  private async mayTakePrecious() {
    const { guiManager, wingCrystalManager } = this.game;
    return guiManager.showConfirmWithTitle({
      richTextDesc: UIText.UIWingCrystalLevelUp_precious,
      useDefalutStyleDesc: true,
      toggleOpt: { isSelect: false },
      confirmCallback: (isTicked) => {
        if (isTicked) wingCrystalManager.saveTodayYiSelect();
      },
    });
  }

  /** The least ones first, up to the first that is locked, in use or too good. */
  onBtnSelectAllClick() {
    const { chosen, curList, maxSelectCount, quality } = this;
    if (this.isMaxLevel) return this.tell(UIText.UIWingCrystalLevelUp_full);
    if (chosen.size >= maxSelectCount) return this.tell(UIText.UIWingCrystalLevelUp_most);
    const end = curList.findIndex((data) => !isFree(data) || data.conf.quality > quality);
    const candidates = curList
      .slice(0, end < 0 ? undefined : end)
      .filter(({ info }) => !chosen.has(info.id))
      .slice(0, maxSelectCount - chosen.size);
    if (candidates.length === 0) return this.tell(UIText.UIWingCrystalLevelUp_none);
    const taken = new Map(chosen);
    for (const data of candidates) if (this.canAddData(taken)) taken.set(data.info.id, data);
    this.chosen = taken;
  }

  // ---- Feeding

  async onBtnLevelUpClick() {
    const { chosen, data, game } = this;
    if (chosen.size === 0 || this.isFeeding.value) return;
    if (this.isMaxLevel) return this.tell(UIText.UIWingCrystalLevelUp_full);
    const costIds = new Map([...chosen.keys()].entries());
    this.isFeeding.value = true;
    const isFed = await send(() => game.rootModel.player!.requestWingCrystalAddExp(data.info.id, costIds));
    if (isFed && this.isValid) {
      this.tell(UIText.levelUpSucc);
      game.soundManager.palySound('crystal_grown');
      this.effect.node.active = true;
      await this.effect.play(`come${this.proItems.items.length}`);
    }
    if (!this.isValid) return;
    this.effect.node.active = false;
    this.isFeeding.value = false;
  }
}

const isFree = ({ info }: WingCrystalItemData) => !info.lock && info.inlay === 0;
