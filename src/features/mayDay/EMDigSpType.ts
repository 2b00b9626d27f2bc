/** What a place on the board shows: the animations of its skeleton. */
export enum EMDigSpType {
  /** The bush stands. */
  tree = 'tree',
  /** It is dug up. */
  dig = 'dig',
  hole = 'hole',
  /** A bush grows again. */
  grow = 'grow',
}
