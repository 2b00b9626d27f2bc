import type { Row } from '../../../../app/data';
import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Label, Node } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { UIList } from '../../../../ui/lists/UIList';
import { Panel } from '../../../../ui/Panel';
import { UITools } from '../../../../ui/UITools';
import type { WingCrystalItemData } from '../WingCrystalItemData';
import { UIWingCrystalBagItemInfo } from './UIWingCrystalBagItemInfo';

/** All of the player's crystals; or, opened for a socket, those that fit into it. */
export class UIWingCrystalBag extends Panel.with({
  obj_title1_red: Node,
  obj_title3: Node,
  lab_shuijing_title: Label,
  UIListView: UIList<WingCrystalItemData>,
  obj_havepanel: Node,
  obj_nohavePanel: Node,
  itemInfo: UIWingCrystalBagItemInfo,
  /** Without a socket. */
  obj_bag: Node,
  /** Also in the empty one. */
  lab_count: [Label],
  /** With one: take the crystal out, put it in, or read that another socket has it. */
  obj_wearOrOff: Node,
  btn_off: Node,
  btn_wear: Node,
  btn_wearSucc: Node,
}) {
  private slot?: Row<'CrystalSlot'>;

  override onShow(game: GameApplication, showData?: { slot: Row<'CrystalSlot'> }) {
    const { wingCrystalManager } = game;
    this.slot = showData?.slot;
    const isForSocket = !!this.slot;
    this.obj_title1_red.active = this.obj_bag.active = !isForSocket;
    this.obj_title3.active = this.obj_wearOrOff.active = isForSocket;
    this.lab_shuijing_title.string = this.slot ? wingCrystalManager.getCrystalTypeText(this.slot.crystalType) : '';
    UITools.AddButtonEvent(this.itemInfo.btn_lock!, this.onBtnLockClick, this, true, game);

    wingCrystalManager.clearBagData();
    wingCrystalManager.clickBagItemFunc = (data) => this.onBagItemClick(data);
    this.scope.follow(
      () => this.getDatas(),
      (datas) => this.showDatas(datas),
    );
    for (const label of this.lab_count) {
      label.node.active = !isForSocket;
      this.scope.bind(label, 'string', () => UIText.wingCrystal_bagLimit_MaoHao + wingCrystalManager.getBagShowCount());
    }
    if (this.slot) this.followSocket(this.slot.id);
  }

  override onHide() {
    const { wingCrystalManager } = this.game;
    wingCrystalManager.clearBagData();
    wingCrystalManager.clickBagItemFunc = null;
  }

  /** The crystal in this socket comes first. */
  private getDatas(): WingCrystalItemData[] {
    const datas = this.game.wingCrystalManager.getBagDatas(this.slot);
    const isHere = ({ info }: WingCrystalItemData) => info.inlay === this.slot?.id;
    return [...datas.filter(isHere), ...datas.filter((data) => !isHere(data))];
  }

  private showDatas(datas: WingCrystalItemData[]) {
    this.UIListView.setData(this.game, datas);
    this.obj_havepanel.active = datas.length > 0;
    this.obj_nohavePanel.active = datas.length === 0;
    const isThere = datas.some(({ info }) => info.id === this.selected?.info.id);
    if (!isThere && datas.length > 0) this.onBagItemClick(datas[0]);
  }

  private followSocket(slotId: number) {
    const inlay = () => this.selected?.info.inlay;
    this.scope.bind(this.btn_off, 'active', () => inlay() === slotId);
    this.scope.bind(this.btn_wear, 'active', () => inlay() === 0);
    this.scope.bind(this.btn_wearSucc, 'active', () => (inlay() ?? 0) > 0 && inlay() !== slotId);
  }

  private get selected() {
    return this.game.wingCrystalManager.selectBagItemData.value;
  }

  private onBagItemClick(data: WingCrystalItemData) {
    if (data.info.id === this.selected?.info.id) return;
    this.game.wingCrystalManager.selectBagItemData.value = data;
    this.itemInfo.updateItem(this.game, data);
  }

  // ---- Its buttons

  async onBtnLockClick() {
    const { guiTipsManager, rootModel } = this.game;
    const info = this.selected?.info;
    if (!info) return;
    const isLock = !info.lock;
    await rootModel.player!.requestWingCrystalLock(info.id, isLock);
    guiTipsManager.showTips(isLock ? 'wingCrystal_lockSucc' : 'wingCrystal_unlockSucc');
  }

  onBtnToLevelUpClick() {
    if (this.selected) this.game.guiManager.pushPanel('UIWingCrystalLevelUp', { data: this.selected });
  }

  async onBtnOffClick() {
    const { game, selected, slot } = this;
    if (!selected || !slot) return;
    await game.rootModel.player!.requestWingCrystalInlayDown(slot.id, selected.info.id);
    this.finish(UIText.wingCrystal_offSucc);
  }

  /** What was tapped goes in, whatever is tapped while the old crystal comes out. */
  async onBtnWearClick() {
    const { game, selected, slot } = this;
    if (!selected || !slot) return;
    const { guiManager, wingCrystalManager } = game;
    const { bool, value } = wingCrystalManager.canWearCrystal(selected, slot);
    if (!bool) {
      const strContent = StringUtil.stringFormat(UIText.wingCrystal_noCanWearContent, value);
      guiManager.showConfirm({ strContent, showTwoBtns: false, showBtnClsoed: true });
      return;
    }
    const player = game.rootModel.player!;
    const old = wingCrystalManager.getDataBySlot(slot.id);
    if (old) await player.requestWingCrystalInlayDown(slot.id, old.id);
    await player.requestWingCrystalInlayUp(slot.id, selected.info.id);
    game.soundManager.palySound('crystal_set');
    this.finish(UIText.wingCrystal_wearSucc);
  }

  private finish(tip: string) {
    this.game.guiManager.showTips(tip);
    this.onBtnClosedClick();
  }

  /** There are none yet. */
  onBtnGetClick() {
    this.game.guiManager.pushPanel('UIWingCrystalShopNew');
  }
}
