import { EMEquipSellOrFenJieType } from '../equipment/EMEquipSellOrFenJieType';

/** The settings of automatic opening, as they are stored with the player. 0 stands for any quality or attribute. */
export interface EntrustData {
  type: EMEquipSellOrFenJieType;
  /** Better pieces and those of this quality may be kept. */
  quality: number;
  /** The attributes that a piece needs by the first condition, and by the second. */
  pro1: number;
  pro2: number;
  pro3: number;
  pro4: number;
  /** Boxes opened at once. */
  boxNum: number;
  /** Stops when the player can hold no more arena tickets. */
  isFightItemIsFullToStop: boolean;
  /** Which conditions are on. */
  usedPro1AndPro2: boolean;
  usedPro3AndPro4: boolean;
  /** Keeps every piece of the quality 7 or better. */
  usedPro5: boolean;
  entrustIng: boolean;
}

export const DEFAULT_ENTRUST: Readonly<EntrustData> = {
  type: EMEquipSellOrFenJieType.Sell,
  quality: 2,
  pro1: 0,
  pro2: 0,
  pro3: 0,
  pro4: 0,
  boxNum: 1,
  isFightItemIsFullToStop: true,
  usedPro1AndPro2: false,
  usedPro3AndPro4: false,
  usedPro5: false,
  entrustIng: false,
};

/** From this quality on the last condition keeps a piece. */
const TOP_QUALITY = 7;

type Attributes = ReadonlyMap<number, unknown>;

export function isTopQuality({ quality }: { quality: number }, { usedPro5 }: EntrustData) {
  return usedPro5 && quality >= TOP_QUALITY;
}

/** Whether the player may want the piece with these special attributes. Its quality is high enough already. */
export function judgeEquipIsMeWantHave(itemConf: { quality: number }, settings: EntrustData, specialPros: Attributes) {
  const has = (...attributes: number[]) => attributes.every((type) => type === 0 || specialPros.has(type));
  const { usedPro1AndPro2, usedPro3AndPro4, pro1, pro2, pro3, pro4 } = settings;
  if (!usedPro1AndPro2 && !usedPro3AndPro4) return true;
  return (
    (usedPro1AndPro2 && has(pro1, pro2)) || (usedPro3AndPro4 && has(pro3, pro4)) || isTopQuality(itemConf, settings)
  );
}
