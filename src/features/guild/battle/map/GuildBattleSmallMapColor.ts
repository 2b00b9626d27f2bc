import { Sprite } from '../../../../engine';
import { UIItemTemplate } from '../../../../ui/lists/UIItemTemplate';
import type { ColourBlock } from './colourBlocks';

export enum GuildBattleSmallColorIdx {
  /** Fog. */
  landBan = 0,
  resEmpty = 1,
  /** Nobody holds it. */
  res = 2,
  red = 3,
  green = 4,
  purple = 5,
  blue = 6,
  orange = 7,
}

const PICTURES = ['ban', 'over', 'resource', 'red', 'green', 'purple', 'blue', 'point'];

export const smallMapPicture = (colour: number) => `gvg_icon_map_land${PICTURES[colour] ?? 'over'}`;

/** Grounds of one colour on the small map. */
export class GuildBattleSmallMapColor extends UIItemTemplate.with({ imgBg: Sprite }) {
  declare data: ColourBlock;

  override dataChanged() {
    const { colorType, col, h, line, w } = this.data;
    const { gbMapManager: map } = this.game;
    const { x, y } = map.getSMapGridPos(line, col);
    this.node.setPosition(x, y);
    this.imgBg.node.setSize(w * map.smallMapGridPx, h * map.smallMapGridPx);
    this.imgBg.image = smallMapPicture(colorType);
  }
}
