import type { GameApplication } from '../../../game/GameApplication';
import type { GDUserInfo } from '../../../generated/records';
import type { Address } from '../../../net/addresses';
import type { TesselEntity } from '../../../net/tesselCodecUtils';
import { IPanelDepth } from '../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../ui/lists/UIItemsEx';
import { Panel } from '../../../ui/Panel';

/** Anything that says whom it is about. */
export type Helper = TesselEntity & { readonly userInfo: Address<GDUserInfo> };

/** Lists who has helped. */
export class UIGuildHelp extends Panel.with({ UIItemsEx }) {
  override closesOutside = true;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication, { data }: { data: ReadonlyMap<unknown, Address<Helper>> }) {
    this.UIItemsEx.setData(game, game.tesselManager.getEntities(data.values()));
  }
}
