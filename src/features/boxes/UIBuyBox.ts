import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Button, Label, Node } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { EMValueItemId } from '../../items/enums';
import { UICostIdNumTemplate } from '../../items/icons/UICostIdNumTemplate';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { Panel } from '../../ui/Panel';

/** Sells boxes for diamonds, a few groups a day. */
export class UIBuyBox extends Panel.with({
  btnBuy: Button,
  /** In its place when no group is left. */
  btnBuyGray: Node,
  btnBuyUICostIdNum: UICostIdNumTemplate,
  labTime: Label,
  labDesc: Label,
  labNoTimeDesc: Label,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { playerManager } = game;
    const { scope } = this;
    scope.follow(
      () => playerManager.buyBoxPrice,
      (price) => this.btnBuyUICostIdNum.setData(game, EMValueItemId.Diamond, price, true),
    );
    scope.bind(this.labDesc, 'string', () => UIText.UIBuyBox_get + playerManager.buyBoxGotCount);
    scope.follow(
      () => playerManager.buyBoxGroupLimit,
      (groups) => {
        this.labTime.string = StringUtil.stringFormat(UIText.surplusNum, groups);
        this.btnBuy.node.active = this.labDesc.node.active = groups > 0;
        this.btnBuyGray.active = this.labNoTimeDesc.node.active = groups <= 0;
      },
    );
  }

  async onBtnDiamondBuyClick() {
    const { guiTipsManager, playerManager, rootModel } = this.game;
    if (!rootModel.IsEnough(EMValueItemId.Diamond, playerManager.buyBoxPrice, true)) return;
    await rootModel.player!.requestBuyBoxGroup();
    guiTipsManager.showTips('buySucc');
    this.onBtnClosedClick();
  }
}
