import type { GameApplication } from '../../../game/GameApplication';
import type { UIAnimImgAuto } from '../../../ui/widgets/UIAnimImgAuto';

/** Shows an emoji by its row; one that this client doesn't know stays away. */
export function playFace(game: GameApplication, face: UIAnimImgAuto, emojiId: number) {
  const row = game.staticConfig.getExpressionConfigById(emojiId);
  face.node.active = !!row;
  if (row) face.startAnimation(game, row.icon, row.imageCount);
}
