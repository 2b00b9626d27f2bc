import { Label, Sprite } from '../../../../engine';
import { EMGuildBattleCampType as Camp } from '../../../../generated/records';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';

const PICTURES: Record<Camp, string> = {
  [Camp.None]: 'gvg_icon_map_pointfun',
  [Camp.One]: 'gvg_icon_map_pointred',
  [Camp.Two]: 'gvg_icon_map_pointpurple',
  [Camp.Three]: 'gvg_icon_map_pointblue',
  [Camp.Four]: 'gvg_icon_map_pointgreen',
  [Camp.Monster]: 'gvg_icon_map_pointorange',
};

/** A stronghold on the small map, with its level. */
export class GuildBattleSmallMapPoint extends UIItemTemplate.with({ imgCamp: Sprite, labLv: Label }) {
  declare data: { id: number; camp: Camp; level: number };

  override dataChanged() {
    const { camp, id, level } = this.data;
    const { gbMapManager: map } = this.game;
    const ground = map.getMapConf(id)!;
    const { x, y } = map.getSMapGridPosByGroundId(id);
    const half = map.smallMapGridPx / 2;
    this.node.setPosition(x + ground.width * half, y - ground.height * half);
    this.imgCamp.image = PICTURES[camp] ?? '';
    this.labLv.string = String(level);
  }
}
