import { countText } from '../../app/amounts';
import { Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { UIItemTipsTemplate } from '../../items/icons/UIItemTipsTemplate';
import { send } from '../../ui/helpers/send';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

export interface ConfirmChangeData {
  /** How many of each item; 0 as well. */
  targets: Map<number, number>;
  /** The dust that they take. */
  expendMFNum: number;
  /** Closes the panel on which they were chosen. */
  clonse: () => void;
}

/** Where one, two or three materials stand. */
const PLACES = [[], [0], [-80, 80], [-130, 0, 130]];

/** Shows what dust will be turned into, and does it. */
export class UIEnchantingConfirmChange extends Panel.with({
  obj_item1: Node,
  obj_item2: Node,
  obj_item3: Node,
  icons: [UIItemTipsTemplate],
  lab_item1: Label,
  lab_item2: Label,
  lab_item3: Label,
  lab_expendMH: Label,
}) {
  override depth = IPanelDepth.PanelThree;
  override isAboutOne = true;
  private data!: ConfirmChangeData;

  override onShow(game: GameApplication, data: ConfirmChangeData) {
    this.data = data;
    this.lab_expendMH.string = String(data.expendMFNum);
    const nodes = [this.obj_item1, this.obj_item2, this.obj_item3];
    const labels = [this.lab_item1, this.lab_item2, this.lab_item3];
    for (const [index, [itemId, count]] of [...data.targets].entries()) {
      this.icons[index].setData(game, itemId);
      labels[index].string = countText(count);
      nodes[index].active = count > 0;
    }
    const shown = nodes.filter(({ active }) => active);
    for (const [index, x] of PLACES[shown.length].entries()) shown[index].x = x;
  }

  /** Closes also when it fails: the player sees on the other panel what he has then, and doesn't pay twice. */
  async onBtnConvertConfirm() {
    const { data, game } = this;
    const { guiTipsManager, rootModel } = game;
    const request = () => rootModel.player!.requestExchangeEnchantsResources(data.targets);
    const answer = await send(request);
    if (answer) {
      guiTipsManager.showTips('zhuanHuaSucc');
      data.clonse();
    }
    if (this.isValid) this.onBtnClosedClick();
  }
}
