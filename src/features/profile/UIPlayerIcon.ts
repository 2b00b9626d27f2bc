import { EMBundleName } from '../../app/EMBundleName';
import { Component, Sprite } from '../../engine';
import type { GameApplication } from '../../game/GameApplication';

const NOBODY = 'icon_defaultavatar';
/** Units. Pictures of the game that are larger are no faces, whatever a player says. */
const LARGEST = 300;

/** A player's picture, on a node with a sprite: one of the game's own by name, or his own by its address. */
export class UIPlayerIcon extends Component {
  override copied = ['isCache'];
  /** Keeps pictures from addresses for the next rows that show them; for long lists. */
  isCache = false;
  /** Counts the faces asked for: what comes of earlier ones doesn't matter any more. */
  private requests = 0;

  async setIcon(game: GameApplication, avatar: string) {
    const { atlasManager, assetsManager } = game;
    const request = ++this.requests;
    const isLast = () => this.isValid && request === this.requests;
    const own = await assetsManager.getSpriteFrame(avatar, EMBundleName.Atlas);
    if (!isLast()) return;
    const isFace = own && Math.max(own.width, own.height) <= LARGEST;
    if (own || !avatar) atlasManager.AttachImage(this.getComponent(Sprite)!, isFace ? avatar : NOBODY);
    else atlasManager.AttachImageRemote(avatar, this.node, this.isCache, () => isLast() && this.setIcon(game, ''));
  }
}
