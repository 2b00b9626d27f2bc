/** What a line for texts and emoji offers. */
export enum EMUIGuildFaceOrTextType {
  /** Nothing chosen yet, or a text was sent. */
  Unkonw,
  Face,
  Text,
}
