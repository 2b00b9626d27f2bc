/*
 * Fills four guild widgets with sample records on a single panel. Three of them are fed from the
 * samples given to `onShow`, while the fourth gets callbacks that answer with a tip, so that what
 * it reports can be seen without a chat behind it.
 */
import type { GameApplication } from '../../game/GameApplication';
import type { GDChatMessage } from '../../generated/records';
import { IPanelDepth } from '../../ui/IPanelDepth';
import { UIItemsEx } from '../../ui/lists/UIItemsEx';
import { Panel } from '../../ui/Panel';
import { UIGuildFaceAndText } from './chat/UIGuildFaceAndText';
import { UIGuildItemFace } from './chat/UIGuildItemFace';
import { UIUnionItemHelpHome } from './chat/UIUnionItemHelpHome';

export interface GuildSamples {
  face: GDChatMessage;
  homeCall: GDChatMessage;
  rewards: { id: number; num: number }[];
}

/** Shows what no screen of the guild has yet; for the gallery. */
export class UIGuildSamples extends Panel.with({
  face: UIGuildItemFace,
  homeCall: UIUnionItemHelpHome,
  rewards: UIItemsEx,
  line: UIGuildFaceAndText,
}) {
  override showMask = false;
  static override prefabUrl = 'prefabs/dev/UIGuildSamples';
  override depth = IPanelDepth.PanelOne;

  override onShow(game: GameApplication, { face, homeCall, rewards }: GuildSamples) {
    this.face.updateItem(game, face);
    this.homeCall.updateItem(game, homeCall);
    this.rewards.setData(game, rewards);
    const tell = (text: string) => game.guiManager.showTips(text);
    // The first callback takes a text as it is, the second takes `icon` out of its argument; both
    // end in the same tip.
    this.line.onShow(game, tell, ({ icon }) => tell(icon));
  }
}
