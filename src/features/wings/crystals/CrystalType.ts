/** The sizes of crystals, and of their sockets. */
export enum CrystalType {
  small = 1,
  zhong = 2,
  big = 3,
}
