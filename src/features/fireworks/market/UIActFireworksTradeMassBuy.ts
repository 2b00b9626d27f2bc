import { getShortageText } from '../../../app/configTexts';
import { UIText } from '../../../app/UIText';
import { Label, Sprite } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { showPicture } from '../../../items/icons/showPicture';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import type { ItemMassBuyInfo } from '../../../items/trade/ItemMassBuyInfo';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { UIEditBox } from '../../../ui/widgets/UIEditBox';
import { trade } from './trade';

/** Asks how many the player buys. */
export class UIActFireworksTradeMassBuy extends Panel.with({
  icon: Sprite,
  labItemName: Label,
  editBox: UIEditBox,
  costItem: UICostIdNumTemplate,
  labBtnText: Label,
}) {
  override depth = IPanelDepth.PanelThree;
  override isAboutOne = true;
  private info!: ItemMassBuyInfo;

  override onShow(game: GameApplication, info: ItemMassBuyInfo) {
    this.info = info;
    const { editBox, scope } = this;
    this.labBtnText.string = info.btnText;
    scope.follow(
      () => info.awardConfig.value,
      ({ bundleName, icon, name }) => {
        showPicture(game, this.icon, icon, bundleName);
        this.labItemName.string = name;
      },
    );
    scope.follow(
      () => [info.buyMinCnt, info.buyMaxCnt],
      ([min, max]) => editBox.setData(game, { min, max, cur: min }),
    );
    scope.follow(
      () => editBox.curValue * info.price,
      (total) => this.costItem.setData(game, info.costConfig.value.id, total),
    );
    this.closeOnChange(() => game.actFireworksManager.activeIsOpen(), true);
  }

  onBtnBuyClick() {
    const { editBox, game, info } = this;
    const { curValue: count } = editBox;
    if (count * info.price > info.costOwnCnt) {
      return game.guiManager.showTips(getShortageText(info.costConfig.value, UIText.insufficientQuantity));
    }
    return trade(this, this.icon.node, () => info.reqBuy(count));
  }
}
