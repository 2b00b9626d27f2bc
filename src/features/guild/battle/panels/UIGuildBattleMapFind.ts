import { Label, Node, Sprite } from '../../../../engine';
import type { GameApplication } from '../../../../game/GameApplication';
import { IPanelDepth } from '../../../../ui/IPanelDepth';
import { UIItemsEx } from '../../../../ui/lists/UIItemsEx';
import { Panel } from '../../../../ui/Panel';
import { GuildBattleMapEvent } from '../GuildBattleMapEvent';
import { describePlace } from './describePlace';

/** Important places of the map, to look at. The map stays in sight. */
export class UIGuildBattleMapFind extends Panel.with({
  list: UIItemsEx,
  // The chosen place
  imgRes: Sprite,
  imgCamp: Sprite,
  labTitle: Label,
  labDesc: Label,
  btnLook: Node,
  lookRed: Node,
}) {
  override showMask = false;
  override depth = IPanelDepth.PanelThree;

  override onShow(game: GameApplication) {
    const { gbMapManager } = game;
    const { scope } = this;
    scope.listen(gbMapManager, GuildBattleMapEvent.endBattle, () => this.onBtnClosedClick());
    scope.follow(
      () => gbMapManager.getStrongpointList().map(({ slotData, type }) => [type, slotData.id]),
      () => {
        const places = gbMapManager.getStrongpointList();
        gbMapManager.findData ??= places[0] ?? null;
        this.list.setDataNoDestoryItems(game, places);
      },
    );
    const chosen = () => gbMapManager.findData && describePlace(game, gbMapManager.findData);
    scope.bind(this.imgRes, 'image', () => chosen()?.icon ?? '');
    scope.bind(this.imgCamp, 'image', () => chosen()?.banner ?? '');
    scope.bind(this.labTitle, 'string', () => chosen()?.title ?? '');
    scope.bind(this.labDesc, 'string', () => chosen()?.holder ?? '');
    scope.bind(this.lookRed, 'active', () => chosen()?.isRed ?? false);
    scope.bind(this.btnLook, 'active', () => chosen() !== null);
  }

  onBtnLookClick() {
    const { gbMapManager } = this.game;
    if (gbMapManager.findData) gbMapManager.emit(GuildBattleMapEvent.moveTo, gbMapManager.findData.slotData.slotId);
  }
}
