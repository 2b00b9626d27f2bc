/*
 * Fills a help dialog from one help row, with an optional set of pictures cloned from a template
 * node.
 */
import type { Row } from '../../app/data';
import { Label, Node, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';

export interface UIHelpData extends Partial<Row<'Help'>> {
  /** Names of pictures to show beneath the text. */
  imageAlats?: string[];
}

/** Explains one topic. */
export class UIHelp extends Panel.with({
  labTitle: Label,
  labDesc: Label,
  /** The pictures, and the template of one. */
  pictures: Node,
  picture: Sprite,
}) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelFour;

  override onShow(game: GameApplication, help?: UIHelpData | null) {
    // Without a name the label keeps the text it already has, whereas a missing description
    // empties its label.
    if (help?.name) this.labTitle.string = help.name;
    this.labDesc.string = help?.desc ?? '';
    const images = help?.imageAlats ?? [];
    this.pictures.active = images.length > 0;
    for (const name of images) {
      const node = this.pictures.addChild(this.picture.node.clone());
      // The clone is switched on explicitly, so the template itself may stay hidden.
      node.active = true;
      game.atlasManager.AttachImage(node.getComponent(Sprite)!, name);
    }
  }
}
