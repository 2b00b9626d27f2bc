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
/** Seconds in which it rises, and then goes. */
const RISE = 0.4;
const GO = 0.3;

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
    const isHeavy = number === lab_critical || number === lab_violence;
    const mirror = Math.sign(node.scaleX);
    const size = isHeavy ? 1.7 : 1.35;
    node.setScale(mirror * SCALE * size, SCALE * size);
    tween(node)
      .to(0.16, { scaleX: mirror * SCALE, scaleY: SCALE }, 'backOut')
      .start();
    tween(node)
      .to(RISE, { y: HIGH }, 'quartOut')
      .delay(GO)
      .call(() => {
        node.y = REST_HEIGHT;
      })
      .start();
    tween(node).to(RISE, { opacity: 150 }, 'quartIn').to(GO, { opacity: 0 }).start();
  }
}
