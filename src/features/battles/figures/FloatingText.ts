import { Sprite, stopTweens, tween } from '../../../engine';
import type { GameApplication } from '../../../game/GameApplication';
import { View } from '../../../ui/View';
import { PictureNumber } from './PictureNumber';

/** Pictures with words that float above fighters; other languages have their own. */
export const BATTLE_WORDS = ['se_txt_combo', 'se_txt_critical', 'se_txt_criticalmark', 'se_txt_dodge'];

/** Ends the names of pictures with words in the player's language. */
export function wordEnding({ languageManager }: GameApplication) {
  return languageManager.isOrigin ? '' : `_${languageManager.language}`;
}

/** Half the size of its pictures. */
const SCALE = 0.5;
/** Where it rests, and where it rises to. */
export const REST_HEIGHT = 50;
const HIGH = 110;
/** Seconds in which it rises. */
const RISE = 0.4;

/** What pops up on a fighter and floats away: words, a number, or a number on its mark. */
export class FloatingText extends View.with({
  lab_critical: PictureNumber,
  lab_violence: PictureNumber,
  lab_bloodreturn: PictureNumber,
  lab_loseblood: PictureNumber,
}) {
  private picture!: Sprite;

  override onLayout() {
    super.onLayout();
    this.picture = this.getComponent(Sprite)!;
    this.picture.sizeMode = 'raw';
  }

  /** Readable also on a mirrored fighter. */
  setMirrored(isMirrored: boolean) {
    this.node.setScale(isMirrored ? -SCALE : SCALE, SCALE);
  }

  /** Takes the place of what floated there before. */
  show({ atlasManager }: GameApplication, picture: string, number?: PictureNumber, text = '') {
    const { node, lab_critical, lab_violence, lab_bloodreturn, lab_loseblood } = this;
    for (const one of [lab_critical, lab_violence, lab_bloodreturn, lab_loseblood]) one.string = '';
    this.picture.frame = null;
    if (picture) atlasManager.AttachImage(this.picture, picture);
    if (number) number.string = text;

    stopTweens(node);
    node.y = REST_HEIGHT;
    node.opacity = 255;
    tween(node)
      .to(RISE, { y: HIGH, opacity: 150 })
      .call(() => {
        node.y = REST_HEIGHT;
        node.opacity = 0;
      })
      .start();
  }
}
