import type { UIText } from '../../../app/UIText';
import type { GDAcctAideWorker } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIList } from '../../../ui/lists/UIList';
import { EMHelperStateType as State } from '../helperStates';
import { EMUIHelperItemListType as Purpose } from './EMUIHelperItemListType';
import type { UIHelperItemExData } from './UIHelperItemEx';

export interface UIHelperItemListData {
  /** Gets whoever is picked, also the one who is picked at first. */
  callback: (helper: GDAcctAideWorker) => void;
  tytpe: Purpose;
  /** The deployment that somebody is wanted for. */
  bushuId?: number;
  /** Follows the helpers as they come, grow and go. */
  needScore?: boolean;
}

type Refusals = Partial<Record<State, keyof typeof UIText>>;

/** What the player reads who picks somebody whose hands are full. */
const REFUSALS: Partial<Record<Purpose, Refusals>> = {
  [Purpose.ToBuShu]: {
    [State.BuShuZhong]: 'Helper_buShuWuFaBuShu',
    [State.DiaoChaZhong]: 'Helper_diaoChaWuFaBuShu',
    [State.SellZhong]: 'Helper_jiShouZhongWuFaBuShu',
  },
  [Purpose.ToSell]: {
    [State.BuShuZhong]: 'Helper_buShuWuFaJIShou',
    [State.DiaoChaZhong]: 'Helper_diaoChaZhongWuFaJIShou',
    [State.Unkonw]: 'Helper_weiJieBangWuFaJIShou',
  },
  [Purpose.ToDiaoCha]: {
    [State.BuShuZhong]: 'Helper_buShuWuFaPaiQian',
    [State.DiaoChaZhong]: 'Helper_diaoChaWuFaPaiQian',
    [State.SellZhong]: 'Helper_jiShouWuFaPaiQian',
  },
};

/** All helpers of the player, to pick one, and the places that are still free. */
export class UIHelperItemList extends UIItemTemplate.with({ UIItemsEx: UIList }) {
  declare data: UIHelperItemListData;
  /** Whoever was picked last. */
  selectData: GDAcctAideWorker | null = null;

  override dataChanged() {
    this.setSelectData(null);
    if (!this.data.needScore) this.show(this.helpers);
    else {
      this.scope.follow(
        () => this.helpers,
        (helpers) => this.show(helpers),
      );
    }
  }

  private show(helpers: GDAcctAideWorker[]) {
    const { game, data } = this;
    const free = Math.max(0, game.staticConfig.AideBaseConfig.aideOwnedMax - helpers.length);
    const callback = (helper: GDAcctAideWorker) => this.onItemClick(helper);
    const isGreying = data.tytpe === Purpose.ToBuShu || data.tytpe === Purpose.ToSell;
    const cells: UIHelperItemExData[] = [
      ...helpers.map((helper) => ({ data: helper, callback, showMask: isGreying && this.rank(helper) > 0 })),
      ...Array.from({ length: free }, (_, index) => ({
        data: null,
        showBtnAdd: index === 0 && data.tytpe === Purpose.ToOpenUIManageHelper,
      })),
    ];
    this.UIItemsEx.setData(game, cells);
    const first = this.selectData ? undefined : this.firstOf(helpers);
    if (first) this.onItemClick(first);
  }

  // ---- Who stands where

  /** Those first whom the player looks for. */
  private get helpers() {
    return [...this.game.helperManager.getHelperAllList()].sort((a, b) => this.rank(a) - this.rank(b));
  }

  /** 0 is what he looks for. */
  private rank(helper: GDAcctAideWorker) {
    const { game, data } = this;
    const { helperManager } = game;
    const state = helperManager.getStateByAccountId(helper.accountId);
    const isFree = state === State.Unkonw || state === State.JieBangLe;
    switch (data.tytpe) {
      case Purpose.ToBuShu:
        if (!isFree) return 2;
        return helperManager.getBuShuShengXiaoSkillListByHelperInfo(helper, data.bushuId ?? 0).length > 0 ? 0 : 1;
      case Purpose.ToSell:
        if (!isFree) return 2;
        return state === State.JieBangLe ? 0 : 1;
      case Purpose.ToDiaoCha:
        return isFree ? 0 : 1;
      default:
        return 0;
    }
  }

  /** Who is picked before the player has picked anybody. */
  private firstOf(helpers: GDAcctAideWorker[]) {
    const { helperManager } = this.game;
    const { tytpe } = this.data;
    if (tytpe === Purpose.ToBuShu) return helpers[0];
    if (tytpe === Purpose.ToSell || tytpe === Purpose.ToDiaoCha) return undefined;
    const last = helperManager.lastManagerHelperClickItemId;
    if (last) return helpers.find(({ accountId }) => accountId === last);
    if (tytpe === Purpose.ToOpenUIManageHelper) return helpers[0];
    return helpers.find(
      ({ accountId, isNpc }) => !isNpc && helperManager.getStateByAccountId(accountId) === State.Unkonw,
    );
  }

  // ---- Picking

  private onItemClick(helper: GDAcctAideWorker) {
    const { game, data } = this;
    const refusal = REFUSALS[data.tytpe]?.[game.helperManager.getStateByAccountId(helper.accountId)];
    if (refusal) {
      game.guiTipsManager.showTips(refusal);
      return;
    }
    // Whoever plans an expedition takes him off his list with the second tap.
    if (data.tytpe !== Purpose.ToDiaoCha && helper.accountId === this.selectData?.accountId) return;
    this.setSelectData(helper);
    return data.callback(helper);
  }

  private setSelectData(helper: GDAcctAideWorker | null) {
    this.selectData = helper;
    this.game.helperManager.seledctUIHelperItemListData.value = helper;
  }
}
