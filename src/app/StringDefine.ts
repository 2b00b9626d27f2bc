import { ItemQualityShowData } from './ItemQualityShowData';

/**
 * The worn slots from top to bottom, left and right: shoulders, helmet, necklace, bracer, armour, gloves, belt, legs,
 * weapon, artifact, boots, shield.
 */
const WORN_SLOTS = [9, 1, 5, 7, 2, 10, 6, 3, 8, 11, 4, 12];

/**
 * Constants that many features share.
 * The colours read well on cream without an outline, and on dark ground with theirs.
 */
export class StringDefine {
  static readonly NewLine = '\n';
  /** The quality's number follows: "icon_quality_07"; 0 is the frame of an empty slot. */
  static readonly Quality_ResName = 'icon_quality_0';

  static readonly QualityColor1_Bai = '#7d7166';
  static readonly QualityColor1_Bai_outLine = '#ffffff';
  static readonly QualityColor2_Lv = '#2b8a3e';
  static readonly QualityColor2_Lv_outLine = '#eafbe7';
  static readonly QualityColor3_Lan = '#1f6fc9';
  static readonly QualityColor3_Lan_outLine = '#e8f3ff';
  static readonly QualityColor4_Zi = '#8a3fc4';
  static readonly QualityColor4_Zi_outLine = '#f6eaff';
  static readonly QualityColor5_Huang = '#a07400';
  static readonly QualityColor5_Huang_outLine = '#fff9d9';
  static readonly QualityColor6_Cheng = '#cc5a06';
  static readonly QualityColor6_Cheng_outLine = '#fff0dd';
  static readonly QualityColor7_Red = '#cf2e2e';
  static readonly QualityColor7_Red_outLine = '#ffe9e6';
  static readonly QualityColor8_Lan2 = '#0b8194';
  static readonly QualityColor8_Lan2_outLine = '#e2fbff';
  static readonly QualityColor9_Lan2 = '#cf3a84';
  static readonly QualityColor9_Lan2_outLine = '#ffe8f3';
  static readonly QualityColor10_ChongSuLv = '#13795b';
  static readonly QualityColor10_ChongSuLv_outLine = '#e0faf0';
  static readonly QualityColor11_ChongSuLan = '#3b4fc4';
  static readonly QualityColor11_ChongSuLan_outLine = '#e9ecff';
  static readonly Color_Grey = '#85796d';

  static readonly qualityColorDict: Readonly<Record<number, string>> = {
    1: StringDefine.QualityColor1_Bai,
    2: StringDefine.QualityColor2_Lv,
    3: StringDefine.QualityColor3_Lan,
    4: StringDefine.QualityColor4_Zi,
    5: StringDefine.QualityColor5_Huang,
    6: StringDefine.QualityColor6_Cheng,
    7: StringDefine.QualityColor7_Red,
    8: StringDefine.QualityColor8_Lan2,
    9: StringDefine.QualityColor9_Lan2,
  };
  static readonly qualityOutLineDict: Readonly<Record<number, string>> = {
    1: StringDefine.QualityColor1_Bai_outLine,
    2: StringDefine.QualityColor2_Lv_outLine,
    3: StringDefine.QualityColor3_Lan_outLine,
    4: StringDefine.QualityColor4_Zi_outLine,
    5: StringDefine.QualityColor5_Huang_outLine,
    6: StringDefine.QualityColor6_Cheng_outLine,
    7: StringDefine.QualityColor7_Red_outLine,
    8: StringDefine.QualityColor8_Lan2_outLine,
    9: StringDefine.QualityColor9_Lan2_outLine,
  };

  /** By pet quality, 1 to 7. */
  static readonly petQualityColor: Readonly<Record<number, string>> = {
    1: StringDefine.QualityColor1_Bai,
    2: StringDefine.QualityColor2_Lv,
    3: StringDefine.QualityColor3_Lan,
    4: StringDefine.QualityColor4_Zi,
    5: StringDefine.QualityColor5_Huang,
    6: StringDefine.QualityColor6_Cheng,
    7: StringDefine.QualityColor7_Red,
  };
  static readonly qualityPetText: Readonly<Record<number, string>> = {
    1: 'D',
    2: 'C',
    3: 'B',
    4: 'A',
    5: 'S',
    6: 'SS',
    7: 'SSS',
  };
  /** By fish quality, 1 to 5. */
  static readonly qualityFishText: Readonly<Record<number, string>> = {
    1: '白色',
    2: '绿色',
    3: '蓝色',
    4: '紫色',
    5: '橙色',
  };

  /** Equipment slots of a hunter, and of a player: there gems, mythic, wing, mount and pet follow. */
  static readonly huntingEquipTypeIds: readonly number[] = WORN_SLOTS;
  static readonly equipTypeIds: readonly number[] = [...WORN_SLOTS, 13, 14, 15, 17, 18];

  // Names under which features store settings. Stored values are found by them: they never change.
  static readonly localStorageKey_IosNotPay = 'IosNotPay';
  static readonly localStorageKey_SettingLangue = 'SettingLangue';
  static readonly localStorageKey_IosComment = 'IosComment';
  static readonly localStorageKey_UIShowEquipStatus = 'UIShowEquipStatus';
  static readonly localStorageKey_BoxEntrus = 'BoxEntrus';
  static readonly localStorageKey_FishEntrus = 'FishEntrus';
  static readonly localStorageKey_FishEquipRebirhCostItemid = 'FishEquipRebirhCostItemid';
  static readonly localStorageKey_RealNameSystem = 'RealNameSystem';
}

const QUALITY_WORDS = ['普通的', '优秀的', '精良的', '稀有的', '史诗的', '传奇的', '天赐的', '神铸的', '起源的'];

/** The quality's word and colours, without a frame. */
export function getQualityTextAndColor(quality: number) {
  const shown = quality in StringDefine.qualityColorDict ? quality : 1;
  return new ItemQualityShowData(
    '',
    `[${QUALITY_WORDS[shown - 1]}]`,
    StringDefine.qualityColorDict[shown],
    StringDefine.qualityOutLineDict[shown],
  );
}
