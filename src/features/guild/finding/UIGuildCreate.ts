import { EditBox } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { EMValueItemId } from '../../../items/enums';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';

/** Founds a guild. Its founder is in its hall at once. */
export class UIGuildCreate extends Panel.with({ input: EditBox, cost: UICostIdNumTemplate }) {
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    this.cost.setData(game, EMValueItemId.Diamond, game.staticConfig.SettingConfig.guildCreateCost, true);
  }

  onBtnCreateClick() {
    const { guiTipsManager, rootModel, staticConfig } = this.game;
    const name = this.input.string.trim();
    if (!name) guiTipsManager.showTips('UIGuildCreate_input');
    else if (rootModel.IsEnough(EMValueItemId.Diamond, staticConfig.SettingConfig.guildCreateCost, true)) {
      return rootModel.player!.requestCreateGuild(name);
    }
  }
}
