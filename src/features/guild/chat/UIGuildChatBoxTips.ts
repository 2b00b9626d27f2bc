import { StringUtil } from '../../../app/StringUtil';
import { UIText } from '../../../app/UIText';
import { Label, Node } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import type { GDChatMessage } from '../../../generated/records';
import { placeNear } from '../../../ui/helpers/placeNear';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

export interface BoxTipsData {
  data: GDChatMessage;
  near: Node;
}

/** Who has helped with a box, and what that has saved. */
export class UIGuildChatBoxTips extends Panel.with({ tips: Node, labDesc: Label, UIItemsEx }) {
  override showMask = false;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, { data, near }: BoxTipsData) {
    placeNear(this.tips, near);
    const minutes = game.staticConfig.SettingConfig.guildBoxHelpReduceTime / 60;
    const { helpers, needCount } = data.boxUpgradeHelpRequestInfo!;
    this.scope.follow(
      () => [...helpers.values()],
      (known) => {
        const free = Array(Math.max(0, needCount - known.length)).fill(null);
        this.UIItemsEx.setDataNoDestoryItems(game, [...known, ...free]);
        this.labDesc.string = StringUtil.stringFormat(UIText.UIGuildChat_saved, known.length * minutes);
      },
    );
  }
}
