import { levelText } from '../../app/amounts';
import { ClientUtil } from '../../app/ClientUtil';
import { StringUtil } from '../../app/StringUtil';
import { UIText } from '../../app/UIText';
import { Label, Node, Skeleton, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import { type GDEquipProperty, GDItem } from '../../generated/records';
import { showPicture } from '../../items/icons/showPicture';
import { getItemQualityTextAndColor } from '../../items/itemQuality';
import { getItemRow } from '../../items/itemRows';
import { optional, View } from '../../ui/View';
import { showRareLight } from './showRareLight';
import { UIEquipProItems } from './UIEquipProItems';

/** A piece by its values: those of other players, and of battles. */
export interface Piece {
  templateId: number;
  level: number;
  properties: ReadonlyMap<number, GDEquipProperty>;
}

const OUTLINE = 4;

/** Level and attributes of an owned piece, or of a bare record. */
export function valuesOf(data: GDItem | Piece): Piece {
  if (!(data instanceof GDItem)) return data;
  const { level = 0, properties = new Map() } = data.equipInfo ?? {};
  return { templateId: data.templateId, level, properties };
}

/** The attributes that every piece has. */
export const baseOf = (piece: GDItem | Piece | null): ReadonlyMap<number, number> =>
  ClientUtil.getEquipPros(piece ? valuesOf(piece).properties : new Map()).base;

/** One of the two pieces that the player compares. */
export class UIShowEquipItem extends View.with({
  spiIcon: Sprite,
  spQuality: Sprite,
  labLevel: Label,
  labNameAndQuality: Label,
  UIEquipProItems,
  se_eqicon_bg: optional(Skeleton),
  /** Marks the piece as just found. */
  obDownTitle: optional(Node),
  /** In its place: he has just worn it. */
  obTakenOff: optional(Node),
}) {
  private data!: GDItem | Piece;

  setData(game: GameApplication, data: GDItem | Piece) {
    this.data = data;
    const { templateId, level, properties } = valuesOf(data);
    const { name, icon, resBundle, quality } = getItemRow(game, templateId);
    const look = getItemQualityTextAndColor(game, templateId);
    this.labNameAndQuality.string = StringUtil.stringFormat(UIText.qualityAndName, look.qualityText, name);
    this.labNameAndQuality.color = look.qualityColor;
    this.labNameAndQuality.outlineColor = look.qualityOutLineColor;
    this.labNameAndQuality.outlineWidth = OUTLINE;
    this.labLevel.string = levelText(level);
    showPicture(game, this.spiIcon, icon, resBundle);
    showPicture(game, this.spQuality, look.qualityFrame);
    showRareLight(this.se_eqicon_bg, quality);

    const { base, special } = ClientUtil.getEquipPros(properties);
    this.UIEquipProItems.createItems();
    this.UIEquipProItems.setData(base);
    this.UIEquipProItems.setSpecialPro(special);
  }

  /** Marks in which of the base attributes the piece is better or worse than this one. */
  setArrow(oldItem: GDItem | Piece | null) {
    const [before, now] = [oldItem, this.data].map(baseOf);
    for (const [type, { up, down }] of this.UIEquipProItems.dic) {
      const gain = oldItem ? (now.get(type) ?? 0) - (before.get(type) ?? 0) : 1;
      up!.active = gain > 0;
      down!.active = gain < 0;
    }
  }
}
