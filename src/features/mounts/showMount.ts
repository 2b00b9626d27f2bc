import { levelText } from '../../app/amounts';
import { StringDefine } from '../../app/StringDefine';
import { Label, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';
import type { GDEquipProperty } from '../../generated/records';
import { summaryMountProperties } from '../../items/attributes/attributeSummaries';
import { showPicture } from '../../items/icons/showPicture';
import { getItemQualityTextAndColor } from '../../items/itemQuality';
import { getItemRow } from '../../items/itemRows';

/** A mount's icon in its frame, for views with a `MountSlot`. */
export const slotParts = { icon: Sprite, quality: Sprite };
/** The same with its name and its level, for views with a `MountHeader`. */
export const headerParts = { ...slotParts, labName: Label, labLevel: Label };

type Widgets<P extends Record<string, abstract new () => unknown>> = { [K in keyof P]: InstanceType<P[K]> };

export function showMountSlot(game: GameApplication, view: Widgets<typeof slotParts>, templateId: number) {
  const { icon, resBundle, quality } = getItemRow(game, templateId);
  showPicture(game, view.icon, icon, resBundle);
  showPicture(game, view.quality, StringDefine.Quality_ResName + quality);
}

/** Its name in the colours of its quality. */
export function showMountName(game: GameApplication, label: Label, templateId: number) {
  const { qualityColor, qualityOutLineColor } = getItemQualityTextAndColor(game, templateId);
  label.string = getItemRow(game, templateId).name;
  label.color = qualityColor;
  label.outlineColor = qualityOutLineColor;
}

export function showMountHeader(
  game: GameApplication,
  view: Widgets<typeof headerParts>,
  templateId: number,
  level: number,
) {
  showMountSlot(game, view, templateId);
  showMountName(game, view.labName, templateId);
  view.labLevel.string = levelText(level, 'lv.');
}

type Properties = ReadonlyMap<number, GDEquipProperty>;

/** Rows of `UIAttributeAndLineItem`: what every mount has, and below a line what is special about this one. */
export function attributeRows(game: GameApplication, properties: Properties) {
  return joined(summaryMountProperties(game, properties));
}

export function joined<T>({ base, special }: { base: T[]; special: T[] }): (T | null)[] {
  return [...base, ...(base.length > 0 && special.length > 0 ? [null] : []), ...special];
}
