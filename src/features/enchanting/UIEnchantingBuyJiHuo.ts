import { StringDefine } from '../../app/StringDefine';
import { StringUtil } from '../../app/StringUtil';
import { TimeUtil } from '../../app/TimeUtil';
import { UIText } from '../../app/UIText';
import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { EMEquipSlot } from '../../generated/records';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';
import { ask, secondsActive, wantsTime } from './activeTime';

/** Sells active time for the enchantment of a slot. */
export class UIEnchantingBuyJiHuo extends Panel.with({
  /** What the player gets. */
  labTitle: Label,
  labCD: Label,
  btnBuyUICostIdNum: UICostIdNumTemplate,
}) {
  override depth = IPanelDepth.PanelThree;
  private slot!: EMEquipSlot;

  override onShow(game: GameApplication, { equipTypeId }: { equipTypeId: EMEquipSlot }) {
    this.slot = equipTypeId;
    const { EnchatsActiveCostByDiamond, EnchantsActiveTimeByDiamond } = game.staticConfig.SettingConfig;
    this.btnBuyUICostIdNum.setData(game, EMValueItemId.Diamond, EnchatsActiveCostByDiamond, true);
    this.labTitle.string = StringUtil.stringFormat(
      UIText.UIEnchantingBuyJiHuo_desc,
      EnchantsActiveTimeByDiamond / 3600,
    );
    this.scope.bind(this.labCD, 'string', () => {
      const seconds = secondsActive(game, equipTypeId);
      const state = seconds > 0 ? `${UIText.jiHuoZhong}…` : UIText.noJiHuo;
      return state + StringDefine.NewLine + TimeUtil.formatTime(seconds);
    });
  }

  async onBtnBuy() {
    const { game, slot } = this;
    const { guiTipsManager, rootModel, staticConfig } = game;
    const { EnchatsActiveCostByDiamond, EnchantsActiveTimeByDiamond } = staticConfig.SettingConfig;
    if (!rootModel.IsEnough(EMValueItemId.Diamond, EnchatsActiveCostByDiamond, true)) return;
    if (!(await this.isWorthIt()) || !(await wantsTime(game, slot, EnchantsActiveTimeByDiamond))) return;
    await rootModel.player!.requestActiveEnchants(slot);
    guiTipsManager.showTips('jiHuoSucc');
    if (this.isValid) this.onBtnClosedClick();
  }

  /** An enchantment that adds nothing yet adds nothing, however long it is active. */
  private async isWorthIt() {
    const { game, slot } = this;
    const level = game.playerManager.enchants.get(slot)?.level ?? 0;
    const row = game.staticConfig.EnchantsConfigList.find((row) => row.subType === slot && row.level === level);
    return row?.value !== 0 || ask(game, UIText.UIEnchanting_text_noBonus);
  }
}
