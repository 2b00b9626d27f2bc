import { TimeUtil } from '../../../app/TimeUtil';
import { UIText } from '../../../app/UIText';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDAcctAideWorker } from '../../../generated/records';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { EMHelperStateType, Expedition } from '../helperStates';
import { EMUIHelperItemListType } from '../roster/EMUIHelperItemListType';
import { EMUIHelperItemSecoundType } from '../roster/EMUIHelperItemSecoundType';
import { isSure } from '../roster/isSure';
import type { UIHelperFigureItemData } from '../roster/UIHelperFigureItem';
import { UIHelperItemList } from '../roster/UIHelperItemList';
import { UIHelperItemSecoundData } from '../roster/UIHelperItemSecoundData';
import { type AreaData, AreaPanel } from './AreaPanel';

/** Plans who shall explore an area, and sends them. */
export class UIInvestigateDetails extends AreaPanel.with({ UIHelperFigureItem: UIItemsEx, UIHelperItemList }) {
  override depth = IPanelDepth.PanelOne;

  /** Those who shall go, by their ids. */
  private get plan() {
    return this.game.helperManager.planDistributeHelperMap;
  }

  override onShow(game: GameApplication, data: AreaData) {
    super.onShow(game, data);
    const { time } = this.row;
    const percent = this.area?.percent ?? 0;
    const isPart = percent > 0 && percent < 100;
    this.lab_time.string = UIText.Helper_diaoChaShiJian + TimeUtil.formatTimeChinese(time);
    this.lab_progress.string = isPart
      ? UIText.Helper_buFenDiaoCha
      : UIText[percent === 0 ? 'Helper_weiDiaoCha' : 'Helper_wanQuanDiaoCha'];
    // Also when the answer got lost.
    this.scope.watch(
      () => this.area?.eventStatus === Expedition.UnderWay,
      (isUnderWay) => isUnderWay && this.goOn(),
    );
    this.plan.value = new Map();
    this.scope.watch(
      () => [...this.plan.value.keys()].filter((id) => !game.helperManager.getHelperInfoById(id)),
      (gone) => this.takeOff(gone),
    );
    this.scope.follow(
      () => [...this.plan.value.values()],
      (helpers) => this.showPlan(helpers),
    );
    this.UIHelperItemList.updateItem(game, {
      tytpe: EMUIHelperItemListType.ToDiaoCha,
      callback: (helper: GDAcctAideWorker) => this.toDiaoCha(helper),
    });
  }

  override onHide() {
    this.plan.value = new Map();
  }

  /** Those who go, and the places that are left. */
  private showPlan(helpers: GDAcctAideWorker[]) {
    const places = Array.from({ length: Math.max(this.row.countMax, helpers.length) }, (_, index) => {
      const helper = helpers[index] ?? null;
      const data: UIHelperFigureItemData = {
        gdAcctAideWorker: helper,
        playerSp: false,
        isShowBgData: true,
        isShowHelper: helper !== null,
        callback: (one) => this.toDiaoCha(one),
      };
      return data;
    });
    this.UIHelperFigureItem.setDataNoDestoryItems(this.game, places);
  }

  /** Lets the player look at a helper, and put him on the list or take him off it. */
  private async toDiaoCha(helper: GDAcctAideWorker) {
    const isPlanned = this.plan.value.has(helper.accountId);
    if (!(await this.isWanted(helper, isPlanned))) return;
    if (isPlanned) this.takeOff([helper.accountId]);
    else await this.add(helper);
  }

  private takeOff(accountIds: string[]) {
    this.plan.value = new Map([...this.plan.value].filter(([id]) => !accountIds.includes(id)));
  }

  /** Whether he has pressed the button below him. */
  private async isWanted(helper: GDAcctAideWorker, isPlanned: boolean) {
    const { ToPaiQian, ToPaiQianCheHui } = EMUIHelperItemSecoundType;
    let answer = false;
    const data = new UIHelperItemSecoundData(helper, isPlanned ? ToPaiQianCheHui : ToPaiQian);
    data.callback_paiqian = data.callback_chehui_paiqian = () => {
      answer = true;
    };
    const popup = await this.game.guiManager.pushPanelFrom(this, 'UIHelperItemSecound', data);
    await popup?.closed.promise;
    return answer && this.isValid;
  }

  private async add(helper: GDAcctAideWorker) {
    const { accountId } = helper;
    if (this.isFull()) return;
    const { helperManager } = this.game;
    if (helperManager.getStateByAccountId(accountId) === EMHelperStateType.JieBangLe) {
      const content = UIText.Helper_shiFouJiXuPaiQian;
      if (!(await isSure(this.game, { title: 'Helper_diaoCha', content, confirm: 'determine' }))) return;
      const isBound = await send(async () => helperManager.getInfo()?.requestBind(accountId));
      if (!isBound || !this.isValid || this.isFull()) return;
    }
    this.plan.value = new Map(this.plan.value).set(accountId, helper);
  }

  private isFull() {
    const isFull = this.plan.value.size >= this.row.countMax;
    if (isFull) this.game.guiTipsManager.showTips('Helper_paiQianZhuShouShangXian');
    return isFull;
  }

  async onBtngGoClick() {
    const { row } = this;
    const { guiTipsManager, helperManager } = this.game;
    const workers = new Map([...this.plan.value.keys()].map((id) => [id, id]));
    if (workers.size === 0) return guiTipsManager.showTips('Helper_zhiShaoYiWeiZhuShou');
    if (!helperManager.getIsMayInvestigate()) return guiTipsManager.showTips('Helper_diaoChaYIGeQuYu');
    const isDone = await helperManager.getInfo()?.requestExploreBegin(workers, row.id);
    if (!isDone) return;
    guiTipsManager.showTips('Helper_diaoChaKaiShi');
    if (this.isValid) this.goOn();
  }

  /** They are on their way. */
  private goOn() {
    const { guiManager, soundManager } = this.game;
    soundManager.palySound('area_go');
    guiManager.pushPanelFrom(this.openedFrom, 'UIInvestigateIng', { aideExploreConfig: this.row });
    this.onBtnClosedClick();
  }
}
