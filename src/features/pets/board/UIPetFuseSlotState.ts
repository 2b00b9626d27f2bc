/** How a pet on the board looks while one is dragged. */
export enum UIPetFuseSlotState {
  /** The finger holds it. */
  drag,
  stand,
  /** The held pet could be fed to it, merged with it, or one of them changed by the other. */
  waitLvUp,
  waitMerge,
  waitToExp,
  /** Nothing comes of it. */
  grey,
}
