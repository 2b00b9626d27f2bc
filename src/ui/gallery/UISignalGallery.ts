import { ref } from '@vue/reactivity';
import { Label, Node } from '../../engine';
import { EffectItem } from '../effects/EffectItem';
import type { GestureEvent } from '../Gesture';
import { IPanelDepth } from '../IPanelDepth';
import { Panel } from '../Panel';
import { GALLERY } from './samples';

/** Whether the dot of the gallery is. */
const isLit = ref(false);

/** Red dots, effects, prompts and gestures, to try. */
export class UISignalGallery extends Panel.with({ effect: EffectItem, field: Node, picture: Node, labGesture: Label }) {
  override showMask = false;
  static override prefabUrl = 'prefabs/dev/UISignalGallery';
  static override bundleName = GALLERY;
  override depth = IPanelDepth.PanelOne;

  override onLoad() {
    const { checkManager } = this.game;
    if (!checkManager.get('Gallery')) checkManager.add({ Gallery: () => isLit.value });
  }

  override onShow() {
    this.field.on('gesture', this.onGesture, this);
    this.onStunClick();
  }

  onDotClick() {
    isLit.value = !isLit.value;
  }

  onStunClick() {
    this.effect.setDataByEffectName(this.game, 'se_stun', 'stand', true, true);
  }

  onGoneClick() {
    this.effect.setDataByEffectName(this.game, 'se_stun', 'gone', false);
  }

  onGhostClick() {
    this.effect.setDataByEffectName(this.game, 'se_ghost', 'come1', false);
  }

  onPromptClick() {
    this.game.messagePromptManager.onBoxCountIsMax();
  }

  private onGesture(event: GestureEvent) {
    const { picture } = this;
    if (event.type === 'DRAG') picture.setPosition(picture.x + event.data.dp.x, picture.y + event.data.dp.y);
    if (event.type === 'PINCH') picture.setScale(picture.scaleX * event.data.zoom);
    if (event.type !== 'TOUCH_FINISHED') this.labGesture.string = event.type;
  }
}
