import { levelText } from '../../../app/amounts';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GDAcctAideWorker } from '../../../generated/records';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';
import { UIPlayerIcon } from '../../profile/UIPlayerIcon';
import { EMHelperStateType as State } from '../helperStates';
import { showFace } from './showFace';

export interface UIHelperItemData {
  helper: GDAcctAideWorker;
  callback: (helper: GDAcctAideWorker) => void;
}

/** What a helper is busy with. */
const NEWS: Record<State, keyof typeof UIText | null> = {
  [State.Unkonw]: null,
  [State.JieBangLe]: 'UIHelperItem_unbound',
  [State.SellZhong]: 'UIHelperItem_onSale',
  [State.DiaoChaZhong]: 'UIHelperItem_exploring',
  [State.BuShuZhong]: 'UIHelperItem_posted',
};

/** A helper's card: who he is, and what he is busy with. */
export class UIHelperItem extends UIItemTemplate.with({
  face: UIPlayerIcon,
  labName: Label,
  labLevel: Label,
  objState: Node,
  labState: Label,
  /** Somebody else is looked for. */
  mask: Node,
  /** He was picked, or is on the list of those who will go. */
  objSelect: Node,
  objPlanned: Node,
}) {
  declare data: UIHelperItemData;

  override dataChanged() {
    const { game, scope } = this;
    const { helper } = this.data;
    const { helperManager, playerManager } = game;
    const { accountId } = helper;
    showFace(game, scope, this.face, helper);
    scope.bind(this.labName, 'string', () => playerManager.getPlayerName(helper.accNickName));
    scope.bind(this.labLevel, 'string', () => levelText(helper.level));
    scope.follow(
      () => helperManager.getStateByAccountId(accountId),
      (state) => {
        const news = NEWS[state];
        this.objState.active = news !== null;
        if (news) this.labState.string = UIText[news];
      },
    );
    scope.bind(
      this.objSelect,
      'active',
      () => helperManager.seledctUIHelperItemListData.value?.accountId === accountId,
    );
    scope.bind(this.objPlanned, 'active', () => helperManager.planDistributeHelperMap.value.has(accountId));
  }

  onBtnClick() {
    return this.data.callback(this.data.helper);
  }
}
