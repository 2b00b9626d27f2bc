import { ref } from '@vue/reactivity';
import { levelText } from '../../../../app/amounts';
import { ClientUtil } from '../../../../app/ClientUtil';
import type { Row } from '../../../../app/data';
import { StringUtil } from '../../../../app/StringUtil';
import { UIText } from '../../../../app/UIText';
import { Label, Node, Sprite } from '../../../../engine';
import type { GDWingCrystal } from '../../../../generated/records';
import { showPicture } from '../../../../items/icons/showPicture';
import { getItemRow } from '../../../../items/itemRows';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';
import { getWorldPositionTop } from '../../../../ui/NodeUtil';
import { CrystalType } from '../CrystalType';
import { UIWingInlayCrystalType } from '../WingCrystalManager';

/** A socket of the wings, closed, empty or with its crystal. */
export class UIWingCrystalItem extends UIItemTemplate.with({
  obj_line_light: Node,
  obj_open: Node,
  obj_lock: Node,
  /** The light around a crystal. */
  kuang: Node,
  icon: Sprite,
  lab_lv: Label,
  obj_open_nohave: Node,
  obj_open_nohave_red: Node,
}) {
  declare data: Row<'CrystalSlot'>;
  readonly open = ref(false);

  private get isOwn() {
    return this.game.wingCrystalManager.curUIWingInlayCrystalType.value === UIWingInlayCrystalType.Self;
  }

  /** What lies in it; null also while it is closed. */
  private get crystal(): GDWingCrystal | null {
    const { wingCrystalManager } = this.game;
    if (!this.open.value) return null;
    return this.isOwn
      ? wingCrystalManager.getDataBySlot(this.data.id)
      : wingCrystalManager.getDataBySlot2(this.data.id);
  }

  override dataChanged() {
    const { game, data, scope, isOwn } = this;
    const { wingCrystalManager } = game;
    scope.bind(this.open, 'value', () =>
      isOwn ? wingCrystalManager.isOpenBySlot(data) : wingCrystalManager.isOpenBySlot2(data),
    );
    scope.bind(this.obj_line_light, 'active', () => this.open.value);
    scope.bind(this.obj_open, 'active', () => this.open.value);
    scope.bind(this.obj_lock, 'active', () => !this.open.value);
    scope.follow(
      () => this.crystal?.templateId ?? 0,
      (templateId) => this.showCrystal(templateId),
    );
    scope.bind(this.lab_lv, 'string', () => (this.crystal ? levelText(this.crystal.level, 'lv.') : ''));
    scope.bind(this.obj_open_nohave_red, 'active', () => isOwn && wingCrystalManager.showRedBySlot(data));
  }

  private showCrystal(templateId: number) {
    const { game, icon } = this;
    this.kuang.active = templateId > 0;
    // A plus would invite to fill another player's socket.
    this.obj_open_nohave.active = this.isOwn && templateId === 0;
    const { icon: picture, resBundle } = templateId ? getItemRow(game, templateId) : { icon: '', resBundle: '' };
    showPicture(game, icon, picture, resBundle);
  }

  onBtnClick() {
    if (this.isOwn) this.onBtnClick_Self();
    else this.onBtnClick_Other();
  }

  private onBtnClick_Self() {
    const { data, game } = this;
    const { guiManager, wingCrystalManager } = game;
    if (!this.open.value) {
      const strContent = StringUtil.stringFormat(UIText.UIWingCrystalItem_locked, data.unlockWingsRank);
      guiManager.showConfirm({ strContent, showTwoBtns: false, showBtnClsoed: true });
    } else if (!this.crystal && !wingCrystalManager.haveThisTypeData(data)) return this.offerShop();
    else guiManager.pushPanel('UIWingCrystalBag', { slot: data });
  }

  private async offerShop() {
    const { guiManager } = this.game;
    const questions: Readonly<Record<number, string>> = {
      [CrystalType.small]: UIText.wingCrystal_noHaveSmallShuiJing,
      [CrystalType.zhong]: UIText.wingCrystal_noHaveZhongShuiJing,
      [CrystalType.big]: UIText.wingCrystal_noHaveBigShuiJing,
    };
    const strContent = questions[this.data.crystalType];
    if (await guiManager.showConfirm({ strContent, showTwoBtns: true, showBtnClsoed: true })) {
      guiManager.pushPanel('UIWingCrystalShopNew');
    }
  }

  /** Tells what another player's crystal does. */
  private onBtnClick_Other() {
    const { crystal, game } = this;
    const conf = crystal && game.staticConfig.getCrystalConfigById(crystal.templateId);
    if (!conf) return;
    const text =
      conf.crystalType === CrystalType.big
        ? game.wingCrystalManager.getBigCrystalAttributeList(crystal, conf)
        : this.describeAttributes(crystal);
    const name = game.wingCrystalManager.getName(conf);
    game.showItemTipsManager.showItemTips2(name, text, getWorldPositionTop(this.node));
  }

  private describeAttributes(crystal: GDWingCrystal) {
    const { staticConfig, wingCrystalManager } = this.game;
    const lines = wingCrystalManager.getAttributeList(crystal).map(({ attributeId, num }) => {
      const row = staticConfig.getAttributeConfigById(attributeId);
      const name = row?.name ?? '';
      return `${name}  +${ClientUtil.formatPropertyValueById(attributeId, num)}`;
    });
    return lines.join('\n');
  }
}
