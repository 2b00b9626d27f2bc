import { Component, Skeleton } from '../engine';
import { ClientUtil } from './ClientUtil';
import type { EMBundleName } from './EMBundleName';

/** Shows the effect beside it as it was made for the current language: "effect/win_ch" for "effect/win" in English. */
export class LocalizedEffctEx extends Component {
  override copied = ['key'];
  /** The effect of the language that everything is written in; the layout's own when left out. */
  key = '';
  effect: Skeleton | null = null;

  override onLoad() {
    this.fetchRender();
  }

  fetchRender() {
    this.effect = this.getComponent(Skeleton);
    if (!this.effect) return;
    this.key ||= this.effect.skeleton;
    this.updateEffect();
  }

  async updateEffect() {
    const { effect, key } = this;
    const manager = ClientUtil.game?.languageManager;
    if (!effect || !manager) return;
    const { language } = manager;
    const path = await manager.getAssetPath(key, 'skeleton', effect.bundle as EMBundleName);
    // The language may have changed once more.
    if (this.isValid && manager.language === language && path !== effect.skeleton) effect.skeleton = path;
  }
}
