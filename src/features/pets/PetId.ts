/**
 * Pets that somebody asks for by name. An id has the type in its hundred thousands and ends with the quality; those that
 * are used up have groups of their own there.
 */
export enum PetId {
  Chick = 90100001,
  Hedgehog = 90100002,
  LittleDragon = 90200004,
  NightOwl = 90300003,
  NestingDoll = 90400001,
  /** Fed to others for experience. */
  Ladybird = 90500002,
  HoneyBee = 90500004,
  /** Turns another pet into something else. */
  Mystery = 90600003,
}
