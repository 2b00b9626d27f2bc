import { EditBox } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { UICostIdNumTemplate } from '../../../items/icons/UICostIdNumTemplate';
import { send } from '../../../ui/helpers/send';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { Panel } from '../../../ui/Panel';
import { FOUNDING_COST } from '../rules';

/** Founds a guild. Its founder is in its hall at once. */
export class UIGuildCreate extends Panel.with({ input: EditBox, cost: UICostIdNumTemplate }) {
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const [[item, count]] = FOUNDING_COST;
    this.cost.setData(game, item, count, true);
  }

  onBtnCreateClick() {
    const { guiTipsManager, rootModel } = this.game;
    const name = this.input.string.trim();
    const [[item, count]] = FOUNDING_COST;
    if (!name) guiTipsManager.showTips('UIGuildCreate_input');
    else if (rootModel.IsEnough(item, count, true)) return send(() => rootModel.player!.requestCreateGuild(name));
  }
}
