/** The training buildings, in the order of their levels, texts, pictures and columns. */
export enum EMHomeTrainType {
  MaChang = 0,
  MuZhuang = 1,
  BaChang = 2,
  TieJiangPu = 3,
}
