/** How far the tree has grown: the first digit of its animations. */
export enum EMSpringTreeType {
  Unknow = 1,
  Tree1 = 2,
  Tree2 = 3,
  Tree3 = 4,
}
