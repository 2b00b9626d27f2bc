import { UIText } from '../../../app/UIText';
import { Button, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDAcctAideWorker } from '../../../generated/records';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { EMHelperStateType } from '../helperStates';
import { EMUIHelperItemListType } from './EMUIHelperItemListType';
import { isSure } from './isSure';
import { UIHelperInfo } from './UIHelperInfo';
import { UIHelperItemList } from './UIHelperItemList';

interface Vacancy {
  /** The deployment that somebody is wanted for. */
  bushuId: number;
  /** Gets whoever shall go there. */
  callback: (helper: GDAcctAideWorker) => unknown;
}

/** Chooses the helper for a post. */
export class UIHelperDeploySecound extends Panel.with({
  UIHelperInfo,
  UIHelperItemList,
  /** As long as nobody is chosen. */
  objNobody: Node,
  btn_comfrin: Button,
}) {
  override depth = IPanelDepth.PanelThree;
  private showData!: Vacancy;
  private selectData: GDAcctAideWorker | null = null;

  override onShow(game: GameApplication, showData: Vacancy) {
    this.showData = showData;
    this.UIHelperInfo.node.active = false;
    this.UIHelperItemList.updateItem(game, {
      tytpe: EMUIHelperItemListType.ToBuShu,
      bushuId: showData.bushuId,
      callback: (helper: GDAcctAideWorker) => this.choose(helper),
    });
  }

  private choose(helper: GDAcctAideWorker) {
    this.selectData = helper;
    this.objNobody.active = false;
    this.UIHelperInfo.node.active = true;
    this.UIHelperInfo.updateItem(this.game, helper);
  }

  /** Whoever isn't bound to the player has to be before he gets a post. */
  async onBtnComfrinClickEx() {
    const { game, selectData: helper } = this;
    if (!helper) return;
    const { helperManager } = game;
    const isUnbound = helperManager.getStateByAccountId(helper.accountId) === EMHelperStateType.JieBangLe;
    if (isUnbound) {
      const content = UIText.Helper_weiBangDingBuShuShuoMing;
      if (!(await isSure(game, { title: 'Helper_buShu', content }))) return;
      if (!(await helperManager.getInfo()?.requestBind(helper.accountId))) return;
    }
    if (this.isValid) await this.onBtnComfrinClick(helper);
  }

  private async onBtnComfrinClick(helper: GDAcctAideWorker) {
    const { game, showData } = this;
    if (!(await isSure(game, { title: 'Helper_buShu', content: UIText.Helper_buShuShuoMing }))) return;
    // Closed first: what follows belongs to the post.
    this.onBtnClosedClick();
    await showData.callback(helper);
  }
}
