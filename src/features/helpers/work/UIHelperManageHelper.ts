import { shallowRef } from '@vue/reactivity';
import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Button, Node } from '../../../engine';
import type { GDAcctAideWorker } from '../../../generated/records';
import { EMValueItemId } from '../../../items/enums';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { playOnce } from '../../../ui/helpers/playOnce';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { EMHelperStateType as State } from '../helperStates';
import type { EMUIHelperItemListType } from '../roster/EMUIHelperItemListType';
import { isSure } from '../roster/isSure';
import { UIHelperFigureItem } from '../roster/UIHelperFigureItem';
import { UIHelperInfo } from '../roster/UIHelperInfo';
import { UIHelperItemList } from '../roster/UIHelperItemList';

type Refusals = Partial<Record<State, keyof typeof UIText>>;

/** Trains the player's helpers, binds them to him and lets them go. */
export class UIHelperManageHelper extends UIItemTemplate.with({
  UIHelperItemList,
  /** Whoever is chosen. */
  objHelper: Node,
  objNobody: Node,
  UIHelperFigureItem,
  UIHelperInfo,
  /** Where it sparkles when he has learned something. */
  effect: Node,

  btn_levelup: Button,
  btn_levelup_UICostIdNum: UICostIdNumTemplate,
  btn_bangding: Button,
  btn_jiebang: Button,
  btn_jiebang_UICostIdNum: UICostIdNumTemplate,
  btn_jiegu: Button,
}) {
  declare data: EMUIHelperItemListType;
  private readonly selected = shallowRef<GDAcctAideWorker | null>(null);

  override dataChanged() {
    const { game, scope } = this;
    const { helperManager } = game;
    this.btn_jiebang_UICostIdNum.setData(game, EMValueItemId.AideCoin, this.unbindCost, true);
    this.watchButtons();
    scope.bind(this.objHelper, 'active', () => this.helper !== null);
    scope.bind(this.objNobody, 'active', () => this.helper === null);
    this.updateItems();
    // Let go, sold, or gone by himself.
    scope.watch(
      () => this.helper !== null && !helperManager.getHelperInfoById(this.helper.accountId),
      (isGone) => isGone && this.chooseAnother(),
    );
  }

  private get helper() {
    return this.selected.value;
  }

  private get unbindCost() {
    return this.game.staticConfig.AideBaseConfig.aideUnbindCost;
  }

  // ---- Whom the player has chosen

  private updateItems() {
    this.UIHelperItemList.updateItem(this.game, {
      tytpe: this.data,
      needScore: true,
      callback: (helper: GDAcctAideWorker) => this.choose(helper),
    });
  }

  private choose(helper: GDAcctAideWorker) {
    const { game } = this;
    this.selected.value = helper;
    this.UIHelperFigureItem.updateItem(game, { gdAcctAideWorker: helper });
    this.UIHelperInfo.updateItem(game, helper);
    game.helperManager.lastManagerHelperClickItemId = helper.accountId;
  }

  private chooseAnother() {
    const { helperManager } = this.game;
    this.selected.value = null;
    helperManager.lastManagerHelperClickItemId = helperManager.getHelperAllList()[0]?.accountId ?? '';
    this.updateItems();
  }

  // ---- What can be done with him

  private watchButtons() {
    const { game, scope } = this;
    const { helperManager } = game;
    const isPlayer = () => this.helper?.isNpc === false;
    const isBound = () => helperManager.getGDPlayerAideWorker(this.helper?.accountId ?? '')?.isBind ?? true;
    scope.bind(this.btn_jiegu.node, 'active', isPlayer);
    scope.bind(this.btn_jiebang.node, 'active', () => isPlayer() && isBound());
    scope.bind(this.btn_bangding.node, 'active', () => isPlayer() && !isBound());
    scope.follow(
      () => (this.helper ? helperManager.getLevelUpCost(this.helper)?.costNum : undefined),
      (price) => {
        this.btn_levelup.node.active = price !== undefined;
        if (price !== undefined) this.btn_levelup_UICostIdNum.setData(game, EMValueItemId.AideCoin, price, true);
      },
    );
  }

  /** The helper, unless he is busy with something that keeps him from it: then the player reads so. */
  private whoIsFree(refusals: Refusals) {
    const { game, helper } = this;
    if (!helper) return null;
    const refusal = refusals[game.helperManager.getStateByAccountId(helper.accountId)];
    if (!refusal) return helper;
    game.guiTipsManager.showTips(refusal);
    return null;
  }

  private readonly about = () => this.helper?.accountId;

  async onBtnJieGu() {
    const { game, about } = this;
    const helper = this.whoIsFree({
      [State.BuShuZhong]: 'Helper_buShuWuFaJieGu',
      [State.DiaoChaZhong]: 'Helper_diaoChaWuFaJieGu',
      [State.SellZhong]: 'Helper_chuShouWuFaJieGu',
    });
    if (!helper) return;
    const content = UIText.Helper_jieGuShiQuZhuShou;
    if (!(await isSure(game, { title: 'Helper_jieGu', content, confirm: 'Helper_jieGu', about }))) return;
    const isGone = await game.helperManager.getInfo()?.requestFire(helper.accountId);
    if (isGone) game.guiTipsManager.showTips('Helper_jieGuChengGong');
  }

  async onBtnJieBang() {
    const { game, about, unbindCost } = this;
    const helper = this.whoIsFree({
      [State.BuShuZhong]: 'Helper_buShuWuFaJieBang',
      [State.DiaoChaZhong]: 'Helper_diaoChaWuFaJieBang',
    });
    if (!helper || !game.rootModel.IsEnough(EMValueItemId.AideCoin, unbindCost, true)) return;
    const content = StringUtil.stringFormat(UIText.Helper_xiaoHaoXinWuJieBang, unbindCost);
    if (!(await isSure(game, { title: 'Helper_guanLi', content, about }))) return;
    const isUnbound = await game.helperManager.getInfo()?.requestUnbind(helper.accountId);
    if (isUnbound) game.guiTipsManager.showTips('Helper_jieBangChengGong');
  }

  async onBtnBangDing() {
    const { game, about } = this;
    const helper = this.whoIsFree({ [State.SellZhong]: 'Helper_jiShouWuFaBangDing' });
    if (!helper) return;
    const content = UIText.Helper_bangDingWuFaMaiMai;
    if (!(await isSure(game, { title: 'Helper_guanLi', content, about }))) return;
    const isBound = await game.helperManager.getInfo()?.requestBind(helper.accountId);
    if (isBound) game.guiTipsManager.showTips('Helper_bangDingChengGong');
  }

  async onBtnLevelUp() {
    const { game } = this;
    const { guiTipsManager, helperManager, rootModel } = game;
    const helper = this.whoIsFree({ [State.SellZhong]: 'Helper_jiShouBuNengShengJi' });
    const cost = helper && helperManager.getLevelUpCost(helper);
    if (!cost || !rootModel.IsEnough(cost.costId, cost.costNum, true)) return;
    const hasGrown = await helperManager.getInfo()?.requestUpLevel(helper.accountId);
    if (!hasGrown) return;
    guiTipsManager.showTips('levelUpSucc');
    game.soundManager.palySound('helper_grown');
    if (this.isValid) playOnce(this.effect, 'effect/helper_grown');
  }
}
