import { UIText } from '../../../app/UIText';
import { Button, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDItem } from '../../../generated/records';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { UIHelp } from '../../../ui/dialogs/UIHelp';
import { send } from '../../../ui/helpers/send';
import { Panel } from '../../../ui/Panel';
import { UIMountHeChengAttributeItem } from './UIMountHeChengAttributeItem';
import { UIMountHeChengLeftItem } from './UIMountHeChengLeftItem';
import { UIMountHeChengRightItem } from './UIMountHeChengRightItem';

/** Lets a mount take over an attribute of another one, which is used up. */
export class UIMountHeCheng extends Panel.with({
  left: UIMountHeChengLeftItem,
  right: UIMountHeChengRightItem,
  /** As large as the card, while nobody is there. */
  btnFirst: Node,
  /** What the player reads when both are there. */
  objDescs: [Node],
  cost: UICostIdNumTemplate,
  btnHeCheng: Button,
}) {
  private main!: GDItem;
  private closedFunc?: () => void;

  override onShow(game: GameApplication, { data, closedFunc }: { data: GDItem; closedFunc?: () => void }) {
    const { mountManager, playerManager, staticConfig } = game;
    this.main = data;
    this.closedFunc = closedFunc;
    mountManager.rightItem.value = null;
    const { mountFuseCostType, mountFuseCostCount } = staticConfig.SettingConfig;
    this.cost.setData(game, mountFuseCostType, mountFuseCostCount, true);
    this.left.updateItem(game, data);
    this.scope.follow(
      () => mountManager.rightItem.value,
      (mount) => {
        this.right.updateItem(game, mount);
        this.btnFirst.active = mount === null;
        for (const desc of this.objDescs) desc.active = mount !== null;
      },
    );
    // A mount can also be used up by a request whose answer was lost.
    this.scope.watch(
      () => [data, mountManager.rightItem.value].map((mount) => !mount || playerManager.itemsMap.has(mount.id)),
      ([hasMain, hasOther]) => {
        if (!hasOther) mountManager.rightItem.value = null;
        if (!hasMain) this.onBtnClosedClick();
      },
    );
  }

  override onHide() {
    this.game.mountManager.rightItem.value = null;
    this.closedFunc?.();
  }

  // ---- Who gives

  onBtnAddClick() {
    const { guiManager, guiTipsManager, mountManager } = this.game;
    if (mountManager.getFuMaList(this.main).length === 0) {
      guiTipsManager.showTips('tips_noHaveXiaoHaoMount');
      return;
    }
    guiManager.pushPanel('UIMountHeChengSelect', {
      main: this.main,
      data: mountManager.rightItem.value,
      callback: (mount) => {
        this.left.clearSelect();
        // Also when it is the same one: its attributes are chosen anew.
        if (mountManager.rightItem.value === mount) this.right.updateItem(this.game, mount);
        mountManager.rightItem.value = mount;
      },
    });
  }

  // ---- Combining

  /** What is still missing, if anything. */
  private get whatIsMissing() {
    const [old, gift] = [this.left.selectData, this.right.selectData];
    if (!this.game.mountManager.rightItem.value) return UIText.tips_UIMountHeCheng_rightItemIsNull;
    if (!old && !gift) return UIText.tips_UIMountHeCheng_noSelectAllPro;
    if (!old) return UIText.tips_UIMountHeCheng_noSelectLeftPro;
    if (!gift) return UIText.tips_UIMountHeCheng_toSelectTiHuanPro;
    return null;
  }

  onBtnHeChengClick() {
    const { game, whatIsMissing: missing } = this;
    const { mountFuseCostType, mountFuseCostCount } = game.staticConfig.SettingConfig;
    if (missing) {
      game.guiManager.showTips(missing);
      return;
    }
    if (!game.rootModel.IsEnough(mountFuseCostType, mountFuseCostCount, true)) return;
    game.guiManager.pushPanel('UIMountHeChengConfrim', {
      data: this.main,
      list: this.preview,
      callback: () => this.combine(),
    });
  }

  /** The special attributes as they will be. */
  private get preview() {
    const rows = this.left.attributes.items.map((row) => row.getComponent(UIMountHeChengAttributeItem)!);
    return rows.map((row) =>
      row.objSelect.active ? { data: this.right.selectData!, isNew: true } : { data: row.data.data, isNew: false },
    );
  }

  private async combine() {
    const { game, left, main, right } = this;
    const { guiTipsManager, mountManager, soundManager } = game;
    const { mountsInfo, rightItem } = mountManager;
    const [other, old, gift] = [rightItem.value, left.selectData, right.selectData];
    if (!mountsInfo || !other || !old || !gift) return;
    const isDone = await send(() => mountsInfo.requestCombine(main.id, other.id, old.index, gift.index));
    if (!isDone) return;
    guiTipsManager.showTips('heChengSucc');
    soundManager.palySound('mount_stage');
    if (this.isValid) this.onBtnClosedClick();
  }

  onBtnHelpClick() {
    const { guiManager, helpManager } = this.game;
    guiManager.pushPanel(UIHelp, helpManager.getHelpConf('坐骑合成'));
  }
}
