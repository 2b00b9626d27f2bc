export enum PetPosType {
  inBattle,
  helpBattle,
  normal,
}

/** A place by its kind: `slot` is a cell of the board, a help place from 1 on, or 0. */
export interface PetSlotInfo {
  posType: PetPosType;
  slot: number;
}
