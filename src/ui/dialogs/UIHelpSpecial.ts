import { Label } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { UIItemsEx } from '../lists/UIItemsEx';
import { Panel } from '../Panel';

/** A topic of the help table, alone or with a title of its own. */
export type UIHelpSpecialData = string | { desc: string; title: string };

/** Explains a topic in several paragraphs. */
export class UIHelpSpecial extends Panel.with({ labTitle: Label, UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication, showData: UIHelpSpecialData) {
    const topic = typeof showData === 'string' ? showData : showData.desc;
    this.UIItemsEx.setData(game, game.helpManager.getHelpConfs(topic));
    if (typeof showData !== 'string') this.labTitle.string = showData.title;
  }
}
