export enum PetEggType {
  /** Comes back with time. */
  freeEgg,
  normal,
}
