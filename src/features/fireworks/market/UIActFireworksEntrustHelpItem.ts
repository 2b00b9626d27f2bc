import { RichText, type SpriteFrame } from '../../../engine';
import { getItemRow } from '../../../items/itemRows';
import { UIItemTemplate } from '../../../ui/lists/UIItemTemplate';

interface HelpText {
  text: string;
  /** Items whose pictures it may show: `<img src='14600000'/>`. */
  ids: number[];
}

/** A rule of the market. */
export class UIActFireworksEntrustHelpItem extends UIItemTemplate.with({ labText: RichText }) {
  declare data: HelpText;

  override async dataChanged() {
    const { data, game, labText } = this;
    const pictures: Record<string, SpriteFrame> = {};
    const load = async (itemId: number) => {
      const { icon, resBundle } = getItemRow(game, itemId);
      const frame = await game.assetsManager.getSpriteFrame(icon, resBundle);
      if (frame) pictures[itemId] = frame;
    };
    await Promise.all(data.ids.map(load));
    if (!this.isValid || data !== this.data) return;
    labText.pictures = pictures;
    labText.string = data.text;
  }
}
