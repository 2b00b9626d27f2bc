import { ItemQualityShowData } from '../app/ItemQualityShowData';
import { StringDefine } from '../app/StringDefine';
import { UIText } from '../app/UIText';
import type { GameApplication } from '../game/GameApplication';
import { EMEquipSlot } from '../generated/records';
import { EMItemType, EMQuality } from './enums';
import { getItemRow, isGem } from './itemRows';

/** The word that stands before an item's name, by quality. The two of reshaped equipment share theirs. */
const words: Record<EMQuality, () => string> = {
  [EMQuality.White_1]: () => UIText.putongDe,
  [EMQuality.Green_2]: () => UIText.youxiuDe,
  [EMQuality.Blue_3]: () => UIText.jingliangDe,
  [EMQuality.Purple_4]: () => UIText.xiyouDe,
  [EMQuality.Yellow_5]: () => UIText.shishiDe,
  [EMQuality.Orange_6]: () => UIText.chuanqiDe,
  [EMQuality.Red_7]: () => UIText.tianciDe,
  [EMQuality.QianLan_8]: () => UIText.shenzhuDe,
  [EMQuality.Fen_9]: () => UIText.qiyuanDe,
  [EMQuality.ChongSuLv_10]: () => UIText.chongsuDe,
  [EMQuality.ChongSuLan_11]: () => UIText.chongsuDe,
};

const colorTexts = ['白', '绿', '蓝', '紫', '黄', '橙', '红', '浅蓝', '粉', '重塑绿', '重塑蓝'];

const colors: Readonly<Record<number, string>> = {
  ...StringDefine.qualityColorDict,
  [EMQuality.ChongSuLv_10]: StringDefine.QualityColor10_ChongSuLv,
  [EMQuality.ChongSuLan_11]: StringDefine.QualityColor11_ChongSuLan,
};
const outlines: Readonly<Record<number, string>> = {
  ...StringDefine.qualityOutLineDict,
  [EMQuality.ChongSuLv_10]: StringDefine.QualityColor10_ChongSuLv_outLine,
  [EMQuality.ChongSuLan_11]: StringDefine.QualityColor11_ChongSuLan_outLine,
};

/** How an item's quality looks: the one source of its frame, word and colours. */
export function getItemQualityTextAndColor(game: GameApplication, itemId: number): ItemQualityShowData {
  return showQuality(getItemRow(game, itemId).quality, getQualityFrame(game, itemId));
}

/** The lowest quality in a gem's frame, for a gem place without a blueprint. */
export function getQuality1TextAndColor(): ItemQualityShowData {
  return showQuality(EMQuality.White_1, getGemQuality());
}

/** The name of the quality's colour. */
export function getQualityColorText(quality: number): string | undefined {
  return colorTexts[quality - 1];
}

/** The frame of all gems. */
export function getGemQuality() {
  return 'icon_quality_gem';
}

/** The frame of all wings. */
export function getWingQuality() {
  return 'icon_quality_wing';
}

function getQualityFrame(game: GameApplication, itemId: number) {
  if (isGem(game, itemId)) return getGemQuality();
  const { type, subtype, quality } = getItemRow(game, itemId);
  if (type === EMItemType.Equip && subtype === EMEquipSlot.Wing) return getWingQuality();
  return StringDefine.Quality_ResName + quality;
}

/** What is no quality reads as the lowest. */
export function showQuality(quality: number, frame: string) {
  const shown: EMQuality = quality in words ? quality : EMQuality.White_1;
  return new ItemQualityShowData(frame, `[${words[shown]()}]`, colors[shown], outlines[shown]);
}
