/** What a home grows on. */
export enum EMHomeItemId {
  /** For workers. */
  Food = 30300001,
  /** For the home itself. */
  Timber = 30300002,
  /** For the training buildings. */
  Stone = 30300003,
}
