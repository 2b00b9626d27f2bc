/** Where mounts can explore: the keys of `exploringMounts`. */
export enum EMMountExplorePositionType {
  pos1_default = 1,
  pos2_default = 2,
  pos3_default = 3,
  /** While the month card runs. */
  pos4_mouthCardAdd = 4,
  /** While a helper knows how to find it. */
  pos5_helperBuShuSkillAdd = 5,
}
