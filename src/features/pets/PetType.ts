/** What a pet is there for. */
export enum PetType {
  none,
  /** Turns another pet into something else. */
  mysteryPet,
  /** Fed to others. */
  exp,
  normal,
}
