import { Component, Sprite } from '../engine';
import { ClientUtil } from './ClientUtil';

/** Knows the picture beside it by name. The picture itself stays; pictures for other languages are asked for by code. */
export class LocalizedSpriteEx extends Component {
  override copied = ['key'];
  key = '';
  sprite: Sprite | null = null;

  override onLoad() {
    this.fetchRender();
  }

  fetchRender() {
    this.sprite = this.getComponent(Sprite);
    if (this.sprite) this.updateSprite();
  }

  /** Lets the settings read their data again. */
  updateSprite() {
    ClientUtil.game?.settingManager.initData();
  }

  get _key() {
    return this.key;
  }

  /** A picture that is shown counts more than the name that was given. */
  set _key(key: string) {
    this.key = this.getComponent(Sprite)?.image || key;
  }
}
