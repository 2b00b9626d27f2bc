import type { Row } from '../../app/data';
import type { GameApplication } from '../../game/GameApplication';
import { GDItem } from '../../generated/records';
import { getItemQualityTextAndColor } from '../itemQuality';
import { getItemRow } from '../itemRows';

/** What an icon shows of an item. Its owner may change it before he hands it to the icon. */
export class ItemIconInfoEx {
  /** Percent of the icon's natural size. */
  size = 100;
  templateId = 0;
  /** 0 shows none. */
  count = 0;
  /** A tap describes the item. */
  canClick = true;
  /** Of a piece of equipment; 0 shows none. */
  level = 0;
  /** Picture, and the bundle that has it; the shared one if none is named. */
  icon = '';
  resBundle?: string;
  /** Picture of the frame; empty: no frame. */
  quality = '';
  qualityColor?: string;
  qualityOutColor?: string;
  /** The quality's word in square brackets. */
  qualityText?: string;
  name = '';
  desc = '';
  itemConf?: Row<'Item'>;
  gdItem?: GDItem;

  /** Of an item by its id, or of one that the player owns. */
  constructor(
    readonly game: GameApplication,
    data: number | GDItem,
    count = 1,
    size = 100,
    icon = '',
  ) {
    this.clear();
    this.count = count;
    this.size = size;
    if (data instanceof GDItem) {
      this.gdItem = data;
      this.templateId = data.templateId;
      this.level = data.equipInfo?.level ?? 0;
    } else this.templateId = data;
    this.initData();
    if (icon) this.icon = icon;
  }

  clear() {
    this.templateId = 0;
    this.count = 0;
    this.level = 0;
    this.canClick = true;
  }

  /** Everything that the game data knows of the item. */
  initData() {
    const row = getItemRow(this.game, this.templateId);
    const look = getItemQualityTextAndColor(this.game, this.templateId);
    this.itemConf = row;
    this.icon = row.icon;
    this.resBundle = row.resBundle;
    this.name = row.name;
    this.desc = row.desc;
    this.quality = look.qualityFrame;
    this.qualityText = look.qualityText;
    this.qualityColor = look.qualityColor;
    this.qualityOutColor = look.qualityOutLineColor;
  }
}
